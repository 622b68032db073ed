using Shared;

namespace ZV;

/// <summary>The last announcement of one kind of scheduled opening. Times are on the server's clock.</summary>
public sealed class OpenEventInfo
{
    public int EventID;
    public OpenEventState EventState;
    public int RemainTime;
    public required Data_OpenEventInfo ZParamData;
    public OpenEventType EventType;
    public DateTime DataReceivedTime;
    public DateTime NextDestTime;
}

namespace ZV;

/// <summary>The body of a subscription, or of its end.</summary>
public sealed class PubSubChannels
{
    public List<string> channels = [];

    public string ToJson(List<string> channels)
    {
        this.channels = channels;
        return Json.Serialize(this);
    }
}

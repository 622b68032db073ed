namespace ZV.UI;

public class TalkBox : Behaviour
{
    public eTalkBoxType GetBoxType() => NotBuilt.Value<eTalkBoxType>();
}

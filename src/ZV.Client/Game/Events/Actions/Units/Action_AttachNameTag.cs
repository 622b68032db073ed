using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Shows the name of a tag's first monster. Parameters: tag, the title's text or "none".</summary>
public sealed class Action_AttachNameTag : NamedAction
{
    private string _unitTitle = "";
    private int textID;

    protected override void _SetupParameter()
    {
        base._SetupParameter();
        Helper.ConvertByTextTableID(_GetParameter(_2), ref _unitTitle, ref textID);
    }

    protected override void _Execute(Message? message)
    {
        if (LiveMonsters(_name).FirstOrDefault() is { } monster)
            UnitWorld.ShowName(monster, textID == 0 ? null : _unitTitle);
    }
}

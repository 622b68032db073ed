using ZV.UI;
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Adds a line to the system messages. Parameter: the text's name.</summary>
public sealed class Action_ShowMessage : Action
{
    private string _message = "";
    private int textID;

    protected override void _SetupParameter() =>
        Helper.ConvertByTextTableID(_GetParameter(_1), ref _message, ref textID);

    protected override void _Execute(Message? message) => Prompts.Tell((_ID_TextTable)textID);
}

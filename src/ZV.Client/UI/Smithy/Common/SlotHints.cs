namespace ZV.UI;

/// <summary>The glitter on the slot to fill next, and on the one whose work is ready.</summary>
public sealed class SlotHints
{
    private readonly InterfaceEffect _selectFirst = new("FX_UI_Slot_Select");
    private readonly InterfaceEffect _selectSecond = new("FX_UI_Slot_Select");
    private readonly InterfaceEffect _complete = new("FX_UI_Slot_Complete");
    private readonly InterfaceEffect _completeBack = new("FX_UI_Slot_Complete_Back", InterfaceEffect.Behind);

    public void Show(ItemSlot first, ItemSlot second, ItemSlot worked, bool ready)
    {
        _selectFirst.Show(first.GetFrameSprite(), first.IsEmpty && second.IsEmpty);
        _selectSecond.Show(second.GetFrameSprite(), !first.IsEmpty && second.IsEmpty);
        _complete.Show(worked.GetIconTexture(), ready);
        _completeBack.Show(worked.GetFrameSprite(), ready);
    }

    public void Hide() =>
        Array.ForEach([_selectFirst, _selectSecond, _complete, _completeBack], effect => effect.Hide());
}

/*
 * Sets the stats of the selected costume at the level before an enchant beside those at its
 * present level. The caller supplies the old level and the container the new one, so Init must run
 * after the container has been updated. The OK button and the escape key close the popup and then
 * run CloseCallback, while Close alone does not.
 */
namespace ZV.UI;

/// <summary>A costume's stats before and after an enchant.</summary>
public sealed class WigCostumeEnchantResult : Popup
{
    private readonly InterfaceEffect _fxResultBack = new("FX_UI_Costume_Strengthen_L");
    private WigCostumeCardItem _wigCostumeCardItem = null!;
    private Grid _prevStatGrid = null!;
    private Grid _currStatGrid = null!;
    private WigCostumeEffectItem _costumeEffectItem = null!;
    private SceneObject _btnOk = null!;

    public Action? CloseCallback { get; set; }

    public void Init(int prevEnchantLevel)
    {
        // Without a selected and owned costume the popup does not open.
        if (Me.CostumeContainer.GetSelectCardItemData() is not { costumeData: { } owned } card)
            return;

        Open();
        _fxResultBack.Show(_wigCostumeCardItem.GetComponent<Sprite>()!);
        _wigCostumeCardItem.SetData(card);
        _wigCostumeCardItem.HideCount();
        List(_prevStatGrid, prevEnchantLevel);
        List(_currStatGrid, owned.EnchantLevel);

        // Levels count from 1 and the list from 0, so level 3 reads entry 2. Level 0 asks for
        // entry -1, for which ElementAtOrDefault gives null, and the grid is filled with nothing.
        void List(Grid grid, int level)
        {
            var group = Me.CostumeContainer.CostumeStatInfoTable.GetGroup(card.zparamData.StatGroupID);
            grid.Fill(
                _costumeEffectItem,
                group?.listStatInfoPerLevel.ElementAtOrDefault(level - 1)?.CostumeEffectDatas ?? [],
                (line, effect) => line.SetData(effect)
            );
        }
    }

    public override void Close()
    {
        base.Close();
        _fxResultBack.Destroy();
    }

    public override void OnTouchEscapeKey()
    {
        Close();
        CloseCallback?.Invoke();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnOk.OnTap(OnTouchEscapeKey).AnswerTo(Key.Enter);
    }
}

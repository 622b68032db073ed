/*
 * Pairs slots with Logic.HeroClass.IDs by position, so one index stands for both the button and
 * its class. Init sets the locks and clears the marks, so it comes before SelectSlot, which marks
 * one slot and moves the shared effect there. A tap selects in the same way and then calls
 * OnClickHeroSlotCallback.
 */
namespace ZV.UI;

/// <summary>
/// The lobby's four class buttons. A class without a hero is shown locked, and can be chosen to create one.
/// </summary>
public sealed class WigCharacterHeroSlot : Widget
{
    private const string SelectionEffect = "FX/Prefabs/FXUI/FX_UI_Select_box_01";

    private List<WigCharacterHeroSlotItem> _listSlotItem = [];

    [Runtime]
    private SceneObject? _fxSelectItem;
    /// <summary>
    /// Starts at -1, so that a first tap on slot 0 does not count as a repeated one.
    /// </summary>
    private int _currSelectIdx = -1;

    public static Action<_ID_Hero>? OnClickHeroSlotCallback { get; set; }

    public void Init(List<Shared.HeroSimpleData2> heroes)
    {
        foreach (var (slot, heroID) in _listSlotItem.Zip(Logic.HeroClass.IDs))
        {
            slot.SetSelected(false);
            slot.SetLocked(!heroes.Exists(hero => hero.ZParamID == (int)heroID));
        }
    }

    public void SelectSlot(_ID_Hero hero_id)
    {
        // IndexOf gives -1 for a class that is not listed, which Max turns into 0, the first slot.
        _currSelectIdx = Math.Max(Array.IndexOf(Logic.HeroClass.IDs, hero_id), 0);
        foreach (var (index, slot) in _listSlotItem.Index())
            slot.SetSelected(index == _currSelectIdx);
        if (_fxSelectItem == null)
            return;

        _fxSelectItem.SetActive(true);
        _fxSelectItem.Transform.Position = _listSlotItem[_currSelectIdx].Transform.Position;
        _fxSelectItem.GetComponent<RenderQueueModifier>()?.m_target = _listSlotItem[_currSelectIdx].GetFxPivot();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _fxSelectItem = FXUIHelper.GetFxUI(SelectionEffect, Transform);
        _fxSelectItem?.SetActive(false);
        foreach (var (index, slot) in _listSlotItem.Index())
            slot.SceneObject.OnTap(() => OnSlotClicked(index), offset: false);
    }

    private void OnSlotClicked(int index)
    {
        // Tapping the selected slot again does nothing, so the callback hears only of changes.
        if (ClickLock.IsLock(CharacterSelectUI.ClickLockName) || index == _currSelectIdx)
            return;

        SelectSlot(Logic.HeroClass.IDs[index]);
        OnClickHeroSlotCallback?.Invoke(Logic.HeroClass.IDs[index]);
    }
}

using ZV.UI;

namespace ZV;

// What a new level, a finished quest or the end of a time-limited item changes.
public sealed partial class World
{
    /// <summary>Opens whatever the hero's new level or quest has unlocked.</summary>
    public void _ChangeContentsVersion(object? sender, Message? msg)
    {
        if (_disconnectedWhileLoading)
            return;

        var leveledUp = msg is Message_HeroLevelUp { IsInit: false };
        if (leveledUp)
            ContentsVersionController.Instance.AlertLock();
        ContentsVersionController.Instance.UpdateOpenState(leveledUp || msg is Message_MainQuestChanged);

        Me.DungeonManager.CheckOpenDungeon(msg);
        Me.DungeonManager.RefreshBadge();
        Logic.RVROccupy.RefreshBadge();
        Logic.EventDungeon.RefreshEventDungeonUI();
        Logic.Achievement.CheckOpenOneday(msg);
        if (getMainUI() is { } ui)
            RefreshOpenContents(ui);
    }

    /// <summary>Takes off what expired during a load, in the hero list or without a connection.</summary>
    private void TakeOffExpired()
    {
        foreach (var item in Holdings.Bag.refEquipItemList.Where(item => item.IsPeriodEnd()).ToList())
            _OnPeriodItemTimeEnd(item);
    }

    /// <summary>Takes a time-limited item off when its time is up.</summary>
    public void _OnPeriodItemTimeEnd(Item endItem)
    {
        if (!endItem.IsEquipped())
            return;

        switch (endItem.MainCategory)
        {
            case IC_Main_Equipment:
                // Several may expire together.
                Network.ResponseLock.Insist(() =>
                {
                    if (endItem.IsEquipped())
                        Logic.Items.RequestUnEquipItem(endItem);
                });
                break;
            case IC_Main_UseItem:
                ReleaseQuickSlot(endItem.ZParamID);
                break;
        }
    }

    private static void RefreshOpenContents(WorldMainUI ui)
    {
        var windows = ui.GetWindowManager();
        foreach (var id in (ReadOnlySpan<WinID>)[WinID.DungeonSelectAdventure, WinID.DungeonSelectChallenge])
        {
            if (windows.IsRegisterWindow(id))
                ui.GetWindow<WinDungeonSelect>(id)?.UpdateContentsVersionUIs();
        }

        ui.WigMainMenu?.UpdateContentsVersionUIs();
        WorldScreen.Widget<WigLeftTopField>()?.UpdateContentsVersionUIs();
        WorldScreen.IfOpen<WinQuestMenu>()?.UpdateContentsVersionUIs();
        RefreshOpenEvents();
    }

    private static void RefreshOpenEvents()
    {
        WorldScreen.Widget<WigModeIcon>()?.UpdateEnterRVRState();
        Manager.Instance.AlaramPopupTimeCheckManager?.UpdateOpenEvent();
    }

    private void ReleaseQuickSlot(int itemID)
    {
        if (WorldScreen.Widget<WigPocketItemArea>() is { } pocket)
        {
            pocket.ReleaseItem(itemID);
            return;
        }

        var slots = Holdings.QuickSlots;
        if (slots.IndexOf(itemID) is >= 0 and var slot)
            slots[slot] = 0;
        Logic.Items.RequestChangeItemQuickSlot();
    }
}

namespace ZV.UI;

/// <summary>The dungeons that pay in gold.</summary>
public sealed class WinGoldMine()
    : GrowthDungeonWindow(
        ID,
        DungeonType.GoldMine,
        ContentName.CN_GoldMine,
        ValueNotification.Type.GoldTicket,
        BadgeType.Dungeon_Gold
    ),
        IWindow
{
    public static WinID ID => WinID.GoldMine;

    public override void OnDisappear()
    {
        base.OnDisappear();
        ValueNotification.Unregister((int)_ID_Item.ClearTicket_GoldMine_Normal, OnTicketsChanged);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        ValueNotification.Register((int)_ID_Item.ClearTicket_GoldMine_Normal, OnTicketsChanged);
    }
}

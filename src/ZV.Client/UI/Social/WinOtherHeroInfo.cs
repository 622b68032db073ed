using Shared;

namespace ZV.UI;

/// <summary>A hero's character sheet: model, equipment, profile and stats. The hero logic opens and fills it.</summary>
public sealed class WinOtherHeroInfo() : WindowBase(ID), IWindow
{
    private WigEquipItemArea wig_equipItemArea = null!;
    private WigHeroDetailInfo wig_heroDetailInfo = null!;
    private WigInvenHeroViewer wig_otherHeroViewer = null!;
    private Label _labelTitle = null!;
    private Label _labelBattlePower = null!;

    public static WinID ID => WinID.OtherHeroInfo;

    protected override bool DimsScreen => true;

    public void SetWindowTitle(string title) => _labelTitle.Text = T_WIDGET_CHARACTER_INFO.Text(title);

    public void InitBattlePower(int battlePower) => _labelBattlePower.Text = Formats.Grouped(battlePower);

    public void SetOtherHero(
        HeroSimpleData2 simpleData,
        List<Item> equipedItemList,
        UnitStat herostat,
        string designation,
        string guildName,
        bool showHelmet
    )
    {
        wig_otherHeroViewer.Init(simpleData, showHelmet);
        ShowProfile(simpleData, simpleData.BeyondLevel + simpleData.Level, designation, guildName);
        var live = IsMyHero(simpleData.HIDX) ? MyHero : null;
        ShowStats(live?.GetBattlePower() ?? simpleData.BattlePower, live?.getStat() ?? herostat);
        ShowEquipment(equipedItemList, isRemote: false);
    }

    public void SetOtherHero(RemoteData remoteData, List<Item> equipedItemList, UnitStat herostat, string titleName)
    {
        var (look, shown) = (LookOf(remoteData), remoteData.HeroVisibleData);
        wig_otherHeroViewer.Init(look, shown.ShowHelmet == 1);
        ShowProfile(look, remoteData.HeroLevel, titleName, remoteData.GuildName);
        ShowStats(remoteData.BattlePower, herostat);
        ShowEquipment(equipedItemList, isRemote: true);
        if (shown.ShowWing == 1 && remoteData.EquippedWing.First > 0)
            Logic.Wing.EquipWingObject(
                wig_otherHeroViewer.GetHero(),
                remoteData.EquippedWing.First,
                remoteData.EquippedDisplayWing.First,
                Constants.RTT_HERO_LAYER
            );
    }

    private static HeroSimpleData2 LookOf(RemoteData remote) =>
        new()
        {
            ZParamID = remote.ZParamID,
            HeroName = remote.HeroName,
            AllianceType = remote.AllianceType,
            EquippedItemList = remote.EquippedItems.ConvertAll(Logic.Heroes.RecordOf),
            EquippedWingData = new() { ZParamID = remote.EquippedWing.First },
            EquippedCostumeList = remote.EquippedCostumes.ConvertAll(costume => new CostumeData
            {
                ZParamID = costume.First,
            }),
            BattlePower = remote.BattlePower,
            HeroShapeData = remote.HeroShapeData,
            SecondClassID = remote.SecondClassID,
            HeroVisibleData = new() { ShowSecondClassDress = remote.HeroVisibleData.ShowSecondClassDress },
        };

    private void ShowProfile(HeroSimpleData2 hero, int level, string designation, string guildName)
    {
        var className = Logic.Heroes.GetHeroClassName((_ID_Hero)hero.ZParamID, hero.SecondClassID);
        wig_heroDetailInfo.SetHeroBaseInfo(
            level,
            hero.HeroName,
            designation,
            guildName is "" ? Formats.Unknown : guildName,
            className
        );
        wig_heroDetailInfo.SetAlliance((AllianceType)hero.AllianceType);
    }

    private void ShowStats(long battlePower, UnitStat stats)
    {
        wig_heroDetailInfo.setBattlePower(battlePower);
        wig_heroDetailInfo.SetStats(stats);
    }

    private void ShowEquipment(List<Item> items, bool isRemote)
    {
        wig_equipItemArea.EmptyAllSlot();
        items.ForEach(wig_equipItemArea.EquipItem);
        wig_equipItemArea.SetEquipSlotTouchCallback(slot =>
        {
            if (items.Find(worn => worn.Data.ID == slot.GetItemID()) is not { } item)
                return;
            if (isRemote)
                item.GetPeridoInfo()?.ForTooltip = true;
            ItemHelper.ShowItemDetailView(item, items, WinID.NONE, Constants.DEPTH_ITEM_TOOLTIP, null);
        });
    }
}

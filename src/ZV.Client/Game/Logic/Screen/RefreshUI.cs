using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>What game logic calls when the data behind a part of the HUD has changed.</summary>
public static partial class RefreshUI
{
    private static long _otherHeroMenuOwner;

    private static Ticker _refreshPhoneInfoTimer;

    public static Action<BadgeState>? MainMenuBadge { get; set; }
    public static Action<BadgeState>? MailBadge { get; set; }
    public static Action<BadgeState>? ContentsNaviBadge { get; set; }
    public static Action<BadgeState>? BMPopupListBadge { get; set; }
    public static Action<bool>? SetBeyondExpButtonState { get; set; }
    public static Action<bool>? SetBMPopupListButtonState { get; set; }
    public static Action? BattlePowerCallback { get; set; }

    public static void prepare() => _refreshPhoneInfoTimer = default;

    public static void fixedUpdate(float elapsed_time)
    {
        if (!_refreshPhoneInfoTimer.Ticks(elapsed_time, Config.PhoneInfoRefreshTime))
            return;

        WorldScreen.Main?.WigExpAndPhoneInfo?.RefreshPhoneCondition(false);
        WorldScreen.IfOpen<WinPowerSave>()?.RefreshPowersaveModePhoneUI(false);
    }

    public static void mainHeroHP()
    {
        if (MyHero is { } hero)
            WorldScreen.Portrait?.ModifyHpBar(hero.getHP(), hero.getMaxHP());
    }

    public static void MainHeroBattlePower()
    {
        if (!WorldScreen.IsReady || MyHero is not { } hero || WorldScreen.Main is not { } ui)
            return;

        ui.WigHeroPortrait?.SetBattlePower(hero.GetBattlePowerSync());
        BattlePowerCallback?.Invoke();
    }

    public static void mainHeroAssets()
    {
        var purse = WorldScreen.Widget<WigHeroDetailInfo>();
        purse?.SetAmountGold(Holdings.Gold);
        purse?.SetAmountDiamond(Holdings.Of(CurrencyType.Dia));
    }

    public static void RefreshInvenHeroBaseStat()
    {
        if (WorldScreen.IfOpen(WinID.Bag) is not null && MyHero is { } hero)
            WorldScreen.Widget<WigInvenHeroBaseStat>()?.SetStats(hero.getStat());
    }

    public static void RefreshBadge()
    {
        Items.RefreshBagBadge();
        ActiveSkill.RefreshSkillBadge();
        Quest.RefreshBadge();
        Achievement.RefreshBadge();
        Costume.CheckBadge(true);
        Ride.RefreshBadge();
        Wing.RefreshBadge();
        Fairy.CheckBadge();
        Guild.RefreshGuildBadge();
        Items.RefreshRelicBadge();
        Mail.RefreshBadgeAndButton(false);
        Friend.RefreshBadge();
        RVROccupy.RefreshBadge();
        FieldRaid.RefreshBadge();
        Me.DungeonManager.RefreshBadge();
        Events.RefreshBadge();
        Alliance.RefreshBadge();
        Shop.RefreshPremiumShopBadge();
        Agent.RefreshBadge();
        Shop.RefreshBadge();
        Achievement.Refresh_Oneday_Badge();
        HallOfHero.RefreshBadge();
    }

    public static void OtherHeroMenu(long heroIdx, string heroName, OtherHeroMenu.Pivot pivot) =>
        OtherHeroMenu(heroIdx, heroName, Vector3.Zero, pivot, true);

    public static void OtherHeroMenu(
        long heroIdx,
        string heroName,
        Vector3 position_in_world,
        OtherHeroMenu.Pivot pivot,
        bool myAlly
    )
    {
        if (IsMyHero(heroIdx) && MyHero?.isCorpse() == true)
            return;

        Ui?.CloseViewMode();
        CloseOtherHeroMenu();
        if (WorldScreen.CreatePopup<OtherHeroMenu>(Constants.DEPTH_CHARACTER_MENU_WINDOW) is not { } menu)
            return;

        menu.IsMyAlly = myAlly;
        _otherHeroMenuOwner = heroIdx;
        menu.SetMenu(heroIdx, heroName);
        menu.ChangePivot(pivot);
        menu.Transform.Position = position_in_world;
    }

    public static void CloseOtherHeroMenu() => CloseOtherHeroMenu(null);

    /// <summary>Given a hero, closes the menu only when it is that hero's.</summary>
    public static void CloseOtherHeroMenu(long? heroIdx)
    {
        if (heroIdx is null || heroIdx == _otherHeroMenuOwner)
            WorldScreen.Popup<OtherHeroMenu>()?.Close();
    }

    public static UnitLabel? CreateUnitlabel(
        UnitRef unit,
        int titleZParamID,
        int allianceClassZParamID,
        GuildSimpleData? guildData
    )
    {
        if (
            Ui?.UnitLabelManager is not { } labels
            || unit.InWorld() is not { } owner
            || labels.AddLabel(unit) is not { } label
        )
            return null;

        var title = Design.GetData_TitleData(titleZParamID) is { } row ? Names.Title(row.ID) : "";
        label.UpdateLabel(LabelType.Title, title);
        label.UpdateLabel(LabelType.Name, owner.Name);
        label.UpdateLabel(LabelType.Guild, guildData?.GuildName ?? "");
        label.UpdateGuildWarPointRankingPart(guildData);
        RefreshUnittagIcon(owner.UnitTagIdx, allianceClassZParamID, guildData);
        labels.UpdateLabelColor(owner.UnitTagIdx, guildData?.GIDX ?? 0);
        labels.ApplyOptionTag(unit, label);
        return label;
    }

    public static void RefreshUnittagIcon(int tagIdx, int allianceClassZParamID, GuildSimpleData? guildData)
    {
        if (
            Ui?.UnitLabelManager is not { } labels
            || labels.GetUnitLabel(tagIdx)?.Owner.InWorld() is not { } unit
            || Design.GetData_AllianceClasses(allianceClassZParamID) is not { } rank
        )
            return;

        labels.UpdateIcon(tagIdx, IconType.Alliance, [rank.SmallIconName]);
        // A ranker's crown goes before the guild's emblem.
        if (guildData is { GIDX: not 0 } && rank.IsRankerLevel != 1)
        {
            if (
                Design.GetData_GuildEmblemInfo(guildData.EmblemSymbol) is not { } symbol
                || Design.GetData_GuildEmblemInfo(guildData.EmblemBackground) is not { } field
            )
                return;

            labels.UpdateIcon(tagIdx, IconType.Guild, [symbol.EmblemImage, field.EmblemImage]);
        }

        if (Mode<GameMode.RVROccupy>() is not { } battle || battle.GetRVRHeroInfo(unit.UnitIdx) is not { } fighter)
            return;

        if (fighter.nRole != 0)
            battle.SetRoleEmblem(unit.UnitIdx, (Occupy_Role)fighter.nRole);
        labels.UpdateIcon(tagIdx, IconType.RVRLeader, [fighter.bLeader ? "Occupy/ETC_Occupy_Crown" : ""]);
        labels.UpdateLabelColor(tagIdx, guildData?.GIDX ?? 0);
    }
}

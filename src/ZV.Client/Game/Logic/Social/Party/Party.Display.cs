using Shared;
using ZV.UI;
using State = ZV.UI.PartyMemberPortrait.State;

namespace ZV.Logic;

// The members' portraits, name labels and map marks.
public static partial class Party
{
    public const float PARTY_MEMBER_HP_WARNING = 0.15f;

    private const string MapIcon = "minimap_party";

    private static WigPartyMemberPortrait? Portraits => WorldScreen.Widget<WigPartyMemberPortrait>();
    private static IEnumerable<PartyData> Companions => Members.Where(member => !IsMyHero(member.heroIdx));

    private static WigAreaMap? OpenAreaMap =>
        WorldScreen.IfOpen<WinMap>() is { CurrentTab: WinMap.MapTabType.Area } map ? map.WigAreaMap : null;

    public static void Send_SyncPartyMember(
        long heroIdx,
        int level,
        int curHp,
        int maxHp,
        int zoneZParamID,
        Vector3 pos,
        int battlePower
    )
    {
        if (IsMyHero(heroIdx) || Me.PartyDataContainer.GetMemberData(heroIdx) is not { } member)
            return;

        (member.heroLv, member.heroCurrHP, member.heroMaxHP) = (level, curHp, maxHp);
        (member.zoneZParamID, member.position, member.battlePower) = (zoneZParamID, pos, battlePower);
        UpdatePartyPortraitLv(heroIdx, level);
        ShowCondition(member, maxHp);
        _updatePartyPosition(member);
        if (HeroWith(heroIdx) is { } hero)
            Portraits?.GetMemberPortrait(heroIdx)?.SetHeroName(hero.Name);
        Finder?.Refresh();
    }

    public static void UpdatePartyMemberHpData(int unitIdx, long current_hp)
    {
        if (unitIdx == Me.CurrentUnitIdx || UnitWith(unitIdx) is not Hero hero)
            return;

        // Some modes list a team of their own.
        Here?.getGameMode()?.ChangeHp(new HeroRef(hero));
        if (Me.PartyDataContainer.GetMemberData(hero.HeroIdx) is not { } member)
            return;

        member.heroCurrHP = int.CreateSaturating(current_hp);
        ShowCondition(member, hero.getMaxHP());
        Finder?.Refresh();
    }

    public static void Receive_Stat_Sync(UnitRef syncUnit, List<StatBase> kStatData)
    {
        if (syncUnit.Target is not Hero hero || Me.PartyDataContainer.GetMemberData(hero.HeroIdx) is not { } member)
            return;

        member.battlePower = (int)(kStatData.Find(stat => stat.StatType == (int)STAT_BattlePower)?.Value ?? 0);
        Finder?.Refresh();
    }

    public static void UpdatePartyPortraitLv(long heroIdx, int level) =>
        Portraits?.GetMemberPortrait(heroIdx)?.SetLevel(level);

    public static void RefreshAllMapPartyObject()
    {
        OpenAreaMap?.RemoveAllPartyObject();
        foreach (var member in Companions)
            _updateMapPartyObject(member);
    }

    public static void _UpdateMinimapObj(long heroIdx, bool isLeader)
    {
        if (HeroWith(heroIdx) is not { } hero)
            return;

        if (IsMyHero(heroIdx))
            WorldScreen.Minimap?.MyHeroObjectUpdate($"{hero.UnitIdx}", isLeader);
        else
            WorldScreen.Minimap?.OtherHeroObjectUpdate($"{hero.UnitIdx}", isLeader, !isLeader, IsEnemy(hero));
    }

    private static bool IsInMyZone(PartyData member) => member.zoneZParamID == MyPartyEntry?.zoneZParamID;

    private static State _CheckMemberState(PartyData member)
    {
        if (IsMyHero(member.heroIdx))
            return State.SameChannel;
        if (member.zoneZParamID == 0)
            return State.StandBy;
        if (member.heroCurrHP < 1)
            return State.Die;
        if (IsInMyZone(member))
            return member.heroCurrHP <= member.heroMaxHP * PARTY_MEMBER_HP_WARNING
                ? State.HPWarning
                : State.SameChannel;
        if (IsDungeon(member.zoneZParamID))
            return State.Dungeon;

        if (Design.GetData_Map(member.zoneZParamID) is null)
            Logger.error("파티원이 무슨 상태인지 알 수 없음 - {0}", member.heroName);
        return State.NotSameChannel;
    }

    private static void RebuildPortraits()
    {
        Portraits?.DestroyAll();
        foreach (var member in Companions)
        {
            member.state = _CheckMemberState(member);
            if (Portraits?.CreateMemberPortrait() is { } portrait)
                _SetPartyDataDisplay(portrait, member);
        }
    }

    private static void _SetPartyDataDisplay(PartyMemberPortrait portrait, PartyData member)
    {
        portrait.SetHeroInfo(
            member.heroIdx,
            (_ID_Hero)member.heroType,
            member.heroLv,
            member.heroName,
            member.partyInfo?.OwnerHeroSecondClassID ?? 0
        );
        portrait.SetLeader(member.isLeader);
        portrait.ChangeState(member.state);
        portrait.SetHP(member.heroCurrHP, member.heroMaxHP, false);
        portrait.SetTouchCallback(_OnTouchMemberInfo);
    }

    private static void _OnTouchMemberInfo(long heroIdx)
    {
        if (Me.PartyDataContainer.GetMemberData(heroIdx) is { } member)
            Friend.ShowSubMenu(heroIdx, member.heroName);
    }

    private static void ShowCondition(PartyData member, long maxHp)
    {
        member.state = _CheckMemberState(member);
        var portrait = Portraits?.GetMemberPortrait(member.heroIdx);
        portrait?.ChangeState(member.state);
        portrait?.SetHP(member.heroCurrHP, maxHp, false);
    }

    private static void _UpdateNameLabelColor(long heroIdx)
    {
        if (HeroWith(heroIdx) is { } hero)
            Ui?.UnitLabelManager?.UpdateLabelColor(hero.UnitTagIdx, hero.GuildIDX);
    }

    private static void RedrawMapMarks()
    {
        RefreshAllMapPartyObject();
        if (WorldScreen.Minimap is not { } minimap)
            return;

        minimap.DestroyParty();
        foreach (var member in Companions.Where(IsInMyZone))
        {
            if (HeroWith(member.heroIdx) is null)
                minimap.AddPartyMemberObject(member.heroIdx, member.position, false);
            else
                minimap.AddHeroObject(UnitManager.Instance.getHero(member.heroIdx));
        }
    }

    private static void _updatePartyPosition(PartyData member)
    {
        if (IsInMyZone(member))
            WorldScreen.Minimap?.PartyObjectUpdate($"{member.heroIdx}", member.position);
        else
            WorldScreen.Minimap?.DeletePartyObj(member.heroIdx);
        _updateMapPartyObject(member);
    }

    private static void _updateMapPartyObject(PartyData member)
    {
        if (
            OpenAreaMap is { } map
            && IsInMyZone(member)
            && Design.GetData_Map(member.zoneZParamID)?.ID == (int)map.OpenedMapID
        )
            map.AddPartyHeroObject(member.heroIdx, MapIcon, member.position, T_WINDOW_MAP_PARTY.Text());
    }
}

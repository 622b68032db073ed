/*
 * Keeps badges, window tabs and hero labels in step with the guild data held in Me.GuildContainer,
 * MyGuild and MyHeroData. SyncGuildSimpleData takes in news about one hero, corrects the member
 * list and then redraws that hero through Label, which sets text, colour and tag icon.
 * RefreshGuildBadge works out the badges afresh on each call, so it has to run again after the
 * data it reads has changed. _InitTab rebuilds the tabs and uses up the flag that a successful
 * founding leaves behind.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

// The guild's badges, its window's tabs and the guild part of the heroes' labels.
public static partial class Guild
{
    /// <summary>
    /// Raised by ReqCreateGuild and lowered by the next _InitTab that gets a window; until then it
    /// stays up.
    /// </summary>
    private static bool _showCreateSuccessFX;

    public static void RefreshGuildBadge()
    {
        // A hero counts as unseen while BadgeManager does not hold its HIDX under the given badge
        // type.
        static bool HasUnseen(List<GuildMemberData> heroes, BadgeType seen) =>
            heroes.Exists(hero => !BadgeManager.Contain(seen, hero.HeroDisplayData.HIDX));

        if (!Me.GuildContainer.HasGuild || WorldScreen.Menu is not { } menu)
            return;

        // Power must equal the level's maximum. A missing level row yields null, which equals no
        // number, so no badge shows.
        var canLevelUp =
            Me.GuildContainer.IsAdministrator
            && MyGuild.GuildPower == Design.GetData_GuildLevelInfo(MyGuild.GuildLevel)?.MaxGuildPower;
        var newMember = HasUnseen(Me.GuildContainer.GetGuildMemberList(), BadgeType.GuildList);
        var newApplicant =
            Me.GuildContainer.IsAdministrator
            && HasUnseen(Me.GuildContainer.GetGuildApplicantList(), BadgeType.GuildRequest);
        menu.SetBadge(WinID.Guild, BadgeState.Of(newMember || newApplicant, canLevelUp));
        if (WorldScreen.IfOpen<WinGuild>() is not { } window)
            return;

        window.SetBadgeGuildInfo(BadgeState.Of(awaits: canLevelUp));
        window.SetBadgeGuildMember(BadgeState.Of(isNew: newMember));
        window.SetBadgeGuildManager(BadgeState.Of(isNew: newApplicant));
    }

    /// <summary>Some hero in sight has joined or left a guild, or its guild has changed its name or emblem.</summary>
    public static void SyncGuildSimpleData(int unitIdx, GuildSimpleData guildSimpleData)
    {
        // Stored before the unit is looked up, so the player's own data is kept even when no unit
        // is found.
        if (unitIdx == Me.CurrentUnitIdx)
            MyHeroData.GuildSimpleData = guildSimpleData;
        if (UnitWith(unitIdx) is not Hero hero)
        {
            if (Ui?.UnitLabelManager is not null)
                Logger.error("SyncGuildSimpleData 해당 unitIdx에 유닛이 존재하지 않는다. unitIdx = {0}", unitIdx);
            return;
        }

        hero.GuildIDX = guildSimpleData.GIDX;
        // Example: with own guild 7, an unlisted hero arriving with 7 is added, and a listed one
        // arriving with 0 goes to RefreshGuildMemberList. When both facts agree, the list is left
        // alone.
        var (belongs, listed) = (guildSimpleData.GIDX == MyGuild.GIDX, Me.GuildContainer.IsGuildMember(hero.HeroIdx));
        if (Me.GuildContainer.HasGuild && belongs && !listed)
            Me.GuildContainer.AddGuildMemberList(
                new()
                {
                    GuildMemberState = GuildMemberState.Accepted,
                    HeroDisplayData = new() { HIDX = hero.HeroIdx, HeroName = hero.Name },
                }
            );
        else if (Me.GuildContainer.HasGuild && !belongs && listed)
            Me.GuildContainer.RefreshGuildMemberList(hero.HeroIdx, hero.Name);
        Label(hero, guildSimpleData, guildSimpleData.GIDX);
    }

    internal static GuildSimpleData SummaryOf(GuildData guild) =>
        new()
        {
            GIDX = guild.GIDX,
            GuildName = guild.GuildName,
            EmblemSymbol = guild.EmblemSymbol,
            EmblemBackground = guild.EmblemBackground,
        };

    private static void Label(Hero? hero, GuildSimpleData guild, long colorGuildIdx)
    {
        if (hero is null || Ui?.UnitLabelManager is not { } labels)
            return;

        // GIDX 0 means no guild, so the text is emptied and an old name disappears.
        labels.UpdateLabel(hero.UnitTagIdx, LabelType.Guild, guild.GIDX != 0 ? guild.GuildName : "", guild);
        labels.UpdateLabelColor(hero.UnitTagIdx, colorGuildIdx);
        RefreshTagIcon(hero, guild);
    }

    private static void RefreshTagIcon(Hero? hero, GuildSimpleData guild)
    {
        if (hero is not null)
            RefreshUI.RefreshUnittagIcon(hero.UnitTagIdx, Me.CurrentHeroAllianceData?.ClassesZParamID ?? 0, guild);
    }

    private static void RelabelHeroes()
    {
        Label(MyHero, SummaryOf(MyGuild), 0);
        _UpdateLabelColorRemote();
    }

    private static void _UpdateLabelColorRemote()
    {
        if (Ui?.UnitLabelManager is not { } labels)
            return;

        // Listed members get the own guild's index as colour key, others 0. Text stays as it is.
        foreach (var hero in UnitManager.Instance.Heroes)
            labels.UpdateLabelColor(hero.UnitTagIdx, Me.GuildContainer.IsGuildMember(hero.HeroIdx) ? MyGuild.GIDX : 0);
    }

    private static void _InitTab()
    {
        if (WorldScreen.Window<WinGuild>() is not { } window)
            return;

        window.InitTab();
        if (_showCreateSuccessFX)
            window.ShowCreateSuccessFX();
        _showCreateSuccessFX = false;
    }
}

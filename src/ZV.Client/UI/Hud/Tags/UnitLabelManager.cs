/*
 * Creates the name tags and feeds them text, icons, colours and visibility. AddLabel has to come
 * before the updates, which look a tag up by index and quietly do nothing if it is missing. For
 * colours, a unit's kind, alliance and relation to the player are gathered into flags, which
 * UnitLabel turns into a colour by precedence. The tags also call back into this class: they read
 * IsHideAll at each update and ask IsCovered during their camera check.
 */
using static ZV.UI.UnitLabel;

namespace ZV.UI;

/// <summary>Keeps the name tags, by the units' tag indexes.</summary>
public sealed class UnitLabelManager() : OverlayManager<UnitLabel>("UIPrefab_NameTag")
{
    public bool IsHideAll { get; private set; }

    /// <summary>Null for a unit that is gone or has a name tag already.</summary>
    public UnitLabel? AddLabel(UnitRef? unit)
    {
        if (unit.InWorld() is not { } owner)
        {
            Logger.error("유닛라벨 추가 실패 - Ref.check = null");
            return null;
        }
        if (_overlays.ContainsKey(owner.UnitTagIdx))
            return null;

        // The overlay is stored under the tag index, while Init also takes the unit index, through
        // which the tag finds its owner later.
        var label = AddOverlay(owner.UnitTagIdx);
        label.Name = $"UIPrefab_NameTag({owner.Name})";
        label.Init(owner.UnitIdx, owner.UnitTagIdx);
        return label;
    }

    public UnitLabel? GetLabel(int tagIdx) => _overlays.GetValueOrDefault(tagIdx);

    public UnitLabel? GetUnitLabel(int tagIdx) => GetLabel(tagIdx);

    public void DeleteLabel(int tagIdx) => RemoveOverlay(tagIdx);

    public void ClearAllLabel() => RemoveOverlays();

    public void HideAll() => IsHideAll = true;

    public void ShowAll() => IsHideAll = false;

    public void UpdateLabel(
        int tagIdx,
        LabelType type,
        string? contents,
        Shared.GuildSimpleData? guildSimpleData = null
    )
    {
        GetLabel(tagIdx)?.UpdateLabel(type, contents);
        // A guild line also renews the war marks, so leaving out the guild data clears them.
        if (type == LabelType.Guild)
            GetLabel(tagIdx)?.UpdateGuildWarPointRankingPart(guildSimpleData);
    }

    /// <summary>
    /// Without a guild index the guild colour cannot apply.
    /// </summary>
    public void UpdateLabelColor(int tagIdx, long guildIdx = 0)
    {
        if (GetLabel(tagIdx) is not { } label || label.Owner.InWorld() is not { } unit)
            return;

        // Flags are only ever added to, so old ones must be cleared first, or a former enemy would
        // stay red.
        label.ResetColorFlag();
        label.AddColorFlag(FlagsOf(unit, guildIdx));
        label.ApplyColofFlag();
    }

    public void UpdateIcon(int tagIdx, IconType iconType, params string[] iconTextureNames)
    {
        if (GetLabel(tagIdx) is not { } label)
            return;

        // The number of names must fit the type: Guild needs a symbol and a background, the others
        // one name. Any other number changes nothing.
        switch (iconType, iconTextureNames)
        {
            case (IconType.Guild, [var symbol, var background]):
                label.UpdateMainIcon(symbol);
                label.UpdateSubIcon(background, useOffset: false);
                break;
            case (IconType.Alliance, [var rank]):
                label.UpdateMainIcon(rank);
                label.DisableSubIcon();
                break;
            // Role and leader use different pictures, so each leaves the other's in place and they
            // can show together.
            case (IconType.RVRRole, [var role]):
                label.UpdateMainIcon(role);
                break;
            case (IconType.RVRLeader, [var crown]):
                label.UpdateSubIcon(crown, useOffset: true);
                break;
        }
    }

    public void ClearIcon(int tagIdx)
    {
        GetLabel(tagIdx)?.DisableMainIcon();
        GetLabel(tagIdx)?.DisableSubIcon();
    }

    public void ApplyOptionTag()
    {
        foreach (var label in _overlays.Values)
        {
            // Tags of townspeople and monsters are not subject to these options.
            if (label.Owner.InWorld() is Hero hero)
                ApplyOptionTag(new UnitRef(hero), label);
        }
    }

    public void ApplyOptionTag(UnitRef unit, UnitLabel? unitLabel)
    {
        var relation = RelationTo(unit.InWorld());
        // An enemy's tag keeps its present setting. FRT_Same follows the player option, and the
        // remaining relations follow the ally option.
        if (relation != FactionRelationType.FRT_Enemy)
            unitLabel?.ActiveTag(
                Options.IsOn(
                    relation == FactionRelationType.FRT_Same
                        ? GameOptionType.Option_Game_TagPlayer
                        : GameOptionType.Option_Game_TagAlly
                )
            );
    }

    /// <summary>A nearer name lies where this one would.</summary>
    public bool IsCovered(UnitLabel label)
    {
        // The tag itself is in the table too, which does no harm, since Covers demands a smaller
        // depth.
        foreach (var other in _overlays.Values)
        {
            if (other.Covers(label))
                return true;
        }
        return false;
    }

    /// <summary>
    /// None is 0, so a condition that fails adds nothing to the combined flags.
    /// </summary>
    private static ColorFlag When(bool condition, ColorFlag flag) => condition ? flag : ColorFlag.None;

    /// <summary>
    /// The order of the arms matters. A townsperson of alliance All or None is friendly whatever
    /// the relation; one of another alliance is an enemy; one of the player's own alliance goes by
    /// relation. Of the other units, those that IsOurNPC accepts are coloured like townspeople.
    /// </summary>
    private static ColorFlag FlagsOf(Unit unit, long guildIdx) =>
        unit switch
        {
            Npc npc when npc.GetAllianceType() is AllianceType.All or AllianceType.None => ColorFlag.Npc
                | ColorFlag.Friendly,
            Npc npc when npc.GetAllianceType() != Me.CurrentAlliance => ColorFlag.Npc | ColorFlag.Enemy,
            Npc => ColorFlag.Npc | RelationFlag(unit),
            Hero hero => HeroFlags(hero, guildIdx) | RelationFlag(unit),
            _ => (Monster.IsOurNPC(new UnitRef(unit)) ? ColorFlag.Npc : ColorFlag.Monster) | RelationFlag(unit),
        };

    private static ColorFlag RelationFlag(Unit unit) =>
        RelationTo(unit) switch
        {
            FactionRelationType.FRT_Same => ColorFlag.Me,
            FactionRelationType.FRT_Enemy or FactionRelationType.FRT_Enemy_Ambient => ColorFlag.Enemy,
            FactionRelationType.FRT_Friendly => ColorFlag.Friendly,
            FactionRelationType.FRT_Neutral => ColorFlag.Neutral,
            _ => ColorFlag.None,
        };

    private static ColorFlag HeroFlags(Hero hero, long guildIdx)
    {
        var party = Me.PartyDataContainer;
        // These flags are joined with the relation, and party, guild and peace take effect just
        // for friendly heroes. A sub hero counts as a party member.
        return ColorFlag.Hero
            | When(IsMyHero(hero), ColorFlag.Me)
            | When(hero.SubHero || party.IsPartyMember(hero.HeroIdx), ColorFlag.Party)
            | When(party.IsPartyLeader(hero.HeroIdx), ColorFlag.Party_Leader)
            | When(guildIdx != 0 && guildIdx == Me.GuildContainer.MyGuildData.GIDX, ColorFlag.Guild)
            | When(Mode<GameMode.RVROccupy>()?.IsLeader(hero.HeroIdx) == true, ColorFlag.RVRLeader)
            | When(hero.IsAtPeace, ColorFlag.None_PVP);
    }
}

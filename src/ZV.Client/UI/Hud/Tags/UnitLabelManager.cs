using static ZV.UI.UnitLabel;
using FactionRelationType = ZParam3.ZParamData_Ziv.FactionRelationType;
using GameOptionType = ZParam3.ZParamData_Ziv.GameOptionType;

namespace ZV.UI;

/// <summary>Keeps the name tags, by the units' tag indexes.</summary>
public sealed class UnitLabelManager() : OverlayManager<UnitLabel>("UIPrefab_NameTag")
{
    private const float ThinningInterval = 0.1f;

    // Farther from its unit, a name would be taken for somebody else's.
    private const float MostLift = 66;
    private const float Gap = 7;

    // Who has stepped up needs more room to step down, and goes behind whoever is about as near.
    private const float Steadiness = 10;
    private const float DepthSteadiness = 0.5f;

    private static readonly Vector2 _gaugeSize = new(80, 14);

    // Above a gauge the numbers of its blows rise.
    private static readonly Vector2 _gaugeRoom = new(80, 60);

    private readonly List<Rect> _taken = [];
    private readonly List<Rect> _names = [];
    private float _thinningTimer;

    public bool IsHideAll { get; private set; }

    public override void lateUpdate(float elapsed_time)
    {
        _thinningTimer -= elapsed_time;
        if (_thinningTimer <= 0)
        {
            _thinningTimer = ThinningInterval;
            ThinOut();
        }
        var unit = Transform.TransformVector(Vector3.UnitY).Y;
        foreach (var label in _overlays.Values)
            label.StepUp(unit, elapsed_time);
        base.lateUpdate(elapsed_time);
    }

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
        if (type == LabelType.Guild)
            GetLabel(tagIdx)?.UpdateGuildWarPointRankingPart(guildSimpleData);
    }

    public void UpdateLabelColor(int tagIdx, long guildIdx = 0)
    {
        if (GetLabel(tagIdx) is not { } label || label.Owner.InWorld() is not { } unit)
            return;
        label.ResetColorFlag();
        label.AddColorFlag(FlagsOf(unit, guildIdx));
        label.ApplyColofFlag();
    }

    public void UpdateIcon(int tagIdx, IconType iconType, params string[] iconTextureNames)
    {
        if (GetLabel(tagIdx) is not { } label)
            return;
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
            if (label.Owner.InWorld() is Hero hero)
                ApplyOptionTag(new UnitRef(hero), label);
        }
    }

    public void ApplyOptionTag(UnitRef unit, UnitLabel? unitLabel)
    {
        var relation = Hud.RelationTo(unit);
        if (relation != FactionRelationType.FRT_Enemy)
            unitLabel?.ActiveTag(
                Options.IsOn(
                    relation == FactionRelationType.FRT_Same
                        ? GameOptionType.Option_Game_TagPlayer
                        : GameOptionType.Option_Game_TagAlly
                )
            );
    }

    /// <summary>
    /// Names that would lie over a nearer one, or its quest mark, step up, and go where there is no room; none lies over a gauge or
    /// behind the display.
    /// </summary>
    private void ThinOut()
    {
        _taken.Clear();
        _names.Clear();
        HudFrame.Collect(_taken);
        for (var i = 0; i < _taken.Count; i++)
            _taken[i] = _taken[i].Transformed(Transform.WorldToLocal);
        using var gauges = Scratch<Vector3>.Rent();
        Manager.Instance.SimpleTargetManager?.CollectShownPlaces(gauges.Items);
        foreach (var gauge in gauges.Items)
            _taken.Add(new(Transform.InverseTransformPoint(gauge).XY - _gaugeSize / 2, _gaugeRoom));

        var boss = WorldScreen.Widget<WigTargetInfo>()?.Boss.InWorld();
        using var labels = Scratch<UnitLabel>.Rent();
        labels.Items.AddRange(_overlays.Values);
        labels.Items.Sort(static (a, b) => (DepthOf(a), a.UnitIdx).CompareTo((DepthOf(b), b.UnitIdx)));
        foreach (var label in labels.Items)
        {
            if (label.PlaceIn(Transform) is not { } place)
            {
                (label.IsCrowdedOut, label.Lift) = (false, 0);
                continue;
            }
            var slack = label.Lift > 0 ? Steadiness : 0;
            var lift = RoomAbove(place, slack);
            place.Y += lift;
            label.IsCrowdedOut = lift > MostLift || label.UnitIdx == boss?.UnitIdx || Overlaps(_taken, place);
            label.Lift = label.IsCrowdedOut ? 0 : lift;
            if (!label.IsCrowdedOut)
                _names.Add(place);
            if (MarkOver(label)?.PlaceIn(Transform) is not { } mark)
                continue;

            // A mark whose name has gone finds a place of its own.
            if (label.IsCrowdedOut && RoomAbove(mark, slack) is var room and <= MostLift)
                label.Lift = room;
            _names.Add(mark with { Y = mark.Y + label.Lift });
        }
    }

    private static QuestMarkItem? MarkOver(UnitLabel label) =>
        label.Owner.InWorld() is Npc npc
            ? Manager.Instance.QuestMarkManager?.GetQuestMarkItem((int)npc.GetZParamID())
            : null;

    private static float DepthOf(UnitLabel label) => label.Depth + (label.Lift > 0 ? DepthSteadiness : 0);

    /// <summary>How far a name must step up to lie over no nearer one.</summary>
    private float RoomAbove(Rect place, float slack)
    {
        var lift = 0f;
        for (var i = 0; i < _names.Count; i++)
        {
            var (x, y, width, height) = _names[i];
            Rect kept = new(x - slack, y - Gap, width + 2 * slack, height + 2 * Gap);
            if (kept.YMax - place.Y <= lift || !kept.Overlaps(place with { Y = place.Y + lift }))
                continue;
            (lift, i) = (kept.YMax - place.Y, -1);
        }
        return lift;
    }

    private static bool Overlaps(List<Rect> places, Rect place)
    {
        foreach (var taken in places)
        {
            if (taken.Overlaps(place))
                return true;
        }
        return false;
    }

    private static ColorFlag When(bool condition, ColorFlag flag) => condition ? flag : ColorFlag.None;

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
        Hud.RelationTo(new UnitRef(unit)) switch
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
        return ColorFlag.Hero
            | When(hero == MyHero, ColorFlag.Me)
            | When(hero.SubHero || party.IsPartyMember(hero.HeroIdx), ColorFlag.Party)
            | When(party.IsPartyLeader(hero.HeroIdx), ColorFlag.Party_Leader)
            | When(guildIdx != 0 && guildIdx == Me.GuildContainer.MyGuildData.GIDX, ColorFlag.Guild)
            | When(Mode<GameMode.RVROccupy>()?.IsLeader(hero.HeroIdx) == true, ColorFlag.RVRLeader)
            | When(Hud.IsPeaceful(hero), ColorFlag.None_PVP);
    }
}

/*
 * Shows one capture point on the map, with an icon chosen from the point's kind and its current
 * state. InitObject has to run before other icon changes, since it stores the gimmick id through
 * which Kind finds the design record. IconUpdate then stores each new state and picks the icon
 * again from kind and state together. Three further sprites mark a click, a selection and a
 * leader's order, and are shown or hidden without touching the icon.
 */
using Kinds = ZParam3.ZParamData_Ziv.GimmickType;

namespace ZV.UI;

/// <summary>The marker of a point that the realms fight over. Its handle is "index_id".</summary>
public sealed class MiniMap_Gimmick_Occupy() : MiniMap_Object(Type.Gimmick)
{
    private const int IconSize = 52;
    private const int ResultSize = 45;

    private Sprite _clickEffect = null!;
    private Sprite _leaderEffect = null!;
    private Sprite _selectEffect = null!;
    private _ID_Gimmick _gimmickID;
    private Occypy_State _state;

    /// <summary>
    /// A gimmick without a design record counts as contested too, since a null Kind matches neither
    /// of the two kinds.
    /// </summary>
    internal bool IsContested => Kind is not (Kinds.GST_RVRAncientPower or Kinds.GST_RVRCatapultSupply);

    private Kinds? Kind => (Kinds?)Design.GetData_Gimmick(_gimmickID)?.GimmickType;

    private bool IsMainBase =>
        _gimmickID
            is _ID_Gimmick.GM_RVR_1_MainBasePoint
                or _ID_Gimmick.GM_RVR_2_MainBasePoint
                or _ID_Gimmick.GM_RVRFIELD_01_MainBasePoint;

    public Occypy_State GetState() => _state;

    /// <summary>
    /// Parses what stands before the first underscore: "3_1205" gives 3.
    /// </summary>
    public int GetGimmickIdx() => Utility.IntParse(Handle.Split('_')[0]);

    public int GetGimmickZParamID() => (int)_gimmickID;

    public void InitObject(_ID_Gimmick gimmickID)
    {
        // The id comes first, because IconUpdate reads it through Kind and IsMainBase.
        _gimmickID = gimmickID;
        _setDepth(Constants.MINIMAP_RVR_OBJECT_DEPTH_BASE);
        IconUpdate(Occypy_State.Neutral);
    }

    /// <summary>
    /// A kind or state with no icon of its own gives null: the former picture stays, but the new
    /// state is stored all the same.
    /// </summary>
    public void IconUpdate(Occypy_State state)
    {
        _state = state;
        var icon = Kind switch
        {
            Kinds.GST_RVRBasePoint when IsMainBase => ByOwner(
                "minimap_rvr_HolyGrailWing_01",
                "minimap_rvr_HolyGrailWing_03",
                "minimap_rvr_HolyGrailWing_02"
            ),
            Kinds.GST_RVRBasePoint => ByOwner(
                "minimap_rvr_HolyGrail_02",
                "minimap_rvr_HolyGrail_01",
                "minimap_rvr_HolyGrail_03"
            ),
            Kinds.GST_RVRAlter => ByState("ETC_Occupy_Altar", ""),
            Kinds.GST_RVRCatapult => ByState("ETC_Occupy_Catapult", ""),
            Kinds.GST_RVRStable => ByState("ETC_Occupy_Stable", "2"),
            Kinds.GST_RVRAncientPower => "ETC_Occupy_AncientPower",
            Kinds.GST_RVRCatapultSupply => "ETC_Occupy_Supply",
            _ => null,
        };
        if (icon is not null)
            _setIcon(icon, IconSize);
    }

    public void ShowClickEffect(bool isEnemy)
    {
        // The pictures' names are crossed: "ours" is the red one.
        _clickEffect.SpriteName = isEnemy ? "minimap_rvr_ClickOur" : "minimap_rvr_ClickEnemy";
        _clickEffect.SetShown(true);
    }

    public void HideClickEffect() => _clickEffect.SetShown(false);

    public void ShowSelectEffect() => _selectEffect.SetShown(true);

    public void HideSelectEffect() => _selectEffect.SetShown(false);

    public void ShowLeaderEffect()
    {
        _leaderEffect.SetShown(true);
        _leaderEffect.GetComponent<ScaleTween>()?.Restart();
        Postpone(Config.LeaderOrder_MinimapDuration, HideLeaderEffect);
    }

    public void HideLeaderEffect() => _leaderEffect.SetShown(false);

    /// <summary>
    /// This size lasts until an icon of another name is set, since _setIcon returns early when the
    /// name is unchanged.
    /// </summary>
    public void SetScaleAtOccupyResult() => Icon.SetSize(ResultSize, ResultSize);

    protected override void _setDepth(int depth)
    {
        Icon.Depth = depth;
        _clickEffect.Depth = depth + 1;
        _selectEffect.Depth = depth + 1;
        _leaderEffect.Depth = depth + 2;
    }

    /// <summary>
    /// A point that a side has not yet fully taken, in either Unoccupied state, still looks like
    /// nobody's.
    /// </summary>
    private string ByOwner(string nobody, string ours, string theirs) =>
        _state switch
        {
            Occypy_State.Allied_Occupied => ours,
            Occypy_State.Enemy_Occupied => theirs,
            _ => nobody,
        };

    /// <summary>
    /// The suffix goes on settled states only. The stable, with "2", gives
    /// "ETC_Occupy_Stable_Neutral2" when neutral, but "ETC_Occupy_Stable_Neutral_2" when
    /// Allied_Unoccupied: the underscore tells the two pictures apart.
    /// </summary>
    private string? ByState(string stem, string settled) =>
        _state switch
        {
            Occypy_State.Neutral => $"{stem}_Neutral{settled}",
            Occypy_State.Allied_Unoccupied => $"{stem}_Neutral_2",
            Occypy_State.Allied_Occupied => $"{stem}_Army{settled}",
            Occypy_State.Enemy_Unoccupied => $"{stem}_Neutral_1",
            Occypy_State.Enemy_Occupied => $"{stem}_Enemy{settled}",
            _ => null,
        };
}

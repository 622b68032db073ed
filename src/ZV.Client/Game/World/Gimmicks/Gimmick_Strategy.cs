/*
 * Links the gimmick that the hero is closest to with the strategy button and the gauge, and gives
 * subclasses shared checks, effects and the pinning to a realm. ArrivedGimmick asks the subclass
 * for its GetOfferedAction and hands the answer to the button. What is offered rests largely on
 * two sides kept in the base class: the pinned one, which PinToRealm sets at registration, and the
 * holder, which follows the server's notices.
 */
using ZV.UI;
using static ZParam3.ZParamData_Ziv._ID_Gimmick;
using Offer = ZV.UI.WigRVRStrategyButton.State;

namespace ZV;

/// <summary>An object that realms or teams fight over.</summary>
public abstract class Gimmick_Strategy : Gimmick_Contested
{
    private WigRVRStrategyButton? _wigStrategyButton;

    protected static GameMode.RVROccupyTutorial? Tutorial => Mode<GameMode.RVROccupyTutorial>();

    protected static bool IsSupporter => Mode<GameMode.RVROccupy>()?.GetMyRoleType() == Shared.Occupy_Role.OR_Support;

    protected static bool CarriesSupplies => MyHero?.HasBuff(_ID_Buff.BUFF_RVR_Occupy_Supply) == true;

    protected bool IsCasting => _wigCastingBar?.IsCasting == true;

    /// <summary>In the tutorial only the kind that it points at can be used.</summary>
    public bool IsTutorialTargetGimmick() => Tutorial?.IsTutorialGimmick(GetGimmickType()) ?? true;

    /// <summary>What the player could do here now.</summary>
    public abstract Offer GetOfferedAction();

    public override void ArrivedGimmick()
    {
        // The crown skips the tutorial's check. The gauge is left alone during a cast, because the
        // cast uses the same _wigCastingBar.
        var usable = this is Gimmick_Crown || IsTutorialTargetGimmick();
        if (usable && !IsCasting)
            ShowGauge();

        var action = usable ? GetOfferedAction() : Offer.Hide;
        _wigStrategyButton?.SetButtonState(action, action == Offer.Hide ? null : this);
    }

    protected override void OnRegister()
    {
        base.OnRegister();
        _wigStrategyButton = WorldScreen.Widget<WigRVRStrategyButton>();
    }

    protected virtual void ShowGauge() { }

    protected void ShowHitPoints(_ID_TextTable title)
    {
        _wigCastingBar?.Enable(title.Text(), IsOurPinnedUnionType() ? "gauge_bar_1" : "gauge_bar_2");
        _wigCastingBar?.SetSliderBar(_currentHitPoint, _maxHitPoint, false);
    }

    /// <summary>Gives a realm's own object to its side.</summary>
    protected void PinToRealm(string unknownIdError)
    {
        // An id that RealmOf does not list is logged and leaves the side at Neutral, so
        // IsOurPinnedUnionType() is false for both realms. A listed one is compared with the
        // player's: GM_RVR_2_Stable_Verere gives FGT_PC_1, which is Ours to a player of FGT_PC_1
        // and Enemys to one of FGT_PC_2.
        if (RealmOf(gimmickID) is { } realm)
            _pinnedUnionType = realm == Me.CurrentFactionType ? GimmickUnionType.Ours : GimmickUnionType.Enemys;
        else
            Logger.error(unknownIdError, (int)gimmickID);
    }

    protected void PlayAttached(string effect) =>
        FXHelper.startFX(effect, SceneObject, Vector3.Zero, eFxLodLevel.High, false);

    protected void ShowDamage(string effect)
    {
        // Reads the state left by the last StateUpdate, so a hit point notice has an effect only
        // if the DESTRUCTION notice came first.
        if (_handingState == Shared.Obj_Handing_State.DESTRUCTION)
            FXHelper.startFX(effect, getPosition(), eFxLodLevel.High, false);
    }

    private static FactionGroupType? RealmOf(_ID_Gimmick id) =>
        id switch
        {
            GM_RVR_2_Alter_Verere
            or GM_RVRFIELD_01_Alter_Verere
            or GM_RVR_2_Stable_Verere
            or GM_RVRFIELD_01_Stable_Verere
            or GM_RVR_2_CatapultSupply_Verere
            or GM_RVRFIELD_01_CatapultSupply_Verere
            or GM_RVR_2_Catapult_Verere
            or GM_RVRFIELD_01_Catapult_Verere => FactionGroupType.FGT_PC_1,
            GM_RVR_2_Alter_Zivaradi
            or GM_RVRFIELD_01_Alter_Zivaradi
            or GM_RVR_2_Stable_Zivaradi
            or GM_RVRFIELD_01_Stable_Zivaradi
            or GM_RVR_2_CatapultSupply_Zivaradi
            or GM_RVRFIELD_01_CatapultSupply_Zivaradi
            or GM_RVR_2_Catapult_Zivaradi
            or GM_RVRFIELD_01_Catapult_Zivaradi => FactionGroupType.FGT_PC_2,
            _ => null,
        };
}

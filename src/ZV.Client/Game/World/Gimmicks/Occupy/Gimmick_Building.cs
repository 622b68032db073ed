/*
 * Runs a building that stands while a side holds it and lies in ruins while its holder is Neutral.
 * Subclasses describe themselves through Kind, from which OnRegister takes the durability. Hit
 * point notices then drive the repair guide and the damage effect, and holder changes swap the
 * models and effects.
 */
using Shared;
using ZV.UI;
using Offer = ZV.UI.WigRVRStrategyButton.State;

namespace ZV;

/// <summary>A realm's building, which its side repairs and the other destroys.</summary>
public abstract class Gimmick_Building : Gimmick_Strategy
{
    private SceneObject? _activeObj;
    private SceneObject? _ourFx;
    private SceneObject? _enemyFx;
    private SceneObject? _gimmickGuidFx;

    protected abstract Traits Kind { get; }

    protected override bool GaugeGlides => true;

    private bool NeedsOurRepair => IsOurPinnedUnionType() && _currentHitPoint < _maxHitPoint;

    /// <summary>
    /// The pattern's "or" belongs to "is", so _isMyHandling covers both states: a player who is
    /// already repairing or destroying is offered nothing. Otherwise the owner may repair after any
    /// loss, even from 0, while the other side may destroy only what still has hit points and is
    /// held by Enemys.
    /// </summary>
    public override Offer GetOfferedAction() =>
        _isMyHandling && _handingState is Obj_Handing_State.REPAIR or Obj_Handing_State.DESTRUCTION ? Offer.Hide
        : NeedsOurRepair ? Offer.Repair
        : !IsOurPinnedUnionType() && _currentHitPoint > 0 && _stateUnionType == GimmickUnionType.Enemys ? Offer.Destroy
        : Offer.Hide;

    public override void HitPointUpdate(int unitIdx, int addHitPoint, int currHitPoint)
    {
        base.HitPointUpdate(unitIdx, addHitPoint, currHitPoint);
        // Needs the new count that the base call has just stored: with a maximum of 100, an own
        // building at 99 shows the guide and one at 100 hides it.
        Show(_gimmickGuidFx, NeedsOurRepair);
        ShowDamage(Kind.DamageEffect);
    }

    protected override void OnRegister()
    {
        base.OnRegister();
        _baseFx = AddEffect(_zparam.FxName);
        _ourFx = AddEffect(_zparam.CustomFxName1);
        _enemyFx = AddEffect(_zparam.CustomFxName2);
        (_baseObj, _activeObj) = (AddModel(_zparam.PrefabName1), AddModel(_zparam.PrefabName2));
        _gimmickGuidFx = AddEffect("FX_Event_RVR02_S_Statue", shown: true);
        _maxHitPoint = Kind.Durability;
        PinToRealm(Kind.UnknownIdError);
    }

    protected override void ShowGauge() => ShowHitPoints(T_WINDOW_RVR_OCCUPY_CASTING_DURABILITY);

    protected override void OnHolderChanged(GimmickUnionType holder)
    {
        var ruined = holder == GimmickUnionType.Neutral;
        Show(_baseFx, ruined);
        Show(_baseObj, ruined);
        Show(_activeObj, !ruined);
        Show(_ourFx, holder == GimmickUnionType.Ours);
        Show(_enemyFx, holder == GimmickUnionType.Enemys);

        if (ruined)
            PlayAttached(Kind.RuinEffect);
        else
            Prompts.Tell(holder == GimmickUnionType.Ours ? Kind.OursText : Kind.EnemysText);
    }

    protected sealed record Traits(
        int Durability,
        string DamageEffect,
        string RuinEffect,
        _ID_TextTable OursText,
        _ID_TextTable EnemysText,
        string UnknownIdError
    );
}

/*
 * Lets either side occupy a point and shows who holds it. OnRegister builds one look per holder,
 * and OnHolderChanged, called by the base class when a notice changes the holder, switches between
 * them and announces a capture. The point is not pinned to a realm, so what it offers depends on
 * the current holder, on whether it is a main point and on the player's role.
 */
using Shared;
using ZV.UI;
using Offer = ZV.UI.WigRVRStrategyButton.State;

namespace ZV;

/// <summary>A point to occupy.</summary>
public sealed class Gimmick_BasePoint : Gimmick_Strategy
{
    /// <summary>How far around the point a catapult may aim.</summary>
    public float cameraAreaRadius;
    private (GimmickUnionType Holder, SceneObject? Effect, SceneObject? Model)[] _looks = [];

    public float CameraAreaRadius => cameraAreaRadius;

    protected override WorkSound? Loop =>
        new(Constants.OCCUPY_ALTAR_OCCUPYING, Obj_Handing_State.OCCUPY, AlsoRepair: true);

    public bool IsMainBasePoint() =>
        gimmickID
            is _ID_Gimmick.GM_RVR_1_MainBasePoint
                or _ID_Gimmick.GM_RVR_2_MainBasePoint
                or _ID_Gimmick.GM_RVRFIELD_01_MainBasePoint;

    public override Offer GetOfferedAction() =>
        IsOurStateUnionType() ? Offer.Hide
        : IsMainBasePoint() ? (IsSupporter ? Offer.OccupyMainSupport : Offer.OccupyMain)
        : (IsSupporter ? Offer.OccupySubSupport : Offer.OccupySub);

    protected override void OnRegister()
    {
        base.OnRegister();
        (_baseFx, _baseObj) = (AddEffect(_zparam.FxName), AddModel(resourceName));
        _looks =
        [
            (GimmickUnionType.Neutral, _baseFx, _baseObj),
            (GimmickUnionType.Ours, AddEffect(_zparam.CustomFxName1), AddModel(_zparam.PrefabName2)),
            (GimmickUnionType.Enemys, AddEffect(_zparam.CustomFxName2), AddModel(_zparam.PrefabName3)),
        ];
    }

    protected override void OnHolderChanged(GimmickUnionType holder)
    {
        // Each holder has one row, so a change from Neutral to Ours hides the first row and shows
        // the second. Before OnRegister the array is empty and nothing is switched.
        foreach (var look in _looks)
        {
            Show(look.Effect, look.Holder == holder);
            Show(look.Model, look.Holder == holder);
        }
        // A point that turns Neutral changes its look without text or sound. From here on the
        // holder is Ours or Enemys, so the discards in the switch stand for Enemys.
        if (holder == GimmickUnionType.Neutral)
            return;

        var text = (holder, IsMainBasePoint()) switch
        {
            (GimmickUnionType.Ours, true) => T_RVR_WARNING_CBASE_ALLIED,
            (GimmickUnionType.Ours, false) => T_RVR_WARNING_NBASE_ALLIED,
            (_, true) => T_RVR_WARNING_CBASE_ENEMY,
            (_, false) => T_RVR_WARNING_NBASE_ENEMY,
        };
        Prompts.Tell(text, TextInfo.Gimmick.Desc.Of(_zparam.ID));
        SoundHelper.startSound(Constants.OCCUPY_ALTAR_CAPTURE, getPosition());
    }
}

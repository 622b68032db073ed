/*
 * SetWingDisplay looks up the selected wing, keeps it in _wingData and redraws name, stars and
 * stats on each call, but model and materials only for a new wing. The hero model becomes ready on
 * its own through the viewer's Init callback, so Dress is called from both sides and acts once
 * wing and model are both there.
 */
using static ZV.UI.CompanionLook;

namespace ZV.UI;

/// <summary>The selected wing on the hero's back, with its name, stats and promotion materials.</summary>
public sealed class WigWingDisplayInfo : Widget
{
    private Grid _gradeRoot = null!;
    private Label _wingName = null!;
    private WigWingPromotionMaterialInfo _wigPromotionMaterialInfo = null!;
    private WigInvenHeroViewer _wigInvernHeroViewer = null!;
    private WigWingEquipEffectInfo _wigEquipEffectInfo = null!;
    private SceneObject _displayWingInfoRoot = null!;
    private Picture _displayWingIconTex = null!;
    private WingData? _wingData;

    /// <summary>
    /// Forgetting the wing makes the next SetWingDisplay treat even the same ID as new, so that it
    /// dresses the model and draws the materials again.
    /// </summary>
    public void ResetWingData() => _wingData = null;

    public void RefreshMaterials() => ShowMaterials(_wingData);

    public bool IsEnablePromotionMaterialCount() => _wigPromotionMaterialInfo.GetIsEnablePromotion();

    public void SetWingDisplay(int wingId)
    {
        // This must be worked out before _wingData is replaced below. With no wing kept, null
        // differs from the ID, which counts as new.
        var isNew = _wingData?.ZParamID != wingId;
        var wing = _wingData = Me.WingContainer.GetWingDataByZparamID(wingId);
        var grade = wing?.WingZParamData.Grade ?? 0;
        _wingName.Show(
            wing is null
                ? null
                : $"{T_LOBBY_LEVEL.Text(wing.EnchantLevel)} {Names.Wing(wingId)}".Tinted(Formats.GradeHex(grade))
        );
        ShowStars(_gradeRoot, grade);
        _wigEquipEffectInfo.SetEnable(wing is not null);
        _wigEquipEffectInfo.SetStatList(wing?.GetWingEquipStatInfoList() ?? []);
        // The promotion mark depends on the wing's level, so a change to the wing already selected
        // reaches the strip only through RefreshMaterials.
        if (isNew)
        {
            Dress();
            ShowMaterials(wing);
        }
        ShowAppearance(wingId != 0);
    }

    public override void OnOpenWindowDone() =>
        _wigInvernHeroViewer.Init(
            () =>
            {
                _wigInvernHeroViewer.Model?.getRootTransform().LocalEulerAngles = Config.RTTInitRotation;
                Dress();
            },
            false
        );

    public override void OnCloseWindowDone() => ResetWingData();

    private void Dress()
    {
        // A model without a wing object yields null, which equals no ID, so it gets dressed.
        // Without a selected wing the model is left as it is.
        if (
            _wingData is not { } wing
            || _wigInvernHeroViewer.Model is not { } model
            || (int?)model.GetWingObject()?.GetWingID() == wing.ZParamID
        )
            return;

        Logic.Wing.UnequipWingObject(_wigInvernHeroViewer.GetHero());
        Logic.Wing.EquipWingObject(_wigInvernHeroViewer.GetHero(), wing.ZParamID, 0, Constants.RTT_HERO_LAYER);
    }

    private void ShowMaterials(WingData? wing)
    {
        // Being true also proves that wing is not null, which the uses of wing! below rely on.
        var promotes = wing is { HasItem: true, IsMaxGrade: false };
        _wigPromotionMaterialInfo.SetShown(promotes);
        _wigPromotionMaterialInfo.EnablePromotionMark(promotes && wing!.IsMaxLevel);
        if (promotes)
            _wigPromotionMaterialInfo.SetMaterials(wing!.WingZParamData.TranscendenceResultID);
    }

    private void ShowAppearance(bool shown)
    {
        _displayWingInfoRoot.SetActive(shown);
        // The icon follows the wing chosen for appearance, which can differ from the selected one.
        // An ID of 0 means that none is chosen, so it hides the icon without an error.
        var displayed = (int)Me.WingContainer.DISPLAY_WING_ID;
        var row = Design.GetData_WingInfo(displayed);
        if (shown && displayed != 0 && row is null)
            Logger.error("날개외형으로 설정된 날개ID : {0}는 테이블에 없는 값이다.", displayed);
        _displayWingIconTex.Enabled = row is not null;
        _displayWingIconTex.ShowIcon(row?.IconName);
    }
}

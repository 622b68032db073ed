/*
 * Films the two speakers with separate cameras, which are created on first use, stopped between
 * dialogues and destroyed with the box. For each line ShowSpeakers compares both names with those
 * of the previous line, so a speaker who stays keeps the model. A new speaker is looked up by
 * CreateSpeaker and handed to the camera.
 */
using Shared;

namespace ZV.UI;

/// <summary>A dialogue between two live models, each filmed by a camera of its own.</summary>
public sealed class TalkBox_Model : TwoSidedDialogue, IBackShieldHelper
{
    private const float SideStep = 0.6f;
    private const float CameraDistance = -5;

    [Runtime]
    private ModelTalkCamera? _talkCamera_L;

    [Runtime]
    private ModelTalkCamera? _talkCamera_R;

    protected override float Duration => Config.TalkBoxModelDuration;
    protected override float OpeningFade => 0.15f;
    protected override float ClosingFade => 0.15f;
    protected override bool TakesBackKey => false;

    public UIBackShield.DisplayInfo GetDisplayInfo() =>
        new() { Depth = Constants.DEPTH_TALKBOX_SHIELD, AlphaZero = true };

    public override void CloseImmediately()
    {
        // The cameras are only stopped and disabled, so the next dialogue can use them again.
        // Either may still be null if the box closes before any speakers were shown.
        foreach (var camera in new[] { _talkCamera_L, _talkCamera_R })
        {
            camera?.Stop();
            camera?.Disable();
        }
        base.CloseImmediately();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _talkCamera_L.OrNull()?.SceneObject.Destroy();
        _talkCamera_R.OrNull()?.SceneObject.Destroy();
    }

    protected override bool ShowSpeakers()
    {
        // The previous line counts only if it was also a model talk. After any other kind of box
        // the names are null and both models are built anew.
        var before = Design.GetData_Talk(_info.PrevTalkID) is { TalkBoxType: (int)eTalkBoxType.Model } row ? row : null;
        _SetTalkCamera(
            _talkCamera_L ??= CreateCamera(SideStep, "TalkCameraL", true, 1),
            _info.Left,
            before?.SpeakerName1
        );
        _SetTalkCamera(
            _talkCamera_R ??= CreateCamera(-SideStep, "TalkCameraR", false, 0.9f),
            _info.Right,
            before?.SpeakerName2
        );
        return base.ShowSpeakers();
    }

    private static ModelTalkCamera CreateCamera(float side, string layer, bool useBloom, float order)
    {
        var camera = ResourceManager.Instance.Load<ModelTalkCamera>("Prefabs/ModelTalkCamera")!;
        camera.Setup(side, CameraDistance, layer, useBloom, order);
        return camera;
    }

    /// <summary>
    /// Tries the player's hero first, then NPCs, then monsters, and takes the first row whose
    /// BaseModel matches. A model name used by both an NPC and a monster therefore gives the NPC.
    /// UnitRef.Null tells the caller that nothing was found.
    /// </summary>
    private static UnitRef CreateSpeaker(string model)
    {
        if (model == TalkInfo.MyHero)
            return CopyMyHero();
        if (Design.GetAllData_Npc().Values.FirstOrDefault(row => row.BaseModel == model) is { } npc)
            return UnitCreator.createNpc((_ID_Npc)npc.ID, null);
        if (Design.GetAllData_Monster().Values.FirstOrDefault(row => row.BaseModel == model) is { } monster)
            return UnitCreator.createMonsterWithoutAI(
                (_ID_Monster)monster.ID,
                UnitCreator.GET_INSTANT_HANDLE,
                FactionGroupType.FGT_MOB_1,
                null,
                false
            );
        return UnitRef.Null;
    }

    /// <summary>
    /// Builds a second hero unit for the camera, dressed like the player's own: equipment first,
    /// then wings and costumes.
    /// </summary>
    private static UnitRef CopyMyHero()
    {
        var (me, data) = (Me, MyHeroData);
        // Each worn item is copied into a new record, and the list is put into the hero data
        // before createHero receives that data. The same list later serves the costumes and the
        // helmet.
        var worn = data.EquippedItemList = me.ItemContainer.refEquipItemList.ConvertAll(RecordOf);
        var showsHelmet = Logic.Items.IsHelmetViewing(me.CurrentUnitIdx);
        var copy = UnitCreator.createHero(
            UnitCreator.GET_INSTANT_HANDLE,
            data,
            async: true,
            limited_render: false,
            showsHelmet,
            null
        );
        if (copy.Target is not { } hero)
        {
            Logger.error("히어로 유닛 생성 실패, UnitIdx:{0}/{1}", data.HIDX, data.HeroName);
            return UnitRef.Null;
        }

        if (me.WingContainer.GetEquippedWing() is { } wing)
            Logic.Wing.EquipWingObject(copy, (int)wing.ZParamID, (int)me.WingContainer.DISPLAY_WING_ID);
        foreach (var costume in me.CostumeContainer.GetEquippedCostumeData().Where(costume => costume.IsEquipped))
            Logic.Costume.EquipCostume(costume.ZParamID, worn, copy, enchantLevel: costume.EnchantLevel);
        // The helmet is left to a callback, and none is passed when the player has chosen to hide
        // it.
        hero.ReservedDNADescription(
            data.HeroShapeData,
            showsHelmet ? () => ItemHelper.PutOnHelmet(copy, worn, async: true) : null
        );
        return copy;

        static ItemData RecordOf(Item item)
        {
            var record = new ItemData();
            item.copyTo(ref record);
            return record;
        }
    }

    /// <summary>
    /// An empty name means that nobody stands on this side, so its camera is stopped. If the left
    /// speaker was A on the previous line and is A again, the model is replayed and no unit is
    /// created.
    /// </summary>
    private void _SetTalkCamera(ModelTalkCamera camera, TalkSpeaker speaker, string? speakerBefore)
    {
        camera.Enable();
        if (speaker.SpeakerName == "")
        {
            camera.Stop();
            return;
        }

        // Missing settings are only logged; the speaker is still shown with the values as they
        // are.
        if (speaker.ModelFOV == 0)
            Logger.error("대화에 설정된 ModelFOV 가 0 이다, {0}", GetTalkID());
        if (speaker.ModelPivotY == 0)
            Logger.error("대화에 설정된 ModelHeight 가 0 이다, {0}", GetTalkID());
        if (speaker.ModelAniName == "")
            Logger.error("대화에 설정된 ModelAni 가 없다, {0}", GetTalkID());

        if (speaker.SpeakerName == speakerBefore)
            camera.ReplaySameModel(speaker);
        else if (CreateSpeaker(speaker.SpeakerName) is var unit && Ref.check(unit))
            camera.Play(unit, speaker);
        else
            Logger.error(
                "캐릭터대화 테이블 speakerName 으로 해당 unit을 찾을수 없다, {0}/{1}",
                speaker.SpeakerName,
                GetTalkID()
            );
    }
}

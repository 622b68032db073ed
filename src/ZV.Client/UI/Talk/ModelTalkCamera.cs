/*
 * Puts a dialogue model on an isolated stage and points a camera and a light at its layer. Setup
 * stores the layer and offsets and must come before Play, which reads them. Play takes over the
 * unit, stages it and applies the framing; AwaitOwner then does the work that needs a loaded
 * model, retried from OnLateUpdate until the model is ready. Stop makes the unit disappear.
 */
namespace ZV.UI;

/// <summary>Films one speaker of a model dialogue, who stands far below the world on a layer of its own.</summary>
public sealed class ModelTalkCamera : Behaviour
{
    private static readonly Vector3 _stage = new(0, -1000, 0);

    private Transform _pivot = null!;
    private Camera _talkCamera = null!;
    private Light _light = null!;
    private ZvPostFx? _bloom = null;
    private Vector2 _offset;
    private string _layer = "";
    private string _aniName = "";
    private UnitRef _owner = UnitRef.Null;
    private bool _ownerLoadComplted;

    /// <summary>
    /// The Z offset travels in the Y of _offset: offsets 1 and 2 become (1, 2), and Play puts the
    /// pivot at X 1 and Z 2.
    /// </summary>
    public void Setup(float offset_x, float offset_z, string layerName, bool useBloom, float cameraDepth)
    {
        (_offset, _layer) = (new(offset_x, offset_z), layerName);
        _talkCamera.CullingMask = _light.CullingMask = Layers.Mask(layerName);
        _talkCamera.Depth = cameraDepth;
        _bloom?.Enabled = useBloom;
    }

    public void Play(UnitRef speaker, TalkSpeaker framing)
    {
        if (speaker.Target is not { } unit)
            return;
        // Only a different unit dismisses the old one; replaying the same speaker must keep it, as
        // Stop would make it disappear.
        if (_owner.get() != unit)
            Stop();

        (_owner, _aniName, _ownerLoadComplted) = (speaker, framing.ModelAniName, false);
        unit.getMoveAgent()?.disable();
        unit.setPosition(_stage);
        unit.EnableRender(bEnable: true, immediately: false);
        unit.disableBaseSpringBones();
        if (unit is Hero or Monster)
            unit.setState(UnitState.Type.Abnormal, force: true);
        unit.playAni(_aniName, loop: true);

        Transform.Position = _stage;
        Transform.LocalEulerAngles = new(framing.ModelRotX, framing.ModelRotY, 0);
        _pivot.LocalPosition = new(_offset.X, framing.ModelPivotY, _offset.Y);
        _talkCamera.FieldOfView = framing.ModelFOV;
        // With the load flag reset above, layer and animation are applied again, at once if the
        // model is loaded already, else in a later frame.
        AwaitOwner();
    }

    public void ReplaySameModel(TalkSpeaker framing)
    {
        if (Ref.check(_owner))
            Play(_owner, framing);
        else
            Logger.error("대화를 다시 재생 하려는 유닛이 없어졌다니!");
    }

    public void Stop()
    {
        _owner.Target?.disappear(true);
        (_owner, _aniName, _ownerLoadComplted) = (UnitRef.Null, "", false);
    }

    public void Enable() => this.SetShown(true);

    public void Disable() => this.SetShown(false);

    protected override void OnLateUpdate() => AwaitOwner();

    private void AwaitOwner()
    {
        if (_ownerLoadComplted || _owner.Target is not { } unit || !unit.isLoadCompleted())
            return;

        // Set first, so that a missing animation is logged once per Play and not in every frame.
        _ownerLoadComplted = true;
        foreach (var node in unit.getRootObject().GetComponentsInChildren<Transform>(includeInactive: true))
            node.SceneObject.Layer = Layers.Find(_layer);
        (unit as Hero)?.GetWingObject()?.SetLayer(_layer);
        unit.Model?.GetComponentInChildren<Animator>()?.Enabled = true;
        if (unit.isExistAni(_aniName))
            unit.playAni(_aniName, loop: true);
        else
            Logger.error("대화에 설정된 캐릭터 애니메이션을 찾을수 없다, {0}/{1}", unit.getModelFileName(), _aniName);
    }
}

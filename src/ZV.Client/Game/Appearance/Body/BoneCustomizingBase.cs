/*
 * Shapes a body by giving each slider value one or more bone groups, which keep the factors until
 * they are written to the skeleton. Build makes the groups from bone names and must run before
 * Init, which collects them and finds their bones in the model. The setters only store factors;
 * LateUpdate writes the scales and then shifts the root marker so that the feet meet the ground.
 */
namespace ZV;

/// <summary>Scales a hero's bones after the animation, and keeps the feet on the ground.</summary>
public abstract class BoneCustomizingBase
{
    private const float MageHeightCorrection = 0.65f;

    // Each body value and the groups that it lengthens or thickens.
    private readonly Dictionary<BodyDNAType, BoneGroup[]> _groups = [];
    private readonly Dictionary<DUMMY_CUMA_BONE, Transform> _markers = [];
    private BoneGroup[] _list_bone_group = [];
    private BoneGroup? _left_leg;
    private UnitState.RideMode _rideMode = UnitState.RideMode.Off;
    private HeroRef? _hero_ref;
    private bool _is_spring_bone_reset;
    private bool _is_need_height_correction;

    public virtual void Build(_ID_Hero hero_id, CustomizingDNA dna)
    {
        _is_need_height_correction = hero_id == _ID_Hero.H_Mage;
        var bones = dna.GetBoneStruct();
        _left_leg = new(bones.Leg_L, SCALE_XYZ.XYZ, bones.Leg_L_Child_Scale, bones.Leg_L_Child_1, bones.Leg_L_Child_2);

        _groups[BodyDNAType.BD_Head] = [new(bones.Head)];
        _groups[BodyDNAType.BD_Bust] = [new(bones.Bust, bones.Breast_Scale)];
        // The plain skeleton names no breast bones, so there these groups find no target and Apply
        // does nothing.
        _groups[BodyDNAType.BD_Breast] = [new(bones.Breast_L), new(bones.Breast_R)];
        // Length and thickness share the same groups because a child's scale is thickness /
        // length. With 1.2 and 0.9 the limb bone gets 1.2 and its children 0.75 across, which
        // leaves a thickness of 0.9.
        _groups[BodyDNAType.BD_Arm_Length] = _groups[BodyDNAType.BD_Arm_Thick] = [
            new(bones.Arm_L, SCALE_XYZ.XYZ, bones.Arm_L_Child_Scale, bones.Arm_L_Child_1, bones.Arm_L_Child_2),
            new(bones.Arm_R, SCALE_XYZ.XYZ, bones.Arm_R_Child_Scale, bones.Arm_R_Child_1, bones.Arm_R_Child_2),
        ];
        _groups[BodyDNAType.BD_Waist] = [new(bones.Waist)];
        _groups[BodyDNAType.BD_Pelvis] = [new(bones.Pelvis)];
        _groups[BodyDNAType.BD_Hip] = [new(bones.Hip)];
        _groups[BodyDNAType.BD_Leg_Length] = _groups[BodyDNAType.BD_Leg_Thick] = [
            _left_leg,
            new(bones.Leg_R, SCALE_XYZ.XYZ, bones.Leg_R_Child_Scale, bones.Leg_R_Child_1, bones.Leg_R_Child_2),
        ];
    }

    public virtual void Init(SceneObject gameobject, HeroRef hero_ref)
    {
        _hero_ref = hero_ref;
        foreach (var marker in gameobject.GetComponentsInChildren<DummyCumaBone>(includeInactive: true))
            _markers[marker.DummyBone] = marker.Transform;

        // Arms and legs are listed under two keys, so Distinct keeps them from being started and
        // applied twice.
        _list_bone_group = [.. _groups.Values.SelectMany(groups => groups).Distinct()];
        foreach (var group in _list_bone_group)
            group.Start(gameobject);
    }

    public void SetEachDNA(BodyDNAType bone_parts, float value)
    {
        foreach (var group in _groups.GetValueOrDefault(bone_parts, []))
        {
            if (bone_parts is BodyDNAType.BD_Arm_Thick or BodyDNAType.BD_Leg_Thick)
                group.SetTick(value);
            else
                group.SetLength(value);
        }
    }

    public void SetDNADescription(DNADescription dna_desc)
    {
        foreach (var type in DNATypes.Body)
            SetEachDNA(type, dna_desc.GetEachDNA(type));
    }

    /// <summary>
    /// The left leg stands for both; 1 when no groups were built.
    /// </summary>
    public float GetHeroLegHeightRatio() => _left_leg?.GetLength() ?? 1;

    public void SetRideMode(UnitState.RideMode rideMode) => _rideMode = rideMode;

    public void LateUpdate()
    {
        foreach (var group in _list_bone_group)
            group.Apply();

        if (!_markers.TryGetValue(DUMMY_CUMA_BONE.ROOT, out var root) || root == null)
            return;

        if (_rideMode == UnitState.RideMode.Off)
            Reheight(root);
        else
            root.LocalPosition = Vector3.Zero;
    }

    /// <summary>
    /// A length of 0.9 lowers the root by 0.1, or by 0.065 for the mage, before any sunken foot is
    /// lifted out. Scales must already be applied, since the feet are measured where they now
    /// stand.
    /// </summary>
    private void Reheight(Transform root)
    {
        var length = GetHeroLegHeightRatio();
        var lift = (_is_need_height_correction ? MageHeightCorrection : 1) * (length - 1);

        // Shorter legs are measured after lowering the body, longer ones before raising it.
        if (length < 1)
            root.SetLocalPositionY(lift);
        root.SetLocalPositionY(length == 1 ? 0 : lift + Math.Max(DepthOfLowerFoot(), 0));

        // Runs once, at the first height adjustment that finds the hero in the world; until then
        // each frame tries again.
        if (_is_spring_bone_reset || _hero_ref.InWorld() is not { } hero)
            return;

        hero.resetSpringBones();
        _is_spring_bone_reset = true;
    }

    /// <summary>
    /// With the anchor at 0 and feet at -0.03 and 0.01 this is 0.03. It is negative when both feet
    /// are above the anchor, which the caller cuts to 0, and 0 when a marker is missing.
    /// </summary>
    private float DepthOfLowerFoot() =>
        _markers.TryGetValue(DUMMY_CUMA_BONE.ANCHOR, out var anchor)
        && _markers.TryGetValue(DUMMY_CUMA_BONE.FOOT_LEFT, out var left)
        && _markers.TryGetValue(DUMMY_CUMA_BONE.FOOT_RIGHT, out var right)
            ? anchor.Position.Y - Math.Min(left.Position.Y, right.Position.Y)
            : 0;
}

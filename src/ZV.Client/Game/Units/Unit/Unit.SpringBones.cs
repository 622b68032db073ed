/*
 * Holds two lists of spring bones: those adopted with a model, and those collected from the whole
 * model apart from its wings. Each list has its own switch, remembered in a flag. Switching goes
 * through Restart, which also sets the bones up again, while StepSpringBones advances them from
 * lateUpdate after the bone effects have bent the pose.
 */
namespace ZV;

// Hair and cloth. The unit steps them itself, so that they follow its animation and bone effects.
public partial class Unit
{
    protected readonly List<SpringBone> _base_spring_bones = [];
    protected readonly List<SpringBone> _all_spring_bones = [];
    protected bool _disabled_base_spring_bones;

    private bool _disabled_all_spring_bones;

    public bool IsDisabledAllSpringBones() => _disabled_all_spring_bones;

    public void enableBaseSpringBones()
    {
        Restart(_base_spring_bones, enable: true);
        _disabled_base_spring_bones = false;
    }

    public void disableBaseSpringBones()
    {
        Restart(_base_spring_bones, enable: false);
        _disabled_base_spring_bones = true;
    }

    /// <summary>The model's own bones keep to their own switch.</summary>
    public void EnableAllSpringBones()
    {
        // Base bones are skipped, so showing the unit does not override disableBaseSpringBones.
        Restart(_all_spring_bones.Except(_base_spring_bones), enable: true);
        _disabled_all_spring_bones = false;
    }

    public void DisableAllSpringBones()
    {
        Restart(_all_spring_bones, enable: false);
        _disabled_all_spring_bones = true;
    }

    /// <summary>
    /// Null leaves each bone switched as it is and only sets it up again.
    /// </summary>
    public virtual void resetSpringBones() => Restart(_all_spring_bones, enable: null);

    public void setSpringBoneValueByGametype(SpringBone_ValueSetter.GameType type)
    {
        var presets = _all_spring_bones
            .Where(bone => bone.IsActiveAndEnabled)
            .SelectMany(bone => bone.GetComponents<SpringBone_ValueSetter>());
        foreach (var preset in presets.Where(preset => preset.gameType == type))
            preset.ApplyValue();
    }

    /// <summary>Wings are left out: they step their own.</summary>
    protected virtual void _collectSpringBones()
    {
        // Cleared before the model check, so a unit without a model ends up with an empty list,
        // not with bones of an earlier model.
        _all_spring_bones.Clear();
        if (_model == null)
            return;

        var wing = Bones?.getDummy(DummyBone.DummyBoneType.WingObject)?.Transform;
        _all_spring_bones.AddRange(
            _model.GetComponentsInChildren<SpringBone>().Where(bone => wing is null || !bone.Transform.IsChildOf(wing))
        );
    }

    internal static void StepSpringBones(List<SpringBone> bones, float elapsed)
    {
        foreach (var bone in bones)
        {
            // Bones can be gone or switched off while still listed.
            if (bone == null || !bone.Enabled)
                continue;

            bone.Update(elapsed);
            bone.LateUpdate(elapsed);
        }
    }

    private static void Restart(IEnumerable<SpringBone> bones, bool? enable)
    {
        foreach (var bone in bones.Where(bone => bone != null))
        {
            // True or false sets the switch and null keeps it. The setup below runs in all three
            // cases, also for bones being disabled.
            bone.Enabled = enable ?? bone.Enabled;
            bone.InitTransforms();
            bone.SetupParticles();
        }
    }

    private void AdoptSpringBones(SceneObject model)
    {
        _base_spring_bones.AddRange(model.GetComponentsInChildren<SpringBone>());
        // The flag outlives the bones: those adopted while the base switch is off start disabled
        // too.
        if (_disabled_base_spring_bones)
            _base_spring_bones.ForEach(bone => bone.Enabled = false);
    }
}

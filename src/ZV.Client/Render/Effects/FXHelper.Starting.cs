/*
 * Holds the static entry points that start an effect and place it on a bone, on an object or at a
 * position. They all go through Take, which asks the FXContainer for a helper, and then place what
 * came back. Any of them can return null, so callers must check. GetLodLevel turns the graphics
 * options and a unit's state into the level that callers pass in.
 */
namespace ZV;

public sealed partial class FXHelper
{
    private const float CloseDistance = 15;

    /// <summary>Starts an effect that is not placed yet. Null without one, or while it may not be shown.</summary>
    internal static FXHelper? Take(string? name, eFxLodLevel lodLevel, bool force = false) =>
        string.IsNullOrEmpty(name) || !FXContainer.Exists
            ? null
            : FXContainer.Instance?.getFX_New(name, lodLevel, force).OrNull();

    public static FXHelper? startFX(
        UnitRef unit,
        string name,
        DummyBone.DummyBoneType parent_bone_type,
        Vector3 offset,
        eFxLodLevel lodLevel,
        bool force
    )
    {
        // Force doesn't help here: it overrides the level and the container's own checks, but not
        // a missing or hidden unit.
        if (unit.InWorld() is not { } host || !host.IsShow())
            return null;

        var effect = Take(name, lodLevel, force);
        // Without a bone type the effect is returned unplaced and the offset is unused, so the
        // caller has to position it.
        if (parent_bone_type != DummyBone.DummyBoneType.None)
            effect?.Hang(host.getDummy(parent_bone_type), offset);
        return effect;
    }

    public static FXHelper? startFX(string name, SceneObject? parent, Vector3 offset, eFxLodLevel lodLevel, bool force)
    {
        // Comparing with false blocks only a parent whose unit is in the world and hidden. A
        // parent without collider data, or whose unit is not in the world, passes.
        if (parent == null || parent.GetComponent<UnitColliderData>()?.OwnerUnit.InWorld()?.IsShow() == false)
            return null;

        var effect = Take(name, lodLevel, force);
        effect?.Hang(parent, offset);
        return effect;
    }

    public static FXHelper? startFX(string name, Vector3 position, UnitRef? unitRef, bool force) =>
        startFX(name, position, GetLodLevel(unitRef, true), force);

    public static FXHelper? startFX(string name, Vector3 position, Vector3 direction, eFxLodLevel lodLevel, bool force)
    {
        var effect = startFX(name, position, lodLevel, force);
        effect?.setDirection(direction);
        return effect;
    }

    public static FXHelper? startFX(string name, Vector3 position, eFxLodLevel lodLevel, bool force)
    {
        var effect = Take(name, lodLevel, force);
        effect?.setPosition(position);
        return effect;
    }

    /// <summary>How much of a unit's effects the graphics options allow.</summary>
    public static eFxLodLevel GetLodLevel(UnitRef? unitRef, bool bCheckShowState)
    {
        // Effects that belong to no unit in the world are shown in full, whatever the options say.
        if (unitRef.InWorld() is not { } unit || !World.Exists)
            return eFxLodLevel.High;

        // The player's own hero skips the visibility check and follows its own option.
        var isMine = IsMyHero(unit);
        if (!isMine && bCheckShowState && !unit.IsShow_LodState())
            return eFxLodLevel.None;

        // At the distance option, a unit 14 away gets High and one at 15 gets Low, as the limit
        // itself is not close.
        return (isMine ? Options.MyFxLevel : Options.OtherFxLevel) switch
        {
            Options.FXShaderLevel.None => eFxLodLevel.None,
            Options.FXShaderLevel.Full => eFxLodLevel.High,
            Options.FXShaderLevel.Dist when IsFxClose(unitRef) => eFxLodLevel.High,
            _ => eFxLodLevel.Low,
        };
    }

    /// <summary>
    /// Compares squares, here against 225, which spares a square root. Without a model or a current
    /// camera nothing counts as close.
    /// </summary>
    public static bool IsFxClose(UnitRef? unitRef) =>
        unitRef.InWorld()?.Model.OrNull() is { } model
        && GameCamera.Current is { } camera
        && Vector3.DistanceSquared(camera.Transform.Position, model.Transform.Position) < CloseDistance * CloseDistance;

    /// <summary>At the simple level, switches off the particle systems that are marked as finery.</summary>
    public static bool ApplyParticleLod(SceneObject? go, eFxLodLevel lodLevel)
    {
        // GetLodLevel doesn't return High_Simple, so a caller has to choose that level itself. The
        // result tells that the object could be examined, not that anything was switched off.
        if (go == null || !World.Exists)
            return false;

        foreach (var system in go.GetComponentsInChildren<ParticleSystem>())
        {
            if (
                lodLevel == eFxLodLevel.High_Simple
                && system.Name.EndsWith(FXContainer.LowDetailSuffix, StringComparison.Ordinal)
            )
                system.SceneObject.SetActive(false);
        }
        return true;
    }

    private void Hang(SceneObject? parent, Vector3 offset)
    {
        setParent(parent);
        setOffset(offset);
    }
}

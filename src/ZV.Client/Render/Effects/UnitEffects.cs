using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>Takes visual effects from the pool at a unit's level of detail, and puts them on units.</summary>
internal static class UnitEffects
{
    /// <summary>An effect, whether or not the unit itself is drawn.</summary>
    public static FXHelper? Take(string? name, UnitRef unit, bool force = false) =>
        FXHelper.Take(name, FXHelper.GetLodLevel(unit, true), force);

    public static FXHelper? TakeIfShown(string? name, UnitRef unit, bool force) =>
        Shows(unit, force) ? Take(name, unit, force) : null;

    public static FXHelper? TakeIfShown(string? name, UnitRef unit, float scale, bool force)
    {
        var fx = TakeIfShown(name, unit, force);
        fx?.SetScale(scale);
        return fx;
    }

    public static FXHelper? StartIfShown(string name, UnitRef unit, SceneObject parent, Vector3 offset, bool force) =>
        Shows(unit, force) ? FXHelper.startFX(name, parent, offset, FXHelper.GetLodLevel(unit, true), force) : null;

    public static FXHelper? StartIfShown(string name, UnitRef unit, Vector3 position, Vector3 direction, bool force) =>
        Shows(unit, force)
            ? FXHelper.startFX(name, position, direction, FXHelper.GetLodLevel(unit, true), force)
            : null;

    /// <summary>A hidden unit shows only forced effects.</summary>
    public static bool Shows(UnitRef unit, bool force) => force || unit.InWorld()?.IsShow() == true;

    /// <summary>Puts an effect at the unit's bone, or at its feet without one.</summary>
    public static void Place(FXHelper fx, Unit unit, FXPosType position, FXAttachType attach)
    {
        var boneType = Utility.convertBoneType(position);
        if (boneType == DummyBone.DummyBoneType.None)
        {
            if (attach != FXAttachType.FAT_None)
                Attach(fx, unit.getRootObject(), attach);
            fx.setPosition(unit.getPosition());
        }
        else if (unit.getDummy(boneType).OrNull() is not { } bone)
        {
            fx.setPosition(unit.getPosition());
        }
        else if (attach == FXAttachType.FAT_None)
        {
            fx.setPosition(bone.Transform.Position);
        }
        else
        {
            Attach(fx, bone, attach);
        }
    }

    public static void Attach(FXHelper fx, SceneObject parent, FXAttachType attach)
    {
        fx.setParent(parent);
        if (attach == FXAttachType.FAT_AttachAndKeepRotation)
            fx.keepRotation();
    }
}

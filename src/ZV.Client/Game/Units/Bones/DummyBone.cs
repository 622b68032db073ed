namespace ZV;

/// <summary>Marks a point of a model that effects, weapons, wings or name tags attach to.</summary>
public sealed class DummyBone : Component
{
    public DummyBoneType dummyBoneType;

    public enum DummyBoneType
    {
        None = 0,
        Center = 1,
        Headup = 2,
        Damage = 3,
        RightWeapon = 4,
        LeftWeapon = 5,
        LeftShield = 8,
        L_Hand = 12,
        R_Hand = 13,
        Chest = 14,
        Head = 15,
        NameTag = 16,
        HitRoot = 17,
        CameraLookup = 18,
        WingObject = 19,
        RightWeapon_Sub = 20,
        LeftWeapon_Sub = 21,
    }

    public DummyBoneType Type => dummyBoneType;
}

namespace ZV;

/// <summary>Marks a bone of a weapon that its wearer can look up while holding it in the given hand.</summary>
public sealed class DummyWeaponBone : Component
{
    public Hero.WeaponHandType weaponBoneType = Hero.WeaponHandType.None;

    public Hero.WeaponHandType weaponType => weaponBoneType;
}

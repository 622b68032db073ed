namespace ZV.UI;

/// <summary>Where a class's model stands before a viewer's camera.</summary>
public sealed record HeroViewPose(float Fov, Vector3 Position, Vector3 Rotation, Vector3 Scale)
{
    /// <summary>The configured ones, by class.</summary>
    public static Dictionary<_ID_Hero, HeroViewPose> InBag =>
        new()
        {
            [_ID_Hero.H_Warrior] = new(
                Config.BagHeroFov_Warrior,
                Config.BagHeroPos_Warrior,
                Config.BagHeroRot_Warrior,
                Vector3.One
            ),
            [_ID_Hero.H_Assassin] = new(
                Config.BagHeroFov_Assassin,
                Config.BagHeroPos_Assassin,
                Config.BagHeroRot_Assassin,
                Vector3.One
            ),
            [_ID_Hero.H_Mage] = new(
                Config.BagHeroFov_Mage,
                Config.BagHeroPos_Mage,
                Config.BagHeroRot_Mage,
                Vector3.One
            ),
            [_ID_Hero.H_Gunslinger] = new(
                Config.BagHeroFov_Gunslinger,
                Config.BagHeroPos_Gunslinger,
                Config.BagHeroRot_Gunslinger,
                Vector3.One
            ),
        };
}

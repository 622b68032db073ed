/*
 * Scopes the bone kinds that DummyBoneCollection looks up by.
 */
namespace ZV;

public class DummyBone
{
    /// <summary>
    /// Unnumbered members continue from the last explicit value: R_Hand is 13 and HitRoot is 17.
    /// </summary>
    public enum DummyBoneType
    {
        None,
        Center,
        Headup,
        Damage,
        L_Hand = 12,
        R_Hand,
        NameTag = 16,
        HitRoot,
        WingObject = 19,
    }
}

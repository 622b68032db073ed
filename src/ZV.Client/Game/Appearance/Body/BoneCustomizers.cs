namespace ZV;

/// <summary>Shapes the plain skeleton.</summary>
public sealed class WorriorBoneCustomizing : BoneCustomizingBase;

/// <summary>Shapes the skeleton that has breast bones.</summary>
public sealed class AssassinBoneCustomizing : BoneCustomizingBase;

/// <summary>Leaves a model the proportions of its asset.</summary>
public sealed class DummyBoneCustomizing : BoneCustomizingBase
{
    public override void Build(_ID_Hero hero_id, CustomizingDNA dna) { }

    public override void Init(SceneObject gameobject, HeroRef hero_ref) { }
}

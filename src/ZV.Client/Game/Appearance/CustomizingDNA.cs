namespace ZV;

/// <summary>The look of one hero model, with the bone names of its skeleton.</summary>
public abstract class CustomizingDNA(BoneStruct _bone_struct)
{
    private DNADescription _dna_desc = DNADescription.Create();

    /// <summary>Null for what is none of the four classes.</summary>
    public static CustomizingDNA? CreateDNA(_ID_Hero hero_id) =>
        hero_id switch
        {
            _ID_Hero.H_Assassin => new AssassinDNA(),
            _ID_Hero.H_Warrior or _ID_Hero.H_Mage or _ID_Hero.H_Gunslinger => new WorriorDNA(),
            _ => null,
        };

    public BoneStruct GetBoneStruct() => _bone_struct;

    public DNADescription GetDNADescription() => _dna_desc;

    public void SetDNADescription(DNADescription dna_desc) => _dna_desc = dna_desc;
}

/// <summary>The look of a class with the plain skeleton.</summary>
public sealed class WorriorDNA() : CustomizingDNA(CustomizingBonePreset.Worrior_BoneStruct);

/// <summary>The look of a class whose skeleton has breast bones.</summary>
public sealed class AssassinDNA() : CustomizingDNA(CustomizingBonePreset.Assassin_BoneStruct);

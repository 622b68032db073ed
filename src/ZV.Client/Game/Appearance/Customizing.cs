namespace ZV;

/// <summary>Keeps a hero model's look, and applies it to face and body.</summary>
public sealed class Customizing
{
    private FaceCustomizingBase _face_customizing = new DummyFaceCustomizing();
    private BoneCustomizingBase _bone_customizing = new DummyBoneCustomizing();
    private CustomizingDNA _dna_ref = new WorriorDNA();
    private float _leg_length;

    /// <param name="dna">Without one the model keeps the look of its asset, as a dummy does.</param>
    public void Build(HeroRef hero_ref, _ID_Hero hero_id, SceneObject gameobject, CustomizingDNA? dna, bool is_dummy)
    {
        _leg_length = Design.GetData_Hero(hero_id)?.LegLength.Unscaled() ?? 0;
        // Kept even for a dummy, so the getters report this look although the model does not show
        // it.
        _dna_ref = dna ?? _dna_ref;
        if (is_dummy || dna is null)
            return;

        _face_customizing = new HumanFaceCustomizing();
        // The bone customizer needs Build before Init, because Init looks up only the groups that
        // Build has made. Body factors stay at 1 until a description is applied.
        _bone_customizing =
            hero_id == _ID_Hero.H_Assassin ? new AssassinBoneCustomizing() : new WorriorBoneCustomizing();
        _face_customizing.Init(gameobject, hero_ref);
        _bone_customizing.Build(hero_id, dna);
        _bone_customizing.Init(gameobject, hero_ref);
    }

    /// <summary>The model keeps this very object, and later changes are written into it.</summary>
    public void ApplyDNADescription(DNADescription dna_desc)
    {
        _dna_ref.SetDNADescription(dna_desc);
        ApplyDNADescription(is_hair_change: true);
    }

    /// <summary>
    /// Pushes the whole stored description out again; body values show only after the next
    /// LateUpdate.
    /// </summary>
    public void ApplyDNADescription(bool is_hair_change)
    {
        _face_customizing.SetDNADescription(GetDNADescription(), is_hair_change);
        _face_customizing.ReapplyColorDNA();
        _bone_customizing.SetDNADescription(GetDNADescription());
    }

    /// <summary>
    /// Resets the held description itself, so whoever handed that object in sees the change too.
    /// </summary>
    public void Reset()
    {
        DNADescription.Reset(GetDNADescription());
        ApplyDNADescription(is_hair_change: true);
    }

    public void SetEachDNA(FaceDNAType t, float value)
    {
        _face_customizing.SetEachDNA(t, value, null);
        GetDNADescription().SetEachDNA(t, value);
    }

    public void SetEachDNA(BodyDNAType bone_parts, float value)
    {
        _bone_customizing.SetEachDNA(bone_parts, value);
        GetDNADescription().SetEachDNA(bone_parts, value);
    }

    public void ChangeMakeupDNA(MakeupDNAType t, int index)
    {
        GetDNADescription().SetEachDNA(t, index);
        _face_customizing.ChangeMakeupDNA(t, index, null);
    }

    public void ChangeMakeupColor(MakeupDNAType t, Color color)
    {
        GetDNADescription().SetEachDNAColor(t, color);
        _face_customizing.ChangeMakeupColor(t, color);
    }

    /// <summary>
    /// Sends the stored skin colour through the normal colour change, so the face is painted again
    /// with the colour that the look already has.
    /// </summary>
    public void UpdateSkinColor(MakeupDNAType t = MakeupDNAType.MD_Skin_Color) =>
        ChangeMakeupColor(MakeupDNAType.MD_Skin_Color, GetSkinColor());

    public DNADescription GetDNADescription() => _dna_ref.GetDNADescription();

    public float GetEachDNA(FaceDNAType t) => GetDNADescription().GetEachDNA(t);

    public float GetEachDNA(BodyDNAType t) => GetDNADescription().GetEachDNA(t);

    public int GetMakeupDNAIndex(MakeupDNAType t) => GetDNADescription().GetMakeUpDNAIndex(t);

    public Color GetMakeupDNAColor(MakeupDNAType t) => GetDNADescription().GetMakeUpColor(t);

    public Color GetSkinColor() => GetMakeupDNAColor(MakeupDNAType.MD_Skin_Color);

    public FaceCustomizingBase GetFaceCustomizing() => _face_customizing;

    public void StartTalk() => _face_customizing.StartTalk();

    public void StopTalk() => _face_customizing.StopTalk();

    /// <summary>
    /// Body sliders reach the bones only here, so the owner has to keep calling it for changes to
    /// show.
    /// </summary>
    public void LateUpdate() => _bone_customizing.LateUpdate();

    public void SetRideMode(UnitState.RideMode rideMode) => _bone_customizing.SetRideMode(rideMode);

    /// <summary>
    /// A factor, 1 for normal legs and for a model whose bones are not customized.
    /// </summary>
    public float GetHeroLegHeightRatio() => _bone_customizing.GetHeroLegHeightRatio();

    /// <summary>
    /// The class's length from the design table, untouched by the sliders; 0 before Build or when
    /// the hero has no row.
    /// </summary>
    public float getHeroNormalLegLength() => _leg_length;
}

/*
 * Carries a look over to a hero's face mesh, face materials and hair. Init remembers the hero and
 * maps the blend shapes that the mesh has; the later calls find the hero and its face data anew
 * and do nothing to the model when these are gone. SetDNADescription applies a whole look through
 * SetEachDNA, ChangeMakeupDNA and Paint, and the Reapply methods do so from the hero's stored
 * look. A hair style can replace the face or neck material, after which the look is applied again.
 */
using static ZParam3.ZParamData_Ziv.MakeupDNAType;

namespace ZV;

/// <summary>Shapes a face with blend shapes, paints it through its materials, and swaps the hair.</summary>
public sealed class HumanFaceCustomizing : FaceCustomizingBase
{
    public const string HAIR_SHADER_NAME = "Hair_strand";
    public const string HAIR_SKIN_SHADER_NAME = "player_skin";

    /// <summary>
    /// The face value at which both shapes of a pair have weight 0.
    /// </summary>
    private const float Neutral = 100;

    // Where variant i of a make-up lies in the face's atlas.
    private static readonly Dictionary<
        MakeupDNAType,
        (string Property, int Count, Func<int, Vector2> Offset)
    > _variants = new()
    {
        [MD_Cheek_Index] = ("_Cheek", 4, i => new(0.5f, 0.5f - 0.25f * i)),
        [MD_Eyebrows_Index] = ("_Eye_Brow_Vector4", 8, i => new(0.25f, -0.0625f * i)),
        [MD_Pupil_Index] = ("_EyeBall_Vector4", 16, i => new(i < 8 ? 0.375f : 0.5f, 0.5f - 0.125f * (i % 8))),
        [MD_EyeShadows_Index] = ("_Eye_Shadow", 5, i => new(0.25f, 0.5f - 0.125f * i)),
        [MD_Eyeline_Index] = ("_Eye_Lines", 7, i => new(0, 0.5f - 0.125f * i)),
        [MD_Lip_Index] = ("_Lip", 4, i => new(0.125f * (i / 2) - 0.1875f, -0.0625f * (i % 2) - 0.015625f)),
    };

    /// <summary>
    /// Skin and hair colours are missing here because ChangeMakeupColor sends them to the render
    /// manager, not to a property of the face.
    /// </summary>
    private static readonly Dictionary<MakeupDNAType, string> _colorProperties = new()
    {
        [MD_Pupil_Color] = "_EyeBallColor",
        [MD_Cheek_Color] = "_Cheek_Color",
        [MD_Eyebrows_Color] = "_Eye_Brow_Color",
        [MD_EyeShadows_Color] = "_Eye_Shadow_Color",
        [MD_Eyelash_Color] = "_Eye_Lashes_Color",
        [MD_Eyeline_Color] = "_Eye_Line_Color",
        [MD_Lip_Color] = "_Lip_Color",
    };

    /// <summary>
    /// Holds just the shapes found in the current mesh, so a missing key means that the face cannot
    /// show that value.
    /// </summary>
    private readonly Dictionary<FACE_ELEMENT_TYPE, int> _blender_index = [];
    private HeroRef? _hero_ref;

    private Hero? Owner => _hero_ref.InWorld();
    private MeshData? Face => Owner?.getRenderManager().GetValidMeshData(MeshRender.eMeshType.Face);
    private DNADescription? Look => Owner?.GetCustomizing()?.GetDNADescription();

    public override void Init(SceneObject gameobject, HeroRef hero_ref)
    {
        // Has to be set before Face is read, which reaches the mesh through Owner and so through
        // this reference.
        _hero_ref = hero_ref;
        if (Face?.GetSkinnedMeshRenderer() is not { Mesh: { } mesh } renderer)
        {
            Logger.error(Owner is null ? "hero is null" : "shared_mesh is null");
            return;
        }

        // Another mesh may number its shapes differently, so indices from an earlier Init must not
        // stay.
        _blender_index.Clear();
        foreach (var element in Enum.GetValues<FACE_ELEMENT_TYPE>())
        {
            // The member's own name is the search key, and a negative result means that the mesh
            // lacks the shape.
            if (mesh.FindBlendShape(element.ToString()) is >= 0 and var index)
                _blender_index[element] = index;
        }

        if (Owner!.HeroID == _ID_Hero.H_Mage && _blender_index.TryGetValue(FACE_ELEMENT_TYPE.ADD, out var extra))
            renderer.SetBlendShapeWeight(extra, SkinnedMeshRenderer.FullWeight);
    }

    public override void StartTalk()
    {
        if (Owner is not null)
            LipSyncManager.Instance?.StartTalk(Face?.GetSkinnedMeshRenderer());
    }

    public override void StopTalk() => LipSyncManager.Instance?.StopTalk();

    public override void SetEachDNA(FaceDNAType t, float value, SkinnedMeshRenderer? smr)
    {
        var pair = (FACE_ELEMENT_TYPE)(2 * (int)t);
        if (
            (smr ?? Face?.GetSkinnedMeshRenderer()) is not { } face
            || !_blender_index.TryGetValue(pair, out var min)
            || !_blender_index.TryGetValue(pair + 1, out var max)
        )
            return;

        // Both weights are written so that crossing the middle clears the other side. Value 130
        // gives min 0 and max 30; value 40 gives min 60 and max 0.
        face.SetBlendShapeWeight(min, Math.Max(Neutral - value, 0));
        face.SetBlendShapeWeight(max, Math.Max(value - Neutral, 0));
    }

    public override void SetDNADescription(DNADescription dna_desc, bool is_hair_change)
    {
        if (Owner is null)
            return;

        if (Face is not { } face || face.GetSkinnedMeshRenderer() is not { } renderer)
        {
            Logger.error(Face is null ? "mesh data is null" : "none smr");
            return;
        }

        foreach (var type in DNATypes.Face)
            SetEachDNA(type, dna_desc.GetEachDNA(type), renderer);
        foreach (var type in _variants.Keys)
            ChangeMakeupDNA(type, dna_desc.GetMakeUpDNAIndex(type), face);
        if (is_hair_change)
            ChangeMakeupDNA(MD_Hair_Index, dna_desc.Hair_Index, face);
        // Colours come last because the hair step may have put a new material on the face and new
        // hair on the head, and these need painting too.
        Paint(dna_desc, DNATypes.Colors.Where(type => is_hair_change || type != MD_Hair_Color));
    }

    public override void ReapplyDNA()
    {
        // Passing false also ends the recursion: ChangeHair calls this method, and this path does
        // not lead back to ChangeHair.
        if (Look is { } look)
            SetDNADescription(look, is_hair_change: false);
    }

    public override void ReapplyColorDNA()
    {
        if (Look is { } look)
            Paint(look, DNATypes.Colors);
    }

    public override void ChangeMakeupDNA(MakeupDNAType t, int index, MeshData? meshData)
    {
        if (Owner is not { } hero)
            return;

        // Choices count from 1 and atlas places from 0, with 0 treated as the first. Pupil choice
        // 10 becomes 9, whose offset is (0.5, 0.375), and the vector sent is (0.5, 0.375, 0.5, 0).
        // A choice past the variant's count changes nothing.
        var choice = Math.Max(index - 1, 0);
        if ((meshData ?? Face) is not { } face)
            Logger.error("customizing meshdata is null");
        else if (t == MD_Hair_Index)
            ChangeHair(hero, choice);
        else if (_variants.TryGetValue(t, out var variants) && choice < variants.Count)
            face.SetVector(variants.Property, new Vector4(variants.Offset(choice), 0.5f, 0));
    }

    public override void ChangeMakeupColor(MakeupDNAType t, Color color)
    {
        if (Owner?.getRenderManager() is not { } model)
            return;

        if (Face is not { } face)
            Logger.error("none face material");
        else if (t == MD_Skin_Color)
            model.ChangeSkinColor(color);
        else if (t == MD_Hair_Color)
            model.ChangeHairPartsColor(color);
        else if (_colorProperties.TryGetValue(t, out var property))
            face.ChangeColor(property, color);
    }

    /// <summary>
    /// Returns true only if the material was really replaced, so that the caller reapplies the look
    /// just when it was lost.
    /// </summary>
    private static bool SwitchMaterial(Hero hero, MeshRender.eMeshType part, string name)
    {
        if (
            name == ""
            || FaceMaterialContainer.Instance?.GetMaterial(name) is not { } material
            || hero.IsSameMaterial(part, material)
        )
            return false;

        hero.ChangeMaterial(part, material);
        return true;
    }

    private void Paint(DNADescription look, IEnumerable<MakeupDNAType> colors)
    {
        foreach (var type in colors)
            ChangeMakeupColor(type, look.GetMakeUpColor(type));
    }

    private void ChangeHair(Hero hero, int choice)
    {
        var styles = CustomizingDNAValueConverter.EntriesOf(
            (int)_ID_CustomizingPickerInfo.Picker_Preset_Hair,
            (int)hero.HeroID
        );
        // A choice beyond the hero's list of styles keeps the present hair.
        if (styles.ElementAtOrDefault(choice) is not { } style)
            return;

        // Kept in a variable, with the neck's call first in the condition below, so that both
        // parts are switched. Joining the two calls directly with || would skip the second after a
        // success.
        var faceSwitched = SwitchMaterial(hero, MeshRender.eMeshType.Face, style.OnFaceMaterialChanged);
        if (SwitchMaterial(hero, MeshRender.eMeshType.Neck, style.OnNeckMaterialChanged) || faceSwitched)
            ReapplyDNA();

        var hair = new EquipElementInfo
        {
            equipType = DisplayEquipType.Head,
            prefabName = style.PrefabName,
            isDefaultItem = true,
            elementID = (int)Me.CurrentHeroID,
        };
        // SetDNADescription goes on to paint the hair colour as soon as this returns.
        ItemHelper.equipItem(_hero_ref!, hair, async: false, null);
    }
}

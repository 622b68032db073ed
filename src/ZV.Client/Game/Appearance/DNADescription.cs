/*
 * Holds the numbers and colours of one hero's look, and lets callers reach them either as
 * properties or through an enum value of FaceDNAType, BodyDNAType or MakeupDNAType. Two static
 * tables built by reflection join the two ways: one finds a property by name, the other finds the
 * property behind an enum value. The typed getters and setters go through Get and Set, which pass
 * over a type mismatch instead of throwing. Create, Reset and Random write through Fill, which
 * walks the lists of DNATypes, so those lists decide which values are refilled.
 */
using System.Reflection;

namespace ZV;

/// <summary>
/// A hero's look: face values from 0 to 200, body factors around 1, choices counted from 1, and colours.
/// </summary>
public sealed class DNADescription()
{
    private const float NeutralFace = 100;
    private const float BodySpread = 0.1f;
    private const string NeutralCheeks = "fcf8ed";

    /// <summary>
    /// Must stand before _addressed, whose initializer reads it, because static fields are set in
    /// textual order. Case is ignored since the spellings differ in places: MD_Eyeline_Color has to
    /// find EyeLine_Color.
    /// </summary>
    private static readonly Dictionary<string, PropertyInfo> _properties = typeof(DNADescription)
        .GetProperties()
        .ToDictionary(property => property.Name, StringComparer.OrdinalIgnoreCase);

    // A value's name is its property's, behind a prefix such as "FD_".
    private static readonly Dictionary<Enum, PropertyInfo> _addressed = new Enum[][]
    {
        [.. DNATypes.Face],
        [.. DNATypes.Body],
        [.. DNATypes.Indexes],
        [.. DNATypes.Colors],
    }
        .SelectMany(types => types)
        .ToDictionary(type => type, type => _properties[type.ToString().Split('_', 2)[1]]);

    /// <summary>
    /// Copies by reflection, so a newly added property is carried over without a change here,
    /// provided that it has a setter.
    /// </summary>
    public DNADescription(DNADescription src)
        : this()
    {
        foreach (var property in _properties.Values)
            property.SetValue(this, property.GetValue(src));
    }

    /// <summary>
    /// The names are part of the lookup: FD_Chin_Width is cut at its first underscore and finds
    /// Chin_Width. Renaming a property that a listed enum value stands for makes the static table
    /// fail on first use of the class.
    /// </summary>
    public float Chin_Width { get; set; }
    public float Chin_Height { get; set; }
    public float Brow { get; set; }
    public float Jaw_Height { get; set; }
    public float Face_Shape { get; set; }
    public float Eyebrow_Height { get; set; }
    public float Eyebrow_Shape { get; set; }
    public float Eyebrow_Thick { get; set; }
    public float Eyebrow_Rotate { get; set; }
    public float Eyebrow_Length { get; set; }
    public float Eyebrow_Change { get; set; }
    public float Eyebrow_Change2 { get; set; }
    public float Eye_Shape { get; set; }
    public float Eye_Close { get; set; }
    public float Eye_End { get; set; }
    public float Eye_Height { get; set; }
    public float Eye_Width { get; set; }
    public float Eye_Size { get; set; }
    public float Eyelashes_Shape { get; set; }
    public float Nose_Height { get; set; }
    public float Nose_Size { get; set; }
    public float Nosetip_Height { get; set; }
    public float Nose_Updown { get; set; }
    public float Nose_Shape { get; set; }
    public float Mouth_Updown { get; set; }
    public float Lips_Width { get; set; }
    public float Lips_Thick { get; set; }
    public float Lips_Shape { get; set; }
    public float Lips_End_Height { get; set; }
    public float Eye_Pupil_Size { get; set; }
    public float Eye_Anterior { get; set; }
    public float Eye_Protrusion { get; set; }
    public float Nose_Pos { get; set; }

    public float Head { get; set; }
    public float Breast { get; set; }
    public float Waist { get; set; }
    public float Pelvis { get; set; }
    public float Hip { get; set; }
    public float Arm_Thick { get; set; }
    public float Arm_Length { get; set; }
    public float Leg_Thick { get; set; }
    public float Leg_Length { get; set; }
    public float Bust { get; set; }

    public int Pupil_Index { get; set; }
    public int Cheek_Index { get; set; }
    public int Eyebrows_Index { get; set; }
    public int EyeShadows_Index { get; set; }
    public int Eyelash_Index { get; set; }
    public int Eyeline_Index { get; set; }
    public int Lip_Index { get; set; }
    public int Hair_Index { get; set; }

    public CustomColor Skin_Color { get; set; }
    public CustomColor Pupil_Color { get; set; }
    public CustomColor Cheek_Color { get; set; }
    public CustomColor Eyebrows_Color { get; set; }
    public CustomColor EyeShadows_Color { get; set; }
    public CustomColor Eyelash_Color { get; set; }
    public CustomColor EyeLine_Color { get; set; }
    public CustomColor Lip_Color { get; set; }
    public CustomColor Hair_Color { get; set; }

    /// <summary>
    /// A plain new look has 0 everywhere, which is one end of the face range and no neutral face,
    /// so a usable one comes from here.
    /// </summary>
    public static DNADescription Create()
    {
        var look = new DNADescription();
        Reset(look);
        return look;
    }

    public static void Reset(DNADescription dna_desc)
    {
        // Runs first because it paints all listed colours black; the skin, lips and cheeks then
        // get their own.
        dna_desc.Fill(() => NeutralFace, () => 1, CustomColor.ColorToCustom(Color.Black));
        dna_desc.Skin_Color = dna_desc.Lip_Color = CustomColor.ColorToCustom(Color.White);
        dna_desc.Cheek_Color = CustomColor.ColorToCustom(Utility.hexToColor(NeutralCheeks));
    }

    /// <summary>
    /// Fill calls the two functions once per value, so each gets its own draw: 0 to 200 for the
    /// face, 0.9 to 1.1 for the body. The choices still become 1 and the colours grey.
    /// </summary>
    public void Random() =>
        Fill(() => Rng.Range(0, 2 * NeutralFace), () => Rng.Range(1 - BodySpread, 1 + BodySpread), CustomColor.gray);

    public void SetEachDNA(FaceDNAType t, float value) => Set(t, value);

    public void SetEachDNA(BodyDNAType t, float value) => Set(t, value);

    /// <summary>
    /// Takes effect just for the index values of MakeupDNAType; with a colour value the property's
    /// type is not int and Set leaves the look as it was.
    /// </summary>
    public void SetEachDNA(MakeupDNAType t, int index) => Set(t, index);

    public void SetEachDNAColor(MakeupDNAType t, Color color) => Set(t, CustomColor.ColorToCustom(color));

    public float GetEachDNA(FaceDNAType t) => Get<float>(t) ?? 0;

    public float GetEachDNA(BodyDNAType t) => Get<float>(t) ?? 0;

    public int GetMakeUpDNAIndex(MakeupDNAType t) => Get<int>(t) ?? 0;

    public Color GetMakeUpColor(MakeupDNAType t) =>
        CustomColor.CustomToColor(Get<CustomColor>(t) ?? CustomColor.gray with { a = 1 });

    /// <summary>
    /// Gives null both for an enum value outside the lists and for a property of another type, and
    /// the callers turn that into 0 or an opaque grey.
    /// </summary>
    private T? Get<T>(Enum type)
        where T : struct => _addressed.GetValueOrDefault(type)?.GetValue(this) as T?;

    private void Set<T>(Enum type, T value)
    {
        // T comes from the argument and must equal the property's type exactly, so an int passed
        // for a float property would be dropped, not converted.
        if (_addressed.TryGetValue(type, out var property) && property.PropertyType == typeof(T))
            property.SetValue(this, value);
    }

    /// <summary>
    /// Properties that no listed type stands for keep what they held, apart from the pupils' size.
    /// </summary>
    private void Fill(Func<float> face, Func<float> body, CustomColor color)
    {
        // Meant: no type stands for the pupils' size, so that only this reaches it.
        Eye_Pupil_Size = face();
        foreach (var type in DNATypes.Face)
            Set(type, face());
        foreach (var type in DNATypes.Body)
            Set(type, body());
        foreach (var type in DNATypes.Indexes)
            Set(type, 1);
        foreach (var type in DNATypes.Colors)
            Set(type, color);
    }
}

using Shared;

namespace ZV;

/// <summary>
/// Turns a look into the numbers that the servers keep, and back; and finds presets and palette colours.
/// </summary>
public static partial class CustomizingDNAValueConverter
{
    /// <summary>Marks an entry as scaled. Below it an entry is the plain value of a slider.</summary>
    private const int ScaledBase = 10000;
    private const float FaceSteps = 100;
    private const float BodySteps = 1000;
    private const float PlainBodySteps = 100;
    private const int Channels = 3;

    public static _HeroShapeData DescriptionToHeroShapeData(DNADescription description) =>
        new()
        {
            Face = [.. DNATypes.Face.Select(type => (short)(description.GetEachDNA(type) * FaceSteps + ScaledBase))],
            Body = [.. DNATypes.Body.Select(type => (short)(description.GetEachDNA(type) * BodySteps + ScaledBase))],
            Makeup =
            [
                .. DNATypes.Indexes.Select(type => (short)description.GetMakeUpDNAIndex(type)),
                .. DNATypes
                    .Colors.Select(description.GetMakeUpColor)
                    .SelectMany(color => new[] { color.R, color.G, color.B })
                    .Select(channel => (short)(byte)(int)(channel * byte.MaxValue)),
            ],
        };

    /// <summary>Appends the web service's form: each entry as two bytes, the low one first.</summary>
    public static void DescriptionToHeroShapeData(Customizing customizng, SharedWeb.HeroShapeData HeroShapeData) =>
        DescriptionToHeroShapeData(customizng.GetDNADescription(), HeroShapeData);

    public static void DescriptionToHeroShapeData(DNADescription description, SharedWeb.HeroShapeData HeroShapeData)
    {
        var shape = DescriptionToHeroShapeData(description);
        HeroShapeData.Face.AddRange(Bytes(shape.Face));
        HeroShapeData.Body.AddRange(Bytes(shape.Body));
        HeroShapeData.Makeup.AddRange(Bytes(shape.Makeup));

        static IEnumerable<byte> Bytes(List<short> entries) =>
            entries.SelectMany(entry => new[] { (byte)entry, (byte)(entry >> 8) });
    }

    /// <summary>No record gives a random look; one with too few entries gives the neutral look.</summary>
    public static DNADescription HeroShapeDataToDescription(_HeroShapeData? heroShapeData)
    {
        var look = new DNADescription();
        if (heroShapeData is not { } shape)
        {
            look.Random();
            return look;
        }

        var makeupCount = DNATypes.Indexes.Count + DNATypes.Colors.Count * Channels;
        if (
            shape.Face.Count < DNATypes.Face.Count
            || shape.Body.Count < DNATypes.Body.Count
            || shape.Makeup.Count < makeupCount
        )
            return DNADescription.Create();

        foreach (var (type, entry) in DNATypes.Face.Zip(shape.Face))
            look.SetEachDNA(type, entry >= ScaledBase ? (entry - ScaledBase) / FaceSteps : entry);
        foreach (var (type, entry) in DNATypes.Body.Zip(shape.Body))
            look.SetEachDNA(type, entry / ScaledBase == 1 ? (entry - ScaledBase) / BodySteps : entry / PlainBodySteps);
        foreach (var (type, entry) in DNATypes.Indexes.Zip(shape.Makeup))
            look.SetEachDNA(type, entry);
        foreach (
            var (type, rgb) in DNATypes.Colors.Zip(
                shape.Makeup.Skip(DNATypes.Indexes.Count).Select(entry => entry / (float)byte.MaxValue).Chunk(Channels)
            )
        )
            look.SetEachDNAColor(type, new Color(rgb[0], rgb[1], rgb[2], 1));
        return look;
    }
}

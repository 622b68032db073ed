/*
 * Cuts the enums of a look into four ordered lists, which DNADescription uses to find its
 * properties and HumanFaceCustomizing to apply them.
 */
namespace ZV;

/// <summary>The values that make up a look, in the order in which they travel.</summary>
public static class DNATypes
{
    public static IReadOnlyList<FaceDNAType> Face { get; } =
        Between(FaceDNAType.FD_Chin_Width, FaceDNAType.FD_Lips_End_Height);
    public static IReadOnlyList<BodyDNAType> Body { get; } = Between(BodyDNAType.BD_Head, BodyDNAType.BD_Bust);
    public static IReadOnlyList<MakeupDNAType> Indexes { get; } =
        Between(MakeupDNAType.MD_Pupil_Index, MakeupDNAType.MD_Hair_Index);
    public static IReadOnlyList<MakeupDNAType> Colors { get; } =
        Between(MakeupDNAType.MD_Skin_Color, MakeupDNAType.MD_Hair_Color);

    /// <summary>
    /// Both ends are included and the order is numeric. An enum member added between two ends joins
    /// its list, and DNADescription then needs a property of that name.
    /// </summary>
    private static T[] Between<T>(T first, T last)
        where T : struct, Enum =>
        [.. Enum.GetValues<T>().Where(value => value.CompareTo(first) >= 0 && value.CompareTo(last) <= 0)];
}

namespace ZV;

/// <summary>The two skeletons of the heroes.</summary>
public static class CustomizingBonePreset
{
    public static readonly BoneStruct Worrior_BoneStruct = new();
    public static readonly BoneStruct Assassin_BoneStruct = new() { Breast_L = "Breast_L", Breast_R = "Breast_R" };
}

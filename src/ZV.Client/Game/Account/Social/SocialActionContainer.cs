/*
 * Offers three collections that callers fill in place; Clear empties them without replacing them,
 * so a reference held elsewhere stays valid and sees the change.
 */
namespace ZV;

/// <summary>The emotions and emoticons that the hero can use.</summary>
public sealed class SocialActionContainer
{
    public Dictionary<int, string> AllEmototionAniNames { get; } = [];
    public List<Data_SocialActionInfo> CurrentHeroEmotionZParamDatas { get; } = [];
    public List<Data_SocialActionInfo> CurrentHeroEmoticonZParamDatas { get; } = [];

    public void Clear()
    {
        AllEmototionAniNames.Clear();
        CurrentHeroEmotionZParamDatas.Clear();
        CurrentHeroEmoticonZParamDatas.Clear();
    }
}

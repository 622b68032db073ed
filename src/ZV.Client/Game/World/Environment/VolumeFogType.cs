namespace ZV;

/// <summary>What a map's volume fog stays with.</summary>
public enum VolumeFogType
{
    None,
    FollowHero,
    FollowCamera,
}

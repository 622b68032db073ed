namespace ZV;

/// <summary>The ground under a hero, which picks the sound of its steps.</summary>
public enum LandType
{
    Soil,
    Stone,
    Water,
    Wood,
}

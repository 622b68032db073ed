namespace ZV;

public class Hero : Unit
{
    public LandType _standingLandType;

    public enum ElementType
    {
        Head,
        Face,
        Neck,
        Chest,
        Boots,
        Gloves,
    }

    public _ID_Hero HeroID => NotBuilt.Value<_ID_Hero>();

    public float GetHeroLegHeightRatio() => NotBuilt.Value<float>();
}

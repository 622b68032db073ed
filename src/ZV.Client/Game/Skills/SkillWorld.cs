using ZV.UI;

namespace ZV;

/// <summary>What skills and buffs ask of the world, which is absent in the lobby.</summary>
internal static class SkillWorld
{
    /// <summary>How far a computed point may be moved to put it on walkable ground.</summary>
    public const float GroundSearchDist = 10;

    public const string CastingGauge = "gauge_bar_3";

    public static bool UsesMagicStone => Account.Exists && Me.UseMagicStone;
    public static DamageFlotter? DamageNumbers => Ui?.DamageFlotter;

    public static bool IsPartyMember(Hero hero) =>
        Account.Exists && Me.PartyDataContainer?.IsPartyMember(hero.HeroIdx) == true;

    /// <summary>The nearest walkable point, or the point itself when there is none.</summary>
    public static Vector3 OnGround(Vector3 point) =>
        Utility.closestPointOnNavi(point, GroundSearchDist, out var found) ? found : point;

    /// <summary>The point at the height of the walkable ground beside it.</summary>
    public static Vector3 AtGroundHeight(Vector3 point) => point with { Y = OnGround(point).Y };

    public static WigCastingBar? ShowCastingBar(string title, float castingTime)
    {
        var bar = WorldScreen.CastingBar;
        bar?.Enable(title, CastingGauge, castingTime, true, 0, null);
        return bar;
    }
}

using ZV.UI;

namespace ZV.Logic;

// Keeps monsters off a hero whose player is busy reading or watching.
public static partial class Combat
{
    /// <summary>In town, and while a talk, a cut scene or a lesson has the screen.</summary>
    private static bool CannotFightBack =>
        Here is { } world
        && (
            world.IsInTown
            || InCutscene
            || TutorialManager.Instance?.IsStartTutorial == true
            || WorldScreen.Main is { IsHidden: true }
        );

    /// <summary>Monsters let go of a hero whose player cannot fight back.</summary>
    public static void ShelterHero()
    {
        if (CannotFightBack)
            MyHero?.excludeSearching(UnitExcludeKey.EnemyInSafeZone, removeTargeting: true);
        else
            MyHero?.includeSearching(UnitExcludeKey.EnemyInSafeZone);
    }
}

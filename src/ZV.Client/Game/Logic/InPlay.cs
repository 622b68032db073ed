using ZV.Network;
using ZV.UI;

namespace ZV;

/// <summary>
/// The game's common words, which every file may use. What may be missing while a hero plays is nullable.
/// </summary>
public static class InPlay
{
    /// <summary>Null before the title screen. Its containers are null outside the world.</summary>
    public static Account Me => Account.Instance;
    public static ZParamData_Ziv Design => ZParam.Instance;
    public static IGameSender Server => Interface.sender<IGameSender>();

    /// <summary>The unit; null while it is not in the world.</summary>
    public static Hero? MyHero => MainHero.Source().InWorld();
    public static HeroRef? MyHeroRef => MainHero.Source() is var hero && Ref.check(hero) ? hero : null;

    /// <summary>The account's record of the hero.</summary>
    public static Shared.HeroData MyHeroData => Me.CurrentHeroData;

    /// <summary>The hero's entry in the account's list of heroes.</summary>
    public static Shared.HeroSimpleData2? MyHeroEntry => HeroEntryOf(MyHeroData.ZParamID);
    public static Skill.PropertyContainer? MySkills => Here?.getSkillPropertyContainer();

    public static World? Here => World.Exists ? World.Instance : null;
    public static GameMode.Type ModeType => Here?.getCurrentGameModeType() ?? GameMode.Type.None;
    public static AutoPlayManager? AutoPlay => Here?.AutoPlayManager;
    public static Manager? Ui => Manager.Exists ? Manager.Instance : null;
    public static HeroController? Control => HeroController.Instance;
    public static CameraAnchor? Rig => CameraAnchor.Instance;

    /// <summary>
    /// On an open field, or a map that the server runs for several: those with a <see cref="MapRow"/>.
    /// </summary>
    public static bool InField => Here?.MapType == MapType.Field;

    /// <summary>In the mode of open fields: a realm's, or a guild's territory.</summary>
    public static bool OnOpenField => ModeType is GameMode.Type.Field or GameMode.Type.GuildTerritory;

    /// <summary>
    /// On an open field or the practice ground of the occupation war, where all come and go as they please.
    /// </summary>
    public static bool InOpenZone => OnOpenField || ModeType == GameMode.Type.RVROccupyTutorial;

    /// <summary>In a dungeon for one.</summary>
    public static bool InDungeon => Here?.MapType == MapType.Dungeon;

    /// <summary>The field or dungeon that the hero is in; 0 outside the world.</summary>
    public static int CurrentMapID => Here?.CurrentMapResourceID ?? 0;

    public static Data_Map? MapRow => Here is { } world ? Design.GetData_Map(world.CurrentMapResourceID) : null;

    /// <summary>The map is a floor of the infinity tower.</summary>
    public static bool InInfinityTower => Here?.CurrentInifinityTower() == true;

    /// <summary>Play on the map has begun, and has not stopped.</summary>
    public static bool NowPlaying => Here?.NowPlaying == true;

    public static bool InCutscene => Here?.IsPlayingCutscene() == true;

    public static T? Mode<T>()
        where T : GameMode.Base => Here?.getGameMode<T>();

    /// <summary>The unit with that index on the map, as long as it is in the world.</summary>
    public static Unit? UnitWith(int unitIdx) => UnitManager.Instance?.getUnit(unitIdx).InWorld();

    /// <summary>The same for a hero, by the number that the servers know it by.</summary>
    public static Hero? HeroWith(long heroIdx) => UnitManager.Instance?.getHero(heroIdx).InWorld();

    public static bool IsMyHero(Unit? unit) => unit is not null && unit == MyHero;

    public static bool IsMyHero(UnitRef? unit) => IsMyHero(unit.InWorld());

    /// <summary>Takes the number that the servers know a hero by.</summary>
    public static bool IsMyHero(long heroIdx) => heroIdx == MyHeroData?.HIDX;

    /// <summary>How the player's hero sees a unit.</summary>
    public static FactionRelationType RelationTo(Unit? unit) =>
        MyHero is { } hero && unit is not null ? Target.checkRelation(hero, unit) : FactionRelationType.FRT_None;

    public static bool IsEnemy(Unit? unit) => RelationTo(unit) == FactionRelationType.FRT_Enemy;

    public static bool IsOnOurSide(Unit? unit) =>
        RelationTo(unit) is FactionRelationType.FRT_Same or FactionRelationType.FRT_Friendly;

    /// <summary>Tells the player the reason while the hero fights.</summary>
    /// <returns>Whether it does.</returns>
    public static bool RefusesInBattle(_ID_TextTable reason)
    {
        if (MyHero?.IsFighting != true)
            return false;

        Prompts.Tell(reason);
        return true;
    }

    public static Shared.HeroSimpleData2? HeroEntryOf(int heroID) =>
        Me.CurrentHeroList.Find(hero => hero.ZParamID == heroID);

    public static int Constant(_ID_ShareConstant id) => Design.GetData_ShareConstant(id)?.Value ?? 0;
}

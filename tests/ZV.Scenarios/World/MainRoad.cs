using System.Numerics;

namespace ZV.Scenarios;

/// <summary>A new hero's first ten minutes: the village, fights, a death, the story dungeon, the lobby and back.</summary>
public class MainRoad(_ID_Hero heroClass, AllianceType realm) : Scenario
{
    private const float LoadingPatience = 60;
    private const int DungeonLevel = 6;

    public MainRoad()
        : this(_ID_Hero.H_Warrior, AllianceType.Verere) { }

    private static Hero Hero => MainHero.Unit!;
    private static int Level => Account.Instance.CurrentHeroData.Level;

    protected override void Play(Player player)
    {
        player.StartInLobby(readyHeroes: false);
        player.CreateHero(heroClass, realm);
        player.EnterWorld();
        LookRoundTheVillage(player);
        Fight(player);
        FallAndRevive(player);
        ClearTheDungeon(player);

        int reached = Level;
        World.Instance.exit();
        player.WaitForLobby();
        player.EnterWorld();
        Assert.Equal(reached, Level);
    }

    private static void LookRoundTheVillage(Player player)
    {
        player.WaitUntil(() => World.Instance.NowPlaying && World.Instance.IsInTown);
        player.Wait(2);
        player.Shot("village");

        var start = Hero.getPosition();
        player.Press(Key.A, heldSeconds: 1.1f);
        Assert.True(Vector3.Distance(start, Hero.getPosition()) > 3);
    }

    private static void Fight(Player player)
    {
        StepInto("Sporelings1");
        player.Wait(2);
        player.Press(Key.Space, heldSeconds: 1.2f);
        player.Shot("fight");
        player.Press(Key.Digit1);
        player.Wait(0.5f);
        player.Shot("skill");

        player.Click("autoBattleButton");
        player.WaitUntil(() => Level >= 2, seconds: 90);
        player.Wait(0.5f);
        player.Shot("level-up");
        StepInto("Wolves");
        player.WaitUntil(() => Level >= DungeonLevel, seconds: 400);
        player.Click("autoBattleButton");
    }

    private static void FallAndRevive(Player player)
    {
        StepInto("Skeletons");
        player.WaitUntil(() => player.CanClick("m_btnNormalRevive"), seconds: 90);
        player.Shot("fallen");
        player.Click("m_btnNormalRevive");
        player.WaitUntil(() => !player.IsLoading && !Hero.isCorpse() && World.Instance.IsInTown);
        player.Wait(2);
        player.Shot("revived");
    }

    private static void ClearTheDungeon(Player player)
    {
        StepInto("Gate_Story");
        player.Wait(2);
        player.Shot("gate");
        player.Click("enterButton");
        player.Click("Button_1");
        player.WaitUntil(
            () => World.Instance.getGameMode() is GameMode.Dungeon_Single && !player.IsLoading,
            LoadingPatience
        );
        player.Wait(12);
        player.Shot("dungeon");

        player.WaitUntil(
            () => player.Sees("Leave") && Account.Instance.DungeonManager.ResultData is not null,
            seconds: 300
        );
        player.Wait(7);
        player.Shot("result");
        Assert.Equal(UI.DungeonResult.DisplayType.Clear, Account.Instance.DungeonManager.ResultData!.DisplayType);
        player.ClickText("Leave");
        player.WaitUntil(() => World.Instance.getGameMode() is GameMode.Field && !player.IsLoading, LoadingPatience);
        player.Wait(1);
    }

    private static void StepInto(string area) =>
        Hero.setPosition(AreaManager.Instance.getArea(area)!.getPosition(), immediatlyUpdate: true);

    public sealed class AssassinRoad() : MainRoad(_ID_Hero.H_Assassin, AllianceType.Zivaradi);

    public sealed class MageRoad() : MainRoad(_ID_Hero.H_Mage, AllianceType.Verere);

    public sealed class GunslingerRoad() : MainRoad(_ID_Hero.H_Gunslinger, AllianceType.Zivaradi);
}

using System.Numerics;

namespace ZV.Scenarios;

/// <summary>A new hero leaves the village, fights by hand and by auto-play, levels up, dies and revives.</summary>
public sealed class MainRoad : Scenario
{
    private static Hero Hero => MainHero.Unit!;
    private static Shared.HeroData Record => Account.Instance.CurrentHeroData;

    protected override void Play(Player player)
    {
        player.StartInLobby(readyHeroes: false);
        player.CreateHero(_ID_Hero.H_Warrior);
        player.EnterWorld();
        player.WaitUntil(() => World.Instance.NowPlaying);
        player.Wait(2);
        player.Shot("village");

        var start = Hero.getPosition();
        player.Press(Key.W, heldSeconds: 0.5f);
        Assert.True(Vector3.Distance(start, Hero.getPosition()) > 1);

        StepInto("Sporelings1");
        player.Wait(3);
        player.Shot("arrived");
        player.Press(Key.Space, heldSeconds: 1.6f);
        player.Shot("fight");
        player.Press(Key.Digit1);
        player.Wait(0.6f);
        player.Shot("skill");

        player.Click("autoBattleButton");
        for (int i = 0; i < 6; i++) { player.Wait(4); Console.WriteLine($"T {Record.Level} {Record.Exp} {Hero.getPosition():F1} {Hero.getStateType()} {Hero.getMainTargetUnit()?.InWorld()?.getPosition():F1} {Hero.getMainTargetUnit()?.InWorld()?.getHP()} {Hero.getMainTargetUnit()?.InWorld()?.getStateType()}"); }
        player.WaitUntil(() => Record.Level >= 2, seconds: 120);
        player.Wait(0.5f);
        player.Shot("level-up");
        Console.WriteLine($"T {ZV.Engine.Time.Now}");
        player.Click("autoBattleButton");

        StepInto("Skeletons");
        for (int i = 0; i < 1; i++) { player.Wait(1); Console.WriteLine($"S {Record.Level} {Hero.getHP()} {Hero.getStateType()} " + string.Join(" ", UnitManager.Instance.getAllMonsters().Select(m => m.Living()).Where(m => m != null && Vector3.Distance(m.getPosition(), Hero.getPosition()) < 10).Select(m => $"{m!.getHP()}{m.getStateType()}@{Vector3.Distance(m.getPosition(), Hero.getPosition()):F1}"))); }
        player.WaitUntil(() => player.CanClick("m_btnNormalRevive"), seconds: 60);
        Console.WriteLine($"T {ZV.Engine.Time.Now}");
        player.Shot("fallen");
        player.Click("m_btnNormalRevive");
        player.WaitUntil(() => !Hero.isCorpse() && World.Instance.IsInTown && !player.IsLoading);
        player.Wait(2);
        player.Shot("revived");

        StepInto("Gate_Story");
        player.Wait(3);
        player.Shot("gate");
        Console.WriteLine(string.Join("|", player.Texts()));
    }

    private static void StepInto(string area) =>
        Hero.setPosition(AreaManager.Instance.getArea(area)!.getPosition(), immediatlyUpdate: true);
}

using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Meets a villager, fights by keys, opens the menu and the large map, and falls.</summary>
public sealed class HudTour : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.Wait(3);
        player.Shot("arrival");
        var hero = MainHero.Unit!;
        var controls = WorldScreen.Main!.WigMainController!;

        var villager = NpcManager
            .Instance.GetNpcList()
            .Select(each => each.get())
            .MinBy(each => each.getPosition().Length())!;
        hero.setPosition(villager.getPosition() - Vector3.UnitZ * 1.5f, immediatlyUpdate: true);
        player.Wait(2);
        player.Shot("town");
        Assert.True(controls.IsEnabledTalkButton() && player.CanClick("btnTalk"));

        player.Click("FullscreenMinimapButton");
        player.Shot("large-map");
        player.Click("OpenMiniMap");

        player.WaitUntil(() => UnitManager.Instance.getAllMonsters().Count > 0);
        var prey = UnitManager
            .Instance.getAllMonsters()
            .Select(each => each.get())
            .MinBy(each => each.getPosition().Length())!;
        hero.setPosition(prey.getPosition() - Vector3.UnitZ * 2, immediatlyUpdate: true);
        player.WaitUntil(() => controls.CurrentState() == WigMainController.State.Battle);
        player.Wait(1);
        player.Press(Key.Digit1);
        player.WaitUntil(() => WorldScreen.Main.WigBattleController!.GetQuickslotCoolTime(QuickslotID._1) > 0);
        player.Press(Key.Space, heldSeconds: 1.3f);
        player.Shot("fight");

        player.Click("buttonMainMenu");
        player.Wait(0.5f);
        player.Shot("menu");
        WorldScreen.Menu!.CloseMainMenu();

        var screen = Manager.Instance.CreateHeroDieAndReviveUI()!;
        screen.SetDisplayInfo(
            new()
            {
                BtnTypeNormal = 1,
                BtnActiveImmediately = true,
                AutoReviveTimeSec = 90,
                ReviveCost = 10,
                HaveReviveCurrentAmount = 50,
            }
        );
        player.Wait(1.5f);
        player.Shot("death");
        Assert.True(player.Sees("You revive in 88"));
    }
}

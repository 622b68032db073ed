/*
 * Walks through the field screen in one long session and takes pictures on the way. The first half
 * is real play: a villager, the map, then a fight by keys. The second half calls the display
 * objects directly, for damage numbers, level-up and the death screen, so that these appear
 * without the fight having to bring them about. The steps share one running game, so each starts
 * from what the one before left open.
 */
using ZV.UI;
using static ZParam3.ZParamData_Ziv.BuffFeature;
using static ZV.Scenarios.FightSteps;

namespace ZV.Scenarios;

/// <summary>Meets a villager, fights by keys, opens the menu and the large map, and falls.</summary>
public sealed class HudTour : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.Wait(3);
        player.Shot("arrival");
        var controls = WorldScreen.Main!.WigMainController!;

        // The villager nearest to the origin of the world, not to the hero.
        var villager = NpcManager
            .Instance.GetNpcList()
            .Select(each => each.get())
            .MinBy(each => each.getPosition().Length())!;
        Player.StandBefore(villager, distance: 1.5f);
        player.Wait(2);
        player.Shot("town");
        Assert.True(controls.IsEnabledTalkButton() && player.CanClick("btnTalk"));

        player.Click("FullscreenMinimapButton");
        player.Shot("large-map");
        player.Click("OpenMiniMap");

        player.WaitUntil(() => Foes.Any());
        Player.StandBefore(NearestFoe);
        // Keys are pressed only once the controls have switched to battle.
        player.WaitUntil(() => controls.CurrentState() == WigMainController.State.Battle);
        player.Wait(1);
        player.Press(Key.Digit1);
        // A running cooldown is the proof that the key set off the skill in the first slot.
        player.WaitUntil(() => WorldScreen.Main.WigBattleController!.GetQuickslotCoolTime(QuickslotID._1) > 0);
        player.Press(Key.Space, heldSeconds: 1.3f);
        player.Shot("fight");

        var bystander = new UnitRef(NearestFoe);
        var numbers = Manager.Instance.DamageFlotter!;
        numbers.Damaged(bystander, 4711, isCritical: true, false, false, 0);
        numbers.heal(new UnitRef(MyHero), 815, isMy: true, isNear: true, isDrain: false);
        numbers.BuffState(bystander, BF_Stun);
        Manager.Instance.SimpleTargetManager!.SetSimpleTarget(bystander, 0);
        Manager.Instance.LevelUpEffect!.ShowLevelup();
        WorldScreen.Main.WigBattleController!.openSecondarySkillSlot(2);
        player.Wait(0.3f);
        player.Shot("numbers");
        Assert.True(player.Sees("4711") && player.Sees("815"));
        // The numbers must also go away again, within two seconds.
        player.WaitUntil(() => !player.Sees("4711"), seconds: 2);

        player.Tap("buttonMainMenu", "menu");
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
        player.Picture("death");
        // The countdown was set to 90, so reading 88 shows that it runs and is not just drawn
        // once.
        player.WaitForText("You revive in 88");
    }
}

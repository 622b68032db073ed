/*
 * Tries out the second classes of one hero class from start to end. For each class, Take pays for
 * it and changes to it through the window, Use casts its skills singly at a fresh pack from
 * Gather, and LeaveItToAutoPlay checks that auto-play picks them up. Raise then levels one skill
 * at the very end. The nested scenarios run the same course for other heroes.
 */
using ZV.UI;
using static ZV.Scenarios.FightSteps;
using SkillType = ZParam3.ZParamData_Ziv.SkillType;
using TargetType = ZParam3.ZParamData_Ziv.TargetType;

namespace ZV.Scenarios;

/// <summary>
/// A hero takes each second class through its window, casts every skill that it brings at a pack, and raises one.
/// </summary>
public class SecondClasses(_ID_Hero heroClass) : Scenario
{
    private const int PackSize = 5;
    private const float Spacing = 1.3f;
    private const float MeleeReach = 2.2f;
    private const float RangedReach = 5;
    /// <summary>
    /// Given as base health to the hero and the pack alike, so that neither side dies while skills
    /// are being tried.
    /// </summary>
    private const long Stamina = 100_000_000;
    private const int FirstSecondarySlot = Constants.SECONDARY_QUICKSLOT_ID_START;

    /// <summary>
    /// Without an argument the scenario plays the warrior; the nested classes at the end pass the
    /// other heroes.
    /// </summary>
    public SecondClasses()
        : this(_ID_Hero.H_Warrior) { }

    protected override void Play(Player player)
    {
        player.StartInField(heroClass);
        player.Wait(1);
        foreach (var row in ZParam.FindDataList(Design.GetAllData_SecondClass(), row => row.HeroID == (int)heroClass))
        {
            Take(player, row);
            // The table links a skill to its second class, and RelaceID is the skill that gets
            // cast.
            var skills = ZParam.FindDataList(
                Design.GetAllData_RelaceSkill(),
                replaced => replaced.SecondClass == row.ID
            );
            Assert.True(skills.Count > 0);
            foreach (var skill in skills)
                Use(player, Design.GetData_Skill(skill.RelaceID)!);
            LeaveItToAutoPlay(player, [.. skills.Select(skill => (_ID_Skill)skill.RelaceID)]);
        }
        Raise(player);
    }

    private static void Take(Player player, Data_SecondClass row)
    {
        // The change is attempted only with no foes about, the battle stance dropped and no
        // quickslot cooling down, for which up to a minute is allowed.
        Disperse();
        player.WaitUntil(
            () =>
                MyHero!.getBattleStance() != BattleStance.Battle
                && WorldScreen.Main!.WigBattleController!.GetExistQuickSlotCooltime() == false,
            seconds: 60
        );
        player.Receive(row.CostItemID, row.CostItemAmount);
        player.OpenFromMenu("buttonClassChange");
        player.Shot($"{row.Name}-window");
        // The two classes are picked by clicking beside the middle of the illustration: a fifth of
        // the screen's width to the left for SubNumber 1, to the right otherwise. On a screen 1000
        // wide that is 200 either way.
        var side = Vector2.UnitX * Screen.Width * (row.SubNumber == 1 ? -0.2f : 0.2f);
        player.ClickAt(player.PointOf("tex_Select_Illust") + side);
        player.WaitUntil(() => player.CanClick("obj_Btn_RunChange"));
        player.Picture($"{row.Name}-skills");
        player.Click("obj_Btn_RunChange");
        player.WaitUntil(() => MyHero!.SecondClassID == row.ID);
        player.Picture($"{row.Name}-taken");
        player.Wait(4);
    }

    private static void Use(Player player, Data_Skill row)
    {
        // The pack stands closer for a melee skill, so that it is within reach.
        var pack = Gather(player, row.IsRangeSkill == 0 ? MeleeReach : RangedReach);
        MySkills!.SetEnableSecondarySkillForServer(true, byte.MaxValue);
        Logic.RefreshUI.RefreshSkillChargeUI();
        player.Wait(1);

        var slot = (int)MySkills!.getQuickslotID((_ID_Skill)row.ID);
        // A slot of 0 or less would mean that the skill is not on the quickslots and no key could
        // cast it.
        Assert.True(slot > 0, row.Name);
        var isSecondary = slot >= FirstSecondarySlot;
        // Tab turns to the secondary slots. It is pressed again at the end, so the next skill
        // starts from the primary ones.
        if (isSecondary)
            player.Press(Key.Tab);
        // Slots count from 1, so slot 3 gives Digit1 + 2, the key 3; the first secondary slot
        // gives Digit1 again. Charged skills are held for 3 seconds, others only tapped.
        player.Press(
            Key.Digit1 + (isSecondary ? slot - FirstSecondarySlot : slot - 1),
            row.Type == (int)SkillType.ST_Charge ? 3 : 0
        );
        player.WaitUntil(() => MyHero!.GetSkillList().Exists(skill => (int)skill.getID() == row.ID), what: row.Name);
        for (int i = 1; i <= 4; i++)
        {
            player.Wait(0.35f);
            player.Shot($"{row.Name}-{i}");
        }
        // The result is judged only after the hero's skill list has emptied, so late hits of the
        // skill still count.
        player.WaitUntil(() => MyHero!.GetSkillList().Count == 0, what: $"the end of {row.Name}");
        if (isSecondary)
            player.Press(Key.Tab);

        // A skill aimed at oneself must leave a buff. Any other must have wounded at least one of
        // the pack, which Gather has set to full health.
        Assert.True(
            row.TargetType == (int)TargetType.TT_Oneself
                ? MyHero!.getBuffManager().getAllBuff().Count > 0
                : pack.Exists(monster => monster.getHP() < monster.getMaxHP()),
            row.Name
        );
        // An item with the same buff would only renew it, and add nothing.
        Assert.DoesNotContain(MyHero!.getBuffManager().getAllBuffID(), IsGivenByItems);
        // Clears the way for the next skill, whose own check would otherwise be met by a buff left
        // from this one.
        MyHero.finishAllBuff();
    }

    /// <summary>
    /// Goes from each item to its skill and on to two of that skill's effects. Items without a
    /// skill drop out in OfType, and an effect that is not found matches nothing.
    /// </summary>
    private static bool IsGivenByItems(_ID_Buff buff) =>
        Design
            .GetAllData_Item()
            .Values.Select(item => Design.GetData_Skill(item.SkillID))
            .OfType<Data_Skill>()
            .SelectMany(skill => new[] { skill.Effect_1_1, skill.Effect_1_2 })
            .Any(effect => Design.GetData_SkillEffect(effect)?.EffectParam_1 == (int)buff);

    private static void LeaveItToAutoPlay(Player player, HashSet<_ID_Skill> awaited)
    {
        // Narrows the set to skills on the first quickslots; the others are not waited for.
        awaited.IntersectWith(MySkills!.getFirstSkillQuickslotIDList());
        Gather(player, RangedReach);
        player.Click("autoBattleButton");
        player.WaitUntil(
            () =>
            {
                // Skills are struck off as they are seen running, one poll after another, so they
                // need not run at the same time.
                awaited.ExceptWith(MyHero!.GetSkillList().Select(skill => skill.getID()));
                return awaited.Count == 0;
            },
            seconds: 60,
            what: "auto-play to use each new skill"
        );
        // The same button switches auto-play off again, and the wait lets the last skill run out
        // before the caller goes on.
        player.Click("autoBattleButton");
        player.WaitUntil(() => MyHero!.GetSkillList().Count == 0);
    }

    private static List<Monster> Gather(Player player, float distance)
    {
        Disperse();
        MyHero!.resetHP();
        MyHero!.getStat().setStatAndCalculate(STAT_MaxHPBase, Stamina);
        Player.StandAt("Wolves");

        // The camera's view is flattened to the ground, so the pack stands before the hero as the
        // player sees him, whatever the tilt.
        var ahead = (Camera.Main!.Transform.Forward with { Y = 0 }).Normalized;
        var aside = Vector3.Cross(Vector3.UnitY, ahead);
        List<Monster> pack = [];
        for (int i = 0; i < PackSize; i++)
        {
            // Five monsters form a zigzag row: sideways at -2.6, -1.3, 0, 1.3 and 2.6, and in
            // depth at the given distance and 1 beyond it by turns. They face the hero.
            var place = MyHero!.getPosition() + ahead * (distance + i % 2) + aside * (i - PackSize / 2) * Spacing;
            pack.Add(Spawn("Restless Soldier", place, -ahead));
        }
        player.WaitUntil(() => pack.TrueForAll(monster => monster.isLoadCompleted()));
        pack.ForEach(monster =>
        {
            // Only after loading, and in this order: the maximum is raised first and then filled,
            // as Use takes any health below the maximum for a wound.
            monster.getStat().setStatAndCalculate(STAT_MaxHPBase, Stamina);
            monster.resetHP();
        });
        MyHero!.setDirection(ahead, true);
        return pack;
    }

    /// <summary>
    /// Needs a skill in the first place of the second grid. The two scrolls are there to pay for
    /// the step from level 1 to 2.
    /// </summary>
    private static void Raise(Player player)
    {
        player.Receive("Skill Scroll", 2);
        player.OpenFromMenu("buttonSkill");
        player.Tap("wigActiveSkillList/secondGrid/Skill0", "raise");
        player.ClickText("Level Up");
        player.Picture("raised", "Lv. 2/10");
    }

    public sealed class AssassinMasteries() : SecondClasses(_ID_Hero.H_Assassin);

    public sealed class MageMasteries() : SecondClasses(_ID_Hero.H_Mage);

    public sealed class GunslingerMasteries() : SecondClasses(_ID_Hero.H_Gunslinger);
}

/*
 * Adds to the item fixture what the controllers need before they can be prepared: a world
 * singleton, a main hero with its data, and a skill container. The constructor's order matters,
 * since the world must exist before hero and skills are put into it, and the controllers are
 * prepared after both. The request log is cleared last, so Count and Argument look only at what
 * the test itself sets off. Reach changes the level by feeding the controller a server message.
 */
using ZV.Logic;
using ZV.Network;

namespace ZV.Tests;

/// <summary>
/// The item fixture with a world that has no map or interface, a level-1 hero in it, and every controller prepared.
/// </summary>
public abstract class ControllerTest : ItemTest
{
    protected ControllerTest(string? design = null)
        : base(design)
    {
        Resources.Load<Template>($"Scenes/{World.SceneName}")!.Instantiate().Transform.GetChild(0).SetParent(null);
        World._createSingleton();
        MessageCenter._createSingleton();
        PacketChecker._createSingleton();
        World.Instance._main_hero = MyHeroRef!;
        Me.AwakenData = new();
        Me.CurrentUnitIdx = Hero.UnitIdx = Hero.getHandle();
        // This account record says level 10, while the unit in the world is set to level 1 below.
        // A test that reads a level must know which of the two it gets.
        Me.CurrentHeroList =
        [
            new()
            {
                HIDX = HeroIdx,
                ZParamID = (int)_ID_Hero.H_Warrior,
                Level = 10,
            },
        ];
        Hero.setHeroData(Design.GetData_Hero(_ID_Hero.H_Warrior)!);
        Hero.HeroID = _ID_Hero.H_Warrior;
        Hero.SetOriginalLevel(1);

        SkillLearnData.setup(0, true);
        SkillLearnData.selectCurrent(_ID_Hero.H_Warrior);
        MyHeroData.SkillQuickSlotZParamIDs = [.. new int[8]];
        World.Instance.ChangeMainSkillPropertyContainer(
            Skill.PropertyContainer.Create(_ID_Hero.H_Warrior, [], [.. new int[8]])
        );

        Action[] controllers =
        [
            Heroes.prepare,
            Quest.prepare,
            Tutorial.prepare,
            ActiveSkill.prepare,
            PassiveSkill.prepare,
            HallOfHero.prepare,
            Shop.prepare,
            Logic.Events.prepare,
            EventSpecial.prepare,
            Agent.prepare,
            Achievement.prepare,
            ContentsNavi.prepare,
        ];
        Array.ForEach(controllers, prepare => prepare());
        // Drops whatever was recorded during setup, so that counts start at zero for the test.
        Sent.Clear();
    }

    protected static Skill.PropertyContainer Skills => World.Instance.getSkillPropertyContainer()!;

    /// <summary>The hero gains a level by the server's word.</summary>
    protected static void Reach(int level, int beyond = 0) =>
        Heroes.ReceiveExpAndLevel(
            new()
            {
                ObjectIdx = Me.CurrentUnitIdx,
                HeroLevel = level,
                BeyondLevel = beyond,
                HeroExp = 5,
            },
            false
        );

    protected int Count(string request) => Sent.Count(sent => sent.Name == request);

    /// <summary>
    /// Reads from the newest request of that name; place is the zero-based position among its
    /// arguments. It throws if no such request was sent or the argument has another type.
    /// </summary>
    protected T Argument<T>(string request, int place = 0) =>
        (T)Sent.FindLast(sent => sent.Name == request)!.Arguments[place]!;
}

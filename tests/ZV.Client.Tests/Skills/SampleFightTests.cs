using System.Globalization;
using System.Numerics;
using static ZParam3.ZParamData_Ziv;

namespace ZV.Tests;

/// <summary>The sample's rows, clips, timelines and projectiles, played together.</summary>
public sealed class SampleFightTests : SkillTest
{
    public SampleFightTests()
    {
        UseDesign(null);
        CurveDataContainer._createSingleton("GameData/Curve", "CurveDataContainer");
    }

    [Theory]
    [InlineData(_ID_Hero.H_Warrior)]
    [InlineData(_ID_Hero.H_Assassin)]
    [InlineData(_ID_Hero.H_Mage)]
    [InlineData(_ID_Hero.H_Gunslinger)]
    public void EveryAttackAndSkillOfAClassLandsAndEnds(_ID_Hero heroClass)
    {
        Hero.setPosition(At(-40, -40));
        var hero = Spawn(heroClass);
        var rows = ZParam.FindDataList(ZParam.Instance.GetAllData_Skill(), row => row.OwnerHero == (int)heroClass);
        Assert.Equal(10, rows.Count);

        foreach (var property in rows.Select(row => new Skill.Property(row)))
        {
            var name = Design.Names.First(entry => entry.Value == (int)property.ID).Key;
            for (var ani = 0; ani < (property.IsNormalAttack ? property.AniCount : 1); ani++)
            {
                hero.setPosition(Vector3.Zero, true);
                var reach = name.EndsWith("GunslingerNormalAttack_2") ? 2 : property.AttackMaxDist;
                var wolf = Post(0, reach + 0.5f, "M_Wolf");

                Cast(name, wolf, hero, ani: ani);
                Host.RunUntil(() => hero.GetSkillList().Count == 0);
                Host.Run(1);

                var isRally = property.getAniData(0)!.AniName == "SKILL06";
                Assert.True(isRally ? hero.getBuffManager().getAllBuff().Count > 0 : Lost(wolf) > 0, $"{name} {ani}");
                Assert.Equal(UnitState.Type.Idle, hero.getStateType());
                Assert.True(hero.IsShow() && !hero.isExcludedSearching(), name);
                hero.finishAllBuff();
                Units.disappear(wolf.getHandle());
            }
        }
    }

    [Theory]
    [InlineData("M_Wolf", "Mon_Attack1 Mon_Attack2 Mon_Heavy", 1.6f)]
    [InlineData("M_Spider", "Mon_Attack1 Mon_Spit", 1.6f)]
    [InlineData("M_Golem", "Boss_Attack1 Boss_Attack2 Boss_Smash Boss_Nova Boss_Storm", 2.5f)]
    public void MonstersHitFromAsFarAsTheyEngage(string kind, string skills, float gap)
    {
        Hero.setPosition(At(-40, -40));
        var hero = Spawn(_ID_Hero.H_Warrior);
        var monster = Post(0, 0, kind);
        FollowTimeline(monster, monster.getMonsterData().Timeline);
        foreach (var skill in skills.Split(' '))
        {
            Tough(hero).setPosition(At(0, monster.getRadius() + hero.getRadius() + gap), true);

            Cast(skill, hero, monster);
            Host.RunUntil(() => monster.GetSkillList().Count == 0);

            Assert.True(Lost(hero) > 0, skill);
            hero.finishAllBuff();
        }
    }

    private Hero Spawn(_ID_Hero heroClass)
    {
        var data = new Shared.HeroData
        {
            ZParamID = (int)heroClass,
            Level = 20,
            FactionGroupType = (int)FactionGroupType.FGT_PC_1,
        };
        var reference = UnitCreator.createHero(UnitCreator.GET_INSTANT_HANDLE, data, false, false, false, null);
        var hero = reference.get();
        Host.Run(1);
        hero.setMoveAgent(MoveAgentCreator.create(Radius, null, reference, "Default"));
        hero.setLayer("Hero");
        hero.initUnitState();
        hero.enableAlwaysAnimate();
        FollowTimeline(hero, hero.getHeroData().Timeline);
        return hero;
    }

    /// <summary>Hands the skill events of the unit's compiled timeline to its current skill.</summary>
    private void FollowTimeline(Unit unit, string name)
    {
        var events = ReadEvents(name);
        (string Clip, Skill.Object? Skill) playing = default;
        var time = 0f;
        EachFrame(delta =>
        {
            if (playing != (unit.getCurrentAniName(), unit.getCurrentSkill()))
                (playing, time) = ((unit.getCurrentAniName(), unit.getCurrentSkill()), 0);
            foreach (var due in events.Where(e => e.Clip == playing.Clip && e.Time >= time && e.Time < time + delta))
            {
                if (due.Point is SkillEffectPoint hit)
                    playing.Skill?.startEffect(hit);
                else if (due.Point is SkillCustomPoint custom)
                    playing.Skill?.customPoint(custom);
                else if (due.Point is LaunchProjectileForSkill launch)
                    playing.Skill?.launchProjectile(launch);
            }
            time += delta;
        });
    }

    private static List<(string Clip, float Time, object Point)> ReadEvents(string name)
    {
        List<(string, float, object)> events = [];
        Dictionary<string, string> last = [];
        object? point = null;
        foreach (var line in Resources.Load<TextAsset>($"{Constants.TIMELINE_PATH}/{name}")!.Text.Split('\n'))
        {
            if (line.Trim().Split(':') is not [var key, var value])
                continue;

            last[key] = value;
            if (key == "Event")
                point = NamedClasses.Create<Timeline.Event>(value);
            else if (key == "Frame" && point is not null)
                events.Add((last["Track"], int.Parse(value) / 60f, point));
            else if (key == "Value" && point is SkillEffectPoint or SkillCustomPoint or LaunchProjectileForSkill)
            {
                var property = point.GetType().GetProperty(last["Param"])!;
                Assert.Equal(property.PropertyType.FullName, last["ValueType"]);
                property.SetValue(
                    point,
                    property.PropertyType == typeof(Vector3)
                        ? new Vector3([
                            .. value.Split(',').Select(part => float.Parse(part, CultureInfo.InvariantCulture)),
                        ])
                        : Convert.ChangeType(value, property.PropertyType, CultureInfo.InvariantCulture)
                );
            }
        }
        return events;
    }
}

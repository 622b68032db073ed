/*
 * Plays out real fights from the sample data, cast by cast, and checks that they do harm and come
 * to an end. Each test puts a hero made by Spawn and a monster at a measured distance, casts a
 * skill by name, then runs the host until the caster's skill list is empty or a set time is over.
 * The outcome is read from the health lost or the buffs gained. One caster serves a whole run of
 * skills, so leftovers of one cast must be cleared before the next.
 */
using static ZParam3.ZParamData_Ziv;

namespace ZV.Tests;

/// <summary>The sample's rows, clips, timelines and projectiles, played together.</summary>
public sealed class SampleFightTests : SkillTest
{
    public SampleFightTests()
    {
        UseDesign(null);
        CurveDataContainer._createSingleton(CurveDataContainer.Folder, nameof(CurveDataContainer));
    }

    [Theory]
    [InlineData(_ID_Hero.H_Warrior)]
    [InlineData(_ID_Hero.H_Assassin)]
    [InlineData(_ID_Hero.H_Mage)]
    [InlineData(_ID_Hero.H_Gunslinger)]
    public void EveryAttackAndSkillOfAClassLandsAndEnds(_ID_Hero heroClass)
    {
        PutHero(-40, -40);
        var hero = Spawn(heroClass);
        var rows = ZParam.FindDataList(Design.GetAllData_Skill(), row => row.OwnerHero == (int)heroClass);
        // An exact count keeps the loop below from passing on an empty or shortened list of rows.
        Assert.Equal(18, rows.Count);

        foreach (var property in rows.Select(row => new Skill.Property(row)))
        {
            var name = Compiled.Names.First(entry => entry.Value == (int)property.ID).Key;
            // A normal attack is cast once for each of its animations, any other skill once with
            // animation 0.
            for (var ani = 0; ani < (property.IsNormalAttack ? property.AniCount : 1); ani++)
            {
                // A skill may have moved the hero, and the wolf's distance is measured from the
                // origin.
                hero.setPosition(Vector3.Zero, true);
                var reach = name.EndsWith("GunslingerNormalAttack_2") ? 2 : property.AttackMaxDist;
                var wolf = Post(0, reach + 0.5f, "M_Wolf");

                Cast(name, wolf, hero, ani: ani);
                if (property.getSkillType() == SkillType.ST_Charge)
                {
                    // The charge is held for its full time and must still be the current skill
                    // then, or finishCharge has nothing to act on.
                    Host.Run(property.MaxChargeTime);
                    hero.getCurrentSkill()!.finishCharge();
                }
                Host.RunUntil(() => hero.GetSkillList().Count == 0);
                Host.Run(1);

                // A skill aimed at its own caster has no victim to hurt, so a buff on the hero is
                // its proof.
                var isForItself = property.getRawSkillData().TargetType == (int)TargetType.TT_Oneself;
                Assert.True(
                    isForItself ? hero.getBuffManager().getAllBuff().Count > 0 : Lost(wolf) > 0,
                    $"{name} {ani}"
                );
                Assert.Equal(UnitState.Type.Idle, hero.getStateType());
                // Buffs left over would let the next self-cast pass unearned. Ending them must
                // also make the hero visible and searchable again.
                hero.finishAllBuff();
                Assert.True(hero.IsShow() && !hero.isExcludedSearching(), name);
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
        PutHero(-40, -40);
        var hero = Spawn(_ID_Hero.H_Warrior);
        var monster = Post(0, 0, kind);
        foreach (var skill in skills.Split(' '))
        {
            // Adding both radii makes the gap run from edge to edge, whatever the monster's size.
            Tough(hero).setPosition(At(0, monster.getRadius() + hero.getRadius() + gap), true);

            Cast(skill, hero, monster);
            Host.RunUntil(() => monster.GetSkillList().Count == 0);

            Assert.True(Lost(hero) > 0, skill);
            hero.finishAllBuff();
        }
    }

    [Fact]
    public void AMonstersShotHitsWithOthersEffectsSwitchedOff()
    {
        PutHero(-40, -40);
        var hero = Tough(Spawn(_ID_Hero.H_Warrior));
        hero.setPosition(At(0, 4), true);
        var spider = Post(0, 0, "M_Spider");
        Options.setupGraphicOptionData();
        Options.applyQualityFX(Options.OptionQuality.Low);
        // Proves that the spider's effects really are off before the shot, so the hit below can't
        // be owed to them.
        Assert.Equal(eFxLodLevel.None, FXHelper.GetLodLevel(new UnitRef(spider), true));

        Cast("Mon_Spit", hero, spider);
        Host.Run(3);

        Assert.True(Lost(hero) > 0);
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
        return hero;
    }
}

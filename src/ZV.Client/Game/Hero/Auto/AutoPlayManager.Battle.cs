using ZV.Auto;

namespace ZV;

// Fighting: by the button, for a quest in a dungeon, or in answer to a hit.
public sealed partial class AutoPlayManager
{
    private SimpleQuestInfo? _returnQuestFromCountAttack;

    /// <summary>The option to strike back when hit.</summary>
    public static bool CounterAttackFlag { get; set; } = true;

    /// <summary>A quest, not the button, has the hero fight through this dungeon.</summary>
    public bool IsEnableDungeonBattle { get; private set; }

    /// <summary>The brain, on or off, holds units and places that go with the map.</summary>
    public bool IsBoundToMap => HasBattle() || Has(Category.CounterAttack) || Has(Category.TouchNpc);

    public bool HasBattle() => Has(Category.Battle);

    public bool IsEnabledBattle() => Runs(Category.Battle);

    /// <summary>A running quest comes first.</summary>
    public void EnableBattle()
    {
        if (IsEnabledQuest())
            return;

        DisableNavMove(false);
        DisableCounterAttack();

        // The end of a counter attack may just have taken a quest up again.
        if (IsEnabledQuest())
            return;

        Start(HasBattle() && !IsEnabledBattle() ? _autoPlay : Factory.CreateBattle(MyHeroRef, MySkills));
        if (_autoPlay is null)
            Logger.error("자동 객체 생성 실패!");
        else
            AutoPlayBanner?.Show((_autoPlay is Dungeon ? T_AUTOPLAY_DUNGEON : T_AUTOPLAY_BATTLE).Text());
    }

    /// <summary>The brain is kept, to be switched on again.</summary>
    public void DisableBattle()
    {
        if (!HasBattle())
            return;

        StopFighting();
        _autoPlay?.Disable();
        AutoPlayBanner?.Hide();
    }

    public void ForceEnableDungeonBattle() => _isBattleButtonForDungeon = true;

    public void _EnableDungeonBattle(SimpleQuestInfo simpleInfo)
    {
        if (IsEnableDungeonBattle)
            return;

        IsEnableDungeonBattle = true;
        EnableBattle();
        MarkCard(simpleInfo);
    }

    public void DisableDungeonBattle()
    {
        if (!IsEnableDungeonBattle)
            return;

        IsEnableDungeonBattle = false;
        _autoPlay?.Disable();
        HideQuestSigns();
        FollowBattleButton();
    }

    /// <summary>The player's hero has been hit by the target.</summary>
    public void EnableCounterAttack(UnitRef owner, UnitRef target)
    {
        if (owner.InWorld() is not { } hero)
        {
            Logger.error("내 캐릭터의 Ref.check = false 라서 자동 반격실행이 취소됬다.");
            return;
        }

        var fightsAnyway = IsActiveBattleButton || IsEnableDungeonBattle;
        if (hero.getStateType() == UnitState.Type.Research)
        {
            BreakOffResearch(hero);
        }
        else if (fightsAnyway)
        {
            if (HasBattle())
                _autoPlay?.Enable();
            return;
        }

        // Auto battle strikes back itself, and goes on afterwards.
        if (IsActiveBattleButton && HasBattle())
            EnableBattle();

        if (_autoPlay?.IsEnabled() != true)
            _createCounterAttack(owner, target, fightsAnyway);

        // The end of a counter attack resumes the quest. If none has begun, the quest is resumed now.
        if (_returnQuestFromCountAttack is { } quest && !Has(Category.CounterAttack))
            CreateQuest(quest);
    }

    /// <param name="force">Strikes back even with the option off.</param>
    public void _createCounterAttack(UnitRef owner, UnitRef target, bool force)
    {
        if (
            (!force && !CounterAttackFlag)
            || HeroWorld.InTown
            || ModeType == GameMode.Type.RVROccupyTutorial
            || HeroWorld.HoldsCrown
            || owner.InWorld() is not { } hero
        )
            return;

        if (
            hero.GetPinnedTarget().Living() is { } pinned
            && (target.InWorld() is not { } attacker || DistanceTo(pinned) < DistanceTo(attacker))
        )
            target = hero.GetPinnedTarget();
        if (
            target.InWorld() is not { } foe
            || foe.getType() is not (UnitType.Hero or UnitType.Monster or UnitType.Npc)
            || hero.getStateType() != UnitState.Type.Idle
        )
            return;

        if (MySkills is not { } skills)
        {
            Logger.error("월드에서 Skill.PropertyContainer를 가져오는데 실패해서 자동 반격 객체를 만드는데 실패했다.");
            return;
        }

        if (
            foe.UnitIdx != hero.UnitIdx
            && !(foe is Hero && Target.checkRelation(owner, target) == FactionRelationType.FRT_Friendly)
        )
            Start(Factory.CreateCounterAttack(owner, target, skills));

        float DistanceTo(Unit other) => Vector3.Distance(hero.getPosition(), other.getPosition());
    }

    public void DisableCounterAttack()
    {
        if (!Has(Category.CounterAttack))
            return;

        Drop();
        StopFighting();
        if (_returnQuestFromCountAttack is { } quest)
            CreateQuest(quest);
    }

    private static void StopFighting()
    {
        Controller.finishNormalAttack(true);
        if (Controller.IsMoveOrNormalApproach())
            Controller.ForceStop();
    }

    private void BreakOffResearch(Unit hero)
    {
        if (IsEnabledQuest())
        {
            _returnQuestFromCountAttack = _autoPlay?.GetSimpleQuestInfo();
            _autoPlay?.Disable();
        }
        else
        {
            StopAll(false);
        }

        hero.setState(UnitState.Type.Idle, force: true);
    }
}

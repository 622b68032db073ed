using Shared;
using ZV.UI;

namespace ZV.GameMode;

/// <summary>Single steps that matches and dungeons share, such as halting everyone before the result.</summary>
internal static class ModeSteps
{
    /// <summary>How many of the last seconds before a start are counted down.</summary>
    public const int CountedSeconds = 10;

    private const float WaitingMessageDelay = 1;

    public static WigCountDown? CountDown => WorldScreen.Widget<WigCountDown>();
    public static WigModeStateMessage? StateMessage => WorldScreen.Widget<WigModeStateMessage>();

    public static void ShowWaitingMessage() =>
        StateMessage?.Show(T_MESSAGE_MODE_START_WAITING.Text(), WaitingMessageDelay);

    public static void StopMyHero()
    {
        AutoPlay?.StopAll(false);
        Control?.stop();
        Control?.disable();
    }

    /// <summary>Stops the clock, the monsters, the script, the traps and the player's hero.</summary>
    public static void HaltDungeon()
    {
        Me.DungeonManager.EndDungeonTimer();
        foreach (var monster in UnitManager.Instance.Monsters)
        {
            monster.MoveOrWait(false);
            monster.finishAllBuff();
            monster.finishAllSkill();
        }
        Event.Register.Instance.StopEventSystem();
        TrapManager.Instance.SetPause(true);
        AutoPlay?.StopAll(false);
        WorldScreen.Main?.WigJoypad?.disable();
        Control?.stop();
    }

    /// <summary>Shows the hero beside the result.</summary>
    public static void FrameHero()
    {
        Rig?.changeMode(Me.CurrentHeroID, CameraMode.DungeonFinish, MyHeroRef, MyHeroRef, 0, immediately: true);
        Rig?.SetFocusDirectionAtCombatResult(CameraOffset_DungeonFinish.FOCUS_DIRECTION.LEFT);
        Here?.TargetUnitManager.SetTargetUnit(null);
    }

    public static void EndTargeting() =>
        UnitManager.Instance.Heroes.ForEach(hero => hero.excludeSearching(UnitExcludeKey.GameModeEnd, true));

    /// <summary>Without the server nobody answers, and it will send its units anew.</summary>
    public static void DropTalksAndRemoteUnits()
    {
        TalkBoxManager.Instance?.ReserveNextTalkCallback = null;
        CloseTalks();
        DropRemoteUnits();
    }

    public static void CloseTalks()
    {
        foreach (var kind in (eTalkBoxType[])[eTalkBoxType.Portrait, eTalkBoxType.Quest, eTalkBoxType.Model])
            TalkBoxManager.Instance?.CloseImmediately(kind, false);
    }

    /// <summary>The other heroes and the monsters.</summary>
    public static void DropRemoteUnits()
    {
        DropOtherHeroes();
        DropMonsters();
    }

    public static void DropOtherHeroes()
    {
        foreach (var hero in UnitManager.Instance.Heroes.Where(hero => !IsMyHero(hero)))
            UnitManager.Instance.disappear(hero.getHandle());
    }

    public static void DropMonsters() =>
        UnitManager.Instance.Monsters.ForEach(monster => UnitManager.Instance.disappear(monster.getHandle()));

    public static void StopClock()
    {
        if (NowPlaying)
            Me.DungeonManager.TimeStop();
    }

    public static void ResumeAfterReconnection()
    {
        if (NowPlaying)
        {
            Logic.Combat.resetAllSkillCooltime();
            Control?.enable();
        }
        WorldScreen.RevivalScreen?.Resume();
    }

    /// <summary>
    /// The answer to a revival was lost with the connection; the hero's new record holds its outcome.
    /// </summary>
    public static bool CompleteRequestedRevival()
    {
        if (MyHero is not { RequestingRevive: true } hero)
            return Logic.Heroes.FallUnheard();

        var record = MyHeroData;
        if (record.HP <= 0)
        {
            // The request was lost too.
            Logic.Heroes.RequestRevivalAgain();
            return true;
        }
        Logic.Heroes.ReceiveHeroRevival(
            Error_Revival.Sucess,
            Utility.ConvertPos_XZToVector(record.LastPosX, record.LastPosZ),
            hero.getDirection(),
            record.HP
        );
        return true;
    }

    public static void DeleteLabel(UnitRef unit)
    {
        if (unit.Target is { } leaving)
            Ui?.UnitLabelManager?.DeleteLabel(leaving.UnitTagIdx);
    }

    /// <summary>Brings a hero to the level that the mode is fought at, unhurt.</summary>
    /// <param name="hasBegun">The fight is on, as after a lost connection, and the hero may well be hurt.</param>
    public static void EvenOut(Hero hero, bool hasBegun = false)
    {
        var health = hasBegun ? hero.getHP() : long.MaxValue;
        Logic.Heroes.SetHeroLevelCorretionPerMode(new HeroRef(hero));
        hero.setHP(Math.Min(health, hero.getMaxHP()));
    }

    public static void ForbidPartySkill()
    {
        var buttons = WorldScreen.SkillButtons;
        if (MySkills?.getPartyskillproperty() is not null)
            buttons?.lockPartySkillSlot();
        else
            buttons?.EnablePartySkillBtn(false);
    }

    public static void PostModeStart() => MessageCenter.Instance.Post(Here, new Message_ModeStart());
}

using ZV.UI;

namespace ZV.GameMode;

/// <summary>The steps with which runs and matches end.</summary>
internal static class PlayEnding
{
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
}

using Shared;
using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.Logic;

public static partial class DuelPVP
{
    private const int SecondsBeforeFight = 4;
    private const float TargetReleaseDelay = 0.3f;
    private const float RoundingMargin = 0.0005f;
    private const int DrawGesture = 2;
    private const int WinGesture = 3;
    private const int LossGesture = 4;

    private static bool _isDuel;
    private static bool _turnedPvpOn;

    /// <summary>Null until the fight begins.</summary>
    private static long? _opponentIdx;
    private static HeroRef? _enemyHeroRef;
    private static FactionGroupType _enemyFactionGroupType;
    private static int _oldOpponentLayer;
    private static MonsterRef? _flagObject;
    private static Decal? _decalFlag;
    private static bool isDuelAreaAway;
    private static float _currRemainTime;
    private static float _prevRemainTime;

    private static WigDuelPVP? Clock => WorldScreen.Widget<WigDuelPVP>();

    /// <summary>Whether a duel of the player's hero is starting or running.</summary>
    public static bool IsDuel() => _isDuel;

    public static void TryHideTimer() => Clock?.TryHideTimer();

    public static void TryShowTimer() => Clock?.TryShowTimer();

    /// <summary>Counts down the time to get back into the duel's area.</summary>
    public static void Update(float elapsed_time)
    {
        if (!isDuelAreaAway)
            return;

        if (_currRemainTime < 1)
        {
            isDuelAreaAway = false;
        }
        else if ((int)_currRemainTime != (int)_prevRemainTime)
        {
            _prevRemainTime = _currRemainTime;
            Prompts.Tell(T_DEATHMATCH_REMAINTIME, Utility.GetRemainTime(_currRemainTime - RoundingMargin));
        }
        _currRemainTime -= elapsed_time;
    }

    public static void SendHeroDuelStart(
        Error_HeroDuel result,
        float DuelPosX,
        float DuelPosZ,
        int remainMilliseconds,
        long FirstHIDX,
        long SecondHIDX
    )
    {
        if (result != Error_HeroDuel.SUCCESS)
        {
            Tell(StartRefusalText(result));
            return;
        }

        _isDuel = true;
        MyHero?.setBattleStance(BattleStance.Battle);
        CountDown?.SetTitle("");
        CountDown?.StartCount(
            SecondsBeforeFight,
            SecondsBeforeFight,
            () => Fight(IsMyHero(FirstHIDX) ? SecondHIDX : FirstHIDX, remainMilliseconds)
        );
        PlantFlag(new(DuelPosX, 0, DuelPosZ));
    }

    /// <summary>Everyone who sees the duel hears of its end.</summary>
    public static void SendHeroDuelEnd(bool isDraw, long WinHIDX, long LoseHIDX)
    {
        if (HeroWith(WinHIDX) is { } winner && HeroWith(LoseHIDX) is { } loser)
            Prompts.Tell(
                isDraw ? T_SYSTEM_MESSAGE_DUEL_RESULT_DRAW_NOTICE : T_SYSTEM_MESSAGE_DUEL_RESULT_WIN_NOTICE,
                winner.Name,
                loser.Name
            );
        if (!IsMyHero(WinHIDX) && !IsMyHero(LoseHIDX))
            return;

        StopFighting();
        var (effect, gesture) =
            isDraw ? (WigDuelPVP.ResultType.Draw, DrawGesture)
            : IsMyHero(WinHIDX) ? (WigDuelPVP.ResultType.Win, WinGesture)
            : (WigDuelPVP.ResultType.Lose, LossGesture);
        Clock?.ShowResultEffect(effect);
        Control?.ForceStop();
        SocialAction.Gesture(gesture);
        AutoPlay?.StopAll(false);
        // While its button is on, auto battle takes up its brain again after a moment.
        if (AutoPlay is { IsActiveBattleButton: false } auto)
            auto.Clear();
        Targeting.SetTouchTarget_Null(MyHeroRef, force: true, TargetReleaseDelay);
        RemoveFlag();
    }

    /// <summary>An opponent who comes into sight during the fight, or comes back, is hostile too.</summary>
    public static void MeetAgain(Hero hero)
    {
        if (hero.HeroIdx == _opponentIdx)
            Oppose(hero);
    }

    /// <summary>What the player chooses during a duel holds after it.</summary>
    public static void KeepPvpChoice() => _turnedPvpOn = false;

    /// <summary>For a duel that lost its map or its connection, and may never hear of its end.</summary>
    public static void BreakOff()
    {
        if (!_isDuel)
            return;

        StopFighting();
        RemoveFlag();
    }

    public static void SendHeroDuelMessage(HeroDuel_Message messageType, int Value)
    {
        if (messageType == HeroDuel_Message.DUEL_AREA_COMBACK)
        {
            isDuelAreaAway = false;
        }
        else if (messageType == HeroDuel_Message.DUEL_AREA_BREAK_AWAY)
        {
            isDuelAreaAway = true;
            _prevRemainTime = _currRemainTime = Utility.Seconds(Value) + 1;
            Prompts.Tell(T_SYSTEM_MESSAGE_DUEL_AREA_CAUTION);
        }
    }

    private static void Fight(long opponentIdx, int milliseconds)
    {
        if (!_isDuel)
            return;

        Clock?.StartTimer(milliseconds);
        _turnedPvpOn = AutoPlay?.IsEnablePVP_Battle == false;
        WorldScreen.SkillButtons?.SetPVPButton(true);
        Prompts.Tell(T_SYSTEM_MESSAGE_DUEL_START);
        _opponentIdx = opponentIdx;
        if (HeroWith(opponentIdx) is { } opponent)
            Oppose(opponent);
        WorldScreen.Controls?.EnterDuelMode();
    }

    private static void Oppose(Hero opponent)
    {
        var target = new UnitRef(opponent);
        _enemyHeroRef = target.asHero();
        _enemyFactionGroupType = opponent.getFaction();
        _oldOpponentLayer = opponent.getLayer();
        Combat.factionChanged(target, FactionGroupType.FGT_MOB_1);
        opponent.setLayer("Enemy");
        Targeting.SetMenualTarget(MyHeroRef, target);
    }

    private static void StopFighting()
    {
        _isDuel = isDuelAreaAway = false;
        CountDown?.Hide();
        Clock?.StopTimer();
        MakePeace();
        if (_turnedPvpOn)
            WorldScreen.SkillButtons?.SetPVPButton(false);
        _turnedPvpOn = false;
        WorldScreen.Controls?.ExitDuelMode();
    }

    private static void MakePeace()
    {
        if (_enemyHeroRef.InWorld() is { } opponent)
        {
            Combat.factionChanged(new UnitRef(opponent), _enemyFactionGroupType);
            opponent.setLayer(_oldOpponentLayer);
        }
        (_opponentIdx, _enemyHeroRef, _enemyFactionGroupType) = (null, null, FactionGroupType.FGT_None);
    }

    private static void PlantFlag(Vector3 position)
    {
        _flagObject = MonsterManager.Instance.spawn(
            _ID_Monster.M_BattleSystem_Battle_Flag,
            UnitCreator.GET_INSTANT_HANDLE,
            position,
            Vector3.Zero,
            by_server: true,
            FactionGroupType.FGT_NPC_1
        );
        if (_flagObject.InWorld() is not { } flag)
            return;

        flag.MoveOrWait(false);
        flag.excludeSearching(UnitExcludeKey.EnemyInSafeZone, true);
        _decalFlag = DecalManager.Instance.Create("FX_DC_Battle_Flag");
        _decalFlag?.SetPosition(flag.getPosition() + flag.getRootTransform().Rotation * Vector3.One);
    }

    private static void RemoveFlag()
    {
        if (_flagObject.InWorld() is { } flag)
            MonsterManager.Instance.reserveDisappear(flag.UnitIdx, 0);
        if (_decalFlag != null)
            DecalManager.Instance.Remove(_decalFlag);
        (_flagObject, _decalFlag) = (null, null);
    }
}

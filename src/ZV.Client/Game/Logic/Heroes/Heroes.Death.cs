using ZV.UI;
using Choice = ZV.UI.HeroDieAndReviveUI.DisplayInfo;

namespace ZV.Logic;

// From the server's death notice to the player's choice on the death screen.
public static partial class Heroes
{
    private const int ReviveCostSteps = 10;

    private static bool IsMatchOver =>
        IsSingleDungeonOver
        || Mode<GameMode.RVROccupy>()?.IsGameEnd() == true
        || Mode<GameMode.HeadBattle>()?.IsGameEnd() == true
        || Mode<GameMode.Arena>() is { IsGameEnd: true }
        || Mode<GameMode.Dungeon_Elite>() is { _gameEnd: true };

    public static void receiveHeroDead(UnitRef? unit, Vector3 position)
    {
        if (unit.Living() is not Hero hero)
            return;

        HeroDie(unit!.asHero(), position);
        if (!InInfinityTower)
            return;
        if (hero.SubHero)
            WorldScreen.MemberList?.RefreshPlayerState(hero.HeroIdx, 0, hero.getMaxHP(), true);
        SwitchTowerSkill(hero, alive: false);
    }

    public static void HeroDie(HeroRef dieHero, Vector3 position)
    {
        var (hero, isMine) = (dieHero.get(), IsMyHero(dieHero));
        Ride.Dismount(hero);
        hero.enableAlwaysAnimate();
        hero.makeCorpse();
        Here?.getGameMode()?.ChangeHp(dieHero);
        if (ModeType == GameMode.Type.PVP_Multi || IsSingleDungeonOver)
            return;

        if (isMine)
            OnMainHeroDied(hero, position);
        else
            OnOtherHeroDied(hero, position);
    }

    /// <summary>The price of that revival in the infinity tower; past the tenth it stays the same.</summary>
    internal static int _GetReviveCost(int dieCount)
    {
        var step = dieCount is >= 1 and <= ReviveCostSteps ? dieCount : ReviveCostSteps;
        return Constant(_ID_ShareConstant.REVIVE_COUNT_VALUE_1 + step - 1);
    }

    public static void PopupDiaIsEnough() => Prompts.Notice(T_MB_MESSAGE_NOTICE_NONE_DIA);

    private static void OnMainHeroDied(Hero hero, Vector3 position)
    {
        RefreshUI.mainHeroHP();
        Rig?.forceAllStopShake();
        Control?.finishNormalAttack(true);
        Control?.ResetBattleController();
        Ui?.UIBase?.Lock();
        Mode<GameMode.Dungeon_Single>()?.DieCount_MainHero += 1;

        CoroutineDelegate.Instance.startTimer(hero.getAniTime(Constants.DIE_ANI_NAME), _callbackHeroDieAniDone);
        LayDown(hero, position);

        WorldScreen.CloseWindow(WinID.QuestInfo);
        Me.QuestContainer.ClearHoldQuest();
        TalkBoxManager.Instance?.CloseImmediatelyAll(true);
        NPC.BreakOffTalk();
        RefreshUI.CloseOtherHeroMenu();
        MessageBoxManager.Instance?.Clear();
        WorldScreen.Portrait?.HeroDieTextureHeroFaceColorChange(false);
        MarkFirstTime(DBFlagPerAccount.FLAG_First_Death);
    }

    private static void OnOtherHeroDied(Hero hero, Vector3 position)
    {
        hero.getMoveAgent()?.finishedRemoteJump();
        LayDown(hero, position);
        LabelOf(hero)?.HideLabel();
        if (hero.SubHero && InDungeon)
            WithdrawTowerPassives(hero);
    }

    private static void LayDown(Hero hero, Vector3 position)
    {
        hero.getMoveAgent()?.SetPosition(Utility.ConvertPos_XZToVector(position));
        hero.getMoveAgent()?.ForceJumpEnd();
    }

    private static UnitLabel? LabelOf(Hero hero) => Ui?.UnitLabelManager?.GetUnitLabel(hero.UnitTagIdx);

    private static void _callbackHeroDieAniDone()
    {
        Ui?.CloseViewMode();
        if (IsMatchOver || MyHero is not { } hero || !hero.isCorpse() || Here is not { } world)
            return;

        var onField = InField;
        if (hero.questionInfo_Revive is not { } question)
        {
            // Without a screen the player would lie there for good.
            Logger.error("The hero has died without a way to revive (questionInfo_Revive).");
            question = new() { NormalReviveType = onField ? Choice.Revive : Choice.GiveUp };
        }
        if (InInfinityTower && Mode<GameMode.Dungeon_Single>() is { } tower)
            question.ReviveCost = _GetReviveCost(tower.DieCount_MainHero);

        if (Ui?.CreateHeroDieAndReviveUI() is not { } screen)
            return;

        var reviveCash = onField
            ? MapRow?.ReviveCash
            : Design.GetData_DungeonInfo(world.CurrentMapResourceID)?.ReviveCash;
        screen.SetDisplayInfo(
            new()
            {
                BtnTypeNormal = question.NormalReviveType,
                BtnActiveImmediately = reviveCash == 1,
                AutoReviveTimeSec = Utility.Seconds(question.ReviveAutoTime),
                HaveReviveCurrentAmount = Holdings.Of(CurrencyType.Dia),
                ReviveCost = question.ReviveCost,
            }
        );
        hero.questionInfo_Revive = null;

        if (onField && ModeType != GameMode.Type.Dungeon_Elite)
        {
            screen.SetActionDontRevive(_ => AskNormalRevival());
            if (Mode<GameMode.Arena>() is { } arena)
            {
                screen.GetComponent<AlphaTween>()?.Duration = 0;
                arena.StartDeathCamera();
            }
        }
        else if (question.NormalReviveType == Choice.GiveUp)
        {
            screen.SetActionDontRevive(timeOver => OfferToLeave(screen, timeOver));
        }
        else
        {
            screen.SetActionDontRevive(_ => GiveUpSingleDungeon());
        }

        // Either shows it again when it closes.
        if (WorldScreen.DungeonCorner is { ExitRequesting: true } || WorldScreen.OnTop<FieldRaidSimpleResult>() != null)
            screen.Hide();
    }

    private static void AskNormalRevival()
    {
        if (MyHero is not { } hero)
        {
            Logger.error("부활하려는데 main_hero not alive");
            return;
        }

        hero.RequestingRevive = true;
        RequestRevivalHero(false);
        Manager.Instance.DestroyHeroDieAndReviveUI();
    }

    private static void OfferToLeave(HeroDieAndReviveUI screen, bool timeOver)
    {
        screen.Hide();
        if (timeOver)
        {
            CloseTopBox();
            LeaveDungeon();
            return;
        }

        var box = Prompts.Ask(
            T_MODE_DUNGEON_POPUP_GIVEUP_TITLE,
            T_MODE_DUNGEON_POPUP_GIVEUP_DESC,
            () =>
            {
                Manager.Instance.DestroyHeroDieAndReviveUI();
                LeaveDungeon();
            },
            () =>
            {
                if (screen != null)
                    screen.Show();
                else
                    LeaveDungeon();
            },
            yes: T_COMMON_CONFIRM,
            no: T_COMMON_CANCEL
        );
        // However it closes: a lost connection takes the question away, too.
        box?.SetCallbackCloseFinished(() => screen.OrNull()?.Show());
    }

    private static void GiveUpSingleDungeon()
    {
        CloseTopBox();
        Mode<GameMode.Dungeon_Single>()?.SingleGameOver(GameMode.Dungeon_Single.OverReason.GiveUpSingle);
        Manager.Instance.DestroyHeroDieAndReviveUI();
    }

    private static void CloseTopBox()
    {
        if (MessageBoxManager.Instance?.GetTop() is { } box)
            MessageBoxManager.Instance?.Close(box);
    }

    private static void LeaveDungeon()
    {
        // The others may have won meanwhile, and the result leads out.
        if (Mode<GameMode.Dungeon_Elite>() is { _gameEnd: true })
            return;

        if (ModeType != GameMode.Type.Dungeon_Elite)
            Mode<GameMode.Dungeon_Single>()?.SingleGameOver(GameMode.Dungeon_Single.OverReason.GiveUpSingle);
        else if (MapRow?.Type == (int)DesignMapType.MT_EventEliteDungeon)
            EventDungeon.ReqExit();
        else
            EliteDungeon.ReqExit();
        WigMainMenu.ExitClickAction = null;
    }
}

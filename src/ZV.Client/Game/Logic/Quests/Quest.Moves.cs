/*
 * Takes the hero through a quest's portal and runs the search of a gimmick. OnClickInvasionPortal
 * picks entry or return and asks the player; TravelByPortal then stores the travel request in a
 * static callback of the portal skill and casts it. The request holds the hero with HoldForTravel
 * until the server names the destination. Separately, ResearchButtonCallback starts a timed search
 * of the closest gimmick, and OnResearched reports the result through Req_Gimmick and closes the
 * search.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

// Quests that lead through a portal, and the searching of gimmicks.
public static partial class Quest
{
    private const _ID_Skill PortalSkill = _ID_Skill.SKILL_InvasionPortal;

    private static HeroController Controller => HeroController.Instance;

    /// <summary>Leads into the quest's map from the own realm's fields, and back from inside it.</summary>
    public static void OnClickInvasionPortal(SimpleQuestInfo simpleQuestInfo)
    {
        // Another click during the cast is ignored; a second cast would overwrite the travel
        // action waiting in FinishedCallback.
        if (MyHero?.getCurrentSkill()?.getID() == PortalSkill)
            return;
        if (ModeType != GameMode.Type.Field)
        {
            Prompts.Tell(T_QUEST_PORTAL_ERROR);
            return;
        }

        var quest = Me.QuestContainer.Find(simpleQuestInfo);
        // A missing quest gives null, which differs from UIPortal as well, so one test catches
        // both cases and the log text tells them apart.
        if (quest?.GetTargetMoveType() != QuestMoveType.UIPortal)
        {
            Logger.error(
                quest is null
                    ? "포탈 퀘스트 버튼을 눌렀는데 해당 퀘스트를 찾을 수 없다 QuestType : {0} QuestZParamID : {1}"
                    : "포탈 퀘스트 버튼을 눌렀는데 UI포탈이동타입이 아니다! QuestType : {0} QuestZParamID : {1}",
                simpleQuestInfo.QuestType,
                simpleQuestInfo.QuestZParamID
            );
            return;
        }

        Ui?.CloseViewMode();
        // Standing on the target map means the player wants to go back. Otherwise entry is offered
        // only from a map of the own alliance.
        if (IsOnMapOf(quest))
            AskForPortal(T_QUEST_PORTAL_RETURN, () => Req_QuestReturnZone(simpleQuestInfo));
        else if (Map.IsOurAllianceMap())
            AskForPortal(T_QUEST_PORTAL_ENTER, () => _Req_QuestMoveZone(simpleQuestInfo));
        else
            Prompts.Tell(T_MB_UNABLE_INFILTRATION_QUEST);
    }

    /// <summary>Casts the portal, which then travels. False when the hero cannot begin to.</summary>
    public static bool TravelByPortal(Action travel)
    {
        // Set before the cast, because ExecutePortalSkill clears it on refusal; the null test
        // below reads that as the result. The field is static, so only one travel action can wait
        // at a time.
        Skill.SKILL_InvasionPortal.FinishedCallback = travel;
        ExecutePortalSkill();
        return Skill.SKILL_InvasionPortal.FinishedCallback is not null;
    }

    public static void ExecutePortalSkill()
    {
        if (
            MyHeroRef is not { } reference
            || Design.GetData_Skill(PortalSkill) is not { } row
            || !TryCastPortal(reference, new(row))
        )
        {
            // Cleared so that a later cast does not carry out the travel refused now.
            Skill.SKILL_InvasionPortal.FinishedCallback = null;
            Prompts.Tell(T_REFUSED_WAIT);
        }
    }

    public static void Req_QuestReturnZone(SimpleQuestInfo simpleQuest)
    {
        HoldForTravel();
        // Set for the time of the request and cleared by its answer.
        MyHero?.InfiltrationReturnInfo = simpleQuest;
        Server.ReqQuestReturnZone(
            simpleQuest.QuestType,
            simpleQuest.QuestZParamID,
            (mapID, position, direction) =>
            {
                MyHero?.InfiltrationReturnInfo = null;
                // Only the wait ends here. The controller stays disabled while the field change
                // begins.
                Prompts.EndWait();
                Map.prepareChangeFieldByQuestPortal((_ID_Map)mapID, position, direction);
            }
        );
    }

    public static void ResearchButtonCallback()
    {
        var gimmick = GimmickManager.Instance.FindClosestGimmick();
        // A missing gimmick fails the first test. AimingAt ignores the quest's state, while
        // Req_Gimmick later wants one in Progress, so a search can run to its end and still not
        // count.
        if (
            gimmick?.GetGimmickType() != GimmickType.Collection
            || !AimingAt(QuestTargetType.GimmickTouch, gimmick).Any()
            || !Controller.CheckingResearch()
        )
            return;

        Ride.Dismount(MyHero);
        // The casting bar and the search get the same duration, so they run out together.
        var seconds = Config.GimmickQuestResearchTime;
        WorldScreen.CastingBar?.Enable(T_CASTING_CHECKING.Text(), "gauge_bar_1", seconds, false);
        // Movement is blocked and the flag is up only while StartResearch is being called; both
        // are undone as soon as it returns, without waiting for the search to end.
        Controller.DisableMove();
        Controller.PrepareResearching = true;
        Controller.StartResearch(
            gimmick.GetGimmickIdx(),
            gimmick.getPosition(),
            Constants.HERO_RESEARCH_NORMAL_ANI_NAME,
            seconds,
            found => OnResearched(gimmick, found)
        );
        Controller.EnableMove();
        Controller.PrepareResearching = false;
    }

    private static bool IsOnMapOf(QuestBase quest) => quest.GetTargetMapID() == CurrentMapID;

    private static void AskForPortal(_ID_TextTable question, Action travel) =>
        Prompts.Ask(T_COMMON_TELEPORT, question, () => TravelByPortal(travel));

    private static bool TryCastPortal(HeroRef reference, Skill.Property portal)
    {
        portal.CalcTotalSkillAniLength(reference);
        // Checked before anything is changed, so a refused cast leaves auto play and a running
        // attack alone.
        if (Skill.Executor.checkValidate(reference, portal) != Skill.Executor.CheckResult.Success)
            return false;

        var hero = reference.get();
        AutoPlay?.StopAll(true);
        // Only a normal attack is cut short; another running skill is left to itself.
        if (hero.getCurrentSkill() is { } running && running.isNormalAttackSkill())
            running.forceFinish();

        // The hero is both caster and target, since the portal is aimed at nobody else.
        var casting = CastingInfo.createForceTarget(reference, reference);
        Skill.Executor.execute(
            reference,
            casting,
            portal,
            startCoolTime: true,
            stop_moving: true,
            Skill.Object.EffectProcessType.Self
        );
        WorldSync.sendHeroSkillStart(casting.ClosestEnemy, PortalSkill, 0, hero.getPosition(), hero.getDirection());
        return true;
    }

    private static void _Req_QuestMoveZone(SimpleQuestInfo simpleQuest)
    {
        HoldForTravel();
        Server.ReqQuestMoveZone(
            simpleQuest.QuestType,
            simpleQuest.QuestZParamID,
            (result, mapID, spawnPointName) =>
            {
                // The wait ends on both outcomes. On success the hero stays held for the field
                // change; on failure the controller and movement taken by HoldForTravel are given
                // back.
                Prompts.EndWait();
                if (result == ErrorResult.SUCCESS)
                {
                    Map.prepareChangeFieldByQuestPortal((_ID_Map)mapID, spawnPointName);
                    return;
                }

                Logger.error("포탈 퀘스트 이동 실패 - ErrorResult : {0}", result);
                Controller.enable();
                Controller.EnableMove();
            }
        );
    }

    /// <summary>
    /// Leaves three things for the caller's answer to settle: the disabled controller, the blocked
    /// movement and the wait. Prompts.EndWait is due on each outcome, the other two when the hero
    /// stays where it is.
    /// </summary>
    private static void HoldForTravel()
    {
        Controller.ForceStop();
        Controller.disable();
        Controller.DisableMove();
        Prompts.BeginWait();
    }

    private static void _SetClosestGimmick(Gimmick? gimmick)
    {
        // The two buttons exclude each other: a Collection gimmick brings up the search button,
        // and anything else, null included, the jump button.
        var searchable = gimmick?.GetGimmickType() == GimmickType.Collection;
        WorldScreen.Controls?.SetActiveResearchButton(searchable);
        WorldScreen.Controls?.SetActiveJumpButton(!searchable);
    }

    private static void OnResearched(Gimmick gimmick, bool found)
    {
        // An interrupted search is not reported to the server.
        if (!found)
        {
            Controller.CancelResearch();
            WorldScreen.CastingBar?.Disable();
            return;
        }

        Req_Gimmick(
            QuestTargetType.GimmickTouch,
            gimmick,
            Prompts.Awaiting<bool>(counted =>
            {
                // Done whether or not the search counted. If no running quest aims at the gimmick,
                // Req_Gimmick answers false at once without asking the server, and this part runs
                // immediately.
                gimmick.Respawning();
                WorldScreen.CastingBar?.Disable();
                if (counted)
                {
                    Controller.CompleteResearch();
                }
                else
                {
                    Controller.CancelResearch();
                    Prompts.Tell(T_SYSTEM_MESSAGE_RESEARCH_FAIL);
                }
            })
        );
    }
}

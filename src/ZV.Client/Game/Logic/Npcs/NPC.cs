/*
 * Runs the jobs of the NPC that has the focus, from a press on a job button to the closing talk.
 * Focus fills the buttons, and a press comes back through the callback that prepare installs and
 * leads to OpenNpcJob, which routes the job by type to a shop, a window of its own or a main menu
 * window. The Working flag on each JobInfo is the shared state: OpenNpcJob refuses a job that has
 * it, and _CloseNpcJob does nothing for a job without it.
 */
using ZV.UI;
using JobType = ZParam3.ZParamData_Ziv.JobType;

namespace ZV.Logic;

/// <summary>What the player does with the NPC that has the focus: its jobs and its talks.</summary>
public static partial class NPC
{
    private const int NpcShopWindow = 10;
    private const float ShopSideStep = 0.4f;

    /// <summary>
    /// Evaluated afresh at each use, so the NPC can differ between the opening and the closing of a
    /// job. Null when there is no NpcManager.
    /// </summary>
    private static Npc? Focused => NpcManager.Instance?.FocusedNpc.InWorld();

    public static void prepare() => WigNpcJobController.JobButtonCallback = _NpcJobButtonCallback;

    public static void NpcFocusOnHero(NpcRef? npc)
    {
        if (npc.InWorld() is not { } near || !near.IsInteractionNpc())
        {
            WorldScreen.Controls?.ExitNpc();
            return;
        }

        WorldScreen.Controls?.EnterNpc();
        WorldScreen.Main?.WigNpcJobController?.SetJobButtons(near.GetJobInfoList(), MyHeroData.Level);
    }

    public static void _NpcJobButtonCallback(int index)
    {
        // The index is looked up on the NPC that has the focus now, which need not be the one the
        // buttons were made for.
        if (Focused is not { } npc || npc.GetJobInfo(index) is not { } job)
            return;

        if (!npc.IsEnabledJob(job))
        {
            Say(job.DisableTalkID);
        }
        else
        {
            // A refusal returns before Face, so the hero's target stays as it was. The
            // JT_OutLawShop types do not pass this battle check.
            if (job.JobType == JobType.JT_Shop && RefusesInBattle(T_MB_MESSAGE_CANTWHENBATTLESTANCE))
                return;
            if (job.JobType == JobType.JT_Shop)
                WorldScreen.Window(WinID.PopupShop)?.UniqueID = NpcShopWindow;
            OpenNpcJob(job);
        }
        Face(npc);
    }

    public static void OpenNpcJob(JobInfo info)
    {
        if (Focused is not { } npc || info.Working)
            return;

        // Set before the switch because the menu branch calls _CloseNpcJob before it returns, and
        // without the flag that call would skip the end talk.
        info.Working = true;
        switch (info.JobType)
        {
            case JobType.JT_Shop or (>= JobType.JT_OutLawShop_01 and <= JobType.JT_OutLawShop_04):
                OpenShop(npc, info);
                break;
            // The guard can itself show a notice. When it is false, control falls to the next
            // case, which takes Working back so that the player can try again.
            case JobType.JT_Dragonfootman when CheckFlight():
                _OpenJobWindow(info, WinID.CityFlight, null);
                break;
            case JobType.JT_Dragonfootman:
                info.Working = false;
                break;
            case JobType.JT_GuildRaid:
                _OpenJobWindow(info, WinID.GuildRaidBoss, GuildTerritory.RefreshRaidBossWindow);
                break;
            case var job when MenuWindowOf(job) is { } window:
                _OpenJobWindow_WithMenu(info, window);
                break;
        }
    }

    public static void closeNpcJob()
    {
        if (Focused?.GetJobInfoList().Find(job => job.Working) is { } running)
            _CloseNpcJob(running);
    }

    private static WinID? MenuWindowOf(JobType job) =>
        job switch
        {
            JobType.JT_WareHouse => WinID.WareHouse,
            JobType.JT_Alliance => WinID.Alliance,
            JobType.JT_Smithy => WinID.ItemWork,
            JobType.JT_Skill => WinID.Skill,
            JobType.JT_Achievement => WinID.Achievement,
            JobType.JT_Title => WinID.Title,
            JobType.JT_Ride => WinID.Ride,
            JobType.JT_Mail => WinID.Mail,
            JobType.JT_RVR => WinID.DungeonSelectChallenge,
            JobType.JT_Guild => WinID.Guild,
            JobType.JT_Relic => WinID.Relic,
            _ => null,
        };

    private static void Face(Npc npc) => MyHero?.setMainTargetUnit(new UnitRef(npc), force: false, show_log: true);

    /// <summary>
    /// A riding hero gets the unmount notice. Otherwise the hero must not be refused for battle and
    /// needs at least 1 HP; with no hero the HP comparison is null &gt;= 1, which is false.
    /// </summary>
    private static bool CheckFlight()
    {
        if (MyHero?.GetRideMode() != UnitState.RideMode.On)
            return !RefusesInBattle(T_MB_MESSAGE_CANTWHENBATTLESTANCE) && MyHero?.getHP() >= 1;

        Prompts.Notice(T_MB_MESSAGE_UNMOUNT_FIRST);
        return false;
    }

    private static void OpenShop(Npc npc, JobInfo job)
    {
        // With a close-up the shop opens only from the callback of _npcCloseup. Either way Close
        // goes along as the last argument, which ties the end of the job to the shop.
        if (job.Closeup)
            BehindCover(
                () =>
                    _npcCloseup(
                        npc,
                        ShopSideStep,
                        () =>
                            Shop.OpenShop(
                                (int)job.ShopBaseID,
                                0,
                                -1,
                                isRefresh: false,
                                isShortCutMode: true,
                                WinID.NONE,
                                0,
                                _ => Close()
                            )
                    ),
                () => Say(job.StartTalkID)
            );
        else
            Shop.OpenPopupShop(
                (int)job.ShopBaseID,
                0,
                -1,
                isRefresh: false,
                isShortCutMode: true,
                WinID.NONE,
                0,
                _ => Close()
            );

        void Close() => _CloseNpcJob(job);
    }

    private static void _OpenJobWindow(JobInfo info, WinID openWinId, Action<WindowBase>? openCallback)
    {
        var window = WorldScreen.Window(openWinId);
        // Without a window there is nothing whose closing could end the job, so the flag is
        // dropped at once.
        info.Working = window is not null;
        window?.addCallbacks(openCallback, _ => _CloseNpcJob(info));
        window?.Open();
    }

    private static void _OpenJobWindow_WithMenu(JobInfo info, WinID openWinId)
    {
        if (WorldScreen.Menu is not { } menu)
        {
            Logger.error(
                "WigMainMenu 위젯이없는 모드인데 잡기능으로 메뉴UI 오픈하려함, {0}/{1}",
                info.JobType,
                openWinId
            );
            return;
        }

        menu.OpenMainMenu(openWinId, 0);
        // The job ends as soon as the menu is asked to open, not when the player closes it.
        _CloseNpcJob(info);
    }

    private static void _CloseNpcJob(JobInfo info)
    {
        if (!info.Working)
            return;

        // Cleared before the focus check, so the job can be opened again even when the NPC has
        // lost the focus; only the talk and the camera reset are then left out.
        info.Working = false;
        if (Focused is null)
            return;

        if (info.Closeup)
            BehindCover(_resetNpcCloseup, () => Say(info.EndTalkID));
        else
            Say(info.EndTalkID);
    }
}

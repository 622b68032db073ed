using ZV.UI;

namespace ZV.Logic;

// One-day missions are the entries with a group. The hero's level band picks the group, and the daily reset renews it.
public static partial class Achievement
{
    private static ContentsInfo? OnedayContent => ContentsGate.InfoOf(ContentsType.Oneday);

    private static bool HasOnedayGroup => _getOnedayGroup(Me.CurrentHeroTotalLevel) > 0;
    private static List<AchievementInfo> OnedayEntries =>
        HasOnedayGroup ? Entries.FindAll(entry => entry.Group > 0) : [];

    public static bool IsOpenOnedayMission() => OnedayContent?.isServerOpen == true;

    public static void Refresh_Oneday(bool sort)
    {
        if (!WorldScreen.IsReady)
            return;

        if (!WinOnedayMission.DisplayFX)
            WorldScreen.IfOpen<WinOnedayMission>()?.Refresh(OnedayEntries, sort);
        Refresh_Oneday_Badge();
    }

    public static void Refresh_Oneday_Badge() =>
        WorldScreen.Widget<WigLeftTopField>()?.SetOnedayBadge(OnedayEntries.Exists(IsClaimable));

    public static void Req_GetAchievementList_OneDay(Action? callback)
    {
        if (!HasOnedayGroup)
        {
            callback?.Invoke();
            return;
        }

        foreach (var old in OnedayEntries)
        {
            Me.AchievementContainer.Remove(old.ZParamID);
            _RemoveAchievementItem(old.ZParamID);
        }
        Server.Req_GetAchievementList_OneDay(() =>
        {
            Me.AchievementContainer.ReceivedOnedayTime = Time.UtcNow;
            callback?.Invoke();
        });
    }

    /// <summary>
    /// Fetches the missions when their content has just opened, or the hero has entered a new level band.
    /// </summary>
    public static void CheckOpenOneday(Message? msg)
    {
        if (msg is null || OnedayContent is not { isOpen: true } content)
            return;

        var entersBand =
            msg is Message_HeroLevelUp { IsInit: false } levelUp
            && Design.GetAllData_OneDayAchievement().Values.Any(band => band.MinLv == levelUp.HeroLevel);
        if (content.isChanged || entersBand)
            Req_GetAchievementList_OneDay(null);
        content.isChanged = false;
    }

    /// <summary>Fetches the missions first when a daily reset has passed since they arrived.</summary>
    public static void CheckTimeOneday(Action? callback)
    {
        if (Me.TimeContainer.DailyResetTimeInfo is not { } clock)
        {
            Logger.error("일일업적 DailyResetTimeInfo 를 찾을수 없음");
        }
        else if (Me.AchievementContainer.ReceivedOnedayTime < clock.LatestReset - clock.MarginServerUtc)
        {
            Req_GetAchievementList_OneDay(callback);
            return;
        }
        callback?.Invoke();
    }

    private static int _getOnedayGroup(int level) =>
        Design
            .GetAllData_OneDayAchievement()
            .Values.FirstOrDefault(band => level >= band.MinLv && level <= band.MaxLv)
            ?.Group
        ?? 0;
}

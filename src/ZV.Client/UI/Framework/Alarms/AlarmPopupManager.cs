namespace ZV.UI;

/// <summary>Plays short announcements over the world, one after another in an upper and a lower area.</summary>
public sealed partial class AlarmPopupManager : Behaviour
{
    private const float BannerY = 200;

    // The screen must have been clear this long, as one talk often follows another.
    private const float ClearSeconds = 0.1f;

    private readonly Dictionary<Type, AlarmPopupBase> _popupObjectDic = [];
    private Area _top = null!;
    private Area _bottom = null!;
    private bool _isEnable = true;
    private float _clearFor;

    // One touch skips the popups of both areas, until another is shown.
    private bool _touched;

    public enum Type
    {
        Leader,
        Deathmatch,
        AllianceClass,
        Contents,
        ContentsOpen,
        Awakening,
        FieldBoss,
        EnemyArea,
        RVRReady,
        GuildWar,
        RankerBuff,
        Max,
    }

    public enum State
    {
        None,
        FadeIn,
        FadeOut,
    }

    /// <summary>The player sees the world, and not just between two talks. This holds while paused, too.</summary>
    public bool IsInSight => _clearFor >= ClearSeconds;

    public void AddLeaderAlaram() => Queue<AlarmPopup_Leader>(Type.Leader, popup => popup.Show());

    public void AddDeathmatchRewardAlaram(int rewardID, string rankInfo) =>
        Queue<AlarmPopup_Deathmatch>(Type.Deathmatch, popup => popup.Show(rewardID, rankInfo));

    public void AddAllianceClassUpAlaram(string iconFront, string iconBack, string className, bool isPeerageUp) =>
        Queue<AlarmPopup_AllianceClass>(
            Type.AllianceClass,
            popup => popup.Show(iconFront, iconBack, className, isPeerageUp)
        );

    public void AddContentsAcquireAlarm(string name, string iconName, string helpMsg) =>
        Queue<AlarmPopup_Contents>(Type.Contents, popup => popup.Show(name, iconName, helpMsg));

    public void AddContentsOpenAlarm(string icon, string menuName, string contentsName, string openMessage) =>
        Queue<AlarmPopup_ContentsOpen>(
            Type.ContentsOpen,
            popup => popup.Show(icon, menuName, contentsName, openMessage)
        );

    public void AddFieldBossAlert(string bossInfo, bool isRaidBoss, string portraitName) =>
        Queue<AlertPopup_FieldBoss>(Type.FieldBoss, popup => popup.Show(bossInfo, isRaidBoss, portraitName));

    public void AddEnemyAreaAlert(AllianceType enemyAlliance) =>
        Queue<AlertPopup_EnemyArea>(Type.EnemyArea, popup => popup.Show(enemyAlliance));

    public void AddRVRReadyAlert(
        AlertPopup_RVRReady.ALERT_STATE alertState,
        string layerName,
        string layerIconName,
        int minute,
        int textTabeID,
        string contentsName
    ) =>
        Queue<AlertPopup_RVRReady>(
            Type.RVRReady,
            popup => popup.Show(alertState, layerName, layerIconName, minute, textTabeID, contentsName)
        );

    public void AddGuildWar(string text) => Queue<AlertPopup_GuildWar>(Type.GuildWar, popup => popup.Show(text));

    public void AddRankerBuffAlaram(string textPath, string message) =>
        Queue<AlarmPopup_RankerMessage>(Type.RankerBuff, popup => popup.Show(textPath, message));

    public void update(float elasped_time)
    {
        _clearFor = Stage.IsClear ? _clearFor + elasped_time : 0;
        if (!_isEnable)
            return;

        if (!IsInSight)
        {
            Hide();
            return;
        }

        Show();
        Advance(_bottom, elasped_time);
        Advance(_top, elasped_time);
    }

    public void Hide() => Transform.LocalPosition = new(Constants.UICAMERA_OUTSIDE_VALUE, 0, 0);

    public void Show() => Transform.LocalPosition = Vector3.Zero;

    /// <summary>Requests pile up meanwhile.</summary>
    public void Pause()
    {
        Hide();
        _isEnable = false;
    }

    public void Resume()
    {
        Show();
        _isEnable = true;
    }

    public void Clear()
    {
        foreach (var popup in _popupObjectDic.Values)
            popup.SceneObject.DestroyNow();
        _popupObjectDic.Clear();
    }

    protected override void OnCreate()
    {
        _bottom = CreateArea("BottomPopupRoot", Constants.DEPTH_ACQUIREALARMPOPUP);
        _top = CreateArea("TopPopupRoot", Constants.DEPTH_CONTENTS_OPEN_ALERT);
        for (var type = Type.Leader; type < Type.Max; type++)
            Build(type);
    }

    private static bool IsBanner(Type type) =>
        type is Type.FieldBoss or Type.RVRReady or Type.GuildWar or Type.RankerBuff;

    private Area AreaOf(Type type) => IsBanner(type) || type is Type.ContentsOpen or Type.EnemyArea ? _top : _bottom;

    private void Build(Type type)
    {
        var layout = type switch
        {
            Type.RankerBuff => "UIPrefab_AlarmPopup_RankerMessage",
            >= Type.FieldBoss => $"UIPrefab_AlertPopup_{type}",
            _ => $"UIPrefab_AlarmPopup_{type}",
        };
        if (ResourceManager.Instance.Load<AlarmPopupBase>(Manager.UIPrefabPath, layout) is not { } popup)
            return;

        AreaOf(type).Root.SceneObject.AddChild(popup.SceneObject);
        popup.SetShown(false);
        if (IsBanner(type))
            popup.Transform.LocalPosition = new(0, BannerY, 0);
        _popupObjectDic[type] = popup;
    }

    private void Queue<T>(Type type, Action<T> show)
        where T : AlarmPopupBase
    {
        if (!Logic.PowerSaveMode.isOnPowerSave)
            AreaOf(type).Requests.Enqueue(new(type, popup => show((T)popup), Time.Real));
    }

    private sealed record PopupData(Type Type, Action<AlarmPopupBase> Show, float Asked);
}

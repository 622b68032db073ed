using CollectionType = ZParam3.ZParamData_Ziv.CollectionType;
using SubCategoryType = ZParam3.ZParamData_Ziv.SubCategoryType;

namespace ZV.UI;

/// <summary>The cover of the collection book: its categories, and what the completed entries give.</summary>
public sealed class WinCollection() : WindowBase(ID, UpdateType.Update), IWindow
{
    private WigCollectionEntry _wig_collection_entry = null!;
    private WigStat _wig_stat = null!;
    private SceneObject _nextUpdate = null!;
    private Label _label_nextupdate_unixtime = null!;
    private List<UISliderText> _sliders = [];
    private SecondsCountdown _timeToUpdate;

    public static WinID ID => WinID.Collection;

    /// <summary>Run once the detail window has opened, in the scene that tries this window alone.</summary>
    public Action? Callback_UI_Test { get; set; }

    /// <summary>The main UI's detail window, or without one the test scene's.</summary>
    internal static WinCollectionDetail? Detail =>
        WorldScreen.Window<WinCollectionDetail>()
        ?? UITestMain_Widget.Instance.OrNull()?.GetNextOpenWindow(WinID.Collection_Detail) as WinCollectionDetail;

    public void OnCollectionEntryButton(CollectionType collection_entry_type)
    {
        var detail = Detail;
        detail?.Open(WinID.Collection);
        detail?.OpenCategory(collection_entry_type, SubCategoryType.SubCategoryType_MAX, 0);
        Callback_UI_Test?.Invoke();
    }

    public void OnCollectionEntryHelpButton(CollectionType collection_type)
    {
        var (totals, earned) = (
            Me.CollectionContainer.GetTotaCollectionDic(collection_type) ?? [],
            Me.CollectionContainer.GetCompletedCollectionDic(collection_type) ?? []
        );
        var lines = Design
            .GetAllData_StatRewardMarkOrder()
            .Values.Select(row => (_ID_StatInfo)row.StatReward)
            .Where(totals.ContainsKey)
            .Select(stat => new MessageBoxScrollList.MessageBoxScrollSlotData(
                stat,
                Names.Stat(stat),
                $"({stat.Texts(earned.GetValueOrDefault(stat)).Value}/{stat.Texts(totals[stat]).Value})"
            ));
        Prompts
            .Show<MessageBoxScrollList>(eMessageBox.ScrollList, T_COLLECTION_POPUP_TITLE_REWARDLIST, "")
            ?.Input_Datas([.. lines], null);
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        _UpdateSliderInfo();
        Logic.Collection.Req_CollectionInfo(
            false,
            () =>
            {
                _wig_stat.UpdateStat();
                _UpdateSliderInfo();
                _timeToUpdate = new(Me.CollectionContainer.GetNextUpdateUnixTime());
            }
        );
    }

    public override void update(float elapsed_time)
    {
        if (!_timeToUpdate.Tick(elapsed_time))
            return;

        var hours = _timeToUpdate.Seconds / TimeSpan.SecondsPerHour;
        _nextUpdate.SetActive(_timeToUpdate.Seconds > 0);
        var days = hours >= TimeSpan.HoursPerDay ? $"{hours / TimeSpan.HoursPerDay}{T_COMMON_DAY.Text()}" : "";
        _label_nextupdate_unixtime.Text = $"{days} {T_FORMAT_REMAIN_TIME_WITH_HOUR.Text(hours % TimeSpan.HoursPerDay)}";
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _wig_collection_entry.Callback_Button = OnCollectionEntryButton;
        _wig_collection_entry.Callback_Help_Button = OnCollectionEntryHelpButton;
    }

    private void _UpdateSliderInfo()
    {
        foreach (var (type, slider) in _sliders.Index())
        {
            var entries = Me.CollectionContainer.Dic_Collectiontype_List.GetValueOrDefault((CollectionType)type) ?? [];
            slider.UpdateProgress(
                entries.Count(row => Me.CollectionContainer.IsSingleOrSubComplete(row.Index)),
                entries.Count
            );
        }
    }
}

namespace ZV.UI;

/// <summary>The queues that the player is waiting in. The matching controller fills and closes it.</summary>
public sealed class WinMultiMatchingList() : WindowBase(ID, UpdateType.Update), IWindow
{
    private UIReuseGrid _reuseGrid = null!;
    private SceneObject _closeButton = null!;

    // Zero while no refresh is due, as when one is on its way.
    private float _matchInfoRefreshTimer;

    public static WinID ID => WinID.MultiMatchingList;

    public void Refresh(List<MultiMatchInfo> infoList) =>
        _reuseGrid.SetItems(infoList.Select(info => new MultiMatchingListCellData(info)));

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        RestartTimer();
    }

    public override void update(float elapsed_time)
    {
        if (_matchInfoRefreshTimer <= 0)
            return;

        _matchInfoRefreshTimer = Math.Max(_matchInfoRefreshTimer - elapsed_time, 0);
        if (_matchInfoRefreshTimer == 0)
            Logic.MultiMatch.UpdateMatchingInfo(RestartTimer);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _closeButton.OnTap(() => Close());
    }

    private void RestartTimer() => _matchInfoRefreshTimer = Config.MatchingRefreshTimeSec;
}

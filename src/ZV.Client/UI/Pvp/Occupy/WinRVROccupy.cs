/*
 * Shows how the two sides stand in an occupation war, together with the leader's mark and its
 * cooldown. Refresh sets the title, hands the whole list to the info widget and then passes each
 * realm's heroes to the matching half of the rank widget, which OnCreate has initialised with the
 * maximum entry number. LeaderMarkUpdate works apart from Refresh and draws only while
 * EnableLeaderMark has the mark switched on.
 */
using Shared;

namespace ZV.UI;

/// <summary>How an occupation war stands: scores, members and the minimap.</summary>
public sealed class WinRVROccupy() : WindowBase(ID), IWindow
{
    private Label _title = null!;
    private WigRVROccupyInfo _wigRVROccupyInfo = null!;
    private WigRVROccupyRank _wigRVROccupyRank = null!;
    private SceneObject _closeButton = null!;
    private Transform _minimapRoot = null!;
    private SceneObject _leaderMarkGO = null!;
    private Label _leaderMarkLabel = null!;
    private Sprite _leaderMarkCooltime = null!;
    /// <summary>
    /// The last ratio drawn. It starts at -1 so that a first ratio of 0 still counts as a change
    /// and gets its text.
    /// </summary>
    private float _preCoolTimeRatio = -1;

    public static WinID ID => WinID.RVROccupy;

    public Transform GetMinimapRootTransform() => _minimapRoot;

    public void EnableLeaderMark(bool enable) => _leaderMarkGO.SetActive(enable);

    public void Refresh(List<OccupyResult> dataList, bool finalResult, float playingTime, bool isGuildWar)
    {
        _title.Text = (finalResult ? T_WINDOW_RVR_DETAIL_RESULT_TITLE : T_WINDOW_RVR_DETAIL_TITLE).Text();
        _wigRVROccupyInfo.Refresh(dataList, finalResult, playingTime, isGuildWar);
        foreach (var realm in dataList)
        {
            // Only heroes of the player's own faction answer a tap; the other side's list gets
            // null instead of a handler.
            Action<long, string>? touched = realm.AllianceType == (byte)Me.CurrentFactionType ? OnTouchHeroInfo : null;
            if (realm.AllianceType == (byte)AllianceType.Verere)
                _wigRVROccupyRank.RefreshVerere(realm.OccupyHeroList, touched);
            else if (realm.AllianceType == (byte)AllianceType.Zivaradi)
                _wigRVROccupyRank.RefreshZivaradi(realm.OccupyHeroList, touched);
        }
    }

    public void LeaderMarkUpdate(float cooltimeRatio)
    {
        // An unchanged ratio is skipped so the text is not rebuilt for nothing. While the mark is
        // off the ratio is not stored either, so the comparison is with the last one really drawn.
        if (!_leaderMarkGO.ActiveSelf || cooltimeRatio == _preCoolTimeRatio)
            return;

        _leaderMarkCooltime.FillAmount = _preCoolTimeRatio = cooltimeRatio;
        _leaderMarkLabel.Text = (
            cooltimeRatio > 0 ? T_RVR_OCCYPY_LEADER_ORDER_DISABLE : T_RVR_OCCYPY_LEADER_ORDER_ENABLE
        ).Text();
    }

    public override void OnCloseWindowDone()
    {
        base.OnCloseWindowDone();
        Logic.RVROccupy.CloseRVRWindow();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _wigRVROccupyRank.Init(SharedConstants.RVR_OCCUPY_MAX_ENTRY_NUMBER);
        _closeButton.OnTap(() => Close());
    }

    private static void OnTouchHeroInfo(long idx, string name)
    {
        // A tap on the player's own hero opens no menu.
        if (!IsMyHero(idx))
            Logic.RefreshUI.OtherHeroMenu(idx, name, OtherHeroMenu.Pivot.Center);
    }
}

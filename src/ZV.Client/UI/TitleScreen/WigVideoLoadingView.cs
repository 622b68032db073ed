/*
 * Plays one video per tab and cycles a line of text during the download. Init prepares the
 * players, hooks the tabs, collects the texts and starts the first video. From then on the tabs
 * lead: SwitchTo turns one on, OnTabChanged passes that to _Play, and _Play puts the former player
 * away. At a video's end ReserveNextTab only notes the next index, and update makes the switch.
 */
namespace ZV.UI;

/// <summary>Videos on tabs and a changing line of text, to watch while the content downloads.</summary>
public sealed class WigVideoLoadingView() : ManagedBehaviour(UpdateType.Update)
{
    private const string FORMAT_ID_TAB_BUTTON_NAME = "T_DOWNLOAD_VIDEO_TAB_{0}";
    private const string FORMAT_VIDEO_NAME = "loading_{0}.mp4";
    private const string FORMAT_LOADING_DESC = "T_DOWNLOAD_VIDEO_DESC_";
    private const string TAB_IMAGE_SELECT = "window_select_3";
    private const string TAB_IMAGE_DESELECT = "button_tap_1";
    private const float DESC_CHANGE_INTERVAL = 6;
    private const int MovieDepth = 100;
    private const float OutOfView = 2000;

    private List<Toggle> _listTabButton = [];
    private List<MoviePlayer> _listMoviePlayer = [];
    private Label _lblLoadingDesc = null!;

    private string[] _listDesc = [];
    private int _currPlayIdx;
    /// <summary>
    /// Set when a video ends and consumed by the next update, so the switch happens outside the
    /// player's own callback.
    /// </summary>
    private int? _reserveNextVideoIdx;
    private int _activeTabCount;
    private int _currDescIdx;
    private Ticker _currInterval;

    public void Init()
    {
        _currPlayIdx = 0;
        foreach (var (index, player) in _listMoviePlayer.Index())
        {
            // File names count from 1, so player 0 gets loading_1.mp4.
            MovieManager.Instance.PlayFromStreamingAssets(
                player,
                string.Format(FORMAT_VIDEO_NAME, index + 1),
                "",
                Manager.Layer.BOTTOM,
                MovieDepth,
                isLoop: false,
                isSkippable: false,
                skipStartTime: 0,
                isAutoPlay: false,
                isAutoDeactivete: false,
                playEndCallback: ReserveNextTab
            );
            player.SetAutoCloseVideo(false);
            player.SetShown(false);
        }

        // Only tabs active in the hierarchy count, so the view must be showing when Init runs. The
        // round covers the indexes from 0 up to this count, which means the active tabs must come
        // first in the list.
        _activeTabCount = _listTabButton.Count(tab => tab.SceneObject.ActiveInHierarchy);
        // Enum.Parse throws on an unknown name, so each tab needs its numbered identifier,
        // starting with T_DOWNLOAD_VIDEO_TAB_1 for tab 0.
        foreach (var (index, tab) in _listTabButton.Index())
        {
            tab.Changed = isOn => OnTabChanged(index, isOn);
            tab.SceneObject.SetCaption(
                FirstText.GetFirstText(
                    Enum.Parse<FirstTextIdentifier>(string.Format(FORMAT_ID_TAB_BUTTON_NAME, index + 1))
                )
            );
        }

        SwitchTo(_currPlayIdx);
        // Picks up each identifier whose name contains the prefix, in the order of the enum's
        // values, so a new one joins the cycle without a change here.
        _listDesc =
        [
            .. Enum.GetValues<FirstTextIdentifier>()
                .Where(id => id.ToString().Contains(FORMAT_LOADING_DESC))
                .Select(FirstText.GetFirstText),
        ];
        _lblLoadingDesc.Text = _listDesc[_currDescIdx];
    }

    public override void update(float elapsed_time)
    {
        if (_reserveNextVideoIdx is { } next)
        {
            _reserveNextVideoIdx = null;
            SwitchTo(next);
        }

        if (_listDesc.Length == 0 || !_currInterval.Ticks(elapsed_time, DESC_CHANGE_INTERVAL))
            return;

        _currDescIdx = (_currDescIdx + 1) % _listDesc.Length;
        _lblLoadingDesc.Text = _listDesc[_currDescIdx];
    }

    /// <summary>
    /// With three active tabs, index 2 is followed by 0. Max avoids a division by zero when no tab
    /// was counted.
    /// </summary>
    private void ReserveNextTab() => _reserveNextVideoIdx = (_currPlayIdx + 1) % Math.Max(_activeTabCount, 1);

    /// <summary>
    /// A tab that is already on has no change to report, so its handler is called directly. That is
    /// how a single active tab repeats its video.
    /// </summary>
    private void SwitchTo(int index)
    {
        if (_listTabButton[index].Value)
            OnTabChanged(index, isOn: true);
        else
            _listTabButton[index].Value = true;
    }

    /// <summary>
    /// Turning a tab off only changes its picture; its player is put away when _Play starts
    /// another.
    /// </summary>
    private void OnTabChanged(int index, bool isOn)
    {
        _listTabButton[index].GetComponent<Sprite>()?.SpriteName = isOn ? TAB_IMAGE_SELECT : TAB_IMAGE_DESELECT;
        if (isOn)
            _Play(index);
    }

    private void _Play(int idx)
    {
        if (idx != _currPlayIdx)
            PutAway(_currPlayIdx);
        _currPlayIdx = idx;

        var player = _listMoviePlayer[idx];
        player.Transform.LocalPosition = Vector3.Zero;
        player.SetShown(true);
        player.Play();
        player.SetPlayEndCallback(ReserveNextTab);
    }

    // It stays active for a frame, in which it goes back to its first picture.
    private void PutAway(int index)
    {
        var player = _listMoviePlayer[index];
        player.Rewind(pause: true);
        player.Transform.SetLocalPositionAddY(OutOfView);
        CallNextFrame(() =>
        {
            // If the tab was chosen again within that frame, _Play has already brought this player
            // back, and hiding it now would blank the running video.
            if (_currPlayIdx == index)
                return;

            player.Transform.LocalPosition = Vector3.Zero;
            player.SetShown(false);
        });
    }
}

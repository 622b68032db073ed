/*
 * Answers for rewarded videos without ever having one to show: PlayAd reports unloaded straight
 * away to the callback passed to it. The On handlers record the latest event in _log, and those
 * for a failed showing and a reward also tell the callback registered through SetAdResponCallback.
 */
using ZV.UI;

namespace ZV;

/// <summary>The rewarded videos. No advert network is behind it, so none is ever loaded.</summary>
public sealed class AdManager : SingletonMB<AdManager>
{
    private string _log = "";
    /// <summary>
    /// _loadAd sets this to false, and either load handler sets it to true again.
    /// </summary>
    private bool _loadRequestable = true;
    private Action<eAdResponState>? _adResponCallback;

    public void InitAd() { }

    public void LoadAd() { }

    public bool IsLoadedAd() => false;

    /// <summary>
    /// Runs the callback before returning and leaves the registered _adResponCallback alone.
    /// </summary>
    public void PlayAd(eAdType adType, Action<eAdResponState>? callback) => callback?.Invoke(eAdResponState.unloaded);

    public void SetAdResponCallback(Action<eAdResponState>? callback) => _adResponCallback = callback;

    public void ClearAdResponCallback() => _adResponCallback = null;

    /// <summary>The last thing that happened, once.</summary>
    public string GetLog() => Interlocked.Exchange(ref _log, "");

    // What an advert network would call.
    public void OnAdLoadedCallback() => (_log, _loadRequestable) = ("OnAdLoadedCallback 호출 : 광고 로드 실패", true);

    public void OnAdFailedToLoad(int error) => (_log, _loadRequestable) = ($"광고 로드 실패 error : {error}", true);

    public void OnAdOpening() => _log = "광고 OPEN";

    public void OnAdFailedToShow() => Report("광고 재생 실패", eAdResponState.play_fail);

    public void OnAdRewarded() => Report("광고 보상 지급 가능", eAdResponState.play_success);

    public void OnAdClosed()
    {
        _log = "광고 CLOSE";
        _loadAd();
        if (Ui?.IsWaitingNetworkResponse() == true)
            Prompts.EndWait();
    }

    /// <summary>
    /// Changes only the log and the flag. The text is chosen by the old flag, so it must come
    /// before the assignment: a second call with no load result in between logs that a request is
    /// already under way.
    /// </summary>
    private void _loadAd()
    {
        _log = _loadRequestable
            ? $"광고 로드 요청 _loadRequestable : {false}"
            : $"이미 광고가 요청중이거나 이미 광고가 불러와있다. _loadRequestable : {false} | IsLoadedAd : {IsLoadedAd()}";
        _loadRequestable = false;
    }

    private void Report(string log, eAdResponState outcome)
    {
        // Written before the callback runs, so a callback that calls GetLog reads this event.
        _log = log;
        _adResponCallback?.Invoke(outcome);
    }
}

/*
 * Works out which content has to be downloaded and starts the download. AssetBundleDownload
 * optionally refreshes the bundle addresses, then fetches the data version, then the bundle list;
 * each step starts the next from its callback, so the order lives in the callbacks. When the list
 * arrives, the state either finishes at once or checks storage and asks the player. Both outcomes
 * converge on _InitFirstResource followed by _AssetBundleDownloadComplete, and the second relies
 * on the result the first leaves in _hasFirstResources.
 */
using ZV.UI;
using static ZV.FirstText;
using First = ZV.FirstTextIdentifier;

namespace ZV;

public sealed partial class GameState_Prepare
{
    private const float PauseSeconds = 1;
    private const double StorageMargin = 1.85;
    private const int FirstResourceGroup = 1;

    private AssetBundleDownloader_Rel? _downLoader;
    private MessageBox? _mobileDataUsePopupBoxObj;

    /// <summary>
    /// Created on first use, so _downLoader stays null while bundles are switched off. update and
    /// the movie folder step in _AssetBundleDownloadComplete test for that null.
    /// </summary>
    private AssetBundleDownloader_Rel Downloader => _downLoader = _downLoader.OrNull() ?? CreateDownloader();

    private void AssetBundleDownload()
    {
        if (!Config.USE_ASSET_BUNDLE)
        {
            ShowFullProgress();
            // The full bar stays up for one second before the state finishes; no downloader is
            // created on this branch.
            CoroutineDelegate.Instance.startTimer(PauseSeconds, FinishWithoutDownload);
        }
        else if (AssetBundleDownloader.ExistBundleFrontAsset())
        {
            Downloader.Start_BundleAddressInfo_Download(
                _ => DownloadDataVersion(),
                _ => OfferRetry(AssetBundleDownload)
            );
        }
        else
        {
            DownloadDataVersion();
        }
    }

    private AssetBundleDownloader_Rel CreateDownloader()
    {
        var downloader = new SceneObject(nameof(AssetBundleDownloader)).AddComponent<AssetBundleDownloader_Rel>();
        downloader.OnActivatedMobileData = _OnActivatedMobileData;
        // The restart waits for the next frame, so it does not run inside the downloader's own
        // callback.
        downloader.OnStoppedAllThread = () => CoroutineDelegate.Instance.nextFrame(Main.Restart);
        return downloader;
    }

    // The design data's version is only shown, so a failure is no reason to stop.
    private void DownloadDataVersion() =>
        Downloader.Start_ZParamVersion_Download(DownloadBundleList, _ => DownloadBundleList());

    private void DownloadBundleList() =>
        Downloader.Start_BundleInfos_Download(_CallbackBundleInfoDownloadComplete, _ => OfferRetry(DownloadBundleList));

    /// <summary>
    /// The failed step is passed in as a delegate and runs again one second after the player
    /// confirms, so a retry resumes at that step and not at the start of the chain.
    /// </summary>
    private void OfferRetry(Action step) =>
        ShowBox(
            GetFirstText(First.T_INFORM),
            GetFirstText(First.T_COMMON_VERSION_CHECK_4),
            () => CoroutineDelegate.Instance.startTimer(PauseSeconds, step),
            takesBackKey: true
        );

    private void _CallbackBundleInfoDownloadComplete()
    {
        // An empty list means there is nothing to fetch, so the player is not asked and the first
        // resources are loaded here, since no group callback will do it.
        if (Downloader.DownloadFileList.Count == 0)
        {
            ShowFullProgress();
            FinishWithoutDownload();
            return;
        }

        // The margin covers downloaded and streamed bundles together: 100 MB of each needs 200 x
        // 1.85 = 370 MB free. On a shortage the check has already shown a box that quits, so
        // returning is enough.
        if (
            !_CheckFreeStorageSize(
                (long)((Downloader.DownloadTotalSize + Downloader.StreamBundleTotalSize) * StorageMargin)
            )
        )
            return;

        _ui_prepare?.ShowLoadingCircle(false);
        _ui_prepare?.ShowStepMessage(false, "");
        ShowBox(GetFirstText(First.T_DOWNLOAD_TITLE), DownloadQuestion(), StartDownload);
    }

    private string DownloadQuestion()
    {
        // With no bytes to download but streamed bundles to handle, a volume and Wi-Fi warning
        // would make no sense, so another text is used.
        if (Downloader is { DownloadTotalSize: 0, StreamBundleTotalSize: > 0 })
            return GetFirstText(First.T_STREAMING_BUNDLE_USE_IOS);

        // The size is raised to at least one byte, so a total of zero is not shown as an empty
        // download.
        var size = string.Format(
            GetFirstText(First.T_DOWNLOAD_VOLUME),
            AssetBundleDownloader.ConvertSizeToString(Math.Max(Downloader.DownloadTotalSize, 1))
        );
        var question = $"{GetFirstText(First.T_DOWNLOAD_DESC)}\n\n{size}\n\n{GetFirstText(First.T_DOWNLOAD_WIFI)}";
        return AssetBundleDownloader.LiveBundleToTest ? question + "\n-- Live Bundle Down Test --" : question;
    }

    private bool _CheckFreeStorageSize(long needStorageFreeSizeByte)
    {
        if (Device.FreeStorageBytes >= needStorageFreeSizeByte)
            return true;

        // The iOS text is used as it is, while the other one has a placeholder for the required
        // size.
        var text = OperatingSystem.IsIOS()
            ? GetFirstText(First.T_LIMIT_VOLUME_IOS_DESC)
            : string.Format(
                GetFirstText(First.T_LIMIT_VOLUME_ANDROID_DESC),
                AssetBundleDownloader.ConvertSizeToString(needStorageFreeSizeByte)
            );
        ShowBox(GetFirstText(First.T_INFORM), text, Application.Quit, takesBackKey: true);
        return false;
    }

    private void StartDownload()
    {
        _ui_prepare?.Init(PrepareUI.Mode.Video);
        Downloader.StartBundleFilesDownload(
            _CallbackBundleGroupDownloaded,
            _AssetBundleDownloadComplete,
            _AssetBundleDownloadFail
        );
        XRLLog.StartedBundleDownload();
    }

    private void _CallbackBundleGroupDownloaded(int downloadedBundleGroup)
    {
        // Group 1 carries what _InitFirstResource reads, so loading starts as soon as it arrives,
        // without waiting for the later groups. _AssetBundleDownloadComplete returns early unless
        // this has succeeded.
        if (downloadedBundleGroup == FirstResourceGroup)
            _InitFirstResource();
    }

    private void _AssetBundleDownloadFail(string failMsg)
    {
        _ui_prepare?.SetErrMsgLabel(failMsg);
        ShowBox(
            GetFirstText(First.T_DOWNLOAD_TITLE),
            GetFirstText(First.T_DOWNLOAD_FAIL),
            Application.Quit,
            takesBackKey: true
        );
    }

    private void _OnActivatedMobileData()
    {
        // The warning can be raised again while its box is still there; a second box is not
        // stacked on the first.
        if (_mobileDataUsePopupBoxObj != null)
            return;

        // The download is held before the question appears, so it waits for the answer: the first
        // button resumes it, the second stops it.
        Downloader.Hold();
        _mobileDataUsePopupBoxObj = ShowBox(
            GetFirstText(First.T_DOWNLOAD_TITLE),
            GetFirstText(First.T_DOWNLOAD_STOP_BY_MOBILE),
            Downloader.Resume,
            layout: PreBundleBox.YesNo
        );
        _mobileDataUsePopupBoxObj.setButtonInfo(
            MessageBox.ButtonType._2,
            GetFirstText(First.T_DOWNLOAD_CANCEL),
            Downloader.Stop
        );
    }

    private void ShowFullProgress()
    {
        _ui_prepare?.Init(PrepareUI.Mode.Noraml);
        // The rate is a fraction, so 1 is a full bar, while the two file figures are already
        // percentages.
        ShowProgress(1, 100, 100, 1, 1);
    }

    private void FinishWithoutDownload()
    {
        // Order matters: the completion step tests _hasFirstResources, which _InitFirstResource
        // sets.
        _InitFirstResource();
        _AssetBundleDownloadComplete();
    }
}

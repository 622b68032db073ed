namespace ZV.UI;

/// <summary>A dialogue between two pictures, over the world or a backdrop of its own.</summary>
public sealed class TalkBox_Portrait : TwoSidedDialogue, IBackShieldHelper
{
    /// <summary>Runs once, with the last line's id, when the chain has come to its end.</summary>
    public Action<_ID_Talk>? FinalTalkCloseCallback;

    private SceneObject _blackBG = null!;

    [Runtime]
    private SceneObject? _bgPrefab;

    protected override float Duration => Config.TalkBoxPortraitDuration;
    protected override float OpeningFade => 0.1f;
    protected override float ClosingFade => 0.1f;

    public UIBackShield.DisplayInfo GetDisplayInfo() => new() { Depth = Constants.DEPTH_TALKBOX_SHIELD };

    public override void Open(TalkInfo info)
    {
        // On this map the hero's second form appears, so its picture must be fresh.
        if (CurrentMapID == (int)_ID_Map.WM_ClassChange && TalkPortraits.StudioShot(TalkInfo.MyHeroUltra) != null)
            HeroPortraitStudio.Instance.shotSecond();
        ShowBackground(info.BgPrefabPath);
        base.Open(info);
    }

    public override void CloseImmediately()
    {
        _left.Unload();
        _right.Unload();
        base.CloseImmediately();
    }

    protected override void EndChain()
    {
        Close();
        OneShot.Run(ref FinalTalkCloseCallback, GetTalkID());
    }

    private void ShowBackground(string path)
    {
        _blackBG.SetActive(path != "");
        _bgPrefab.OrNull()?.DestroyNow();
        _bgPrefab = path == "" ? null : subContainer.LoadLayout(path);
        if (_bgPrefab is null && path != "")
            Logger.error("대화용 배경을 찾을수 없다, {0}", path);
    }
}

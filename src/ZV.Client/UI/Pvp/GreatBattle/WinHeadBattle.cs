namespace ZV.UI;

/// <summary>
/// The field of the great battle as the player's realm sees it, what the battle pays, and the way in.
/// </summary>
public sealed class WinHeadBattle()
    : BattleEntryWindow(
        ID,
        UpdateType.None,
        _ID_RVRReward.RVR_Reward_GreatBattle,
        OpenEventType.OET_GreatBattle,
        DesignMapType.MT_GreatBattle
    ),
        IWindow
{
    // The icons whose pictures look to one side, and are mirrored when the realms change sides.
    private static readonly int[] _turnedIcons = [0, 1, 2, 5, 6, 7];

    private SceneObject _scoreInfoButton = null!;
    private List<Sprite> _minimapIcons = [];
    private List<ItemSlot> _rewardSlot = [];
    private WigHeadBattleScoreInfoPopup _wigHeadBattleScoreInfoPopup = null!;

    public static WinID ID => WinID.HeadBattle;

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        ShowRewards(_rewardSlot);
        _refreshEXPReward();
        RefreshBtnState();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _scoreInfoButton.OnTap(_wigHeadBattleScoreInfoPopup.Open);
        if (Me.CurrentAlliance == AllianceType.Zivaradi)
            _SetMiniMapIcons();
        ShowBetaFlag(_ID_ContentsControll.ID_GreatBattle);
    }

    protected override void Search(Action searching) => Logic.HeadBattle.Req_MatchingGroup_Create(searching);

    private void _SetMiniMapIcons()
    {
        var half = _minimapIcons.Count / 2;
        foreach (var (ours, theirs) in _minimapIcons.Take(half).Zip(_minimapIcons.Skip(half)))
            (ours.SpriteName, theirs.SpriteName) = (theirs.SpriteName, ours.SpriteName);
        foreach (var index in _turnedIcons)
            _minimapIcons[index].Flip = Flip.Horizontal;
    }
}

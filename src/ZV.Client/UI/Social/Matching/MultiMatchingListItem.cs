namespace ZV.UI;

/// <summary>One queue: who has gathered, how long the player has waited, and the way out.</summary>
public sealed class MultiMatchingListItem() : RecordCell<MultiMatchingListCellData>(UpdateType.Update)
{
    private const string OneSide = "            {0}";
    private const string TwoSides = "{0}        {0}";
    private const string SearchingColor = "37A0E3";

    private Sprite _modeIcon = null!;
    private Label _modeTitle = null!;
    private Label _matchCount = null!;
    private Label _matchCurCount = null!;
    private Label _remainTime = null!;
    private SceneObject _cancelButton = null!;
    private SceneObject _normalMatchGroupGO = null!;
    private SceneObject _deathMatchGroupGO = null!;
    private DesignMapType _matchType;
    private float _old_time;
    private float _elapsed_time;

    public static Action<DesignMapType>? CancelButtonCallback { get; set; }

    private bool IsDungeon => _matchType is DesignMapType.MT_EliteDungeon or DesignMapType.MT_EventEliteDungeon;

    public override void update(float elapsed_time)
    {
        _elapsed_time += elapsed_time;
        if (MathF.Floor(_elapsed_time) != _old_time)
            ShowWait();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _cancelButton.OnTap(() => CancelButtonCallback?.Invoke(_matchType));
    }

    protected override void Draw(MultiMatchingListCellData cell)
    {
        var info = cell.MatchInfo;
        _matchType = info.MapType;
        _elapsed_time = (float)(Time.UtcNow - info.MatchingTime).TotalSeconds;
        ShowWait();
        _modeTitle.Text = Logic.MultiMatch.GetMatchingName(_matchType);
        _matchCurCount.Text = CountText(info);
        ShowSize(info.MatchMaxCount);
    }

    private string CountText(MultiMatchInfo info)
    {
        int a = Math.Min(info.UserCount_A, info.MatchMaxCount),
            b = Math.Min(info.UserCount_B, info.MatchMaxCount);
        if (IsDungeon)
            return $"{Realms.Own(a, b)}";

        return info.MatchState == MatchState.Group_RoomSearch
            ? T_MATCH_SEARCHING.Text().Tinted(SearchingColor)
            : $"{a}:{b}";
    }

    private void ShowSize(int perSide)
    {
        var isDeathmatch = _matchType is DesignMapType.MT_DeathMatch or DesignMapType.MT_DeathMatchAI;
        var isTeams =
            IsDungeon
            || _matchType
                is DesignMapType.MT_RVR
                    or DesignMapType.MT_Occupy
                    or DesignMapType.MT_Arena
                    or DesignMapType.MT_GreatBattle;
        _normalMatchGroupGO.SetActive(isTeams);
        _deathMatchGroupGO.SetActive(isDeathmatch);
        if (!isTeams && !isDeathmatch)
        {
            Logger.error("매칭리스트에 알수없는 않는 모드타입 추가, {0}", _matchType);
            return;
        }

        _modeIcon.SpriteName = IsDungeon ? "button_dungeon" : "icon_30";
        _matchCount.Text = string.Format(IsDungeon ? OneSide : TwoSides, perSide);
    }

    private void ShowWait()
    {
        _old_time = MathF.Floor(_elapsed_time);
        _remainTime.Text = Utility.GetRemainTime(Math.Max(_old_time, 0));
    }
}

/*
 * Lays out and colours the lines and icons of one name tag, while UnitOverlay.lateUpdate moves,
 * hides and scales it. Init must run first, since it binds the tag that the drawing and the depth
 * comparison rely on. Changes of text or icon end in _refreshPosition, which recentres the parts
 * and updates the rectangle that Covers compares. Colours are set in a separate round:
 * ResetColorFlag, AddColorFlag, then ApplyColofFlag. UnitLabelManager owns the tags and answers,
 * for _cameraCheck, whether another tag covers this one.
 */
namespace ZV.UI;

/// <summary>A unit's name tag: its guild, title and name, with up to two icons.</summary>
public sealed class UnitLabel : UnitOverlay
{
    private const int SLAYER_ICON_WIDTH_GAP = 28;
    private const int HeroDepth = 1;
    private const float ShortestCheckInterval = 0.1f;
    private const float LongestCheckInterval = 0.2f;

    private static readonly Color _enemy = new Color32(255, 80, 101, 255);
    private static readonly Color _leader = new Color32(255, 255, 0, 255);
    private static readonly Color _me = new Color32(165, 255, 189, 255);
    private static readonly Color _npc = new Color32(255, 195, 51, 255);
    private static readonly Color _party = new Color32(115, 161, 255, 255);
    private static readonly Color _comrade = new Color32(203, 120, 255, 255);
    private static readonly Color _title = new Color32(107, 231, 255, 255);

    private Grid _textGrid = null!;
    private Label _label_1 = null!;
    private Label _label_2 = null!;
    private Label _label_3 = null!;
    private SceneObject _iconRoot = null!;
    private Picture _iconTextureMain = null!;
    private Picture _iconTextureSub = null!;
    private List<SceneObject> _guildWarRank = [];
    private SceneObject _mvpGroup = null!;
    private Sprite _slayerSprite = null!;
    private Sprite _warBringerSprite = null!;
    /// <summary>
    /// In the tag's own coordinates, so moving or scaling the tag does not make it stale; Place
    /// converts it for comparison.
    /// </summary>
    private Rect _place;
    private ColorFlag _colorFlag;
    private bool _isMyHero;
    /// <summary>
    /// Independent of _activeTag: ShowLabel does not bring back a tag that the options have
    /// switched off.
    /// </summary>
    private bool _hideMode;
    private bool _activeTag = true;

    /// <summary>
    /// Each named kind is a separate bit, so one unit can carry several, such as Hero, Friendly and
    /// Party.
    /// </summary>
    [Flags]
    public enum ColorFlag
    {
        None = 0,
        Hero = 2,
        Npc = 4,
        Monster = 8,
        Me = 16,
        Friendly = 32,
        Enemy = 64,
        Neutral = 128,
        Party = 256,
        Party_Leader = 512,
        Guild = 1024,
        RVRLeader = 2048,
        None_PVP = 4096,
        All = int.MaxValue,
    }

    public int UnitIdx { get; private set; }

    public UnitRef Owner => UnitManager.Instance.getUnit(UnitIdx);

    protected override bool IsWanted =>
        _activeTag
        && !_hideMode
        && Manager.Instance.UnitLabelManager?.IsHideAll != true
        && WorldScreen.Main?.IsHidden != true;

    /// <summary>The player's own name counts as the nearest.</summary>
    private float Depth => _isMyHero ? 0 : _baseData!.Depth;

    private Rect Place => _place.Transformed(Transform.LocalToWorld);

    public void Init(int unitidx, int tagIdx)
    {
        (UnitIdx, _isMyHero) = (unitidx, unitidx == Me.CurrentUnitIdx);
        // A random interval spreads the ray casts of many tags over different frames.
        _cameraCheckInterval = Rng.Range(ShortestCheckInterval, LongestCheckInterval);
        _baseData = UnitTagManager.Instance.GetUnitTagBase(tagIdx);
        if (_isMyHero)
            Array.ForEach<Element>(
                [_label_1, _label_2, _label_3, _iconTextureMain, _iconTextureSub],
                part => part.Depth += HeroDepth
            );
    }

    /// <summary>
    /// The strict comparison keeps a tag from covering itself, and keeps two at equal depth from
    /// hiding each other. IsShown comes first because a tag is shown only after it has base data,
    /// which Depth needs.
    /// </summary>
    public bool Covers(UnitLabel other) => this.IsShown() && Depth < other.Depth && Place.Overlaps(other.Place);

    public void HideLabel() => _hideMode = true;

    public void ShowLabel() => _hideMode = false;

    public void ActiveTag(bool active) => _activeTag = active;

    public bool IsActivate() => this.IsShown();

    /// <summary>
    /// This is the ratio last drawn, so it can lag behind the tag's by up to 0.01, and it stands
    /// still while the tag is hidden.
    /// </summary>
    public float GetLabelDist() => _preDistRatio;

    public void UpdateLabel(LabelType type, string? contents)
    {
        var line = type switch
        {
            LabelType.Name => _label_1,
            LabelType.Guild => _label_2,
            LabelType.Title => _label_3,
            _ => null,
        };
        if (line is null)
        {
            Logger.error("알수 없는 라벨타입이다 - {0}", type);
            return;
        }
        line.Text =
            string.IsNullOrEmpty(contents) ? ""
            : type == LabelType.Guild ? $"<{contents}>"
            : contents;
        // An empty line is hidden and then takes no room in _refreshPosition.
        line.SetShown(line.Text != "");
        // Both sprites span the title: a title 100 wide gives 128.
        _slayerSprite.Width = _warBringerSprite.Width = (int)_label_3.PrintedSize.X + SLAYER_ICON_WIDTH_GAP;
        _refreshPosition();
    }

    public void UpdateGuildWarPointRankingPart(Shared.GuildSimpleData? guildSimpleData)
    {
        // No guild, or one with GIDX 0, is treated as a blank record, so that marks of an earlier
        // guild do not linger.
        var guild = guildSimpleData is { GIDX: not 0 } ? guildSimpleData : new();
        // Ranking 1 lights the mark at index 0; a ranking beyond the list lights none.
        foreach (var (i, mark) in _guildWarRank.Index())
            mark.SetActive(guild.WarRanking == i + 1);
        var mvp = (Shared.WarMvpType)guild.WarMvpType;
        _mvpGroup.SetActive(mvp is Shared.WarMvpType.Warbringer or Shared.WarMvpType.Slayer);
        _warBringerSprite.SetShown(mvp is Shared.WarMvpType.Warbringer or Shared.WarMvpType.SuperNewbie);
        _slayerSprite.SetShown(mvp == Shared.WarMvpType.Slayer);
    }

    public void UpdateMainIcon(string? name) => ShowIcon(_iconTextureMain, name);

    public void UpdateSubIcon(string? name, bool useOffset)
    {
        ShowIcon(_iconTextureSub, name);
        // With the offset the icon moves left by its own width; without it, it stays at its
        // parent's origin.
        _iconTextureSub.Transform.LocalPosition = new(useOffset ? -_iconTextureSub.Width : 0, 0, 0);
    }

    public void DisableMainIcon() => _iconTextureMain.Enabled = false;

    public void DisableSubIcon() => EnableLeaderIcon(false);

    public void EnableLeaderIcon(bool enable) => _iconTextureSub.Enabled = enable;

    public void AddColorFlag(ColorFlag flag) => _colorFlag |= flag;

    public void ResetColorFlag() => _colorFlag = ColorFlag.None;

    /// <summary>
    /// The first match wins, and enemy beats the rest. A friendly hero in both the player's party
    /// and guild gets the party colour on the name, while the guild line stays white and the title
    /// keeps its own colour.
    /// </summary>
    public void ApplyColofFlag()
    {
        var enemy = When(ColorFlag.Enemy, _enemy);
        var npc = When(ColorFlag.Npc, _npc);
        var peaceful = WhenFriend(ColorFlag.None_PVP, _comrade);
        _label_1.Color =
            enemy
            ?? When(ColorFlag.RVRLeader, _leader)
            ?? When(ColorFlag.Me, _me)
            ?? npc
            ?? WhenFriend(ColorFlag.Party | ColorFlag.Party_Leader, _party)
            ?? WhenFriend(ColorFlag.Guild, _comrade)
            ?? peaceful
            ?? Color.White;
        _label_2.Color = enemy ?? peaceful ?? Color.White;
        _label_3.Color = enemy ?? npc ?? peaceful ?? _title;

        // One matching bit is enough, so Party | Party_Leader covers members and leaders alike.
        Color? When(ColorFlag any, Color color) => (_colorFlag & any) != 0 ? color : null;

        // Party, guild and peace colours need the Friendly bit too; without it they fall through
        // to the next choice.
        Color? WhenFriend(ColorFlag any, Color color) =>
            _colorFlag.HasFlag(ColorFlag.Friendly) ? When(any, color) : null;
    }

    /// <summary>
    /// The player's own tag is exempt, so neither scenery nor another tag hides it. The ray goes
    /// first, and the search through the other tags is skipped if it hits.
    /// </summary>
    protected override bool _cameraCheck() =>
        !_isMyHero && (IsBehind(SceneryLayers) || Manager.Instance.UnitLabelManager?.IsCovered(this) == true);

    protected override void ShowDistance(float scale, float alpha)
    {
        Transform.LocalScale = new(scale);
        GetComponent<Element>()?.Alpha = _isMyHero ? 1 : alpha;
    }

    private void ShowIcon(Picture icon, string? name)
    {
        if (string.IsNullOrEmpty(name))
            icon.Enabled = false;
        else if (Hud.RequireIcon(name) is { } texture)
            (icon.Texture, icon.Enabled) = (texture, true);
        _refreshPosition();
    }

    // The lines stack upwards from the tag, and the icons sit left of the widest, halfway up.
    private void _refreshPosition()
    {
        Label[] shown = [.. new[] { _label_1, _label_2, _label_3 }.Where(line => line.IsShown())];
        // With no line shown the width falls back to 0, as Max would throw on an empty sequence.
        var size = new Vector2(
            shown.Select(line => line.PrintedSize.X).DefaultIfEmpty().Max(),
            shown.Length * _textGrid.CellHeight
        );
        var icon = _iconTextureMain.Enabled ? _iconTextureMain.Width : 0;
        _place = new(-size.X / 2 - icon, 0, size.X + icon, size.Y);
        _iconRoot.Transform.LocalPosition = new(
            -(size.X + _iconTextureMain.Width) / 2,
            _textGrid.Transform.LocalPosition.Y + size.Y / 2,
            0
        );
        _textGrid.Reposition();
    }
}

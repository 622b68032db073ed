/*
 * Draws one companion from values pushed in by the list that owns it. SetHP and ChangeState store
 * the health, and update passes it to the bar animation, so the bar follows without further calls.
 * ChangeState decides tint, greyness, state icon and warning edge together.
 */
namespace ZV.UI;

/// <summary>A companion's face, level, name, health and state.</summary>
public sealed class PartyMemberPortrait() : ManagedBehaviour(UpdateType.Update)
{
    internal const string Layout = "Component/UIPrefab_PartyMemberPortrait";

    private const string STATE_ICON_DIE = "icon_party_1";
    private const string STATE_ICON_STANDBY = "icon_party_2";
    private const string STATE_ICON_DUNGEON = "icon_party_3";

    private readonly SpriteHPAnimation _hpAnimation = new();
    private Picture _texHeroFace = null!;
    private Label _labelHeroLevel = null!;
    private Label _labelHeroName = null!;
    private Sprite _spriteLeaderTag = null!;
    private Sprite _spriteState = null!;
    private SceneObject _objEdge = null!;
    /// <summary>
    /// This and the other nullable parts may be absent from a layout; the code that uses them
    /// allows for null.
    /// </summary>
    private Sprite? _hpProgressBar = null;
    private Sprite? _hpProgressBar_Ani = null;
    private SceneObject? _btnHeroMenu = null;
    private SceneObject? _objRevive = null;
    private Action<long>? _actionTouchMember;
    /// <summary>
    /// Tint of the face in the Die state; a change takes effect at the next ChangeState.
    /// </summary>
    private Color _dieColor = Color.Red;
    private long _currHP;
    private long _maxHP;

    public enum State
    {
        SameChannel,
        NotSameChannel,
        StandBy,
        Die,
        Dungeon,
        HPWarning,
    }

    public long HeroIdx { get; private set; }

    public void SetHeroInfo(long heroIdx, _ID_Hero zparamID, int heroLevel, string name, int secondClassID)
    {
        HeroIdx = heroIdx;
        SetPortrait(zparamID, secondClassID);
        // A correction row for the current map overrides the hero's own level: with a row of level
        // 60, a hero of level 45 is shown as 60. Without a row the given level stands.
        SetLevel(
            Design
                .GetAllData_LevelCorrectionPerMode()
                .Values.FirstOrDefault(row => row.TargetMapID == CurrentMapID)
                ?.Level
                ?? heroLevel
        );
        SetHeroName(name);
        // The portrait may have belonged to another hero, so the animation must not carry on from
        // the old health.
        _hpAnimation.Reset();
    }

    public void SetPortrait(_ID_Hero zparamID, int secondClassID) =>
        _texHeroFace.ShowPortrait((int)zparamID, secondClassID);

    public void SetHeroName(string name) => _labelHeroName.Text = name;

    public string GetHeroName() => _labelHeroName.Text;

    public void SetLevel(int level) => _labelHeroLevel.Text = $"{level}";

    public void SetLeader(bool isLeader) => _spriteLeaderTag.Enabled = isLeader;

    public void SetTouchCallback(Action<long>? callback) => _actionTouchMember = callback;

    public void SetPortraitDieColor(Color color) => _dieColor = color;

    public void SetHP(long currentHP, long maxHP, bool init = false)
    {
        (_currHP, _maxHP) = (currentHP, maxHP);
        _hpAnimation.InitHP(_hpProgressBar, _hpProgressBar_Ani, currentHP, maxHP);
    }

    public void ChangeState(State state)
    {
        // An undefined number would otherwise fall into the default case below and look like a
        // healthy member.
        if (!Enum.IsDefined(state))
            return;

        var (tint, icon) = state switch
        {
            State.StandBy => (Color.Red, STATE_ICON_STANDBY),
            State.Die => (_dieColor, STATE_ICON_DIE),
            State.Dungeon => (Color.White, STATE_ICON_DUNGEON),
            _ => (Color.White, null),
        };
        (_texHeroFace.Color, _texHeroFace.Gray) = (tint, state is State.NotSameChannel or State.Dungeon);
        _spriteState.SetShown(icon is not null);
        // A state without an icon keeps the old sprite name, as the sprite is hidden anyway and
        // the name is never set to null.
        _spriteState.SpriteName = icon ?? _spriteState.SpriteName;
        _objEdge.SetActive(state == State.HPWarning);
        // Lets update bring the bar down to empty. The maximum is kept, and a later SetHP puts
        // real health back.
        if (state is State.StandBy or State.Die)
            _currHP = 0;
    }

    public void ActiveReviveObject(bool active)
    {
        _objRevive?.SetActive(active);
        // The tween is restarted each time the object is activated, so its fade begins anew.
        if (active)
            _objRevive?.GetComponentInChildren<AlphaTween>()?.Restart();
    }

    public override void update(float elapsed_time) => _hpAnimation.UpdateHP(_currHP, _maxHP);

    /// <summary>
    /// Callback and hero index are read at the tap, so both can be set or replaced after creation.
    /// </summary>
    protected override void OnCreate() => _btnHeroMenu?.OnTap(() => _actionTouchMember?.Invoke(HeroIdx), offset: false);
}

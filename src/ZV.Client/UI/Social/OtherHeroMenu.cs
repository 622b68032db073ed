namespace ZV.UI;

/// <summary>The pop-up menu of what can be done with a hero, the player's own or another.</summary>
public sealed partial class OtherHeroMenu() : OneTimePopup(UpdateType.Update)
{
    private const int BUTTON_WIDTH = 216;
    private const int BUTTON_HEIGHT = 62;
    private const int DIVIDER_HEIGHT = 50;
    private const int WINDOWFRAME_DIVIDER_HEIGHT = 38;
    private const int WINDOWFRAME_HIGHT_BASIC = 122;

    private Sprite _sprite_windowFrame = null!;
    private Label _label_name = null!;
    private Transform _menu = null!;
    private Transform _pivot = null!;
    private Transform _buttonParent = null!;
    private SceneObject _buttonTemplate = null!;
    private SceneObject _dividerTemplate = null!;
    private SceneObject _back = null!;

    [Runtime]
    private readonly List<SceneObject> _elementList = [];
    private Vector2 _nextPlace;
    private long _heroIdx;
    private string _heroName = "";
    private Action? _touchFailCallback;
    private bool _blockRefresh;
    private Pivot _current_pivot;

    /// <summary>Which point of the menu lies at its position.</summary>
    public enum Pivot
    {
        Center,
        LeftUp,
        LeftDown,
        RightUp,
        RightDown,
    }

    public bool IsMyAlly { get; set; }

    public long GetMenuHeroIdx() => _heroIdx;

    public void SetMenu(long hero_idx, string hero_name)
    {
        (_heroIdx, _heroName) = (hero_idx, hero_name);
        _label_name.Text = hero_name;
        _label_name.Tint = IsMyAlly ? Formats.Ally : Formats.Rival;
        StopListening();
        Logic.Guild.GuildMemberRefreshCallback += Refresh;
        Logic.Party.MemberRefreshCallback += Refresh;
        Logic.Guild.ResultCallback = OnGuildResult;

        _elementList.ForEach(element => element.Destroy());
        _elementList.Clear();
        _nextPlace = Vector2.Zero;
        _sprite_windowFrame.Height = WINDOWFRAME_HIGHT_BASIC;
        if (IsMyHero(hero_idx))
            AddOwnButtons();
        else
            AddOtherHeroButtons();
    }

    public void ChangePivot(Pivot pivot)
    {
        _current_pivot = pivot;
        var (half, height) = ((int)_sprite_windowFrame.Width / 2, (int)_sprite_windowFrame.Height);
        _pivot.LocalPosition = pivot switch
        {
            Pivot.LeftUp => new(half, 0, 0),
            Pivot.LeftDown => new(half, height, 0),
            Pivot.RightUp => new(-half, 0, 0),
            Pivot.RightDown => new(-half, height, 0),
            _ => new(0, height / 2, 0),
        };
    }

    public void SetPosition(Vector3 worldPos) => _menu.Position = worldPos;

    public void Refresh()
    {
        SetMenu(_heroIdx, _heroName);
        ChangePivot(_current_pivot);
    }

    public override void Close()
    {
        StopListening();
        base.Close();
    }

    public override void update(float elapsed_time)
    {
        if (_blockRefresh && !Me.FriendContainer.IsBlockCoolTime(_heroIdx))
            Refresh();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _back.OnTap(Close, offset: false, sound: false);
    }

    protected override void OnDestroy()
    {
        StopListening();
        base.OnDestroy();
    }

    // The next menu may have taken over the result before this one is destroyed.
    private void StopListening()
    {
        Logic.Guild.GuildMemberRefreshCallback -= Refresh;
        Logic.Party.MemberRefreshCallback -= Refresh;
        Logic.Guild.ResultCallback -= OnGuildResult;
    }

    private void OnGuildResult(bool ok)
    {
        if (ok)
            Close();
        else
            _touchFailCallback?.Invoke();
        _touchFailCallback = null;
    }

    /// <param name="why">What a touch on the grey button says.</param>
    private void AddButton(ButtonType type, bool isEnable = true, _ID_TextTable why = T_REFUSED_NOT_HERE)
    {
        var info = InfoOf(type);
        var button = AddElement(_buttonTemplate, $"Button_{type}", info.name);
        button.Part<Sprite>("icon").SpriteName = info.icon;
        button.OnTap(() =>
        {
            _touchFailCallback = () =>
            {
                if (button != null)
                    button.SetUsable(false, why: T_REFUSED_WAIT);
            };
            info.touchEvent();
            if (info.closes)
                Close();
        });
        button.SetUsable(isEnable, why: why);

        if (_nextPlace is { X: 0, Y: < 0 })
            _sprite_windowFrame.Height += BUTTON_HEIGHT;
        _nextPlace = _nextPlace.X == 0 ? new(BUTTON_WIDTH, _nextPlace.Y) : new(0, _nextPlace.Y - BUTTON_HEIGHT);
    }

    private void AddDivider(_ID_TextTable text)
    {
        _nextPlace = new(0, _elementList[^1].Transform.LocalPosition.Y - DIVIDER_HEIGHT);
        AddElement(_dividerTemplate, $"Divider_{text.Text()}", text);
        _sprite_windowFrame.Height += WINDOWFRAME_DIVIDER_HEIGHT;
        _nextPlace.Y -= DIVIDER_HEIGHT;
    }

    private SceneObject AddElement(SceneObject template, string name, _ID_TextTable text)
    {
        var element = template.CopyUnder(_buttonParent);
        element.Name = name;
        element.Transform.LocalPosition = new(_nextPlace, 0);
        element.Part<Label>("label").Text = text.Text();
        _elementList.Add(element);
        return element;
    }
}

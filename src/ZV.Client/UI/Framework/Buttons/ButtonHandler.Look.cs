namespace ZV.UI;

// The button's sound, its sinking and its greys.
public partial class ButtonHandler
{
    public const string DEFAULT_SOUND_NAME = "SndUI_Main_Click";
    private const string ChosenTab = "FF8C80FF";
    private const string OtherTab = "797065FF";

    /// <summary>The volume of the default click.</summary>
    public static float _soundVolume = 1;

    public string soundName = "";
    public Color DisableColor = Color.Gray;

    private static readonly Dictionary<string, AudioClip?> _audio_clip_table = [];

    private bool _isEnabled = true;
    private bool _useSound = true;
    private bool _useOffset = true;
    private bool _isDisableColor;
    private Graying? _graying;
    private string? _refusal;

    [Runtime]
    private Element[] _exceptionUIWidgets = [];

    [Runtime]
    private Sprite? _spriteActiveDeco;
    private Action<bool>? _toggleOnChange;
    private bool _isTab;

    public bool IsEnabled
    {
        get => _isEnabled;
        set
        {
            Enabled = _isEnabled = value;
            if (GetComponent<TouchBox>() is { } box)
                box.Enabled = value;
            else
                Logger.error("버튼에서 콜라이더를 찾을 수 없다 : {0}", Name);
        }
    }

    public bool IsDisableColor
    {
        get => _isDisableColor;
        set
        {
            _isDisableColor = value;
            (_graying ??= new(SceneObject, includeInactive: true)).Apply(
                value ? DisableColor : null,
                _exceptionUIWidgets
            );
        }
    }

    public bool UseSound
    {
        get => _useSound;
        set
        {
            if (!ResourceManager.Exists)
                return;

            _useSound = value;
            if (value && soundName is "" or DEFAULT_SOUND_NAME)
                PrepareDefaultSound();
            else
                GetComponent<PlaySound>().DestroyNow();
        }
    }

    public bool UseOffset
    {
        get => _useOffset;
        set
        {
            _useOffset = value;
            if (value)
                this.GetOrAddComponent<PressOffset>();
            else
                GetComponent<PressOffset>().DestroyNow();
        }
    }

    /// <summary>The text of the first active label on the button.</summary>
    public string Label
    {
        get => GetComponentInChildren<Label>()?.Text ?? "";
        set => GetComponentInChildren<Label>()?.Text = value;
    }

    public static void Volume(float volume) => _soundVolume = volume;

    /// <summary>Colours a tab that has no toggle.</summary>
    public static void TabChanged(bool isSelected, SceneObject destTabObj)
    {
        Utility.findChildComponent<Label>(destTabObj, "LabelButton", true)?.Tint = isSelected ? ChosenTab : OtherTab;
        var plate = Utility.findChildComponent<Sprite>(destTabObj, "Sprite", true);
        plate?.SpriteName = isSelected ? "button_tap_04" : "button_tap_03";
        plate?.Color = Color.White;
    }

    /// <summary>Switches the button on, or off and grey.</summary>
    /// <param name="face">
    /// The usable button's plate, one of <see cref="ButtonFace"/>, which changes to the grey one. Without it, the
    /// button is dimmed as it is.
    /// </param>
    /// <param name="explains">Lets the grey button be pressed, for a hook that says itself what is missing.</param>
    /// <param name="why">What a touch on the grey button says.</param>
    public void SetUsable(bool usable, string? face = null, bool explains = false, Refusal why = default)
    {
        IsEnabled = usable || explains;
        _refusal = IsEnabled ? null : why.Text;
        if (_refusal is not null)
            Enabled = GetComponent<TouchBox>()!.Enabled = true;
        // A switch on the same object would turn at the touch that is refused.
        GetComponent<Toggle>()?.Enabled = IsEnabled;
        if (face is null)
        {
            IsDisableColor = !usable;
            return;
        }

        Utility.SetColorAtButtonSpriteAndLabel(SceneObject, usable, true, face, ButtonFace.Grayed);
        if (usable && face is not (ButtonFace.Accent or ButtonFace.Plain))
            GetComponentInChildren<Label>()?.Color = Color.White;
    }

    /// <summary>These keep their colour when the button is greyed.</summary>
    public void SetExceptionWidget(params Element[] widgets) => _exceptionUIWidgets = widgets;

    /// <summary>Takes the present colours as those of the enabled button.</summary>
    public void SetupUIWidget() => _graying = new(SceneObject, includeInactive: true);

    /// <summary>Makes the button's present place the one that it rests at.</summary>
    public void OffsetReposition()
    {
        if (GetComponent<PressOffset>() is not { } offset)
            return;

        offset.DestroyNow();
        SceneObject.AddComponent<PressOffset>();
    }

    public void UseTab(
        Action<bool>? callbackOnChange = null,
        string selectedImageName = "SpriteDecoActive",
        string tabLabel = "LabelButton"
    )
    {
        if (_isTab)
            return;

        (_isTab, _toggleOnChange) = (true, callbackOnChange);
        _spriteActiveDeco = Utility.findChildComponent<Sprite>(SceneObject, selectedImageName, true);
        GetComponent<Toggle>()?.Changed += OnTabChanged;
    }

    /// <summary>Shows the tab as on or off without telling anyone.</summary>
    public void SetActiveDecoState(bool state)
    {
        if (GetComponent<Toggle>() is not { } toggle)
            return;

        toggle.Set(state, notify: false);
        _spriteActiveDeco?.Enabled = state;
    }

    private void OnTabChanged(bool isOn)
    {
        _spriteActiveDeco?.Enabled = isOn;
        _toggleOnChange?.Invoke(isOn);
    }

    private void PrepareDefaultSound()
    {
        soundName = DEFAULT_SOUND_NAME;
        var isKnown = _audio_clip_table.TryGetValue(soundName, out var clip);
        if (clip == null)
            clip = _audio_clip_table[soundName] = ResourceManager.Instance.GetAudioClip(soundName);

        if (clip != null)
        {
            var player = this.GetOrAddComponent<PlaySound>();
            (player.Clip, player.PlaysOnClick) = (clip, false);
        }
        else if (!isKnown)
        {
            Logger.warn("찾을 수 없는 버튼사운드 리소스입니다 : {0}", soundName);
        }
    }

    private void PlayClickSound()
    {
        if (!_useSound || soundName == "")
            return;

        if (soundName != DEFAULT_SOUND_NAME)
        {
            SoundHelper.startSound(soundName, Transform.Position, ignoreCalmDown: false);
        }
        else if (GetComponent<PlaySound>() is { } player)
        {
            player.Volume = _soundVolume;
            player.Play();
        }
    }
}

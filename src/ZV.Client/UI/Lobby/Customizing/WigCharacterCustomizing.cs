/*
 * Runs the appearance editor for a new hero, a changed hero or a reservation. Init sets the mode
 * and the look, StartOver builds the first page, and OnCreate has by then tied the menus and
 * buttons to their handlers. A changed value comes from the sub menu through _OnChangeValue and
 * goes out through a static callback, while resetting or restoring applies a whole look to
 * _customizing directly. InitPresetDNADesc is the baseline that decides Dirty, and Dirty in turn
 * drives automatic saving, the reset question and whether leaving keeps the look.
 */
using Mode = ZV.GameState_Character.CustomizingMode;

namespace ZV.UI;

/// <summary>The appearance editor. It changes nothing itself: every change goes to the lobby state.</summary>
public sealed partial class WigCharacterCustomizing() : Widget(UpdateType.Update)
{
    /// <summary>The outfit number of the class's plain clothes.</summary>
    public const int PlainClothes = -1;

    private const string SwitchedOff = "button";
    /// <summary>
    /// Matches no cell of a preset picker, so no preset appears chosen.
    /// </summary>
    private const int NoPreset = -1;
    private const int FirstMenu = (int)_ID_CustomizingMenuInfo.Menu_Preset;

    private WigCustomizingMainMenu _wigCustomizingMainMenu = null!;
    private WigCustomizingSubMenu _wigCustomizingSubMenu = null!;
    private SceneObject _btnBack = null!;
    private SceneObject _btnAction = null!;
    private SceneObject _btnInit = null!;
    private SceneObject _btnLook = null!;
    private SceneObject _btnPose = null!;
    private List<SceneObject> _listBtnEquipment = [];

    private Customizing _customizing = new();
    private int _currMenuID = FirstMenu;
    private bool _bLook = true;
    private bool _bPose;
    /// <summary>
    /// Index of the lit equipment button, or PlainClothes, which equals no index and leaves them
    /// all unlit.
    /// </summary>
    private int _outfit = PlainClothes;

    /// <summary>The look that a hero being changed came with.</summary>
    private DNADescription? _changeInitDNADescription;

    public static Action<string>? OnClickCreateHeroCallback { get; set; }
    public static Action? OnChangeShapeCallback { get; set; }
    public static CustomizingChange? OnChangeCharaterCustomizing { get; set; }
    public static Action? OnClickBackCallback { get; set; }
    public static Action<bool>? OnClickLookCallback { get; set; }
    public static Action<bool>? OnClickPoseCallback { get; set; }
    public static Action<int>? OnClickEquipmentCallback { get; set; }

    /// <summary>Counted from 1; -1 when the look comes from no preset.</summary>
    public static int CurrentFacePresetIndex { get; private set; } = 1;
    public static int CurrentBodyPresetIndex { get; private set; } = 1;

    /// <summary>What changes are measured against.</summary>
    public static DNADescription InitPresetDNADesc { get; private set; } = new();

    /// <summary>False while the screen opens or resets.</summary>
    public static bool InitializeDone { get; private set; }
    /// <summary>
    /// True while there is work worth keeping. A hero being changed starts with it set; after that,
    /// each change other than a preset works it out again from the baseline.
    /// </summary>
    public static bool Dirty { get; private set; }
    public static Mode CurrMode { get; private set; }

    /// <summary>
    /// Call this each time the screen opens. The order matters: StartOver needs the mode's initial
    /// look and clears Dirty, and a stored look may only be offered once the first page stands.
    /// </summary>
    public void Init(Mode mode, Customizing customizing)
    {
        this.SetShown(true);
        (CurrMode, _customizing) = (mode, customizing);
        _changeInitDNADescription = mode == Mode.Change ? new(customizing.GetDNADescription()) : null;
        (_bLook, _bPose, _outfit, _currSaveElapsedTime) = (true, false, PlainClothes, 0);
        _btnAction.SetCaption(
            mode switch
            {
                Mode.Create => T_LOBBY_CHARACTER_CREATE,
                Mode.Change => T_LOBBY_CUSTOMIZING_CHOICE,
                _ => T_LOBBY_CUSTOMIZING_BUTTON_4,
            }
        );

        ShowEditor(true);
        StartOver();
        // Set after StartOver, which clears it.
        Dirty = mode == Mode.Change;
        _InitBottomButton();
        OfferStoredLooks();
    }

    /// <summary>
    /// Only hides the screen and releases the escape key; saving or deleting the temporary look is
    /// up to GoBack.
    /// </summary>
    public void Leave()
    {
        CharacterSelectUI.OnTouchEscapeKey = null;
        this.SetShown(false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _wigCustomizingMainMenu.OnClickMenu = _OnClickMenu;
        _wigCustomizingSubMenu.OnChangeValue = _OnChangeValue;
        _wigCustomizingSubMenu.OnClickPresetItem = _OnClickPresetItem;
        BindSummary();

        _btnBack.OnTap(AskToGoBack);
        _btnAction.OnTap(Finish);
        _btnInit.OnTap(AskToReset);
        _btnPreReserve.OnTap(() => Offer(PreReserveKey));
        _btnLook.OnTap(() => Toggle(() => _bLook = !_bLook));
        _btnPose.OnTap(() => Toggle(SwitchPose));
        // The position in the list is the outfit number that SwitchOutfit reports, so the order of
        // the buttons matters.
        foreach (var (index, button) in _listBtnEquipment.Index())
            button.OnTap(() => Toggle(() => SwitchOutfit(index)));
    }

    private static void Ask(_ID_TextTable title, _ID_TextTable question, Action confirmed, Action? declined = null) =>
        Prompts.Ask(title, question, confirmed, declined, no: T_COMMON_CANCEL);

    /// <summary>Takes the preset's half of the look as the baseline: face and make-up, or body.</summary>
    private static void _ApplyInitDNADescription(int presetPicker, int index)
    {
        // The index is recorded even when no preset is found for it; the baseline then stays as it
        // was.
        var isFace = presetPicker == CustomizingControls.FacePresets;
        if (isFace)
            CurrentFacePresetIndex = index;
        else
            CurrentBodyPresetIndex = index;
        if (CustomizingDNAValueConverter.GetDNADescription(presetPicker, index) is not { } preset)
            return;

        // The body values are copied from the second look into the first. For a face preset, the
        // preset takes over the baseline's body and becomes the baseline; for a body preset, the
        // old baseline keeps its face and make-up and receives the new body.
        var (face, body) = isFace ? (preset, InitPresetDNADesc) : (InitPresetDNADesc, preset);
        foreach (var type in DNATypes.Body)
            face.SetEachDNA(type, body.GetEachDNA(type));
        InitPresetDNADesc = face;
    }

    private bool FaceDiffers()
    {
        // Compares against the baseline, not against the look the screen opened with. Colours are
        // compared as Color32, so a difference too small for a byte channel does not count.
        var (look, baseline) = (_customizing.GetDNADescription(), InitPresetDNADesc);
        return DNATypes.Face.Any(type => look.GetEachDNA(type) != baseline.GetEachDNA(type))
            || DNATypes.Indexes.Any(type => look.GetMakeUpDNAIndex(type) != baseline.GetMakeUpDNAIndex(type))
            || DNATypes.Colors.Any(type =>
                (Color32)look.GetMakeUpColor(type) != (Color32)baseline.GetMakeUpColor(type)
            );
    }

    private bool BodyDiffers() =>
        DNATypes.Body.Any(type => _customizing.GetEachDNA(type) != InitPresetDNADesc.GetEachDNA(type));

    // The preset page, built in this state, applies the first presets to a new hero.
    private void StartOver()
    {
        (InitializeDone, Dirty) = (false, false);
        // A new hero starts on preset 1 for face and body; a hero being changed has its own look,
        // which belongs to no preset.
        CurrentFacePresetIndex = CurrentBodyPresetIndex = _changeInitDNADescription is null ? 1 : NoPreset;
        InitPresetDNADesc = new(_changeInitDNADescription ?? DNADescription.Create());
        _currMenuID = FirstMenu;
        _wigCustomizingMainMenu.SelectMenu(FirstMenu);
        // SelectMenu does not raise OnClickMenu, so the page has to be built here.
        _wigCustomizingSubMenu.Init(FirstMenu, _customizing);
        InitializeDone = true;
    }

    private void SwitchPose()
    {
        _bPose = !_bPose;
        OnClickPoseCallback?.Invoke(_bPose);
    }

    private void SwitchOutfit(int index)
    {
        // Tapping the lit button takes the outfit off again: from plain clothes, tapping button 1
        // gives 1, and tapping it once more gives -1.
        _outfit = _outfit == index ? PlainClothes : index;
        OnClickEquipmentCallback?.Invoke(_outfit);
    }

    private void Toggle(Action change)
    {
        change();
        _InitBottomButton();
    }

    /// <summary>
    /// Repaints the buttons from the fields. It also reports the look switch each time, so that
    /// listener hears of it on opening and after a pose or outfit change too.
    /// </summary>
    private void _InitBottomButton()
    {
        Light(_btnLook, _bLook);
        Light(_btnPose, _bPose);
        foreach (var (index, button) in _listBtnEquipment.Index())
            Light(button, index == _outfit);
        OnClickLookCallback?.Invoke(_bLook);

        static void Light(SceneObject button, bool isOn) =>
            button.GetComponent<Sprite>()?.SpriteName = isOn ? ButtonFace.Blue : SwitchedOff;
    }

    private void _OnClickMenu(int menuID)
    {
        _currMenuID = menuID;
        _wigCustomizingSubMenu.Init(menuID, _customizing);
        // Saves at once on a page change instead of waiting for the timer.
        _SaveCustomizngDataToPlayerPrefs(TempKey);
    }

    private void _OnChangeValue(int widgetID, Enum? dna, float value)
    {
        var isPreset = CustomizingControls.IsPresetPicker(widgetID);
        // The baseline moves first, so a listener of the callback already finds the preset's
        // values in it.
        if (isPreset)
            _ApplyInitDNADescription(widgetID, (int)value);
        OnChangeCharaterCustomizing?.Invoke(widgetID, dna, value);
        // Measured again in full, so moving a slider back to its baseline value clears the flag. A
        // preset leaves the flag alone, because it moved the baseline as well.
        if (!isPreset)
            Dirty = FaceDiffers() || BodyDiffers();
    }

    private void _OnClickPresetItem(int widgetID, Action callback)
    {
        // Asks only if the half that this preset replaces was edited: changed body values do not
        // hold up a face preset. Declining leaves the look untouched.
        if (widgetID == CustomizingControls.FacePresets ? FaceDiffers() : BodyDiffers())
            Prompts.Ask(T_MB_TITLE_NOTICE, T_MB_PRESET_RESET_NOTICE, callback);
        else
            callback();
    }

    private void AskToReset()
    {
        var isChange = CurrMode == Mode.Change;
        // Picking a preset does not set Dirty, so for a hero being changed the preset numbers tell
        // as well: face preset 2 alone gives (2, -1), which differs from (-1, -1) and allows a
        // reset.
        if (!Dirty && !(isChange && (CurrentFacePresetIndex, CurrentBodyPresetIndex) != (NoPreset, NoPreset)))
        {
            Prompts.Notice(T_REFUSED_NOTHING_CHANGED);
            return;
        }

        Prompts.Ask(
            T_MB_TITLE_NOTICE,
            isChange ? T_MB_RESET_CUSTERMIZING : T_MB_CUSTOMIZING_RESET,
            () =>
            {
                // The look goes back before StartOver, which builds the page from it.
                _customizing.ApplyDNADescription(
                    new DNADescription(_changeInitDNADescription ?? DNADescription.Create())
                );
                StartOver();
            }
        );
    }

    private void AskToGoBack()
    {
        var (title, question) =
            CurrMode == Mode.Change
                ? (T_COSTUME_POPUP_NOTICE, T_ITEM_CUSTOMTICKET_POPUP_CHOICE_CANCEL)
                : (T_MB_TITLE_NOTICE, T_MB_CUSTOMIZING_MOVEBACK);
        Ask(title, question, () => GoBack(keepsLook: Dirty));
    }

    private void GoBack(bool keepsLook)
    {
        // The listener is called last, when the screen is hidden and the temporary look is already
        // saved or deleted.
        Leave();
        if (keepsLook)
            _SaveCustomizngDataToPlayerPrefs(TempKey);
        else
            RemoveTempCustomingData();
        OnClickBackCallback?.Invoke();
    }

    /// <summary>
    /// Creating and changing only pass the confirmed choice to a callback; the screen stays open
    /// and the temporary look stays stored until something else ends them. A reservation goes on to
    /// the summary.
    /// </summary>
    private void Finish()
    {
        if (CurrMode == Mode.Create)
            CharacterSelectUI.AskForName(
                T_MB_CHARACTER_CREATE_TITLE,
                T_MB_CHARACTER_CREATE_DESC,
                T_MB_CHARACTER_CREATE_DEFALUT_TEXT,
                name => OnClickCreateHeroCallback?.Invoke(name)
            );
        else if (CurrMode == Mode.Change)
            Ask(T_COSTUME_POPUP_NOTICE, T_ITEM_CUSTOMTICKET_POPUP_CHOICE_NOTICE, () => OnChangeShapeCallback?.Invoke());
        else
            ShowSummary();
    }
}

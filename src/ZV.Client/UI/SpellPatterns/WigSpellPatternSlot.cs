using Shared;

namespace ZV.UI;

/// <summary>One place of a spell pattern: its stone, or the level at which it opens.</summary>
public sealed class WigSpellPatternSlot : Behaviour
{
    private const string LockedColor = Formats.Lacking;
    private const int BoastedGrade = 8;
    private const int RegrettedGrade = 7;

    private SceneObject _iconBackLocked = null!;
    private Picture _iconTexture = null!;
    private Picture _gradeTexture = null!;
    private SceneObject _lockTexture = null!;
    private Label _nameLabel = null!;
    private Label _descLabel = null!;
    private Action<int>? _onTouchCallback;
    private SpellPatternStone? _patternData;
    private int _page;
    private InterfaceEffect? _gradeFXGO;
    private InterfaceEffect? _changeFXGO;

    public int Handle { get; private set; }

    public void Setup(
        int page,
        int handle,
        Action<int>? onTouch,
        SpellPatternStone? stone,
        bool isOpen,
        int levelRow,
        bool isChange,
        int pinsBefore
    )
    {
        Clear();
        (_page, Handle, _onTouchCallback) = (page, handle, onTouch);
        if (!isOpen)
            ShowClosed(levelRow);
        if (stone is null || Design.GetData_SpellPattern(stone.ZParamID) is not { } row)
            return;

        _patternData = stone;
        if (isChange && !stone.IsLock)
        {
            CallLater(Config.SpellPatternFXGap * (stone.Index - pinsBefore), () => Reveal(stone, row));
            return;
        }
        Show(stone, row);
        _gradeFXGO = SpellPatternLook.Effect(row, "_Slot", _iconTexture);
    }

    public void Clear()
    {
        _nameLabel.Text = _descLabel.Text = "";
        _iconBackLocked.SetActive(false);
        _lockTexture.SetActive(false);
        _iconTexture.Enabled = _gradeTexture.Enabled = false;
        _gradeFXGO?.Destroy();
        _changeFXGO?.Destroy();
        (_gradeFXGO, _patternData, Handle, _onTouchCallback) = (null, null, 0, null);
    }

    protected override void OnCreate() => SceneObject.OnTap(OnTouched, offset: false);

    private void ShowClosed(int levelRow)
    {
        _lockTexture.SetActive(true);
        _nameLabel.Tint = LockedColor;
        if (Design.GetData_SpellPatternEXP(levelRow) is { } level)
            _nameLabel.Text = T_TEXT_LEVEL_TEXT_DEFAULT.Text(level.Level);
        else
            Logger.error("No level opens the pattern slot {0}.", Handle);
    }

    private void Show(SpellPatternStone stone, Data_SpellPattern row)
    {
        (_nameLabel.Text, _nameLabel.Color) = (Names.SpellPattern(row.ID), SpellPatternLook.ColorOf(row));
        _descLabel.Text = string.Join('\n', SpellPatternLook.StatsOf(row).Select(stat => $"{stat.Name} {stat.Value}"));
        SpellPatternLook.ShowIcons(row, _iconTexture, _gradeTexture);
        _iconBackLocked.SetActive(stone.IsLock);
    }

    private bool StillHolds(SpellPatternStone stone) => ReferenceEquals(_patternData, stone);

    private void Reveal(SpellPatternStone stone, Data_SpellPattern row)
    {
        if (row.Grade >= BoastedGrade)
            ChatManager.Instance.ChatMessageProudSpellPattern(stone.ZParamID);
        if (!StillHolds(stone))
            return;

        Show(stone, row);
        _changeFXGO = SpellPatternLook.Effect(row, "_Open", _iconTexture);
        CallLater(
            _changeFXGO?.Duration ?? 0,
            () =>
            {
                if (StillHolds(stone))
                    _gradeFXGO ??= SpellPatternLook.Effect(row, "_Slot", _iconTexture);
            }
        );
    }

    private void OnTouched()
    {
        if (SpellPatternLook.Window is not { } window || window.IsButtonDisable())
            return;
        if (_patternData is null)
            Prompts.Tell(T_REFUSED_NO_STONE);
        if (
            _patternData is { } stone
            && Prompts.Show<MessageBoxSpellPatternInfo>(eMessageBox.SpellPatternInfo) is { } box
        )
        {
            box.Init(stone);
            box.setButtonInfo(
                MessageBox.ButtonType._1,
                stone.IsLock ? T_SPELLPATTERN_UNFIXED : T_SPELLPATTERN_FIXED,
                () => TogglePin(stone, window)
            );
            box.setButtonEnabledWithColor(
                MessageBox.ButtonType._1,
                stone.IsLock || !window.CheckMAXPin(),
                T_MESSAGE_BOX_NOT_SPELLPATTERN_FIXED
            );
        }
        _onTouchCallback?.Invoke(Handle);
    }

    private void TogglePin(SpellPatternStone stone, WinSpellPattern window)
    {
        var pin = !stone.IsLock;
        if (pin && window.CheckMAXPin())
        {
            Prompts.Tell(T_MESSAGE_BOX_NOT_SPELLPATTERN_FIXED);
            return;
        }
        Logic.SpellPattern.ReqLockSpellPatternData((byte)(_page + 1), stone.Index, pin, null);
        if (!pin && Design.GetData_SpellPattern(stone.ZParamID)?.Grade >= RegrettedGrade)
            Prompts.Notice(WINDOW_SPELLPATTERN_USE_NOTICE_UNFIXED);
    }
}

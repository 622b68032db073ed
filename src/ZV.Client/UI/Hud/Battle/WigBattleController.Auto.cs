namespace ZV.UI;

public sealed partial class WigBattleController
{
    private const string _pvpLabelColor = "FF4545";
    private const string AutoSprite = "button_auto_2";
    private const string AutoWithoutSkillSprite = "button_auto_base";
    private const float UnpinnedAlpha = 0.5f;

    private readonly PressLockout _autoLockout = new();
    private SceneObject _autoBattleButton = null!;
    private Label _autoBattleLabel = null!;
    private Sprite _spriteAuto = null!;
    private Sprite _spriateAutoBack = null!;
    private SceneObject _pvp_Button = null!;
    private Label _pvpLabel = null!;
    private SceneObject _targetLockButton = null!;
    private Sprite _spriteTargetLock = null!;
    private SceneObject _sp_targetLockButton_on = null!;
    private SceneObject _sp_targetLockButton_off = null!;

    [Runtime]
    private ButtonHandler _buttonAutoBattle = null!;

    [Runtime]
    private ButtonHandler _pvpHandler = null!;
    private bool _bPVP;

    /// <summary>Moves the auto state on by so many steps; 0 only checks it again.</summary>
    public static Action<int>? AutoBattleButtonCallback { get; set; }
    public static Action<bool>? PVP_ButtonCallback { get; set; }
    public bool IsAuto { get; private set; }

    private static bool StillStrikesBack => AutoPlayManager.CounterAttackFlag && !World.Instance.IsInTown;

    /// <summary>Shows or hides the auto button.</summary>
    public void SetActive(bool active)
    {
        _autoBattleButton.SetActive(active);
        _autoBattleLabel.SetShown(active);
    }

    public void SetActivePVPButton(bool active) => _pvp_Button.SetActive(active);

    public void ClickAutoBattle(bool fromOption = false)
    {
        if (_autoLockout.IsRunning || !NowPlaying)
            return;

        AutoBattleButtonCallback?.Invoke(fromOption ? 0 : 1);
        if (TellAutoState())
            _autoLockout.Start();
    }

    public void SetAutoBattle()
    {
        AutoPlay?.SetAutoState(AutoButtonState.UseSkill);
        if (!NowPlaying)
            return;

        AutoBattleButtonCallback?.Invoke(0);
        TellAutoState();
    }

    public void DisableAutoBattleButton()
    {
        IsAuto = false;
        ShowAutoLight();
        AutoBattleButtonCallback?.Invoke((int)AutoButtonState.Max);
    }

    public void SetPVPButton(bool bPVP)
    {
        _bPVP = bPVP;
        ShowPvpState();
        Prompts.Tell(bPVP ? T_HUD_PVP_ON : T_HUD_PVP_OFF);
        PVP_ButtonCallback?.Invoke(bPVP);
    }

    public void SetTargetLock(UnitRef? mainHero, UnitRef? target)
    {
        var (hero, unit) = (mainHero.InWorld(), target.InWorld());
        _targetLockButton.SetActive(hero is not null && unit is not null);
        var isPinned = hero?.GetPinnedTarget().InWorld() == unit;
        _sp_targetLockButton_on.ShowInsteadOf(_sp_targetLockButton_off, isPinned);
        _spriteTargetLock.Alpha = isPinned ? 1 : UnpinnedAlpha;
    }

    private static AutoButtonState FirstAutoState(AutoPlayManager autoPlay) =>
        ModeType switch
        {
            GameMode.Type.Dungeon_Elite
            or GameMode.Type.Dungeon_Single
            or GameMode.Type.PVP_Single
            or GameMode.Type.PVP_Multi
            or GameMode.Type.Arena => autoPlay.LastTypeIsField || autoPlay.AutoState == AutoButtonState.Off
                ? AutoButtonState.UseSkill
                : autoPlay.LastAutoStateDungeon,
            GameMode.Type.RVROccupy or GameMode.Type.HeadBattle => AutoButtonState.Off,
            _ => autoPlay.LastAutoStateField,
        };

    private void RestoreAutoState()
    {
        if (AutoPlay is { } autoPlay)
        {
            autoPlay.SetAutoState(FirstAutoState(autoPlay));
            _SetAutoButtonSprite(autoPlay.AutoState);
            AutoBattleButtonCallback?.Invoke(0);
            autoPlay.SetLastType();
            _bPVP = autoPlay.IsEnablePVP_Battle;
        }
        ShowPvpState();
    }

    private bool TellAutoState()
    {
        if (AutoPlay?.AutoState is not { } state)
        {
            Logger.error("battleController에서 자동 전투를 눌렀는데 AutoPlayManager가 null이라 리턴 ");
            return false;
        }

        _SetAutoButtonSprite(state);
        if (state == AutoButtonState.Off)
            SetReservedSlot(QuickslotID.None, true);
        _ID_TextTable? message = state switch
        {
            AutoButtonState.Off when StillStrikesBack => T_HUD_AUTO_OFF_STRIKES_BACK,
            AutoButtonState.Off => T_HUD_AUTO_OFF,
            _ when World.Instance.IsInTown => T_HUD_AUTO_IN_TOWN,
            AutoButtonState.WithoutSkill => T_HUD_AUTO_WITHOUT_SKILLS,
            AutoButtonState.UseSkill => T_HUD_AUTO_WITH_SKILLS,
            _ => null,
        };
        if (message is null)
            Logger.error("USE_SKILLS/USE_NORMAL외에 다른 것이 넘어왔다. 넘어온것 {0}", state);
        else if (WorldScreen.IfOpen(WinID.Options) is null)
            Prompts.Tell(message.Value);
        return true;
    }

    private void _SetAutoButtonSprite(AutoButtonState state)
    {
        IsAuto = state != AutoButtonState.Off;
        if (state is AutoButtonState.Off or AutoButtonState.UseSkill or AutoButtonState.WithoutSkill)
            _spriteAuto.SpriteName = state == AutoButtonState.WithoutSkill ? AutoWithoutSkillSprite : AutoSprite;
        else
            Logger.error("자동버튼 이미지 바꾸려는데 규격외의 무언가가 넘어왔다. 넘어온것 {0}", state);
        ShowAutoLight();
    }

    // The back shows through while the face refills, so it takes the opposite shade.
    private void ShowAutoLight()
    {
        _buttonAutoBattle.IsDisableColor = !IsAuto;
        _spriateAutoBack.Color = IsAuto ? Color.Gray : Color.White;
    }

    private void ShowPvpState() =>
        (_pvpLabel.Text, _pvpLabel.Tint) = _bPVP ? ("PVP", _pvpLabelColor) : ("PVE", Formats.White);

    private void _ClickPVP_Button()
    {
        if (Hud.HeroHas(_ID_Buff.BUFF_Taunt))
            return;

        Hud.DropTarget();
        SetPVPButton(!_bPVP);
        Logic.DuelPVP.KeepPvpChoice();
    }

    private void _ClickTargetLock()
    {
        if (MyHero is not { } hero || hero.getMainTargetUnit().InWorld() is not { } target)
            return;

        var isPinned = hero.GetPinnedTarget().InWorld() == target;
        if (isPinned && _sp_targetLockButton_on.ActiveSelf)
            hero.ClearPinnedTarget();
        else if (!isPinned && !_sp_targetLockButton_on.ActiveSelf)
            hero.setMainTargetUnit(new UnitRef(target), force: true, show_log: true);
        SetTargetLock(MyHeroRef, hero.getMainTargetUnit());
    }
}

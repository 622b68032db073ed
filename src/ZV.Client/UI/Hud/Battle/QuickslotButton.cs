namespace ZV.UI;

/// <summary>A skill's button: its icon, cool-down, lock and stacks. Its owner ticks it.</summary>
public sealed class QuickslotButton : Behaviour
{
    internal const int DipFrames = 5;

    private readonly InterfaceEffect _Fx_PartySkill = new("FX_UI_Clickloop_01");
    private readonly InterfaceEffect _objCooldownFX = new(InterfaceEffect.Ready);
    private QuickslotID quickslotID = QuickslotID.None;
    private SceneObject objSkillIcon = null!;
    private Picture _TextureSkillIcon = null!;
    private SceneObject lockGO = null!;
    private Sprite? gauge = null;
    private Sprite reserve_mark = null!;
    private Label require_Level = null!;
    private Sprite _sprite_Parent_StackNumber = null!;
    private Sprite _sprite_Remain_StackNumber = null!;
    private ImageElement m_coolTimeTex = null!;
    private SceneObject? _keyHint = null;
    private Vector3 _OriginPos;
    private bool _isPlaced;
    private bool _lock;
    private bool _isHeld;
    private bool _existStackCount;
    private float m_remainCoolTime;
    private float m_coolTime;
    private float _charge_gauge_current;
    private float _charge_gauge_target;
    private float _charge_gauge_max;
    private int _TempRemainTime;

    public static Action<QuickslotID>? Pressed { get; set; }
    public static Action<QuickslotID>? Released { get; set; }

    public QuickslotID SlotID => quickslotID;

    public int LearnLevel { get; set; }

    public bool IsShowCooltime { get; set; }

    public bool ExistStack => _sprite_Parent_StackNumber.IsShown();

    public Sprite Sprite_Parent_StackNumber => _sprite_Parent_StackNumber;

    public Sprite Sprite_Remain_StackNumber => _sprite_Remain_StackNumber;

    internal static Vector3 Dip => new(0, -Constants.QUICKSLOT_SKILL_OFFSET_HEIGHT, 0);

    private bool IsNormalAttack => quickslotID == QuickslotID._0;

    // Under auto battle a cooling skill may still be pressed, which reserves it.
    private bool RefusesTouch =>
        _lock
        || _isHeld
        || ExistCooltime() && !_existStackCount && (MyHero is null || AutoPlay?.IsActiveBattleButton != true);

    public static bool IsSecondary(QuickslotID id) =>
        (int)id is >= Constants.SECONDARY_QUICKSLOT_ID_START and <= Constants.SECONDARY_QUICKSLOT_ID_END;

    public SceneObject GetObjSkillIcon() => objSkillIcon;

    public float GetRemainCoolTime() => m_remainCoolTime;

    public bool ExistCooltime() => m_remainCoolTime > 0;

    public void OnPress(bool press)
    {
        var refuses = RefusesTouch;
        if (refuses && press)
        {
            // A cool-down shows its seconds on the button.
            if (_lock && LearnLevel > MyHeroData.Level)
                Prompts.Tell(T_REQUIRE_LEVEL, LearnLevel);
            return;
        }

        // A skill cools down from the press on, and a charged one still waits for the release.
        if (refuses)
            ResetSlotPosition();
        else
            ShowPress(press);
        if (_lock || _checkSpecialMove())
            return;
        if (press)
            Update_OnPress();
        else
            Released?.Invoke(quickslotID);
    }

    public void update(float elapsed_time)
    {
        if (m_coolTime > 0 && ExistCooltime())
            CoolDown(elapsed_time);
        if (gauge is not null && _charge_gauge_max > 0)
        {
            _charge_gauge_current = Math.Min(
                _charge_gauge_current + Config.SkillChargeGaugeFillSpeed * elapsed_time,
                _charge_gauge_target
            );
            gauge.FillAmount = _charge_gauge_current / _charge_gauge_max;
        }
        if (IsNormalAttack)
            Update_OnPress();
    }

    public void StartCoolTime(float coolTime)
    {
        IsShowCooltime &= coolTime != 0;
        SetCoolTimeData(coolTime, coolTime);
        require_Level.SetShown(IsShowCooltime || _lock);
    }

    public void SetCoolTimeData(float remainCoolTime, float maxCoolTime)
    {
        if (remainCoolTime == 0)
        {
            resetCooltime();
            return;
        }
        (m_remainCoolTime, m_coolTime, _TempRemainTime) = (remainCoolTime, maxCoolTime, 0);
        m_coolTimeTex.FillAmount = maxCoolTime > 0 ? remainCoolTime / maxCoolTime : 0;
    }

    public void resetCooltime()
    {
        m_coolTimeTex.FillAmount = m_remainCoolTime = m_coolTime = 0;
        if (!_lock)
            require_Level.SetShown(false);
    }

    public void SetReservedSlot(bool active) => reserve_mark.SetShown(active);

    public void setChargeGauge(float current, float max) => (_charge_gauge_target, _charge_gauge_max) = (current, max);

    public void Enable() => SetEnabled(true);

    public void Disable() => SetEnabled(false);

    public void @lock(bool hidePartySkillLabel)
    {
        SetLocked(true);
        SetReservedSlot(false);
        require_Level.Text = T_LOBBY_LEVEL.Text(LearnLevel);
        require_Level.FontSize = Constants.QUICKSLOT_LOCKSIZE;
        require_Level.SetShown(!hidePartySkillLabel);
    }

    public void unlock()
    {
        SetLocked(false);
        require_Level.SetShown(false);
        _TempRemainTime = 0;
    }

    public void SetPartySkillFx(bool isActive) => _Fx_PartySkill.Show(_TextureSkillIcon, isActive, Transform);

    public void SetTextureGray(bool enable) => _TextureSkillIcon.Gray = enable;

    public void ShowStackNumber() => _sprite_Parent_StackNumber.SetShown(true);

    public void HideStackNumber() => _sprite_Parent_StackNumber.SetShown(false);

    public void OnChanged_StackNumber(int changedValue, int maxValue) =>
        _existStackCount = changedValue > 0 && maxValue > 1;

    public void ResetSlotPosition()
    {
        if (!IsDestroyed && _isPlaced)
            Transform.LocalPosition = _OriginPos;
    }

    internal void SetIcon(Texture? icon) =>
        (_TextureSkillIcon.Texture, _TextureSkillIcon.Enabled) = (icon, icon is not null);

    internal void ShowKeyHint(bool shown) => _keyHint?.SetActive(shown);

    protected override void OnCreate() => (_OriginPos, _isPlaced) = (Transform.LocalPosition, true);

    private static bool _checkSpecialMove() => Hud.HeroHas(_ID_Buff.BUFF_ImmuneDodge);

    private void SetEnabled(bool enabled)
    {
        _isHeld = !enabled;
        SceneObject.SetUsable(enabled, why: T_REFUSED_HELD);
        SetReservedSlot(false);
    }

    private void SetLocked(bool locked)
    {
        _lock = locked;
        lockGO.SetActive(locked);
        gauge?.SetShown(!locked);
    }

    private void CoolDown(float elapsed)
    {
        m_remainCoolTime = Math.Max(0, m_remainCoolTime - elapsed);
        if (!ExistCooltime())
        {
            IsShowCooltime = false;
            _objCooldownFX.Play(this, _TextureSkillIcon, parent: Transform);
        }
        m_coolTimeTex.FillAmount = m_remainCoolTime / m_coolTime;
        require_Level.FontSize = Constants.QUICKSLOT_COOLTIMESIZE;
        require_Level.SetShown(IsShowCooltime);

        var seconds = (int)MathF.Ceiling(m_remainCoolTime);
        if (seconds != _TempRemainTime)
        {
            _TempRemainTime = seconds;
            require_Level.Text = $"{seconds}";
        }
        else if (m_remainCoolTime < 1)
        {
            require_Level.Text = $"{(int)(m_remainCoolTime * 10) / 10f}";
        }
    }

    private void Update_OnPress()
    {
        if (!SceneObject.ActiveInHierarchy || !Pointer.IsPressed(SceneObject) || RefusesTouch || _checkSpecialMove())
            return;

        Pressed?.Invoke(quickslotID);
        if (IsNormalAttack)
            Transform.LocalPosition = _OriginPos + Dip;
    }

    private void ShowPress(bool press)
    {
        if (IsSecondary(quickslotID) && !Logic.RefreshUI.IsSecondarySkillOpen())
            return;

        Transform.LocalPosition = press ? _OriginPos + Dip : _OriginPos;
        if (press)
            CallNextFrame(Rise, DipFrames);

        void Rise()
        {
            if (!IsNormalAttack || !Pointer.IsPressed(SceneObject))
                ResetSlotPosition();
        }
    }
}

/*
 * Draws a buff's icon with its time as text or as a sprite that fills, and runs that time down
 * itself. Create makes idle items with their callbacks, ShowAll fills them from the current buffs,
 * and update counts down until an item hides itself and reports its id. SetBuff or SetRankerBuff
 * has to precede SetTime, which draws in the mode that they choose.
 */
using BuffCase = ZParam3.ZParamData_Ziv.BuffCase;

namespace ZV.UI;

/// <summary>A buff's icon, which counts its own time down.</summary>
public sealed class BuffItem() : ManagedBehaviour(UpdateType.Update)
{
    private const float BlinkFromSeconds = 3;
    private const float BlinkShownSeconds = 0.2f;
    private const float BlinkHiddenSeconds = 0.1f;
    private const string _hourColor = "94ff97";
    private const string _minuteColor = Formats.White;
    private const string _etcColor = "fc9c9a";

    private Picture _icon = null!;
    private Label _labelTime = null!;
    private Sprite _spriteTime = null!;
    private Sprite _spriteBG = null!;
    private SceneObject _item = null!;
    private Action<int>? _touchCallback;
    private Action<int>? _destroyCallback;
    private float _remainTime;
    private float _coolTime;
    private bool _showTime;
    private Ticker _flesh;
    private string _iconName = "";

    /// <summary>The buff's parent skill, or the ranker buff; 0 while the item is idle.</summary>
    public int BuffID { get; private set; }

    public void SetTouchCallback(Action<int>? callback) => _touchCallback = callback;

    public void SetDestroyCallback(Action<int>? callback) => _destroyCallback = callback;

    public float GetBuffRemainTime() => _remainTime;

    /// <summary>
    /// Adds to the present depth instead of replacing it, so each further call shifts the parts
    /// again.
    /// </summary>
    public void SetBaseDepth(int baseDepth) =>
        Array.ForEach<Element>([_icon, _labelTime, _spriteTime, _spriteBG], part => part.Depth += baseDepth);

    public void SetBuff(int parentsId, string iconName, BuffCase buffCase, bool showTime)
    {
        // Fill sets both the sprite and the background, so it must run before the exceptions for
        // event buffs.
        Fill(parentsId, iconName, buffCase, showTime);
        if (Design.GetData_Skill(parentsId)?.Type == (int)ZParamData_Ziv.SkillType.ST_EventBuff)
            (_spriteTime.Enabled, _spriteBG.SpriteName) = (false, "buff_bg_2");
    }

    public void SetRankerBuff(Data_RankerBuff rankerHeroBuffData, bool showTime) =>
        Fill(rankerHeroBuffData.ID, rankerHeroBuffData.Buff_Icon, (BuffCase)rankerHeroBuffData.Buff_Case, showTime);

    /// <param name="coolTime">The whole duration; 0 for a buff that does not run out.</param>
    public void SetTime(float time, float coolTime)
    {
        (_remainTime, _coolTime) = (time, coolTime);
        // Passed as a new second so that the text is written at once, not at the next whole
        // second.
        ShowTime(isNewSecond: true);
    }

    public override void update(float elapsed_time)
    {
        if (BuffID == 0 || _coolTime == 0)
            return;
        if (_remainTime <= 0)
        {
            this.SetShown(false);
            // The callback needs the id, so BuffID is zeroed only afterwards.
            _destroyCallback?.Invoke(BuffID);
            (BuffID, _coolTime) = (0, 0);
            return;
        }

        var before = MathF.Ceiling(_remainTime);
        _remainTime -= elapsed_time;
        // The text is rewritten only when the rounded-up second changes: from 2.01 to 1.99 it goes
        // from 3 to 2. The sprite is redrawn on each call.
        ShowTime(MathF.Ceiling(_remainTime) != before);
        // Only items without time text blink, in their last 3 seconds: 0.2 seconds on and 0.1 off,
        // the interval being picked by the present state.
        if (
            _showTime
            || _remainTime >= BlinkFromSeconds
            || !_flesh.Ticks(elapsed_time, _item.ActiveSelf ? BlinkShownSeconds : BlinkHiddenSeconds)
        )
            return;

        _item.SetActive(!_item.ActiveSelf);
    }

    /// <summary>So many idle copies of an item, under a grid.</summary>
    internal static List<BuffItem> Create(
        BuffItem master,
        Grid grid,
        int count,
        Action<int> touched,
        Action<int> ended,
        int baseDepth = 0
    ) =>
        grid.Fill(
            master,
            Enumerable.Range(0, count),
            (item, _) =>
            {
                (item._touchCallback, item._destroyCallback) = (touched, ended);
                item.SetBaseDepth(baseDepth);
                item.SetShown(false);
            }
        );

    /// <summary>Shows as many of the buffs as there are items, and hides the items left over.</summary>
    internal static void ShowAll(List<BuffItem> items, Grid grid, List<Buff.Base> buffs, bool showTime)
    {
        items.ForEach(item => item.SetShown(false));
        // Zip ends with the shorter list, so 12 buffs on 10 items show the first 10.
        foreach (var (item, buff) in items.Zip(buffs))
        {
            item.SetShown(true);
            item.SetBuff((int)buff.Property.ParentSkillID, buff.Property.Icon, buff.Property.BuffCase, showTime);
            // A missing second parameter gives 0, which SetTime takes as a buff that does not run
            // out.
            item.SetTime(buff.GetRemainTime(), buff.Property.EffectData.EffectParams.ElementAtOrDefault(1));
        }
        grid.Reposition();
    }

    /// <summary>
    /// Callback and id are read at the moment of the tap, so a later SetTouchCallback or a new buff
    /// needs no new binding.
    /// </summary>
    protected override void OnCreate() =>
        SceneObject.OnTap(() => _touchCallback?.Invoke(BuffID), offset: false, sound: false);

    private void Fill(int id, string iconName, BuffCase buffCase, bool showTime)
    {
        (BuffID, _showTime, _labelTime.Enabled, _spriteTime.Enabled) = (id, showTime, showTime, !showTime);
        // Blinking may have left the item switched off under the previous buff.
        _item.SetActive(true);
        if (iconName != _iconName)
            _icon.ShowIcon(iconName);
        _iconName = iconName;
        // The third arm covers the enum's whole range from BC_Stun to BC_Push, so a value added
        // between them gets debuff_bg_3 unless an earlier arm takes it.
        _spriteBG.SpriteName = buffCase switch
        {
            BuffCase.BC_STAT_Decrease or BuffCase.BC_TAUNTED => "debuff_bg_1",
            BuffCase.BC_DoT or BuffCase.BC_Flee => "debuff_bg_2",
            >= BuffCase.BC_Stun and <= BuffCase.BC_Push or BuffCase.BC_Statue => "debuff_bg_3",
            _ => "buff_bg_1",
        };
    }

    private void ShowTime(bool isNewSecond)
    {
        if (!_showTime)
        {
            // Fills up as time passes: 3 of 12 seconds left give 0.75. A duration of 0 is caught
            // before the division.
            _spriteTime.FillAmount = _coolTime == 0 ? 0 : 1 - _remainTime / _coolTime;
        }
        else if (isNewSecond)
        {
            // A second that has begun counts: what lasts half a second does not show 0.
            var left = TimeSpan.FromSeconds(Math.Max(0, MathF.Ceiling(_remainTime)));
            // Chosen from the rounded-up time, so 59.5 seconds already count as a full minute.
            _labelTime.Tint =
                left.TotalHours >= 1 ? _hourColor
                : left.TotalMinutes >= 1 ? _minuteColor
                : _etcColor;
            _labelTime.Text =
                _coolTime == 0 ? ""
                : left.TotalMinutes >= 1 ? Utility.GetTimeToString_Short(left)
                : $"{left.Seconds}{T_COMMON_SECOND.Text()}";
        }
    }
}

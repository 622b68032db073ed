/*
 * Tells the player how a union raid ended: a sentence, one or two realm portraits and perhaps a
 * reward. SetResultInfo reduces its arguments to a ResultType, from which sentence, portraits and
 * reward are chosen. OnStart sets up the animation, which pauses at HeldStep until OnUpdate has
 * counted HoldSeconds. The banner goes when the last step ends or when LongestSeconds have passed,
 * and _DestroyResult then restores the view.
 */
using Shared;

namespace ZV.UI;

/// <summary>The short banner after the realms have stormed each other's guardians.</summary>
public sealed class UnionRaidResult : Behaviour, IEscapeKeyListener
{
    private const float HoldSeconds = 3;
    /// <summary>
    /// Counted from the first update and including the pause, as an upper limit should the
    /// animation not reach its last step by then.
    /// </summary>
    private const float LongestSeconds = 7;
    private const int HeldStep = 1;
    private const int LastStep = 2;
    private const int ItemViewDepth = 999;
    private const string Attack = "UnionRaid_Attack";
    private const string Defence = "UnionRaid_Defense";

    private Grid _grid_HeadIcon = null!;
    private List<Sprite> _sprite_PortraitBG = [];
    private List<Picture> _tex_Portrait = [];
    private Sprite _sprite_ResultImageText = null!;
    private Label _label_ResultText = null!;
    private Label _label_NoRewardText = null!;
    private ItemSlot _rewardSlot = null!;
    private DungeonResult_AnimationController _animationController = null!;
    private ClipPlayer _animation = null!;
    private EscapeListenerInfo? _escapeInfo;
    private bool _aniPause;
    /// <summary>
    /// Turns false at the first _DestroyResult, so that the animation's end and the time limit
    /// can't both destroy the banner and restore the view.
    /// </summary>
    private bool _updateActive = true;
    private float _pauseElapsedTime;
    private float _totalResultTime;

    /// <summary>
    /// The first four come from a result with attack and defence; WIN and JOIN stand for a call
    /// without one, where only isClear counts.
    /// </summary>
    public enum ResultType
    {
        PERFECT,
        ATK_SUCCESS,
        DEF_SUCCESS,
        FAIL,
        WIN,
        JOIN,
    }

    public void SetResultInfo(
        UnionRaidBossResult? resultData,
        AllianceType atkAlliance,
        AllianceType defAlliance,
        int bossEventID,
        bool isClear
    )
    {
        // For example, bAttack true with bDefense false gives ATK_SUCCESS, and false with true
        // gives DEF_SUCCESS. A null result with isClear false gives JOIN.
        var type = resultData switch
        {
            null => isClear ? ResultType.WIN : ResultType.JOIN,
            { bAttack: true } => resultData.bDefense ? ResultType.PERFECT : ResultType.ATK_SUCCESS,
            _ => resultData.bDefense ? ResultType.DEF_SUCCESS : ResultType.FAIL,
        };
        (var sentence, _sprite_ResultImageText.SpriteName) = type switch
        {
            ResultType.PERFECT => (T_WINDOW_FIELDBOSS_UNIONRAID_RESULT_PERFECT, "PerFect_Victory_txt"),
            ResultType.ATK_SUCCESS or ResultType.WIN => (T_WINDOW_FIELDBOSS_UNIONRAID_BUFF_TIMEUP, "Sucess_txt"),
            ResultType.DEF_SUCCESS => (T_WINDOW_FIELDBOSS_UNIONRAID_BUFF_DISPEL, "Sucess_txt"),
            ResultType.FAIL => (T_WINDOW_FIELDBOSS_UNIONRAID_RESULT_FAIL, PvpLook.Defeat),
            _ => (T_WINDOW_FIELDBOSS_UNIONRAID_JOIN, PvpLook.Defeat),
        };
        // The sentence names one realm: the defender after a successful defence, otherwise the
        // attacker.
        var named = type == ResultType.DEF_SUCCESS ? defAlliance : atkAlliance;
        _label_ResultText.Text = sentence.Text(
            named.Choose(T_COMMON_ALLIANCE_HEADNAME_VEVOR, T_COMMON_ALLIANCE_HEADNAME_DEDARA).Text()
        );
        _SetHeadInfo(type, atkAlliance, defAlliance);
        _SetReward(type, bossEventID);
    }

    public void OnTouchEscapeKey() => _animationController.SkipAni(1);

    protected override void OnStart()
    {
        Manager.RecalculatePanelDepth(SceneObject);
        // Kept in a field because OnDestroy must release the listener again.
        _escapeInfo = BackKey.Listen(this);
        _animationController.InitAniData(_animation);
        // The callback only pauses and raises the flag; the waiting is done in OnUpdate.
        _animationController.AddAniStepEndCallback(
            HeldStep,
            () =>
            {
                _animationController.Pause();
                _aniPause = true;
            }
        );
        _animationController.AddAniStepEndCallback(LastStep, _DestroyResult);
    }

    protected override void OnUpdate()
    {
        // The addition stands behind the flag, so time counts only during the pause. If the step
        // ends after 1.5 seconds, the clip resumes about 4.5 seconds after the start. Clearing the
        // flag keeps Resume from being called again.
        if (_aniPause && (_pauseElapsedTime += Time.Delta) >= HoldSeconds)
        {
            _aniPause = false;
            _animationController.Resume();
        }

        if ((_totalResultTime += Time.Delta) >= LongestSeconds)
            _DestroyResult();
    }

    protected override void OnDestroy() => BackKey.Release(ref _escapeInfo);

    /// <summary>
    /// Pairs a plate with a realm for one or two heads. On FAIL the plates change sides: the
    /// defender gets the attack plate and the attacker the defence plate. JOIN shows the attacker
    /// alone, with the defence plate.
    /// </summary>
    private void _SetHeadInfo(ResultType type, AllianceType attacker, AllianceType defender)
    {
        (string Plate, AllianceType Realm)[] heads = type switch
        {
            ResultType.PERFECT => [(Attack, attacker), (Defence, defender)],
            ResultType.ATK_SUCCESS or ResultType.WIN => [(Attack, attacker)],
            ResultType.DEF_SUCCESS => [(Defence, defender)],
            ResultType.FAIL => [(Attack, defender), (Defence, attacker)],
            _ => [(Defence, attacker)],
        };
        // Only the second head is switched, because no outcome has fewer than one or more than
        // two.
        _sprite_PortraitBG[1].SetShown(heads.Length > 1);
        foreach (var (i, (plate, realm)) in heads.Index())
        {
            _sprite_PortraitBG[i].SpriteName = plate;
            _tex_Portrait[i].ShowIcon(RaidLook.PortraitOf(realm));
        }

        _grid_HeadIcon.Reposition();
    }

    private void _SetReward(ResultType type, int bossEventID)
    {
        // Without a reward row for the event, slot and label stay as they are.
        if (RaidLook.RewardsOfEvent(bossEventID) is not { } row)
            return;

        // The four outcomes with attack and defence give no item here, so they show the no-reward
        // text. So does a WIN or JOIN whose reward group has no row.
        var reward = type is ResultType.WIN or ResultType.JOIN
            ? RaidLook.ItemOf(type == ResultType.WIN ? row.Reward_Kill : row.Reward_Join)
            : null;
        _label_NoRewardText.SetShown(reward is null);
        // The slot is filled only if the item's ID is also found in the item table.
        if (reward is { } item && Design.GetData_Item(item.Param) is not null)
            WinFieldRaidInfo._SetReward(
                _rewardSlot,
                item.Type,
                item.Param,
                0,
                (type == ResultType.WIN ? T_WINDOW_RVR_REWARD_WIN : T_WINDOW_RVR_REWARD_JOIN).Text(),
                Color.White,
                ItemViewDepth
            );
    }

    private void _DestroyResult()
    {
        if (!_updateActive)
            return;

        _updateActive = false;
        WorldScreen.DestroyOnTop<UnionRaidResult>();
        Logic.FieldRaid.RestoreView();
    }
}

using Shared;
using AgentType = ZParam3.ZParamData_Ziv.AgentType;

namespace ZV.UI;

/// <summary>An agent's card: at rest with a request button, or out with three boxes filling up.</summary>
public sealed partial class Agent() : ManagedBehaviour(UpdateType.Update)
{
    private const int TALK_START_INDEX = 1;
    private const int TALK_MAX_INDEX = 4;
    public AgentType _agentType = AgentType.AgentType_Mine;
    private SceneObject _contents = null!;
    private SceneObject _talk = null!;
    private SceneObject _btnRequest = null!;
    private readonly InterfaceEffect[] _fxGO =
    [
        .. Enumerable.Range(0, 3).Select(_ => new InterfaceEffect(Constants.FX_UI_KIKI_RewardBox, queueOffset: 0)),
    ];
    private SceneObject _btnAdditionalRequest = null!;
    private SceneObject _groupRequest = null!;
    private SceneObject _touchArea = null!;
    private SceneObject _collectHint = null!;
    private Label _labelName = null!;
    private Label _labelLevel = null!;
    private Label _labelAgentSpeed = null!;
    private Label _talkLabel = null!;
    private Label _amountLabel = null!;
    private Label _progressTImeLabel = null!;
    private ProgressBar _sliderExp = null!;
    private Picture _costTypeTexture = null!;
    private List<Sprite> _itemTextureList = [];
    private List<Label> _itemTimeLabelList = [];
    private List<ProgressBar> _itemTimeBarList = [];
    private List<BadgeItem> _badgeList = [];
    private int[] _completeTimes = [0, 0, 0];
    private int _shownSeconds;

    public enum State
    {
        Ready,
        Stage_0,
        Stage_1,
        Stage_2,
        Stage_3,
    }

    public AgentData? _agentData { get; set; }

    private WinAgent Window => GetComponentInParent<WinAgent>()!;

    private int Elapsed => _completeTimes[^1] - Logic.Agent.GetAgentRemainTime(_agentType);

    public AgentType GetAgentType() => _agentType;

    public AgentData? GetAgentData() => _agentData;

    public State GetState() =>
        _agentData is { IsDone: true } ? State.Stage_0 + _completeTimes.Count(time => Elapsed >= time) : State.Ready;

    public void Show(bool show) => _contents.SetActive(show);

    public void RefreshUI(AgentData data)
    {
        _agentData = data;
        var (row, first) = (RowAt(data.Level), RowAt(1));
        _completeTimes = SecondsOf(row);
        var costs = !data.IsDone && Window.IsFreeAgentActive();
        _groupRequest.SetActive(data.IsDone);
        _touchArea.ShowInsteadOf(_talk, data.IsDone);
        _btnRequest.SetActive(!data.IsDone && !costs);
        _btnAdditionalRequest.SetActive(costs);
        _costTypeTexture.ShowCoin(ServicePrices.ForAgent(1).Currency);
        _amountLabel.Text = $"{_GetAdditionalRequestCost()}";
        _talkLabel.Text = Enum.TryParse(
            $"T_KIKIASSIST_{$"{_agentType}".Split('_')[^1]}_{Rng.Range(TALK_START_INDEX, TALK_MAX_INDEX)}",
            true,
            out _ID_TextTable line
        )
            ? line.Text()
            : "";
        _labelLevel.Text = T_KIKIASSIST_LEVEL.Text(data.Level);
        _labelAgentSpeed.Show(
            data.Level > 1
                ? T_KIKIASSIST_BOOST.Text(
                    (first.CompleteTime_3 - row.CompleteTime_3) * 100 / Math.Max(1, first.CompleteTime_3)
                )
                : null
        );
        var reached = RowAt(data.Level - 1).RequireExp;
        _sliderExp.Value = row.RequireExp == 0 ? 1 : (float)(data.Exp - reached) / (row.RequireExp - reached);
        foreach (var (label, seconds) in _itemTimeLabelList.Zip(SecondsOf(first)))
            label.Text = Utility.GetHourMinTimeForSec(seconds);
        if (data.IsDone)
            _RefreshTimeRelatedUI();
    }

    public override void update(float elapsed_time)
    {
        if (_agentData is { IsDone: true } && Elapsed != _shownSeconds)
            _RefreshTimeRelatedUI();
    }

    private static int[] SecondsOf(Data_AgentInfo row) =>
        [.. row.CompleteTimes.Select(minutes => minutes * Constants.MINUTE_TO_SECOND)];

    private Data_AgentInfo RowAt(int level) => Logic.Agent.RowOf(_agentType, level) ?? new();

    private void _RefreshTimeRelatedUI()
    {
        var elapsed = _shownSeconds = Elapsed;
        _progressTImeLabel.Text =
            elapsed >= _completeTimes[^1]
                ? T_KIKIASSIST_PROGRESS_HOUR_END.Text()
                : T_KIKIASSIST_PROGRESS_HOUR.Text(Utility.GetRemainTime(Math.Max(0, elapsed)));
        _collectHint.SetActive(elapsed >= _completeTimes[0]);
        foreach (var (box, end) in _completeTimes.Index())
        {
            var start = _completeTimes.ElementAtOrDefault(box - 1);
            _itemTimeBarList[box].Value = Maths.Clamp01((float)(elapsed - start) / Math.Max(1, end - start));
            _Activate(box, elapsed >= end);
        }
    }

    private void _Activate(int box, bool isReady)
    {
        var picture = _itemTextureList[box];
        picture.Gray = !isReady;
        _badgeList[box].SetBadge(awaits: isReady);
        _fxGO[box].Show(picture, isReady);
    }
}

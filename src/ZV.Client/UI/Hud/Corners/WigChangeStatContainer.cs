namespace ZV.UI;

/// <summary>A level-up's stat gains, which appear one after another and fade together.</summary>
public sealed class WigChangeStatContainer() : Widget(UpdateType.Update)
{
    public const string PrefabName = "UIPrefab_ChangeStatContainer";

    private const string ClipName = "LevelupStatLabel";
    private const float LabelInterval = 0.2f;
    private const float HoldSeconds = 2.5f;
    private const float FadeSeconds = 0.2f;

    public List<Label> statLabels = [];

    private int _added;
    private int _count;

    /// <summary>Null while nothing is playing.</summary>
    private float? _time;

    private int LabelsInUse => Math.Min(_added, statLabels.Count);

    public void Init()
    {
        _added = 0;
        foreach (var label in statLabels)
        {
            label.SetShown(false);
            label.GetComponent<AlphaTween>()?.Enabled = false;
            label.GetComponent<ClipPlayer>()?.Rewind();
            label.Alpha = 1;
        }
    }

    /// <summary>With more stats than labels, the later ones replace the first.</summary>
    public void AddChangedStat(string stat_name, long value) =>
        statLabels[_added++ % statLabels.Count].Text = $"{stat_name} +{value}";

    public void StartEffect()
    {
        (_count, _time) = (0, 0);
        Show();
    }

    public void Show() => this.SetShown(true);

    public void Hide() => this.SetShown(false);

    public bool IsShow() => this.IsShown();

    public override void update(float elapsed_time)
    {
        _time += elapsed_time;
        if (_time >= LabelInterval && _count < LabelsInUse)
        {
            var label = statLabels[_count++];
            label.SetShown(true);
            label.GetComponent<ClipPlayer>()?.Play(ClipName);
            _time -= LabelInterval;
        }
        else if (_time >= HoldSeconds)
        {
            _time = null;
            foreach (var label in statLabels.Take(LabelsInUse))
                AlphaTween.Begin(label.SceneObject, FadeSeconds, 0).Finished = Hide;
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        GetComponent<Panel>()?.Depth = Constants.DEPTH_LEVEL_UP_STAT_EFFECT;
        Init();
    }
}

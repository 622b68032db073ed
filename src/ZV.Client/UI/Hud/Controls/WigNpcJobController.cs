namespace ZV.UI;

/// <summary>The buttons for the jobs of the townsperson that the hero faces.</summary>
public sealed class WigNpcJobController : Widget
{
    private List<SceneObject> btnJobList = [];
    private List<Picture> jobIcons = [];
    private List<Label> labelJobName = [];
    private List<Label> labelOpenLimit = [];
    private List<SceneObject> lockGO = [];

    public static Action<int>? JobButtonCallback { get; set; }

    public void Show() => this.SetShown(true);

    public void Hide() => this.SetShown(false);

    public bool IsEnabled() => this.IsShown();

    public void SetJobButtons(List<JobInfo> list, int heroLevel)
    {
        btnJobList.ShowFirst(list.Count);
        foreach (var (i, job) in list.Take(btnJobList.Count).Index())
        {
            jobIcons[i].ShowIcon(job.Icon);
            labelJobName[i].Text = job.Name;

            var isContent = job.ContentsTypeId > ContentsType.None;
            var isLocked = isContent ? !ContentsGate.IsOpen(job.ContentsTypeId) : heroLevel < job.CheckHeroLevel;
            var level =
                (isContent ? ContentsGate.InfoOf(job.ContentsTypeId)?.RequireOpenLevel : null) ?? job.CheckHeroLevel;
            lockGO[i].SetActive(isLocked);
            labelOpenLimit[i].SetShown(isLocked && level > 1);
            labelOpenLimit[i].Text = T_LOBBY_LEVEL.Text(level);
        }
    }

    public void OpenOneNpcJob()
    {
        int[] shown = [.. Enumerable.Range(0, btnJobList.Count).Where(i => btnJobList[i].ActiveSelf)];
        if (shown is [])
            Logger.error("열수 있는 잡기능이 없는데 기능을 열려고 시도했다.");
        Array.ForEach(shown, _OnClickJob);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (i, button) in btnJobList.Index())
            button.OnTap(() => _OnClickJob(i));
        Hide();
    }

    private static void _OnClickJob(int index) => JobButtonCallback?.Invoke(index);
}

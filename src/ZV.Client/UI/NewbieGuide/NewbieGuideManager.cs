/*
 * Keeps the list of guides that still apply and runs them from the Updater. Init builds one of
 * each, keeps those whose condition holds and initialises them; update rechecks the condition
 * before each tick and removes those that fail. A removed guide comes back only through another
 * Init, for instance after the game mode changes.
 */
namespace ZV.UI;

/// <summary>Ticks the hints that a new hero gets, and drops each once it no longer applies.</summary>
public sealed class NewbieGuideManager : SingletonMB<NewbieGuideManager>, IUpdateListener
{
    private List<NewbieGuide> _newbieGuideUpdateList = [];

    public UpdateType UpdateType { get; set; } = UpdateType.Update;

    public void Init()
    {
        NewbieGuide[] guides =
        [
            new NewbieGuide_UsePotion(),
            new NewbieGuide_RecommandItem(),
            new NewbieGuide_QuestHelper(),
            new NewbieGuide_Quest(),
            new NewbieGuide_StoryDungeon(),
            new NewbieGuide_InDungeon(),
        ];
        // The old guides must be shut down before the list is replaced, or their highlights and
        // message subscriptions would outlive them.
        DropAll();
        _newbieGuideUpdateList = [.. guides.Where(guide => guide.CheckActiveCondition())];
        _newbieGuideUpdateList.ForEach(guide => guide.Init());
    }

    public void update(float elapsed_time)
    {
        if (_newbieGuideUpdateList.Count == 0)
            this.SetShown(false);

        foreach (var guide in _newbieGuideUpdateList)
        {
            if (guide.CheckActiveCondition())
                guide.Update(elapsed_time);
            else
                guide.DeactiveNewbieGuide();
        }
        // Removal waits until the loop is done, because changing a List inside its own foreach
        // throws. It reads the flag that CheckActiveCondition has just stored.
        _newbieGuideUpdateList.RemoveAll(static guide => !guide.IsActiveGuide);
    }

    public void lateUpdate(float elapsed_time) { }

    public void fixedUpdate(float elapsed_time) { }

    protected override void OnEnable()
    {
        Updater.Instance?.Add(this);
        Updater.Instance?.Start(this);
    }

    protected override void OnDisable() => Updater.Instance?.Remove(this);

    protected override void OnDestroy()
    {
        DropAll();
        base.OnDestroy();
    }

    private void DropAll() => _newbieGuideUpdateList.ForEach(guide => guide.DeactiveNewbieGuide());
}

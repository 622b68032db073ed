namespace ZV;

// Quest dialogues wait here for their turn. One is read at a time, and releases its hold when it is done.
public sealed partial class QuestContainer
{
    private readonly List<HoldInfo> _holdInfoList = [];

    public void PlayOrHoldQuest(SimpleQuestInfo simpleInfo, QuestState state, Action holdMessage)
    {
        if (state != simpleInfo.QuestState)
            Logger.error("퀘스트 홀드메세지에 서로 다른상태가 있네, {0}", simpleInfo.QuestZParamID);

        RemoveHold(simpleInfo);
        var hold = new HoldInfo(simpleInfo, holdMessage);
        _holdInfoList.Add(hold);
        ReadUnlessBusy(hold);
    }

    public void ReleaseHoldingQuest(SimpleQuestInfo? releaseInfo)
    {
        if (releaseInfo is null)
        {
            Logger.error("심플정보가 없는데 추가하라니");
            return;
        }

        RemoveHold(releaseInfo);
        if (_holdInfoList is [var next, ..])
            ReadUnlessBusy(next);
    }

    public void ClearHoldQuest() => _holdInfoList.Clear();

    public bool IsHoldQuest(SimpleQuestInfo simpleInfo) =>
        _holdInfoList.Exists(hold => hold.SimpleInfo.IsSame(simpleInfo));

    /// <summary>Drops a dialogue that another has taken the place of, and lets no other follow yet.</summary>
    internal void RemoveHold(SimpleQuestInfo simpleInfo) =>
        _holdInfoList.RemoveOne(hold => hold.SimpleInfo.IsSame(simpleInfo));

    private void ReadUnlessBusy(HoldInfo hold)
    {
        if (_holdInfoList.Exists(other => other.IsReadingMessage))
            return;

        hold.IsReadingMessage = true;
        hold.Message();
    }

    private sealed record HoldInfo(SimpleQuestInfo SimpleInfo, Action Message)
    {
        public bool IsReadingMessage { get; set; }
    }
}

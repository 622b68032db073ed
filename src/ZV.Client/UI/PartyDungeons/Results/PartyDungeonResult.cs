namespace ZV.UI;

/// <summary>What the results of elite dungeons and party raids share.</summary>
public abstract class PartyDungeonResult : DungeonResult
{
    protected SceneObject _objBtnExit = null!;

    public void ShowExitbutton(float delayTime) => CallLater(delayTime, () => _objBtnExit.SetActive(true));

    protected override void OnCreate()
    {
        base.OnCreate();
        _objBtnExit.OnTap(_OnExit).AnswerTo(Key.Enter);
    }

    /// <summary>Gives up the back key and removes the screen.</summary>
    protected void Dismiss<T>()
        where T : PartyDungeonResult
    {
        BackKey.Release(ref _escapeInfo);
        WorldScreen.DestroyOnTop<T>();
    }

    /// <summary>One member's standing.</summary>
    public sealed class RankInfo
    {
        public bool IsMyInfo;
        public string HeroName = "";
        public int Rank;
        public int Level;
        public float Damage;

        /// <summary>The member who won a raid's bonus.</summary>
        public long LuckyIdx;
    }
}

/*
 * Extends the dungeon result with a ranking list; the end, level-up and awaken-level-up callbacks
 * are optional.
 */
namespace ZV.UI;

public class DungeonResult_Elite : DungeonResult
{
    public void SetResultInfo(
        Data data,
        List<RankInfo> ranks,
        Action? ended,
        Action<int>? levelUp,
        Action<int>? awakenLevelUp
    ) => NotBuilt.Call();

    public sealed class RankInfo
    {
        public bool IsMyInfo;
        /// <summary>
        /// Starts as an empty string, so it isn't null on a new entry.
        /// </summary>
        public string HeroName = "";
        public int Rank;
        public int Level;
        public float Damage;
    }

    protected override void _OnExit() => NotBuilt.Call();
}

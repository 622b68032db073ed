/*
 * Stores two rank keys per window, both 0 until assigned, beside a shared callback.
 */
namespace ZV.UI;

public class WinRanking : WindowBase
{
    /// <summary>
    /// Static: subscribers are shared by all instances and must detach themselves.
    /// </summary>
    public static Action<int, int, int>? ChangedTabCallbackGuje;

    public enum eTopTabType
    {
        NONE,
        CHARACTER,
        GUILD,
        RANKING_REWARD,
        GUILD_CHARACTER,
    }

    public int NormalRankKey;

    public int rankerBuffKey;

    public void Refresh(int key) => NotBuilt.Call();
}

/*
 * Builds on Base directly, not on UnbuiltMode, and leaves the death and revive counts to callers.
 * Started does not read RecvServerStarted, so setting the latter does not by itself change the
 * former.
 */
namespace ZV.GameMode;

public class Dungeon_Single : Base
{
    public void AddGainItem(List<Shared.ItemData> items) => NotBuilt.Call();

    public void AddGainGold(int gold) => NotBuilt.Call();

    public bool Started => NotBuilt.Value<bool>();

    public bool IsExistOverReason() => NotBuilt.Value<bool>();

    public void startGame(int remainSec) => NotBuilt.Call();

    /// <summary>
    /// The one named reason has value 4, so default(OverReason) is 0 and matches no name.
    /// </summary>
    public enum OverReason
    {
        GiveUpSingle = 4,
    }

    public int DieCount_MainHero { get; set; }

    public int ReviveCount_SubHero { get; set; }

    public void SingleGameOver(OverReason reason) => NotBuilt.Call();

    public bool RecvServerStarted { get; set; }

    public static void ReceiveStartSingleGame(int dungeonZParamID) => NotBuilt.Call();
}

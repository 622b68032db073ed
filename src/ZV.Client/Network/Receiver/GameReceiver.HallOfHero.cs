/*
 * Hands the awaken numbers to the hall of hero logic, unchanged and in order.
 */
namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void SendAwakenInfo(int level, long exp, int lowRewards, int highRewards, int bonusExp) =>
        Logic.HallOfHero.ReceiveAwakenInfo(level, exp, lowRewards, highRewards, bonusExp);
}

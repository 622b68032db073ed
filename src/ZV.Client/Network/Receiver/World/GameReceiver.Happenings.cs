/*
 * Passes revivals, skill procs, item effects and emergency escapes from the server on to the
 * matching Logic class, turning byte angles into direction vectors for the revivals. The answers
 * to the player's own requests, named Res, first release the response lock under their message id.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

// Revivals, procs and emergencies.
public sealed partial class GameReceiver
{
    public void Send_UseItem_MagicStone_ToAREA(int unitIdx, int stoneID) =>
        Logic.Items.Send_UseItem_MagicStone_ToAREA(unitIdx, stoneID);

    public void Sync_StochasticSkills(int targetIdx, List<StochasticSkill> procs) =>
        Logic.Combat.Sync_StochasticSkills(targetIdx, procs);

    public void Sync_UseSecondSkillGauge(float ratio, bool isReady, byte uses) =>
        Logic.Heroes.Receive_SecondSkillGaugeRatio(ratio, isReady, uses);

    public void ResRevivalHero(Error_Revival result, Vector3 position, byte direction, int health)
    {
        // Released before the result is looked at, so a refused revival can be asked for again.
        ResponseLock.Unlock(Common.Res_RevivalHero);
        Logic.Heroes.ReceiveHeroRevival(result, position, Utility.ConvertDir_ByteToVector(direction), health);
    }

    public void Sync_RevivalHero(int unitIdx, Vector3 position, byte angle, int health) =>
        Logic.Heroes.ReceiveOtherHeroRevival(unitIdx, position, Utility.ConvertDir_ByteToVector(angle), health);

    public void Res_EscapeEmergency(Error_Revival result, Vector3 position, byte angle, int health)
    {
        ResponseLock.Unlock(Common.Res_EscapeEmergency);
        Logic.Map.CharacterEscape(position);
    }
}

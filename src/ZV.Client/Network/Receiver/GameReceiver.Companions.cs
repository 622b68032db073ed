/*
 * Relays what heroes own and wear to one controller per kind: wings, rides, fairies, costumes and
 * titles. Lists carry no unit index, while messages about a hero's visible look name the unit they
 * apply to. Two handlers choose the controller from a value in the message, and the fairy skill
 * answer is the one that releases a response lock.
 */
using GameS2C;
using Shared;
using OptionFlags = ZParam3.ZParamData_Ziv.OptionFlags;

namespace ZV.Network;

// Wings, mounts, fairies, costumes and titles: what the hero owns, and what others are seen with.
public sealed partial class GameReceiver
{
    public void Send_WingList(List<Shared.WingData> wings) => Logic.Wing.WingUpdate(wings, false);

    public void Send_SyncEquippedWing(int unitIdx, Shared.WingData wing) =>
        Logic.Wing.Receive_SyncEquippedWing(unitIdx, wing);

    public void Send_UpdateRideList(List<RideData> rides) => Logic.Ride.UpdateRideDataList(rides);

    public void Send_EquippedFairy(int unitIdx, FairyData fairy) => Logic.Fairy.Send_EquippedFairy(unitIdx, fairy);

    public void Send_SyncEnchantEvolutionFairy(int unitIdx, FairyData fairy) =>
        Logic.Fairy.Send_SyncEnchantEvolutionFairy(unitIdx, fairy);

    public void Send_Fairy_StartSkill(FairyAttackData attack) => Logic.Fairy.Send_Fairy_StartSkill(attack);

    /// <summary>
    /// The lock goes first and whatever the result, so that a failed use does not block the next
    /// request. The result is passed on as an int.
    /// </summary>
    public void Res_Infinity_UseFairySkill(ErrorResult result, int energy)
    {
        ResponseLock.Unlock(Common.Res_Infinity_UseFairySkill);
        Logic.Fairy.Received_Infinity_UseFairySkill((int)result, energy);
    }

    public void Send_CostumeList(List<CostumeData> costumes) => Logic.Costume.Send_CostumeList(costumes);

    public void Send_EquippedCostume(int unitIdx, CostumeData costume, List<ItemData> equipment) =>
        Logic.Costume.Send_EquippedCostume(unitIdx, costume, equipment);

    public void SendHeroTitleList(List<int> titleIDs) => Logic.Title.SendHeroTitleList(titleIDs);

    public void Send_SelectTitle(int unitIdx, int titleID) => Logic.Title.Send_SelectTitle(unitIdx, titleID);

    /// <summary>
    /// Routes one display switch to the controller that draws that part of the hero. Options other
    /// than these three are ignored without a log entry.
    /// </summary>
    public void Send_SyncGameOption(byte option, int unitIdx, bool isOn)
    {
        // The byte is compared as a whole, not bit by bit, so a value combining two flags would
        // match no case.
        switch ((OptionFlags)option)
        {
            case OptionFlags.OptionFlags_ShowHelmet:
                Logic.Items.Receive_Send_SyncGameOption_ShowHelmet(unitIdx, isOn);
                break;
            case OptionFlags.OptionFlags_ShowWing:
                Logic.Wing.Receive_Send_SyncGameOption_ShowWing(unitIdx, isOn);
                break;
            case OptionFlags.OptionFlags_ShowSecondClassDress:
                Logic.Costume.Receive_Send_SyncGameOption_ShowSecondClassDress(unitIdx, isOn);
                break;
        }
    }

    /// <summary>
    /// The meaning of the pair depends on the item type: a ride uses just First, a wing uses both
    /// numbers. Another type is logged and changes nothing.
    /// </summary>
    public void Send_SyncChangeDisplayItem(int unitIdx, Shared.ItemType type, IntShortPair look)
    {
        if (type == Shared.ItemType.Ride)
            Logic.Ride.Receive_SyncDisplayRideInfo(unitIdx, look.First);
        else if (type == Shared.ItemType.Wing)
            Logic.Wing.Receive_SyncDisplayWingInfo(unitIdx, look.First, look.Second);
        else
            Logger.error("외형설정 패킷이 왔는데 Wing,Ride 타입이 아닌 {0}타입이 왔다.", type);
    }
}

/*
 * Relays worn fairies, their enchant or evolution changes and their attacks to Logic.Fairy, which
 * gets the arguments unchanged.
 */
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Send_EquippedFairy(int unitIdx, FairyData fairy) => Logic.Fairy.Send_EquippedFairy(unitIdx, fairy);

    public void Send_SyncEnchantEvolutionFairy(int unitIdx, FairyData fairy) =>
        Logic.Fairy.Send_SyncEnchantEvolutionFairy(unitIdx, fairy);

    public void Send_Fairy_StartSkill(FairyAttackData attack) => Logic.Fairy.Send_Fairy_StartSkill(attack);
}

/*
 * Builds the messages by which a server brings units into the field, so that scenarios need give
 * only a name, an index, a place and little else. MonsterCalled only returns the data and leaves
 * the sending to its caller, while Meet sends its hero at once and waits for it.
 */
using Shared;

namespace ZV.Scenarios;

/// <summary>A server's word that units have come.</summary>
internal static class ServerSteps
{
    private const byte Alive = 1;

    /// <summary>What it tells of a monster.</summary>
    public static MonsterSpawnData MonsterCalled(string name, int unitIdx, Vector3 place, int health)
    {
        // Throws if no monster has the name, and takes the first if several do. A row whose
        // faction is zero or less joins FGT_MOB_1.
        var row = Design.GetAllData_Monster().Values.First(row => row.Name == name);
        return new()
        {
            ZParamID = row.ID,
            UnitIdx = unitIdx,
            CurrentHP = health,
            Position = place,
            Direction = -Vector3.UnitZ,
            FactionGroupType = (byte)(row.Faction > 0 ? row.Faction : (int)FactionGroupType.FGT_MOB_1),
        };
    }

    /// <summary>Brings in a hero whose hero index is its unit index.</summary>
    public static void Meet(this Player player, int idx, string name, AllianceType realm, Vector3 place)
    {
        player.Receiver.Send_EnterSector_HeroList([
            new()
            {
                UnitIdx = idx,
                HeroIDX = idx,
                Name = name,
                ZParamID = (int)_ID_Hero.H_Warrior,
                Level = 10,
                HP = 100,
                state = Alive,
                AllianceType = (byte)realm,
                FactionGroupType = (byte)(
                    realm == AllianceType.Verere ? FactionGroupType.FGT_PC_1 : FactionGroupType.FGT_PC_2
                ),
                PosX = place.X,
                PosZ = place.Z,
            },
        ]);
        // A unit not yet there gives null, which is not true, so the wait covers both arrival and
        // loading. Callers may use the hero straight away.
        player.WaitUntil(() => UnitWith(idx)?.isLoadCompleted() == true);
    }
}

using ZV.UI;

namespace ZV;

/// <summary>Answering it calls a raid's next monsters.</summary>
public sealed class Gimmick_RaidSpawnPoint : Gimmick_Raid
{
    protected override WigRaidInterationButton.State Offer => WigRaidInterationButton.State.RaidResponse;
}

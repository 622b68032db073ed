namespace ZV.Scenarios;

/// <summary>What the scenarios of party dungeons and bosses do.</summary>
internal static class RaidSteps
{
    /// <summary>Calls a lair's monsters, which starts its clock.</summary>
    public static void AnswerSummoningCircle(this Player player)
    {
        Player.StandAt(GimmickManager.Instance.GetGimmickList<Gimmick_RaidSpawnPoint>()[0].getPosition());
        player.Click("UIPrefab_WigRaidInterationButton/button");
        player.WaitForText("The raid has begun!");
    }
}

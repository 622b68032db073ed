namespace ZV.Scenarios;

/// <summary>What the scenarios of party dungeons and bosses do, as the player and as the server.</summary>
internal static class RaidSteps
{
    public const byte BestRank = (byte)ClearRankType.Rank_S;

    /// <summary>Completes a matching, and takes the hero through the load to the start of the fight.</summary>
    public static void AdmitToElite(this Player player, DesignMapType kind, _ID_DungeonInfo dungeon)
    {
        var map = Design.GetData_DungeonInfo(dungeon)!.PairMapID;
        player.WaitUntil(() => Me.MultiMatchContainer.FindMatching(kind)?.MatchState == MatchState.Group_RoomSearch);
        player.Receiver.Send_MatchedGame_Start_Inquire((byte)kind, (int)dungeon, 0, 0, true);
        player.WaitUntil(() => !Me.MultiMatchContainer.HasMatching());
        if (kind == DesignMapType.MT_EliteDungeon)
            player.Receiver.SendEnterEliteDungeon("", 0, map, 0, Me.ConnectedHeroIdx, Me.CurrentUnitIdx);
        else
            player.Receiver.Send_EnterEventDungeon("", 0, map, 0, Me.ConnectedHeroIdx, Me.CurrentUnitIdx);

        player.Receiver.Send_ServerLoadComplete(MyHeroData, Guid.Empty);
        player.WaitForMap((_ID_Map)map);
    }

    /// <summary>Calls a lair's monsters, which starts its clock.</summary>
    public static void AnswerSummoningCircle(this Player player)
    {
        MyHero!.setPosition(
            GimmickManager.Instance.GetGimmickList<Gimmick_RaidSpawnPoint>()[0].getPosition(),
            immediatlyUpdate: true
        );
        player.Click("UIPrefab_WigRaidInterationButton/button");
        player.WaitForText("The raid has begun!");
    }
}

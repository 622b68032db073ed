using Shared;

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

    /// <summary>The monster of that name, once there is one alive.</summary>
    public static Monster Await(this Player player, string name) => player.Await(monster => monster.Name == name, name);

    /// <summary>The first living monster of this kind, once there is one.</summary>
    public static Monster Await(this Player player, Func<Monster, bool> isIt, string what)
    {
        Monster? found = null;
        player.WaitUntil(
            () =>
                (
                    found = UnitManager
                        .Instance.getAllUnits()
                        .Select(unit => unit.InWorld())
                        .OfType<Monster>()
                        .FirstOrDefault(monster => !monster.isCorpse() && isIt(monster))
                )
                    is not null,
            what: what
        );
        return found!;
    }

    /// <summary>Stands the hero before a monster and strikes it until its gauge shows.</summary>
    public static Monster Challenge(this Player player, string name)
    {
        var boss = player.Await(name);
        MyHero!.setPosition(boss.getPosition() + new Vector3(0, 0, -4), immediatlyUpdate: true);
        player.Wait(1);
        for (var blow = 0; blow < 20 && boss.getHP() == boss.getMaxHP(); blow++)
            player.Press(Key.Space, heldSeconds: 0.5f);

        player.Wait(1);
        Assert.True(boss.getHP() < boss.getMaxHP() && player.Find("wigBoss") is not null);
        return boss;
    }

    /// <summary>Strikes a monster that is at the end of its strength.</summary>
    public static void Fell(this Player player, string name)
    {
        var boss = player.Challenge(name);
        boss.setHP(1);
        player.WaitUntil(() =>
        {
            player.Press(Key.Space, heldSeconds: 0.5f);
            return boss.isCorpse();
        });
    }
}

using Shared;
using ZV.Logic;
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>
/// An elite match, a raid, an event dungeon and the outlaw field, each taken through its phases by notices on a
/// borrowed map.
/// </summary>
public sealed class ServerTimedModes : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        var receiver = player.Receiver;
        EliteDungeon.CurrentPairIDInfo.DungeonID = (int)_ID_DungeonInfo.Grass_0101_Normal;
        var elite = Enter<GameMode.Dungeon_Elite>(player, GameMode.Type.Dungeon_Elite);
        receiver.Send_EliteDungeon_Progress_State(EliteDungeon_ModeState.Readying, 5);
        Assert.False(Player.HasControl);
        receiver.Send_EliteDungeon_Progress_State(EliteDungeon_ModeState.StartGameing, 300);
        player.WaitUntil(() => Me.DungeonManager.RemainTime < 299);
        Assert.True(Player.HasControl);
        player.Shot("elite");

        // The companions' health is followed however it changes, and whoever comes back hurt has not healed.
        const int Companion = 501;
        player.Meet(Companion, "Bran", AllianceType.Verere, MyHero!.getPosition() + Vector3.UnitX);
        Assert.Equal(100, UnitWith(Companion)!.getHP());
        receiver.Send_CurHP_Sync_ToArea(Companion, UnitWith(Companion)!.getMaxHP() / 2);
        player.Wait(2);
        Assert.Equal(
            0.5f,
            player.Find("UIPrefab_PartyMemberPortrait/hpProgressBar")!.GetComponent<Sprite>()!.FillAmount
        );

        // The news of a death may be lost with the connection.
        MyHero.setHP(0);
        LostConnection.Lose(player);
        player.Click("m_btnImmediatelyRevive");

        // Whoever is killed while getting up lies there again.
        player.WaitUntil(() => MyHero?.ReviveInfo is not null);
        receiver.Send_Unit_Dead_Server(0, Me.CurrentUnitIdx, MyHero.getPosition(), 2, 0, 0, 0, 0, 0, 0);
        player.Wait(4);
        Assert.True(MyHero.isCorpse());

        // A lost connection takes the question away, not the choice.
        player.Click("m_btnDungeonGiveup");
        player.WaitForText(T_MODE_DUNGEON_POPUP_GIVEUP_DESC.Text());
        LostConnection.Lose(player);
        player.Press(Key.Escape);
        player.WaitForText(T_HUD_LEAVE_DUNGEON.Text());
        LostConnection.Lose(player);
        player.Click("m_btnImmediatelyRevive");
        player.WaitUntil(() => MyHero?.isCorpse() == false);

        // Whoever lies dead as the others win gives up nothing when the time to choose runs out.
        receiver.Send_Unit_Dead_Server(0, Me.CurrentUnitIdx, MyHero.getPosition(), 2, 0, 5000, 0, 0, 0, 0);
        player.WaitUntil(() => player.CanClick("m_btnImmediatelyRevive"));
        receiver.Send_EliteDungeon_Progress_State(EliteDungeon_ModeState.GameEnding, 3);
        player.Wait(8);
        Assert.True(elite is { IsExit: false, WhenEndGameBoundExp: > 0 } && elite.IsGameEnd());

        // The next match may begin while the connection is still coming back, and takes nothing from the player.
        var gold = Holdings.Gold;
        World.Instance.OnDisconnectedGameServer();
        World.Instance.OnReConnectedGameServer();
        var raid = Enter<GameMode.MultiRaid>(player, GameMode.Type.MultiRaid);
        Assert.Equal(gold, Holdings.Gold);
        // Nor does whoever is dead on arrival walk about there.
        player.Click("m_btnImmediatelyRevive");
        receiver.Send_ModeCurrentState(0, 0, (byte)PartyRaid_ModeState.PartyRaid_Wait, 600, 0);
        receiver.Send_ModeStart(0, 0, 600);
        player.WaitUntil(() => raid.GetModeRemainTime() < 599);
        // After a raid that was left in the middle, the next shows no clock until it begins.
        player.WaitForText("9m 5");
        receiver.Send_ModeCurrentState(0, 0, (byte)PartyRaid_ModeState.PartyRaid_Wait, 600, 0);
        player.Wait(0.5f);
        Assert.DoesNotContain("0s", player.Texts());
        receiver.Send_ModeCurrentState(0, 0, (byte)PartyRaid_ModeState.PartyRaid_End, 600, 1);
        Assert.True(raid.IsGameEnd() && MultiRaid.IsProcessingReward);

        EventDungeon.CurrentPairIDInfo.DungeonID = (int)_ID_DungeonInfo.Grass_0101_Normal;
        var stage = Enter<GameMode.Dungeon_Elite>(player, GameMode.Type.Dungeon_Elite);
        // Nor does the clock of a raid that was left in the middle run on while the heroes get ready.
        Me.DungeonManager.RunTimer(600);
        receiver.Send_EventDungeon_Progress_State(EventDungeon_ModeState.Readying, 5);
        player.Wait(0.5f);
        Assert.DoesNotContain("9m 59s", player.Texts());
        Assert.False(Player.HasControl || stage.IsGameEnd());
        receiver.Send_EventDungeon_Progress_State(EventDungeon_ModeState.StartGameing, 120);
        player.WaitUntil(() => Me.DungeonManager.RemainTime is > 100 and < 119);
        receiver.Send_EventDungeon_Progress_State(EventDungeon_ModeState.GameEnding, 3);
        Assert.True(stage.IsGameEnd());

        // The way out may be ordered while the connection is still coming back.
        World.Instance.OnDisconnectedGameServer();
        World.Instance.OnReConnectedGameServer();
        receiver.SendModeReturnToZone();
        player.WaitForMode<GameMode.Field>();

        // It holds for whoever loses the connection before the countdown has ended.
        EventDungeon.CurrentPairIDInfo.DungeonID = (int)_ID_DungeonInfo.Grass_0101_Normal;
        Enter<GameMode.Dungeon_Elite>(player, GameMode.Type.Dungeon_Elite);
        receiver.SendModeReturnToZone();
        LostConnection.Lose(player);
        player.WaitForMode<GameMode.Field>();

        // A run that ended unheard answers nobody who gives up, and can be left all the same.
        EventDungeon.CurrentPairIDInfo.DungeonID = (int)_ID_DungeonInfo.Grass_0101_Normal;
        Enter<GameMode.Dungeon_Elite>(player, GameMode.Type.Dungeon_Elite);
        for (var press = 0; press < 2; press++)
        {
            player.Click("btnExit");
            player.Confirm();
        }
        player.WaitForMode<GameMode.Field>();

        var outlaw = Enter<GameMode.OutLawField>(player, GameMode.Type.OutLawField);
        Assert.False(MultiRaid.IsProcessingReward);
        player.WaitUntil(() => outlaw.EnvironmentType != GameMode.EnvironmentType.None);
        player.Wait(2);
        outlaw.SetRemainTimeFromServer();
        player.Wait(0.2f);
        Assert.InRange(WorldScreen.Widget<WigOutLawField>()!._GetResidualRemainTime(), 3590, 3599);
        receiver.Send_OutlawField_StayRemainTime(1000);
        receiver.Send_OutlawField_OutlawPoint(40, 15);
        player.WaitUntil(() => WorldScreen.Widget<WigOutLawField>()!._GetResidualRemainTime() < 999);
        Assert.Equal(40, Holdings.Of(CurrencyType.OutLawPoint));
        player.Shot("outlaw");

        // After a reconnection the sky is set anew, and the server's word on the stay still counts.
        World.Instance.OnDisconnectedGameServer();
        Assert.Equal(GameMode.EnvironmentType.None, outlaw.EnvironmentType);
        World.Instance.OnReConnectedGameServer();
        player.WaitForText(T_WORLD_RECONNECTED.Text());
        player.WaitUntil(() => outlaw.EnvironmentType != GameMode.EnvironmentType.None && !player.IsLoading);
        player.Wait(1);
        receiver.Send_OutlawField_StayRemainTime(500);
        player.WaitUntil(() => WorldScreen.Widget<WigOutLawField>()!._GetResidualRemainTime() is > 490 and <= 500, 2);
    }

    private static T Enter<T>(Player player, GameMode.Type type)
        where T : GameMode.Base
    {
        var map = (_ID_Map)CurrentMapID;
        Map.ShowLoadingScreen((int)map);
        Map.prepareEnterMultiMapWithoutRequest(map, type, Me.ConnectedHeroIdx, Me.CurrentUnitIdx, MyHeroData, null);
        return player.WaitForMode<T>();
    }
}

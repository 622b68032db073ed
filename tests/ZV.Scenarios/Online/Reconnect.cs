/*
 * Breaks one player's connection again and again and compares the client's screen, hero and
 * holdings with the server object afterwards. The order in Play matters, since each step starts
 * where the one before it stopped: Expel ends in the lobby, where MeetImpostors begins, and
 * LoseTheServer ends at the title. Failures are staged through Game.On, either by replacing a
 * handler or by naming a request in Withheld, which leaves it unanswered. Game.On.Heard keeps
 * earlier requests, so a step that waits for one often clears the list first. Walk is the common
 * proof that play goes on, as it needs both an obedient hero and a listening server.
 */
using Shared;
using ZV.Network;
using ZV.Rmi;
using ZV.TestServer;
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>
/// One player, whose connection fails in every way that it can. Each time the game goes on, or says why not.
/// </summary>
public sealed class Reconnect : Scenario
{
    /// <summary>
    /// Play sets this and the servers before the first step; every other method relies on them.
    /// </summary>
    private Player _player = null!;
    private Servers _servers = null!;
    /// <summary>
    /// The key of the last walk. Walk swaps it between W and S, so that repeated checks keep the
    /// hero near one spot.
    /// </summary>
    private Key _stride;

    private GameServer Game => _servers.Game;

    protected override void Play(Player player)
    {
        (_player, _servers) = (player, player.StartOnlineInField());
        CutInTheField();
        CutAndEnterAnew();
        CutAtAGate();
        CutAndHoldBattles();
        CutOnAJourney();
        FallUnseen();
        CutInADungeon();
        CutDuringALoad();
        WithholdAnAnswer();
        Expel();
        MeetImpostors();
        BeginMaintenance();
        LoseTheServer();
        WithholdTheResumption();
    }

    /// <summary>
    /// Taken before and after a cut and compared as a whole. The place is rounded to whole units,
    /// so 12.3 and 12.4 count as equal, and a bag without the item counts as 0 potions.
    /// </summary>
    private static (long Gold, int Potions, Vector3 Place) Model() =>
        (Holdings.Gold, Holdings.Bag.GetItemByIdx(1)?.DBData.ItemStack ?? 0, Vector3.Round(MyHero!.getPosition()));

    private void CutInTheField()
    {
        Player.StandAt("Sporelings1");
        Walk();
        KillOne();
        // Stands there only to be in the field when the connection falls, since the client must
        // have dropped it afterwards.
        Game.Spawn("M_Wolf", MyHero!.getPosition() + Vector3.UnitX * 4);
        var before = Model();
        Assert.Equal((GameServer.DroppedGold, 1), (before.Gold, before.Potions));

        // A blow that falls meanwhile is known afterwards, and so is the guild that lets the hero in, to the chat as well.
        Game.Player.Hero.HP = 77;
        // The usual handler is kept and put back after the resumption. In between, the server
        // answers that the hero belongs to guild 55, which has to reach the chat server too.
        var answer = Game.On.Req_GetMyGuildInfo;
        GuildData guild = new() { GIDX = 55, GuildName = "Highkeep" };
        Game.On.Req_GetMyGuildInfo = (client, _) =>
            Game.Send.Res_GetMyGuildInfo(client, CallContext.FastEncrypted, Error_Guild.SUCCESS, guild, 0);
        CutAndResume("field");
        Game.On.Req_GetMyGuildInfo = answer;
        Assert.Equal(before, Model());
        Assert.Equal(77, MyHero!.getHP());
        Assert.Equal(guild.GIDX, _servers.Chat.Guild);
        // The server's units are its to show again.
        Assert.Empty(UnitManager.Instance.Monsters);
        // The wolf is still on the server's list, and KillOne waits for that list to become empty,
        // so it has to go first.
        Game.Monsters.Clear();
        Walk();
        KillOne();
        Assert.Equal(2, Model().Potions);
    }

    private void CutAtAGate()
    {
        // The cut falls while the move through the gate is still unanswered. The walk at the end
        // shows that the hero is not left waiting for it.
        WaitAtAGate();
        CutInTheVillage();
        _player.Shot("resumed-gate");
        Walk();
    }

    /// <summary>The icons and the windows of the battles still hear of each end.</summary>
    private void CutAndHoldBattles()
    {
        Game.Player.Hero.Level = 22;
        Game.On.Req_OpenedEvents = (client, _) => Game.Send.Res_OpenedEvents(client, CallContext.FastEncrypted, [], 1);
        Game.On.Req_ClosiongContentsDatas = (client, _, type) =>
            Game.Send.Res_ClosiongContentsDatas(
                client,
                CallContext.FastEncrypted,
                new() { ClosingContentsType = type, NextClosingRemainTime = 86400 }
            );
        // The second round repeats everything after another cut, so the listeners have to outlast
        // more than one resumption.
        for (var time = 0; time < 2; time++)
        {
            CutInTheVillage();
            _player.SetFunds(CurrencyType.DeathMatchPVPTicket, 1);
            Hold("OpenEvent_Arena", WigModeIcon.Category.EnterRVRTeamBattle, "enterButton");
            Hold("OpenEvent_Deathmatch", WigModeIcon.Category.EnterRVRDeathMatch, "SearchButton");
        }

        // Announces the end while the battle's window is still open. First the button in the
        // window has to go, and then, with the windows closed, the icon.
        void Hold(string battle, WigModeIcon.Category category, string button)
        {
            // The icon's name ends in the category's number, so a category of value 3 would give
            // iconList3.
            var icon = $"iconList{(int)category}";
            Announce(OpenEventState.Open);
            _player.Click(icon);
            _player.WaitUntil(() => _player.CanClick(button));
            Announce(OpenEventState.Close);
            _player.WaitUntil(() => !_player.CanClick(button));
            _player.Shot($"closed-{category}");
            _player.CloseAll();
            _player.WaitUntil(() => !_player.CanClick(icon));

            void Announce(OpenEventState state) =>
                Game.Send.Send_OpenEvent(
                    Game.Client,
                    CallContext.FastEncrypted,
                    new()
                    {
                        EventID = Player.IdOf(battle),
                        OpenEventState = state,
                        RemainTime = 3600,
                    }
                );
        }
    }

    /// <summary>A try beyond the permitted number enters the game again, in place of resuming the session.</summary>
    private void CutAndEnterAnew()
    {
        var (before, tries) = (Model(), Config.MaxReconnectionTryCount);
        // With none permitted, the very first try is already one too many. The old number is put
        // back below, because LoseTheServer reads it for the message it expects.
        Config.MaxReconnectionTryCount = 0;
        // The request from the first entry would otherwise satisfy the check below.
        Game.On.Heard.Clear();
        CutAndResume("anew");
        Config.MaxReconnectionTryCount = tries;
        Assert.Contains(GameC2S.Common.Req_EnterGame, Game.On.Heard);
        Assert.Equal(before, Model());
    }

    /// <summary>The server takes the hero along, and its answer is lost.</summary>
    private void CutOnAJourney()
    {
        var move = Game.On.Req_MoveZone;
        // The server records the new zone but sends nothing back, so only its side knows that the
        // hero has moved.
        Game.On.Req_MoveZone = (_, _, zone, _) =>
        {
            (Game.Player.Hero.LastZoneZParamID, Game.Player.Position) = (zone, default);
            return true;
        };
        Logic.Map.prepareChangeField(_ID_Map.WM_Wilds, "StartPoint");
        // The cut has to wait for the request. Before that, the server would not have moved the
        // hero, and there would be no lost answer.
        _player.WaitUntil(() => Game.On.Heard.Contains(GameC2S.Common.Req_MoveZone));
        Game.Cut();
        _player.WaitForText("The connection was lost on the way.");
        _player.ClickText("Confirm");
        _player.WaitForLobby();
        Game.On.Req_MoveZone = move;
        EnterWorld();
        // The client has to follow the server's record, not the map that it was leaving. The
        // journey back then sets the scene for the next steps.
        Assert.Equal((int)_ID_Map.WM_Wilds, CurrentMapID);
        _player.TravelTo(_ID_Map.WM_Grass_01);
    }

    /// <summary>A hero that is killed while nobody plays it, or during a load, lies there afterwards.</summary>
    private void FallUnseen()
    {
        var (character, health) = (Game.Player.Hero, Game.Player.Hero.HP);
        // The last argument restores the health on the server and sends the same value to the
        // client. This handler answers both revivals.
        Game.On.Req_RevivalHero = (_, _, _) =>
            Game.Send.Res_RevivalHero(
                Game.Client,
                CallContext.FastEncrypted,
                Error_Revival.Sucess,
                Game.Player.Position,
                0,
                character.HP = health
            );
        World.Instance.exit();
        _player.WaitForLobby();
        character.HP = 0;
        _player.EnterWorld();
        Revive();

        Logic.Map.prepareChangeField(_ID_Map.WM_Wilds, "StartPoint");
        // The message of the death must fall into the load, so it is sent as soon as the load has
        // begun.
        _player.WaitUntil(() => _player.IsLoading);
        Game.Send.Send_Unit_Dead_Server(
            Game.Client,
            CallContext.FastEncrypted,
            0,
            GameServer.HeroUnit,
            default,
            0,
            0,
            0,
            0,
            0,
            default,
            0
        );
        Revive();
        _player.TravelTo(_ID_Map.WM_Grass_01);

        // Waits until the client no longer sees a corpse, then lets the hero walk to show that it
        // is in play again.
        void Revive()
        {
            _player.Click("m_btnNormalRevive");
            _player.WaitUntil(() => !MyHero!.isCorpse());
            Walk();
        }
    }

    private void CutInADungeon()
    {
        AskForTheDungeon();
        _player.WaitForRun();
        Player.StandAt("Room1");
        _player.WaitUntil(() => Game.Monsters.Count > 0);
        // Copied before the cut, since the server's own list changes as monsters die.
        int[] foes = [.. Game.Monsters.Keys];

        CutAndResume("dungeon");
        // Unlike the wolf in the field, the dungeon's monsters have to be known to the client
        // again under the same numbers.
        Assert.All(foes, foe => Assert.NotNull(UnitWith(foe)));
        Assert.NotEqual(0, Model().Potions);

        // The run goes on to its end.
        _player.WaitUntil(() => Me.DungeonManager.ResultData is not null, seconds: 300);
        Assert.Equal(DungeonResult.DisplayType.Clear, Me.DungeonManager.ResultData!.DisplayType);
        _player.LeaveResult();
    }

    private void CutDuringALoad()
    {
        Game.On.Heard.Clear();
        AskForTheDungeon();
        // The request for the quests shows that the load is under way but not yet over.
        _player.WaitUntil(() => Game.On.Heard.Contains(GameC2S.Common.Req_QuestList));
        Game.Cut();
        Confirm(T_MESSAGE_BOX_CANT_RECONNECTION_WHILE_LOADING);
        SignInAndPlay();

        // The first load, before there is a world.
        World.Instance.exit();
        _player.WaitForLobby();
        // Without an answer the client stays in its first load, so the cut is sure to find it
        // there. The entry is cleared again before the next sign-in, which needs that answer.
        Game.On.Withheld.Add(GameC2S.Common.Req_EnterGame);
        Game.On.Heard.Clear();
        _player.ClickText("Start Game");
        _player.WaitUntil(() => Game.On.Heard.Contains(GameC2S.Common.Req_EnterGame));
        Game.Cut();
        Game.On.Withheld.Clear();
        Confirm(T_MESSAGE_BOX_WORLD_CONNECT_FAIL);
        SignInAndPlay();

        // A reconnection that failed keeps no later one from being tried.
        Game.Cut();
        _player.WaitForText(T_SYSTEM_MESSAGE_DISCONNECT_SERVER.Text());
        _player.WaitForText(T_WORLD_RECONNECTED.Text());
        _player.Wait(2);
    }

    private void LoseTheServer()
    {
        WaitAtAGate();
        // A crash leaves nothing to reconnect to, so the tries run out. The server opens again
        // below, because the next step needs it.
        Game.Crash();
        _player.WaitForText(T_SYSTEM_MESSAGE_RECONNECT_SERVER.Text(Config.MaxReconnectionTryCount));
        Confirm(T_MB_MESSAGE_FAIL_RECONNECT_TO_SERVER);
        Game.Open();
        _player.WaitUntil(() => _player.CanClick("touchToStart"));
    }

    private void WithholdTheResumption()
    {
        RestartAndPlay();
        // The connection itself succeeds here, and just the request to resume goes unanswered.
        Game.On.Withheld.Add(GameC2S.Common.Send_ReConnectionRequest);
        Game.Cut();
        // Allows for the pause before the next try, the time that the client waits for an answer,
        // and one second to spare.
        Confirm(T_MESSAGE_BOX_RESPONSE_PACKET_TIMEOUT, Config.NextReconnectionTryTime + Setting.ConnectWaitingTime + 1);
        _player.WaitUntil(() => _player.CanClick("touchToStart"));
    }

    private void WithholdAnAnswer()
    {
        Game.On.Withheld.Add(GameC2S.Common.Req_EnterSingleGame);
        AskForTheDungeon();
        // Looks one second before the limit, when the message must not be there yet, and then
        // gives it two more. With a limit of 10 seconds it would have to come between 9 and 11.
        _player.Wait(Setting.ConnectWaitingTime - 1);
        Assert.False(_player.Sees(T_MESSAGE_BOX_RESPONSE_PACKET_TIMEOUT.Text()));
        Confirm(T_MESSAGE_BOX_RESPONSE_PACKET_TIMEOUT, seconds: 2);
        Game.On.Withheld.Clear();
        _player.WaitForLobby();
        EnterWorld();
    }

    private void CutInTheVillage()
    {
        Game.Cut();
        // Just after the cut the client may still count as being in the world, so the wait below
        // could end too early. Seeing the reconnection begin comes first.
        _player.WaitUntil(() => World.Instance.AutoReconnEnterZone);
        _player.WaitUntil(() => _player.IsInWorld && _player.CanClick("buttonMainMenu"));
    }

    /// <summary>The gate to the outpost has covered the screen, and nobody says where it leads.</summary>
    private void WaitAtAGate()
    {
        Game.On.Heard.Clear();
        Game.On.Withheld.Add(GameC2S.Common.Req_MoveHeroPortal);
        Player.StandAt("Warp_Town");
        _player.WaitUntil(() => Game.On.Heard.Contains(GameC2S.Common.Req_MoveHeroPortal));
        // The request has already gone unanswered by now, and later moves through a portal need
        // their answers.
        Game.On.Withheld.Clear();
    }

    private void Expel()
    {
        Expel(ClientExpelReason.DuplicateLogin, T_DUPLILOGIN_POPUP_DESC1);
        SignInAndPlay();
        Expel(ClientExpelReason.HeroBan, T_DESC_HERO_BAN_EXIT);
        _player.WaitForLobby();
    }

    private void MeetImpostors()
    {
        using var stranger = Certificates.CreateForLoopback();
        // One impostor has the wrong identifier, the other the wrong certificate. Both have to be
        // turned away in the same manner.
        foreach (var open in new Action[] { () => Game.Open(Guid.NewGuid()), () => Game.Open(null, stranger) })
        {
            open();
            Game.On.Heard.Clear();
            _player.ClickText("Start Game");
            Confirm(T_MESSAGE_BOX_WORLD_CONNECT_FAIL);
            // The client must give up before it sends the false server a single request.
            Assert.Empty(Game.On.Heard);
            _player.WaitForLobby();
            Confirm(T_MESSAGE_BOX_BAD_CONNECT_STATE);
            _player.SignIn();
        }

        // Without arguments the server opens as itself again, so the entry has to succeed.
        Game.Open();
        EnterWorld();
    }

    private void BeginMaintenance()
    {
        const string Notice = "The servers close for maintenance now.";
        // Set before the expulsion, so that the client finds the service closed when it comes back
        // to the login.
        _servers.Accounts.InMaintenance = true;
        Game.Send.Send_MngNotice(Game.Client, CallContext.FastEncrypted, Notice);
        _player.WaitForText(Notice);
        Expel(ClientExpelReason.ManagerTool_Session_Kick, T_MESSAGE_BOX_DISCONNECT_FROM_REMOTE);

        _servers.Web.Heard.Clear();
        Confirm(T_MB_LOGIN_MAINTENANCE);
        _player.Wait(2);
        _player.Shot("closed");
        Assert.True(_player.Sees("Choose a region") && !_player.CanClick("touchToStart"));
        Assert.DoesNotContain("ReqLogin", _servers.Web.Heard);

        // Restarts while the maintenance lasts, and the client has to stop at its first stage.
        Main.Restart();
        _player.WaitUntil(() => _player.State == GameState.Type.Prepare);
        _player.Picture("maintenance", FirstText.GetFirstText(FirstTextIdentifier.T_MAINTENANCING));

        _servers.Accounts.InMaintenance = false;
        RestartAndPlay();
        // The list was last cleared before the restarts, so this covers them both: neither may
        // download an archive again.
        Assert.DoesNotContain(_servers.Web.Heard, path => path.EndsWith(".zip"));
    }

    private void CutAndResume(string place)
    {
        Game.Cut();
        _player.WaitForText(T_SYSTEM_MESSAGE_DISCONNECT_SERVER.Text());
        // The key is held for a whole second while the connection is down, and the hero must not
        // move at all.
        var frozen = MyHero!.getPosition();
        _player.Press(Key.W, heldSeconds: 1);
        Assert.Equal(frozen, MyHero!.getPosition());
        _player.Shot($"cut-{place}");

        _player.WaitForText(T_WORLD_RECONNECTED.Text());
        _player.WaitUntil(() => _player.IsInWorld && _player.CanClick("autoBattleButton"));
        _player.Shot($"resumed-{place}");
    }

    private void Expel(ClientExpelReason reason, _ID_TextTable text)
    {
        Game.Expel(reason);
        Confirm(text);
        // The expulsion has to leave exactly one error, and it has to name the reason.
        Assert.Contains($"{reason}", Assert.Single(_player.TakeErrors()));
    }

    private void Confirm(_ID_TextTable message, float seconds = 20)
    {
        var text = message.Text();
        _player.WaitForText(text, seconds);
        // The picture is named after the message's identifier, so T_MB_LOGIN_MAINTENANCE gives
        // "t_mb_login_maintenance".
        _player.Picture($"{message}".ToLowerInvariant());
        _player.ClickText("Confirm");
    }

    private void AskForTheDungeon()
    {
        _player.WaitUntil(() => MyHero!.getBattleStance() != BattleStance.Battle);
        // Emptied so that CutInADungeon, which waits for a first monster, cannot mistake one left
        // from the field for one of the dungeon's.
        Game.Monsters.Clear();
        GameMode.Dungeon_Single.Request_SingleGame((int)_ID_DungeonInfo.Grass_0101_Normal);
    }

    private void RestartAndPlay()
    {
        Main.Restart();
        _player.WaitUntil(() => _player.State == GameState.Type.CI);
        SignInAndPlay();
    }

    private void SignInAndPlay()
    {
        _player.SignIn();
        EnterWorld();
    }

    private void EnterWorld()
    {
        _player.EnterWorld();
        Walk();
    }

    /// <summary>The hero obeys, and the server hears where it stops.</summary>
    private void Walk()
    {
        var before = Game.Player.Position;
        _stride = _stride == Key.W ? Key.S : Key.W;
        _player.Press(_stride, heldSeconds: 0.3f);
        // The position compared is the server's, so a hero that moves on the screen alone does not
        // pass.
        _player.WaitUntil(() => Game.Player.Position != before);
    }

    /// <summary>
    /// Needs a server without other monsters, because it waits until none is left. The second click
    /// switches the automatic battle off again, and the pause leaves time for the drop to be picked
    /// up.
    /// </summary>
    private void KillOne()
    {
        Game.Spawn("M_Sporeling", MyHero!.getPosition() + Vector3.UnitZ * 2);
        _player.Click("autoBattleButton");
        _player.WaitUntil(() => Game.Monsters.Count == 0, seconds: 60);
        _player.Click("autoBattleButton");
        _player.Wait(3);
    }
}

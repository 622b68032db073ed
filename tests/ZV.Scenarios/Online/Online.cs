/*
 * Drives the client through its own interface while holding the server objects too, so that a step
 * can be checked from both ends. Play runs the steps in a fixed order, because later ones count on
 * what earlier ones left: the gold that MeetTheGuard earns is part of the sum that Fight expects.
 * The steps share no fields of their own; the player, the servers and the client's static state
 * carry everything from one to the next. Where the server acts, a step sends through game.Send or
 * chat.Say and then waits until the client shows the result.
 */
using ZV.Rmi;
using ZV.TestServer;
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>
/// A new player's first session over real sockets: patch, hero, quests, company, a fight, and both kinds of chat.
/// </summary>
public sealed class Online : Scenario
{
    /// <summary>
    /// One number for the figure in the field and for the sender in both chats.
    /// </summary>
    private const long BranIdx = 900;
    /// <summary>
    /// Counts the one that Fight spawns alone as well as the four from its loop. The expected stack
    /// and gold are worked out from it.
    /// </summary>
    private const int Sporelings = 5;

    private static CallContext Reliable => CallContext.FastEncrypted;
    private static long Gold => Holdings.Gold;

    /// <summary>
    /// An object that is present but inactive does not count, so zero means that no active drop is
    /// left in the scene.
    /// </summary>
    private static int Drops => Scenes.FindAll<DropObject>().Count(drop => drop.IsActiveAndEnabled);

    protected override void Play(Player player)
    {
        var servers = player.GoOnline();
        Patch(player);
        player.SignIn();
        player.CreateHero(_ID_Hero.H_Warrior, AllianceType.Verere);
        player.EnterWorld();
        player.Wait(2);
        player.Shot("village");
        // The name is read from the server's hero, which shows that the creation got there and not
        // just onto the screen.
        Assert.Equal("Rowan", servers.Game.Player.Hero.HeroName);

        MeetTheGuard(player, servers.Game);
        MeetBran(player, servers.Game);
        Fight(player, servers.Game);
        Talk(player, servers.Chat);
        ReturnWithWebChat(player, servers);
    }

    private static void Patch(Player player)
    {
        player.StartAtLogos();
        player.Picture("patch", "Confirm");
        player.ClickText("Confirm");
        player.WaitUntil(() => player.CanClick("touchToStart"), seconds: 120);
        player.Picture("title");
        // Loading through the resource manager shows that the patched content is what the game now
        // uses. A missing asset gives null and fails the comparison.
        Assert.Equal(
            ContentService.PatchedText,
            ResourceManager.Instance.Load<TextAsset>(ContentService.PatchedAsset)?.Text
        );
    }

    private static void MeetTheGuard(Player player, GameServer game)
    {
        FollowQuest(player, "BtnProgress");
        FollowQuest(player, "BtnComplete");
        // The reward arrives some time after the click. The sum has to match exactly, since Fight
        // later expects two such rewards and the drops, and nothing else.
        player.WaitUntil(() => Gold == GameServer.QuestGold);
        FollowQuest(player, "BtnProgress");
        player.WaitUntil(() => game.Player.Quest!.State == Shared.QuestState.Progress);
        player.Press(Key.W, heldSeconds: 0.3f);
    }

    /// <summary>
    /// Lets the hero walk to whoever the main quest names, hears them out and presses the window's button.
    /// </summary>
    private static void FollowQuest(Player player, string button)
    {
        player.Wait(1);
        // The quest's line is clicked only if nothing is under way yet: no automatic walk, no open
        // talk and no button to press.
        if (
            !AutoPlay!.IsEnabledQuest()
            && !TalkBoxManager.Instance.IsBoxOpenExceptBubbleType()
            && !player.CanClick(button)
        )
            player.ClickText(player.Texts().First(text => text.EndsWith("(Main)")));

        // The minute allows for the walk. Either the talk or the button itself may come first.
        player.WaitUntil(() => player.CanClick("btnNextTalk") || player.CanClick(button), seconds: 60);
        // Turns one page a second, the pause giving the window time to change. It stops as soon as
        // the button is there, even if a next page is still offered.
        for (player.Wait(1); player.CanClick("btnNextTalk") && !player.CanClick(button); player.Wait(1))
            player.Click("btnNextTalk");
        player.WaitUntil(() => player.CanClick(button));
        player.Shot("quest");
        player.Click(button);
    }

    private static void MeetBran(Player player, GameServer game)
    {
        Player.StandAt("Sporelings1");
        player.Press(Key.W, heldSeconds: 0.3f);
        // The server learns the hero's place from its movement, so a short step follows the jump,
        // and the test goes on once both sides agree to within 0.1.
        player.WaitUntil(() => Distance(game.Player.Position, MyHero!.getPosition()) < 0.1f);

        var ahead = Rig!.getDirection();
        // Five units ahead and two to the side. For a hero facing (0, 0, 1) the cross product is
        // (-1, 0, 0), so the start lies at (-2, 0, 5) from the hero and the goal at (0, 0, 5).
        var start = MyHero!.getPosition() + ahead * 5 + Vector3.Cross(ahead, Vector3.UnitY) * 2;
        var goal = start + Vector3.UnitX * 2;
        var unit = game.Introduce(BranIdx, "Bran", start);
        player.WaitForText("Bran");
        player.Wait(1);
        var bran = UnitWith(unit)!;

        var now = game.Host.Milliseconds / 1000f;
        game.Send.Sync_HeroSyncData_MoveStart(
            game.Client,
            Reliable,
            unit,
            new()
            {
                Time = now,
                X = start.X,
                Z = start.Z,
            }
        );
        // Sent at once, but stamped 0.4 seconds after the start, so the client has to spread the
        // two units of the way over that time.
        game.Send.Sync_HeroSyncData_MoveStop(
            game.Client,
            Reliable,
            unit,
            new()
            {
                Time = now + 0.4f,
                X = goal.X,
                Z = goal.Z,
            }
        );
        player.WaitAtPace(() => Distance(bran.getPosition(), goal) < 0.3f);

        // Borrowed from the second quick slot of the player's own hero.
        var skill = game.Player.Hero.SkillQuickSlotZParamIDs[1];
        game.Send.Sync_HeroSkillStartData_Simple(
            game.Client,
            Reliable,
            unit,
            new()
            {
                Time = game.Host.Milliseconds / 1000f,
                SkillZParamID = skill,
                X = goal.X,
                Z = goal.Z,
            }
        );
        // While no skill runs, the left side is null and the comparison is false, so the wait
        // simply goes on.
        player.WaitAtPace(() => (int?)bran.getCurrentSkill()?.getID() == skill);
        player.Wait(0.3f);
        player.Shot("company");
    }

    private static void Fight(Player player, GameServer game)
    {
        // Both places are fixed before the monster appears, so they stay put if the hero moves.
        var (far, near) = (MyHero!.getPosition() + Vector3.UnitZ * 6, MyHero!.getPosition() + Vector3.UnitZ * 1.5f);
        var unit = game.Spawn("M_Sporeling", far);
        player.WaitUntil(() => UnitWith(unit) is not null);
        var monster = UnitWith(unit)!;
        player.Wait(1);
        // The move begins at Position and ends at LastPosition: from 6 to 1.5 units away, which is
        // 4.5 units in 2000 milliseconds.
        game.Send.Send_Monster_Move(
            game.Client,
            Reliable,
            new()
            {
                UnitIdx = unit,
                Position = far,
                LastPosition = near,
                TimeMS = 2000,
            }
        );
        player.WaitUntil(() => Distance(monster.getPosition(), near) < 0.3f);

        game.Attack(unit, "Mon_Attack1", near, -Vector3.UnitZ);
        player.WaitUntil(() => monster.getCurrentSkill() is not null);
        player.WaitUntil(() => MyHero!.getHP() == game.Player.Hero.HP);

        // Runs for 1 to 4, which sets the monsters in a row at -1.5, -0.5, 0.5 and 1.5 beside the
        // first one's place and one unit behind it.
        for (var more = 1; more < Sporelings; more++)
            game.Spawn("M_Sporeling", near + new Vector3(more - 2.5f, 0, 1));
        player.Click("autoBattleButton");
        player.WaitUntil(() => Drops > 0, seconds: 60);
        player.Picture("drop");
        player.WaitUntil(() => game.Monsters.Count == 0, seconds: 120);
        // Gives the last monster's drop time to appear. Without the pause, the wait for no drops
        // could end before that drop exists, and the stack would be counted too early.
        player.Wait(0.5f);
        player.WaitUntil(() => Drops == 0);
        Assert.Equal(Sporelings, Holdings.Bag.GetItemByIdx(1)!.DBData.ItemStack);

        FollowQuest(player, "BtnComplete");
        player.WaitUntil(() => Gold == 2 * GameServer.QuestGold + Sporelings * GameServer.DroppedGold);

        // The guard has more to say.
        player.WaitUntil(() => TalkBoxManager.Instance.IsBoxOpenExceptBubbleType());
        player.CloseAll();
    }

    private static void Talk(Player player, ChatServer chat)
    {
        chat.Say(BranIdx, "Bran", Line("Well met"));
        player.WaitForText("Well met");
        player.ClickText(player.Texts().First(text => text.Contains("Well met")));
        player.Click("ButtonTabField");
        player.Type("And you");
        player.Click("objButtonSendEnable");
        // Waiting comes first, because Assert.Single would fail on a list that is still empty.
        player.WaitUntil(() => chat.Heard.Count > 0);
        Assert.EndsWith("And you", Assert.Single(chat.Heard));
        player.Picture("chat", "And you");
        player.Click("buttonClose");

        // The next line may be typed before the last one is answered.
        ChatManager.Instance.ChatMessageField("Off to the mill", isNormal: true);
        ChatManager.Instance.ChatMessageField("Coming?", isNormal: true);
        player.WaitForText("Coming?");

        // The chat comes back by itself, and does not disturb the game.
        chat.Cut();
        // A different client object tells of a new connection, which the enabled chat alone would
        // not prove.
        var first = chat.Client;
        player.WaitUntil(() => chat.Client != first && ChatManager.Instance.IsEnableChat());
    }

    private static void ReturnWithWebChat(Player player, Servers servers)
    {
        var gold = Gold;
        World.Instance.exit();
        player.WaitForLobby();
        (Config.EnableWebSocketChatSever, servers.Accounts.OffersWebChat) = (1, true);
        // Both switches for the web chat, the client's and the account server's, are set in the
        // lobby, before the entry that has to use them.
        player.EnterWorld();
        Assert.Equal(gold, Gold);
        Assert.True(Distance(servers.Game.Player.Position, MyHero!.getPosition()) < 0.5f);

        servers.WebChat.Say(BranIdx, "Bran", Line("Back again?"));
        player.WaitAtPace(() => player.Sees("Back again?"));
        player.Shot("web-chat");
    }

    /// <summary>
    /// Line("Well met") gives "T:0|L:en|C:-1|M:Well met".
    /// </summary>
    private static string Line(string text) => $"T:0|L:en|C:-1|M:{text}";

    /// <summary>
    /// Height is left out: from (0, 5, 0) to (3, 9, 4) the distance is 5.
    /// </summary>
    private static float Distance(Vector3 from, Vector3 to) => ((from - to) with { Y = 0 }).Length();
}

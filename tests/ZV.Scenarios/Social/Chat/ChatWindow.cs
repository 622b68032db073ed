/*
 * Drives the chat window through one long session, in which each step starts from what the last
 * one left. The open window, the selected tab and the text in the input field all carry over, so
 * the order in Play matters. Lines arrive in two ways: typed into the field, or handed to
 * ChatManager as if a server had sent them. Checks mostly read the newest line in the list, or the
 * texts on the screen. The flood comes last, since it ends with the player banned from chatting.
 */
using Shared;
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>
/// The player chats in two scripts, shares an item, looks at another hero, and is banned for flooding.
/// </summary>
public sealed class ChatWindow : Scenario
{
    private static ChatManager Chat => ChatManager.Instance;
    /// <summary>
    /// Picks the first grade 3 row of its kind from the design tables, so no item number is fixed
    /// here. First throws if the tables hold no such row.
    /// </summary>
    private static Data_Item Sword =>
        Design.GetAllData_Item().Values.First(row => row.Sub == IC_Sub_BigSword && row.Grade == 3);

    protected override void Play(Player player)
    {
        player.StartInField();
        player.Tap("objChatInputButton");
        Say(player, "Well met! Who is coming to the Mossy Hollow with me before the sun goes down?");
        // A configuration may lack these.
        Config.ChatNameColor = Config.MiniChatMyNameColor = "";
        // The line before has left the cursor in the field.
        Input.FeedText("안녕하세요");
        player.Press(Key.Enter);
        BeRefused(player);
        player.Tap("buttonClose", "bubble");
        // Counts labels after the window was closed. Exactly two must hold the line, so a missing
        // copy fails as surely as a surplus one.
        Assert.Equal(2, player.Texts().Count(text => text.Contains("안녕하세요")));

        TalkPastTheGuild(player);
        ShareItem(player);
        UseMacros(player);
        LookAtHero(player);
        Shout(player);
        TravelInMidSentence(player);
        Flood(player);
    }

    /// <summary>
    /// Waits for the first five characters only, so a line must have at least five or the range
    /// throws. "for me" waits for "for m".
    /// </summary>
    private static void Say(Player player, string line)
    {
        player.Fill("inputChatContentLine", line);
        player.Click("objButtonSendEnable");
        player.WaitForText(line[..5]);
    }

    /// <summary>Enter sends the line, and closes the box that refuses it.</summary>
    private static void BeRefused(Player player)
    {
        player.Click("ButtonTabWhisper");
        player.Fill("inputChatContentLine", "Anyone?");
        player.Press(Key.Enter);
        player.WaitForText("There is nobody to whisper to.");
        player.Wait(1);
        player.Press(Key.Enter);
        // The tab can be clicked again only once the box is gone, so this wait is the proof that
        // Enter closed it.
        player.WaitUntil(() => player.CanClick("ButtonTabAlliance"));
        player.Click("ButtonTabAlliance");
    }

    /// <summary>
    /// Relies on the order of the children in the list area, the newest line being the last. Throws
    /// if the area is missing or holds no line.
    /// </summary>
    private static ChatDisplayInfo LastLine(Player player) =>
        player.Find("WigChatListArea")!.GetComponentsInChildren<ChatDisplayInfo>().Last();

    /// <summary>
    /// Clicks near the beginning of a label in the newest line. The point (16, -11) is in the
    /// label's own units and goes through world space to the screen, so it follows the label
    /// wherever the list has put it.
    /// </summary>
    private static void ClickStart(Player player, string label)
    {
        var corner = LastLine(player)
            .GetComponentsInChildren<Label>()
            .First(each => each.SceneObject.Name == label)
            .Transform;
        player.ClickAt(Canvas.WorldToScreen(corner.TransformPoint(new(16, -11, 0))));
        player.Wait(1);
    }

    /// <summary>Only the guild's lines are numbered, and one of them is the oldest of a full list.</summary>
    private static void TalkPastTheGuild(Player player)
    {
        // The limit is lowered to 2 so that ten lines overfill the list, and the old value is kept
        // to be put back below. The same guild line is sent ten times, and only its number
        // changes, from 1000 to 1009.
        var (count, guild) = (Config.ChatDisplayCount, Line(ChannelType.Guild, "T:0|L:en|C:-1|M:Any news?"));
        Config.ChatDisplayCount = 2;
        player.Click("objChatInputButton");
        player.Click("ButtonTabTotal");
        for (var number = 1000; number < 1010; number++)
            Chat.ReceivedMessageGuild(number, false, guild);
        // This line carries number 0. Sorted by number alone it would stand before 1000 and be
        // taken for the oldest, yet it has to be the last one shown.
        Chat.ReceivedMessageNormal(0, false, Line(ChannelType.Alliance, "T:0|L:en|C:-1|M:None at all."));
        player.Wait(0.5f);
        Assert.Equal("None at all.", LastLine(player).GetChatData()!.srcMessage);
        Config.ChatDisplayCount = count;
        // Back to the alliance tab before closing, because the steps that follow send their lines
        // without choosing a tab.
        player.Click("ButtonTabAlliance");
        player.Click("buttonClose");
    }

    /// <summary>
    /// Content is a row of fields parted by "|". What follows "M:" is the message itself:
    /// "T:0|L:en|C:-1|M:None at all." is read back as "None at all."
    /// </summary>
    private static Shared.ChatData Line(ChannelType channel, string content) =>
        new()
        {
            ChatType = ChatType.Normal,
            ChannelType = channel,
            FromHIDX = 900,
            FromHeroName = "Isolde",
            Content = content,
        };

    private static void UseMacros(Player player)
    {
        player.Tap("ButtonMacroEnable");
        player.Tap("sendButton", "macros");
        // Right after a macro is sent, the button must not take another click.
        Assert.False(player.CanClick("sendButton"));
        player.Tap("userTabButton");
        player.Fill("userMacroText", "For the realm!");
        player.Tap("userTabButton");
        player.Tap("sendButton", "own-macros");
        Assert.Equal("For the realm!", LastLine(player).GetChatData()!.srcMessage);
        player.Tap("closeButton");
    }

    /// <summary>
    /// Reaches the hero sheet in three ways: from the name in a chat line, by a request for the
    /// player's own hero, and from an answer made up here.
    /// </summary>
    private static void LookAtHero(Player player)
    {
        Chat.ReceivedMessageNormal(0, false, Line(ChannelType.Alliance, "T:0|L:en|C:0|M:"));
        player.Wait(0.5f);
        ClickStart(player, "LabelName");
        player.Shot("hero-menu");
        player.Tap("Button_HeroInfo", "hero-sheet");
        Assert.True(player.Sees("Lv. 50"));
        player.Tap("objCloseButton");

        // Asking for the player's own number gives a sheet whose power can be compared with
        // MainHero.Power.
        Logic.Heroes.RequestOtherHeroInfo(MyHeroData.HIDX);
        player.Wait(1);
        Assert.Equal(Formats.Grouped(MainHero.Power), player.Find("labelBattlePower")!.GetComponent<Label>()!.Text);
        player.Tap("objCloseButton");

        // The made-up hero wears a single item, so the first ItemSlot found below is the sword.
        player.Receiver.ResRemoteHeroInfo(
            Error_Remote.SUCCESS,
            new()
            {
                ZParamID = (int)_ID_Hero.H_Warrior,
                HeroName = "Bran",
                HeroLevel = 30,
                HeroShapeData = new(),
                EquippedItems = [new() { ZParamID = Sword.ID, EnchantLevel = 3 }],
            }
        );
        player.Picture("armed-hero");
        var slot = player.Find("WigEquipItemArea")!.GetComponentInChildren<ItemSlot>()!;
        player.ClickAt(Player.MiddleOf(slot.SceneObject));
        player.WaitForText("Attributes");
        player.Tap("objButtonClose");
        player.Tap("objCloseButton");
    }

    private static void Flood(Player player)
    {
        Design.GetData_ShareConstant(_ID_ShareConstant.CHAT_BAN_KEEP_TIME)!.Value = 150_000;
        player.Wait(6);
        // Stops as soon as the ban falls, and after ten lines at the latest.
        for (var i = 0; !Chat.IsBan() && i < 10; i++)
            Say(player, $"Line {i}");
        player.Wait(10.5f);
        player.Fill("inputChatContentLine", "Too much");
        player.Tap("objButtonSendEnable", "banned");
        // The ban of 150,000 ms is 150 s. After 10.5 s less than 140 s are left, so "Wait 13" fits
        // 130 to 139 and shows that the time runs down.
        Assert.Contains(player.Texts(), text => text.Contains("Wait 13"));
        Assert.False(player.Sees("Too much"));
    }

    /// <summary>
    /// Leaves a line half typed, changes the map and sends another. The field tab must still be the
    /// chosen one, which the FIELD type of the sent line shows.
    /// </summary>
    private static void TravelInMidSentence(Player player)
    {
        player.Click("ButtonTabField");
        player.Fill("inputChatContentLine", "Wait ");
        player.TravelTo(_ID_Map.WM_Wilds);
        player.Tap("objChatInputButton");
        Say(player, "for me");
        Assert.Equal(ChatMsgType.FIELD, LastLine(player).GetChatData()!.messageType);
    }

    /// <summary>A megaphone is good for one line.</summary>
    private static void Shout(Player player)
    {
        var megaphones = player.Receive("Megaphone", 2);
        player.Click("ButtonMegaphoneEnable");
        Say(player, "The bridge is down!");
        Assert.True(player.Sees("x 1"));
        // Sent without pressing the megaphone button again. One of the two was spent on the line
        // before, so the stack must stay at 1.
        Say(player, "Take the ford");
        Assert.Equal(1, Holdings.Bag.GetItemByIdx(megaphones)!.ItemStack);
    }

    private static void ShareItem(Player player)
    {
        var name = Names.Item(Sword.ID);
        var sword = player.Receive(name, change: item => item.EnchantLevel = 5);
        // The window was closed at the end of the guild step, so it has to be opened again.
        player.Tap("objChatInputButton");
        player.Tap("ButtonItemLink");
        player.ClickItem(sword);
        player.ClickText(T_ITEM_DETAIL_LINK.Text());
        player.Confirm("share");
        player.Shot("shared");

        ClickStart(player, "Message");
        player.Shot("item-link");
        // Contains, not Equal, because the label may show more than the plain name for a sword at
        // level 5.
        Assert.Contains(name, player.Find("labelItemName")!.GetComponent<Label>()!.Text);
        player.Tap("objButtonClose");
    }
}

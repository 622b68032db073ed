/*
 * Drives the chat from both ends. Hear, Notice and the whisper calls play lines arriving from the
 * server, and Lines shows what each channel's list made of them. Lines going out are caught in
 * Said with their arguments; where a call passes a callback, a test answers for the server by
 * invoking that last argument. Further tests cover macros, the message feed, masking of bad words
 * and the chat log. Time passes only through Host, so bans and repeat windows end when a test lets
 * them.
 */
using Shared;
using ZV.UI;

namespace ZV.Tests;

public sealed class ChatTests() : SocialTest(Rows)
{
    /// <summary>
    /// Grades 7 and 2 fall on either side of what is worth announcing when an item is obtained. The
    /// repeat limit on T_COMMON_YES is what the feed test relies on.
    /// </summary>
    private const string Rows = """
        Item: [{ ID: Relic_Blade 100, Name: Dawnblade, Grade: 7 }, { ID: Stick 101, Name: Stick, Grade: 2 }]
        SystemMsgInfo: [{ ID: T_COMMON_YES, UI_Location: LT_LocalSystem, OutputChat: 1, RepeatLimit: 1 }]
        """;

    /// <summary>
    /// Everything after M: is the text, bars and colons included. With C:-1 that text is shown;
    /// another number picks a ready-made line instead, and an unknown one leaves an empty line. An
    /// unknown type is shown as it came, while a known type with missing or unreadable fields is
    /// dropped, which null stands for. U+2060 after a bracket keeps typed markup from working as a
    /// tag.
    /// </summary>
    [Theory]
    [InlineData("T:0|L:en|C:-1|M:a|b", "a|b")]
    [InlineData("T:0|L:en|C:-1|M:TEAM: go", "TEAM: go")]
    [InlineData("T:0|L:en|C:1|M:hi", "Thank you!")]
    [InlineData("T:0|L:en|C:99999|M:hi", "")]
    [InlineData("T:7|anything", "T:7|anything")]
    [InlineData("T:0|L:en|C:-1|M:[[-]FFFF00]a\n[url=T:2|x]b", "[\u2060[\u2060-]FFFF00]a [\u2060url=T:2|x]b")]
    [InlineData("T:7|[FF0000]x", "T:7|[\u2060FF0000]x")]
    [InlineData("T:1|ID:100|Enchant:5|x][FF0000]y", null)]
    [InlineData("T:1|ID:100|Enchant:5|BreakLimit:0", "[+5 Dawnblade]")]
    [InlineData("T:2|MapID:1478|x:1.5|y:NaN|z:?", "[Dawnmere Meadow]")]
    [InlineData("T:5|ID:100|Enchant:0|SubGrade:250|item_idx:4|", "Dawnblade")]
    [InlineData("T:0|L:en|M:hi", null)]
    [InlineData("T:1|ID:31337|Enchant:5", null)]
    [InlineData("T:2|MapID:1478|x:1", null)]
    [InlineData("T:3|spell_pattern_zparam_id:x", null)]
    [InlineData("T:4|", null)]
    [InlineData("hello", null)]
    [InlineData("", null)]
    public void AnotherPlayersLineIsShownOrDropped(string content, string? shown)
    {
        Hear(content);
        // Strip takes out working tags, so brackets still here are plain text. A dropped line
        // gives null, and a line listed twice would throw.
        Assert.Equal(shown, Lines(ChatMsgType.FIELD).Select(Toolkit.TextMarkup.Strip).SingleOrDefault());
    }

    [Fact]
    public void ANameCannotSpeakInTheGamesVoice()
    {
        // Had the colour codes in this name worked as tags, Strip would remove them. Finding
        // FFE566 afterwards shows that they became plain letters, for a channel line, a whisper
        // and a notice alike.
        const string Forged = "[FFE566]System[FF]][FFE566]";
        Hear(Plain("a"), name: Forged);
        Chat.ReceivedMessageWhisper(Forged, 5, Plain("b"));

        Assert.All(
            Chat.GetListChatDataInfo(ChatMsgType.ALL)!,
            line => Assert.Contains("FFE566", Toolkit.TextMarkup.Strip(line.senderName))
        );
        Assert.Contains(
            "FFE566",
            Notice($"message_id:869683|hero_idx:1|hero_name:{Forged}|guild_donation_zparam_id:122908|")
        );
    }

    [Fact]
    public void ListsAreBoundedAndBlockedHeroesUnheard()
    {
        Config.ChatDisplayCount = 3;
        Me.FriendContainer.AddBlock(new() { HeroDisplayData = new() { HIDX = 9 } });
        List<string> heard = [];
        Chat.RegisterCallbackMessageReceived(ChatMsgType.ALL, line => heard.Add(line.srcMessage));

        Hear(Plain("a"));
        Hear(Plain("b"), from: HeroIdx);
        Hear(Plain("spam"), from: 9);
        Hear(Plain("c"));

        // With a display count of 3 the channel's list has let go of its oldest line and holds
        // two, while ALL still has three. The blocked hero 9 reaches neither list nor callback.
        Assert.Equal(["b", "c"], Lines(ChatMsgType.FIELD));
        Assert.Equal(["a", "b", "c"], Lines(ChatMsgType.ALL));
        Assert.Equal(["a", "b", "c"], heard);
        Config.LanguageFilter = ~0;
        // Of the two lines left in this list one is the hero's own, and the count is 1.
        Assert.Equal(1, Chat.GetNotReadCount(ChatMsgType.FIELD));
    }

    [Fact]
    public void ANewGuildsFirstLinesAreNotTakenForHistory()
    {
        Config.ChatDisplayCount = 3;
        // A new guild numbers its lines from 1 again. Those indexes are below the 1001 seen
        // before, yet the lines must count as new.
        foreach (var index in (long[])[1000, 1001, 1, 2])
            Hear(Plain($"{index}"), channel: ChannelType.Guild, index: index);

        Assert.Equal(["1", "2"], Lines(ChatMsgType.GUILD));
    }

    [Fact]
    public void LinesGoOutOnlyOnChannelsThatCanBeUsed()
    {
        // Without a guild the line is refused with a prompt, and with the connection down a field
        // line is too, so nothing has been sent at this point.
        Assert.False(Chat.ChatMessageGuild("hi", true));
        Confirm(T_WINDOW_CHAT_NOT_JOIN_GUILD);
        Connection.IsUp = false;
        Chat.ChatMessageField("hi", true);
        Confirm(T_SYSTEM_MESSAGE_CHAT_BAN);
        Assert.Empty(Said);

        Connection.IsUp = true;
        Chat.ReceivedMessageWhisper("Bran", 5, Plain("psst"));
        Chat.ReceivedMessageWhisper("Cole", 6, Plain("psst"));
        Chat.ChatMessageWhisper("hi", true);
        // The reply goes to hero 5, who whispered first, and not to 6, who whispered last.
        Assert.Equal([0, 5L, Plain("hi"), null], Assert.Single(Said).Arguments);
    }

    [Fact]
    public void LinksCarryTheItemAndWaitForABanToEnd()
    {
        var item = Own("Relic_Blade", level: 5);
        item.OptionList.Add(new() { ZParamID = 8, Ratio = 90 });
        // No item with index 404 is put in the bag, so the link writes 0 for the jewel's ID and
        // enchant level.
        item.DBData.JewelLinkList.Add(
            new()
            {
                Socket = 1,
                SocketType = 2,
                ItemIdx = 404,
            }
        );
        Chat.ReceivedSendResult(ErrorResult.FAILED_CHAT_BAN);
        Chat.SendItemLink(item, ChatMsgType.FIELD);
        Assert.Empty(Said);

        // Without a screen there is no chat window to follow the link.
        World.Instance.setMainUI(null);
        // Long enough for the ban to run out; the same link was held back before.
        Host.Run(31);
        Chat.SendItemLink(item, ChatMsgType.FIELD);
        Chat.SendPositionLink(1478, new(1.5f, 0, -20.123456f), ChatMsgType.ALLIANCE);
        // Each list in an item link is a count followed by that many numbered fields. Coordinates
        // are written without padding, and the long one is rounded to -20.12346.
        Assert.Equal(
            [
                "T:1|ID:100|Enchant:5|BreakLimit:0|OptionCount:1|OptionLinkID0:8|OptionRatio0:90|UniqueOptionCount:0|UniqueSkillCount:0|ExtraSocketCount:0"
                    + "|JewelCount:1|JewelSocket0:1|JewelZParmID0:0|JewelSocketType0:2|JewelEnchantLevel0:0|GrowthAttributeCount:0|SubGrade:0|AcquireType:0|ExtraLevel:0",
                "T:2|MapID:1478|x:1.5|y:0|z:-20.12346",
            ],
            Said.Select(line => line.Arguments[2])
        );
    }

    /// <summary>
    /// Origin and grade decide together: origin 1 is announced for the grade 7 blade but not for
    /// the grade 2 stick, while origin 4 is announced even for the stick. Origins 3 and 9 announce
    /// nothing here.
    /// </summary>
    [Theory]
    [InlineData("Relic_Blade", 1, "Aria obtained")]
    [InlineData("Relic_Blade", 2, "Aria promoted")]
    [InlineData("Stick", 4, "Aria forged")]
    [InlineData("Stick", 1, null)]
    [InlineData("Stick", 9, null)]
    [InlineData("Relic_Blade", 3, null)]
    public void AnItemBoastIsReadBack(string name, int origin, string? opening)
    {
        var item = Own(name);
        item.DBData.ExtraLevel = 5;
        Chat.ChatMessageProud(item, origin);
        // The boast is sent in all these cases, even the ones nobody will see; the choice is made
        // when it is read back.
        var contents = (string)Assert.Single(Said).Arguments[3]!;
        var fields = contents.Split('|');
        // Fields are checked by position as well as by name, so adding or moving one shows up
        // here.
        Assert.Equal((62, "ielk5", $"from_contents:{origin}"), (fields.Length, fields[22], fields[60]));

        var text = Notice(contents);
        if (opening is null)
        {
            Assert.Empty(Lines(ChatMsgType.ALL));
            return;
        }
        // The optional character before the name leaves room for a bracket.
        Assert.Matches($"^{opening}.* .?{item.Name}", text);
        var line = new ChatData { srcMessage = Assert.Single(Lines(ChatMsgType.ALL)) };
        Assert.Equal(ChatManager.UserChatMessageType.Noraml, Chat.GetUserChatMessageType(ref line));
    }

    /// <summary>
    /// A notice without a message ID is shown as it stands. One that lacks fields its sentence
    /// needs becomes empty, but an unreadable hero index does no harm to the donation line. A hero
    /// named {0} must come out as typed and not be taken for a placeholder.
    /// </summary>
    [Theory]
    [InlineData("Servers restart soon", "Servers restart soon")]
    [InlineData("message_id:113170|notice_msg:Welcome", "Welcome")]
    [InlineData("message_id:115016|item_zparam_id:101|ilv:0|item_amount:3", "Obtained Stick x3")]
    [InlineData(
        "message_id:869683|hero_idx:oops|hero_name:{0}|guild_donation_zparam_id:122908|",
        "{0} made a generous donation to the guild!"
    )]
    [InlineData("message_id:249556|hero_idx:1|hero_name:Bran|item_zparam_id:100", "")]
    [InlineData("message_id:858074|", "")]
    [InlineData("message_id:749349|hero_idx:1", "")]
    public void NoticesArePutIntoWords(string contents, string expected) => Assert.Equal(expected, Notice(contents));

    [Fact]
    public void AnAppraisalIsNeverRoundedUp()
    {
        Chat.ChatMessageProudPassiveCard(1, 0.9999f, 2, 3);
        // 0.9999 is cut to 99.9; rounding would claim a perfect 100.
        Assert.EndsWith("|grade_percentage:99.9|stat_value_1:2|stat_value_2:3|", (string)Said[0].Arguments[3]!);
    }

    [Fact]
    public void AFailedConnectionEndsTheWaitForGuildHistory()
    {
        bool? connected = null;
        Chat.IsGuildChatHistoryWatting = true;
        Chat.TryConnectServer(result => connected = result);
        // The failure has to reach the callback and clear the waiting flag before TryConnectServer
        // returns, as nothing runs the host in between.
        Assert.Equal((false, false), (connected, Chat.IsGuildChatHistoryWatting));
    }

    [Fact]
    public void GuildHistoryGoesBeforeLiveLines()
    {
        // The live line comes first and has the highest index, so the older lines answered later
        // must be put in front of it.
        Hear(Plain("live"), channel: ChannelType.Guild, index: 1000);
        Connection.IsLogin = false;
        Chat.TryConnectChatServer(null);
        ((Action<ErrorResult, ChatConfigData>)Said[^1].Arguments[^1]!)(
            ErrorResult.SUCCESS,
            new() { GuildChatLogCachingCount = 300 }
        );

        Chat.IsGuildChatHistoryWatting = true;
        Chat.TryGuildChatHistorySync(999);
        ((Action<List<ChatLogData>>)Said[^1].Arguments[^1]!)([
            new() { Index = 998, Data = Plain("first") },
            new() { Index = 999, Data = Plain("second") },
        ]);
        Notice("message_id:869683|hero_idx:1|hero_name:Bran|guild_donation_zparam_id:122908|");

        Assert.Equal(["first", "second", "live"], Lines(ChatMsgType.GUILD)[..3]);
        // ALL holds the live line and the notice; history goes to the guild's list alone.
        Assert.Equal(2, Lines(ChatMsgType.ALL).Count);
        Chat.TrySendGuildChatHistroy();
        // The next request asks from 997, one below the oldest index received.
        Assert.Equal(997L, Said[^1].Arguments[2]);
    }

    [Fact]
    public void FavouriteMacrosComeFirstInMarkingOrder()
    {
        World.Instance.CurrentMapInfo = ChangeMapInfo.ForField(Design.GetData_Map(_ID_Map.WM_Grass_01)!);
        var count = Chat.GetGeneralMacroText().Count;
        // Marks 5, 3 and 1, then takes 5 back. That leaves 3 and 1 in front in the order they were
        // marked, and 5 returns to its place among the rest.
        foreach (var (mark, index) in new[] { (true, 5), (true, 3), (true, 1), (false, 5) })
            Chat.SaveFavoritePreference(mark, false, count, index);
        Assert.Equal([3, 1, 0, 2, 4, 5, 6, 7, 8], Chat.GetGeneralMacroText().Select(macro => macro.Index));

        List<UserMacroChatNode> own = [];
        Chat.SaveFavoritePreference(true, true, 10, 2);
        // The list stays empty until the answer below arrives. It then holds all ten slots, with
        // favourite 2 first and slot 0 after it.
        Chat.GetUserMacroTexts(own.AddRange);
        Answer("Req_GetSaveChatList", ListOf(new IntStringPair { First = 2, Second = "brb" }));
        Assert.Equal((10, "brb", true, 0), (own.Count, own[0].MacroText, own[0].IsFavorite, own[1].Index));
    }

    [Fact]
    public void TheFeedDropsARepeatUntilItsWindowHasPassed()
    {
        List<int> shown = [];
        for (var i = 0; i < 3; i++)
        {
            Prompts.Tell(T_COMMON_YES);
            shown.Add(TakeFeed().Count);
            // The tries fall at 0, 0.6 and 1.2 of the window. The third is shown, so the dropped
            // second one did not start the window afresh.
            Host.Run(Config.SystemMessageRemainTime * 0.6f);
        }
        Assert.Equal([1, 0, 1], shown);

        World.Instance.SystemMsgDeliverer.PushNoticeMessageGetItem(101, 0, 2);
        Assert.Equal("Obtained Stick x2", Toolkit.TextMarkup.Strip(Assert.Single(TakeFeed())));
    }

    /// <summary>
    /// Whole-word matching leaves abcd alone, while the other way also masks abc inside xAbcx. A
    /// star at the end of an entry covers the rest of the word, so Darnit gets six. Spaces inside a
    /// phrase are kept, and the bracket in a(b is an ordinary character.
    /// </summary>
    [Theory]
    [InlineData(true, "you  Abc abcd", "you  *** abcd")]
    [InlineData(true, "go away and go", "** **** and go")]
    [InlineData(true, "안녕 Darnit 你好", "안녕 ****** 你好")]
    [InlineData(false, "xAbcx a(b", "x***x ***")]
    [InlineData(false, "go away 안녕 now", "** **** 안녕 now")]
    public void BadWordsAreMaskedInPlace(bool wholeWords, string text, string expected)
    {
        AddContent("Words.json", """["ABC", "go away", "darn*", "a(b"]""");
        BadWord.InitBadWordText(null, Resources.Load<TextAsset>("Words"), null);
        // Splits the text by script so that only the English part is masked. MergeText then puts
        // the three parts together again, with each character back in its place.
        BadWord.ExtractTargetText(text, out var korean, out var english, out var other);
        Assert.True(
            wholeWords
                ? BadWord.BadWordWithMatch(false, english, 1, out english)
                : BadWord.BadWordWithLike(false, english, 1, out english)
        );
        Assert.Equal(expected, BadWord.MergeText(korean, english, other));
    }

    [Fact]
    public void SentLinesAreReportedWithASign()
    {
        using var server = new WebServer();
        server.Answers["log"] = (200, "");
        (Config.ChatLogServerUrl, Config.ChatLogServerKey) = (server.Address + "log", "secret");
        ChatLogMonitoringManager._createSingleton();
        var time = ChatLogMonitoringManager.GetTimestamp();
        ChatLogMonitoringManager.Instance.SendChatLog("u", "s", "Aria", "r", "", "world", "", "", "", "a&sign=b");
        // Waits for the request to finish as well as to arrive, so the server isn't disposed of
        // while the client is still busy with it.
        Assert.True(Host.RunUntil(() => server.Received.ContainsKey("log") && !HttpRequest.AnyInFlight));
        // The sign is the MD5 of the first, second and fourth arguments, the time and the key. The
        // & and = in the content are escaped, so typed text can't add a sign field of its own.
        Assert.EndsWith(
            $"&content=a%26sign%3Db&sign={ChatLogMonitoringManager.CreateMD5($"usr{time}secret")}",
            server.Received["log"]
        );
    }

    /// <summary>
    /// Lines for the field take this entry point too; the channel type inside the message decides
    /// which list they join.
    /// </summary>
    private static void Hear(
        string content,
        long from = 5,
        ChannelType channel = ChannelType.Field,
        long index = 0,
        string name = "Bran"
    ) =>
        Chat.ReceivedMessageGuild(
            index,
            false,
            new()
            {
                ChatType = ChatType.Normal,
                ChannelType = channel,
                FromHIDX = from,
                FromHeroName = name,
                Content = content,
            }
        );

    /// <summary>
    /// A typed line as the server passes it on, where C:-1 means that the text itself is shown.
    /// </summary>
    private static string Plain(string text) => $"T:0|L:en|C:-1|M:{text}";

    private static string Notice(string contents)
    {
        Chat.ReceivedMessageSystem(contents, ChatMsgType.NOTICE, out var text);
        return Toolkit.TextMarkup.Strip(text);
    }
}

/*
 * Sends two lines through the chat window, tries a macro with no party to hear it, then watches
 * mail arrive in an open, empty mailbox. Chat closes its window before Mail opens the next one.
 */
using Shared;
using ZV.UI;

namespace ZV.Scenarios;

public sealed class ChatAndMail : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        Chat(player);
        Mail(player);
    }

    private static void Chat(Player player)
    {
        player.Click("objChatInputButton");
        foreach (string line in (string[])["Well met! Who is coming to the Mossy Hollow with me before the sun goes down?", "안녕하세요"])
        {
            player.Click("inputChatContentLine");
            player.Type(line);
            player.Click("objButtonSendEnable");
            player.Wait(0.5f);
            Assert.Equal(line, ChatManager.Instance.GetListChatDataInfo(ChatMsgType.ALLIANCE)![^1].srcMessage);
        }

        player.Click("ButtonMacroEnable");
        player.Wait(0.5f);
        player.Shot("chat");
        // The macro list stays open while the tab changes, so sendButton now aims at a party that
        // does not exist.
        player.Click("ButtonTabParty");
        player.Click("sendButton");
        player.WaitForText("You are not in a party.");
        player.Click("Button_1");
        player.Click("buttonClose");
    }

    private static void Mail(Player player)
    {
        WorldScreen.Menu!.OpenMainMenu(WinID.Mail, 0);
        player.WaitForText("Your mailbox is empty.");
        var potions = new CostSet { Type = (byte)CostType.CT_Item, Param = (int)_ID_Item.Item_Chat_ticket, Amount = 3 };
        // With RemainTime 2 this letter runs out while the window is open, and the wait for
        // "Expired" below depends on it. The next one, at 90000, stays valid.
        Logic.Mail.Send_NewMailInfo(new() { MailIdx = 1, RemainTime = 2, Title = "Too late", Rewards = [potions] });
        Logic.Mail.Send_NewMailInfo(new() { MailIdx = 2, RemainTime = 90000, Title = "Welcome", Rewards = [potions, potions] });
        player.WaitForText("Expired");
        player.Shot("mail");
    }
}

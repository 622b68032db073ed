/*
 * Walks through the mail window and then the friend window, checking what is on the screen against
 * the player's own containers. Some events come from buttons, others are handed to player.Receiver
 * as a server would send them. The exact counts rest on the mail and friends the player starts
 * with, so a change to those must be matched here.
 */
using Shared;
using ZV.Network;

namespace ZV.Scenarios;

/// <summary>The player collects mail, lets one expire, and looks after friends.</summary>
public sealed class MailAndFriends : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        CollectMail(player);
        TendFriends(player);
    }

    private static void CollectMail(Player player)
    {
        var box = Me.MailContainer;
        player.Tap("buttonMail");
        player.Tap("receiveButton");
        Assert.Equal(9, box.HeroTotalCount);

        // Takes the first kind of post with a retention time, and both letters below use it.
        var post = Design.GetAllData_PostInfo().Values.First(row => row.Retention > 0).ID;
        var tickets = CostSets.Of((int)CostType.CT_Item, (int)_ID_Item.Item_Chat_ticket, 3);
        var gold = CostSets.Of(CurrencyType.Gold, 5000);
        // Two letters that differ in their time: this one lapses while the window is open, the
        // next one lasts and has several rewards to show.
        player.Receiver.Send_NewMailInfo(
            new()
            {
                MailIdx = 50,
                PostInfoZParamID = post,
                RemainTime = 2,
                Rewards = [gold],
            }
        );
        player.Receiver.Send_NewMailInfo(
            new()
            {
                MailIdx = 51,
                PostInfoZParamID = post,
                RemainTime = 90000,
                Rewards = [tickets, gold, gold],
            }
        );
        player.Picture("mail", "Expired");
        player.Tap("moreObj", "contents");
        player.GoBack();

        player.Tap("tabAccount");
        player.Tap("allReceiveButton", "collected");
        Assert.True(player.Sees("X 100"));
        Assert.Equal(0, box.AccountTotalCount);
        player.Tap("btnOk");
        player.Tap("tabServer", "server-mail");
        player.Tap("objCloseButton");
    }

    private static void TendFriends(Player player)
    {
        var friends = Me.FriendContainer;
        player.OpenFromMenu("buttonFriend");
        player.Tap("ButtonGiftSend", "friends");
        Assert.True(player.Sees("2h ago") && player.Sees(friends.GetFriendInfoList(FriendState.Friend)![1].Name));

        player.WaitUntil(() => player.CanClick("ButtonGiftReceive"), seconds: 30);
        player.Tap("ButtonGiftReceive", "gift");
        player.Tap("SendButton");
        Assert.False(player.CanClick("SendButton"));
        // Cuts each friend's waiting time down to 1, so that the button comes back within the five
        // seconds allowed below.
        friends.GetFriendInfoList(FriendState.Friend)!.ForEach(friend => friend.SendFriendPointRemainTime = 1);
        player.WaitUntil(() => player.CanClick("SendButton"), seconds: 5);

        player.Tap("tabs1", "recommended");
        // A double click tests a hasty second press. The totals, 16 still recommended and 11
        // friends in the end, pin down how many requests went through.
        player.DoubleClick("ButtonRequest");
        Assert.Equal(16, friends.GetFriendInfoList(FriendState.Recommend)!.Count);
        // Awaited, not asserted, since the new friend may join the list later than the recommended
        // one leaves it.
        player.WaitUntil(() => friends.GetFriendInfoList(FriendState.Friend)!.Count == 11);
        // The "!" makes this a name that the search must refuse.
        player.Fill("searchInput", "a!b");
        player.Tap("ConfirmButton");
        Assert.True(player.Sees(T_MB_MESSAGE_CANT_CREATE_BADNAME.Text()));
        player.Confirm();

        // Puts hero 77 among the requests. The same number is looked up after the tap on
        // ButtonAccept.
        player.Receiver.Send_NewFriendInfo(
            new()
            {
                FriendState = Shared.FriendState.Requested,
                HeroDisplayData = new()
                {
                    HIDX = 77,
                    HeroName = "Isolde",
                    HeroLevel = 24,
                    HeroZParamID = (int)_ID_Hero.H_Mage,
                },
            }
        );
        player.Tap("tabs2", "requests");
        player.Tap("ButtonAccept");
        Assert.True(friends.IsFriend(77));
        player.Tap("tabs3", "blocked");
    }
}

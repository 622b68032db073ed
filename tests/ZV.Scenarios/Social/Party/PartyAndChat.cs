/*
 * Plays the server's side of a party by calling Logic.Party and ChatManager directly, and checks
 * what the player sees of it. The first invitation is followed by the update that makes the hero a
 * member. Two later ones arrive while a window is open, to see that they are still noticed.
 */
using Shared;
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>The player is invited, joins, and hears from the party.</summary>
public sealed class PartyAndChat : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField(_ID_Hero.H_Mage);
        var me = MyHeroData;

        // Empties the party first, since the hero has to be without one for the invitation to make
        // sense.
        Logic.Party.Received_UpdatePartyMemberDatas(PartyUpdateType.LeaveAll, [], 0);
        Logic.Party.Receive_SendInviteToParty(SocialSteps.Stranger(900, "Bran"));
        player.Picture("invitation", "Bran invites you to a party.");

        // The update lists the whole party, the player's own hero included under its real number.
        // Bran is marked as owner, and the joining text below names him.
        Logic.Party.Received_UpdatePartyMemberDatas(
            PartyUpdateType.Enter,
            [
                new()
                {
                    HeroZoneData = SocialSteps.Stranger(900, "Bran"),
                    IsOwner = true,
                    CurHP = 60,
                    MaxHP = 100,
                },
                new()
                {
                    HeroZoneData = SocialSteps.Stranger(me.HIDX, me.HeroName),
                    CurHP = 1,
                    MaxHP = 1,
                },
            ],
            5
        );
        ChatManager.Instance.ReceivedMessageNormal(
            0,
            false,
            new()
            {
                ChatType = ChatType.Normal,
                ChannelType = ChannelType.Party,
                FromHIDX = 900,
                FromHeroName = "Bran",
                Content = "T:0|L:en|C:0|M:",
            }
        );
        player.WaitForText("You joined Bran's party.");
        var actions = Me.SocialActionContainer;
        Logic.SocialAction.PlaySocialAction(MyHeroRef, actions.CurrentHeroEmotionZParamDatas[2].ID);
        // The emoticon follows the gesture at once and must not end it: half a second later the
        // hero is still in the Emotion state while "Hello!" is on the screen.
        Logic.SocialAction.PlaySocialAction(MyHeroRef, actions.CurrentHeroEmoticonZParamDatas[0].ID);
        player.Wait(0.5f);
        player.Shot("party");
        Assert.Equal(UnitState.Type.Emotion, MyHero!.getCurrentState()!.ThisType);
        Assert.Contains(player.Texts(), text => text.Contains("Hello!"));
        // Joining has to take the invitation off the screen as well.
        Assert.False(player.Sees("Bran invites you to a party."));

        // A window hides the card, but not the question.
        player.OpenFromMenu("buttonBag");
        Logic.Party.Receive_SendInviteToParty(SocialSteps.Stranger(901, "Isolde"));
        player.Picture("invitation-over-a-window", "Isolde invites you to a party.");

        // Nor does a quest that ends in the field, whose window stands over the cards.
        player.CloseAll();
        WorldScreen.Window<WinQuestInfo>()!.Open(Me.QuestContainer.GetQuestList()[0]);
        Logic.Party.Receive_SendInviteToParty(SocialSteps.Stranger(902, "Corin"));
        player.Wait(1);
        player.Shot("invitation-beside-a-quest");
        // Looks in the feed for this one, as the quest window may stand over the card.
        Player.ExpectInFeed(T_HELPER_CARD_RECV_PARTY_INVITE, "Corin");
    }
}

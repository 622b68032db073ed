/*
 * Takes the player through a party's life: its settings, a kick, leaving, the search for another,
 * an invitation and the matching queues. Manage must run first and ends with no party, which is
 * what LookAround and AcceptInvitation start from. Lists that a server would send are handed to
 * player.Receiver, so the names looked for are known beforehand.
 */
using Shared;
using ZV.UI;
using static ZV.Scenarios.SocialSteps;

namespace ZV.Scenarios;

/// <summary>
/// The player manages a party, leaves it, looks for another, accepts an invitation and leaves a queue.
/// </summary>
public sealed class PartyWindows : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        Manage(player);
        LookAround(player);
        AcceptInvitation(player);
        LeaveQueue(player);
    }

    private static void Manage(Player player)
    {
        player.OpenFromMenu("buttonParty");
        player.Shot("own-party");
        player.Tap("objBtnPartySetting");
        player.Fill("inputComment", "Bound for the Hollow");
        // Types on the number pad: Back removes what stands in the field, then 2 and 5 make the 25
        // that is checked below.
        foreach (var key in (string[])["objInput", "Button_Back", "Button_2", "Button_5"])
            player.Click(key);
        player.Shot("settings");
        player.Tap("buttonOK");
        Assert.Equal(25, Me.PartyDataContainer.GetPartyInfoBase().AcceptableLevel);
        Assert.True(player.Sees("Bound for the Hollow"));
        // Leaves the world and comes back, so that the comment has to be kept somewhere other than
        // in the open window.
        player.LeaveWorld();
        player.EnterWorld();
        player.Wait(2);
        player.OpenFromMenu("buttonParty");
        Assert.True(player.Sees("Bound for the Hollow"), "The party forgot its settings in the hero list.");

        player.Tap("objButton_Kick");
        player.Confirm();
        // Three are left after one kick, the player among them, so the party must start with four.
        Assert.Equal(3, Me.PartyDataContainer.GetMemberDataList().Count);
        player.Tap("objBtnPartySetting");
        player.Tap("objButton_Leave");
        player.Confirm();
        Assert.Empty(Me.PartyDataContainer.GetMemberDataList());
        player.WaitForText("You are not in a party.");
        // The settings window was open when the party ended, and it must not outlive it.
        Assert.Null(WorldScreen.IfOpen(WinID.PartySetting));
    }

    private static void LookAround(Player player)
    {
        player.Tap("tabs0");
        // Answers with two heroes of known names and power, in place of whatever list the tab
        // asked for.
        player.Receiver.ResGetRecommendPartyHero(
            Error_Party.Sucess,
            [
                new() { HeroZoneData = Stranger(900, "Isolde"), BattlePower = 12480 },
                new() { HeroZoneData = Stranger(901, "Bran", _ID_Hero.H_Warrior), BattlePower = 9300 },
            ]
        );
        player.Tap("objBtnBack");
        player.Tap("objButtonInvite", "heroes");
        player.Fill("inputForFind", "a!b");
        player.Tap("objBtnFindExcute");
        Assert.True(player.Sees(T_MB_MESSAGE_FRIENDNAME_ONLY_LETTER.Text()));
        player.Confirm();

        player.Tap("tabs1");
        // The two parties differ in their kind, Normal and Raid. Only Maeve's may be shown, which
        // proves that the filter is at work.
        player.Receiver.ResGetRecommendParty(
            Error_Party.Sucess,
            [Led(1, "Maeve", WinPartyFind.FilterType.Normal), Led(2, "Corin", WinPartyFind.FilterType.Raid)]
        );
        player.Tap("objBtnBack", "parties");
        Assert.True(player.Sees("Maeve") && !player.Sees("Corin"));
        player.Tap("objButtonJoin");
        player.Tap("objCloseButton");

        // Builds a party that takes applications. Owners are numbered from 910, so party 1 has
        // owner 911 and party 2 has 912, clear of the strangers 900 and 901. The kind goes into
        // MapType, which the filter is checked against.
        static PartyInfoData Led(int idx, string leader, WinPartyFind.FilterType kind) =>
            new()
            {
                PartyIdx = idx,
                PartyMemberCount = 2,
                OwnerHIDX = 910 + idx,
                OwnerHeroName = leader,
                OwnerHeroLevel = 18,
                OwnerHeroZParamID = (int)_ID_Hero.H_Assassin,
                PartyInfoBase = new()
                {
                    PartyComment = "Hunting wolves",
                    AcceptableLevel = 1,
                    EnableApply = 1,
                    MapType = (byte)kind,
                },
            };
    }

    private static void AcceptInvitation(Player player)
    {
        // Two invitations at once, so that the alarm opens a list to choose from.
        player.Receiver.Send_InviteToParty(Stranger(900, "Isolde"));
        player.Receiver.Send_InviteToParty(Stranger(901, "Bran", _ID_Hero.H_Warrior));
        player.Wait(1);
        player.Tap("objBtnPartAlarms", "invitations");
        player.Tap("objButtonAccept");
        // The joined party counts four, the player included.
        Assert.Equal(4, Me.PartyDataContainer.GetMemberDataList().Count);
        // The button may be gone by now, depending on what accepting has closed, so it is tapped
        // only if it is there.
        if (player.CanClick("closeButton"))
            player.Tap("closeButton");
    }

    private static void LeaveQueue(Player player)
    {
        var queues = Me.MultiMatchContainer;
        queues.UpdateMatchingRule(new() { ModeType = (byte)DesignMapType.MT_Arena, MaxValue = 5 });
        // Puts the player into three queues together. Deathmatch searches for a room and so has a
        // state of its own.
        foreach (
            var mode in (DesignMapType[])
                [DesignMapType.MT_Arena, DesignMapType.MT_EliteDungeon, DesignMapType.MT_DeathMatch]
        )
            queues.MatchingInfoUpdate(
                mode,
                0,
                mode == DesignMapType.MT_DeathMatch ? MatchState.Group_RoomSearch : MatchState.Group_Room,
                1,
                1,
                0,
                0
            );
        // The queues were changed behind the window's back, and the icon tapped next appears only
        // after a refresh.
        Logic.GameModeCommon.RefreshUI();
        // The icon's name ends in the number of its category, so it follows the enum if that is
        // reordered.
        player.Tap($"iconList{(int)WigModeIcon.Category.MultiMatch}", "queues");
        player.Tap("cancelButton", "left-queue");
        Assert.False(queues.HasMatching(DesignMapType.MT_Arena));
    }
}

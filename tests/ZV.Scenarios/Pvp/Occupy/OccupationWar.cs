/*
 * Runs the client through two occupation matches while the scenario plays the server: calls on
 * Receiver send what a server would, and clicks, pictures and waits check what the client makes of
 * it. Fight goes strictly from top to bottom, as each step needs the window, mode or hero position
 * that the one before it left. ChooseRole works on the mode that Arrive returned, and FireCatapult
 * aims at the same outpost that was captured and given an order. Sides, Member and Guild build the
 * data that the status and result windows show, and several awaited texts are derived from their
 * numbers.
 */
using Shared;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.GameClearType;

namespace ZV.Scenarios;

/// <summary>
/// An occupation war from a call for volunteers and its window to its result: a role, a base, an order and the
/// catapult. Then a guild war's result.
/// </summary>
public sealed class OccupationWar : PvpScenario
{
    private const byte War = (byte)DesignMapType.MT_Occupy;
    private const string Work = "UIPrefab_WigRVRStrategyButton/icon";

    protected override void Fight(Player player)
    {
        Invite();
        player.Picture("invitation", "needs more fighters", "Accept (9)");
        player.Click("btnAccept");
        Assert.False(player.Sees("needs more fighters"));
        // The second invitation is left unanswered. The wait of 10.5 seconds outlasts the
        // countdown that the picture above catches at 9, so the window must close by itself this
        // time, not by a click.
        Invite();
        player.Wait(10.5f);
        Assert.False(player.Sees("needs more fighters"));

        OpenBattle("Arena_RVROccupy");
        player.Picture("occupy-entry", "Catapult");
        player.Click("guideButton");
        player.Picture("occupy-guide", "Winning");
        player.GoBack();
        Search("enterButton", WinID.RVROccupyEntry);

        // The position is written into MyHeroData, which Arrive hands to the client with the load
        // notice, so it must be set before Arrive. The entry notice has to go out before Arrive as
        // well.
        StartAt(0, -50);
        Receiver.SendEnterOccupy("", 0, 0, War, MyIdx, MyUnit, Guild_Contents.None);
        var war = Arrive<GameMode.RVROccupy>();
        ChooseRole(player, war);
        // Meet places heroes by the parity of their index: 501 % 2 * 4 - 2 puts Ally at x + 2, and
        // 502 gives x - 2 for Enemy, both 4 further along z from the player's hero.
        Meet(Ally, AllianceType.Verere);
        Meet(Enemy, AllianceType.Zivaradi);
        player.Wait(9);
        for (var kill = 0; kill < 5; kill++)
            Receiver.Send_Occupy_KillLog(Ally, Enemy);
        player.Picture("occupy-camp", "Change Role");

        // Standing uses Single, so the map must hold exactly one base point with index 1, or the
        // scenario fails here.
        var outpost = Standing<Gimmick_BasePoint>(1);
        Player.StandAt(outpost.getPosition() + new Vector3(2, 0, -1));
        player.Click(Work);
        player.Picture("occupy-capture", "Capturing");
        player.WaitUntil(outpost.IsOurStateUnionType);

        player.Click("openWinRVRButton");
        player.WaitForText("+53");
        // Neither side has won yet, so Sides takes the lower total for both, 640 and 720.
        war.SetPlayingInfo(Sides(GCT_None, GCT_None));
        player.Picture("occupy-status", "Give an order", "Hero503");
        player.ClickAt(MarkerOf(outpost));
        player.WaitForText("Preparing orders...");
        player.Click("closeButton");
        player.Picture("occupy-order", "an outpost");

        FireCatapult(player, outpost);
        // The hero is dead when the result comes, so the result must open, change tabs and be left
        // from that state too.
        Die();
        Receiver.Send_Occupy_Progress_State(Occupy_ModeState.GameEnding, 10);
        // The awaited +470 matches the own hero's points in Sides: 220 for battle, 200 for
        // occupying and 50 for joining.
        Receiver.Send_Occupy_Result("a", Sides(GCT_Win, GCT_Lose), 754, Guild_Contents.None);
        player.Picture("occupy-result", "Victory Reward", "1,000", "+470");
        player.ClickText("Players");
        player.Picture("occupy-players", "Hero503");
        LeaveBy("objExitButton");

        // Sides carries no guild names, so this must be set before the guild result is shown: the
        // awaited "Ashen Hand" comes from here, while 1,230 is the own guild's total score and
        // 1,000 the winning enemy's total.
        Me.GuildWarContainer.SetGuildWarOccupyData(
            new() { OurGuildData = Guild("Dawnguard", 0), EnemyGuildData = Guild("Ashen Hand", 1) }
        );
        Receiver.SendEnterOccupy("", 0, 0, War, MyIdx, MyUnit, Guild_Contents.Occupy);
        Arrive<GameMode.RVROccupy>();
        Receiver.Send_Occupy_Progress_State(Occupy_ModeState.GameEnding, 10);
        Receiver.Send_Occupy_Result("b", Sides(GCT_Lose, GCT_Win), 600, Guild_Contents.Occupy);
        player.Picture("guild-result", "Ashen Hand", "1,230", "1,000");
        LeaveBy("objExitButton");
    }

    /// <summary>
    /// Minimap objects are looked up by index and parameter ID joined by an underscore, so index 1
    /// with ID 7 would be "1_7". The minimap must be on screen and hold that object, or the lookup
    /// ends in a null reference.
    /// </summary>
    private static Vector2 MarkerOf(Gimmick gimmick) =>
        Player.MiddleOf(
            WorldScreen
                .Widget<WigRvRMiniMap_Basic>()!
                .GetMinimapObject($"{gimmick.GetGimmickIdx()}_{gimmick.GetGimmickZParamID()}")!
                .SceneObject
        );

    /// <summary>
    /// The symbol is counted from the front of the emblem table and the background from its end, so
    /// look 0 takes the first and last rows, and look 1 the second and the second to last.
    /// ElementAt throws if the table has no row at that place.
    /// </summary>
    private static GuildOccupySimpleData Guild(string name, int look)
    {
        var emblems = Design.GetAllData_GuildEmblemInfo().Values;
        return new()
        {
            GuildSimpleData = new()
            {
                GuildName = name,
                EmblemSymbol = emblems.ElementAt(look).ID,
                EmblemBackground = emblems.Reverse().ElementAt(look).ID,
            },
        };
    }

    /// <summary>
    /// The own side has 14 heroes, the player and 503 to 515, and the other has nine, 520 to 528.
    /// The ranges neither overlap nor touch Ally 501 and Enemy 502. Hero503, whom the pictures wait
    /// for, is the first after the player.
    /// </summary>
    private static List<OccupyResult> Sides(GameClearType ours, GameClearType theirs)
    {
        // Member(0) supplies the class, role and kill counts; the identity is then overwritten,
        // which makes this row the player's own.
        var own = Member(0);
        own.HIDX = MyIdx;
        own.UnitIdx = MyUnit;
        own.HeroName = MyHeroData.HeroName;
        own.bLeader = true;
        own.isRecruitInvited = true;
        (own.battlePoint, own.occupyPoint, own.joinPoint, own.allianceCoin, own.nRewardExp) = (220, 200, 50, 80, 3000);
        return
        [
            new()
            {
                AllianceType = 1,
                ClearType = (byte)ours,
                TotalDragonBloodPoint = ours == GCT_Win ? 1200 : 640,
                GuildTotalScore = 1230,
                GuildAddScore = 30,
                OccupyHeroList = [own, .. Enumerable.Range(3, 13).Select(Member)],
            },
            new()
            {
                AllianceType = 2,
                ClearType = (byte)theirs,
                TotalDragonBloodPoint = theirs == GCT_Win ? 1000 : 720,
                OccupyHeroList = [.. Enumerable.Range(20, 9).Select(Member)],
            },
        ];
    }

    /// <summary>
    /// Everything follows from the number: 3 gives hero 503, the fourth hero class, role 4, 27
    /// kills and 3 assists. Kills would turn negative above 30; the highest number in use is 28,
    /// which leaves 2. Only 20 leads, as the own side's leader is set in Sides.
    /// </summary>
    private static OccupyHeroResult Member(int number) =>
        new()
        {
            HIDX = 500 + number,
            UnitIdx = 500 + number,
            HeroName = $"Hero{500 + number}",
            HeroZParamID = (int)Enum.GetValues<_ID_Hero>()[number % 4],
            nRole = (byte)(number % 4 + 1),
            KillCount = (short)(30 - number),
            AssistCount = (short)number,
            bLeader = number == 20,
        };

    /// <summary>
    /// Tries the two refusals before the choice that counts: confirming with no role picked, and
    /// picking a role that is full. Each must show its own message in the feed.
    /// </summary>
    private static void ChooseRole(Player player, GameMode.RVROccupy war)
    {
        player.Wait(1);
        player.Tap("okButton");
        Player.ExpectInFeed(T_SYSTEM_MESSAGE_FIRST_ROLE_SELECT);
        // Three supporters fill that role, so the player's own attempt to become the next one is
        // turned down.
        war.SetRoleInfoUpdate(
            [.. Enumerable.Repeat(new Occupy_RoleInfo { eRole = (byte)Occupy_Role.OR_Support }, 3)],
            []
        );
        player.Click("OR_Support");
        player.Click("okButton");
        Player.ExpectInFeed(T_SYSTEM_MESSAGE_DONT_SELECT_ROLE_MEMBER_OVER);
        player.Click("OR_Attack");
        player.Click("OR_Attack/buffIcon_1");
        player.Picture("occupy-roles", "Ruthless");
        // The buff's tooltip is closed first, and only then is the role confirmed.
        player.Click("toolTip");
        player.Click("okButton");
        player.WaitUntil(() => war.GetMyRoleType() == Occupy_Role.OR_Attack);
    }

    private void FireCatapult(Player player, Gimmick target)
    {
        var catapult = Standing<Gimmick_Catapult>(15);
        var id = (int)catapult.GimmickID;
        Player.StandAt(catapult.getPosition() - 2 * Vector3.UnitX);
        player.Wait(1);
        // The client is told that the player's unit has boarded; 15 must be the index of the
        // catapult found above. Only then does the choice of a target appear.
        Receiver.Send_Obj_StateUpdate(15, id, MyUnit, 1, Obj_Handing_State.BOARD, 0);
        player.Picture("catapult-select", "Choose where to fire.");
        player.ClickAt(MarkerOf(target));
        player.Picture("catapult-aim", "Ready");
        // A click near the left edge must not fire, while the one at (640, 360) must.
        player.ClickAt(new(20, 600));
        Assert.False(player.Sees("Firing"));
        player.ClickAt(new(640, 360));
        player.WaitForText("Firing");
        player.WaitForText("Reloading");
        // Both the aiming view and the target selection have to be left. The wait for the main
        // screen's button makes sure that nothing covers it when Fight goes on.
        player.Click("exitBtnGO");
        player.Click("UIPrefab_WigRVROccupyCatapultSelect/exitButton");
        player.WaitUntil(() => player.CanClick("openWinRVRButton"));
    }

    private void Invite() =>
        Receiver.Send_MatchingRecruitInviteHero(
            (byte)DesignMapType.MT_Occupy,
            (int)_ID_Map.WM_RVR_02,
            (int)_ID_RVRReward.RVR_Reward_Occupy
        );
}

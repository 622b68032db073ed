/*
 * Leads a player through the lobby's unusual answers: an account to recover, a name to replace, a
 * look to change and a server that cannot be entered. DifficultService wraps the offline sender
 * and alters or replaces its answers. It holds the heroes back from the account answer and hands
 * them out when the hero list is asked for. Play therefore puts it in place after the title is up
 * and before the touch that starts the sign-in.
 */
using SharedWeb;
using ZV.Network;

namespace ZV.Scenarios;

/// <summary>
/// What the offline servers never say: a dormant account, a demanded name, a granted look and a refused entry.
/// </summary>
public sealed class LobbyRefusals : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAtTitle(readyHeroes: true);
        // The current sender is fetched before the replacement happens, so the wrapper holds the
        // offline one and not itself.
        Interface.replace<IContentsSender>(new DifficultService(Interface.sender<IContentsSender>()));
        player.Click("touchToStart");
        player.WaitForLobby();
        player.Shot("dormant");
        player.Click("btnRecovery");

        player.WaitForText("This name is taken");
        player.Wait(2);
        player.Shot("taken-name");
        // The hero cannot be played until it is renamed.
        Assert.False(player.CanClick("btnAction"));
        player.Click("btnNameChange");
        player.Type("Aldric");
        player.ClickText("Confirm");
        player.WaitForText("Your hero has been renamed.");
        player.ClickText("Confirm");

        player.Click("btnShapeChange");
        player.Click("tapPageTable/Choice3");
        // The eye size is read inside the editor, so the later check can show that the preset's
        // 170 survived the return to the lobby.
        var eyes = player.LobbyLook.Eye_Size;
        player.ClickText("Done");
        player.ClickText("Yes");
        // Both buttons must work again before the look button is searched for, or it could be
        // missing only because the lobby is not back yet.
        player.WaitUntil(() => player.CanClick("btnDelete") && player.CanClick("btnAction"));
        Assert.Null(player.Find("btnShapeChange"));
        Assert.Equal(170, eyes);
        Assert.Equal(eyes, player.LobbyLook.Eye_Size);

        // The second attempt shows that a refusal leaves the lobby usable.
        for (var attempt = 0; attempt < 2; attempt++)
        {
            player.ClickText("Start Game");
            player.WaitForText("The game server could not be reached.");
            player.ClickText("Confirm");
        }
    }

    private sealed class DifficultService(IContentsSender offline) : ContentsSender
    {
        /// <summary>
        /// Filled by ReqAccountInfo and read by ReqGetHeroList; until the account has been asked
        /// for, the list is empty.
        /// </summary>
        private List<HeroData> _heroes = [];

        public override void ReqAccountInfo(string playerID, int nLoginKey, Action<ResAccountInfo>? callback) =>
            offline.ReqAccountInfo(
                playerID,
                nLoginKey,
                answer =>
                {
                    // The right side of the assignment is evaluated first, so the heroes move to
                    // the field while the account is left with an empty list and the dormant
                    // state. The first hero is then marked for a new name and one look change, so
                    // the account must have at least one.
                    var account = answer.AccountDataList[0];
                    (_heroes, account.HeroList, account.ActiveState) = (account.HeroList, [], 2);
                    (_heroes[0].IsDuplicateHeroName, _heroes[0].IsOwnerShapeDataChange) = (true, 1);
                    callback!(answer);
                }
            );

        public override void ReqRecoverInActiveAccount(
            string playerID,
            long AIDX,
            int loginKey,
            Action<Error_ContetntsServer>? callback
        ) => callback!(Error_ContetntsServer.SUCCESS);

        public override void ReqGetHeroList(
            string playerID,
            long nAccountIDX,
            int nLoginKey,
            Action<ResGetHeroList>? callback
        ) => callback!(new() { HeroList = _heroes });

        public override void ReqChangeHeroName(
            string playerID,
            int loginKey,
            long heroIDX,
            string newHeroName,
            Action<ResChangeHeroName>? callback
        ) => callback!(new());

        /// <summary>
        /// The answer is empty, so the disappearance of the look button afterwards is the client's
        /// own doing.
        /// </summary>
        public override void ReqChangeShapeData(
            string playerID,
            int loginKey,
            long heroIDX,
            HeroShapeData shape,
            Action<ResChangeShapeData>? callback
        ) => callback!(new());

        /// <summary>
        /// The request gets no answer: the callback is never called.
        /// </summary>
        public override void ReqConnEvent(
            long nAccountIDX,
            int nLoginKey,
            long nHeroIDX,
            string playerID,
            Action<ResConnEvent>? callback
        ) { }

        /// <summary>
        /// This failure is what brings up the message that the game server could not be reached.
        /// </summary>
        public override void ReqGameServerInfo(
            string playerID,
            long nAccountIDX,
            int nLoginKey,
            AllianceType allianceType,
            Action<ResGameServerInfo>? callback
        ) => callback!(new() { ErrorResult = Error_ContetntsServer.FAILED_ETC });
    }
}

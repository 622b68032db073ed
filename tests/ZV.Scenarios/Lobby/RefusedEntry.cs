/*
 * Checks the way back from a game server that turns the hero away. The lobby is started normally
 * and only then is the game sender replaced by ClosedServer, which accepts the version question
 * but refuses the entry. The player confirms the message and must find the same hero on display in
 * the lobby.
 */
using Shared;
using ZV.Network;

namespace ZV.Scenarios;

/// <summary>A game server that refuses the hero sends the player back to the lobby, which opens on that hero.</summary>
public sealed class RefusedEntry : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInLobby();
        Interface.replace<IGameSender>(new ClosedServer());
        player.ChooseClass(_ID_Hero.H_Assassin);
        player.ClickText("Start Game");
        // The refusal arrives only after the game has changed to its world state, so the way back
        // starts from there.
        player.WaitUntil(() => player.State == GameState.Type.World);
        player.ClickText("Confirm");
        Assert.Contains(player.TakeErrors(), error => error.Contains("게임서버 입장 실패"));

        player.WaitForLobby();
        player.WaitUntil(() => player.CanClick("btnAction"));
        Assert.Equal(_ID_Hero.H_Assassin, player.LobbyHero.HeroID);
    }

    private sealed class ClosedServer : SilentGameSender
    {
        public override void Req_GetZParamVersion(Action<int, int, int>? callback) => callback!(1, 0, 0);

        /// <summary>
        /// One past SUCCESS is simply a result that is not success. The load callback is left
        /// uncalled, as no hero is ever loaded.
        /// </summary>
        public override void ReqEnterGame(
            long accountIDX,
            long hero_idx,
            int zoneZParamID,
            Action<ErrorResult, int>? callback,
            Action<HeroData>? ServerLoadCompleteCallback
        ) => callback!(ErrorResult.SUCCESS + 1, 0);
    }
}

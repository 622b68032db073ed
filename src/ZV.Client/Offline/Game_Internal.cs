namespace ZV.Network;

/// <summary>The game client of offline play.</summary>
public sealed class Game_Internal() : OfflineMessageClient("게임서버"), IGame
{
    public bool IsTryReconnecting() => false;

    public override void GameStateLeave() => OfflineAccount.KeepHeroInPlay();
}

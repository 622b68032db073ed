/*
 * Reaches the displayed hero through the current game state, so both properties work only in the
 * lobby: in another state the cast throws.
 */
namespace ZV.Scenarios;

/// <summary>What the lobby's scenarios look at.</summary>
internal static class LobbyViews
{
    extension(Player player)
    {
        public Hero LobbyHero => ((GameState_Character)GameStateManager.Instance.current!).getDisplayHero().get();

        public DNADescription LobbyLook => player.LobbyHero.GetCustomizing()!.GetDNADescription();
    }
}

/*
 * Derives from SilentGameSender unchanged, adding no members of its own.
 */
namespace ZV.Network;

public class GameSender_Internal : SilentGameSender;

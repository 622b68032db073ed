/*
 * Adds no members to IClient, but gives game connections their own type.
 */
namespace ZV.Network;

public interface IGame : IClient;

/*
 * Adds no members to IClient, but gives login connections their own type.
 */
namespace ZV.Network;

public interface ILogin : IClient;

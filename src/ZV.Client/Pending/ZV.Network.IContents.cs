/*
 * Adds no members to IClient, but gives contents connections their own type.
 */
namespace ZV.Network;

public interface IContents : IClient;

/*
 * Passes guild contents news straight on to the guild war logic, arguments unchanged, without
 * touching a lock or callback.
 */
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Send_Apply_Guild_Contents(Guild_Contents contents, bool apply) =>
        Logic.GuildWar.Received_Apply_Guild_Contents(contents, apply);

    public void Send_Matching_Guild_Contents(Guild_Contents contents, Error_GuildWar error) =>
        Logic.GuildWar.Receive_Matching_Guild_Contents(contents, error);
}

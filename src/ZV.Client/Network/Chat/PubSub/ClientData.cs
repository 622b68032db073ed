/*
 * Keeps the hero's channels in two parallel lists: the names, which travel as JSON, and the fuller
 * channelDataList, which is filled on this side and left out of the JSON. Subscribing adds to both
 * lists and unsubscribing removes from both.
 */
namespace ZV;

/// <summary>A hero's record at the chat service: its channels, and the token that opens the socket.</summary>
public sealed class ClientData
{
    public string id = "";
    public string token = "";
    public List<string> channels = [];
    public int created_at;
    public int updated_at;

    [System.Text.Json.Serialization.JsonIgnore]
    public List<ChannelData> channelDataList { get; } = [];

    public void AddChannelData(ChannelData data) => channelDataList.Add(data);

    public void SubscribeChannelData(ChannelRequest channelRequest)
    {
        // A name already held ends the call, so subscribing twice adds nothing to either list.
        if (channels.Contains(channelRequest.name))
            return;

        channels.Add(channelRequest.name);
        AddChannelData(new() { name = channelRequest.name, type = channelRequest.type });
    }

    public void UnsubscribeChannelData(ChannelRequest channelRequest)
    {
        channels.RemoveAll(name => name == channelRequest.name);
        // Matches on a request rebuilt from name and type, whereas the line above goes by the name
        // alone.
        channelDataList.RemoveAll(channel => channelRequest == new ChannelRequest(channel.name, channel.type));
    }

    /// <summary>Adds the party channels, which do not outlast a session.</summary>
    public void unsubscribeChannels(List<ChannelRequest> list) =>
        list.AddRange([
            .. channelDataList
                .Where(channel => channel.type == nameof(Shared.ChannelType.Party))
                .Select(channel => new ChannelRequest(channel.name, channel.type))
                .Except(list),
        ]);
}

/*
 * Answers requests about the megaphone, saved chat lines and emotions. The saved lines live in the
 * account's journal, keyed by index, where one request writes them and another reads them back as
 * pairs.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void ReqMegaphone(string content, Action<ErrorResult, List<ItemData>, List<CostData>>? callback) =>
        NextFrame(() =>
        {
            // A megaphone costs one ticket and no currency, so the cost list is empty. The answer
            // with the reduced stack goes out before the line itself is sent to the alliance
            // channel.
            Park(ref ResMegaphoneCallback, callback)
                .ResMegaphone(ErrorResult.SUCCESS, [.. Take((int)_ID_Item.Item_Chat_ticket, 1)], []);
            Interface.sender<IChatSender>().ReqChat(ChatType.Megaphone, ChannelType.Alliance, content);
        });

    public override void Req_GetSaveChatList(Action<List<IntStringPair>>? callback) =>
        NextFrame(() =>
            Park(ref ResGetSaveChatListCallback, callback)
                .Res_GetSaveChatList([
                    .. OfflineAccount.AccountJournal.ChatMacros.Select(macro => new IntStringPair
                    {
                        First = macro.Key,
                        Second = macro.Value,
                    }),
                ])
        );

    /// <summary>
    /// Saving under an index already in use replaces the line there.
    /// </summary>
    public override void Req_SendSaveSaveChat(int index, string user_text_message) =>
        OfflineAccount.AccountJournal.ChatMacros[index] = user_text_message;

    public override void ReqUseEmotion(int emotionZParamID, Action? callback) =>
        NextFrame(() => Park(ref ResUseEmotionCallback, callback).Res_UseEmotion());
}

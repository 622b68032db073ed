/*
 * Listens to the chat channels and turns a received line into a short-lived bubble. A message
 * passes the link filter, then the checks on speaker, distance and language, and ends in
 * GenerateBubble, which copies a template loaded on first need. The table holds one bubble per
 * speaker, and the close callback empties the slot again. Init and Clear belong together as a pair
 * around the manager's use.
 */
namespace ZV.UI;

/// <summary>Shows the start of a chat line in a bubble over a speaker who is near.</summary>
public sealed class UnitChatBubbleManager
{
    private const int LineLength = 10;

    private static readonly ChatMsgType[] _channels =
    [
        ChatMsgType.ALLIANCE,
        ChatMsgType.WHISPER,
        ChatMsgType.FIELD,
        ChatMsgType.PARTY,
        ChatMsgType.GUILD,
        ChatMsgType.MEGAPHONE,
    ];

    // By the speaker's handle.
    private readonly Dictionary<int, TalkBox> _chatBubbleList = [];
    private SceneObject? _template;
    private bool _isHideAll;

    public void Init()
    {
        foreach (var channel in _channels)
            ChatManager.Instance.RegisterCallbackMessageReceived(channel, ReceiverOf(channel));
    }

    public void Clear()
    {
        // ReceiverOf builds a new delegate, but delegates of the same method and target compare
        // equal, so it matches the one registered in Init.
        foreach (var channel in _channels)
            ChatManager.Instance?.UnregisterCallbackMessageReceived(channel, ReceiverOf(channel));
        _template.Destroy();
        _template = null;
        _chatBubbleList.Clear();
    }

    public void lateUpdate(float delta_time)
    {
        // A bubble whose time is up leaves the table meanwhile, which a removal allows.
        foreach (var bubble in _chatBubbleList.Values)
            bubble.OrNull()?.lateUpdate(delta_time);
    }

    public void HideAll()
    {
        _isHideAll = true;
        SetVisibleAllBubble(false);
    }

    public void ShowAll()
    {
        _isHideAll = false;
        SetVisibleAllBubble(true);
    }

    /// <summary>
    /// The switch acts on the Pivot inside the bubble and leaves the bubble object itself as it is.
    /// </summary>
    public void SetVisibleAllBubble(bool visible)
    {
        foreach (var bubble in _chatBubbleList.Values)
            bubble.OrNull()?.Transform.FindInTree("Pivot")?.SetShown(visible);
    }

    public void OnRecvNormalChatMessage(ChatData recvInfo)
    {
        // Lines that carry a link get no bubble. Whispers come in by the other method and skip
        // this test.
        if (!recvInfo.srcMessage.Contains("url=", StringComparison.Ordinal))
            OnRecvWhisperMessage(recvInfo);
    }

    public void OnRecvWhisperMessage(ChatData recvInfo)
    {
        if (
            InCutscene
            || MyHero is not { } me
            || FindUnit(recvInfo.refHeroIdx, recvInfo.senderName).InWorld() is not { } speaker
        )
            return;

        // The player's own lines need no distance test; for others the distance must be below the
        // limit, not equal to it.
        var isNear =
            speaker == me || Vector3.Distance(speaker.getPosition(), me.getPosition()) < Config.ChatBubbleVisibleDist;
        if (isNear && ChatManager.PassesLanguageFilter(recvInfo))
            GenerateBubble(
                speaker.getHandle(),
                recvInfo.srcMessage,
                ChatManager.Instance.GetMessageColor(recvInfo.messageType)
            );
    }

    /// <summary>
    /// Either the name or the index is enough, and the first hero in the list that matches wins.
    /// </summary>
    public UnitRef FindUnit(long heroIdx, string heroName) =>
        UnitManager
            .Instance?.getAllUnits()
            .Find(unit => unit.InWorld() is Hero hero && (hero.Name == heroName || hero.HeroIdx == heroIdx))
        ?? UnitRef.Null;

    public void GenerateBubble(int unitIdx, string message, string color)
    {
        // The old bubble must be closed before the new one takes its slot: the close callback
        // removes by handle, and would otherwise drop the new entry.
        _chatBubbleList.GetValueOrDefault(unitIdx).OrNull()?.CloseImmediately();
        _template =
            _template.OrNull() ?? Hud.LoadMaster("UIPrefab_TalkBox_Bubble", Manager.Instance.LayerMiddle.Transform);
        var bubble = _chatBubbleList[unitIdx] = _template.CopyAs<TalkBox>(TalkBoxManager.Instance.Transform);
        bubble.SetShown(!_isHideAll);
        // Shortening comes before tinting, so that what the tint adds is not counted as text.
        bubble.Open(new TalkInfo(Shorten(message).Tinted(color), eTalkBoxType.Bubble, unitIdx));
        bubble.ClosedCallback = (box, _) => _CallbackChatBubbleClosed(box, unitIdx);
    }

    internal static string Shorten(string message)
    {
        // With a limit of N, a longer message keeps N - 1 characters and gains three dots.
        var text =
            message.Length > Constants.MAX_CHAT_BUBBLE_WORD_LENGTH
                ? $"{message[..(Constants.MAX_CHAT_BUBBLE_WORD_LENGTH - 1)]}..."
                : message;
        if (text.Length <= LineLength)
            return text;

        // Languages that have blanks break there.
        var blank = text.LastIndexOf(' ', LineLength);
        // "hello brave world" breaks at the blank at index 5, the last one up to index 10.
        // "abcdefghijkl" has none and becomes "abcdefghij" and "kl". A blank at index 0 does not
        // count, as it would leave an empty first line.
        return blank > 0 ? $"{text[..blank]}\n{text[(blank + 1)..]}" : text.Insert(LineLength, "\n");
    }

    private Action<ChatData> ReceiverOf(ChatMsgType channel) =>
        channel == ChatMsgType.WHISPER ? OnRecvWhisperMessage : OnRecvNormalChatMessage;

    private void _CallbackChatBubbleClosed(TalkBox box, int unitIdx)
    {
        // A speaker who is still living gets the name tag back when the bubble goes.
        if (UnitManager.Instance?.getUnit(unitIdx).Living() is { } speaker)
            Manager.Instance.UnitLabelManager?.GetLabel(speaker.UnitTagIdx)?.ShowLabel();
        _chatBubbleList.Remove(unitIdx);
        box.SceneObject.Destroy();
    }
}

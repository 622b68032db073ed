/*
 * Shows a talk as a bubble for each unit that the tag stands for, if the main quest allows it. The
 * speakers are collected at once, but each speaks on the next frame.
 */
using ZV.UI;
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Has a tag's monsters or its NPC say something. Parameters: talk, tag, the quest of each realm.</summary>
public sealed class Action_OpenTalkBoxBubble : TalkAction
{
    private string _unitTag = "";

    /// <summary>
    /// A tag declared for a monster takes precedence over an NPC with the same tag.
    /// </summary>
    private IEnumerable<Unit> Speakers =>
        DeclaredMonster(_unitTag) is not null ? LiveMonsters(_unitTag)
        : DeclaredNpc(_unitTag) is not null && NpcTagged(_unitTag) is { } npc ? new Unit[] { npc }
        : Enumerable.Empty<Unit>();

    protected override void _SetupParameter()
    {
        Read(_1, ref _talkID);
        Read(_2, ref _unitTag);
        ReadQuest(_3, ref _mainQuestZParamId);
    }

    protected override void _Execute(Message? message)
    {
        if (!IsQuestUnderWay)
            return;

        foreach (var speaker in Speakers.Select(unit => new UnitRef(unit)))
            CoroutineDelegate.Instance.nextFrame(() => Speak(speaker));
    }

    private void Speak(UnitRef speaker)
    {
        // The action may have been stopped or the unit may have died since the frame before.
        if (_stop || speaker.Living() is not { } unit)
            return;

        UnitWorld.Tags?.AddUnitTag(speaker);
        Show(unit.UnitIdx, eTalkBoxType.Bubble);
    }
}

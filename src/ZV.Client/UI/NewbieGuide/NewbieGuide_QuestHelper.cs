/*
 * Waits until five seconds have built up without quest auto-play, then frames the main quest's
 * card on each tick. Turning quest auto-play on resets the wait and hides the highlight without
 * destroying it.
 */
namespace ZV.UI;

/// <summary>Points at the main quest's card when the hero has not been pursuing a quest for a while.</summary>
public sealed class NewbieGuide_QuestHelper : NewbieGuide
{
    private const float SHOW_FX_DELAY = 5;
    private const int Margin = 20;

    private float _currDelay;

    protected override GameMode.Type? Mode => GameMode.Type.Field;

    public override void Update(float elapsed_time)
    {
        if (AutoPlay?.GetAutoPlay() is not null && AutoPlay.IsEnabledQuest())
        {
            _currDelay = 0;
            _fxHighlight.OrNull()?.SetActive(false);
            return;
        }
        if (
            Me.QuestContainer.FindCurrentMainQuest() is not { } quest
            || WorldScreen.HelperCards?.FindQuestHelperCard(quest.GetSimpleInfo()) is not { } card
        )
            return;

        // Time builds up only on ticks where a card was found; a missing card pauses the wait and
        // does not reset it.
        if (_currDelay >= SHOW_FX_DELAY)
            Frame(card.SceneObject, type: FXType.Line, margin: Margin);
        else
            _currDelay += elapsed_time;
    }
}

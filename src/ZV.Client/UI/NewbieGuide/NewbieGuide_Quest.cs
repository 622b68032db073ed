/*
 * Times how long the quest window has been open and then frames the button that fits the quest's
 * state. The quest is looked up once per opening and cached; closing the window clears the quest,
 * the timer and the highlight, so the next opening starts from zero.
 */
namespace ZV.UI;

/// <summary>Points at the quest window's button: at once for the very first quest, otherwise after a while.</summary>
public sealed class NewbieGuide_Quest : NewbieGuide
{
    private const float HIGHLIGHT_INTERVAL = 10;

    private float _currElapsedTime;
    private QuestBase? _questBase;

    public override void Update(float elapsed_time)
    {
        if (WorldScreen.IfOpen(WinID.QuestInfo) is not { } window)
            return;
        if (_questBase is null)
        {
            _questBase = Me.QuestContainer.FindCurrentMainQuest();
            if (_questBase is null)
                return;

            // Registered only when a quest has just been cached, so it is not added again on each
            // tick.
            window.addCloseCallback(_ => Forget());
        }

        var button = _questBase.GetState() switch
        {
            QuestState.Ready => "BtnProgress",
            QuestState.Achieve => "BtnComplete",
            _ => null,
        };
        // Time also counts in states that have no button.
        _currElapsedTime += elapsed_time;
        if (
            button is not null
            && (_currElapsedTime >= HIGHLIGHT_INTERVAL || _questBase.GetPrevMainQuestZParamID() == 0)
        )
            Frame(_targetObject ??= Below(window, button));
    }

    private void Forget()
    {
        (_questBase, _currElapsedTime) = (null, 0);
        DeactiveNewbieGuide();
    }
}

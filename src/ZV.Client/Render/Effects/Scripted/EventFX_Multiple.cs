/*
 * Maps each list index to a slot of the base class, so several effects can run side by side. A
 * slot has to be cleared before it can be played again.
 */
namespace ZV;

/// <summary>An anchor whose effects are addressed by their places in a list.</summary>
public sealed class EventFX_Multiple() : EventFX(EventFXType.Multiple)
{
    [Authored]
    public List<string> FX_name_List { get; set; } = [];

    public void Play(int index)
    {
        // An index outside the list yields null, for which Begin logs an error and starts nothing.
        if (Running(index) is null)
            Begin(index, FX_name_List.ElementAtOrDefault(index));
        else
            Logger.error("FXAsset을 Clear 하지 않고 Play를 호출했다.- Index : {0}", index);
    }

    public void Clear(int index, bool immediately) => End(index, immediately);

    public void Pause(int index) => Running(index)?.PauseFX();

    public void Resume(int index) => Running(index)?.ResumeFX();

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var effect in FX_name_List)
        {
            if (!ReportLeftovers(name => name.Contains(effect)))
                break;
        }
    }
}

/*
 * Runs its one effect in slot 0 of the base class, which loads, tracks and ends it. Play is
 * refused with an error until Clear has freed the slot or the effect is gone.
 */
namespace ZV;

/// <summary>An anchor with one effect.</summary>
public sealed class EventFX_Single() : EventFX(EventFXType.Single)
{
    [Authored]
    public string FX_Name { get; set; } = "";

    public void Play()
    {
        if (Running(0) is null)
            Begin(0, FX_Name);
        else
            Logger.error("FXAsset을 Clear 하지 않고 Play를 호출했다");
    }

    public void Clear(bool immediately) => End(0, immediately);

    public void Pause() => Running(0)?.PauseFX();

    public void Resume() => Running(0)?.ResumeFX();

    protected override void OnCreate()
    {
        base.OnCreate();
        ReportLeftovers(name => name == FX_Name);
    }
}

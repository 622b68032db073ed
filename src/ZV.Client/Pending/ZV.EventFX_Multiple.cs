/*
 * Controls effects by index, where EventFX_Single offers the same four commands without one.
 */
namespace ZV;

public class EventFX_Multiple : EventFX
{
    public void Play(int index) => NotBuilt.Call();

    public void Clear(int index, bool immediately) => NotBuilt.Call();

    public void Pause(int index) => NotBuilt.Call();

    public void Resume(int index) => NotBuilt.Call();
}

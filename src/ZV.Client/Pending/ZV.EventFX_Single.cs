/*
 * Controls a single effect; of its four commands, Clear alone takes a flag.
 */
namespace ZV;

public class EventFX_Single : EventFX
{
    public void Play() => NotBuilt.Call();

    public void Clear(bool immediately) => NotBuilt.Call();

    public void Pause() => NotBuilt.Call();

    public void Resume() => NotBuilt.Call();
}

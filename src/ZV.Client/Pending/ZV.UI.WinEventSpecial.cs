/*
 * Forwards attendance event data and a first-open flag to NotBuilt.
 */
namespace ZV.UI;

public class WinEventSpecial : WindowBase
{
    public void SetInputData(Shared.AttendEventData data, bool is_first_open) => NotBuilt.Call();
}

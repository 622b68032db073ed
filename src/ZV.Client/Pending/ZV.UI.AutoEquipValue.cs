/*
 * Takes a stat's previous value and its change; the completion callback may be null.
 */
namespace ZV.UI;

public class AutoEquipValue : Behaviour
{
    public void SetInitValues(string statName, int preResultValue, int deltaValue) => NotBuilt.Call();

    public void SetCompleteCallback(Action? callback) => NotBuilt.Call();
}

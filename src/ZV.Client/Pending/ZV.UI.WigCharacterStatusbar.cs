/*
 * Shows four character stats, which are passed together as longs.
 */
namespace ZV.UI;

public class WigCharacterStatusbar : Behaviour
{
    public void SetStatus(long nStr, long nDex, long nInt, long nVit) => NotBuilt.Call();
}

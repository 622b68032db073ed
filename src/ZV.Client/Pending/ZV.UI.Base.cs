/*
 * Offers paired Lock and Unlock calls to UI built on it.
 */
namespace ZV.UI;

public class Base : Behaviour
{
    public void Lock() => NotBuilt.Call();

    public void Unlock() => NotBuilt.Call();
}

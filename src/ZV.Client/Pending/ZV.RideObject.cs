/*
 * Gives a ride's resource name and takes an animation name with a loop flag.
 */
namespace ZV;

public class RideObject
{
    public string GetResourceName() => NotBuilt.Value<string>();

    public void SetAnimation(string aniName, bool isLoop) => NotBuilt.Call();
}

/*
 * Hands out FXHelper instances by name and LOD level, possibly null, and takes them back one at a
 * time or all together.
 */
namespace ZV;

public class FXContainer : HideSingletonMB<FXContainer>
{
    /// <summary>
    /// Static, so one value serves the whole process; it starts false and no method here sets it.
    /// </summary>
    public static bool Loaded;

    public void clear() => NotBuilt.Call();

    public FXHelper? getFX(string name, eFxLodLevel lodLevel, bool force) => NotBuilt.Value<FXHelper?>();

    public FXHelper? getFX_New(string name, eFxLodLevel lodLevel, bool force) => NotBuilt.Value<FXHelper?>();

    public void retriveHelper(FXHelper helper) => NotBuilt.Call();

    public void retriveAllHelper() => NotBuilt.Call();
}

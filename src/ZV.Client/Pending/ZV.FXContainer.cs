namespace ZV;

public class FXContainer : HideSingletonMB<FXContainer>
{
    public static bool Loaded;

    public void clear() => NotBuilt.Call();
}

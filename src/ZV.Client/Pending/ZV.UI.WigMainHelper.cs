namespace ZV.UI;

public class WigMainHelper : Widget
{
    public Grid helperGrid = null!;
}

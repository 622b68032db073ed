namespace ZV.UI;

public class WigJoypad : Widget;

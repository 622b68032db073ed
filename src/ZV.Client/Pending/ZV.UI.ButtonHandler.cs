namespace ZV.UI;

public class ButtonHandler : Behaviour
{
    /// <summary>
    /// One value for the whole process; it reads 0 until assigned.
    /// </summary>
    public static float _soundVolume;
}

namespace ZV.Logic;

public static class Mail
{
    public static bool OpenMailWindow { get; set; }

    public static void RefreshBadgeAndButton(bool dumpMail) => NotBuilt.Call();

    public static void Update(float elapsed_time) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();
}

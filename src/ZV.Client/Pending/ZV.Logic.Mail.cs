namespace ZV.Logic;

public static class Mail
{
    public static bool OpenMailWindow { get; set; }

    public static void RefreshBadgeAndButton(bool dumpMail) => NotBuilt.Call();

    public static void Update(float elapsed_time) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static void ReceiverMailDataList(
        List<Shared.MailData> mails,
        List<Shared.AdvertiseMailData> adverts,
        Shared.IntPair totalCount
    ) => NotBuilt.Call();

    public static void ReceiverServerMailDataList(List<Shared.ServerMailData> mails, int totalCount) => NotBuilt.Call();
}

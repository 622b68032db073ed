/*
 * Receives personal, advert and server mail lists and the results of claiming mail, and offers
 * badge and frame hooks. Only the window flag persists between calls.
 */
namespace ZV.Logic;

public static class Mail
{
    /// <summary>
    /// A settable flag that starts false; setting it opens nothing by itself.
    /// </summary>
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

    /// <summary>
    /// Each list has its own element type, so passing them in the wrong order fails to compile.
    /// </summary>
    public static void ReceiverResult(
        List<Shared.CostData> costs,
        List<Shared.ItemData> items,
        List<Shared.WingData> wings,
        List<Shared.RideData> rides,
        List<Shared.CostumeData> costumes,
        List<Shared.FairyData> fairies,
        List<Shared.CostSet> uiResult,
        List<Shared.TalismanData> talismans
    ) => NotBuilt.Call();
}

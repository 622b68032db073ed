/*
 * Forwards mail lists, counts, buttons and badges to NotBuilt. Personal, server and advertising
 * mail have separate add calls because their data types differ, and clearing cells is its own
 * call.
 */
namespace ZV.UI;

public class WinMail : WindowBase
{
    /// <summary>
    /// Plain storage; assigning it does not call UIRefresh or ClearAllCell.
    /// </summary>
    public MailType CurrentTab { get; set; }

    public void ClearAllCell() => NotBuilt.Call();

    public void AddMailList(List<MailData> mails) => NotBuilt.Call();

    public void AddServerMailList(List<ServerMailData> mails) => NotBuilt.Call();

    /// <summary>
    /// Takes adverts and ordinary mail together, adverts first.
    /// </summary>
    public void AddAdvertiseMailList(List<Shared.AdvertiseMailData> adverts, List<MailData> mails) => NotBuilt.Call();

    public void UIRefresh() => NotBuilt.Call();

    public void RefreshRemainCount() => NotBuilt.Call();

    public void ButtonEnable(bool enable) => NotBuilt.Call();

    public void SetBadgePersonal(BadgeState state) => NotBuilt.Call();

    public void SetBadgeAccount(BadgeState state) => NotBuilt.Call();

    public void SetBadgeServerMail(BadgeState state) => NotBuilt.Call();
}

/*
 * Looks up a title and description by donation ID and opens the popup with them; WigGuildDonate
 * passes ShowPopup to the donation items as their callback.
 */
namespace ZV.UI;

/// <summary>Explains one of the two great donations.</summary>
public sealed class WigGuildDonateInfoPopup : InfoPopup
{
    /// <summary>
    /// WigGuildDonateItem shows its question button for these same two donations, so a new entry
    /// needs a change there as well.
    /// </summary>
    private static readonly Dictionary<_ID_GuildDonationInfo, (_ID_TextTable Title, _ID_TextTable Desc)> _helps = new()
    {
        [_ID_GuildDonationInfo.Guild_Donation_Dia_02] = (
            T_WINDOW_GUILD_DONATION_DIA2_POPUP_TITLE,
            T_WINDOW_GUILD_DONATION_DIA2_POPUP_DESC
        ),
        [_ID_GuildDonationInfo.Guild_Donation_Dia_03] = (
            T_WINDOW_GUILD_DONATION_DIA3_POPUP_TITLE,
            T_WINDOW_GUILD_DONATION_DIA3_POPUP_DESC
        ),
    };

    private SceneObject _hideBtn = null!;
    private Label _title = null!;
    private Label _desc = null!;

    public void ShowPopup(int guildDonationId)
    {
        // An ID without a help text leaves the popup as it is.
        if (!_helps.TryGetValue((_ID_GuildDonationInfo)guildDonationId, out var help))
            return;

        (_title.Text, _desc.Text) = (help.Title.Text(), help.Desc.Text());
        Open();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _hideBtn.OnTap(HidePopup);
    }
}

/*
 * Fills the warning with the boss's portrait and text and holds it for OpenDuration, adding a
 * sound for raid bosses only.
 */
namespace ZV.UI;

/// <summary>Warns that a field boss has appeared.</summary>
public sealed class AlertPopup_FieldBoss : AlertPopup
{
    public const float OpenDuration = 8;

    private Picture _alertIcon = null!;
    private Label _alertInfo = null!;

    public void Show(string bossInfo, bool isRaidBoss, string portraitName)
    {
        _alertIcon.ShowIcon(portraitName);
        _alertInfo.Text = bossInfo;
        Hold(OpenDuration);
        if (isRaidBoss)
            SoundHelper.startSound(Constants.FIELD_RAID_SHOW_SOUND_NAME);
    }
}

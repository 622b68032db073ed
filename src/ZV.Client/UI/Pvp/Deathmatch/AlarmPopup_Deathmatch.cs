namespace ZV.UI;

/// <summary>Announces the reward for a deathmatch rank.</summary>
public sealed class AlarmPopup_Deathmatch : AlarmPopupBase
{
    private Picture _icon = null!;
    private Label _title = null!;
    private Label _message = null!;

    /// <summary>An unknown reward shows nothing.</summary>
    public void Show(int rewardID, string rankInfo)
    {
        if (Design.GetData_RewardGroupInfo(rewardID) is not { } reward || reward.Icon is not { } icon)
            return;

        _icon.ShowIcon(icon);
        (_title.Text, _message.Text) = (Formats.Grouped(reward.RewardMin), rankInfo);
        Hold();
        PlayEffect(ResultFx);
    }
}

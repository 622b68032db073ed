namespace ZV.UI;

/// <summary>A card that somebody has boasted about in the chat.</summary>
public sealed class MessageBoxPassiveCardInfo : MessageBox
{
    private Picture _passiveCardIcon = null!;
    private Label _level = null!;
    private Label _grade_value = null!;
    private Label _statName1 = null!;
    private Label _statValue1 = null!;
    private Label _statName2 = null!;
    private Label _statValue2 = null!;

    public void Init(int ZParamID, string percentage, string value1, string value2)
    {
        if (Design.GetData_PassiveCardInfo(ZParamID) is not { } face)
            return;

        setTitle(Names.PassiveCard(face.Index));
        _level.Text = T_LOBBY_LEVEL.Text(SharedConstants.PASSIVE_CARD_SET_LEVEL);
        _grade_value.Text = T_WINDOW_SKILL_PASSIVECARD_APPRAISAL5.Text(percentage);
        _passiveCardIcon.ShowIcon(face.CardIconPath);
        var step = CardRows.Steps(face.EnchantGroup).FirstOrDefault();
        (_statName1.Text, _statValue1.Text) = (Names.Stat(step?.CardStatID01), value1);
        (_statName2.Text, _statValue2.Text) = (Names.Stat(step?.CardStatID02), value2);
    }
}

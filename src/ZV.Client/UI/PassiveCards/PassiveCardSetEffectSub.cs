namespace ZV.UI;

/// <summary>The bonus for holding so many cards of one grade.</summary>
public sealed class PassiveCardSetEffectSub : Component
{
    private Label _sub_title = null!;
    private List<PassiveCardSetEffectElement> _passive_card_set_effect_element_list = [];

    public void Init(int grade, int retention_count)
    {
        _sub_title.Text = T_PASSIVE_CARD_SET_EFFECT_ELEMENT_FORMAT.Text(retention_count);
        var set = Design
            .GetAllData_PassiveCardSet()
            .Values.FirstOrDefault(row => row.CardGradeGroup == grade && row.RetentionNum == retention_count);
        Show(_passive_card_set_effect_element_list[0], set?.SetStat01, set?.SetStat01_Value);
        Show(_passive_card_set_effect_element_list[1], set?.SetStat02, set?.SetStat02_Value);
    }

    private static void Show(PassiveCardSetEffectElement line, int? stat, int? value)
    {
        line.SetShown(stat > 0);
        line.SetPassiveEffectName(Names.Stat(stat));
        line.SetPassiveEffectValue(value ?? 0);
    }
}

namespace ZV.UI;

/// <summary>One stat of a card set's bonus.</summary>
public sealed class PassiveCardSetEffectElement : Component
{
    private Label? _passive_effect_name = null;
    private Label? _passive_effect_value = null;

    public void SetPassiveEffectName(string passive_effect_name) => _passive_effect_name?.Text = passive_effect_name;

    public void SetPassiveEffectValue(int passive_effect_value) =>
        _passive_effect_value?.Text = $"{passive_effect_value}";
}

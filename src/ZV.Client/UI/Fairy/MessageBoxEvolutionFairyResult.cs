namespace ZV.UI;

/// <summary>A fairy has gained a grade.</summary>
public sealed class MessageBoxEvolutionFairyResult() : FairyResultBox("FX_UI_Guardian_Fairy_Evolution_L");

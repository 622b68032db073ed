namespace ZV.UI;

/// <summary>A fairy has gained levels.</summary>
public sealed class MessageBoxEnchantFairyResult() : FairyResultBox("FX_UI_Guardian_Fairy_Strengthen_L");

namespace ZV.UI;

/// <summary>One attempt of an enchant request, in words.</summary>
public record EnchantResultInfo(bool bSuccess, string strEnchantResult, string strEnchantProb, string strEnchantLevel);

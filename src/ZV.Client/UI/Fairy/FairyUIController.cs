namespace ZV.UI;

/// <summary>Turns the previewed fairy.</summary>
public sealed class FairyUIController : CompanionTurner;

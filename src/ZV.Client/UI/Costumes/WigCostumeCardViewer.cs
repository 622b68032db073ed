namespace ZV.UI;

/// <summary>The card list as the costume window holds it.</summary>
public sealed class WigCostumeCardViewer : WigCostumeCardItemList;

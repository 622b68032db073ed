namespace ZV.UI;

/// <summary>Turns the previewed mount.</summary>
public sealed class RideUIController : CompanionTurner;

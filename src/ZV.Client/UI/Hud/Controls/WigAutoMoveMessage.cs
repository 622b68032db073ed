namespace ZV.UI;

/// <summary>The line that tells how far automatic travel still has to go.</summary>
public sealed class WigAutoMoveMessage() : MessageLine(Constants.DEPTH_SYSTEM_MESSAGE);

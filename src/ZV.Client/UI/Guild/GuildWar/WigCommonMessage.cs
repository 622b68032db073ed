namespace ZV.UI;

/// <summary>The line that tells how long a guild war still waits.</summary>
public sealed class WigCommonMessage() : MessageLine(Constants.DEPTH_SYSTEM_MESSAGE + 1);

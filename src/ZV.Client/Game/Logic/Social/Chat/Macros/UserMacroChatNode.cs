namespace ZV;

/// <summary>One of the player's own saved lines; its index is its slot.</summary>
public sealed class UserMacroChatNode : MacroNode;

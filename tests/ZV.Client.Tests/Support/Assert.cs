namespace ZV.Tests;

/// <summary>
/// Lets tests write Assert for xunit's, which the game's own class of that name would otherwise hide.
/// </summary>
public abstract class Assert : Xunit.Assert;

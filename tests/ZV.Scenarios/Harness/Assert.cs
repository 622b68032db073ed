namespace ZV.Scenarios;

/// <summary>The test framework's assertions, which the game's own class of that name would hide.</summary>
internal sealed class Assert : Xunit.Assert;

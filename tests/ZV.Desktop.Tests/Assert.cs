namespace ZV.Desktop.Tests;

/// <summary>The game has an <c>Assert</c> of its own, which would otherwise hide the test framework's.</summary>
internal sealed class Assert : Xunit.Assert;

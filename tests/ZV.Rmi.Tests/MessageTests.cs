using System.Numerics;

namespace ZV.Rmi.Tests;

public sealed class MessageTests
{
    [Theory]
    [InlineData(0, "00")]
    [InlineData(63, "3F")]
    [InlineData(64, "C000")]
    [InlineData(127, "FF00")]
    [InlineData(128, "8001")]
    [InlineData(300, "AC02")]
    [InlineData(8191, "FF3F")]
    [InlineData(8192, "80C000")]
    [InlineData(1048576, "8080C000")]
    [InlineData(-1, "40")]
    [InlineData(-64, "7F")]
    [InlineData(-65, "C040")]
    [InlineData(long.MaxValue, "FFFFFFFFFFFFFFFFFF00")]
    [InlineData(long.MinValue, "FFFFFFFFFFFFFFFFFF40")]
    public void ACountTakesTheFewestBytes(long count, string hex)
    {
        var message = new Message();
        message.WriteCount(count);
        Assert.Equal(hex, Convert.ToHexString(message.Bytes));
        Assert.True(message.TryReadCount(out var read));
        Assert.Equal((count, 0), (read, message.Remaining));
    }

    [Theory]
    [InlineData("")]
    [InlineData("8080")]
    [InlineData("8080808080808080808000")]
    public void AnUnfinishedCountIsLeftUnread(string hex)
    {
        var message = From(hex);
        Assert.False(message.TryReadCount(out _));
        Assert.Equal(0, message.Position);
    }

    [Theory]
    [InlineData("00", "", 1)]
    [InlineData("0441006200", "Ab", 5)]
    [InlineData("043DD8E1DD", "🗡", 5)]
    [InlineData("03410062", "A\uFFFD", 4)]
    [InlineData("0A41006200", "", 1)]
    public void ReadsStrings(string hex, string text, int position)
    {
        var message = From(hex);
        Assert.Equal((text, position), (message.ReadString(), message.Position));
    }

    [Fact]
    public void RefusesImpossibleLengths()
    {
        Assert.Throws<InvalidDataException>(() => From("40").ReadString());
        Assert.Throws<InvalidDataException>(() => From("8180C000").ReadString());
        Assert.Throws<InvalidDataException>(() => WireMarshaler.Read(From("40"), out int[] _));
        Assert.Throws<InvalidDataException>(() => WireMarshaler.Read(From("FFFFFFFF07"), out string[] _));
        Assert.Throws<ArgumentOutOfRangeException>(() =>
            new Message().Write(new string('x', Message.MaxStringLength + 1))
        );

        WireMarshaler.Read(From("40"), out List<int> negative);
        Assert.Empty(negative);
    }

    [Fact]
    public void AShortReadGivesZeroAndLeavesItsBytes()
    {
        var message = From("0000803F020000");
        Assert.Equal(Vector3.UnitX, message.Read<Vector3>());
        Assert.Equal(0, message.Read<int>());
        Assert.Equal(true, (object)message.Read<bool>());
    }

    private static Message From(string hex) => new(Convert.FromHexString(hex));
}

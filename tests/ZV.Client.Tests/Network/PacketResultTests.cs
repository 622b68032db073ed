using Shared;
using ZV.Logic;
using ZV.Network;
using ZV.UI;

namespace ZV.Tests;

public sealed class PacketResultTests : ModeTest
{
    [Fact]
    public void AnErrorIsALineOrABoxOrNothing()
    {
        var calls = 0;
        PacketResult.ShowErrorResult(Error_Friend.SUCCESS, () => calls++);
        PacketResult.ShowErrorResult(ErrorResult.FAILED, () => calls++);
        PacketResult.ShowErrorResult(Error_Friend.FAILED_ETC, () => calls++);
        Assert.Equal((1, null), (calls, Box));

        PacketResult.ShowErrorResult(Error_MoveZone.FAILED_UNKOWN, SubError_MoveZone.FAILED_NONE, () => calls++);
        Host.Run(1);
        Assert.Equal(1, calls);
        Box!.OnTouchEscapeKey();
        Host.Run(1);
        Assert.Equal(2, calls);

        PacketChecker.Instance.Lock(PacketCheckType.MoveZone);
        PacketResult.ShowErrorResult(Error_MoveZone.FAILED_UNKOWN, (SubError_MoveZone)99, () => calls++);
        Assert.False(PacketChecker.Instance.IsLock(PacketCheckType.MoveZone));
    }

    [Fact]
    public void EveryFailureThatTheTableCanNameHasARow()
    {
        Type[] kinds =
        [
            typeof(Error_MoveZone),
            typeof(SubError_MoveZone),
            typeof(Error_Friend),
            typeof(Error_Event),
            typeof(Error_Shop),
            typeof(Error_Remote),
            typeof(Error_Guild),
            typeof(Error_Party),
            typeof(Error_GroupMatching),
        ];
        var rows = Design
            .GetAllData_ErrorResultInfo()
            .Values.Select(row => ($"{(ZParamData_Ziv.PacketType)row.Packet}", row.ErrorNumber))
            .ToHashSet();
        Assert.All(
            kinds.SelectMany(kind =>
                Enum.GetValues(kind).Cast<int>().Where(value => value != 0).Select(value => (kind.Name, value))
            ),
            failure => Assert.Contains(failure, rows)
        );
    }
}

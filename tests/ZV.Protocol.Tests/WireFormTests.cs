/*
 * Pins the bytes of messages and records, so that a change to the marshalers which would break the
 * agreed format is noticed. Requests are sent through a Loopback and compared as hex, while the
 * later tests write and read records on a Message directly. They also cover absent values, cleaned
 * names and input that is too short.
 */
using Shared;
using ZV.Rmi;
using static ZV.Protocol.Tests.Loopback;

namespace ZV.Protocol.Tests;

public sealed class WireFormTests
{
    private const HostId To = HostId.Server;

    [Fact]
    public void RequestsHaveTheAgreedBytes()
    {
        var proxy = new GameC2S.Proxy();
        var link = new Loopback(proxy, new GameC2S.Stub());
        // The call to the proxy is an argument, so it has run before this body and link.Sent
        // already holds its message.
        void Check(string hex, bool isSent)
        {
            Assert.True(isSent);
            Assert.Equal(Hex(hex), link.Sent);
        }

        Check("9565", proxy.Req_QuestList(To, default));
        Check("9665 03 ED030000", proxy.Req_QuestStart(To, default, 3, 1005));
        // A text is preceded by its length in bytes, not characters: "Ab" takes 4 in UTF-16.
        Check("5F66 04 41006200 03000000 0C000000", proxy.Req_CreateGuild(To, default, "Ab", 3, 12));
        Check("D666 0300", proxy.Req_ChannelMove([To, To], default, 3));
        Check(
            "FC66 01000000 02000000 00000000 00 00 00 0500000000000000",
            proxy.Req_TalismanMoveItem(To, default, TalismanStorageType.Equip, TalismanStorageType.Inven, 0, 0, 0, 0, 5)
        );
        Check(
            "8366 07000000 02 01000000 FEFFFFFF 03000000 04000000",
            proxy.Cheat_ReqChangeStats(
                To,
                default,
                7,
                [new() { First = 1, Second = -2 }, new() { First = 3, Second = 4 }]
            )
        );
        Check("FB65 01000000 0000803F 00000000 000000C0", proxy.Send_CityFlightFinished(To, default, 1, new(1, 0, -2)));

        // In this mode the count of a list takes eight bytes instead of the single 02 seen above
        // for two items.
        link.SimplePacketMode = true;
        Check("AF65 0100000000000000 2C010000", proxy.Req_ChangeItemQuickSlot(To, default, [300]));
    }

    [Fact]
    public void AGuidGoesInLittleEndianGroups()
    {
        var proxy = new ChatC2S.Proxy();
        var link = new Loopback(proxy, new ChatC2S.Stub());
        proxy.Send_JoinArea(To, default, 1, 2, Guid.Parse("00112233-4455-6677-8899-AABBCCDDEEFF"));
        // The first three groups are reversed byte by byte, and the last eight bytes keep their
        // order.
        Assert.Equal(Hex("092B 01000000 02000000 33221100 5544 7766 8899AABBCCDDEEFF"), link.Sent);
    }

    [Fact]
    public void NothingIsSentOfAMessageWithAnAbsentValue()
    {
        var proxy = new GameS2C.Proxy();
        // Has to come before the Loopback is made, since that attaches the proxy and sending would
        // then work.
        Assert.Throws<InvalidOperationException>(() => proxy.Res_LeaveZone(To, default));

        var link = new Loopback(proxy, new GameS2C.Stub());
        Assert.Throws<ArgumentNullException>(() => proxy.Res_CostDatas(To, default, null!));
        Assert.Throws<ArgumentNullException>(() =>
            proxy.Send_EnterSector_HeroList(To, default, [new() { HeroShapeData = null }])
        );
        // The absent value is found while the message is written, before it gets to Send, even
        // when it lies inside a record of a list.
        Assert.Empty(link.Sent);
    }

    [Fact]
    public void ANameArrivesWithoutCodes()
    {
        var message = new Message();
        // On the round trip an invisible word joiner splits the colour code and the line break
        // becomes a space.
        Marshaler.Write(message, new HeroDisplayData { HeroName = "[FF0000]Bran\n" });
        Marshaler.Read(new(message.Bytes.ToArray()), out HeroDisplayData hero);

        Assert.Equal("[\u2060FF0000]Bran ", hero.HeroName);
    }

    [Fact]
    public void AShortListIsFilledUpButALongOneNeedsItsBytes()
    {
        // Two items are announced but there are bytes for one number only; the rest reads as zero
        // and as empty lists, not null.
        Marshaler.Read(new(Hex("02 0900000000000000")), out List<ItemData> items);
        Assert.Equal([9, 0], items.Select(item => item.ItemIdx));
        Assert.Empty(items[1].JewelLinkList);

        Assert.Throws<InvalidDataException>(() => Marshaler.Read(new(Hex("FFFFFFFF07")), out List<ItemData> _));

        var message = new Message();
        Marshaler.Write(message, Enumerable.Range(0, 1000).Select(_ => new MailData()).ToList());
        // With a thousand items even one missing byte is an error. This reads a copy, so message
        // is still at its start for the full read below.
        Assert.Throws<InvalidDataException>(() =>
            Marshaler.Read(new(message.Bytes[..^1].ToArray()), out List<MailData> _)
        );
        Marshaler.Read(message, out List<MailData> mails);
        Assert.Equal(1000, mails.Count);
    }

    [Fact]
    public void WebRecordsAndDictionariesHaveABinaryForm()
    {
        var message = new Message();
        SharedWeb.Marshaler.Write(message, new SharedWeb.ResHeroCreate { HeroData = { HeroName = "Ab" } });
        SharedWeb.Marshaler.Write(message, new Dictionary<int, string> { [1] = "a", [2] = "" });

        // Reading must follow the order of writing, as both values lie one behind the other in the
        // same message.
        SharedWeb.Marshaler.Read(message, out SharedWeb.ResHeroCreate answer);
        SharedWeb.Marshaler.Read(message, out Dictionary<int, string> names);
        Assert.Equal("Ab", answer.HeroData.HeroName);
        Assert.Equal(new() { [1] = "a", [2] = "" }, names);
        Assert.Equal(0, message.Remaining);
    }
}

using SharedWeb;
using ZV.Network;
using ZV.Network.Soap;

namespace ZV.Tests;

public sealed class WebFormatTests : ClientTest
{
    [Fact]
    public void RecordsAreWrittenAsTheServicesExpectThem()
    {
        Assert.Equal(
            """{"PlayerID":"\uAC00\u003C>\"\n","LoginKey":-1,"HIDX":"9007199254740993","HeroShapeData":{"HIDX":9007199254740992,"Face":[1,2],"Body":[],"Makeup":[]}}""",
            WebJson.Write(
                new ReqChangeShapeData
                {
                    PlayerID = "가<>\"\n",
                    LoginKey = -1,
                    HIDX = (1L << 53) + 1,
                    HeroShapeData = new() { HIDX = 1L << 53, Face = [1, 2] },
                }
            )
        );
        Assert.StartsWith("""{"LoginType":"Wq",""", WebJson.Write(new ReqLogin { LoginType = LoginType.Wq }));
        Assert.Equal("{}", WebJson.Write(new ReqGetSvnRevision()));
    }

    [Theory]
    [InlineData("""{"ErrorResult":"FAILED_LOGINKEY","RepresentationAccountIDX":"7","Extra":[]}""", true)]
    [InlineData(
        """{"ErrorResult":3,"RepresentationAccountIDX":7,"LoginKey":null,"IsLimetedVerereAliiance":null}""",
        true
    )]
    [InlineData("""{"ErrorResult":"NO_SUCH_NAME"}""", false)]
    [InlineData("""{"IsLimetedVerereAliiance":"yes"}""", false)]
    public void AnAnswerIsReadWholeOrNotAtAll(string text, bool isRead)
    {
        var answer = Utility.GetObjectFromJson<ResAccountInfo>(text);

        Assert.Equal(isRead, TakeErrors().Count == 0);
        Assert.Equal(
            isRead,
            answer
                is {
                    ErrorResult: Error_ContetntsServer.FAILED_LOGINKEY,
                    RepresentationAccountIDX: 7,
                    AccountDataList: []
                }
        );
    }

    [Fact]
    public void DocumentsUseBlocksOfThirtyTwoBytesAndABrokenOneIsEmpty()
    {
        var secret = Convert.ToBase64String([.. Enumerable.Range(0, 32).Select(i => (byte)i)]);
        ServiceAddresses.Current = new() { DocumentKey = secret, DocumentIV = secret };
        var cipher = Convert.FromBase64String(AesHelper.Encrypt("점검"));

        Assert.Equal(32, cipher.Length);
        Assert.Equal("점검", AesHelper.Decrypt(Convert.ToBase64String(cipher), out _));
        Assert.Equal("", AesHelper.Decrypt(Convert.ToBase64String(cipher[..31]), out var error));
        TakeError(error);
    }

    [Fact]
    public void SoapCallsSendTheirArgumentsAndReadNestedRecordsAndFaults()
    {
        const string Envelope =
            """<s:Envelope xmlns:s="http://schemas.xmlsoap.org/soap/envelope/"><s:Body>{0}</s:Body></s:Envelope>""";
        using var server = new WebServer();
        var service = new LoginService { Url = $"{server.Address}svc" };
        server.Answers["svc"] = (
            200,
            string.Format(
                Envelope,
                """
                <ReqMyAccountInfoResponse xmlns="http://tempuri.org/"><ReqMyAccountInfoResult xmlns:a="urn:records">
                <a:List><a:CMyAccount><a:BattlePower>9</a:BattlePower><a:Hero_Name>Ada</a:Hero_Name></a:CMyAccount></a:List>
                </ReqMyAccountInfoResult></ReqMyAccountInfoResponse>
                """
            )
        );

        var account = Assert.Single(service.ReqMyAccountInfo(5).Invoke()!.List!);
        Assert.Equal(
            (9, "Ada", true, false),
            (account.BattlePower, account.Hero_Name, account.BattlePowerSpecified, account.ServerIDSpecified)
        );
        Assert.Contains("<playerID>5</playerID>", server.Received["svc"]);

        server.Answers["svc"] = (500, string.Format(Envelope, "<s:Fault><faultstring>Closed</faultstring></s:Fault>"));
        Assert.Equal("Closed", Assert.Throws<HttpRequestException>(() => service.Version_Login().Invoke()).Message);
    }
}

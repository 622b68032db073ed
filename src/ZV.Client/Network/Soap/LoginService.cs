/*
 * Declares each operation of the login contract as a method that only prepares a call; nothing is
 * sent until the returned SoapCall is invoked, begun or started. The base class derives the
 * message from the code itself: the method's name becomes the operation, and the anonymous
 * object's property names become the request's elements. Renaming a method or parameter here
 * therefore changes what is sent.
 */
namespace ZV.Network.Soap;

/// <summary>
/// The login service over SOAP, for a deployment that has no JSON endpoint. A null argument is not sent.
/// </summary>
public sealed class LoginService : SoapClient
{
    public LoginService()
        : base("ILoginService") => Url = $"http://{ServiceAddresses.Current.SoapHost}:30100/LoginService.svc";

    /// <summary>
    /// The empty object gives an operation element without children. A string result is taken
    /// straight from the answer's text, without deserialising.
    /// </summary>
    public SoapCall<string> Version_Login() => Call<string>(new { });

    /// <summary>
    /// The numbers are nullable so that they can be left out; a zero is a value and is sent.
    /// </summary>
    public SoapCall<CResLoginData> ReqLogin(byte? nLoginType, string? sAuthKey, int? serviceGroupId, int? version) =>
        Call<CResLoginData>(
            new
            {
                nLoginType,
                sAuthKey,
                serviceGroupId,
                version,
            }
        );

    public SoapCall<CResLoginZALTData> ReqLoginByZALT(
        string? sAuth_Token,
        string? sAppID,
        string? sDID,
        long? nPlayerID,
        int? serviceGroupId,
        int? version
    ) =>
        Call<CResLoginZALTData>(
            new
            {
                sAuth_Token,
                sAppID,
                sDID,
                nPlayerID,
                serviceGroupId,
                version,
            }
        );

    public SoapCall<CResGetServerGroupInfo> ReqGetServerGroupInfos(string? playerId) =>
        Call<CResGetServerGroupInfo>(new { playerId });

    /// <summary>
    /// Returns the same record as ReqGetServerGroupInfos, but identifies the player by token, app,
    /// device and a numeric id. Its elements are named differently from those of ReqLoginByZALT, so
    /// the two argument objects cannot be shared.
    /// </summary>
    public SoapCall<CResGetServerGroupInfo> ReqGetServerGroupInfosByZalt(
        string? token,
        string? appID,
        string? dID,
        long? playerID
    ) =>
        Call<CResGetServerGroupInfo>(
            new
            {
                token,
                appID,
                dID,
                playerID,
            }
        );

    public SoapCall<CResMyAccountInfo> ReqMyAccountInfo(long? playerID) => Call<CResMyAccountInfo>(new { playerID });

    public SoapCall<CResGetAccountFlag> ReqGetAccountFlag(string? token, string? appID, string? dID, long? playerID) =>
        Call<CResGetAccountFlag>(
            new
            {
                token,
                appID,
                dID,
                playerID,
            }
        );

    /// <summary>
    /// Flags of 0 are still sent, as only null omits the element.
    /// </summary>
    public SoapCall<CResWriteAccountFlag> ReqWriteAccountFlag(
        string? token,
        string? appID,
        string? dID,
        long? playerID,
        byte? flags
    ) =>
        Call<CResWriteAccountFlag>(
            new
            {
                token,
                appID,
                dID,
                playerID,
                flags,
            }
        );

    /// <summary>
    /// XML names are case-sensitive: this operation sends deviceID and serviceGroupID where others
    /// send dID and serviceGroupId.
    /// </summary>
    public SoapCall<PellquorEventInfo> ReqPellquorEventInfo(
        string? token,
        string? appID,
        string? deviceID,
        int? serviceGroupID,
        long? playerID
    ) =>
        Call<PellquorEventInfo>(
            new
            {
                token,
                appID,
                deviceID,
                serviceGroupID,
                playerID,
            }
        );
}

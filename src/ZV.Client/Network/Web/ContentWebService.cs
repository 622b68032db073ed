/*
 * Posts requests to the contents web service, each to one of the path constants that
 * ContentsSender also uses. The purchase methods meet in ReportPurchase, which gives a failed
 * request a reply of its own. Poster supplies the singleton Content_WebPostRequest as the
 * behaviour for the requests.
 */
using SharedWeb;

namespace ZV.Network;

/// <summary>The contents web service's paths.</summary>
public sealed class ContentWebService() : JsonService(TimeoutSeconds)
{
    public const string REQ_ACCOUNT_INFO_SUFFIX = "ReqAccountInfo";
    public const string REQ_GET_HERO_LIST_SUFFIX = "ReqGetHeroList";
    public const string REQ_GAME_SERVER_INFO_SUFFIX = "ReqGameServerInfo";
    public const string REQ_CHECK_DELETE_HERO = "ReqCheckDeleteHero";
    public const string REQ_DELETE_HERO = "ReqDeleteHero";
    public const string REQ_CREATE_HERO = "ReqCreateHero";
    public const string REQ_CONN_EVENT = "ReqConnEvent";
    public const string REQ_GAME_START_FROM_CS = "ReqGameStart_FromCS";
    public const string REQ_BUY_FROM_APPLE = "ReqBuyFromApple";
    public const string REQ_BUY_FROM_GOOGLE = "ReqBuyFromGoogle";
    public const string REQ_BUY_FROM_Tamblet = "ReqBuyFromTamblet";
    /// <summary>
    /// The value differs from the name and is what ReqBuyFromTestStore posts to; changing it
    /// changes the path of the request.
    /// </summary>
    public const string REQ_BUY_FROM_ONESTORE = "ReqBuyFromTestStore";
    public const string REQ_CHANGE_SHAPE_DATA = "ReqChangeShapeData";
    public const string REQ_CHANGE_HERO_NAME = "ReqChangeHeroName";
    public const string REQ_SVN_REVISION = "ReqGetSvnRevision";
    public const string REQ_GUILD_CHAT_LOG = "ReqGuildChatLog";
    public const string REQ_RECOVER_INACTIVE_ACCOUNT = "ReqRecoverInActiveAccount";
    public const string REQ_REPRESENTATION_ACCOUNT = "ReqRepresentationAccount";
    public const string REQ_ACCOUNT_DELETE = "ReqAccountDelete";
    public const string REQ_CN_PAY_ROLEINFO = "ReqCNPayRoleInfo";
    /// <summary>
    /// Appended to an address that the caller passes, not to this service's own.
    /// </summary>
    public const string REQ_CN_MAINTENANCE = "check";

    private const int TimeoutSeconds = 30;

    protected override Behaviour Poster
    {
        get
        {
            // Creation is requested on each read, before Instance is used, so a caller need not
            // set the singleton up.
            Content_WebPostRequest._createSingleton();
            return Content_WebPostRequest.Instance;
        }
    }

    public void ReqBuyFromTamblet(ReqBuyFrom purchase, Action<ResBuyFrom>? callback) =>
        ReportPurchase(REQ_BUY_FROM_Tamblet, purchase, callback);

    public void ReqBuyFromTestStore(ReqBuyFrom purchase, Action<ResBuyFrom>? callback) =>
        ReportPurchase(REQ_BUY_FROM_ONESTORE, purchase, callback);

    /// <summary>
    /// A failed request yields a ResBuyFrom with Failed, so a caller can test ErrorResult in either
    /// case.
    /// </summary>
    public void ReportPurchase(string path, ReqBuyFrom purchase, Action<ResBuyFrom>? callback) =>
        Post(path, purchase, callback, _ => new() { ErrorResult = BillingResultCode.Failed });
}

/*
 * Turns method arguments into request records and posts them through the ContentWebService that
 * init stores. init must run first: while _service is null the requests do nothing, and their
 * callbacks are not called. The common form passes a path constant, a record, the callback and a
 * factory that builds a reply for a failed request, so that a failure has the same type as an
 * answer. Purchases go through Purchase and ReportPurchase, while the role-info and maintenance
 * requests use PostTo with a full address.
 */
using SharedWeb;
using static ZV.Network.ContentWebService;

namespace ZV.Network;

/// <summary>Builds and posts the contents service's records. Without a service it answers nothing.</summary>
public class ContentsSender : Sender, IContentsSender
{
    /// <summary>
    /// Reported as the result when a revision or account-deletion request fails; those callers get
    /// a plain int, not an Error_ContetntsServer.
    /// </summary>
    private const int NoAnswer = -100;

    private ContentWebService? _service;

    /// <summary>
    /// Null is accepted and switches the requests off; an object of another type throws
    /// InvalidCastException. The two callbacks are not used, so a caller learns nothing of a
    /// connection through them.
    /// </summary>
    public override void init(object? service, IsConnected connected_callback, LoggingCallback logging_callback) =>
        _service = (ContentWebService?)service;

    /// <summary>
    /// The reply type is inferred from callback, which lets the failure factory write a bare new().
    /// A timeout and other failures reach ErrorResult as different codes.
    /// </summary>
    public virtual void ReqAccountInfo(string playerID, int nLoginKey, Action<ResAccountInfo>? callback) =>
        _service?.Post(
            REQ_ACCOUNT_INFO_SUFFIX,
            new ReqAccountInfo { PlayerID = playerID, LoginKey = nLoginKey },
            callback,
            failure => new() { ErrorResult = ResultOf(failure) }
        );

    /// <summary>
    /// Only ErrorResult is set on the reply for a failure, so a caller must test it before reading
    /// the other fields.
    /// </summary>
    public virtual void ReqGetHeroList(
        string playerID,
        long nAccountIDX,
        int nLoginKey,
        Action<ResGetHeroList>? callback
    ) =>
        _service?.Post(
            REQ_GET_HERO_LIST_SUFFIX,
            new ReqGetHeroList
            {
                PlayerID = playerID,
                AIDX = nAccountIDX,
                LoginKey = nLoginKey,
            },
            callback,
            failure => new() { ErrorResult = ResultOf(failure) }
        );

    /// <summary>
    /// The build number is added here and not by the caller, and the alliance travels as a byte.
    /// </summary>
    public virtual void ReqGameServerInfo(
        string playerID,
        long nAccountIDX,
        int nLoginKey,
        AllianceType allianceType,
        Action<ResGameServerInfo>? callback
    ) =>
        _service?.Post(
            REQ_GAME_SERVER_INFO_SUFFIX,
            new ReqGameServerInfo
            {
                PlayerID = playerID,
                AIDX = nAccountIDX,
                LoginKey = nLoginKey,
                Alliance = (byte)allianceType,
                Version = Version.BuildNumber,
            },
            callback,
            failure => new() { ErrorResult = ResultOf(failure) }
        );

    /// <summary>
    /// The caller receives only the error, which a lambda unwraps. The reply type is named
    /// explicitly because it cannot be inferred from that lambda.
    /// </summary>
    public virtual void ReqCheckDeleteHero(
        string playerID,
        long nAccountIDX,
        int nLoginKey,
        long nHeroIDX,
        Action<Error_ContetntsServer>? callback
    ) =>
        _service?.Post<ResCheckDeleteHero>(
            REQ_CHECK_DELETE_HERO,
            new ReqCheckDeleteHero
            {
                PlayerID = playerID,
                AIDX = nAccountIDX,
                LoginKey = nLoginKey,
                HIDX = nHeroIDX,
            },
            answer => callback?.Invoke(answer.ErrorResult),
            failure => new() { ErrorResult = ResultOf(failure) }
        );

    /// <summary>
    /// Unlike ReqCheckDeleteHero, this hands over the whole reply, and it also sends the alliance,
    /// narrowed to a byte.
    /// </summary>
    public virtual void ReqDeleteHero(
        string playerID,
        long nAccountIDX,
        int nLoginKey,
        long nHeroIDX,
        ZParamData_Ziv.AllianceType alliance,
        Action<ResDeleteHero>? callback
    ) =>
        _service?.Post(
            REQ_DELETE_HERO,
            new ReqDeleteHero
            {
                PlayerID = playerID,
                AIDX = nAccountIDX,
                LoginKey = nLoginKey,
                HIDX = nHeroIDX,
                AllianceType = (byte)alliance,
            },
            callback,
            failure => new() { ErrorResult = ResultOf(failure) }
        );

    /// <summary>
    /// nHeroID goes into ZParamID, not HIDX: no hero index is sent for a hero that is yet to be
    /// created.
    /// </summary>
    public virtual void ReqCreateHero(
        string playerID,
        long nAccountIDX,
        int nLoginKey,
        int nHeroID,
        string sHeroName,
        AllianceType nAllianceType,
        byte nMarketType,
        SharedWeb.HeroShapeData shape,
        Action<ResHeroCreate>? callback
    ) =>
        _service?.Post(
            REQ_CREATE_HERO,
            new ReqHeroCreate
            {
                PlayerID = playerID,
                AIDX = nAccountIDX,
                LoginKey = nLoginKey,
                ZParamID = nHeroID,
                HeroName = sHeroName,
                AllianceType = (byte)nAllianceType,
                MarketType = nMarketType,
                HeroShapeData = shape,
            },
            callback,
            failure => new() { ErrorResult = ResultOf(failure) }
        );

    /// <summary>
    /// Identified by account and login key alone, without a player id; the account index is a uint
    /// here, not a long.
    /// </summary>
    public virtual void ReqGameStart_FromCS(uint nAccountIDX, int nLoginKey, Action<ResGameStart_FromCS>? callback) =>
        _service?.Post(
            REQ_GAME_START_FROM_CS,
            new ReqGameStart_FromCS { AIDX = nAccountIDX, LoginKey = nLoginKey },
            callback,
            failure => new() { ErrorResult = ResultOf(failure) }
        );

    /// <summary>
    /// The language is read from Options when the request is built, so a later change shows only in
    /// the next request.
    /// </summary>
    public virtual void ReqConnEvent(
        long nAccountIDX,
        int nLoginKey,
        long nHeroIDX,
        string playerID,
        Action<ResConnEvent>? callback
    ) =>
        _service?.Post(
            REQ_CONN_EVENT,
            new ReqConnEvent
            {
                PlayerID = playerID,
                AIDX = nAccountIDX,
                LoginKey = nLoginKey,
                HIDX = nHeroIDX,
                LanguageCode = Options.TransCurLanguageTypeToZaltLanguageCode(),
            },
            callback,
            failure => new() { ErrorResult = ResultOf(failure) }
        );

    /// <summary>
    /// Shares its record layout with the other purchase requests and differs from them by path. A
    /// failure arrives as BillingResultCode.Failed from ReportPurchase, not as an
    /// Error_ContetntsServer.
    /// </summary>
    public virtual void ReqBuyFromApple(
        string playerID,
        long nAccountIDX,
        int nLoginKey,
        long nHeroIDX,
        byte btStoreType,
        string pid,
        string purchaseBypassInfo,
        string currency,
        string price,
        Action<ResBuyFrom>? callback
    ) =>
        _service?.ReportPurchase(
            REQ_BUY_FROM_APPLE,
            Purchase(playerID, nAccountIDX, nLoginKey, nHeroIDX, btStoreType, pid, purchaseBypassInfo, currency, price),
            callback
        );

    /// <summary>
    /// ZaltIAP sends both purchase and restore receipts here, and tells the replies apart by the
    /// callback it passes.
    /// </summary>
    public virtual void ReqBuyFromGoogle(
        string playerID,
        long nAccountIDX,
        int nLoginKey,
        long nHeroIDX,
        byte btStoreType,
        string pid,
        string purchaseBypassInfo,
        string currency,
        string price,
        Action<ResBuyFrom>? callback
    ) =>
        _service?.ReportPurchase(
            REQ_BUY_FROM_GOOGLE,
            Purchase(playerID, nAccountIDX, nLoginKey, nHeroIDX, btStoreType, pid, purchaseBypassInfo, currency, price),
            callback
        );

    /// <summary>
    /// Posts to the same path as ContentWebService.ReqBuyFromTamblet; the store type still comes
    /// from the caller.
    /// </summary>
    public virtual void ReqBuyFromOneStore(
        string playerID,
        long nAccountIDX,
        int nLoginKey,
        long nHeroIDX,
        byte btStoreType,
        string pid,
        string purchaseBypassInfo,
        string currency,
        string price,
        Action<ResBuyFrom>? callback
    ) =>
        _service?.ReportPurchase(
            REQ_BUY_FROM_Tamblet,
            Purchase(playerID, nAccountIDX, nLoginKey, nHeroIDX, btStoreType, pid, purchaseBypassInfo, currency, price),
            callback
        );

    public virtual void ReqChangeShapeData(
        string playerID,
        int loginKey,
        long heroIDX,
        SharedWeb.HeroShapeData shape,
        Action<ResChangeShapeData>? callback
    ) =>
        _service?.Post(
            REQ_CHANGE_SHAPE_DATA,
            new ReqChangeShapeData
            {
                PlayerID = playerID,
                LoginKey = loginKey,
                HIDX = heroIDX,
                HeroShapeData = shape,
            },
            callback,
            failure => new() { ErrorResult = ResultOf(failure) }
        );

    public virtual void ReqChangeHeroName(
        string playerID,
        int loginKey,
        long heroIDX,
        string newHeroName,
        Action<ResChangeHeroName>? callback
    ) =>
        _service?.Post(
            REQ_CHANGE_HERO_NAME,
            new ReqChangeHeroName
            {
                PlayerID = playerID,
                LoginKey = loginKey,
                HIDX = heroIDX,
                HeroName = newHeroName,
            },
            callback,
            failure => new() { ErrorResult = ResultOf(failure) }
        );

    /// <summary>
    /// The reply is reduced to its number, so -100 marks a failed request; test for it before using
    /// the value as a revision.
    /// </summary>
    public virtual void ReqGetSvnRevision(Action<int>? callback) =>
        _service?.Post<ResGetSvnRevision>(
            REQ_SVN_REVISION,
            new ReqGetSvnRevision(),
            answer => callback?.Invoke(answer.Value),
            _ => new() { Value = NoAnswer }
        );

    /// <summary>
    /// chatIndx is passed on as it comes; this class keeps no position in the log, so the caller
    /// must.
    /// </summary>
    public virtual void ReqGuildChatLog(
        string playerID,
        int loginKey,
        long guildIdx,
        long chatIndx,
        Action<ResGuildChatLog>? callback
    ) =>
        _service?.Post(
            REQ_GUILD_CHAT_LOG,
            new CReqGuildChatLog
            {
                PlayerID = playerID,
                LoginKey = loginKey,
                GuildIDX = guildIdx,
                ChatIndex = chatIndx,
            },
            callback,
            failure => new() { ErrorResult = ResultOf(failure) }
        );

    /// <summary>
    /// The reply holds its error as a number that is cast back to the enum. A failure passes
    /// through a byte on the way, so the codes of ResultOf must fit 0 to 255 to return unchanged.
    /// </summary>
    public virtual void ReqRecoverInActiveAccount(
        string playerID,
        long AIDX,
        int loginKey,
        Action<Error_ContetntsServer>? callback
    ) =>
        _service?.Post<ResRecoverInActiveAccount>(
            REQ_RECOVER_INACTIVE_ACCOUNT,
            new ReqRecoverInActiveAccount
            {
                PlayerID = playerID,
                LoginKey = loginKey,
                AIDX = AIDX,
            },
            answer => callback?.Invoke((Error_ContetntsServer)answer.Value),
            failure => new() { Value = (byte)ResultOf(failure) }
        );

    /// <summary>
    /// Errors take the same route through a byte as in ReqRecoverInActiveAccount.
    /// </summary>
    public virtual void ReqRepresentationAccount(
        string playerID,
        long AIDX,
        int loginKey,
        int serviceGroupID,
        Action<Error_ContetntsServer>? callback
    ) =>
        _service?.Post<ResRepresentationAccount>(
            REQ_REPRESENTATION_ACCOUNT,
            new ReqRepresentationAccount
            {
                PlayerID = playerID,
                LoginKey = loginKey,
                AIDX = AIDX,
                ServiceGroupID = serviceGroupID,
            },
            answer => callback?.Invoke((Error_ContetntsServer)answer.Value),
            failure => new() { Value = (byte)ResultOf(failure) }
        );

    /// <summary>
    /// The reply is split into a code and a message, with a null message turned into an empty one.
    /// For a failed request only the code is set, to -100.
    /// </summary>
    public virtual void ReqAccountDelete(
        string appID,
        string dID,
        string playerID,
        string playerToken,
        int loginKey,
        long accountIDX,
        Action<int, string>? callback
    ) =>
        _service?.Post<ResAccountDelete>(
            REQ_ACCOUNT_DELETE,
            new ReqAccountDelete
            {
                PlayerID = playerID,
                LoginKey = loginKey,
                AppID = appID,
                DID = dID,
                AIDX = accountIDX,
                PlayerToken = playerToken,
            },
            answer => callback?.Invoke(answer.ResultCode, answer.ResultMsg ?? ""),
            _ => new() { ResultCode = NoAnswer }
        );

    /// <summary>
    /// The full address is joined here without a separator, so GetUrl must already end with one.
    /// failed is null, so no failure reply is built as it is for the requests sent with Post.
    /// </summary>
    public virtual void ReqCNPayRoleInfo(
        string playerID,
        int loginKey,
        long hIdx,
        long aIdx,
        Action<ResCNPayRoleInfo>? callback
    ) =>
        _service?.PostTo(
            _service.GetUrl() + REQ_CN_PAY_ROLEINFO,
            REQ_CN_PAY_ROLEINFO,
            new ReqCNPayRoleInfo
            {
                PlayerID = playerID,
                LoginKey = loginKey,
                HIDX = hIdx,
                AIDX = aIdx,
            },
            callback,
            failed: null
        );

    /// <summary>
    /// Goes to the address the caller passes, not to the service's own. Doubled braces become
    /// single and "check" is added without a separator, so "a{{b}}/" becomes "a{b}/check". did is
    /// sent in the PlayerID field.
    /// </summary>
    public virtual void ReqCNMaintenance(
        string url,
        string did,
        string clientVersion,
        Action<ResCNMaintenanceInfo>? callback
    ) =>
        _service?.PostTo(
            url.Replace("{{", "{").Replace("}}", "}") + REQ_CN_MAINTENANCE,
            "_ReqCNMaintenance",
            new ReqCNMaintenanceInfo { PlayerID = did, ClientVersion = clientVersion },
            callback,
            failure => ReportFailedMaintenanceCheck(failure.Kind, callback)
        );

    /// <summary>
    /// At start-up the player is told, and the check ends there; later the caller gets an empty answer.
    /// </summary>
    internal static void ReportFailedMaintenanceCheck(CIWebError error, Action<ResCNMaintenanceInfo>? callback)
    {
        // A missing GameStateManager fails this pattern as well and so takes the callback path,
        // where the empty reply is the only sign of the failure.
        if (GameStateManager.Instance?.current is GameState_Prepare prepare)
            prepare.ShowMaintenanceCheckFailedMessageBox(error);
        else
            callback?.Invoke(new());
    }

    /// <summary>
    /// Keeps only the difference between a timeout and everything else; the failure's Kind is read
    /// for the maintenance check alone.
    /// </summary>
    private static Error_ContetntsServer ResultOf(WebFailure failure) =>
        failure.TimedOut ? Error_ContetntsServer.FAILED_TIMEOUT : Error_ContetntsServer.FAILED_ETC;

    /// <summary>
    /// The store byte is cast to StoreType without a range check, so an undefined number is sent on
    /// as it is. price is text that the caller has already formatted, and receipt fills
    /// PurchaseBypassInfo.
    /// </summary>
    private static ReqBuyFrom Purchase(
        string playerID,
        long accountIdx,
        int loginKey,
        long heroIdx,
        byte store,
        string pid,
        string receipt,
        string currency,
        string price
    ) =>
        new()
        {
            PlayerID = playerID,
            AIDX = accountIdx,
            LoginKey = loginKey,
            HIDX = heroIdx,
            StoreType = (StoreType)store,
            PID = pid,
            PurchaseBypassInfo = receipt,
            Currency = currency,
            Price = price,
        };
}

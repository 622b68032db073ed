using SharedWeb;

namespace ZV.Network;

/// <summary>
/// The contents service's requests. Each calls back once, after a failure too; only the role facts do not.
/// </summary>
public interface IContentsSender : ISender
{
    void ReqAccountInfo(string playerID, int nLoginKey, Action<ResAccountInfo>? callback);
    void ReqGetHeroList(string playerID, long nAccountIDX, int nLoginKey, Action<ResGetHeroList>? callback);
    void ReqGameServerInfo(
        string playerID,
        long nAccountIDX,
        int nLoginKey,
        AllianceType allianceType,
        Action<ResGameServerInfo>? callback
    );
    void ReqCheckDeleteHero(
        string playerID,
        long nAccountIDX,
        int nLoginKey,
        long nHeroIDX,
        Action<Error_ContetntsServer>? callback
    );
    void ReqDeleteHero(
        string playerID,
        long nAccountIDX,
        int nLoginKey,
        long nHeroIDX,
        ZParamData_Ziv.AllianceType alliance,
        Action<ResDeleteHero>? callback
    );
    void ReqCreateHero(
        string playerID,
        long nAccountIDX,
        int nLoginKey,
        int nHeroID,
        string sHeroName,
        AllianceType nAllianceType,
        byte nMarketType,
        SharedWeb.HeroShapeData shape,
        Action<ResHeroCreate>? callback
    );
    void ReqGameStart_FromCS(uint nAccountIDX, int nLoginKey, Action<ResGameStart_FromCS>? callback);
    void ReqConnEvent(long nAccountIDX, int nLoginKey, long nHeroIDX, string playerID, Action<ResConnEvent>? callback);
    void ReqBuyFromApple(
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
    );
    void ReqBuyFromGoogle(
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
    );
    void ReqBuyFromOneStore(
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
    );
    void ReqChangeShapeData(
        string playerID,
        int loginKey,
        long heroIDX,
        SharedWeb.HeroShapeData shape,
        Action<ResChangeShapeData>? callback
    );
    void ReqChangeHeroName(
        string playerID,
        int loginKey,
        long heroIDX,
        string newHeroName,
        Action<ResChangeHeroName>? callback
    );
    void ReqGetSvnRevision(Action<int>? callback);
    void ReqGuildChatLog(
        string playerID,
        int loginKey,
        long guildIdx,
        long chatIndx,
        Action<ResGuildChatLog>? callback
    );
    void ReqRecoverInActiveAccount(string playerID, long AIDX, int loginKey, Action<Error_ContetntsServer>? callback);
    void ReqRepresentationAccount(
        string playerID,
        long AIDX,
        int loginKey,
        int serviceGroupID,
        Action<Error_ContetntsServer>? callback
    );
    void ReqAccountDelete(
        string appID,
        string dID,
        string playerID,
        string playerToken,
        int loginKey,
        long accountIDX,
        Action<int, string>? callback
    );
    void ReqCNPayRoleInfo(string playerID, int loginKey, long hIdx, long aIdx, Action<ResCNPayRoleInfo>? callback);
    void ReqCNMaintenance(string url, string did, string clientVersion, Action<ResCNMaintenanceInfo>? callback);
}

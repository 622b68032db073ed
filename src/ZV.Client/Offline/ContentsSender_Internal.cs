using SharedWeb;

namespace ZV.Network;

/// <summary>The contents service of offline play: one account, whose heroes last until the game is closed.</summary>
public sealed class ContentsSender_Internal : ContentsSender
{
    private const Error_ContetntsServer Success = Error_ContetntsServer.SUCCESS;
    private const Error_ContetntsServer Failure = Error_ContetntsServer.FAILED_ETC;

    public override void ReqAccountInfo(string playerID, int nLoginKey, Action<ResAccountInfo>? callback) =>
        OfflineReply.Send(
            callback,
            () =>
                new()
                {
                    AccountDataList =
                    [
                        new()
                        {
                            AIDX = 1,
                            AwakenLevel = OfflineAccount.AccountJournal.Awakening.AwakenLevel,
                            AwakenExp = OfflineAccount.AccountJournal.Awakening.AwakenExp,
                            HeroList = OfflineAccount.ListHeroes(),
                        },
                    ],
                }
        );

    public override void ReqGetHeroList(
        string playerID,
        long nAccountIDX,
        int nLoginKey,
        Action<ResGetHeroList>? callback
    ) => OfflineReply.Send(callback, () => new() { HeroList = OfflineAccount.ListHeroes() });

    public override void ReqGameServerInfo(
        string playerID,
        long nAccountIDX,
        int nLoginKey,
        AllianceType allianceType,
        Action<ResGameServerInfo>? callback
    ) => OfflineReply.Send(callback, () => new());

    public override void ReqCheckDeleteHero(
        string playerID,
        long nAccountIDX,
        int nLoginKey,
        long nHeroIDX,
        Action<Error_ContetntsServer>? callback
    ) =>
        OfflineReply.Send(
            callback,
            () =>
                OfflineAccount.AccountJournal.Guilds.Exists(guild => guild.Holds(nHeroIDX))
                    ? Error_ContetntsServer.FAILED_INFORMATION_REMAINS
                    : Success
        );

    public override void ReqDeleteHero(
        string playerID,
        long nAccountIDX,
        int nLoginKey,
        long nHeroIDX,
        ZParamData_Ziv.AllianceType alliance,
        Action<ResDeleteHero>? callback
    ) => OfflineReply.Send(callback, () => Delete(nHeroIDX));

    public override void ReqCreateHero(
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
        OfflineReply.Send(
            callback,
            () =>
                OfflineAccount.IsNameTaken(sHeroName)
                    ? new() { ErrorResult = Error_ContetntsServer.FAILED_DUPLICATE_NAME }
                    : new() { HeroData = OfflineAccount.Create(nHeroID, sHeroName, nAllianceType, shape) }
        );

    public override void ReqGameStart_FromCS(uint nAccountIDX, int nLoginKey, Action<ResGameStart_FromCS>? callback) =>
        OfflineReply.Send(callback, () => new());

    public override void ReqConnEvent(
        long nAccountIDX,
        int nLoginKey,
        long nHeroIDX,
        string playerID,
        Action<ResConnEvent>? callback
    ) => OfflineReply.Send(callback, () => new());

    public override void ReqBuyFromApple(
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
    ) => OfflineReply.Send(callback, () => FailedPurchase());

    public override void ReqBuyFromGoogle(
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
    ) => OfflineReply.Send(callback, () => FailedPurchase());

    public override void ReqBuyFromOneStore(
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
    ) => OfflineReply.Send(callback, () => FailedPurchase());

    public override void ReqChangeShapeData(
        string playerID,
        int loginKey,
        long heroIDX,
        SharedWeb.HeroShapeData shape,
        Action<ResChangeShapeData>? callback
    ) => OfflineReply.Send(callback, () => new() { ErrorResult = OfflineAccount.ChangeLook(heroIDX, shape) });

    public override void ReqChangeHeroName(
        string playerID,
        int loginKey,
        long heroIDX,
        string newHeroName,
        Action<ResChangeHeroName>? callback
    ) => OfflineReply.Send(callback, () => new() { ErrorResult = OfflineAccount.Rename(heroIDX, newHeroName) });

    public override void ReqGuildChatLog(
        string playerID,
        int loginKey,
        long guildIdx,
        long chatIndx,
        Action<ResGuildChatLog>? callback
    ) => OfflineReply.Send(callback, () => new() { ErrorResult = Failure, List = null! });

    public override void ReqRecoverInActiveAccount(
        string playerID,
        long AIDX,
        int loginKey,
        Action<Error_ContetntsServer>? callback
    ) => OfflineReply.Send(callback, () => Success);

    public override void ReqRepresentationAccount(
        string playerID,
        long AIDX,
        int loginKey,
        int serviceGroupID,
        Action<Error_ContetntsServer>? callback
    ) => OfflineReply.Send(callback, () => Success);

    public override void ReqAccountDelete(
        string appID,
        string dID,
        string playerID,
        string playerToken,
        int loginKey,
        long accountIDX,
        Action<int, string>? callback
    ) => CoroutineDelegate.Instance.nextFrame(() => callback?.Invoke((int)Failure, T_OFFLINE_UNAVAILABLE.Text()));

    public override void ReqCNPayRoleInfo(
        string playerID,
        int loginKey,
        long hIdx,
        long aIdx,
        Action<ResCNPayRoleInfo>? callback
    ) => OfflineReply.Send(callback, () => new());

    public override void ReqCNMaintenance(
        string url,
        string did,
        string clientVersion,
        Action<ResCNMaintenanceInfo>? callback
    ) => OfflineReply.Send(callback, () => new() { cnMaintenanceInfoList = [new() { isMaintenance = false }] });

    private static ResBuyFrom FailedPurchase() => new() { ErrorResult = BillingResultCode.Failed, ZALTResult = 1 };

    private static ResDeleteHero Delete(long heroIdx)
    {
        OfflineAccount.Delete(heroIdx);
        Me.CurrentHeroList?.RemoveAll(hero => hero.HIDX == heroIdx);
        return new();
    }
}

using SharedWeb;

namespace ZV.Network;

/// <summary>The login service of offline play. A request that it does not override is never answered.</summary>
public sealed partial class LoginSender_Internal : LoginSender
{
    public override void ReqCNMyHeroServerInfos(string PlayerID, Action<ResCNMyHeroServerInfos?>? callback) =>
        CoroutineDelegate.Instance.nextFrame(() => callback?.Invoke(new()));
}

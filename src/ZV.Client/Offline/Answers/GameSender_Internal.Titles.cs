using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void ReqGetHeroTitleList(Action? callback) =>
        NextFrame(() =>
            Park(ref ResGetHeroTitleListCallback, callback).ResGetHeroTitleList([.. Journal.Titles], Journal.WornTitle)
        );

    public override void ReqSelectTitle(bool selected, int titleZParamID, Action? callback) =>
        NextFrame(() =>
        {
            Journal.WornTitle = selected ? titleZParamID : 0;
            Park(ref ResSelectTitleCallback, callback).ResSelectTitle();
        });
}

/*
 * Answers questions about heroes other than the player's own. Guild members are described from the
 * guild's records and the rest through Strangers, so one reply can mix both sources.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

// What the player asks about the heroes of others.
public sealed partial class GameSender_Internal
{
    public override void ReqRemoteHeroInfo(long hero_idx)
    {
        var member = InGuild(hero_idx);
        var hero = Known(hero_idx);
        // A null member means a hero outside the guild: realm and battle power then come from
        // Strangers. This answer is given at once, not on the next frame.
        _receiver.ResRemoteHeroInfo(
            Error_Remote.SUCCESS,
            new()
            {
                ZParamID = hero.HeroZParamID,
                AllianceType = (byte)(member is null ? Strangers.RealmOf(hero) : Me.CurrentAlliance),
                HeroLevel = hero.HeroLevel,
                BattlePower = member?.BattlePower ?? Strangers.PowerOf(hero),
                HeroName = hero.HeroName,
                GuildName = Journal.Guild.Holds(hero_idx) ? Journal.Guild.Data.GuildName : "",
                HeroShapeData = new(),
            }
        );
    }

    /// <summary>
    /// The answer is a refusal for whichever hero is asked about, with zero values for the place.
    /// </summary>
    public override void Send_ReqOtherCharacterLocationInfo(
        long otherHeroIdx,
        Action<Error_Remote, int, Vector3>? callback
    ) =>
        NextFrame(() =>
            Park(ref ResOtherCharacterLocationInfoCallback, callback)
                .Send_ResOtherCharacterLocationInfo(Error_Remote.FAILED_AUTOPLAY_TARGET_NOT_REACHABLE, 0, Vector3.Zero)
        );
}

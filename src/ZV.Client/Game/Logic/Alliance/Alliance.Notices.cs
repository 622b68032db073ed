/*
 * Turns the server's reports of fights between players into messages, and logs the honor won or
 * lost. A report is split by the hero's part in the fight: a death goes to TellDeath, a kill or an
 * assist to TellVictory. Both reach LogHonor only when points really changed hands. Reports that
 * arrive away from the open field are dropped.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

public static partial class Alliance
{
    public static void Received_SystemMessagePVP(
        PVP_KillType killType,
        string heroName,
        PvP_LossPointType lossPointType,
        int point,
        PvP_WarPointType warPointType,
        int warPoint
    )
    {
        if (!OnOpenField)
            return;

        if (killType == PVP_KillType.Dead)
            TellDeath(heroName, lossPointType, point);
        else if (killType is PVP_KillType.Kill or PVP_KillType.Assist)
            TellVictory(killType == PVP_KillType.Kill, heroName, point, warPointType, warPoint);
    }

    public static void Received_SystemMessageRankerKill(string killHeroName, string deathHeroName)
    {
        if (!OnOpenField)
            return;

        // The report carries only the two heroes' names, so the realm in the message is worked out
        // as the rival of the player's own.
        Prompts.Tell(
            T_SYSTEM_MESSAGE_SERVER_GUILDALLIANCE_PVP_KILL_ELITE,
            killHeroName,
            Me.CurrentAlliance.Rival.Title,
            deathHeroName
        );
    }

    private static void TellDeath(string killer, PvP_LossPointType loss, int honor)
    {
        switch (loss)
        {
            // Only this case costs honor, so it alone is logged. The server sends the loss as a
            // positive number: 5 points are logged as -5.
            case PvP_LossPointType.None:
                Prompts.Tell(T_HERO_PVP_MESSAGE_DIE, killer, honor);
                LogHonor(-honor);
                break;
            case PvP_LossPointType.MaxDailyLossPoint:
                Prompts.Tell(T_HERO_PVP_MESSAGE_NOT_DEL_HONOR);
                break;
            case PvP_LossPointType.SameUserDeath:
                Prompts.Tell(T_HERO_PVP_MESSAGE_CONTINUITY_DIE, killer);
                break;
            case PvP_LossPointType.NotEnoughPoint:
                Prompts.Tell(T_HERO_PVP_MESSAGE_NOT_DEL_HONOR_EMPTY);
                break;
        }
    }

    private static void TellVictory(bool killed, string victim, int honor, PvP_WarPointType noWarPoints, int warPoints)
    {
        // With honor 3 and warPoints 0, the player reads the honor-only text, 3 is logged, and the
        // reason for the missing war points follows if it is one of the two handled at the end.
        // With both at 0 no kill or assist text appears, only the no-honor notice and that reason.
        if (honor >= 1 && warPoints >= 1)
            Prompts.Tell(killed ? T_HERO_PVP_MESSAGE_KILL_02 : T_HERO_PVP_MESSAGE_ASSIST_02, victim, honor, warPoints);
        else if (honor >= 1)
            Prompts.Tell(killed ? T_HERO_PVP_MESSAGE_KILL : T_HERO_PVP_MESSAGE_ASSIST, victim, honor);
        else if (warPoints >= 1)
            Prompts.Tell(
                killed ? T_GUILDALLIANCE_PVP_MESSAGE_KILL : T_GUILDALLIANCE_PVP_MESSAGE_ASSIST,
                victim,
                warPoints
            );

        if (honor >= 1)
            LogHonor(honor);
        else
            Prompts.Tell(T_SYSTEM_ALLIANCE_NO_HONOR_PENALTY);

        if (warPoints >= 1)
            return;
        if (noWarPoints == PvP_WarPointType.InactiveMapType)
            Prompts.Tell(T_GUILDALLIANCE_PVP_MESSAGE_NOWARPOINT_02);
        else if (noWarPoints == PvP_WarPointType.NotEnoughPoint)
            Prompts.Tell(T_GUILDALLIANCE_PVP_MESSAGE_NOWARPOINT, victim);
    }

    private static void LogHonor(int amount) =>
        XRLLog.Honor(XRLLog.ConvertGameModeToActionID(), MyHeroData.AllianceType, amount);
}

/*
 * Relays the course of a duel to Logic.DuelPVP: invitation, start, messages and end.
 */
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Send_HeroDuelInvite(long inviteHIDX) => Logic.DuelPVP.SendHeroDuelInvite(inviteHIDX);

    /// <summary>
    /// The start message also carries an error result, so its arrival does not by itself mean that
    /// a duel began.
    /// </summary>
    public void Send_HeroDuelStart(
        Error_HeroDuel result,
        float x,
        float z,
        int milliseconds,
        long FirstHIDX,
        long SecondHIDX
    ) => Logic.DuelPVP.SendHeroDuelStart(result, x, z, milliseconds, FirstHIDX, SecondHIDX);

    /// <summary>
    /// The draw flag comes beside both hero indexes.
    /// </summary>
    public void Send_HeroDuelEnd(bool isDraw, long WinHIDX, long LoseHIDX) =>
        Logic.DuelPVP.SendHeroDuelEnd(isDraw, WinHIDX, LoseHIDX);

    public void Send_HeroDuel_Message(HeroDuel_Message messageType, int Value) =>
        Logic.DuelPVP.SendHeroDuelMessage(messageType, Value);
}

using Ranker_Treatment = ZParam3.ZParamData_Ziv.Ranker_Treatment;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Send_BPRankHeroEnterMsgNotify(byte realm, byte rank, string heroName)
    {
        if (IsMyRealm(realm) && RankerMessage(Ranker_Treatment.RT_LoginAlarm, rank) is { } message)
            AnnounceRanker(message, realm, rank, heroName);
    }

    public void Send_BPRankHeroKilledMsgNotify(
        string killer,
        byte killerRank,
        string victim,
        byte victimRank,
        byte victimRealm
    )
    {
        if (!IsMyRealm(victimRealm) && RankerMessage(Ranker_Treatment.RT_BattleAlarm, killerRank) is { } message)
            AnnounceRanker(
                message,
                victimRealm,
                victimRank,
                killerRank,
                killer,
                ((AllianceType)victimRealm).Name,
                victimRank,
                victim
            );
    }

    public void Send_BPRankHeroBuffDeployMsgNotify(byte realm, byte rank, string heroName, int buffID)
    {
        if (
            !IsMyRealm(realm)
            || RankerMessage(Ranker_Treatment.RT_RankerBuff, rank) is not { } message
            || Design.GetAllData_RankerBuff().Values.FirstOrDefault(row => row.ID == buffID) is not { } buff
        )
            return;

        AnnounceRanker(
            message,
            realm,
            rank,
            heroName,
            ((AllianceType)realm).Name,
            StringTable.GetString(buff.Buff_Title)
        );
        Logic.ActiveSkill.CheckBuff();
    }

    private static bool IsMyRealm(byte realm) => (AllianceType)realm == Me.CurrentAlliance;

    private static Data_RankerMessage? RankerMessage(Ranker_Treatment kind, byte rank) =>
        Design
            .GetAllData_RankerMessage()
            .Values.FirstOrDefault(row =>
                row.TreatmentType == (int)kind && row.Ranker_Min <= rank && rank <= row.Ranker_Max
            );

    private static void AnnounceRanker(Data_RankerMessage message, byte realm, byte rank, params object[] arguments)
    {
        var text = StringTable.GetString(
            ((AllianceType)realm).Choose(message.Message_Verere, message.Message_Belzube),
            arguments
        );
        if (rank <= message.Output_Chat_Rank_Max)
            ChatManager.Instance?.ReceivedMessageSystem(
                text,
                ChatMsgType.SYSTEM,
                out _,
                Constants.DEPTH_SYSTEM_MESSAGE
            );
        if (rank <= message.Output_Sys_Rank_Max)
            Ui?.AlarmPopupManager?.AddRankerBuffAlaram(message.ImageName, text);
    }
}

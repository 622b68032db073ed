namespace ZV.UI;

/// <summary>A row of the tribute's givers.</summary>
public sealed class GuildTributeRankItem : UIReuseScrollViewCell
{
    private Label _guildMemberName = null!;
    private Label _guildTributePoint = null!;

    public override void UpdateData(IReuseCellData cellData)
    {
        if (cellData is GuildTributeRankCellData giver)
            (_guildMemberName.Text, _guildTributePoint.Text) = (giver.GuildMemberName, $"{giver.GuildTributePoint}");
        else
            Logger.error("길드 공물 기부 랭킹 리스트 CellData가 Null 입니다!!");
    }
}

/*
 * Draws one member's line for the reusable list, taking the rank from the cell's position and
 * marking the player's own name.
 */
using Shared;

namespace ZV.UI;

/// <summary>One member's line in the result of an occupation war.</summary>
public sealed class RVROccupyReuseRankItem : RecordCell<OccupyRankReuseItemData>
{
    private Label _labelRank = null!;
    private Sprite _spriteJob = null!;
    private Sprite _spriteRole = null!;
    private Label _labelNincName = null!;
    private Label _labelKillPoint = null!;
    private Label _labelHelpPoint = null!;
    private SceneObject _objLeaderMark = null!;

    public void SetData(OccupyHeroResult data, bool isMyHero)
    {
        _objLeaderMark.SetActive(data.bLeader);
        // The leader has the mark in place of a number but still uses up a position: with the
        // leader at index 0, the next member reads "2".
        _labelRank.Show(data.bLeader ? null : $"{Index + 1}");
        (_labelKillPoint.Text, _labelHelpPoint.Text) = (
            Formats.Grouped(data.KillCount),
            Formats.Grouped(data.AssistCount)
        );
        _labelNincName.Text = PvpLook.Highlight(data.HeroName, isMyHero);
        PvpLook.ShowClass(_spriteJob, data.HeroZParamID);
        OccupyRole.ShowIcon(_spriteRole, data);
    }

    protected override void Draw(OccupyRankReuseItemData record)
    {
        // A record without a member draws nothing, and the cell keeps its earlier content.
        if (record.data is { } member)
            SetData(member, IsMyHero(member.HIDX));
    }
}

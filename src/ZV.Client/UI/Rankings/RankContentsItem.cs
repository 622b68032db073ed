/*
 * Shows a hero's place, portrait, name, level and score from either of two record kinds, both of
 * which end in Show. Draw stores the own-row flag and the ranking key first, because Show and
 * ValueText read them from the fields. The hero's index and realm match are kept too, so that a
 * later tap on the portrait opens the menu of the hero drawn last.
 */
using Shared;

namespace ZV.UI;

/// <summary>A hero in a ranking. The portrait opens the hero's menu.</summary>
public sealed class RankContentsItem : RecordCell<RankContentsCellData>
{
    private Sprite _rankIcon = null!;
    private Label _rankNum = null!;
    private Picture _heroTypeIcon = null!;
    private Label _heroLevel = null!;
    private Label _heroName = null!;
    private Label _rankValueLabel = null!;
    private Picture _allianceMark = null!;
    private SceneObject _heroIconButton = null!;
    private long _heroIdx;
    /// <summary>
    /// Set for first place in the list, but not for the player's own fixed row.
    /// </summary>
    private bool _needReposition;
    private bool _isMyItem;
    private bool _isMyAlly;
    private int _rankKey;

    protected override void OnCreate()
    {
        base.OnCreate();
        _heroIconButton.OnTap(OpenHeroMenu, offset: false);
    }

    protected override void Draw(RankContentsCellData cell)
    {
        (_isMyItem, _rankKey) = (cell.IsMyItem, cell.RankTypeKey);
        if (cell.ViewRankData is { } ranker)
            Show(ranker.HeroDisplayData, ranker.Rank, (AllianceType)ranker.AllianceType, ranker.Param);
        else if (cell.guildWarPointMvpRankData is { } mvp)
            Show(mvp.HeroDisplayData, mvp.Rank, (AllianceType)mvp.AllianceType, mvp.Count);
    }

    private void Show(HeroDisplayData hero, int rank, AllianceType realm, long value)
    {
        (_heroIdx, _needReposition, _isMyAlly) = (hero.HIDX, rank == 1 && !_isMyItem, realm == Me.CurrentAlliance);
        _heroTypeIcon.ShowPortrait(hero.HeroZParamID, hero.SecondClassID);
        (_heroName.Text, _heroLevel.Text) = (hero.HeroName, $"{hero.HeroLevel}");
        _allianceMark.ShowCrest(realm, Realms.Crest.Ranking);
        _rankIcon.ShowPlace(_rankNum, rank);
        _rankValueLabel.Text = ValueText(value);
    }

    private string ValueText(long value)
    {
        // The key is the kind plus the filter, so the difference is the filter. 0, 1 and 2 mark
        // the awakening ranking, whose score must be turned into a level; any other difference
        // leaves the score as a plain number.
        if (_rankKey - (int)ZParamData_Ziv.Rank_Type.RT_CHAR_AWAKEN_LV is >= 0 and < WinRanking.RealmFilters)
            return _isMyItem && Me.AwakenData.AwakenLevel < 1
                ? Formats.None
                : Formats.Grouped(Logic.Account.AwakenLevelOf(value));
        return Formats.GroupedOrNone(value);
    }

    private void OpenHeroMenu()
    {
        var isMe = IsMyHero(_heroIdx);
        // The player's own hero gets LeftDown, except in first place of the list, where the menu
        // is centred as for others.
        var pivot = isMe && !_needReposition ? OtherHeroMenu.Pivot.LeftDown : OtherHeroMenu.Pivot.Center;
        Logic.RefreshUI.OtherHeroMenu(
            _heroIdx,
            _heroName.Text,
            _heroIconButton.Transform.Position,
            pivot,
            isMe || _isMyAlly
        );
    }
}

/*
 * Fills the class page from the text tables and gives each button the icon of the lobby skill at
 * the same index. Init remembers the class, and a tap combines it with the button's index to name
 * the skill before the index goes to OnClickHeroSkill.
 */
namespace ZV.UI;

/// <summary>Describes a class of which the player has no hero, and lets it show off four skills.</summary>
public sealed class WigCharacterClassInfo : Widget
{
    private Label _lblClassName = null!;
    private Label _lblClassTitle = null!;
    private Label _lblDesc = null!;
    private Label _lblDifficuty = null!;
    private Label _lblTalent = null!;
    private Label _lblSkill = null!;
    private List<SceneObject> _listBtnSkill = [];
    private _ID_Hero _heroID;

    public static Action<int>? OnClickHeroSkill { get; set; }

    /// <summary>
    /// An unknown class gives null. An index past the end of LobbySkills does not throw: the
    /// default id goes to the skill table, whose answer is returned.
    /// </summary>
    public static Data_Skill? LobbySkillOf(_ID_Hero hero_id, int index) =>
        Design.GetData_Hero(hero_id) is { } row
            ? Design.GetData_Skill(row.LobbySkills.ElementAtOrDefault(index))
            : null;

    public void Init(_ID_Hero hero_id)
    {
        // The skill name is emptied, or it would remain from the class shown before.
        this.SetShown(true);
        (_heroID, _lblSkill.Text) = (hero_id, "");
        var id = (int)hero_id;
        _lblClassName.Text = Names.HeroClass(id);
        _lblClassTitle.Text = TextInfo.Hero.Title.Of(id);
        _lblDesc.Text = TextInfo.Hero.Desc.Of(id);
        _lblDifficuty.Text = T_LOBBY_DIFFICULTY.Text(TextInfo.Hero.Difficulty.Of(id));
        _lblTalent.Text = T_LOBBY_TALENT.Text(TextInfo.Hero.Talent.Of(id));
        foreach (var (index, button) in _listBtnSkill.Index())
        {
            var skill = LobbySkillOf(hero_id, index);
            // Set in both cases, because the same buttons serve each class and may have been
            // hidden by the last one.
            button.SetActive(skill is not null);
            if (skill is not null)
                button.GetComponentInChildren<Picture>(includeInactive: true)?.ShowIcon(skill.Icon);
        }
    }

    public void Hide() => this.SetShown(false);

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (index, button) in _listBtnSkill.Index())
            button.OnTap(() => ShowSkill(index));
    }

    private void ShowSkill(int index)
    {
        _lblSkill.Text = Names.Skill(LobbySkillOf(_heroID, index)?.ID ?? 0);
        OnClickHeroSkill?.Invoke(index);
    }
}

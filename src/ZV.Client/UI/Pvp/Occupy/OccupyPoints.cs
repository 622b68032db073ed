/*
 * Writes the four kinds of points and their sum, which TotalOf also offers without a component.
 */
using Shared;

namespace ZV.UI;

/// <summary>The player's points in an occupation war, by how they were earned.</summary>
public sealed class OccupyPoints : Component
{
    private Label _scoreBattle = null!;
    private Label _scoreBasePoint = null!;
    private Label _scoreSupport = null!;
    private Label _scoreJoin = null!;
    private Label _scoreTotal = null!;

    public static int TotalOf(OccupyHeroResult hero) =>
        hero.battlePoint + hero.occupyPoint + hero.supportPoint + hero.joinPoint;

    public void Show(OccupyHeroResult hero, string totalSign = "")
    {
        (_scoreBattle.Text, _scoreBasePoint.Text) = ($"+{hero.battlePoint}", $"+{hero.occupyPoint}");
        (_scoreSupport.Text, _scoreJoin.Text) = ($"+{hero.supportPoint}", $"+{hero.joinPoint}");
        // Points of 120, 80, 30 and 50 with the sign "+" give "+280"; by default the total has no
        // sign, unlike its parts.
        _scoreTotal.Text = $"{totalSign}{TotalOf(hero)}";
    }
}

namespace ZV.UI;

/// <summary>One player's line in the result of a match in the arena.</summary>
public sealed class ArenaPlayerResultInfo : Component
{
    private Sprite _classImg = null!;
    private Label _playerName = null!;
    private Label _kill = null!;
    private Label _point = null!;
    private Label _contribution = null!;
    private SceneObject _mvpMark = null!;

    /// <summary>A player's part of the team's score, in whole percent.</summary>
    public static int ShareOf(int score, int teamScore) =>
        teamScore == 0 ? 0 : (int)MathF.Floor((float)score / teamScore * 100);

    public void SetPlayerReulstInfo(
        string classIconName,
        string name,
        int kill,
        int score,
        int percent,
        bool myHero,
        bool mvp
    )
    {
        (_classImg.SpriteName, _playerName.Text) = (classIconName, name);
        _playerName.Tint = myHero ? Formats.Own : Formats.White;
        (_kill.Text, _point.Text, _contribution.Text) = ($"{kill}", $"{score}", $"{percent}%");
        _mvpMark.SetActive(mvp);
    }
}

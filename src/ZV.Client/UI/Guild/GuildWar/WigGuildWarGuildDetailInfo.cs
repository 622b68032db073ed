/*
 * Fills one guild's panel with its emblem, name, points and war record. SetGuildInfo writes the
 * parts that do not depend on the stage of the war, then the caller picks one of the other three
 * methods to show the player count, the result image or neither. Each of those sets both
 * visibility flags, so a later call fully replaces an earlier one.
 */
using Shared;
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>One guild of the war and its record.</summary>
public sealed class WigGuildWarGuildDetailInfo : Widget
{
    private Label _guildName = null!;
    private Label _playMemeber = null!;
    private Label _guildWarPoint = null!;
    private Label _guildWarRecord = null!;
    private Sprite _resultImg = null!;
    private Picture _guildMarkBack = null!;
    private Picture _guildMarkFront = null!;

    public void SetGuildInfo(GuildOccupySimpleData side)
    {
        var guild = side.GuildSimpleData;
        var total = side.Win + side.Lose + side.Draw;
        // Draws count in the total, so 3 wins, 1 loss and 1 draw give 3 / 5, or 60 percent. The
        // zero case avoids 0 / 0, which is NaN in float.
        var rate = total == 0 ? 0 : side.Win / (float)total;
        ShowEmblem(_guildMarkFront, _guildMarkBack, guild.EmblemSymbol, guild.EmblemBackground);
        (_guildName.Text, _guildWarPoint.Text) = (guild.GuildName, Formats.Grouped(side.Point));
        _guildWarRecord.Text = $"{rate:P}\n{T_WINDOW_GUILDBATTLE_RECORD.Text(total, side.Win, side.Lose, side.Draw)}";
    }

    public void ShowOnlyGuildInfo() => _resultImg.Enabled = _playMemeber.Enabled = false;

    public void ShowUerCount(int cur, int max)
    {
        (_resultImg.Enabled, _playMemeber.Enabled) = (false, true);
        _playMemeber.Text = $"{T_GUILDWAR_INFO_PROGRESS_PLAYERCOUNT.Text()} {cur}/{max}";
    }

    public void ShowGuildwarResult(GameClearType clearType)
    {
        (_resultImg.Enabled, _playMemeber.Enabled) = (true, false);
        _resultImg.SpriteName = clearType switch
        {
            GameClearType.GCT_Win => "win_txt",
            GameClearType.GCT_Lose => "lose_txt",
            GameClearType.GCT_Draw => "Draw_txt",
            _ => "",
        };
    }
}

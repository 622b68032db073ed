namespace ZV.UI;

public class WinGuild : WindowBase
{
    public Action? guildDungeonOpenCallback { get; set; }
}

namespace ZV.UI;

/// <summary>A dungeon window in which the player chooses how many tickets one run spends.</summary>
public interface ITicketClearWindow
{
    int TicketClearCount { get; set; }
}

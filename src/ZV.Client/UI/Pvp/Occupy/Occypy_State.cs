namespace ZV.UI;

/// <summary>The state of a contested point, as the player's realm sees it.</summary>
public enum Occypy_State
{
    Neutral,
    Allied_Unoccupied,
    Allied_Occupied,
    Enemy_Unoccupied,
    Enemy_Occupied,
    Show_At_Result_Window,
}

namespace ZV.Scenarios;

// From map to map, and out of the world.
public sealed partial class Player
{
    /// <summary>How many seconds a journey or a load may take.</summary>
    public const float LoadingPatience = 120;

    public static bool IsOn(_ID_Map map) => CurrentMapID == (int)map;

    public void WaitForMap(_ID_Map map)
    {
        WaitUntil(() => IsOn(map) && IsInWorld, LoadingPatience, $"{map}");
        Wait(1);
    }

    public T WaitForMode<T>()
        where T : GameMode.Base
    {
        WaitUntil(() => Mode<T>() is not null && IsInWorld, LoadingPatience, typeof(T).Name);
        return Mode<T>()!;
    }

    public void TravelTo(_ID_Map map)
    {
        Logic.Map.prepareChangeField(map, "StartPoint");
        WaitForMap(map);
    }

    /// <summary>Goes back to the list of heroes.</summary>
    public void LeaveWorld(string? shot = null)
    {
        OpenFromMenu("buttonExit");
        Confirm(shot);
        WaitForLobby();
    }
}

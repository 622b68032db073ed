/*
 * Holds footstep settings as plain fields that start empty, false and 0.
 */
namespace ZV;

public class FootstepSound
{
    public string PrefabFirstName = "";
    public bool ApplyLandType;
    public int RandomPrefabCount;
}

/*
 * Registers a tutorial gimmick by name, while unregistering takes no argument and the check takes
 * a GimmickType.
 */
namespace ZV.GameMode;

public class RVROccupyTutorial() : UnbuiltMode(Type.RVROccupyTutorial)
{
    public bool IsTutorialGimmick(GimmickType gimmickType) => NotBuilt.Value<bool>();

    public void RegistTutorialGimmick(string gimmickName) => NotBuilt.Call();

    public void UnregistTutorialGimmick() => NotBuilt.Call();
}

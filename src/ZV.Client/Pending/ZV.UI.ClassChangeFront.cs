/*
 * Takes the name and description texts through separate setters.
 */
namespace ZV.UI;

public class ClassChangeFront : Behaviour
{
    public void SetName(string name) => NotBuilt.Call();

    public void SetDesc(string desc) => NotBuilt.Call();
}

/*
 * Message box set up from one spell pattern stone, which Init expects to be non-null.
 */
namespace ZV.UI;

public class MessageBoxSpellPatternInfo : MessageBox
{
    public void Init(Shared.SpellPatternStone stone) => NotBuilt.Call();

    public void ClaerFX() => NotBuilt.Call();
}

/*
 * Takes its percentage and values as already formatted strings.
 */
namespace ZV.UI;

public class MessageBoxPassiveCardInfo : MessageBox
{
    public void Init(int ZParamID, string percentage, string value1, string value2) => NotBuilt.Call();
}

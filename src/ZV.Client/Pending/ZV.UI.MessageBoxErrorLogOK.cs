/*
 * Reports an error together with the sector it came from.
 */
namespace ZV.UI;

public class MessageBoxErrorLogOK : MessageBox
{
    public enum Sector
    {
        Disconnection_Dev,
        Disconnection_Rmi,
        Zalt,
        Login,
        Character,
        BundleInfo,
    }

    /// <summary>
    /// An int given without a comment lands here and is boxed as object.
    /// </summary>
    public void SetErrorLog(Sector errorSector, object error) => NotBuilt.Call();

    public void SetErrorLog(Sector errorSector, int errorNumber, string comment) => NotBuilt.Call();
}

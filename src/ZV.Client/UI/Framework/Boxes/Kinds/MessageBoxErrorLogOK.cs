namespace ZV.UI;

/// <summary>A notice of a failure, with a code and the version in small print for the player to pass on.</summary>
public sealed class MessageBoxErrorLogOK : MessageBox
{
    private Label _errorLogLabel = null!;
    private Label _versionLogLabel = null!;

    public enum Sector
    {
        Disconnection_Dev,
        Disconnection_Rmi,
        Zalt,
        Login,
        Character,
        BundleInfo,
    }

    public void SetErrorLog(Sector errorSector, object? error) =>
        _errorLogLabel.Text = error is Enum code
            ? Describe(code.GetType().Name, code.ToString("D"))
            : Describe(errorSector, error);

    public void SetErrorLog(Sector errorSector, int errorNumber, int errorNumber2) =>
        _errorLogLabel.Text = Describe(errorSector, $"{errorNumber}/{errorNumber2}");

    // The comment is meant for the log, not for the player.
    public void SetErrorLog(Sector errorSector, int errorNumber, string? comment) =>
        _errorLogLabel.Text = Describe(errorSector, errorNumber);

    public void SetErrorLog(string typeName, int value) => _errorLogLabel.Text = Describe(typeName, value);

    public void SetErrorLog(string typeName, string subTypeName, int value, int subValue) =>
        _errorLogLabel.Text = $"{Describe(typeName, value)}  {Describe(subTypeName, subValue)}";

    public void SetVersionLog(string version) => _versionLogLabel.Text = version;

    private static string Describe(object type, object? value) => $"Type:{type}, Value:{value}";
}

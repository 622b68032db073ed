namespace ZV.Dev;

/// <summary>
/// One of the checks of <c>./dev check</c>. It runs on a fresh headless engine with the content mounted.
/// </summary>
internal interface ICheck
{
    string Name { get; }

    /// <returns>A line for each fault. An error that the check logs or throws is a fault too.</returns>
    IEnumerable<string> Run();
}

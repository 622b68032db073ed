namespace ZV.Dev;

/// <summary>A command of <c>./dev</c>.</summary>
internal interface ICommand
{
    string Name { get; }

    /// <summary>The arguments, as the usage text shows them.</summary>
    string Usage { get; }

    /// <returns>The exit code.</returns>
    int Run(string[] args);
}

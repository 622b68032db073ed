/*
 * Prints a line for each word given, with the sorted icon names that contain it in any letter
 * case.
 */
using ZV.Toolkit;

namespace ZV.Dev;

/// <summary>Finds the names of icons for layouts and sprites.</summary>
internal sealed class IconsCommand : ICommand
{
    public string Name => "icons";

    public string Usage => "WORD...";

    public int Run(string[] args)
    {
        foreach (var word in args)
        {
            var names = Icons.Names.Where(name => name.Contains(word, StringComparison.OrdinalIgnoreCase));
            Console.WriteLine($"{word}: {string.Join(' ', names.Order())}");
        }
        return 0;
    }
}

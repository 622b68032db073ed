/*
 * Hands the remaining arguments to the command that the first one names, or prints each command's
 * usage and returns 2.
 */
using ZV.Dev;

var commands = Discovery.All<ICommand>().OrderBy(command => command.Name).ToList();
if (commands.Find(command => command.Name == args.FirstOrDefault()) is { } chosen)
    return chosen.Run(args[1..]);

Console.Error.WriteLine("Usage:");
foreach (var command in commands)
    Console.Error.WriteLine($"  ./dev {command.Name} {command.Usage}");
return 2;

/*
 * Pictures one subject, or with "all" everything that the kinds list, through one hidden window.
 * Shoot works out the subjects, and Take stages each in a new engine and saves the frame. A
 * subject that cannot be staged makes the exit code 1; a StartupException, such as for wrong
 * usage, makes it 2.
 */
using ZV.Desktop;
using ZV.Engine;

namespace ZV.Dev;

/// <summary>Takes pictures of content, without playing up to it.</summary>
internal sealed class ShotCommand : ICommand
{
    private const string Everything = "all";

    private readonly List<IShotKind> _kinds = [.. Discovery.All<IShotKind>().OrderBy(kind => kind.Name)];

    public string Name => "shot";

    public string Usage =>
        $"{string.Join('|', _kinds.Select(kind => kind.Name))} NAME --out F.png [--size WxH] [--time S] [--clip NAME]"
        + $" [--from X,Y,Z] [--at X,Y,Z] [--yaw DEG] [--pitch DEG] [--distance M]; or {Everything} --out DIR";

    public int Run(string[] args)
    {
        try
        {
            return Shoot(args) ? 0 : 1;
        }
        catch (StartupException error)
        {
            Console.Error.WriteLine(error.Message);
            return 2;
        }
    }

    private bool Shoot(string[] args)
    {
        var options = new ShotOptions(args);
        var kind = _kinds.Find(kind => kind.Name == args.FirstOrDefault());
        // The output is tested first, so args[0] is not read when there are no arguments.
        if (options.Text("out") is not { } output || (kind is null && args[0] != Everything))
            throw new StartupException($"Usage: ./dev {Name} {Usage}");

        var (width, height) = CommandLine.ParseSize(options.Text("size") ?? "1280x720");
        var hostOptions = new HostOptions { Width = width, Height = height };
        using var window = new GameWindow(width, height, WindowMode.Hidden);
        // Without a kind, the output is a folder; otherwise it is the picture's own file.
        var subjects = kind is null ? AllSubjects(output) : [(kind, args[1], output)];
        // Count visits every subject, where Any would stop at the first failure.
        return subjects.Count(subject => !Take(subject.Kind, subject.Name, subject.File)) == 0;

        bool Take(IShotKind kind, string name, string file)
        {
            using var host = new HeadlessHost(hostOptions);
            Scenarios.Player.FreshenStatics();
            if (!kind.Stage(host, name, options))
            {
                Console.Error.WriteLine($"There is no {kind.Name} '{name}'.");
                return false;
            }
            window.SavePicture(file);
            Console.WriteLine(file);
            return true;
        }
    }

    private List<(IShotKind Kind, string Name, string File)> AllSubjects(string folder)
    {
        // Listing needs a running engine. The list is filled before this host is disposed, and
        // Take then starts its own. Files go to folder/kind/name.png.
        using var host = new HeadlessHost();
        return
        [
            .. from kind in _kinds
            from name in kind.List()
            select (kind, name, Path.Combine(folder, kind.Name, $"{name}.png")),
        ];
    }
}

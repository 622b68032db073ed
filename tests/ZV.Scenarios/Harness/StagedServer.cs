using System.Reflection;
using ZV.Network;

namespace ZV.Scenarios;

/// <summary>The offline game server, but for the requests that a script answers itself.</summary>
public class StagedServer : DispatchProxy
{
    private IGameSender _offline = null!;
    private object _script = null!;

    /// <inheritdoc cref="Take"/>
    public static void StartInField(Player player, object script)
    {
        player.StartInLobby();
        Take(script);
        player.ChooseClass(_ID_Hero.H_Warrior);
        player.EnterWorld();
    }

    /// <summary>From now on, each public method of the script takes the request of its name.</summary>
    public static void Take(object script)
    {
        var sender = Create<IGameSender, StagedServer>();
        var server = (StagedServer)sender;
        (server._offline, server._script) = (Interface.sender<IGameSender>(), script);
        Interface.replace(sender);
    }

    protected override object? Invoke(MethodInfo? request, object?[]? args)
    {
        var answer = _script.GetType().GetMethod(request!.Name);
        return (answer ?? request).Invoke(
            answer is null ? _offline : _script,
            BindingFlags.DoNotWrapExceptions,
            null,
            args,
            null
        );
    }
}

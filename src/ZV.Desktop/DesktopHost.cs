using System.Net.NetworkInformation;
using SDL;
using ZV.Engine;
using static SDL.SDL3;

namespace ZV.Desktop;

/// <summary>Runs the engine by the real clock, with a window, the player's input and sound.</summary>
public sealed class DesktopHost : Host
{
    private const double NanosecondsPerSecond = 1e9;
    private const double SecondsBetweenPowerChecks = 30;

    private readonly GameWindow _window;
    private readonly WindowInput _input;
    private readonly SoundDevice _sound = new();
    private double _lastFrame = Clock;
    private double _nextFrame;
    private double _nextPowerCheck;

    public DesktopHost(HostOptions options, GameWindow window)
        : base(options)
    {
        _window = window;
        _input = new WindowInput(window);
        Application.FullScreen = window.FullScreen;
        window.UpdateScreen();
        Frame.Add(FramePhase.Render, window.Draw);
        NetworkChange.NetworkAddressChanged += CheckNetwork;
        CheckNetwork(null, EventArgs.Empty);
    }

    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    private static double Clock => SDL_GetTicksNS() / NanosecondsPerSecond;

    public override bool OpenUrl(Uri url)
    {
        if (SDL_OpenURL(url.AbsoluteUri))
            return true;

        Log.Warning($"No browser opens {url.Host}.");
        return false;
    }

    /// <summary>Plays until the window is closed or the game quits.</summary>
    public void Run()
    {
        while (!Application.QuitRequested)
            Step();
    }

    /// <summary>Waits until the next frame is due, and runs it.</summary>
    public void Step()
    {
        _nextFrame = Math.Max(_nextFrame + Quality.FrameInterval, Clock - Quality.FrameInterval);
        if (_nextFrame - Clock is > 0 and var wait)
            SDL_DelayNS((ulong)(wait * NanosecondsPerSecond));

        _input.Poll();
        _window.FullScreen = Application.FullScreen;
        _window.UpdateScreen();
        var now = Clock;
        CheckPower(now);
        Frame.Run((float)(now - _lastFrame));
        _lastFrame = now;
    }

    public override void Dispose()
    {
        NetworkChange.NetworkAddressChanged -= CheckNetwork;
        Frame.Remove(FramePhase.Render, _window.Draw);
        base.Dispose();
        _sound.Dispose();
    }

    // Off the main thread, where reading the adapters would be felt.
    private static void CheckNetwork(object? sender, EventArgs change) =>
        Task.Run(() =>
            Device.Network = NetworkInterface
                .GetAllNetworkInterfaces()
                .Where(adapter =>
                    adapter.OperationalStatus == OperationalStatus.Up
                    && adapter.GetIPProperties().GatewayAddresses.Count > 0
                )
                .Select(KindOf)
                .DefaultIfEmpty(NetworkKind.None)
                .Max()
        );

    private static NetworkKind KindOf(NetworkInterface adapter) =>
        adapter.NetworkInterfaceType switch
        {
            NetworkInterfaceType.Wwanpp or NetworkInterfaceType.Wwanpp2 => NetworkKind.Carrier,
            NetworkInterfaceType.Wireless80211 => NetworkKind.Wireless,
            // Linux reports wireless adapters as Ethernet.
            _ when Directory.Exists($"/sys/class/net/{adapter.Name}/wireless") => NetworkKind.Wireless,
            _ => NetworkKind.Cable,
        };

    private unsafe void CheckPower(double now)
    {
        if (now < _nextPowerCheck)
            return;

        _nextPowerCheck = now + SecondsBetweenPowerChecks;
        int percent;
        Device.BatteryStatus = SDL_GetPowerInfo(null, &percent) switch
        {
            SDL_PowerState.SDL_POWERSTATE_ON_BATTERY => BatteryStatus.Discharging,
            SDL_PowerState.SDL_POWERSTATE_CHARGING => BatteryStatus.Charging,
            SDL_PowerState.SDL_POWERSTATE_CHARGED => BatteryStatus.Full,
            _ => BatteryStatus.Unknown,
        };
        Device.BatteryLevel = percent < 0 ? -1 : percent / 100f;
    }
}

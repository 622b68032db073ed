using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using Silk.NET.OpenGL;
using ZV.Engine;
using static SDL.SDL3;

namespace ZV.Desktop;

/// <summary>
/// A window with an OpenGL context. While it is open, the engine draws with it, whichever host runs the game.
/// </summary>
public sealed unsafe class GameWindow : IDisposable
{
    private const string Title = "ZV";
    private const int MinWidth = 640;
    private const int MinHeight = 360;
    private const int LargeMemory = 4 << 20;
    private const float StandardDpi = 96;
    private const int UnseenFrameMilliseconds = 16;

    private readonly SDL_GLContextState* _context;
    private readonly GlDevice _device;
    private bool? _synced;
    private bool? _keptAwake;

    /// <exception cref="StartupException">There is no display, or it lacks OpenGL 3.3.</exception>
    public GameWindow(int width, int height, WindowMode mode)
    {
        ReturnLargeMemory();
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition");
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");

        // Closing the window first brings the game's own question.
        SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0");

        // A stepped game has no event loop that would notice an interrupt.
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");

        // Wayland has its socket there. Looking for one in vain would put a complaint on the console.
        if (OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR")))
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11,kmsdrm,offscreen");
        if (
            !SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)
            || (mode != WindowMode.Hidden && SDL_GetCurrentVideoDriver() is ("offscreen" or "dummy"))
        )
            throw Failure("The game needs a display to open its window on, and found none.");

        Handle = Create(width, height, mode);
        _context = Handle is null ? null : SDL_GL_CreateContext(Handle);
        if (_context is null)
            throw Failure($"The game needs OpenGL 3.3, which this graphics driver does not offer ({SDL_GetError()}).");

        FullScreen = mode == WindowMode.FullScreen;
        SDL_SetWindowMinimumSize(Handle, Math.Min(MinWidth, width), Math.Min(MinHeight, height));
        _device = new GlDevice(
            GL.GetApi(name => SDL_GL_GetProcAddress(name)),
            fine: mode == WindowMode.Hidden ? true : null
        );
        Graphics.Device = _device;
        Device.GraphicsVendor = _device.Vendor;
        Device.GraphicsName = _device.Name;
        Device.GraphicsVersion = _device.Version;
    }

    internal SDL_Window* Handle { get; }

    internal bool FullScreen
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            SDL_SetWindowFullscreen(Handle, value);
        }
    }

    private (int Width, int Height) PixelSize
    {
        get
        {
            int width,
                height;
            SDL_GetWindowSizeInPixels(Handle, &width, &height);
            return (width, height);
        }
    }

    /// <summary>
    /// How high the game is drawn. Its layouts need the shape of 4:3, so a narrower window has bars above and below.
    /// </summary>
    private int ViewHeight => Math.Min(PixelSize.Height, PixelSize.Width * 3 / 4);

    private int BarHeight => (PixelSize.Height - ViewHeight + 1) / 2;

    /// <summary>Draws the game as it stands and shows it.</summary>
    public void Draw()
    {
        if ((SDL_GetWindowFlags(Handle) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0)
        {
            // No picture slows the frames down, which may have no other limit.
            SDL_Delay(UnseenFrameMilliseconds);
            return;
        }

        var synced = Quality.VSyncCount > 0 && _device.IsFine;
        if (_synced != synced)
            SDL_GL_SetSwapInterval(synced ? 1 : 0);
        _synced = synced;

        Graphics.DrawFrame();
        _device.Present(PixelSize.Width, ViewHeight, BarHeight);
        SDL_GL_SwapWindow(Handle);
    }

    /// <summary>Draws the game as it stands, at the size of the engine's screen, into a PNG file.</summary>
    public void SavePicture(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, Graphics.Capture().EncodePng());
    }

    public void Dispose()
    {
        if (Graphics.Device != _device)
            return;

        Graphics.Device = new HeadlessGraphicsDevice();
        SDL_GL_DestroyContext(_context);
        SDL_DestroyWindow(Handle);
        SDL_Quit();
    }

    /// <summary>Gives the engine's screen the window's size, and the display the engine's wish to stay awake.</summary>
    internal void UpdateScreen()
    {
        Screen.Dpi = StandardDpi * SDL_GetWindowDisplayScale(Handle);
        Screen.Resize(PixelSize.Width, ViewHeight);
        if (_keptAwake != Screen.KeepAwake)
            _ = Screen.KeepAwake ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
        _keptAwake = Screen.KeepAwake;
    }

    /// <summary>From the window's own units, counted from the top, to the engine's pixels.</summary>
    internal Vector2 ToScreen(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(Handle);
        return new Vector2(x * density, PixelSize.Height - BarHeight - y * density);
    }

    /// <summary>From shares of the window's sides, counted from the top, to the engine's pixels.</summary>
    internal Vector2 ShareToScreen(float x, float y) =>
        new(x * PixelSize.Width, (1 - y) * PixelSize.Height - BarHeight);

    /// <summary>
    /// Left to itself, glibc keeps ever larger blocks in its heap, where textures that have gone leave gaps.
    /// Other systems have no such call.
    /// </summary>
    private static void ReturnLargeMemory()
    {
        const int MmapThreshold = -3;
        if (
            NativeLibrary.TryLoad("libc.so.6", out var library)
            && NativeLibrary.TryGetExport(library, "mallopt", out var setOption)
        )
            ((delegate* unmanaged<int, int, int>)setOption)(MmapThreshold, LargeMemory);
    }

    private static SDL_Window* Create(int width, int height, WindowMode mode)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(
            SDL_GLAttr.SDL_GL_CONTEXT_FLAGS,
            (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG
        );
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_ALPHA_SIZE, 0);
        var flags = mode switch
        {
            WindowMode.FullScreen => SDL_WindowFlags.SDL_WINDOW_FULLSCREEN,
            WindowMode.Hidden => SDL_WindowFlags.SDL_WINDOW_HIDDEN,
            _ => default,
        };
        flags |=
            SDL_WindowFlags.SDL_WINDOW_OPENGL
            | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        return SDL_CreateWindow(Title, width, height, flags);
    }

    private static StartupException Failure(string message)
    {
        SDL_Quit();
        return new StartupException(message);
    }
}

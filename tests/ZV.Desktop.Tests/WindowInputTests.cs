/*
 * Pushes SDL events and window changes into a real 640 by 360 window and checks what the engine
 * makes of them. Send queues an event and runs one frame, in which the host reads it, so the
 * assertions can follow at once. SDL counts y from the top and the engine from the bottom.
 */
using System.Numerics;
using SDL;
using ZV.Engine;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace ZV.Desktop.Tests;

public sealed unsafe class WindowInputTests : WindowTest
{
    /// <summary>
    /// One frame passes first, so that events from the opening of the window do not mix with those
    /// of the test.
    /// </summary>
    public WindowInputTests() => Host.Step();

    [Fact]
    public void KeysAndClicksArriveAndAreLetGoWithTheFocus()
    {
        Send(
            new()
            {
                key = new()
                {
                    type = SDL_EVENT_KEY_DOWN,
                    scancode = SDL_Scancode.SDL_SCANCODE_W,
                    down = true,
                },
            }
        );
        Send(
            new()
            {
                button = new()
                {
                    type = SDL_EVENT_MOUSE_BUTTON_DOWN,
                    button = 1,
                    down = true,
                    x = 100,
                    y = 60,
                },
            }
        );
        Assert.True(Input.IsHeld(Key.W));
        // The click at y = 60 from the top arrives at 360 - 60 = 300.
        Assert.Equal(new Touch(0, TouchPhase.Began, new Vector2(100, 300)), Assert.Single(Input.Touches));

        // No release is sent for the key or the button; losing the focus must let go of both.
        Send(new() { type = (uint)SDL_EVENT_WINDOW_FOCUS_LOST });
        Assert.False(Input.IsHeld(Key.W) || Input.IsHeld(MouseButton.Left));
    }

    [Fact]
    public void TheScreenFollowsTheWindowAndClosingEndsTheRun()
    {
        SDL_SetWindowSize(Window.Handle, 800, 400);
        // A window may take its new size only later; this waits for it, so that the next frame
        // sees the change.
        SDL_SyncWindow(Window.Handle);
        Host.Step();
        Assert.Equal((800, 400), (Graphics.Device.Backbuffer!.Width, Graphics.Device.Backbuffer.Height));

        Send(new() { type = (uint)SDL_EVENT_WINDOW_CLOSE_REQUESTED });
        Assert.True(Application.QuitRequested);
    }

    [Fact]
    public void InANarrowWindowTheGameKeepsItsShapeAndThePointerItsPlace()
    {
        SDL_SetWindowSize(Window.Handle, 640, 800);
        SDL_SyncWindow(Window.Handle);
        Host.Step();
        // A window of 640 by 800 is too narrow, so the picture stays at 640 by 480 and leaves (800
        // - 480) / 2 = 160 pixels above and below.
        Assert.Equal((640, 480), (Graphics.Device.Backbuffer!.Width, Graphics.Device.Backbuffer.Height));

        // The game begins 160 pixels below the window's top.
        Send(
            new()
            {
                motion = new()
                {
                    type = SDL_EVENT_MOUSE_MOTION,
                    x = 100,
                    y = 160,
                },
            }
        );
        Assert.Equal(new Vector2(100, 480), Input.MousePosition);
        // The shares are of the window, not of the picture: 0.2 of 800 is 160 from the top, the
        // upper edge of the game, which is y = 480.
        Assert.Equal(new Vector2(320, 480), Window.ShareToScreen(0.5f, 0.2f));
    }

    [Fact]
    public void TheGamePausesWhileItsWindowIsMinimised()
    {
        var listener = new SceneObject("listener").AddComponent<PauseListener>();
        Host.Step();

        // The window was not minimised, so this event must not reach the listener; only the later
        // two may.
        Send(new() { type = (uint)SDL_EVENT_WINDOW_RESTORED });
        Send(new() { type = (uint)SDL_EVENT_WINDOW_MINIMIZED });
        Send(new() { type = (uint)SDL_EVENT_WINDOW_RESTORED });

        Assert.Equal([true, false], listener.Heard);
    }

    private void Send(SDL_Event e)
    {
        SDL_PushEvent(&e);
        Host.Step();
    }

    private sealed class PauseListener : Behaviour
    {
        public List<bool> Heard { get; } = [];

        protected override void OnPause(bool paused) => Heard.Add(paused);
    }
}

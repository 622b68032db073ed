/*
 * Plays from the title into the field by pushing SDL events, so that window, input and game are
 * tried together. Click and Send queue events, WindowInput reads them as a frame ends, and the
 * player's waits run the frames in between. The steps build on each other: the hero exists only
 * after the lobby has been left.
 */
using System.Numerics;
using SDL;
using ZV.Engine;
using ZV.Scenarios;
using static SDL.SDL_EventType;
using static SDL.SDL3;
using static ZV.InPlay;

namespace ZV.Desktop.Tests;

public sealed unsafe class RealWindowTests
{
    private const int Width = 1280;
    private const int Height = 720;

    [Fact]
    public void TheWindowsOwnEventsTakeAHeroFromTheTitleIntoTheFieldAndWalk()
    {
        using var window = new GameWindow(Width, Height, WindowMode.Windowed);
        var input = new WindowInput(window);
        // Polling happens at the end of a frame, so an event takes effect in the frame after the
        // one that reads it.
        using var player = new Player(new HostOptions { Width = Width, Height = Height }) { FrameEnded = input.Poll };

        player.StartAtTitle(readyHeroes: true);
        Click("touchToStart");
        player.WaitForLobby();
        player.Wait(2);
        Click("btnAction");
        player.WaitUntil(() => player.IsInWorld, seconds: 60);
        player.Wait(1);
        window.Draw();

        var start = MyHero!.getPosition();
        // The key is never let go, so the hero walks for the whole second that follows.
        Send(
            new()
            {
                key = new()
                {
                    type = SDL_EVENT_KEY_DOWN,
                    scancode = SDL_Scancode.SDL_SCANCODE_A,
                    down = true,
                },
            }
        );
        player.Wait(1);
        window.Draw();

        Assert.True(Vector3.Distance(start, MyHero.getPosition()) > 2);
        Assert.Empty(player.TakeErrors());
        Assert.Empty(player.MissingAssets);

        void Click(string control)
        {
            // Game points count y from the bottom and SDL from the top, hence Height - point.Y:
            // 100 becomes 620.
            var point = player.PointOf(control);
            window.Draw();
            foreach (var type in new[] { SDL_EVENT_MOUSE_BUTTON_DOWN, SDL_EVENT_MOUSE_BUTTON_UP })
            {
                var down = type == SDL_EVENT_MOUSE_BUTTON_DOWN;
                Send(
                    new()
                    {
                        button = new()
                        {
                            type = type,
                            button = 1,
                            down = down,
                            x = point.X,
                            y = Height - point.Y,
                        },
                    }
                );
            }
        }

        void Send(SDL_Event sent)
        {
            SDL_PushEvent(&sent);
            // The first frame ends by reading the event and the second acts on it. Press and
            // release are sent separately and so fall into different frames.
            player.Step(2);
        }
    }
}

/*
 * Measures each input by how far the hero gets, through the local function Walk, and compares that
 * with the direction expected on screen. The pad is disabled only after the moves that need it,
 * and it stays so to the end.
 */
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>
/// The pad and the keys move the hero as the camera sees it, a disabled pad obeys neither, and a dodge costs one
/// charge.
/// </summary>
public sealed class MovementPad : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.Wait(3);
        var hero = MyHero!;
        var pad = WorldScreen.Main!.WigJoypad!;
        var middle = player.PointOf("touchCollider");

        Assert.True(Walk(() => player.ClickAt(middle + Vector2.UnitX * 40, heldSeconds: 0.4f)).X > 1);
        Assert.True(Walk(() => player.Press(Key.A, heldSeconds: 0.4f)).X < -1);
        Assert.True(Walk(() => player.Press(Key.Down, heldSeconds: 0.4f)).Z < -1);
        var dodge = MySkills!.getProperty(Logic.Heroes.GetCurrentHeroDodgeSkillID())!;
        Assert.True(Walk(() => player.Press(Key.LeftShift)).Length() > 1);
        // Holds only if the dodge had all its charges before and none has come back during the
        // second that Walk waits.
        Assert.Equal(dodge.MaxStackCount - 1, dodge.RemainStackCount);

        pad.disable();
        Assert.True(Walk(() => player.Press(Key.W, heldSeconds: 0.4f)).Length() < 0.1f);
        Assert.True(Walk(() => player.ClickAt(middle + Vector2.UnitX * 40, heldSeconds: 0.4f)).Length() < 0.1f);

        // Returns the way covered, turned into the camera's own axes: X is to the right and Z
        // ahead. Key A therefore gives a negative X whichever way the camera faces. Letting go
        // must also bring the pad's direction back to zero.
        Vector3 Walk(Action input)
        {
            var (start, view) = (hero.getPosition(), CameraAnchor.Instance.CurrentCamera!.Transform.Rotation);
            input();
            player.Wait(1);
            Assert.Equal(Vector3.Zero, pad.getMoveDirection());
            return Quaternion.Inverse(view) * (hero.getPosition() - start);
        }
    }
}

/*
 * Checks how many particles a system holds after a given time, and how stopping, clearing and
 * reactivating affect it. Systems are built from markup and advanced in simulated seconds.
 */
namespace ZV.Engine.Tests;

public sealed class ParticleTests : EngineTest
{
    /// <summary>
    /// Only whole particles count: 20 a second for 0.53 seconds is 10.6, giving 10. Speed 2 turns
    /// 0.26 seconds into 0.52. A looping burst fires at 0, 0.3 and 0.6, giving 15 by 0.7.
    /// </summary>
    [Theory]
    [InlineData("burst='5'", 0.1f, 5)]
    [InlineData("rate='20'", 0.53f, 10)]
    [InlineData("rate='20' simulationSpeed='2'", 0.26f, 10)]
    [InlineData("rate='20' duration='0.52'", 0.9f, 10)]
    [InlineData("rate='20' maxParticles='3'", 0.5f, 3)]
    [InlineData("burst='5' startDelay='0.5'", 0.4f, 0)]
    [InlineData("burst='5' duration='0.3' loop='true'", 0.7f, 15)]
    [InlineData("burst='5' startLifetime='0.2 0.4'", 0.5f, 0)]
    [InlineData("burst='5' emits='false'", 0.1f, 0)]
    [InlineData("burst='5' playOnActivate='false'", 0.1f, 0)]
    public void EmitsAsItIsSetTo(string settings, float seconds, int count)
    {
        var system = Build($"<ParticleSystem {settings}/>");
        Host.Run(seconds);
        Assert.Equal(count, system.ParticleCount);
    }

    [Fact]
    public void StoppingLetsParticlesFinishAndReactivatingRestarts()
    {
        var parent = Build(
            "<ParticleSystem loop='true' rate='30'><ParticleSystem name='sparks' loop='true' rate='30'/></ParticleSystem>"
        );
        Host.Run(0.5f);
        parent.Stop(withChildren: false);
        Assert.True(parent.IsAlive(withChildren: false));
        // Long enough for the parent's last particles to expire, while the child, which was not
        // stopped, keeps emitting.
        Host.Run(1.1f);
        Assert.Equal((false, true), (parent.IsAlive(withChildren: false), parent.IsAlive()));

        parent.Stop();
        parent.Clear();
        Assert.False(parent.IsAlive());

        // Reactivating starts emission again even though Stop was called before.
        parent.SceneObject.SetActive(false);
        parent.SceneObject.SetActive(true);
        Host.Run(0.2f);
        Assert.NotEqual(0, parent.ParticleCount);
    }

    private static ParticleSystem Build(string xml) => Markup.Parse(xml).Instantiate().GetComponent<ParticleSystem>()!;
}

/*
 * Checks how long an AudioSource plays, what Mixer writes for it, and how AudioClip decodes WAVE
 * bytes. The playback tests share Source(), a one-second clip at a constant 0.5, so times and
 * levels can be worked out by hand. Host.Run and Host.Step move time on, while Mixer.Mix is called
 * directly to pull samples.
 */
using System.Numerics;

namespace ZV.Engine.Tests;

public sealed class SoundTests : EngineTest
{
    /// <summary>
    /// The clip lasts 1 s, so pitch 2 ends it after 0.5 s. The two checks fall 0.05 s before and
    /// after the end.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 0.5)]
    public void WithoutADeviceAClipEndsOnTimeWhateverTheTimeScale(float pitch, float seconds)
    {
        Time.Scale = 0;
        var source = Source();
        source.Pitch = pitch;
        source.Play();

        Host.Run(seconds - 0.05f);
        Assert.True(source.IsPlaying);
        Host.Run(0.1f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void APausedSourceIsNotPlayingAndGoesOnWhereItWas()
    {
        var source = Source();
        source.Play();
        Host.Run(0.6f);
        source.Pause();
        Host.Run(2);
        Assert.False(source.IsPlaying);

        source.Play();
        Assert.Equal(0.6, source.Position, 0.05);
        source.Loop = true;
        Host.Run(3);
        Assert.True(source.IsPlaying);
        source.SceneObject.SetActive(false);
        Assert.False(source.IsPlaying);
    }

    /// <summary>
    /// Sample 0.5 times volume 0.5 gives 0.25. Place counts only with a blend of 1: at 16 to the
    /// right, 0 is left on one side and 0.125 on the other.
    /// </summary>
    [Theory]
    [InlineData(0, 16, 0.25, 0.25)]
    [InlineData(1, 0, 0.25, 0.25)]
    [InlineData(1, 16, 0, 0.125)]
    [InlineData(1, -16, 0.125, 0)]
    public void TheMixFollowsVolumeAndPlaceAndEndsWithTheSource(float blend, float x, float left, float right)
    {
        Mixer.HasDevice = true;
        new SceneObject().AddComponent<AudioListener>();
        var source = Source();
        (source.Volume, source.SpatialBlend, source.Transform.Position) = (0.5f, blend, new Vector3(x, 0, 0));
        source.Play();
        Host.Step();

        var block = new Vector2[64];
        Mixer.Mix(block);
        Assert.Equal(new Vector2(left, right), block[^1]);

        source.Stop();
        // The first block after the stop may still carry sound, but the second must start silent.
        Mixer.Mix(block);
        Mixer.Mix(block);
        Assert.Equal(Vector2.Zero, block[0]);
        Mixer.HasDevice = false;
    }

    /// <summary>
    /// Each row is one stereo frame of 0.5 and -0.5. 8-bit samples are unsigned, so C0 gives (192 -
    /// 128) / 128 = 0.5.
    /// </summary>
    [Theory]
    [InlineData(1, 8, "C040")]
    [InlineData(1, 16, "004000C0")]
    [InlineData(1, 24, "0000400000C0")]
    [InlineData(3, 32, "0000003F000000BF")]
    public void WaveFilesOfEverySampleKindAreRead(byte encoding, byte bits, string hex)
    {
        var data = Convert.FromHexString(hex);
        // Byte rate and block size stay zero, so the frame size has to come from the channels and
        // bits.
        byte[] format = [encoding, 0, 2, 0, 0x22, 0x56, 0, 0, 0, 0, 0, 0, 0, 0, bits, 0];
        // The LIST body has an odd length, so a zero pads it before the next chunk.
        var clip = AudioClip.Decode([
            .. "RIFF\0\0\0\0WAVE"u8,
            .. Chunk("LIST"u8, [1]),
            0,
            .. Chunk("fmt "u8, format),
            .. Chunk("data"u8, data),
        ]);

        Assert.Equal((2, 22050), (clip.Channels, clip.SampleRate));
        Assert.Equal((0.5f, -0.5f), (clip[0, 0], clip[clip.FrameCount - 1, clip.Channels - 1]));

        static byte[] Chunk(ReadOnlySpan<byte> id, byte[] body) => [.. id, (byte)body.Length, 0, 0, 0, .. body];
    }

    private static AudioSource Source()
    {
        var source = new SceneObject().AddComponent<AudioSource>();
        source.Clip = new AudioClip([.. Enumerable.Repeat(0.5f, 8000)], 1, 8000);
        return source;
    }
}

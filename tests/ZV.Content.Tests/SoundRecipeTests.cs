/*
 * Compiles sound recipes in memory and measures the samples that come out. Compile puts an
 * instrument line before each recipe and runs SoundStep; Clip decodes the resulting wave file, and
 * Start reads its first channel. Recipes that expect a clip must name the sound S, because Clip
 * looks for that file.
 */
using ZV.Content.Art;
using ZV.Engine;

namespace ZV.Content.Tests;

public sealed class SoundRecipeTests
{
    [Theory]
    [InlineData("signal S\n  play tuba A4", 3, "no instrument 'tuba'")]
    [InlineData("signal S\n  play sine H4", 3, "'H4' is not a note")]
    [InlineData("signal S\n  play sine A4 at=-1", 3, "must lie within")]
    [InlineData("signal S\n  play sine . .", 2, "no notes")]
    [InlineData("signal S peak=2\n  play sine A4", 2, "'peak'")]
    public void AFaultNamesItsLine(string recipe, int line, string message)
    {
        var fault = Assert.Single(Compile(recipe).Faults);
        Assert.Equal(line, fault.Place.Line);
        Assert.Contains(message, fault.Message);
    }

    [Theory]
    [InlineData("A4 -", 440)]
    [InlineData("C4 -", 262)]
    [InlineData("Bb2 -", 117)]
    [InlineData("F#5 - shift=-12", 370)]
    [InlineData("1000 -", 1000)]
    public void ANoteHasItsPitchAndPeakAndFadesOut(string notes, int hertz)
    {
        var clip = Clip($"signal S step=0.5 peak=0.4\n  play sine {notes}");
        var second = Start(clip, clip.SampleRate);

        // Each cycle rises through zero once, so the number of rises in one second is the pitch in
        // hertz. One either way allows for rounding and a cycle cut off at the edge.
        Assert.InRange(second.Zip(second.Skip(1)).Count(pair => pair is (< 0, >= 0)), hertz - 1, hertz + 1);
        Assert.Equal(0.4f, second.Max(), 0.01f);
        Assert.Equal(0, clip[clip.FrameCount - 1, 0], 0.001f);
    }

    [Fact]
    public void WhatRingsOnPastALoopIsHeardAtItsStart()
    {
        var clip = Clip("music S step=0.5 loop=2\n  play sine A4 - at=3");

        // The clip must stay 2 long, so the rest of the late note has to be mixed into its opening
        // frames, which would be silent otherwise.
        Assert.Equal((2f, 2), (clip.Length, clip.Channels));
        Assert.True(Start(clip, 100).Max() > 0.4f);
    }

    private static float[] Start(AudioClip clip, int frames) =>
        [.. Enumerable.Range(0, frames).Select(frame => clip[frame, 0])];

    private static AudioClip Clip(string recipe) => AudioClip.Decode(Compile(recipe).Files["Sound/S.wav"]);

    private static JobOutput Compile(string recipe)
    {
        var output = new JobOutput();
        new SoundStep().Run("test.sound", "instrument sine\n" + recipe, [], output);
        return output;
    }
}

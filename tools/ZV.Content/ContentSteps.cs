/*
 * The build runs the jobs of these steps together and keys its ledger by job name, so names must
 * differ across steps too.
 */
using ZV.Content.Art;
using ZV.Content.Design;

namespace ZV.Content;

/// <summary>Everything that the build makes from content/.</summary>
public static class ContentSteps
{
    public static IReadOnlyList<ContentStep> All { get; } =
    [
        new DesignStep(),
        new ModelStep(),
        new TimelineStep(),
        new EffectListStep(),
        new MapStep(),
        new MapLinkStep(),
        new ScriptStep(),
        new SoundStep(),
        new SoundListStep(),
    ];
}

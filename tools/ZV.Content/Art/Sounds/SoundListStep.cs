/*
 * Collects the names of all sounds with their kinds, then writes two lists from them. Gather first
 * fills one dictionary, which also finds duplicates, and both lists are drawn from it in the order
 * of reading. Signals appear only in the container's full list, music also in its second list, and
 * effects also in the package.
 */
using System.Xml.Linq;

namespace ZV.Content.Art;

/// <summary>
/// Lists all sounds in the container that the game finds them through, and the effects in the package it preloads.
/// </summary>
public sealed class SoundListStep() : GatheringStep(SoundStep.Extension)
{
    protected override void Gather(List<RecipeLine> lines, JobOutput output)
    {
        // Ignores case, so "Hit" and "hit" clash.
        OrderedDictionary<string, string> kinds = new(StringComparer.OrdinalIgnoreCase);
        foreach (var line in lines.Where(SoundStep.IsSound))
        {
            // TryAdd both stores the name and tells whether it was taken, so a name repeated
            // within one line is a fault too.
            foreach (var name in line.Words.Where(name => !kinds.TryAdd(name, line.Command)))
                throw line.Fault($"there is already a sound '{name}'");
        }

        output.AddMarkup(
            $"{SoundStep.Templates}/AudioSourceContainer",
            new(
                "AudioSourceContainer",
                new XAttribute("sourcePathList", string.Join(' ', kinds.Keys)),
                new XAttribute("bgmPathList", string.Join(' ', NamesOf(SoundStep.Music)))
            )
        );
        output.AddMarkup(
            $"{SoundStep.Templates}/AudioPrototypePackage",
            new(
                "Node",
                from name in NamesOf(SoundStep.Effect)
                select new XElement(
                    "Include",
                    new XAttribute("name", name),
                    new XAttribute("src", $"{SoundStep.Templates}/{name}")
                )
            )
        );

        IEnumerable<string> NamesOf(string kind) => kinds.Keys.Where(name => kinds[name] == kind);
    }
}

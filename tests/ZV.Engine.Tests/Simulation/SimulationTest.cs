/*
 * Gives simulation tests their building blocks: components on fresh scene objects, random points,
 * short clips and a component that records what happens to it. Clip events and sequence items name
 * the method "Mark" as text, and Witness answers to that name, so its Seen list shows which calls
 * came and in which order.
 */
using System.Numerics;

namespace ZV.Engine.Tests;

/// <summary>Shorthands for building small scenes.</summary>
public abstract class SimulationTest : EngineTest
{
    /// <summary>
    /// The position is set before the component is added, so the component finds its object already
    /// in place.
    /// </summary>
    protected static T Add<T>(Vector3 position = default)
        where T : Component =>
        new SceneObject(typeof(T).Name) { Transform = { Position = position } }.AddComponent<T>();

    protected static Vector3 RandomPoint(float extent) =>
        new(Rng.Range(-extent, extent), Rng.Range(-extent, extent), Rng.Range(-extent, extent));

    protected static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 0.01f) =>
        Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"Expected {expected}, but it is {actual}.");

    /// <summary>
    /// Each event carries its index in the argument list, so times 0.5 and 1 make a Witness log "0"
    /// and "1".
    /// </summary>
    protected static AnimationClip Clip(string name, string keys, params float[] events) =>
        new()
        {
            Name = name,
            Tracks = [new ClipTrack { Keys = ClipKeys.Parse(keys) }],
            Events =
            [
                .. events.Select(
                    (time, i) =>
                        new ClipEvent
                        {
                            Time = time,
                            Call = "Mark",
                            Int = i,
                        }
                ),
            ],
        };

    protected sealed class Witness : Behaviour
    {
        public List<string> Seen { get; } = [];
        public Action<int>? Marked { get; set; }

        protected override void OnTriggerEnter(Collider other) => Seen.Add("enter");

        protected override void OnTriggerExit(Collider other) => Seen.Add("exit");

        /// <summary>
        /// Found by its name in text, so renaming it breaks the clips and sequences. It logs before
        /// it invokes Marked, so a callback that pauses or throws leaves the call on record.
        /// </summary>
        private void Mark(int number)
        {
            Seen.Add($"{number}");
            Marked?.Invoke(number);
        }
    }
}

namespace ZV.Engine;

/// <summary>A ball that a camera keeps in view: solid things between the two are drawn as a sieve.</summary>
/// <param name="Owner">Stays whole, with all that hangs on it.</param>
/// <param name="Gap">How far in front of the centre a thing must be.</param>
/// <param name="Ground">The layers of what opens no wider near the camera, where the rest would fill the picture.</param>
public readonly record struct ClearSight(Transform Owner, Vector3 Center, float Radius, float Gap, int Ground = 0);

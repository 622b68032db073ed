namespace ZV.Engine;

/// <summary>Where particles are born and which way they fly.</summary>
public enum EmitterShape
{
    /// <summary>Inside a ball, outwards.</summary>
    Sphere,

    /// <summary>Inside the upper half of a ball, outwards.</summary>
    Dome,

    /// <summary>On a level disc, upwards within the spread.</summary>
    Cone,

    /// <summary>On the rim of a level disc, outwards.</summary>
    Ring,

    /// <summary>On the rim of an upright disc, outwards: the ring for effects in the interface.</summary>
    Halo,

    /// <summary>Inside a box, upwards within the spread.</summary>
    Box,
}

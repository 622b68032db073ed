/*
 * Declares a singleton container type through HideSingletonMB, with no members of its own.
 */
namespace ZV;

public class LightEffectDataContainer : HideSingletonMB<LightEffectDataContainer>;

/*
 * Passes itself as the type argument of its singleton base.
 */
namespace ZV;

public class TimeScaleDataContainer : HideSingletonMB<TimeScaleDataContainer>;

/*
 * Maps a time to a float, with the result requested from NotBuilt.
 */
namespace ZV;

public class CurveData
{
    public float evaluate_1(float time) => NotBuilt.Value<float>();
}

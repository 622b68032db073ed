/*
 * Drives a camera through InitPos and a Process call that receives a steering state.
 */
namespace ZV;

public class FlyingFollowCamera : Behaviour
{
    public void InitPos() => NotBuilt.Call();

    public void Process(SplinePointSteering.STATE target_state) => NotBuilt.Call();
}

/*
 * Chooses a door's look from doorType when Door.Init binds it to its model; the open state and the
 * obstacles stay with the base class. A type or effect name that cannot be used gives a Faulty
 * look, which logs an error at each Show, so the door still opens and closes.
 */
using static ZParam3.ZParamData_Ziv.MultiDoorType;

namespace ZV;

/// <summary>A door that the server works, with the look that its type names.</summary>
public sealed class Door_Multi : Door
{
    public ZParamData_Ziv.MultiDoorType doorType;
    public string _openFxName = "";
    public string _closeFxName = "";

    private protected override DoorLook CreateLook(SceneObject model) =>
        doorType switch
        {
            MDT_Fx => new DoorLook.Fading(model, _offObstacleDelay),
            MDT_Animation => new DoorLook.Animated(model),
            MDT_FxOnOff => EffectsOf(model),
            _ => UnusedType(),
        };

    private static string Attempt(bool opens) => opens ? "오픈하려는데" : "닫아 보려는데";

    /// <summary>
    /// Both effects must be found under the model; if either is missing, neither is switched.
    /// </summary>
    private DoorLook EffectsOf(SceneObject model) =>
        Find(model, _openFxName) is { } open && Find(model, _closeFxName) is { } closed
            ? new DoorLook.Switched(open, closed)
            : new DoorLook.Faulty(opens =>
                Logger.error(
                    "Fx 타입 멀티door에서 {2} fx 자체가 없다. _openFxName: {0}/ _closeFxName: {1}",
                    _openFxName,
                    _closeFxName,
                    Attempt(opens)
                )
            );

    private DoorLook.Faulty UnusedType()
    {
        // Placeholders go by argument, not by place in the text: {0} is the type, {1} the attempt.
        const string Error = "멀티도어 {1} doorType이 쓰이지 않는 타입이다 타입 : {0}";

        Logger.error(Error, doorType, "초기화 하려는데");
        return new(opens => Logger.error(Error, doorType, Attempt(opens)));
    }
}

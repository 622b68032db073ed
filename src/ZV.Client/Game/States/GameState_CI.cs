/*
 * Loads the logo scene, finds the CI object in it and watches for a touch that ends the logos
 * early. The way on to Prepare is that touch, a scene without a CI object, or CI itself after its
 * closing background.
 */
namespace ZV;

/// <summary>Shows the start-up logos, which a touch skips once they have been seen.</summary>
public sealed class GameState_CI() : GameState(Type.CI)
{
    private const string SceneName = "Scene_CI";
    private const float FirstLogoSeconds = 2;
    private const float LaterLogoSeconds = 1;

    private CI? _uiCI;
    private float _zorvanel_elapsed_time;
    private float _ombrel_elapsed_time;

    public override bool enter(Type prev_type)
    {
        BeginLoading(SceneName);
        return true;
    }

    /// <summary>
    /// The same object serves the next visit, which must start with both times at zero.
    /// </summary>
    public override bool leave()
    {
        (_uiCI, _zorvanel_elapsed_time, _ombrel_elapsed_time) = (null, 0, 0);
        return base.leave();
    }

    public override void _onSceneLoadComplete(Scene scene)
    {
        if (!ContinueLoading(scene, SceneName))
            return;

        _uiCI = Scenes.Find(CI.GameObjectName)?.GetComponent<CI>();
        if (_uiCI == null)
            Reserve(Type.Prepare);
    }

    public override void update(float elapsed_time, float unscaled_elasped_time)
    {
        // Times add up only while their state shows, and nothing counts before the scene has
        // loaded. The second time covers all logos after the first together.
        var seen = _uiCI?.GetCIState() switch
        {
            CI_State.Zorvanel_CI => (_zorvanel_elapsed_time += elapsed_time) > FirstLogoSeconds,
            CI_State.Ombrel_CI => (_ombrel_elapsed_time += elapsed_time) > LaterLogoSeconds,
            _ => false,
        };
        if (seen && (Input.Touches.Count > 0 || Input.IsHeld(MouseButton.Left) || Input.IsHeld(MouseButton.Right)))
            Reserve(Type.Prepare);
    }
}

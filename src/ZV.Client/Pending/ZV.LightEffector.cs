/*
 * Creates, updates, resets and destroys a light, attaches a highlight to a parent object and sets
 * a timed highlight effect. The class has no fields, so no light or timer is held here.
 */
namespace ZV;

public class LightEffector
{
    public void createLight() => NotBuilt.Call();

    public void update(float elapsed_time) => NotBuilt.Call();

    public void reset() => NotBuilt.Call();

    public void Destroy() => NotBuilt.Call();

    public void attachUnitHighLight(SceneObject light, SceneObject parent) => NotBuilt.Call();

    public enum HighLightEffectType
    {
        None,
        Appear,
        Disappear,
    }

    public void setUnitHighlightEffect(HighLightEffectType type, float time) => NotBuilt.Call();
}

/*
 * Serves dissolve and knockback settings by index; both lookups may return null, so callers must
 * check before use. The disappearance time can be asked of this component or of one
 * DissolveSettingData, and the two calls are answered separately.
 */
namespace ZV;

public class GlobalFxSettingData : Component
{
    public DeadKnockbackSettingData? GetDeadKnockbackData(int index) => NotBuilt.Value<DeadKnockbackSettingData?>();

    public DissolveSettingData? GetData(int index) => NotBuilt.Value<DissolveSettingData?>();

    public float GetDisappeartime(float animationTime) => NotBuilt.Value<float>();

    public class DissolveSettingData
    {
        public float GetDisappeartime(float animationTime) => NotBuilt.Value<float>();
    }

    /// <summary>
    /// The numeric fields start at 0, and the two curve methods do not read them.
    /// </summary>
    public class DeadKnockbackSettingData
    {
        public float m_knockbackDist;
        public float m_knockbackTime;
        public string m_knockbackAniName = "";
        public float m_animationSpeed;
        public int m_DissolveTypeIndex;

        public float GetKnockbackValue(float t) => NotBuilt.Value<float>();

        public float GetHeightCurveValue(float t) => NotBuilt.Value<float>();
    }
}

/*
 * Holds the authored ways of dissolving and of being thrown, two lists from which an entry is
 * picked by index. A throw carries the index of a dissolve and may list other throws to draw from.
 * An index out of range falls back to the first entry, and an empty list gives null. The times are
 * worked out from the length of an animation, which the caller supplies, and from the speeds and
 * delays of the entry.
 */
namespace ZV;

/// <summary>How corpses are thrown and how they dissolve.</summary>
public sealed class GlobalFxSettingData : Component
{
    /// <summary>
    /// Also the answer when no looks are authored: it is appended to their times, and Max would
    /// throw on an empty sequence.
    /// </summary>
    private const float MinDisappearSeconds = 0.5f;

    public DeadTypeForcedSetting m_deadTypeForcedSetting = new();
    public List<DissolveSettingData> m_dissolveSettingData = [];
    public List<DeadKnockbackSettingData> m_knockbackSettingData = [];

    public DeadTypeForcedSetting GetDeadTypeForcedSetting() => m_deadTypeForcedSetting;

    /// <summary>An unknown index gives the first look.</summary>
    public DissolveSettingData? GetData(int index) =>
        m_dissolveSettingData.ElementAtOrDefault(index) ?? m_dissolveSettingData.FirstOrDefault();

    /// <summary>That throw or, as likely, each of the alternatives that it lists.</summary>
    public DeadKnockbackSettingData? GetDeadKnockbackData(int index)
    {
        // A draw of -1 keeps the given throw, so with two alternatives each of the three outcomes
        // has a chance of one in three. The list of the throw that is drawn is not consulted in
        // turn.
        if (
            m_knockbackSettingData.ElementAtOrDefault(index)?.m_RandomElementIndex is { Count: > 0 } others
            && Rng.Range(-1, others.Count) is >= 0 and var drawn
        )
            index = others[drawn];
        return m_knockbackSettingData.ElementAtOrDefault(index) ?? m_knockbackSettingData.FirstOrDefault();
    }

    public int GetDeadKnockbackDataCount() => m_knockbackSettingData.Count;

    /// <summary>How long the slowest look takes.</summary>
    public float GetDisappeartime(float animationTime) =>
        m_dissolveSettingData.Select(look => look.GetDisappeartime(animationTime)).Append(MinDisappearSeconds).Max();

    /// <summary>One way of dissolving.</summary>
    [Authored]
    public sealed class DissolveSettingData
    {
        private const float MinSpeed = 0.05f;

        public string m_description = "";
        public Curve m_disolveCurve = Curve.Linear(0, 0, 1, 1);
        public Color m_dissolveColor1;
        public Color m_dissolveColor2;
        public Color m_dissolveColor3;
        public Color m_dissolveColor4;
        public float m_dissolveIntensity = 2;
        public float m_dissolveSpeed = 1;

        /// <summary>The share of the death clip that plays first.</summary>
        public float m_dissolveStartAniTime = 1;
        public float m_dissolveStartDelay = 1;
        public string? m_fxFileName;
        public float m_animationSpeed = 1;

        /// <summary>
        /// The speed stretches or squeezes the curve: with the default curve and a speed of 2, a t
        /// of 0.25 gives 0.5, and the dissolve is complete at 0.5.
        /// </summary>
        public float GetDissolveValue(float t) => m_disolveCurve.Evaluate(m_dissolveSpeed * t);

        /// <summary>
        /// A clip of 3 seconds at speed 2, with a share of 0.5 and a delay of 1, gives 3 / 2 * 0.5
        /// + 1 = 1.75 seconds. The animation speed is a divisor here and must not be 0.
        /// </summary>
        public float GetDissolveStartTime(float animationTime) =>
            animationTime / m_animationSpeed * m_dissolveStartAniTime + m_dissolveStartDelay;

        /// <summary>
        /// Adds the time that the curve needs to get from 0 to 1 to the start time. A speed below
        /// the minimum counts as no dissolve, and the clip's length alone decides; this rules out a
        /// division by zero and keeps the dissolve itself to 20 seconds at most.
        /// </summary>
        public float GetDisappeartime(float animationTime) =>
            m_dissolveSpeed < MinSpeed
                ? animationTime / m_animationSpeed
                : 1 / m_dissolveSpeed + GetDissolveStartTime(animationTime);

        /// <summary>
        /// Sets the colours and their intensity but not the progress, which the caller gets from
        /// GetDissolveValue.
        /// </summary>
        internal void Paint(Material material)
        {
            material.SetColor("_ClipColor1", m_dissolveColor1);
            material.SetColor("_ClipColor2", m_dissolveColor2);
            material.SetColor("_ClipColor3", m_dissolveColor3);
            material.SetColor("_ClipColor4", m_dissolveColor4);
            material.SetFloat("_ClipColorInt", m_dissolveIntensity);
        }
    }

    /// <summary>An artist's override for trying out one death. The game never obeys it.</summary>
    [Authored]
    public sealed class DeadTypeForcedSetting
    {
        public int m_DeadTypeEnum = 7;
        public int m_ElementNumber;

        public bool GetOnOff() => false;

        public int GetDeadTypeEnum() => m_DeadTypeEnum;

        public int GetElementNumber() => m_ElementNumber;
    }

    /// <summary>One way of being thrown. The curves run over the share of the distance that has been covered.</summary>
    [Authored]
    public sealed class DeadKnockbackSettingData
    {
        public string m_description = "";
        public Curve m_knockbackCurve = Curve.Constant(1);
        public Curve? m_heightCurve;
        public float m_knockbackDist = 1.5f;
        public float m_knockbackTime = 0.3f;
        public string m_knockbackAniName = Constants.KNOCKBACKDOWN_START_ANI_NAME;
        public float m_animationSpeed = 1;
        public int m_DissolveTypeIndex;
        public List<int>? m_RandomElementIndex;

        public float GetKnockbackValue(float t) => m_knockbackCurve.Evaluate(t);

        /// <summary>
        /// Without a height curve the height is 0 throughout, so the throw stays level.
        /// </summary>
        public float GetHeightCurveValue(float t) => m_heightCurve?.Evaluate(t) ?? 0;

        public float GetKnockbackDist() => m_knockbackDist;

        /// <summary>
        /// Gives m_knockbackTime as it is, not distance over time: 0.3 with the defaults, not 1.5 /
        /// 0.3 = 5.
        /// </summary>
        public float GetKnockbackSpeed() => m_knockbackTime;

        public string GetKnockbackAniName() => m_knockbackAniName;

        public float GetKnockbackAniSpeed() => m_animationSpeed;

        public int GetDissolveTypeIndex() => m_DissolveTypeIndex;

        /// <summary>
        /// The length of the clip as played: 2 seconds at an animation speed of 2 give 1. That
        /// speed must not be 0.
        /// </summary>
        public float GetKnockbackStartTime(float animationTime) => animationTime / m_animationSpeed;
    }
}

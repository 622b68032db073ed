/*
 * Carries an outcome from SkillEffectProcessor.calculate to apply; it declares no members itself.
 */
namespace ZV;

public class SkillEffectResult { }

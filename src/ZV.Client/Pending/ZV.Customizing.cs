/*
 * Builds a hero's customised look and adjusts it afterwards through DNA, talking, ride mode and
 * leg measurements. The class has no fields, so nothing given to Build is kept here for the later
 * calls.
 */
namespace ZV;

public class Customizing
{
    /// <summary>
    /// The signature lets dna be null, while hero_ref and gameobject are declared non-null.
    /// </summary>
    public void Build(HeroRef hero_ref, _ID_Hero hero_id, SceneObject gameobject, CustomizingDNA? dna, bool is_dummy) =>
        NotBuilt.Call();

    public void ApplyDNADescription(DNADescription dna_desc) => NotBuilt.Call();

    public void ApplyDNADescription(bool is_hair_change) => NotBuilt.Call();

    public void StartTalk() => NotBuilt.Call();

    public void StopTalk() => NotBuilt.Call();

    public void LateUpdate() => NotBuilt.Call();

    public void SetRideMode(UnitState.RideMode rideMode) => NotBuilt.Call();

    public float GetHeroLegHeightRatio() => NotBuilt.Value<float>();

    public float getHeroNormalLegLength() => NotBuilt.Value<float>();
}

/*
 * Defines the calls through which a model receives a look, with empty bodies so that a subclass
 * overrides just what it supports. DummyFaceCustomizing overrides nothing, which lets callers
 * treat a model without an adjustable face like any other. The enum of blend shapes ties face
 * values to the names in the mesh.
 */
namespace ZV;

/// <summary>Applies the face, make-up and hair of a look to a model. The base does nothing.</summary>
public abstract class FaceCustomizingBase
{
    public const string FACE_NAME = Constants.HERO_ELEMENT_NAME_FACE;
    public const string HEAD_NAME = "head";
    public const string CHEST_NAME = Constants.HERO_ELEMENT_NAME_CHEST;
    public const string NECK_NAME = Constants.HERO_ELEMENT_NAME_NECK;
    public const string GLOVE_NAME = Constants.HERO_ELEMENT_NAME_GLOVES;
    public const string LIP_SYNC_OBJ_TAG_NAME = "LipSyncObj";

    /// <summary>
    /// The blend shapes of a face, by their names in the mesh. Face value t has the pair 2t and 2t + 1.
    /// </summary>
    public enum FACE_ELEMENT_TYPE
    {
        /// <summary>
        /// The order is fixed by the rule of pairs, not by the numbers in the names. Face value 5
        /// gives 10 and 11, the two shapes of _30Eyebrow; as there is no _40, _41EyeMin is 30.
        /// Inserting or removing a member shifts the pairs after it.
        /// </summary>
        _25ChinMin,
        _25ChinMax,
        _26ChinMin,
        _26ChinMax,
        _27CheekMin,
        _27CheekMax,
        _28JawMin,
        _28JawMax,
        _29JawMin,
        _29JawMax,
        _30EyebrowMin,
        _30EyebrowMax,
        _31EyebrowMin,
        _31EyebrowMax,
        _32EyebrowMin,
        _32EyebrowMax,
        _33EyebrowMin,
        _33EyebrowMax,
        _34EyebrowMin,
        _34EyebrowMax,
        _35EyeMin,
        _35EyeMax,
        _36EyeMin,
        _36EyeMax,
        _37EyeMin,
        _37EyeMax,
        _38EyeMin,
        _38EyeMax,
        _39EyeMin,
        _39EyeMax,
        _41EyeMin,
        _41EyeMax,
        _42EyeMin,
        _42EyeMax,
        _43EyeMin,
        _43EyeMax,
        _431EyeMin,
        _431EyeMax,
        _432EyeMin,
        _432EyeMax,
        _44EyelashMin,
        _44EyelashMax,
        _45NoseMin,
        _45NoseMax,
        _46NoseMin,
        _46NoseMax,
        _47NoseMin,
        _47NoseMax,
        _48NoseMin,
        _48NoseMax,
        _49NoseMin,
        _49NoseMax,
        _491NoseMin,
        _491NoseMax,
        _50MouthMin,
        _50MouthMax,
        _51MouthMin,
        _51MouthMax,
        _52MouthMin,
        _52MouthMax,
        _53MouthMin,
        _53MouthMax,
        _54MouthMin,
        _54MouthMax,
        /// <summary>
        /// Lies apart from the pairs, which end at 63. HumanFaceCustomizing finds it by name and
        /// sets it to full weight for H_Mage.
        /// </summary>
        ADD = 82,
    }

    /// <summary>
    /// Comes before the other calls, since HumanFaceCustomizing takes the hero and the mesh's shape
    /// indices from it.
    /// </summary>
    public virtual void Init(SceneObject gameobject, HeroRef hero_ref) { }

    public virtual void StartTalk() { }

    public virtual void StopTalk() { }

    public virtual void SetEachDNA(FaceDNAType t, float value, SkinnedMeshRenderer? smr) { }

    /// <summary>
    /// With is_hair_change false, the hair's style and colour are left alone.
    /// </summary>
    public virtual void SetDNADescription(DNADescription dna_desc, bool is_hair_change) { }

    public virtual void ReapplyDNA() { }

    public virtual void ReapplyColorDNA() { }

    public virtual void ChangeMakeupDNA(MakeupDNAType t, int index, MeshData? meshData) { }

    public virtual void ChangeMakeupColor(MakeupDNAType t, Color color) { }
}

/// <summary>Leaves a model the face of its asset.</summary>
public sealed class DummyFaceCustomizing : FaceCustomizingBase;

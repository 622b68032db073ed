namespace ZV.UI;

/// <summary>A party member's marker, which goes by the server's reports until their hero comes into view.</summary>
public sealed class MiniMap_PartyMember() : MiniMap_Object(Type.Hero)
{
    public void InitObject(Vector3 position)
    {
        _setDepth(Constants.MINIMAPOBJECT_DEPTH_OTHERHERO);
        _setIcon("minimap_party");
        SetPosition(position);
    }

    public void SetPosition(Vector3 position)
    {
        if (_objTrans == null)
            MoveTo(position);
    }

    public void SetTransform(Transform? follow) => _objTrans = follow;
}

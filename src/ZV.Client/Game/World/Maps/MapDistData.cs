namespace ZV;

/// <summary>The walk across a map between the portals to two of its neighbours.</summary>
public sealed class MapDistData
{
    public _ID_Map LocateMapID;
    public _ID_Map LinkMapID_1;
    public _ID_Map LinkMapID_2;
    public float Distance;

    public bool Joins(_ID_Map a, _ID_Map b) =>
        (LinkMapID_1, LinkMapID_2) == (a, b) || (LinkMapID_1, LinkMapID_2) == (b, a);
}

/*
 * Scene behaviour holding a map's terrain, main light and sky dome, any of which may be null.
 */
namespace ZV;

public class MapRoot : Behaviour
{
    public Terrain? terrain;
    public Light? mainLight;
    public SceneObject? skyDome;
}

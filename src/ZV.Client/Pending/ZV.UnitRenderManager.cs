namespace ZV;

public class UnitRenderManager
{
    public int _render_count;
}

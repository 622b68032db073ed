/*
 * Hands out render tickets and keeps two public counters, both 0 at first; per-frame methods take
 * the elapsed time, and all methods go to NotBuilt.
 */
namespace ZV;

public class UnitRenderManager
{
    public int _render_count;

    public int _temporary_max_render_count { get; set; }

    public void update(float elapsedTime) => NotBuilt.Call();

    public void collectInfo(float elapsedTime) => NotBuilt.Call();

    public void reset() => NotBuilt.Call();

    public void Destroy() => NotBuilt.Call();

    public RenderTicket requestTicket() => NotBuilt.Value<RenderTicket>();

    /// <summary>
    /// Both kinds of ticket share the type RenderTicket.
    /// </summary>
    public RenderTicket requestGoldTicket() => NotBuilt.Value<RenderTicket>();

    public void SetRendererCenterPosToMainHero() => NotBuilt.Call();
}

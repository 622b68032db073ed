namespace ZV;

/// <summary>Shows only the nearest of the other heroes, and paces the loading of their equipment.</summary>
public sealed class UnitRenderManager
{
    private int _render_count = Options.GetHeroRenderingCount();
    private int _temporary_max_render_count = int.MaxValue;
    private Ticker _check_elapsed_timer = Ticker.Due;
    private int _ticket_id_counter;
    private int _loading_ticket_count = Config.HeroMaxLoadingTicketCount;
    private Ticker _loading_ticket_create_remain_time;

    /// <summary>Null while heroes are ranked by their distance from the player's.</summary>
    private Vector3? _renderCenterForce;

    public void update(float elapsedTime)
    {
        RefillTickets(elapsedTime);
        if (_check_elapsed_timer.Ticks(elapsedTime, Config.HeroRenderCheckDelay) && MyHero is { } mine)
            ShowNearest(mine);
    }

    public void reset() =>
        (_temporary_max_render_count, _loading_ticket_count) = (int.MaxValue, Config.HeroMaxLoadingTicketCount);

    public void SetRenderCount(int count) => _render_count = count;

    public void setTemporaryMaxRenderCount(int count) => _temporary_max_render_count = count;

    public void SetRendererCenterPos(Vector3 position) => _renderCenterForce = position;

    public void SetRendererCenterPosToMainHero() => _renderCenterForce = null;

    public RenderTicket requestTicket() => new(_ticket_id_counter++, _requestLoadingTicket);

    /// <summary>A ticket that always grants.</summary>
    public RenderTicket requestGoldTicket() => new(_ticket_id_counter++, static () => true);

    public void createLoadingTicket() => _loading_ticket_count++;

    internal void ShowNearest(Unit mine)
    {
        var center = _renderCenterForce ?? mine.getPosition();
        using var ranked = Scratch<(Hero Hero, float Rank)>.Rent();
        foreach (var unit in UnitManager.Instance.getAllUnits())
        {
            if (unit.InWorld() is Hero { IsRTTHero: false } hero && hero != mine)
                ranked.Items.Add((hero, Vector3.DistanceSquared(hero.getPosition(), center) + hero.GetShowPriority()));
        }
        ranked.Items.Sort(static (a, b) => a.Rank.CompareTo(b.Rank));

        var room = Math.Min(_temporary_max_render_count, _render_count);
        foreach (var (hero, _) in ranked.Items)
        {
            if (room-- > 0)
                hero.show(UnitVisibleKey.RenderLimit);
            else
                hero.hide(UnitVisibleKey.RenderLimit);
        }
    }

    private void RefillTickets(float elapsed)
    {
        if (
            _loading_ticket_count < Config.HeroMaxLoadingTicketCount
            && _loading_ticket_create_remain_time.Ticks(elapsed, Config.HeroLoadingTicketCreateTime)
        )
            createLoadingTicket();
    }

    private bool _requestLoadingTicket()
    {
        if (_loading_ticket_count <= 0)
            return false;

        _loading_ticket_count--;
        return true;
    }
}

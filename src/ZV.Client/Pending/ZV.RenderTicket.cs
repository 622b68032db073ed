/*
 * Holds a replaceable loading check that answers true until another is assigned.
 */
namespace ZV;

public class RenderTicket
{
    public Func<bool> TryLoadingTicketing { get; set; } = () => true;
}

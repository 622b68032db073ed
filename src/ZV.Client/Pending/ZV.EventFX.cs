/*
 * Serves as the common base of EventFX_Single and EventFX_Multiple, adding no members.
 */
namespace ZV;

public class EventFX : Behaviour;

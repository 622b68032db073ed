/*
 * Declares a memberless class; inside ZV.Event the plain name Action binds to it, not to
 * System.Action.
 */
namespace ZV.Event;

public class Action;

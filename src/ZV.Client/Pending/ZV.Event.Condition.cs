/*
 * Declares a condition type in the event namespace, with no members of its own.
 */
namespace ZV.Event;

public class Condition;

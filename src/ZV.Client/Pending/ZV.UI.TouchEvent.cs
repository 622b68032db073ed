/*
 * Behaviour subtype that adds no members to its base.
 */
namespace ZV.UI;

public class TouchEvent : Behaviour;

/*
 * Adds no members to Widget, so its behaviour is inherited and only its type differs.
 */
namespace ZV.UI;

public class WigTownControlPad : Widget;

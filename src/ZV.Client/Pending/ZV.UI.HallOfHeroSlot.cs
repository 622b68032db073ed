/*
 * Reports the chosen hero through one static callback shared by all slots.
 */
namespace ZV.UI;

public class HallOfHeroSlot : Behaviour
{
    public static Action<_ID_Hero>? OnSelectHeroSlot { get; set; }
}

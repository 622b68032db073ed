/*
 * Behaviour that takes sorting and render queue offsets for an optional target Element.
 */
namespace ZV;

public class RenderQueueModifier : Behaviour
{
    public Element? m_target;

    public void SetOffset(int sortingOrderOffset, int renderQueueOffset) => NotBuilt.Call();
}

/*
 * Gives heroes their own MeshRender type without adding any behaviour.
 */
namespace ZV;

public class HeroRender : MeshRender { }

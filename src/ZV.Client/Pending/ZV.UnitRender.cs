/*
 * Gives units their own render type while adding nothing to MeshRender.
 */
namespace ZV;

public class UnitRender : MeshRender;

/*
 * Collects the boss materials of its object and its children once, on start, then writes the
 * object's Y position into them whenever it differs from the last one written.
 */
namespace ZV;

/// <summary>Tells a boss's materials how high it stands.</summary>
public sealed class BossShaderUpdater : Behaviour
{
    private static readonly PropertyId _ObjectHeight = nameof(_ObjectHeight);

    private List<Material> m_bosMaterials = [];
    /// <summary>
    /// Differs from any ordinary height, so the first update writes even for an object at 0.
    /// </summary>
    private float m_oldHeight = -10000;

    protected override void OnStart() =>
        m_bosMaterials = [
            .. GetComponentsInChildren<Renderer>()
                .Where(renderer => renderer.Materials.Any(IsBoss))
                .SelectMany(renderer => renderer.OwnMaterials)
                .Where(IsBoss),
        ];

    protected override void OnUpdate()
    {
        if (Transform.Position.Y == m_oldHeight)
            return;

        m_oldHeight = Transform.Position.Y;
        m_bosMaterials.SetFloat(_ObjectHeight, m_oldHeight);
    }

    private static bool IsBoss(Material material) => material.Shader.Name == MeshRender.BossShaderName;
}

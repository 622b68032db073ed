/*
 * Puts stock cubes on unit and hero renders and checks which meshes show and with which shader
 * values. Bind sets a render up in the order it needs, switches distance detail off and hooks
 * Update to each frame, so running the host is enough to move fades and effects on. The two table
 * rows passed to the base class supply the helmet and costume whose ids the parts test wears.
 */
using static ZV.MeshRender;

namespace ZV.Tests;

/// <summary>The parts, fades and material effects of models.</summary>
public sealed class UnitRenderTests()
    : ClientTest(
        "Item: [{ ID: Visor 7001, HideFace: 1, SubCategory: IC_Sub_Head }]\nCostumeInfo: [{ ID: Scarf 7002, HideNeck: 1 }]"
    )
{
    private const string Box = "<MeshRenderer mesh='Stock/Cube' material='Unit'/>";

    [Fact]
    public void AUnitFadesInNearbyLosesDetailAndFadesOutFarAway()
    {
        var (render, mesh) = Bind<UnitRender>();
        new SceneObject { Tag = Camera.MainTag }.AddComponent<Camera>();
        render.EnableDistanceLod(true);
        Assert.False(mesh.Enabled);

        // The stipple shader belongs to a fade: it is still running 0.6 seconds after the mesh
        // appears at 5, and over once the next run ends at 19.9. At exactly 20 it is back, with
        // the state still Show.
        Assert.Equal((eRenderState.Show, "Zivrandel/ZvDiffuseStipple"), At(5));
        Assert.Equal((eRenderState.Show, "Unit"), At(19.9f));
        Assert.Equal((eRenderState.Show, "Zivrandel/ZvDiffuseStipple"), At(20));
        // Tuple parts are evaluated from left to right, so mesh.Enabled is read after At has moved
        // the mesh and run the host.
        Assert.Equal((eRenderState.Hidden, false), (At(35).State, mesh.Enabled));
        StartCutScene();
        // During a cut scene distance no longer hides the unit: 90 is far past the 35 that hid it
        // above.
        Assert.Equal(eRenderState.Show, At(90).State);

        (eRenderState State, string Shader) At(float distance)
        {
            mesh.Transform.Position = Vector3.Forward * distance;
            Host.Run(0.6f);
            return (render.m_renderState, mesh.Material!.Shader.Name);
        }
    }

    [Fact]
    public void AHitFadesAndDoesNotStopADissolve()
    {
        var (render, mesh) = Bind<UnitRender>();
        render.StartMaterialFx(eMaterialEffectType.Hit, 0, null);
        Assert.Equal(Config.HitBrightingValue, mesh.Material!.GetFloat("_HitIntensity"));
        Host.Run(0.5f);
        Assert.Equal(0, mesh.Material.GetFloat("_HitIntensity"));

        render.StartMaterialFx(eMaterialEffectType.Dissolve, 0.2f, null);
        Host.Run(0.4f);
        render.StartMaterialFx(eMaterialEffectType.Hit, 0, null);
        Host.Run(0.6f);

        // The dissolve ran for 0.4 and then 0.6 seconds; less the 0.2 it was started with, that
        // gives 0.8. Had the hit stopped or restarted it, the value would be lower.
        Assert.Equal(0.8f, mesh.Material.GetFloat("_ClipAmount"), 0.05f);
    }

    [Fact]
    public void HelmetsAndCostumesHideWhatTheyCoverUntilTheyComeOff()
    {
        var (render, _) = Bind<HeroRender>();
        var (face, neck, boots) = (Wear(eMeshType.Face), Wear(eMeshType.Neck), Wear(eMeshType.Boots));
        var helmet = Wear(eMeshType.Head, 7001);
        // The order is face, neck, boots, helmet. Helmet 7001 has HideFace, so only the face is
        // hidden.
        Assert.Equal([false, true, true, true], Shown());

        Wear(eMeshType.Chest, 7002);
        // Boots put on while the costume is worn must start hidden too. Shown reads the reassigned
        // variable, so it checks the new pair.
        boots = Wear(eMeshType.Boots);
        // The costume hides the helmet along with neck and boots, and a hidden helmet no longer
        // covers the face.
        Assert.Equal([true, false, false, false], Shown());

        // A chest part with id 0 takes the costume off; the helmet returns and hides the face
        // again.
        Wear(eMeshType.Chest);
        Assert.Equal([false, true, true, true], Shown());

        IEnumerable<bool> Shown() => new[] { face, neck, boots, helmet }.Select(part => part.ActiveSelf);

        SceneObject Wear(eMeshType type, int id = 0)
        {
            var part = Markup.Parse(Box).Instantiate();
            render.ChangeParts(type, part, id);
            return part;
        }
    }

    [Fact]
    public void AReplacedWeaponOfSeveralMeshesHidesWithItsHero()
    {
        var (render, _) = Bind<HeroRender>();
        var template = Markup.Parse($"<Node><Node>{Box}</Node><Node>{Box}</Node></Node>");
        var weapon = template.Instantiate();
        render.ChangeWeapon(Hero.WeaponHandType.Right, template.Instantiate(), 0);
        render.ChangeWeapon(Hero.WeaponHandType.Right, weapon, 0);

        render.ShowMesh(false, instantly: false);

        // No host step lies between, so hiding must reach both nested meshes of the second weapon
        // at once, even though instantly is false.
        Assert.Equal([false, false], weapon.GetComponentsInChildren<Renderer>().Select(mesh => mesh.Enabled));
    }

    [Fact]
    public void LoadingTicketsRunOutAndComeBack()
    {
        var manager = new UnitRenderManager();
        var ticket = manager.requestTicket();
        // Twenty attempts are more than the limit, so the number that succeed is the limit itself.
        // A gold ticket is still granted afterwards.
        Assert.Equal(
            Config.HeroMaxLoadingTicketCount,
            Enumerable.Range(0, 20).Count(_ => ticket.TryLoadingTicketing())
        );
        Assert.True(manager.requestGoldTicket().TryLoadingTicketing());

        manager.update(60);

        // One update with 60 gives back a single loading ticket: the first attempt succeeds and
        // the second fails.
        Assert.Equal((true, false), (ticket.TryLoadingTicketing(), ticket.TryLoadingTicketing()));
    }

    private (T Render, Renderer Mesh) Bind<T>()
        where T : MeshRender, new()
    {
        var (render, model) = (new T(), Markup.Parse(Box).Instantiate());
        render.InitManager();
        render.InitMeshData(model, null, true, null);
        render.EnableDistanceLod(false);
        EachFrame(render.Update);
        return (render, model.GetComponent<Renderer>()!);
    }
}

/*
 * Hands the model's colour, centre and scaled strengths to a given material and draws nothing
 * itself; an intensity of 0.32 is sent as 0.96.
 */
namespace ZV;

/// <summary>Has the last pass darken the corners.</summary>
public sealed class ZvVignetteComponent : ZvPostFxComponent
{
    protected override VignetteModel Model => m_context.m_data._vignette;

    public void UpdateMaterialShaderParameters(Material v_mat)
    {
        v_mat.SetColor("_Vignette_Color", Model.color);
        v_mat.SetVector(
            "_Vignette_Settings",
            new(Model.intensity * 3, Model.smoothness * 5, Model.center.X, Model.center.Y)
        );
    }
}

/*
 * Checks that pictures and models load correctly and that damaged media files give a logged error
 * and a usable placeholder. The model test feeds the loader a one-triangle glTF document, whose
 * JSON is the Imp constant and whose binary buffer comes from ImpData. The two must agree byte for
 * byte: changing an array means changing the offsets, lengths and counts in the JSON.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace ZV.Engine.Tests;

public sealed class MediaFileTests : EngineTest
{
    /// <summary>
    /// The views follow one another without gaps: 36 + 36 + 36 + 48 + 64 + 12 = 232 bytes. There
    /// are no normals in the data, so the loader has to work them out from the triangle.
    /// </summary>
    private const string Imp = """
        {
          "asset": { "version": "2.0" },
          "scenes": [{ "nodes": [0, 1] }],
          "nodes": [{ "name": "Root", "translation": [2, 0, 0] }, { "name": "body", "mesh": 0, "skin": 0 }],
          "skins": [{ "joints": [0], "inverseBindMatrices": 4 }],
          "materials": [{ "extras": { "material": "Zivrandel/player_skin" } }],
          "meshes": [{
            "name": "body",
            "extras": { "targetNames": ["Smile"] },
            "primitives": [{
              "attributes": { "POSITION": 0, "COLOR_0": 1, "WEIGHTS_0": 3, "JOINTS_0": 5 },
              "targets": [{ "POSITION": 2 }],
              "material": 0
            }]
          }],
          "accessors": [
            { "bufferView": 0, "componentType": 5126, "count": 3, "type": "VEC3", "min": [0, 0, 0], "max": [1, 1, 0] },
            { "bufferView": 1, "componentType": 5126, "count": 3, "type": "VEC3" },
            { "bufferView": 2, "componentType": 5126, "count": 3, "type": "VEC3", "min": [0, 0, 0], "max": [1, 0, 0] },
            { "bufferView": 3, "componentType": 5126, "count": 3, "type": "VEC4" },
            { "bufferView": 4, "componentType": 5126, "count": 1, "type": "MAT4" },
            { "bufferView": 5, "componentType": 5121, "count": 3, "type": "VEC4" }
          ],
          "bufferViews": [
            { "buffer": 0, "byteLength": 36 },
            { "buffer": 0, "byteOffset": 36, "byteLength": 36 },
            { "buffer": 0, "byteOffset": 72, "byteLength": 36 },
            { "buffer": 0, "byteOffset": 108, "byteLength": 48 },
            { "buffer": 0, "byteOffset": 156, "byteLength": 64 },
            { "buffer": 0, "byteOffset": 220, "byteLength": 12 }
          ],
          "buffers": [{ "uri": "Imp.bin", "byteLength": 232 }]
        }
        """;

    /// <summary>
    /// The type check is exact and the log must name the full path with its extension. The material
    /// case fails on a misspelt property, not on unreadable text.
    /// </summary>
    [Theory]
    [InlineData("png", "nonsense", typeof(PixelTexture))]
    [InlineData("glb", "nonsense", typeof(Template))]
    [InlineData("wav", "RIFF....WAVE", typeof(AudioClip))]
    [InlineData("ogg", "OggS and nothing more", typeof(AudioClip))]
    [InlineData("material", "Lit; _Colour = #FFFFFF", typeof(Material))]
    public void ADamagedFileIsLoggedByPathAndGivesAPlaceholder(string extension, string text, Type type)
    {
        Resources.Add(FileOf($"Things/Broken.{extension}", text));
        Assert.IsType(type, Resources.Load("Things/Broken"));
        TakeError($"Things/Broken.{extension}");
    }

    [Fact]
    public void APictureComesBackFromItsFileUnchanged()
    {
        // Unequal sides and a single off-centre pixel would reveal swapped axes or a flipped
        // image, and the half-transparent colour any change made through alpha.
        var picture = new PixelTexture(2, 3);
        picture.SetPixel(1, 0, new Color32(200, 100, 50, 128));
        Assert.Equal(picture.Pixels, PixelTexture.Decode(picture.EncodePng()).Pixels);
    }

    [Fact]
    public void AModelKeepsItsFacingColoursSkinAndShapes()
    {
        // The JSON names its buffer as Imp.bin, which is looked up beside the model file.
        Resources.Add(new AssetFile("Models/Imp.bin", ImpData));
        Resources.Add(FileOf("Models/Imp.gltf", Imp));
        var imp = Resources.Load<Template>("Models/Imp")!.Instantiate();

        var body = imp.GetComponentInChildren<SkinnedMeshRenderer>()!;
        var mesh = body.Mesh!;
        Assert.Equal(("body", "body", "Zivrandel/player_skin"), (body.Name, mesh.Name, body.Material!.Shader.Name));
        // Loading mirrors the x axis, as the shape offset and the bone position below show, yet
        // the triangle must still face forward.
        Assert.All(mesh.Normals, normal => Assert.Equal(Vector3.Forward, normal));
        // File colours are linear and stored ones are sRGB, so 0.5 becomes 188 rather than 128.
        Assert.Equal(new Color32(255, 188, 0), mesh.Colors[0]);
        Assert.Equal(Vector3.Left, mesh.BlendShapes[mesh.FindBlendShape("Smile")].Offsets[0]);

        var bone = imp.Transform.FindInTree("Root")!;
        Assert.Same(bone, Assert.Single(body.Bones));
        Assert.Equal(new Vector3(-2, 0, 0), bone.LocalPosition);
        // At rest the inverse bind matrix cancels the bone's own offset of 2, so the skinned
        // bounds equal those of the mesh.
        Assert.Equal(mesh.Bounds, body.Bounds);
        bone.Position += Vector3.Up * 5;
        // Every vertex hangs fully on this bone, so raising it by 5 moves the centre from (-0.5,
        // 0.5, 0) to (-0.5, 5.5, 0).
        Assert.Equal(new Vector3(-0.5f, 5.5f, 0), body.Bounds.Center);
    }

    private static byte[] ImpData()
    {
        float[] positions = [0, 0, 0, 1, 0, 0, 0, 1, 0];
        float[] colors = [1, 0.5f, 0, 1, 0.5f, 0, 1, 0.5f, 0];
        float[] offsets = [1, 0, 0, 0, 0, 0, 0, 0, 0];
        float[] weights = [1, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0, 0];
        // Matrices are stored column by column, which puts the x translation of -2 in the
        // thirteenth place.
        float[] bindPose = [1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, -2, 0, 0, 1];
        float[] all = [.. positions, .. colors, .. offsets, .. weights, .. bindPose];
        // The twelve zero bytes are the joint indices, four for each of three vertices, all
        // pointing to the first joint.
        return [.. MemoryMarshal.AsBytes(all.AsSpan()), .. new byte[12]];
    }
}

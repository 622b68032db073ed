namespace ZV;

// Grafting body pieces onto the base skeleton, one a frame. What they replace goes when the last of them is on.
public sealed partial class Hero
{
    private readonly Dictionary<ElementType, SceneObject?> _new_born_elements = [];

    /// <summary>
    /// Kept, so that a window that shows the hero copies its pieces too, and need not read their files again.
    /// </summary>
    private readonly Dictionary<Enum, Template?> _wornTemplates = [];

    private readonly Dictionary<string, List<SceneObject>> _extended_bones = [];
    private readonly List<SceneObject> _removed_elements = [];
    private readonly List<SceneObject> _reserved_remove_extended_bones = [];

    private static void DestroyAll(List<SceneObject> objects)
    {
        objects.ForEach(Lifetime.DestroyNow);
        objects.Clear();
    }

    /// <summary>A copy of the piece's mesh that moves with the model's bones of the same names.</summary>
    private static SceneObject Rebind(
        SkinnedMeshRenderer piece,
        Transform skeleton,
        SkinnedMeshRenderer replaced,
        SceneObject model
    )
    {
        Dictionary<string, Transform> bones = [];
        foreach (
            var bone in skeleton.SceneObject.GetComponentsInChildren<Transform>(
                includeInactive: !model.ActiveInHierarchy
            )
        )
            bones.TryAdd(bone.Name, bone);

        var newborn = new SceneObject(replaced.Name, model.Transform) { Layer = model.Layer };
        newborn.SetActive(false);
        var mesh = newborn.AddComponent<SkinnedMeshRenderer>();
        mesh.Mesh = piece.Mesh;
        mesh.UpdateWhenOffscreen = true;
        mesh.Materials = piece.OwnMaterials;
        mesh.RootBone = replaced.RootBone;

        // The vertices name their bones by position, so a bone without a match still keeps its slot.
        mesh.Bones = [.. piece.Bones.Select(bone => bone == null ? null : bones.GetValueOrDefault(bone.Name))];
        return newborn;
    }

    private void StepElements(SceneObject model)
    {
        if (_element_loaders.Count == 0)
            return;

        foreach (var (element, loader) in _element_loaders)
        {
            if (!loader.isLoadCompleted())
            {
                loader.StartLoading();
                continue;
            }

            PutOn(element, loader, model);
            DestroyLoader(_element_loaders, element);
            break;
        }

        if (_element_loaders.Count == 0)
            FinishDressingPass();
    }

    private void PutOn(ElementType element, AssetLoader loader, SceneObject model)
    {
        if (
            loader.getSkinnedMeshRenderer() is not { Mesh: not null } piece
            || model.Transform.FindInTree(Constants.MODEL_BONE_ROOT_NAME) is not { } skeleton
        )
        {
            // The hero keeps the old piece. The entry ends the wait for the new one.
            if (loader.getAsset() is not null)
                Logger.error("The piece {0} cannot be put on {1}.", loader.GetTemplateName, getModelFileName());
            _new_born_elements.TryAdd(element, null);
            return;
        }

        ReleaseExtendedBones(piece.Name);
        GraftExtendedBones(piece, model);
        if (
            Array.Find(
                model.GetComponentsInChildren<SkinnedMeshRenderer>(includeInactive: true),
                mesh => mesh.Name == piece.Name
            )
            is not { } replaced
        )
            return;

        var newborn = Rebind(piece, skeleton, replaced, model);
        _new_born_elements.GetValueOrDefault(element).DestroyNow();
        _new_born_elements[element] = newborn;
        _wornTemplates[element] = loader.Template;
        _removed_elements.Add(replaced.SceneObject);
        _meshRender.ChangeParts(element, newborn, loader.ElementID);
        loader.Callback();
    }

    private void ReleaseExtendedBones(string pieceName)
    {
        if (!_extended_bones.Remove(pieceName, out var roots))
            return;

        // The old mesh needs them until the pass ends, but the new one must not find them.
        foreach (
            var bone in roots
                .Where(root => root != null)
                .SelectMany(root => root.GetComponentsInChildren<Transform>(includeInactive: true))
        )
            bone.Name = "";
        _reserved_remove_extended_bones.AddRange(roots);
    }

    /// <summary>Moves the bones that only this piece has, such as a cape's, over to the model.</summary>
    private void GraftExtendedBones(SkinnedMeshRenderer piece, SceneObject model)
    {
        List<SceneObject> roots = [];
        foreach (var bone in piece.Bones)
        {
            if (
                bone?.Parent is not { } parent
                || !bone.Name.Contains(Constants.AUTO_BONE_ROOT_PREFIX)
                || model.Transform.FindInTree(parent.Name) is not { } host
            )
                continue;

            bone.SetParent(host, keepWorldPose: false);
            roots.Add(bone.SceneObject);
            RestartSpringBonesUnder(bone.SceneObject);
        }

        _extended_bones[piece.Name] = roots;
    }

    private void FinishDressingPass()
    {
        var finished = _new_born_elements.Keys.ToArray();
        _new_born_elements.Clear();
        foreach (var element in finished)
            NotifyListeners(listener => listener.LoadDoneElementType(element));

        DestroyAll(_reserved_remove_extended_bones);
        _collectSpringBones();
        DestroyAll(_removed_elements);
    }
}

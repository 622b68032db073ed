namespace ZV.UI;

/// <summary>A live list of the cached textures, and how many users each has.</summary>
public sealed class DEV_TextureRefCountViewer() : Widget(UpdateType.Update)
{
    private UIReuseGrid _reuseGrid = null!;

    public void Refresh() =>
        _reuseGrid.SetItems(
            ResourceManager.Instance.TextureList.Select(
                (entry, i) =>
                    new TextureRefCountSlotCellData(entry.Key.ToLowerInvariant(), entry.Value.RefCount) { Index = i }
            )
        );

    public override void update(float elapsed_time)
    {
        if (ResourceManager.Instance is not { IsTextureRefCountChange: true } resources)
            return;

        resources.IsTextureRefCountChange = false;
        Refresh();
    }

    /// <summary>A texture and the number of its users.</summary>
    public sealed class TextureRefCountSlotCellData(string name, int users) : IReuseCellData
    {
        public string textureName => name;
        public int refCount => users;
    }
}

namespace ZV;

/// <summary>Moves a hero's lips while the lobby shows the face.</summary>
public sealed class LipSyncManager : SingletonMB<LipSyncManager>
{
    /// <summary>The first is the one that is played.</summary>
    public List<LipSyncClip> _list_lip_sync_data = [];

    private LipSyncPlayer _lip_sync => this.GetOrAddComponent<LipSyncPlayer>();

    public void StartTalk(SkinnedMeshRenderer? face_renderer)
    {
        this.GetOrAddComponent<BlendShapeDriver>().Target = face_renderer;
        if (_list_lip_sync_data is [var clip, ..])
            _lip_sync.Play(clip);
    }

    public void StopTalk() => _lip_sync.Stop();
}

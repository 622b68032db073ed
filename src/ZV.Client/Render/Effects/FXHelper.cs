/*
 * Plays one effect asset as a child of its own object, and is reused for many effects in turn. The
 * container calls _setFX to reset the state and attach the asset; callers then set parent, offset,
 * rotation or scale. While lent, update animates the scale and looks for remaining signs of life,
 * and lateUpdate applies the rotation. An effect ends through destroy or destroyImmediately, both
 * of which finish in ReturnToPool. After that, a kept reference may belong to another user, which
 * Loan reveals.
 */
namespace ZV;

/// <summary>
/// Carries one playing effect. It is lent out again once that has ended, so whoever ends it lets go of it.
/// </summary>
public sealed partial class FXHelper() : ManagedBehaviour(UpdateType.Update | UpdateType.LateUpdate)
{
    private const float AliveCheckInterval = 0.5f;

    /// <summary>
    /// Cleared by stop while the helper is still lent: scale animation and held rotation cease, but
    /// the alive check goes on.
    /// </summary>
    private bool _activated;
    /// <summary>
    /// True while idle, so ending a helper that is not lent does nothing.
    /// </summary>
    private bool _destroyed = true;
    private bool _late_updated;
    private Ticker _sinceAliveCheck;

    /// <summary>The world rotation that it is held at.</summary>
    private Quaternion? _heldRotation;
    private bool _keep_rotation;
    private Transform? _charTrans;
    private (float From, float To, float Time)? _animate_scale;
    private float _elapsed_time;

    public SceneObject? fx_asset
    {
        get => field.OrNull();
        private set;
    }

    /// <summary>Counts the effects that it has carried.</summary>
    public int Loan { get; private set; }

    public SceneObject? GetFXAsset() => fx_asset;

    public bool isDestroyed() => _destroyed;

    /// <summary>Puts it at the parent's origin, or at the world's.</summary>
    public void setParent(SceneObject? parent)
    {
        Transform.SetParent(parent.OrNull()?.Transform, keepWorldPose: false);
        Transform.ResetLocalPose();
        // A helper with a parent shares the fate of that parent's scene; an unattached one has to
        // outlive scene changes to stay usable in the pool.
        SceneObject.SurvivesSceneChange = parent == null;
    }

    /// <summary>
    /// Moves the asset within the helper, whereas setPosition moves the helper itself, so the two
    /// add up.
    /// </summary>
    public void setOffset(Vector3 offset) => fx_asset?.Transform.LocalPosition = offset;

    public void setWorldOffset(Vector3 offset) => fx_asset?.Transform.Position += offset;

    public void setPosition(Vector3 pos) => Transform.Position = pos;

    /// <summary>
    /// Turns the asset below the helper, so it adds to the rotation that lateUpdate gives the
    /// helper.
    /// </summary>
    public void setRotation(Quaternion rotation) => fx_asset?.Transform.LocalRotation = rotation;

    public void setWorldRotation(Quaternion rotation) => fx_asset?.Transform.Rotation = rotation;

    public void setDirection(Vector3 direction)
    {
        // Once keepRotation has been called, directions are ignored until the next effect is set.
        if (!_keep_rotation)
            _heldRotation = Quaternion.FromTo(Vector3.Forward, direction);
    }

    public void setCharDirection(Transform? charTrans) => _charTrans = charTrans;

    public void keepRotation() => (_keep_rotation, _heldRotation) = (true, Quaternion.Identity);

    public void setScale(float scale) => Transform.LocalScale = new Vector3(scale);

    /// <summary>Effects are shown at the size they were made, whatever the size of their unit.</summary>
    public void SetScale(float scaleFx) { }

    public void animateScale(float from, float to, float time)
    {
        setScale(from);
        (_animate_scale, _elapsed_time) = ((from, to, time), 0);
    }

    public void SetSpeed(float speed)
    {
        foreach (var system in GetComponentsInChildren<ParticleSystem>())
            system.SimulationSpeed = speed;
        fx_asset?.GetComponent<FXAsset_AutoDeactivator>()?.CalcDuration();
    }

    public void pause() => SetEmitting(false);

    public void resume() => SetEmitting(true);

    public void forceActivate()
    {
        // Runs at the latest in the first lateUpdate of a loan. The flag prevents a repeat, so an
        // asset that is switched off later stays off.
        fx_asset?.SetActive(true);
        _late_updated = true;
    }

    public void ClearAllPaticles()
    {
        Array.ForEach(GetComponentsInChildren<ParticleSystem>(), system => system.Clear(withChildren: false));
        Array.ForEach(GetComponentsInChildren<TrailRenderer>(), trail => trail.Clear());
    }

    /// <summary>Ends the emission. The helper goes back once the last particle has died.</summary>
    public void stop()
    {
        _stop(immediately: false);
        _activated = false;
    }

    /// <summary>Ends the effect. Its particles play out where they are, unless it is to end immediately.</summary>
    public void destroy(bool immediately)
    {
        if (_destroyed || IsDestroyed)
            return;

        _stop(immediately);
        // Detached before the helper is deactivated, because its remaining particles would
        // otherwise vanish with it.
        fx_asset?.Transform.SetParent(null);
        ReturnToPool();
    }

    public void destroyImmediately()
    {
        if (_destroyed || IsDestroyed)
            return;

        // Off the helper at once, which may be lent out again in this frame.
        fx_asset?.SetActive(false);
        fx_asset?.Transform.SetParent(null);
        fx_asset.Destroy();
        ReturnToPool();
    }

    public void destroyedParent() => destroy(immediately: false);

    public override void update(float elapsed_time)
    {
        if (_destroyed)
            return;

        if (_activated && _animate_scale is var (from, to, time))
        {
            _elapsed_time += Time.Delta;
            // Going from 1 to 3 in 2 seconds gives 1.5 after half a second. A time of zero is over
            // at once, so the division is not reached.
            var isOver = _elapsed_time >= time;
            setScale(isOver ? to : float.Lerp(from, to, _elapsed_time / time));
            if (isOver)
                _animate_scale = null;
        }

        // A mesh renderer keeps the effect alive without limit, as does a playing particle system.
        // A helper lent without an asset has neither and so returns at its first check.
        if (
            _sinceAliveCheck.Ticks(Time.Delta, AliveCheckInterval)
            && GetComponentInChildren<MeshRenderer>() is null
            && !HasPlayingParticles()
        )
            destroy(immediately: false);
    }

    /// <summary>
    /// Turned after the animation, so that the bone it hangs on cannot turn it back before it is drawn.
    /// </summary>
    public override void lateUpdate(float elapsed_time)
    {
        if (!_late_updated)
            forceActivate();

        // A followed transform wins over a held rotation, and still applies after stop.
        if (_charTrans != null)
            Transform.Rotation = _charTrans.Rotation;
        else if (_activated && _heldRotation is { } rotation)
            Transform.Rotation = rotation;
    }

    internal void _setFX(SceneObject? asset)
    {
        // Makes handles from earlier loans go stale: a HeldFX that noted 3 finds 4 here and
        // reports nothing playing.
        Loan++;
        (_activated, _destroyed, _late_updated, _sinceAliveCheck) = (true, false, false, default);
        (_heldRotation, _keep_rotation, _charTrans, _animate_scale) = (null, false, null, null);
        // An empty helper is still activated and counted as lent, so that its alive check can
        // return it.
        fx_asset = asset;
        SceneObject.SetActive(true);
        if (asset is null)
            return;

        asset.Transform.SetParent(Transform, keepWorldPose: false);
        asset.Transform.ResetLocalPose();
        asset.SetActive(true);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // Otherwise the container would keep a destroyed helper in its list of lent ones.
        FXContainer.Instance?.RemoveUsingHelper(this);
    }

    private bool HasPlayingParticles()
    {
        // The list is rented for this call only and goes back on return, so nothing may hold on to
        // it.
        using var systems = Scratch<ParticleSystem>.Rent();
        SceneObject.GetComponentsInChildren(systems.Items);
        return systems.Items.Exists(static system => system.IsPlaying);
    }

    private void SetEmitting(bool on) =>
        Array.ForEach(GetComponentsInChildren<ParticleSystem>(), system => system.Emits = on);

    private void _stop(bool immediately)
    {
        if (fx_asset is not { } asset)
            return;

        // Visits inactive systems too and stops each one by itself, hence no recursion into
        // children. PlayOnActivate is cleared so that a later activation doesn't start them again.
        foreach (var system in asset.GetComponentsInChildren<ParticleSystem>(includeInactive: true))
        {
            system.Stop(withChildren: false);
            system.PlayOnActivate = false;
            if (immediately)
                system.Clear(withChildren: false);
        }
        // Meshes must go as well: after stop, one that remained would satisfy the alive check and
        // keep the helper from returning.
        foreach (var mesh in asset.GetComponentsInChildren<MeshRenderer>(includeInactive: true))
        {
            if (immediately)
                mesh.DestroyNow();
            else
                mesh.Destroy();
        }
    }

    /// <summary>
    /// The destroyed flag must be set before the container is told, since retriveHelper calls
    /// destroy on this helper again and the flag ends that call. Clearing the asset keeps late
    /// calls through old references from touching it, and leaving the parent keeps the pooled
    /// helper from being destroyed along with it.
    /// </summary>
    private void ReturnToPool()
    {
        (_destroyed, _activated, _charTrans, fx_asset) = (true, false, null, null);
        SceneObject.SetActive(false);
        setParent(null);
        FXContainer.Instance?.retriveHelper(this);
    }
}

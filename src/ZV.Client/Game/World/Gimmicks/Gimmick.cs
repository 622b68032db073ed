/*
 * Keeps a map object's state and shows or hides its effect and model to match. OnCreate must have
 * stored the name before Register reads the row and index, lets the kind build its parts in
 * OnRegister and joins GimmickManager, which then calls update. A use leads to Respawning, from
 * which update returns to Active by the timer; deactivate leads to Inactive, which lasts until
 * another call. The row's SpawnType decides what happens to the model on the way.
 */
using System.Globalization;

namespace ZV;

/// <summary>
/// An object of a map that the hero can use. It is named "@index_text": the server knows it by that index.
/// </summary>
public abstract class Gimmick : Behaviour
{
    public SceneObject? visual;
    public int respawnIntervalSec = 10;
    public _ID_Gimmick gimmickID;

    /// <summary>The model, for the kinds that don't take it from their row.</summary>
    public string resourceName = "";

    protected SceneObject? _baseObj;
    protected SceneObject? _baseFx;
    protected Data_Gimmick _zparam = new();

    /// <summary>
    /// Not touched by Respawning: a used gimmick still counts as activated while GetState gives
    /// Respawning.
    /// </summary>
    private bool _activated = true;
    private string _gimmickName = "";
    private State _state;
    private int _gimmickIndex;
    private float _respawnTimer;
    private float _reserved_inactive_timer;

    public enum State
    {
        Active,
        Inactive,
        Respawning,
    }

    public enum SpawnType
    {
        EffectOnly,
        EffectWithObject,

        /// <summary>Using it puts the model there, until it can be used again.</summary>
        Installation,
    }

    public int RespawnInterval => respawnIntervalSec;
    public _ID_Gimmick GimmickID => gimmickID;
    public SceneObject? Visual => visual;
    public string ResourceName => resourceName;

    private SpawnType Spawning => (SpawnType)_zparam.SpawnType;

    /// <summary>
    /// Reads the row, builds the kind's looks and joins the map's gimmicks. Without a row it stays out.
    /// </summary>
    public void Register()
    {
        if (Design.GetData_Gimmick(gimmickID) is not { } row)
        {
            Logger.error("Gimmick {0} has no row {1}", _gimmickName, gimmickID);
            return;
        }

        _zparam = row;
        ReadIndex();
        // Comes after the row and the index, which a kind may use, and before AddGimmick, so that
        // the manager doesn't tick a half-built gimmick.
        OnRegister();
        GimmickManager.Instance.AddGimmick(this);
    }

    public virtual void update(float elapsed_time)
    {
        // The model's timer runs only while Inactive. If an Installation with an interval of 10 is
        // used and deactivated 4 seconds later, the model stays for another 10 seconds, not 6.
        if (_state == State.Inactive && _reserved_inactive_timer > 0 && (_reserved_inactive_timer -= elapsed_time) <= 0)
        {
            Show(_baseObj, false);
        }
        else if (_state == State.Respawning && (_respawnTimer -= elapsed_time) <= 0)
        {
            (_state, _respawnTimer) = (State.Active, 0);
            // The state has to change first, since activate does nothing while Respawning.
            activate();
        }
    }

    /// <summary>
    /// Ignored during the wait after a use, unless deactivate is called first. An EffectWithObject
    /// shows its model here, an Installation hides it, and EffectOnly leaves it alone.
    /// </summary>
    public virtual void activate()
    {
        if (_state == State.Respawning)
            return;

        (_activated, _state) = (true, State.Active);
        Show(_baseFx, true);
        if (Spawning is SpawnType.EffectWithObject or SpawnType.Installation)
            Show(_baseObj, Spawning == SpawnType.EffectWithObject);
    }

    /// <summary>
    /// Clears the respawn timer, so the gimmick doesn't come back by itself. An Installation's
    /// model is left to the timer in update.
    /// </summary>
    public virtual void deactivate()
    {
        (_activated, _state, _respawnTimer) = (false, State.Inactive, 0);
        _Disable();
    }

    /// <summary>The gimmick has been used, and comes back by itself.</summary>
    public void Respawning()
    {
        if (Spawning == SpawnType.Installation && _baseObj != null)
        {
            Show(_baseObj, true);
            _reserved_inactive_timer = respawnIntervalSec;
        }

        (_state, _respawnTimer) = (State.Respawning, respawnIntervalSec);
        _Disable();
    }

    public bool isActivated() => _activated;

    public bool IsSameGimmick(int gimmickIdx, int gimmickZParamId) =>
        _gimmickIndex == gimmickIdx && _zparam.ID == gimmickZParamId;

    /// <summary>
    /// The argument's type picks the overload: a byte is compared with GimmickType, an int with the
    /// row's ID.
    /// </summary>
    public bool IsSameGimmick(int gimmickIdx, byte gimmickType) =>
        _gimmickIndex == gimmickIdx && _zparam.GimmickType == gimmickType;

    public bool IsSameGimmick(Gimmick? gimmick) =>
        gimmick is not null && IsSameGimmick(gimmick._gimmickIndex, gimmick._zparam.ID);

    public State GetState() => _state;

    public GimmickType GetGimmickType() => (GimmickType)_zparam.GimmickType;

    public int GetGimmickZParamID() => _zparam.ID;

    public int GetGimmickIdx() => _gimmickIndex;

    public float GetInteractionRadius() => _zparam.InteractionRadius.Unscaled();

    public float GetInteractionStopRadius() => _zparam.InteractionStopRadius.Unscaled();

    public string GetGimmickName() => _gimmickName;

    public Data_Gimmick GetZPramData() => _zparam;

    public Transform getTransform() => Transform;

    public Vector3 getPosition() => Transform.Position;

    public Vector3 getPosition2D() => Transform.Position.Flat;

    protected static void Show(SceneObject? part, bool shown) => part.OrNull()?.SetActive(shown);

    protected abstract void OnRegister();

    protected override void OnCreate()
    {
        DesignMarker.Remove(ref visual, this, nameof(Gimmick));
        _gimmickName = Name;
    }

    protected SceneObject? AddEffect(string name, bool shown = false) => AddPart("Fx/Prefabs/EventFX", name, shown);

    protected SceneObject? AddModel(string name, bool shown = false) =>
        AddPart("Maps/Gimmick/Quest/Prefab", name, shown);

    /// <summary>
    /// A quest's gimmick: its own model if its row allows one, and an upright effect. It waits for its quest.
    /// </summary>
    protected void BuildForQuest(bool modelShown)
    {
        // True for an empty list too. The cleared name makes AddModel return null, so there is no
        // model to show.
        if (_zparam.PrefabNames.All(string.IsNullOrEmpty))
            resourceName = "";

        _baseObj = AddModel(resourceName, modelShown);
        _baseFx = AddEffect(_zparam.FxName);
        _baseFx?.Transform.Rotation = Quaternion.Identity;
        // Hides the model of an EffectWithObject again, even when modelShown is true.
        deactivate();
    }

    private SceneObject? AddPart(string folder, string name, bool shown)
    {
        var part = string.IsNullOrEmpty(name) ? null : ResourceManager.Instance.Load<SceneObject>(folder, name);
        part?.Transform.SetParent(Transform, false);
        part?.Transform.ResetLocalPose();
        Show(part, shown);
        return part;
    }

    private void ReadIndex()
    {
        var prefix = _gimmickName.Split('_')[0];
        if (!prefix.Contains('@'))
            return;

        if (!int.TryParse(prefix.AsSpan(1), CultureInfo.InvariantCulture, out _gimmickIndex) || _gimmickIndex == 0)
            Logger.error("기믹 Index 가 0이다.");
    }

    private void _Disable()
    {
        // A row can hold a number outside the enum. The parts are then left as they are, though
        // the caller has already changed the state.
        if (!Enum.IsDefined(Spawning))
        {
            Logger.error("알수 없는 기믹 타입");
            return;
        }

        Show(_baseFx, false);
        if (Spawning == SpawnType.EffectWithObject)
            Show(_baseObj, false);
    }
}

/*
 * Takes a coin through three phases, chosen anew at each Step: it tumbles until IsResting, waits,
 * then chases its hero. A set _chase marks the last phase, so CreateDropObject has to clear it,
 * and the wait timer, on a reused coin. Every way out of the chase ends in DeleteDropObject, which
 * lets the pool have the coin back.
 */
namespace ZV;

/// <summary>A coin: it spins through the air, bounces, lies for a moment and flies into its hero.</summary>
public sealed class DropObject_Currency : DropObject_Thrown
{
    private const float LyingPitch = -90;

    private static readonly string[] _sounds =
    [
        Constants.DROPOBJECT_CURRENCY_GETSOUND_1,
        Constants.DROPOBJECT_CURRENCY_GETSOUND_2,
        Constants.DROPOBJECT_CURRENCY_GETSOUND_3,
    ];

    public Curve _chaseSpeedCurve = Curve.Constant(1);
    /// <summary>
    /// Seconds the chase lasts at a constant speed of 1; the offset below adds or takes off a
    /// random amount up to its own size.
    /// </summary>
    public float _chaseSpeedCurveTime = 1;
    public float _chaseSpeedCurveTimeOffset;
    public Transform _model = null!;

    private HeroChase? _chase;

    /// <summary>Degrees a frame.</summary>
    private Vector3 _randomSpin;
    private float _waitTimer;
    private bool _isFirstCurrency;

    public void CreateDropObject(
        Vector3 startPos,
        Vector3 controlPoint,
        Vector3 endPos,
        int targetHeroIdx,
        bool isFirstCurrency,
        Action? finishcallback
    )
    {
        _init(startPos, targetHeroIdx, 0, finishcallback);
        Throw(new(startPos, controlPoint, endPos));
        (_chase, _waitTimer, _isFirstCurrency) = (null, 0, isFirstCurrency);
        // Picked once per throw, so a coin keeps its own way of turning while the coins of a burst
        // differ.
        _randomSpin = new(Spin(), Spin(), Spin());

        static float Spin() => Rng.Range(Config.DropObjCoinRotateSpeedMin, Config.DropObjCoinRotateSpeedMax);
    }

    protected override void Step(float elapsed_time)
    {
        if (_chase is not null)
            FlyIn(_chase);
        else if (!IsResting)
            Tumble();
        else if ((_waitTimer += elapsed_time) > Config.DropObjGoldWaitTime)
            StartChase();
    }

    /// <summary>
    /// The new hop starts at the old one's end, so the coin does not jump. With a height factor of
    /// 0.5, a control point 3 above the start is followed by one 1.5 above.
    /// </summary>
    protected override void OnFirstLanding() =>
        _arc = _arc.Bounce(
            DropArc.Scatter(Config.DropObjGoldOffsetZXByBounce),
            Config.DropObjDistanceFactorByCoinBounce,
            Config.DropObjHeightFactorByCoinBounce
        );

    private void Tumble()
    {
        _model.Rotate(_randomSpin * (HasBounced ? Config.DropObjRotSpeedFactorByCoinBounce : 1));
        Fall(Config.DropObjSpeedFactorByCoinBounce);
        // Fall may have just ended the last hop. What follows then runs once, as Step no longer
        // calls Tumble for a resting coin.
        if (!IsResting)
            return;

        // Set outright, whatever angle the spin left. A random angle of 10 gives a pitch from -100
        // to -80, and a roll from -10 to 10.
        _model.LocalEulerAngles = new Vector3(LyingPitch, 0, 0) + DropArc.Scatter(Config.DropObjCoinWaitRandomAngle);
        if (_isFirstCurrency)
            _playDropObjectSound(_sounds.Random()!);
    }

    private void StartChase()
    {
        var (startOffset, endOffset) = HeroChase.RandomBends();
        _chase = HeroChase.Begin(TargetIdx, Transform.Position, startOffset, endOffset);
        // Restarts the clock, which still holds the time of the fall and the wait.
        StartFlight(_chaseSpeedCurveTime, _chaseSpeedCurveTimeOffset);
        // With no chase to follow, the coin goes without callback or effect.
        if (_chase is null)
            DeleteDropObject();
    }

    private void FlyIn(HeroChase chase)
    {
        _model.Rotate(_randomSpin);
        if (!chase.IsTargetGone)
        {
            // True means the coin is still on its way; false means it has arrived and the ending
            // below is due.
            if (chase.Advance(Transform, Progress(_chaseSpeedCurve)))
                return;

            _finish();
            FXHelper.startFX("FX_Item_Drop_GetGold", Transform.Position, eFxLodLevel.High, false);
        }
        DeleteDropObject();
    }
}

/*
 * Turns a drop list into timed throws from one pool for each kind of object. GenerateDropObject
 * expands the list into steps and throws one per interval. Coins chase the hero themselves, while
 * an item's callback launches a sphere, whose arrival calls the caller's callback and puts the
 * item away. Init must come first, since without pools Take gives null and nothing is thrown.
 * After that, lateUpdate moves the objects in flight and Update takes back those that are switched
 * off.
 */
using Shared;
using ZV.UI;

namespace ZV;

/// <summary>Shows what a monster dropped: it is thrown out, bounces, and flies into the hero who earned it.</summary>
public sealed class DropObjectManager
{
    /// <summary>
    /// The order must match PoolObjectType: Init casts each index to that enum, and Take uses the
    /// enum as an index into the pools.
    /// </summary>
    private static readonly string[] _templateNames =
    [
        Constants.DROPOBJECT_EQUIPMENT,
        Constants.DROPOBJECT_CURRENCY,
        Constants.DROPOBJECT_ETC,
        Constants.DROPOBJECT_SPHERE,
    ];
    private static int _dropObjectHandle;

    private DropObjectPool[] _pools = [];

    public enum PoolObjectType
    {
        Equipment,
        Currency,
        Etc,
        Sphere,
        End,
    }

    /// <summary>
    /// Each read uses up a number. Counting starts at 0, which keeps it apart from the -1 of an
    /// object not yet thrown.
    /// </summary>
    public static int GetHandle => _dropObjectHandle++;

    public void Init(Transform contentsRoot) =>
        _pools = [
            .. _templateNames.Select((name, kind) => new DropObjectPool((PoolObjectType)kind, name, contentsRoot)),
        ];

    /// <summary>Throws a drop list out of <paramref name="center"/>, one thing after the other.</summary>
    /// <param name="height">How far below the centre the ground is.</param>
    /// <param name="oneDropObj_FinishCallback">Called for each item that reaches the hero.</param>
    public void GenerateDropObject(
        int actor_unitIdx,
        int totalCount,
        int goldRepeatCount,
        Vector3 center,
        float offsetXZ,
        float height,
        List<DropItemData> drop_item_data_list,
        Action? oneDropObj_FinishCallback
    )
    {
        // The cut comes after gold is expanded, so its bursts count towards the total. An item,
        // gold with 3 bursts and another item make 5 steps; a totalCount of 4 drops the last item.
        var steps = new Queue<DropItemData>(StepsOf(drop_item_data_list, goldRepeatCount).Take(totalCount));
        // Each call dequeues one step, so the number of calls must not exceed the queue's count.
        if (steps.Count > 0)
            CoroutineDelegate.Instance.interval(Config.DropObjGoldRepeatInterval, steps.Count, immediate: true, Step);

        void Step()
        {
            var entry = steps.Dequeue();
            var currency = CurrencyOf(entry);
            // Other currencies use up their step, which leaves a pause, but throw nothing.
            if (currency is not (CurrencyType.Item or CurrencyType.Gold))
                return;

            var arc = DropArc.Throw(center, center + DropArc.Scatter(offsetXZ) + Vector3.Down * height);
            // A full entry is only reported; nothing flies and the callback is not called.
            if (entry.IsFull)
                ReportFull(actor_unitIdx, currency);
            else if (currency == CurrencyType.Gold)
                ThrowCoins(arc, actor_unitIdx);
            else
                ThrowItem(arc, actor_unitIdx, entry, oneDropObj_FinishCallback);
        }
    }

    public void Update(float elapsed_time)
    {
        foreach (var pool in _pools)
            pool.Update();
    }

    public void lateUpdate(float elapsed_time)
    {
        foreach (var pool in _pools)
            pool.LateUpdate(elapsed_time);
    }

    public void DeleteAllObjectByTargetHeroIdx(int dropHeroUnitIdx)
    {
        foreach (var pool in _pools)
            pool.DeleteByTargetHeroIdx(dropHeroUnitIdx);
    }

    public void DeleteObjectByHandle(int handle)
    {
        // One counter serves all pools, so the handle is looked up in each without knowing the
        // kind.
        foreach (var pool in _pools)
            pool.DeleteByHandle(handle);
    }

    public void Destroy()
    {
        foreach (var pool in _pools)
            pool.Destroy();
        // With no pools left, updates and deletions do nothing until Init runs again.
        _pools = [];
    }

    private static CurrencyType CurrencyOf(DropItemData entry) =>
        CurrencyContainer.ConvertToCurrencyType((CostType)entry.CostMainType, entry.CostSubType);

    /// <summary>Each entry takes one step, except gold, which comes in several bursts.</summary>
    private static IEnumerable<DropItemData> StepsOf(List<DropItemData> entries, int goldBursts)
    {
        foreach (var entry in entries)
        {
            var steps = 1;
            // Only the first gold entry gets the bursts, as goldBursts is 0 afterwards: with 3
            // bursts, two gold entries take 3 steps and 0. Full gold takes one step at most, so
            // its message is not repeated.
            if (CurrencyOf(entry) == CurrencyType.Gold)
                (steps, goldBursts) = (entry.IsFull ? Math.Min(goldBursts, 1) : goldBursts, 0);
            for (var i = 0; i < steps; i++)
                yield return entry;
        }
    }

    private static void ReportFull(int heroIdx, CurrencyType currency)
    {
        // Only the player's own unit gets the message, though other heroes' drops pass through
        // here too.
        if (heroIdx != Me.CurrentUnitIdx)
            return;

        if (currency == CurrencyType.Item)
            Prompts.Tell(T_SYSTEM_MESSAGE_FULLINVENTORY);
        else
            Prompts.Tell(T_SYSTEM_MESSAGE_FULLCURRENCY, T_COMMON_GOLD.Text());
    }

    private T? Take<T>(PoolObjectType kind)
        where T : DropObject => _pools.ElementAtOrDefault((int)kind)?.Take() as T;

    private void ThrowCoins(DropArc arc, int heroIdx)
    {
        var count = Rng.Range(Config.DropObjMinGoldNumber, Config.DropObjMaxGoldNumber + 1);
        // The coins share a start but vary in height and landing place. Only coin 0 is marked as
        // first, so a burst makes one landing sound.
        for (var i = 0; i < count; i++)
        {
            var control = arc.Control + Vector3.Up * DropArc.Spread(Config.DropObjGoldOffsetY);
            var end = arc.End + DropArc.Scatter(Config.DropObjGoldOffsetZX);
            Take<DropObject_Currency>(PoolObjectType.Currency)
                ?.CreateDropObject(arc.Start, control, end, heroIdx, i == 0, null);
        }
    }

    private void ThrowItem(DropArc arc, int heroIdx, DropItemData entry, Action? arrived)
    {
        var item = Take<DropObject_Item>(
            entry.Category == (int)IC_Main_Equipment ? PoolObjectType.Equipment : PoolObjectType.Etc
        );
        var grade = ItemHelper.GetItemGradeNumberZeroBase((ItemGrade)entry.Grade);
        // The item's position is read when the callback runs, so the sphere starts from where the
        // item is by then.
        item?.CreateItemObject(arc.Start, arc.Control, arc.End, heroIdx, grade, () => LaunchSphere(item, arrived));
    }

    private void LaunchSphere(DropObject_Item item, Action? arrived)
    {
        if (Take<DropObject_Sphere>(PoolObjectType.Sphere) is not { } sphere)
            return;

        var (startOffset, endOffset) = HeroChase.RandomBends();
        sphere.CreateSphereObject(
            item.Transform.Position,
            startOffset,
            endOffset,
            item.TargetIdx,
            item.ItemGrade,
            () =>
            {
                arrived?.Invoke();
                DeleteObjectByHandle(sphere.ParentHandle);
            }
        );
        // The arrival callback reads this handle to put the item away, so it must be set before
        // the sphere arrives.
        sphere.SetParentHandle(item.Handle);
    }
}

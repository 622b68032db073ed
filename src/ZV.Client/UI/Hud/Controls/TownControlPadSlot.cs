/*
 * Draws one townsperson's shortcut and, on a tap, sends the hero there. _OnTouch checks the
 * lockout and the content's lock, starts the journey and hands Arrive to the navigator as its
 * callback. Arrive then opens the first job that the hero's level allows, or plain talk if there
 * is none. The lockout that a journey starts also drives the fill of the icon in update.
 */
namespace ZV.UI;

/// <summary>A shortcut that walks the hero to a townsperson and opens their first job.</summary>
public sealed class TownControlPadSlot() : RecordCell<WigTownControlPad.TownControlSlotCellData>(UpdateType.Update)
{
    private readonly PressLockout _lockout = new();
    private Picture _icon = null!;
    private Label _name = null!;
    private ContentsInfo? _currentContentsInfo;

    /// <summary>
    /// A slot whose content has no control row counts as open; otherwise both flags have to be set.
    /// </summary>
    private bool IsOpen => _currentContentsInfo is null or { isServerOpen: true, isOpen: true };

    public override void update(float elapsed_time) => _icon.FillAmount = _lockout.Tick(elapsed_time);

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(_OnTouch);
    }

    protected override void Draw(WigTownControlPad.TownControlSlotCellData cell)
    {
        var row = cell.zparamData;
        _icon.ShowIcon(row.Icon);
        _name.Text = StringTable.GetString(row.Icon_Text);
        _currentContentsInfo = Design.GetData_ContentsControll(row.ContentsControllID) is { } control
            ? ContentsGate.InfoOf((ContentsType)control.ContentsType)
            : null;
        _icon.Color = _name.Color = IsOpen ? Color.White : Color.Gray;
    }

    // A window that the player has opened on the way stays open, and the talk is dropped.
    private static void Arrive(NpcRef reference)
    {
        // Runs at the end of the journey, so the window, the townsperson and the hero are all
        // looked up anew.
        if (Stage.IsWindowOpen)
            return;

        Manager.Instance.CloseViewMode();
        if (reference.InWorld() is not { } npc || MyHero is not { } hero)
            return;
        // Takes the first match in list order: a hero of level 30 skips a job for level 40 and
        // gets the next one for level 20.
        if (npc.GetJobInfoList().Find(job => job.CheckHeroLevel <= hero.getLevel()) is not { } job)
            TalkBoxManager.Instance.Show(npc.GetBaseTalkID(), npc.getHandle(), null, 0, false);
        else if (job.JobType == ZParamData_Ziv.JobType.JT_Shop && hero.IsFighting)
            Prompts.Tell(T_HUD_NO_SHOP_IN_BATTLE);
        else if (job.JobType == ZParamData_Ziv.JobType.JT_Dragonfootman)
            // Riders may not fly, and the way here may have put the hero on the horse.
            Logic.Ride.AskToDismount(Open);
        else
            Open();

        void Open() => CoroutineDelegate.Instance.WaitNpcFocusing(reference, () => Logic.NPC.OpenNpcJob(job));
    }

    private void _OnTouch()
    {
        if (_lockout.IsRunning || _currentCellData is null)
            return;
        if (!IsOpen)
        {
            // The info cannot be null here, since IsOpen is true without one.
            ContentsGate.ExplainLock(_currentContentsInfo!);
            return;
        }
        // A townsperson who is not in the world ends the tap before the lockout starts, so the
        // slot can be tapped again at once.
        if (NpcManager.Instance.FindNpc((_ID_Npc)_currentCellData.zparamData.NPC_ID).InWorld() is not { } npc)
            return;

        WorldScreen.Widget<WigQuestAutoPlayMessage>()?.Hide();
        Logic.Map.SetNavigator(
            (_ID_Map)CurrentMapID,
            npc.getPosition(),
            npc.GetName(),
            npc.GetInteractionStopRadius(),
            false,
            arrived =>
            {
                // A journey that was broken off reports false and opens nothing.
                if (arrived)
                    Arrive(new NpcRef(npc));
            }
        );
        _lockout.Start();
    }
}

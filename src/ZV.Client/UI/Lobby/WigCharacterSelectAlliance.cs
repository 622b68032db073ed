/*
 * Leads through three pages: the introduction of the realms, the choice and the confirmation. Show
 * starts at the first and sets up the cards from the static limits and recommendation, so these
 * have to be filled in before it. A tapped card stores its realm and opens the confirmation;
 * Confirm finishes at once or by way of the reward window, and Complete hands the realm to
 * SelectAlliance. The pages share CharacterSelectUI.OnTouchEscapeKey, which each step sets or
 * clears for itself.
 */
namespace ZV.UI;

/// <summary>The choice between the two realms, which comes before an account's first hero.</summary>
public sealed class WigCharacterSelectAlliance : Widget
{
    public static SharedWeb.ResGetServerGroupInfos_ServerGroupData? SelectSererGroupData;

    /// <summary>The server takes no new heroes for that realm.</summary>
    public static bool IslimitVerereAlliance;
    public static bool IslimitZivaradiAlliance;
    /// <summary>
    /// A single realm marks its own card, All marks both and None neither. The confirmation page
    /// compares for equality with the chosen realm.
    /// </summary>
    public static AllianceType recommendAlliance;

    /// <summary>
    /// Holds the effects on the cards of the open realms. _OpenSelectUI makes them and ShowPage
    /// destroys them, so they do not pile up when the player goes back and forth.
    /// </summary>
    private readonly List<InterfaceEffect> _realmEffects = [];
    private SceneObject _allianceRecommendObject = null!;
    private SceneObject _allianceSelectObject = null!;
    private SceneObject _allianceConfirmObject = null!;
    private SceneObject _verereRecommendObject = null!;
    private SceneObject _zivaradiRecommendObject = null!;
    private SceneObject _verereRecommendNextButton = null!;
    private SceneObject _zivaradiRecommendNextButton = null!;
    private AllianceSelectUIInfo _verereSelectUIInfo = null!;
    private AllianceSelectUIInfo _zivaradiSelectUIInfo = null!;
    private SceneObject _verereConfirmObject = null!;
    private SceneObject _zivaradiConfirmObject = null!;
    private SceneObject _selectBackButtonObject = null!;
    private SceneObject _confirmBackButtonObject = null!;
    private SceneObject _confirmButtonObject = null!;
    private Element _allianceFXAnchor = null!;
    private SceneObject _RecommendAllianceText = null!;
    private SceneObject _RecommendAllianceIcon = null!;
    private AllianceRecommendReward _AllianceRecommendReward = null!;
    private readonly InterfaceEffect _allianceSelectFX = new("FX_UI_Select_Alliance");
    private AllianceType _currSelectAllianceType;

    public static Action<AllianceType>? SelectAlliance { get; set; }

    /// <summary>
    /// Built anew at each read, so IsClosed follows the static flags of that moment. OnCreate
    /// therefore takes only the realm and the card from it, which do not depend on the flags.
    /// </summary>
    private (AllianceType Realm, AllianceSelectUIInfo Card, bool IsClosed, string Effect)[] Choices =>
        [
            (AllianceType.Verere, _verereSelectUIInfo, IslimitVerereAlliance, "FX_UI_Select_Hit_01"),
            (AllianceType.Zivaradi, _zivaradiSelectUIInfo, IslimitZivaradiAlliance, "FX_UI_Select_Hit_02"),
        ];

    /// <param name="isRecommendSkip">Passes over the pages that introduce the realms.</param>
    public void Show(bool isRecommendSkip)
    {
        this.SetShown(true);
        ShowPage(_allianceRecommendObject);
        // Verere is introduced first; its next button leads to Zivaradi, whose own button leads to
        // the choice.
        Introduce(AllianceType.Verere);
        _allianceFXAnchor.SetShown(false);
        _RecommendAllianceText.SetActive(recommendAlliance != AllianceType.None);
        foreach (var (realm, card, isClosed, _) in Choices)
        {
            // A closed realm stays visible, but gray and with its button disabled, so that the
            // player cannot go on to confirm it.
            card.imgTexture.Gray = card.markTexture.Gray = isClosed;
            card.nonCreatableObject.SetActive(isClosed);
            card.selectButton.GetComponent<ButtonHandler>()?.IsEnabled = !isClosed;
            card.recommendObject.SetActive(recommendAlliance == realm || recommendAlliance == AllianceType.All);
        }

        // Skipping comes last, so the cards are set up in either case.
        if (isRecommendSkip)
            _OpenSelectUI();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _verereRecommendNextButton.OnTap(() => Introduce(AllianceType.Zivaradi));
        _zivaradiRecommendNextButton.OnTap(_OpenSelectUI);
        _selectBackButtonObject.OnTap(CharacterSelectUI.AskToLeave);
        _confirmBackButtonObject.OnTap(_OpenSelectUI);
        _confirmButtonObject.OnTap(Confirm).AnswerTo(Key.Enter);
        foreach (var (realm, card, _, _) in Choices)
        {
            card.selectButton.OnTap(() => _OpenConfirmUI(realm)).soundName = Constants.ALLIANCE_BUTTON_SOUND;
            card.rewardButton.OnTap(() =>
                Prompts.Show<MessageBox>(
                    eMessageBox.RecommandAllianceReward,
                    T_REALM_REWARD_TITLE,
                    T_REALM_REWARD_INFO.Text()
                )
            );
        }
    }

    private void ShowPage(SceneObject page)
    {
        foreach (var each in (SceneObject[])[_allianceRecommendObject, _allianceSelectObject, _allianceConfirmObject])
            each.SetActive(each == page);
        // The effects are destroyed before the list is cleared, since the list holds the
        // references needed to do so.
        _realmEffects.ForEach(effect => effect.Destroy());
        _realmEffects.Clear();
    }

    private void Introduce(AllianceType realm)
    {
        _verereRecommendObject.SetActive(realm == AllianceType.Verere);
        _zivaradiRecommendObject.SetActive(realm == AllianceType.Zivaradi);
    }

    /// <summary>
    /// Reached from the introduction and also back from the confirmation, whose escape handler is
    /// dropped here.
    /// </summary>
    private void _OpenSelectUI()
    {
        CharacterSelectUI.OnTouchEscapeKey = null;
        ShowPage(_allianceSelectObject);
        // Show hid the anchor, so it is made visible again before the effects start on it.
        _allianceFXAnchor.SetShown(true);
        _allianceSelectFX.Restart(_allianceFXAnchor);
        // Only open realms get an effect: with Zivaradi closed, FX_UI_Select_Hit_01 is the only
        // one made.
        foreach (var (_, card, _, name) in Choices.Where(realm => !realm.IsClosed))
        {
            InterfaceEffect effect = new(name);
            effect.Show(_allianceFXAnchor, parent: card.imgTexture.Transform);
            _realmEffects.Add(effect);
        }
    }

    private void _OpenConfirmUI(AllianceType currentAllianceType)
    {
        // The escape key goes to the reward window first, which may be open over this page, and
        // _OpenSelectUI is handed to it as the step back.
        CharacterSelectUI.OnTouchEscapeKey = () => _AllianceRecommendReward.CheckAllianceRecommendUI(_OpenSelectUI);
        _currSelectAllianceType = currentAllianceType;
        ShowPage(_allianceConfirmObject);
        _verereConfirmObject.SetActive(currentAllianceType == AllianceType.Verere);
        _zivaradiConfirmObject.SetActive(currentAllianceType == AllianceType.Zivaradi);
        _RecommendAllianceIcon.SetActive(currentAllianceType == recommendAlliance);
    }

    /// <summary>
    /// For the recommended realm Complete is left to the reward window's callback. With Verere
    /// recommended, choosing Zivaradi completes at once.
    /// </summary>
    private void Confirm()
    {
        if (_currSelectAllianceType != recommendAlliance)
        {
            Complete();
            return;
        }

        _AllianceRecommendReward.SetShown(true);
        _AllianceRecommendReward.Init();
        _AllianceRecommendReward.SetOpenUICallback(Complete);
    }

    private void Complete()
    {
        // Cleared before SelectAlliance runs, so that an escape handler set by the next step is
        // not wiped out.
        CharacterSelectUI.OnTouchEscapeKey = null;
        SelectAlliance?.Invoke(_currSelectAllianceType);
        this.SetShown(false);
    }
}

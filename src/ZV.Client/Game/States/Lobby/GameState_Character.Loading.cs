/*
 * Turns the account's hero list into the lobby's working state, then loads the stage and opens the
 * first panel. ReplaceHeroList stores a fresh list from the server and hands over to _InitData,
 * which can also start from the lists already held in Me. _InitData fills the fields that the rest
 * of the class reads, then either queues the scene load or, on an account change, refreshes the
 * screen already there. The load ends in _refreshHeroList, which opens the hero panel or the realm
 * choice and lets the loading screen go. Missing data on the way leads to the title through
 * GiveUp.
 */
using SharedWeb;
using ZV.Network;
using ZV.UI;
using static ZV.MethodSteps;

namespace ZV;

// From the account's hero list to the lobby on the screen.
public sealed partial class GameState_Character
{
    private const string RealmCutscene = "AllianceSelect_Cutscene";
    private const string RealmCutscenePath = "Cutscene/Prefabs/" + RealmCutscene;
    private const float RevealDelay = 0.5f;
    private const float MusicFadeSeconds = 1;

    private SceneObject? _character_scene_root;
    private SceneObject? _character_map_root;
    private SceneObject? _light_root;
    private Sequence? _realmIntro;

    /// <summary>
    /// The grants arrive as numbers, where 1 means yes. A duplicate name turns on both name flags,
    /// so a hero that must be renamed is also allowed to be.
    /// </summary>
    private static HeroChangeData ChangesOf(HeroData hero) =>
        new()
        {
            IsOwnerShapeDataChange = hero.IsOwnerShapeDataChange == 1,
            IsOwnerHeroNameChange = hero.IsOwnerHeroNameChange == 1 || hero.IsDuplicateHeroName,
            IsRequireOwnerHeroNameChange = hero.IsDuplicateHeroName,
        };

    private static void RevealSoon() =>
        CoroutineDelegate.Instance.startTimer(RevealDelay, () => Loading.Instance?.Hide());

    private static void GiveUp(string format, params object[] arguments)
    {
        Logger.error(format, arguments);
        _GotoTitle();
    }

    private void ReplaceHeroList(ResGetHeroList? answer)
    {
        if (answer is not { ErrorResult: Error_ContetntsServer.SUCCESS, HeroList: { } heroes })
        {
            GiveUp(
                "The hero list did not arrive ({0}). Player {1}, account {2}",
                answer?.ErrorResult ?? Error_ContetntsServer.FAILED_ETC,
                PlayerID,
                Me.AccountIDX
            );
        }
        else if (!Me.AccountHeroDictionary.ContainsKey(Me.AccountIDX))
        {
            GiveUp("The hero list is for an unknown account. Player {0}, account {1}", PlayerID, Me.AccountIDX);
        }
        else
        {
            // The list is kept twice: as it came in CurrentAccountData, and converted in the
            // dictionary. _InitData reads both, so it has to run after both are stored.
            Me.CurrentAccountData.HeroList = heroes;
            Me.AccountHeroDictionary[Me.AccountIDX] = heroes.ConvertAll(Utility.converter);
            _InitData();
        }
    }

    private void _InitData()
    {
        if (Me.AccountHeroDictionary.GetValueOrDefault(Me.AccountIDX) is not { } heroes)
        {
            GiveUp("The account {0} is not in the account list.", Me.AccountIDX);
            return;
        }

        Me.CurrentHeroList = heroes;
        if (Me.CurrentAccountData is not { HeroList: { } records } account)
        {
            GiveUp(
                Me.CurrentAccountData is null
                    ? "Me.CurrentAccountData is null AccountIDX = {0}"
                    : "Me.CurrentAccountData.HeroList is null AccountIDX = {0}",
                Me.AccountIDX
            );
            return;
        }

        // Cleared first, because after an account change the classes of the former account would
        // otherwise keep their entries.
        dicHeroChangeData.Clear();
        foreach (var record in records)
            dicHeroChangeData[(_ID_Hero)record.ZParamID] = ChangesOf(record);

        // The first record decides the alliance for the whole account. With no records it stays as
        // it was, except when pre-reserving.
        if (records is [var first, ..])
            Me.CurrentAlliance = (AllianceType)first.AllianceType;
        else if (_isPreReserveCharacter)
            Me.CurrentAlliance = AllianceType.Verere;

        _selected_hero_id = 0;
        _isDormancyAccount = account.ActiveState is RecoversAtOnce or RecoversOnRequest;
        // FindIndex gives -1 for an account that is not in the list, and Max turns that into 0,
        // the first entry.
        _currAccountListIdx = Math.Max(Me.AccountDataList.FindIndex(entry => entry.AIDX == Me.AccountIDX), 0);
        _isRepresentationAccount = Me.RepresentationAccountIDX == account.AIDX;
        // On an account change the stage and the screen are in place already, so the load is
        // skipped. The flag is used up here, and the next call loads the scene unless it is set
        // anew.
        if (!_isAccountChange)
        {
            _loadCharacterScene();
            return;
        }

        _isAccountChange = false;
        _character_ui.SetAlliance(true);
        _refreshHeroList(isFirst: false);
    }

    private void _loadCharacterScene()
    {
        // Text that is not a number gives 0, as does a missing preference. Unless a hero has that
        // index, _OnModeChangedHeroSelect then falls back to the first hero.
        _lastest_selected_hero_idx = long.TryParse(
            Preferences.GetString(Constants.PLAYER_PREFS__LASTEST_SELECT_HERO_IDX, "0"),
            out var last
        )
            ? last
            : 0;
        CameraAnchor._createSingleton("Prefabs", "CameraAnchor_CharacterLobby");

        var loading = Loading.Instance;
        if (Config.IsEmptySceneInsert)
            loading.AddItem_Scene("8%", Constants.EMPTY_SCENE);
        if (!AudioSourceContainer.Loaded)
            loading.AddItem_Resources("45%", () => AudioSourceContainer.PreparePrototypes(true));
        // Set as soon as the item is queued, so a later visit to the lobby does not queue the
        // sounds again.
        AudioSourceContainer.Loaded = true;
        loading.AddItem_Scene("23%", "DM_Character");
        // The order counts: AdoptStage looks for objects of the scene queued just above, and
        // FinishSetUp uses the screen that CreateScreen stores in _character_ui.
        loading.AddItem_Method(
            "13%",
            OnePerFrame(AdoptStage, CreateScreen, () => _changeCamera(_ID_Hero.H_Warrior), FinishSetUp)
        );
        loading.LoadStart("100%", () => _refreshHeroList(isFirst: true));
    }

    private void AdoptStage()
    {
        Options.initForPlaying();
        _character_scene_root = new SceneObject("Character");
        (_character_map_root, _light_root) = (Scenes.Find("Root"), Scenes.Find("UnitLight"));
        // Without a map there are no areas to register, but the scene root exists by now, and
        // leave destroys it.
        if (_character_map_root is null)
            return;

        _character_scene_root.AddChild(_character_map_root);
        foreach (var area in _character_map_root.GetComponentsInChildren<Area>())
            area.Register();
    }

    private void CreateScreen()
    {
        Manager.Instance.Setup(Manager.UIType.Character);
        _character_ui =
            Manager.Instance.GetUIBase<CharacterSelectUI>()
            ?? throw new InvalidOperationException("The lobby has no screen.");
    }

    private void FinishSetUp()
    {
        Options.initForStartup();
        SoundManager.Instance.changeBGM(Constants.LOBBY_BGM, loop: true, restart_time: 0, MusicFadeSeconds);
        if (Main.UseLobbyItemSet)
            AddFittingButtons();

        _character_ui.SetAlliance(!_isPreReserveCharacter);
        _showAccountSelector = Me.AccountDataList.Count != 1;
        _character_ui.SetAccountSelector(_showAccountSelector);
        _character_ui.SetRepresentationAccount(_showAccountSelector);
        // A failed disconnect is logged and goes no further, so the set-up still reaches
        // MapLoadComplete.
        try
        {
            (Interface.client<IGame>() as Game)?.ForceDisconnect();
        }
        catch (Exception error)
        {
            Logger.error("{0}", error.Message);
        }

        TimeIntervalEventCheck.Instance.MapLoadComplete();
    }

    private void _refreshHeroList(bool isFirst)
    {
        // Switching to an account without heroes passes isFirst as false, so it shows the hero
        // panel and not the realm choice.
        var isNewcomer = isFirst && !_isPreReserveCharacter && Me.CurrentHeroList.Count == 0 && !_isDormancyAccount;
        if (isNewcomer)
        {
            IntroduceRealms();
        }
        else
        {
            _character_ui.Setup(CharacterSelectUI.Mode.HeroSelect);
            if (_isPreReserveCharacter)
                _character_ui.ShowEventPopup();
            RevealSoon();
        }

        // Opening the hero panel has selected already, unless the realms come first.
        if (isNewcomer)
            _OnModeChangedHeroSelect();
        if (_showAccountSelector)
            RefreshAccountSelector();
        RefreshDormancy();
        if (Main.AutoGameStart)
            _clickedAction();
    }

    /// <summary>The realm choice, after its cut scene where the content has one.</summary>
    private void IntroduceRealms()
    {
        var intro =
            !Main.IntroSkip && ResourceManager.Instance.IsExist(RealmCutscenePath)
                ? ResourceManager.Instance.Load<SceneObject>(RealmCutscenePath)
                : null;
        // The realm choice opens at once when there is nothing to play: IntroSkip is set, the
        // prefab does not exist, or it lacks a director or a sequence.
        if (
            intro?.Transform.FindInTree(nameof(CutsceneManager))?.GetComponent<CutsceneManager>() is not { } director
            || intro.GetComponentInChildren<Sequence>(includeInactive: true) is not { } cutscene
        )
        {
            intro.Destroy();
            _returnAllianceSelectUI();
            return;
        }

        // Kept in _realmIntro as well, so that _clickedBack can skip the scene while it plays. The
        // callback below tests the screen, because leave may have destroyed it by then.
        director._currCutscene = _realmIntro = cutscene;
        cutscene.Play();
        director.Play_CharacterSelect(
            RealmCutscene,
            () => _character_ui.OrNull()?.Setup(CharacterSelectUI.Mode.AllianceSelect),
            true
        );
        RevealSoon();
    }

    private void _returnAllianceSelectUI()
    {
        _character_ui.Setup(CharacterSelectUI.Mode.AllianceSelect);
        RevealSoon();
    }
}

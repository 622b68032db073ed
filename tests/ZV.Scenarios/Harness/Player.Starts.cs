using ZV.Network;
using ZV.UI;

namespace ZV.Scenarios;

// The places at which a scenario begins. Each is reached by playing up to it.
public sealed partial class Player
{
    /// <summary>The player can steer the hero, whom no cutscene and no server holds.</summary>
    public static bool HasControl => Control?.isEnabled() == true;

    /// <summary>Takes a server's notices: call the method that is named like the message.</summary>
    public GameReceiver Receiver => Interface.receiver<GameReceiver>();

    public bool IsLoading => Loading.Instance?.IsShow() == true;

    /// <summary>The hero is in the world, and play there has begun.</summary>
    public bool IsInWorld => State == GameState.Type.World && !IsLoading && NowPlaying && MyHero is not null;

    /// <param name="readyHeroes">The offline account comes with a hero of each class.</param>
    public void StartAtLogos(bool readyHeroes = false)
    {
        LaunchOptions.ReadyHeroes = readyHeroes;
        Scenes.Load(Scenes.BootScene);
        WaitUntil(() => State == GameState.Type.CI);
    }

    public void StartAtTitle(bool readyHeroes = false)
    {
        StartAtLogos(readyHeroes);
        WaitUntil(() => CanClick("touchToStart"));
    }

    public void StartInLobby(bool readyHeroes = true)
    {
        StartAtTitle(readyHeroes);
        Click("touchToStart");
        WaitForLobby();
    }

    public void StartInField(_ID_Hero hero = _ID_Hero.H_Warrior)
    {
        StartInLobby();
        ChooseClass(hero);
        EnterWorld();
    }

    /// <summary>In the village, with a hero that owns what a new one does and has got its level from nowhere.</summary>
    public void StartAsNewcomer(
        _ID_Hero hero = _ID_Hero.H_Warrior,
        AllianceType realm = AllianceType.Verere,
        int level = 1
    )
    {
        StartInLobby(readyHeroes: false);
        CreateHero(hero, realm);
        EnterWorld();
        OfflineLevels.Gain(Logic.Heroes.GetHeroExp(level - 1));
        Wait(2);
    }

    public void WaitForLobby() => WaitUntil(() => State == GameState.Type.Character && !IsLoading);

    public void ChooseClass(_ID_Hero hero)
    {
        WaitUntil(() => !ClickLock.IsLock(CharacterSelectUI.ClickLockName));
        Click($"listSlotItem{Array.IndexOf(Enum.GetValues<_ID_Hero>(), hero)}");
        WaitUntil(() => !ClickLock.IsLock(CharacterSelectUI.ClickLockName));
    }

    /// <summary>Makes the first hero of an empty account.</summary>
    public void CreateHero(_ID_Hero hero, AllianceType realm, string name = "Rowan")
    {
        Wait(1);
        Click(realm == AllianceType.Verere ? "verereSelectUIInfo" : "zivaradiSelectUIInfo");
        ClickText("Join This Realm");
        if (CanClick("ConfirmButton"))
            Click("ConfirmButton");
        ChooseClass(hero);
        NameHero(name);
    }

    /// <summary>Makes a hero of the chosen class.</summary>
    public void NameHero(string name)
    {
        ClickText("Select");
        Wait(1.5f);
        Click("btnAction");
        Type(name);
        ClickText("Confirm");
        WaitForText("Start Game");
    }

    /// <summary>With the lobby's selected hero, up to the end of an intro.</summary>
    public void EnterWorld()
    {
        ClickText("Start Game");
        WaitUntil(() => IsInWorld, LoadingPatience);
    }
}

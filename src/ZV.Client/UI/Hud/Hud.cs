namespace ZV.UI;

/// <summary>What most parts of the heads-up display ask of the world.</summary>
internal static class Hud
{
    private const float RetargetDelay = 0.3f;

    public static Camera? WorldCamera => Rig?.CurrentCamera.OrNull();

    public static Camera? UICamera => Ui?.UICamera.OrNull();

    /// <summary>A talk box that takes over the screen is open.</summary>
    public static bool IsTalking =>
        TalkBoxManager.Instance is { } boxes
        && (
            boxes.IsBoxOpen(eTalkBoxType.Quest)
            || boxes.IsBoxOpen(eTalkBoxType.Portrait)
            || boxes.IsBoxOpen(eTalkBoxType.Model)
        );

    public static bool HeroHas(_ID_Buff buff) => MyHero?.HasBuff(buff) == true;

    /// <summary>Shows or hides a button of a row, and lets the others close up.</summary>
    public static void ShowButton(Grid row, SceneObject button, bool shown)
    {
        if (button == null || button.ActiveSelf == shown)
            return;

        button.SetActive(shown);
        row.RepositionLater();
    }

    public static void DropTarget()
    {
        if (MyHeroRef is { } hero)
            Logic.Targeting.SetTouchTarget_Null(hero, true, RetargetDelay);
    }

    public static void OpenMenu() => WorldScreen.Menu?.OpenMainMenu();

    /// <summary>Null, and reported, for an icon that cannot be had.</summary>
    public static Texture? RequireIcon(string name)
    {
        var icon = ResourceManager.Instance.GetIcon(name);
        if (icon == null)
            Logger.error("아이콘을 가져오는데 실패 했다. Path : {0}, Name : {1}", Constants.PATH_ICON_CLASS, name);
        return icon;
    }

    /// <summary>A layout that stays inactive under its owner, to be copied.</summary>
    public static SceneObject LoadMaster(string path, Transform owner)
    {
        var master =
            ResourceManager.Instance.Load<SceneObject>($"{Manager.UIPrefabPath}/{path}")
            ?? throw new InvalidOperationException($"There is no layout '{path}'.");
        master.SetActive(false);
        master.Transform.SetParent(owner, keepWorldPose: false);
        return master;
    }
}

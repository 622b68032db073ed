using ZV.Network;

namespace ZV;

/// <summary>Short names for what the controllers, game modes and map scripts work on while a map is played.</summary>
internal static class InPlay
{
    public static Account Me => Account.Instance;
    public static ZParamData_Ziv Design => ZParam.Instance;
    public static IGameSender Server => Interface.sender<IGameSender>();
    public static World? Here => World.Exists ? World.Instance : null;
    public static UI.Manager? Ui => UI.Manager.Exists ? UI.Manager.Instance : null;
    public static HeroRef MyHeroRef => MainHero.Reference ?? HeroRef.Null;
    public static Hero? MyHero => MainHero.Unit;
    public static Skill.PropertyContainer? MySkills => Here?.getSkillPropertyContainer();
    public static HeroController? Control => HeroController.Instance;
    public static CameraAnchor? Rig => CameraAnchor.Instance.OrNull();
    public static GameMode.Type ModeType => Here?.getCurrentGameModeType() ?? GameMode.Type.None;
}

/*
 * Starts the attribution module and words a level-up as an event with the hero's class as key and
 * the level as value. The event goes to the module the caller passes, and an unlisted hero id is
 * sent as "invalid".
 */
namespace ZV;

/// <summary>Owns the attribution module and words its events.</summary>
public sealed class AnalyticsMain : SingletonMB<AnalyticsMain>
{
    public AnalyticsModule AttributionModule { get; set; } = new AttributionMain();

    public void Init() => AttributionModule.Init();

    public void SendLevelUpEvent(AnalyticsModule module, int heroID, int level)
    {
        var heroClass = (_ID_Hero)heroID switch
        {
            _ID_Hero.H_Warrior => "warrior",
            _ID_Hero.H_Assassin => "Assassin",
            _ID_Hero.H_Mage => "Mage",
            _ID_Hero.H_Gunslinger => "Gunslinger",
            _ => "invalid",
        };
        module.SendEvent(heroClass, $"{level}", "Veskar_CN_LVUP");
    }
}

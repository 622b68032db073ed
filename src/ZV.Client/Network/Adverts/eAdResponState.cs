namespace ZV;

/// <summary>How playing an advert ended.</summary>
public enum eAdResponState
{
    unloaded,
    load_fail,
    play_success,
    play_fail,
    playing_stop,
}

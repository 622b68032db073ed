/*
 * Holds two consent flags, both false until set, so consent is opt-in.
 */
namespace ZV;

public class NotificationInfo
{
    public bool isAgreeNotice;
    public bool isAgreeNight;
}

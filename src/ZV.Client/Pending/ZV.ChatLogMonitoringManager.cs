/*
 * Provides a singleton through its base class and adds no members.
 */
namespace ZV;

public class ChatLogMonitoringManager : Singleton<ChatLogMonitoringManager>;

namespace ZV;

/// <summary>What the lists of a realm's quests are searched by; a <see cref="QuestInfo"/> holds the rest.</summary>
public readonly record struct RealmQuest(int Category, int ID, int StartNpcID, int CompleteNpcID)
{
    public QuestType Type => (QuestType)Category;
}

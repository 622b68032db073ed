namespace ZV;

/// <summary>Milestones that are reported once per account.</summary>
[Flags]
public enum DBFlagPerAccount
{
    FLAG_FirstCharacterCreation = 1,
    FLAG_SD_CK_Complete = 2,
    FLAG_FirstRvRPlaying = 4,
    FLAG_First_Purchase = 8,
    FLAG_First_Fail = 16,
    FLAG_First_Death = 32,
    FLAG_Level20 = 64,
    FLAG_Level40 = 128,
}

/*
 * Looks up costume stat bonuses by group id; an unknown group reads as null, while adding the same
 * id twice throws, which Exists can tell beforehand.
 */
namespace ZV;

/// <summary>The stat bonuses of costumes, by stat group.</summary>
public sealed class CostumeStatInfoTable
{
    public readonly Dictionary<int, CostumeStatGroup> dicCostumeStatGroup = [];

    public CostumeStatGroup? GetGroup(int groupID) => dicCostumeStatGroup.GetValueOrDefault(groupID);

    public void AddGroup(int groupID, CostumeStatGroup group) => dicCostumeStatGroup.Add(groupID, group);

    public bool Exists(int groupID) => dicCostumeStatGroup.ContainsKey(groupID);
}

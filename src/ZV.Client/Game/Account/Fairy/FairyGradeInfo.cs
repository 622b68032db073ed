namespace ZV;

/// <summary>One grade of a fairy with its enchant levels, lowest first.</summary>
public sealed record FairyGradeInfo(Data_FairyGradeInfo ZParamData, List<Data_FairyLevelInfo> ZParamLevelDatas);

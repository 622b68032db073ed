using System.Xml.Serialization;

namespace ZV.Network.Soap;

// The login service's records. A number is written only when its companion says that it is specified.

/// <summary>The answer to a login.</summary>
public class CResLoginData
{
    public long AIDX { get; set; }

    [XmlIgnore]
    public bool AIDXSpecified { get; set; }
    public byte ErrorResult { get; set; }

    [XmlIgnore]
    public bool ErrorResultSpecified { get; set; }
    public bool FirstLogin { get; set; }

    [XmlIgnore]
    public bool FirstLoginSpecified { get; set; }
    public int LoginKey { get; set; }

    [XmlIgnore]
    public bool LoginKeySpecified { get; set; }
}

/// <summary>A region's server groups.</summary>
public class CResGetServerGroupInfo
{
    public byte BlockType { get; set; }

    [XmlIgnore]
    public bool BlockTypeSpecified { get; set; }
    public short LastSGID { get; set; }

    [XmlIgnore]
    public bool LastSGIDSpecified { get; set; }
    public CServerGroupData[]? ServerGroupList { get; set; }
}

/// <summary>One server group.</summary>
public class CServerGroupData
{
    public byte AllianceType { get; set; }

    [XmlIgnore]
    public bool AllianceTypeSpecified { get; set; }
    public int CurUser { get; set; }

    [XmlIgnore]
    public bool CurUserSpecified { get; set; }
    public byte HeroCount { get; set; }

    [XmlIgnore]
    public bool HeroCountSpecified { get; set; }
    public string? HeroName { get; set; }
    public short ID { get; set; }

    [XmlIgnore]
    public bool IDSpecified { get; set; }
    public bool IsRecommand { get; set; }

    [XmlIgnore]
    public bool IsRecommandSpecified { get; set; }
    public bool Maintenance { get; set; }

    [XmlIgnore]
    public bool MaintenanceSpecified { get; set; }
    public int MaxUser { get; set; }

    [XmlIgnore]
    public bool MaxUserSpecified { get; set; }
    public string? URL { get; set; }
}

/// <summary>The player's accounts.</summary>
public class CResMyAccountInfo
{
    public CMyAccount[]? List { get; set; }
}

/// <summary>An account and its best hero.</summary>
public class CMyAccount
{
    public int BattlePower { get; set; }

    [XmlIgnore]
    public bool BattlePowerSpecified { get; set; }
    public short Hero_Level { get; set; }

    [XmlIgnore]
    public bool Hero_LevelSpecified { get; set; }
    public string? Hero_Name { get; set; }
    public byte ServerID { get; set; }

    [XmlIgnore]
    public bool ServerIDSpecified { get; set; }
    public string? ServiceName { get; set; }
}

/// <summary>The account's flag bits.</summary>
public class CResGetAccountFlag
{
    public byte Flags { get; set; }

    [XmlIgnore]
    public bool FlagsSpecified { get; set; }
    public bool Result { get; set; }

    [XmlIgnore]
    public bool ResultSpecified { get; set; }
}

/// <summary>Whether the flag bits were stored.</summary>
public class CResWriteAccountFlag
{
    public bool Result { get; set; }

    [XmlIgnore]
    public bool ResultSpecified { get; set; }
}

/// <summary>The cross-promotion events.</summary>
public class PellquorEventInfo
{
    public PellquorEventData[]? List { get; set; }
    public byte Result { get; set; }

    [XmlIgnore]
    public bool ResultSpecified { get; set; }
}

/// <summary>One cross-promotion event.</summary>
public class PellquorEventData
{
    public string? CustomViewID { get; set; }
    public KeyValueOfintstring[]? NameTable { get; set; }
}

/// <summary>The answer to a login with the publisher's token.</summary>
public class CResLoginZALTData : CResLoginData;

/// <summary>An event's name in one language.</summary>
public class KeyValueOfintstring
{
    public int Key { get; set; }
    public string? Value { get; set; }
}

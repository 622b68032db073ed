namespace ZV.UI;

/// <summary>A hint at where the hero could still grow.</summary>
public interface HeroDieAndReviveUIGuide
{
    bool CheckCondition();

    string GetIconName();

    _ID_TextTable GetTextID();
}

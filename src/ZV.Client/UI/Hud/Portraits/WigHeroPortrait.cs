/*
 * Draws the hero's own corner from values pushed in by callers. InitHeroInfo fills the face,
 * power, health and level, and the other methods renew single parts as they change. Health goes
 * through ModifyHpBar, which moves the animated bar and makes the number follow it. The buff
 * button opens a detailed list, whose contents come in through RefreshAllBuff.
 */
namespace ZV.UI;

/// <summary>The player's hero in the top left corner: face, level, battle power, health and buffs.</summary>
public sealed class WigHeroPortrait : Widget
{
    private const string LevelColor = "ECEAC1";
    private const string AwakenLevelColor = "02C1FF";

    private readonly SpriteHPAnimation _hpAnimation = new();
    private Picture textureHeroFace = null!;
    private Sprite _spriteAwakenEdge = null!;
    private Sprite _spriteIcon = null!;
    private Label labelHeroLV = null!;
    private Label labelHeroBattlePower = null!;
    private Label labelHeroHP = null!;
    private Sprite _hpBar = null!;
    private Sprite _hpBar_Ani = null!;
    private Sprite _spritePartyLeaderTag = null!;
    private Sprite _spriteHotTimeBuffIcon = null!;
    private SceneObject _btnAllBuff = null!;
    private Sprite _spriteBuffBtn = null!;
    private Label _labelBuffCnt = null!;
    private BuffListUI _buffList = null!;
    /// <summary>
    /// Last health drawn; -1 matches no real value, so the first call draws.
    /// </summary>
    private long _old_currentHp = -1;
    private long _old_maxHp = -1;

    public void InitHeroInfo(HeroRef heroUnit)
    {
        textureHeroFace.ShowPortrait((int)Me.CurrentHeroID, MyHeroData.SecondClassID);
        // Without a texture the picture is switched off, and the failure is logged; the rest is
        // still filled in.
        textureHeroFace.Enabled = textureHeroFace.Texture != null;
        if (!textureHeroFace.Enabled)
            Logger.error("내 영웅의 초상화 텍스처를 로드하는데 실패했다.");
        // Outside the world there is no health or level to read, so just the face has been renewed
        // at this point.
        if (heroUnit.InWorld() is not { } hero)
            return;

        SetBattlePower(MainHero.Power);
        _hpAnimation.Restart(_hpBar, _hpBar_Ani, hero.getHP(), hero.getMaxHP());
        // Makes the next call count as a change; after the restart the two bars may already agree,
        // and the label would then be skipped.
        _old_maxHp = -1;
        ModifyHpBar(hero.getHP(), hero.getMaxHP());
        refreshLevel(heroUnit);
    }

    public void SetBattlePower(long power) =>
        labelHeroBattlePower.Text = T_LOBBY_BATTLE_POWER.Text(Formats.Grouped(power));

    public void refreshLevel(HeroRef? heroUnit)
    {
        if (heroUnit.InWorld()?.getLevel() is not { } level)
            return;

        // At the maximum level the label changes its meaning: it shows the awaken level, in its
        // own colour and with the edge and icon.
        var isAwakened = level >= Logic.Account.GetHeroMaxLevel();
        labelHeroLV.Text = $"{(isAwakened ? Me.AwakenData.AwakenLevel : level)}";
        labelHeroLV.Tint = isAwakened ? AwakenLevelColor : LevelColor;
        _spriteAwakenEdge.SetShown(isAwakened);
        // Hidden first, so that its animation starts over.
        _spriteIcon.SetShown(false);
        _spriteIcon.SetShown(isAwakened);
    }

    public void ModifyHpBar(long currentHP, long maxHP)
    {
        // Equal numbers are not enough to stop: while the animated bar still differs from the real
        // one, repeated calls must go through so that the movement can finish.
        if ((currentHP, maxHP) == (_old_currentHp, _old_maxHp) && _hpBar_Ani.FillAmount == _hpBar.FillAmount)
            return;

        (_old_currentHp, _old_maxHp) = (currentHP, maxHP);
        _hpAnimation.UpdateHP(currentHP, maxHP);
        // During the movement the number follows the animated bar: a fill of 0.75 with a maximum
        // of 2000 shows 1500, even if the health is already 1000. Once the bars agree, the exact
        // health is shown, free of rounding.
        var shown =
            _hpBar_Ani.FillAmount == _hpBar.FillAmount
                ? currentHP
                : (long)Math.Round((double)_hpBar_Ani.FillAmount * maxHP);
        labelHeroHP.Text = Formats.OutOf(shown, maxHP);
    }

    public void UpdatePartyDisplay(PartyData? partydata) => _spritePartyLeaderTag.SetShown(partydata?.isLeader == true);

    public void HeroDieTextureHeroFaceColorChange(bool isAlive) =>
        textureHeroFace.Color = isAlive ? Color.White : Color.Red;

    public void UpdateHotTimeState()
    {
        // One icon stands for both boosts, so each combination has its own sprite; with neither,
        // the icon is hidden and keeps its last sprite name.
        var icon = (Hud.HeroHas(_ID_Buff.BUFF_HotTime_ExpBoost), Hud.HeroHas(_ID_Buff.BUFF_HotTime_GoldBoost)) switch
        {
            (true, true) => "portrait_event_buff_both",
            (true, false) => "portrait_event_exp",
            (false, true) => "portrait_event_gold",
            _ => null,
        };
        _spriteHotTimeBuffIcon.SetShown(icon is not null);
        _spriteHotTimeBuffIcon.SpriteName = icon ?? _spriteHotTimeBuffIcon.SpriteName;
        _spriteHotTimeBuffIcon.UseNaturalSize();
    }

    public void RefreshBuff(List<Buff.Base> buffList)
    {
        _buffList.RefreshBuff(buffList, out var count);
        (_spriteBuffBtn.SpriteName, _labelBuffCnt.Text) =
            count == 0 ? ("button_folding", "") : ("button_folding_2", $"{count}");
        // The button and count are always renewed, but the detailed list is updated just while it
        // is open.
        if (_buffList.IsShowAllBuff())
            Logic.ActiveSkill.UpdateBuffList();
    }

    public void RefreshAllBuff(
        List<Buff.Base> buffList,
        List<Shared.BPRankHeroBuffData> heroBuffDataList,
        List<Shared.BPRankMyHeroBuffData> myBuffDataList
    )
    {
        _buffList.RefreshDetailList(buffList);
        _buffList.RefreshRankerBuffList(heroBuffDataList, myBuffDataList);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnAllBuff.OnTap(_OnTouchBuffList);
        // Lets the list turn the arrow back when it closes, so the button matches however the
        // closing came about.
        _buffList.SetCloseCallback(() => _setBuffButton(false));
        _setBuffButton(false);
        textureHeroFace.SceneObject.OnTap(OpenHeroMenu, offset: false, sound: false);
        // A long press opens the bag, while the plain tap above opens the hero menu.
        ButtonHandler.LongPress(textureHeroFace.SceneObject, _ => WorldScreen.Menu?.OpenMainMenu(WinID.Bag, 0));
    }

    private void OpenHeroMenu()
    {
        var me = MyHeroData;
        Logic.RefreshUI.OtherHeroMenu(
            me.HIDX,
            me.HeroName,
            textureHeroFace.Transform.Position,
            OtherHeroMenu.Pivot.LeftUp,
            true
        );
    }

    private void _setBuffButton(bool open) => _spriteBuffBtn.Flip = open ? Flip.None : Flip.Vertical;

    private void _OnTouchBuffList()
    {
        if (_buffList.IsShowAllBuff())
        {
            _buffList.HideAllBuff();
            return;
        }
        // Opening turns the arrow here and then asks for the list's contents; the closing branch
        // leaves the arrow to the callback set in OnCreate.
        _buffList.ShowAllBuff();
        _setBuffButton(true);
        Logic.ActiveSkill.UpdateBuffList();
    }
}

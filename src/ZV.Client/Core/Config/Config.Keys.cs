/*
 * Holds the client's tuning values as shared static state, which load fills by reflection from one
 * JSON object. A declaration is the schema: the field's name is the key, its type and current
 * value choose the conversion, and an attribute marks an exception. Until load has run the initial
 * values are in force, and they stay so for the fields behind the point where a reading stops.
 * Adding a public field therefore adds a key that the document must have, unless the field is
 * marked AnyScalar.
 */
namespace ZV;

// Every public field here is a key of the configuration document, read in this order.
public static partial class Config
{
    // Unit turning and bodies
    public static float UnitDefaultRotateSpeed;
    /// <summary>
    /// A numeric field needs no initial value: it starts at 0, which reflection hands to ReadValue
    /// as a boxed float, and that is enough to pick the conversion. A new float setting takes no
    /// more than a declaration and its key in the document.
    /// </summary>
    public static float HeroAutoPlayRotateSpeed;
    public static float MonsterRotateSpeed;
    public static float NpcRotateSpeed;
    public static float DefaultColliderHeight;
    public static float DefaultColliderCenterHeight;
    public static float AnimationBlendTime;

    // Title music
    public static float TitleBGMFadeInTime;
    /// <summary>
    /// The empty text is needed here: ReadValue matches on the current value, and null matches no
    /// type pattern, so the field would fall through to ToNames, which builds lists of enum
    /// members. A JSON null becomes an empty text; a number is refused and ends the reading.
    /// </summary>
    public static string TitleBGM = "";

    // Hero model views
    public static float HeroRadius;
    public static float HeroViewRotateSpeed;
    public static float HeroViewRotateDamping;
    public static float HeroViewRotateMAX;
    public static float HeroSelectRotateSpeed;
    public static float HeroSelectRotateDamping;
    public static float HeroSelectRotateMAX;
    public static string HeroPortraitShotAniName = "";
    public static string HeroPortraitShotCenterBoneName = "";
    public static float RideViewRotateMAX;
    public static float RideViewRotateSpeed;
    public static float RideViewRotateDamping;

    // Joystick and jumping
    public static float JoypadMaxDist;
    public static float JumpMoveSpeedRatio;
    public static float JumpPower;
    public static float JumpAccelUp;
    public static float JumpAccelDown;

    // Game camera
    public static float CameraFarDist;
    public static float CameraDistReturnSpeed;

    // Character-lobby camera
    public static float CharacterSceneCameraFollowSpeed;
    public static float CharacterSceneCameraInitAngle;
    public static float CharacterSceneCameraMaxAngle;
    public static float CharacterSceneCameraMinAngle;
    public static float CharacterSceneCameraFov;
    public static float CharacterCustomizingFaceCameraFov;
    public static float CharacterSceneCameraRotateSpeedX;
    public static float CharacterSceneCameraRotateSpeedY;

    // Entry camera
    public static float FirstCameraCurveRatio;
    public static float FirstCameraAngleFromHorizon;
    public static float FirstCameraRotate;

    // Field camera
    public static float FieldCameraFollowSpeed;
    public static float FieldCameraInitAngle;
    public static float FieldCameraMaxAngle;
    public static float FieldCameraMinAngle;
    public static float FieldCameraFov;
    public static float FieldCameraRotateSpeedX;
    public static float FieldCameraRotateSpeedY;

    // Dungeon camera
    public static float DungeonCameraFollowSpeed;
    public static float DungeonCameraInitDist;
    public static float DungeonCameraInitAngle;
    public static float DungeonCameraMaxAngle;
    public static float DungeonCameraMinAngle;
    /// <summary>
    /// The number is stored as it stands. Read squares nothing, so a limit of 10 that is meant as a
    /// square has to be written as 100.
    /// </summary>
    public static float DungeonCameraMaxSqrDist;
    public static float DungeonCameraMinSqrDist;
    public static float DungeonCameraFov;
    public static float DungeonCameraRotateSpeedX;
    public static float DungeonCameraRotateSpeedY;
    /// <summary>
    /// Three classes have a key of this kind, while the bag and deathmatch views below have four. A
    /// field for a further class needs its key in the document at the same time, or the reading
    /// ends at that field.
    /// </summary>
    public static float DungeonCameraMinZoomDistWarrior;
    public static float DungeonCameraMinZoomDistAssassin;
    public static float DungeonCameraMinZoomDistMage;

    // Raid and PvP cameras
    public static float RaidCameraFollowSpeed;
    public static float RaidCameraInitDist;
    public static float RaidCameraInitAngle;
    public static float RaidCameraFov;
    public static float PVPCameraFollowSpeed;
    public static float PVPCameraInitDist;
    public static float PVPCameraInitAngle;
    public static float PVPCameraFov;

    // Artillery camera
    public static float ArtilleryCameraDist;
    public static float ArtilleryCameraFollowSpeed;
    public static float ArtilleryCameraInitAngle;
    public static float ArtilleryCameraFov;
    public static float ArtilleryCameraDragSpeed;
    public static float ArtilleryFireSkillDelay;

    // NPC camera
    public static float NpcCameraFollowSpeed;
    public static float NpcCameraInitAngle;
    public static float NpcCameraFov;

    // Manual camera
    public static float ManualCameraFollowSpeed;
    public static float ManualCameraInitAngle;
    public static float ManualCameraMaxAngle;
    public static float ManualCameraMinAngle;
    public static float ManualCameraFov;
    public static float ManualCameraRotateSpeedX;
    public static float ManualCameraRotateSpeedY;

    // Quarter-view camera
    public static float QuarterViewCameraMaxDist;
    /// <summary>
    /// Maximum and minimum are two separate keys, and Read does not compare them. Their order is
    /// for the document to keep.
    /// </summary>
    public static float QuarterViewCameraMinDist;
    public static float QuarterViewCameraFollowSpeed;
    public static float QuarterViewCameraInitAngle;
    public static float QuarterViewCameraMaxAngle;
    public static float QuarterViewCameraMinAngle;
    public static float QuarterViewCameraFov;
    public static float QuarterViewCameraRotateSpeedX;
    public static float QuarterViewCameraRotateSpeedY;

    // Camera zoom and turning
    public static float CameraZoomSpeed;
    public static float PinchToZoomFactor;
    public static float CameraCombatRotateSpeed;
    public static float CameraMoveRotateSpeed;
    public static float CameraHorizonReturnSpeed;
    public static float CameraMoveRotateMinAngle;
    public static float CameraMoveRotateMaxAngle;

    // Targeting, dashes and special moves
    public static float TargetSearchDist;
    public static float TargetSearchDist_NoTarget;
    public static float TargetSearchDist_Y;
    public static float TargetKeepDist;
    public static float PinnedTargetKeepDist;
    public static float TargetHeroTouchDist;
    public static float DashToTargetCheckDist;
    public static float DashSpeed;
    public static float SpecialMoveSpeed;
    public static float SpecialMoveDist;
    public static float SpecialMoveCooltime;
    public static float SpecialMoveTeleportDelay;
    public static float CancelMoveToTargetCheckAngle;
    public static float SkillChargeGaugeFillSpeed;
    public static float DashAttackDist;

    // Idle, stance, corpses and hits
    public static float BattleStanceTime;
    public static float NormalAttackFinishingTime;
    public static float SpecialIdleCheckTime;
    public static float SpecialIdlePercent;
    /// <summary>
    /// Takes a JSON array of texts. Each reading that gets here stores a new list in place of the
    /// old one, so code that holds on to the list goes on seeing the earlier names.
    /// </summary>
    public static List<string> SpecialIdleAniNames = [];
    /// <summary>
    /// One text in spite of the plural name: unlike SpecialIdleAniNames above, an array here fails
    /// the cast to string and ends the reading.
    /// </summary>
    public static string SpecialRideIdleAniNames = "";
    public static float CorpseDisappearTime;
    public static float CorpseDissolveTime;
    public static float HitBrightingValue;
    public static float HitBrightingTime;

    // Mount and realm battle
    public static float RideCoolTime;
    public static float RVR_MatchingConfirmWaitTime;
    /// <summary>
    /// Whole-number keys go through Convert.ToInt32. A fraction held as a double is rounded, with
    /// halves going to the even neighbour (2.5 gives 2, 3.5 gives 4), null gives 0, and a number
    /// beyond the int range throws and ends the reading.
    /// </summary>
    public static int RVR_WinConditionScore;

    // Search intervals
    public static float NpcSearchRepeatTime;
    public static float GimmickSearchRepeatTime;
    public static float GimmickQuestResearchTime;
    public static float GimmickRVRResearchTime;

    // Bone hit reactions
    public static float BoneHitEffectTime_VeryLow;
    public static float BoneHitEffectPower_VeryLow;
    public static float BoneHitEffectTime_Low;
    /// <summary>
    /// Time and power of one strength are separate keys. If this one cannot be read,
    /// BoneHitEffectTime_Low already has its new value while the power keeps its old one.
    /// </summary>
    public static float BoneHitEffectPower_Low;
    public static float BoneHitEffectTime_Middle;
    public static float BoneHitEffectPower_Middle;
    public static float BoneHitEffectTime_High;
    public static float BoneHitEffectPower_High;

    // Camera look-at
    public static float CameraLookupDist;
    public static float CameraLookupUpperBoneAngle;
    public static float CameraLookupSpeed;
    public static float CameraLookupUnderBoneAngleRatio;

    // Auto-battle search
    public static float AutoBattle_SearchDist_Y;
    public static float AutoBattle_SearchDist;

    // Item grades and colours
    public static int Max_Item_Active_Grade = 8;
    /// <summary>
    /// The array's order and length are taken over as they are. Nothing compares the length with
    /// Max_Item_Active_Grade, so code that picks an entry by grade depends on the document listing
    /// enough of them.
    /// </summary>
    public static List<string> TxtGradeColors = [];
    public static List<string> TxtGradeColorsForCard = [];
    /// <summary>
    /// Must be a JSON text, since the plain string conversion refuses numbers: a quoted "000000" is
    /// accepted where a bare 0 is not. The initial value serves until a reading gets here; a JSON
    /// null replaces it with an empty text.
    /// </summary>
    public static string SetItemStatActiveColor = "000000";
    public static string SetItemStatInactiveColor = "000000";
    public static int WeaponGradeStone_Max;
    public static int ArmorGradeStone_Max;
    public static int AccessoryGradeStone_Max;
    /// <summary>
    /// A different key from Max_Item_Active_Grade above, and read on its own: that one starts at 8
    /// and this one at 0, which is what code sees if the first reading stops earlier.
    /// </summary>
    public static int Item_Grade_Max;

    // Talk boxes
    public static float TalkBoxBubbleDuration;
    public static float TalkBoxQuestDuration;
    public static float TalkBoxMiniPortraitDuration;
    public static float TalkBoxPortraitDuration;
    public static float TalkBoxModelDuration;
    public static int TalkWarHeight;
    public static int TalkAssHeight;
    public static int TalkMagHeight;
    public static int TalkGunHeight;
    /// <summary>
    /// An int, unlike the camera Fov fields, so a fraction is lost: 27.5 is stored as 28.
    /// </summary>
    public static int TalkWarFOV;
    public static int TalkAssFOV;
    public static int TalkMagFOV;
    public static int TalkGunFOV;

    // Bag hero view per class
    public static float BagHeroFov_Warrior;
    /// <summary>
    /// Takes an array of three texts, in the order of the Vector3 constructor: ["0", "1.5", "3"]
    /// gives (0, 1.5, 3). With two texts the index runs out and the reading ends; a fourth is
    /// ignored.
    /// </summary>
    public static Vector3 BagHeroPos_Warrior;
    /// <summary>
    /// A rotation is kept as three plain numbers and read in the same way as a position; it is not
    /// converted on the way in.
    /// </summary>
    public static Vector3 BagHeroRot_Warrior;
    public static float BagHeroFov_Assassin;
    public static Vector3 BagHeroPos_Assassin;
    public static Vector3 BagHeroRot_Assassin;
    public static float BagHeroFov_Mage;
    public static Vector3 BagHeroPos_Mage;
    public static Vector3 BagHeroRot_Mage;
    public static float BagHeroFov_Gunslinger;
    public static Vector3 BagHeroPos_Gunslinger;
    public static Vector3 BagHeroRot_Gunslinger;

    // Deathmatch hero view per class
    public static float DeathMatchHeroFov_Warrior;
    public static Vector3 DeathMatchHeroPos_Warrior;
    /// <summary>
    /// Having an initial value does not make the key optional. If the document lacks it, this field
    /// stays at (0, 160, 0) and the reading ends, so DeathMatchHeroFov_Assassin and the fields
    /// after it are left alone too.
    /// </summary>
    public static Vector3 DeathMatchHeroRot_Warrior = new(0, 160, 0);
    public static float DeathMatchHeroFov_Assassin;
    public static Vector3 DeathMatchHeroPos_Assassin;
    public static Vector3 DeathMatchHeroRot_Assassin = new(0, 160, 0);
    public static float DeathMatchHeroFov_Mage;
    public static Vector3 DeathMatchHeroPos_Mage;
    public static Vector3 DeathMatchHeroRot_Mage = new(0, 160, 0);
    public static float DeathMatchHeroFov_Gunslinger;
    public static Vector3 DeathMatchHeroPos_Gunslinger;
    public static Vector3 DeathMatchHeroRot_Gunslinger = new(0, 160, 0);

    // Unit tags, chat bubbles and name tags
    public static float UnitTagMaxDistance;
    public static float UnitTagThreshold;
    public static float UnitTagScreenOffsetRatio;
    public static float ChatBubbleScale_Min;
    public static float ChatBubbleScale_Max;
    public static float ChatBubbleVisibleDist;
    public static float NameTagMinAlpha;
    public static float NameTagAlphaChangeSpeed;
    public static float NameTagMinScale;
    public static float NameTagScaleChangeSpeed;
    public static float NameTagMaxDistance;
    public static float NameTagThreshold;
    public static float NameTagTextGridHeight;
    public static float SimpleTargetBarOffset;
    public static float DamageFlotterOffset;

    // Chat colours
    public static List<string> ChatTypeColors = [];

    /// <summary>
    /// The mark lets the document give an all-digit value without quotes: the number 123456 arrives
    /// as the text "123456".
    /// </summary>
    [AnyScalar]
    public static string ChatNameColor = "";

    /// <summary>
    /// A document without this key does not end the reading, but it does not keep the earlier value
    /// either: the missing key reads as null, which is stored as an empty text.
    /// </summary>
    [AnyScalar]
    public static string ChatTimeColor = "";

    [AnyScalar]
    public static string MiniChatMyNameColor = "";

    /// <summary>
    /// An array or object is no scalar, so it reaches the plain string conversion and fails the
    /// cast there. The leniency covers numbers, flags, texts and absence.
    /// </summary>
    [AnyScalar]
    public static string MiniChatOtherNameColor = "";

    // System messages
    public static float SystemMessagePadeInFactor;
    /// <summary>
    /// The spelling Pade is part of the key that Read looks up, so field and document can only be
    /// renamed together. Renaming one alone makes the lookup throw and leaves the fields below
    /// unread.
    /// </summary>
    public static float SystemMessagePadeOutFactor;
    public static float SystemMessageRemainTime;
    public static float SystemMessageRemainTime_FromServer;

    // Drops
    public static float DropObjMaintainTime;
    public static float DropObjFlareFXTime;
    public static float DropObjGoldWaitTime;
    public static float DropObjDropRadiusZX;
    public static float DropObjDropHeightMin;
    public static float DropObjDropHeightMax;
    public static float DropObjControlPointRatio;
    public static float DropObjStartOffsetXZ;
    public static float DropObjStartOffsetYMin;
    public static float DropObjStartOffsetYMax;
    public static float DropObjEndOffsetYMin;
    public static float DropObjEndOffsetYMax;
    public static float DropObjGoldOffsetZX;
    public static float DropObjGoldOffsetY;
    /// <summary>
    /// An int among floats: 3.7 is rounded to 4 before it is stored, whereas DropObjGoldOffsetY
    /// above is read as a float.
    /// </summary>
    public static int DropObjMinGoldNumber;
    public static int DropObjMaxGoldNumber;
    public static float DropObjDistanceFactorByCoinBounce;
    public static float DropObjHeightFactorByCoinBounce;
    public static float DropObjSpeedFactorByCoinBounce;
    public static float DropObjCoinRotateSpeedMin;
    public static float DropObjCoinRotateSpeedMax;
    public static float DropObjCoinWaitRandomAngle;
    public static float DropObjRotSpeedFactorByCoinBounce;
    public static float DropObjHeightFactorByItemBounce;
    public static float DropObjSpeedFactorByItemBounce;
    public static float DropObjItemDecreaseScaleSpeed;
    public static float DropObjGoldOffsetZXByBounce;
    public static float DropObjGoldRepeatInterval;

    // Automatic item use
    public static float ItemAutoEquipAndUseDurationTime;
    public static int AutoUsePotionDefault;
    public static int AutoUsePotionRatio_Max;
    public static int AutoUsePotionRatio_Min;
    /// <summary>
    /// A whole number, with its bounds in the two keys above. Read does not clamp it to them, and a
    /// fraction such as 0.3 is rounded to 0, so the document has to use a scale of whole numbers.
    /// </summary>
    public static int AutoUsePotionRatio;

    // PvP camera
    public static float PVPCameraCheckIntervalTime;
    /// <summary>
    /// The PvP camera is spread over two groups, this one and the one that starts with
    /// PVPCameraFollowSpeed. A key that fails between them leaves the earlier group new and this
    /// one as it was.
    /// </summary>
    public static float PVPCameraMinAngleFromHorizon;
    public static float PVPCameraMaxAngleFromHorizon;
    public static float PVPCameraMaxDist;
    public static float PVPCameraMinMoveSpeed;
    public static float PVPCameraMaxMoveSpeed;
    public static float PVPCameraMinHeight;
    public static float PVPCameraMaxHeight;
    public static float PVPCameraMinRotateSpeed;
    public static float PVPCameraMaxRotateSpeed;
    public static float PVPCameraMaxRotateAngle;
    public static float PVPCameraHorizonRotateSpeed;

    // Dungeon result camera
    public static float DungeonResult_CameraDist_W;
    public static float DungeonResult_CameraRotX_W;
    public static float DungeonResult_CameraDist_A;
    public static float DungeonResult_CameraRotX_A;
    public static float DungeonResult_CameraDist_M;
    public static float DungeonResult_CameraRotX_M;
    public static float DungeonResult_CameraDist_G;
    public static float DungeonResult_CameraRotX_G;
    public static float DungeonResult_CameraFieldOfView;
    public static float DungeonResult_CameraRotate_Y;

    // Attendance and elite dungeons
    public static int AttendResetTime;
    public static float EliteDungeonJoinAskTime;

    // Mount and fairy viewers
    public static float RideViewCameraFOV;
    /// <summary>
    /// Needs no initialiser, unlike the texts and lists: a struct is never null, so ReadValue can
    /// tell its type from the start.
    /// </summary>
    public static Vector3 RideViewCameraOffset;
    public static float RideViewCameraFar;
    public static float FairyViewCameraFOV;
    public static Vector3 FairyViewCameraOffset;
    public static float FairyViewCameraFar;

    // Fairy placement per class
    public static float FairyLeftOffset_Warrior;
    public static float FairyHeightOffset_Normal_Warrior;
    public static float FairyHeightOffset_Ride_Warrior;
    public static float FairyLeftOffset_Assassin;
    public static float FairyHeightOffset_Normal_Assassin;
    public static float FairyHeightOffset_Ride_Assassin;
    public static float FairyLeftOffset_Mage;
    public static float FairyHeightOffset_Normal_Mage;
    public static float FairyHeightOffset_Ride_Mage;
    public static float FairyLeftOffset_Gunslinger;
    public static float FairyHeightOffset_Normal_Gunslinger;
    public static float FairyHeightOffset_Ride_Gunslinger;

    // Equip toggles
    public static float ActiveToggleEquipFairyTime;
    public static float ActiveToggleEquipRideTime;
    public static float ActiveToggleDisplayRideTime;

    // Test skills
    [AnyScalar]
    public static string TestSkillIDs_Warrior = "";

    /// <summary>
    /// One ID may stand as a bare number, 101 becoming "101". Several have to share one text,
    /// because an array is refused, and Read stores that text whole without splitting it.
    /// </summary>
    [AnyScalar]
    public static string TestSkillIDs_Assassin = "";

    [AnyScalar]
    public static string TestSkillIDs_Mage = "";

    [AnyScalar]
    public static string TestSkillIDs_Gunslinger = "";

    // Passive and skill-swap effects
    public static float PassiveFXTime;
    public static float PassiveDelay;
    public static float SkillSwapPositionTime;
    public static float SkillSwapAlphaTime;

    // Hero rendering and loading tickets
    public static float HeroRenderCheckDelay;
    public static int HeroMaxLoadingTicketCount;
    public static float HeroLoadingTicketCreateTime;

    // Effect and sound preloading
    public static int FxHelperPreloadCount = 10;
    public static int FxHelperMaxPreloadCount = 15;
    /// <summary>
    /// The literal is an int but the field is a float, and the field decides: reflection returns a
    /// boxed float, so ReadValue takes the float conversion and does not round to a whole number.
    /// </summary>
    public static float FxHelperCountCheckTime = 3;
    public static int SoundHelperPreloadCount = 10;
    public static int SoundHelperMaxPreloadCount = 15;
    public static float SoundHelperCountCheckTime = 3;

    // Item slot counts
    public static int ItemSlotDisplayMaxCount = 9999;

    // Movie subtitles
    [AnyScalar]
    public static string MovieSubTitleDefaultPostfix = "";
    /// <summary>
    /// Holds enum members, which ToNames looks up by name with case respected. An unknown name is
    /// left out without a gap: three names of which the second is unknown give a list of two.
    /// </summary>
    public static List<LanguageType> MovieSubTitleCountryType = [];
    /// <summary>
    /// Plain texts are all kept, whereas the list above drops unknown names. One index fits both
    /// lists only as long as the two arrays are equally long and the document's language names are
    /// all known.
    /// </summary>
    public static List<string> MovieSubTitleCountryPostfix = [];

    // Notched devices
    public static List<string> IphoneNotchDevices = [];

    // Fades
    public static float OptionResolutionFadeOut;
    public static float OptionResolutionFadeIn;
    public static float EscapeFadeOut;
    public static float EscapeFadeIn;

    // Memory observer
    public static int MemObserverWarningSizeKB = 450000;
    /// <summary>
    /// The initial limits of 450000 and 50000 are in force before load and after a first reading
    /// that stopped higher up, so they have to be usable on their own.
    /// </summary>
    public static int MemObserverDeltaSizeKB_ForGC = 50000;
    public static float MemObserverIntervalCheckTime = 30;

    // Wing ether enchanting
    public static float WingEther_Enchant_InitTime_Sec;
    public static float WingEther_Enchant_IntervalTime_Sec;
    public static float WingEther_Enchant_DecreaseRatio;
    public static float WingEther_Enchant_LimitTime_Sec;
    public static float WingEther_Enchant_Amount_Percent;

    // Popups
    public static float AcquireAlarmPopup_RemainTime;
    public static float AcquireAlarmPopup_SkipTime;
    public static float LeaderMessagePopup_RemainTime;

    // Viewer camera
    public static Vector2 RTTCameraMoveBound;
    /// <summary>
    /// Takes two texts, which become the first and second component without a check on which is
    /// larger: ["20", "60"] gives (20, 60). A single text ends the reading.
    /// </summary>
    public static Vector2 RTTCameraFOVBound;
    public static float RTTCameraZoomSpeed;
    public static float RTTCameraMoveSpeed;

    // Kill log
    public static float KillLog_AppearDuration;
    public static float KillLog_DisappearDuration;
    public static float KillLog_Lifetime;

    // Portal quest popup
    public static float PortalQuestPopup_RemainTime;
    public static float PortalQuestPopup_FadeInTime;
    public static float PortalQuestPopup_FadeOutTime;

    // Reconnection
    public static int MaxReconnectionTryCount = 3;
    /// <summary>
    /// Has a working initial value, as has MaxReconnectionTryCount, so code that reconnects before
    /// load has run finds 3 and 5 rather than zeros.
    /// </summary>
    public static float NextReconnectionTryTime = 5;

    // Character customizing
    public static float CharacterCustomizingOffsetYSpeed;
    public static float CharacterCustomizingDistanceSpeed;
    public static float CharacterCustomizingFOVSpeed;
    public static float CharacterCustomizingModeChangeTime;

    // Combat and leader orders
    public static float CounterAttackMaxDist;
    public static float ArenaCrownMessageDuration;
    public static float LeaderOrder_MinimapDuration;
    public static float LeaderOrder_CoolTime;

    // Auto-play
    public static float AutoPlay_ReachDistance = 0.3f;
    public static float AutoPlayDelayMinTime;
    public static float AutoPlayDelayMaxTime;
    public static float AutoPlayBattleRestartTime;
    public static float AutoPlayAutoCountTime;

    // Server load display
    public static float ServerSeamlesslyStateMaxRate;
    public static float ServerNormalStateMaxRate;
    public static float ServerCongestionStateMaxRate;

    // Touch and screen
    public static float CameraFovRecoverySpeed;
    public static float SlotPressTime_WareHouse;
    public static float SlotPressTime_QuickSlot;
    public static float LongPress_Interval;
    public static float IPhoneX_Notch_Height = 50;

    // Items and bag
    public static int PotionSpendAlarmCount = 10;
    public static float BMContentItemAquireUpdateTime = 1;
    public static float WinBagViewOptionBtnDelayTime;

    // Event mission tabs
    public static string EventMissionTabColorOpen = "000000";
    public static string EventMissionTabColorComplete = "000000";
    public static string EventMissionTabColorClose = "000000";

    // Ping bands
    public static Dictionary<string, int[]> GamePing_Rates = [];

    // Touch reuse and matching
    public static float GroundTouchReuseDelayTime;
    public static float QuestChapterUI_OpenDuration;
    public static float MatchingRefreshTimeSec;
    public static float DeathmatchMatchingLimitTimeSec;

    // Power saving
    public static int[] PowerSaveModeStartTimes = [];
    public static int ShowAcquiredDelay;
    public static float PowerSaveBrightness;
    public static float PowerSaveSplitRatio;

    // Buff display and badges
    public static int DisplayBuffCount;
    public static int TargetBuffCount;
    public static int RideBadgeLevel;
    public static int FairyBadgeLevel;
    public static int CostumeBadgeLevel;

    /// <summary>
    /// The key in the document is BMPopupOpenIntervalHourTime, not the field's name. Its value is
    /// rounded to whole hours first and multiplied by HOUR_TO_MINUTE afterwards, so 1.5 counts as 2
    /// hours.
    /// </summary>
    [Hours("BMPopupOpenIntervalHourTime")]
    public static int BMPopupOpenIntervalMinuteTime;

    // Phone info and login-server ping
    public static float PhoneInfoRefreshTime;
    public static float LoginServerPingRefreshTime;
    public static int LoginServerPingDelayTime;

    // Automatic target display
    public static float TargetAutoDisplayTime;
    public static float TargetAutoDisplayDistance;
    /// <summary>
    /// Takes member names, not a text for the whole list. A name given twice is added twice, and a
    /// reading builds the list afresh, so entries from an earlier document do not linger.
    /// </summary>
    public static List<_ID_Map> TargetAutoDisplayDisabledMap = [];
    public static List<GameMode.Type> TargetAutoDisplayDisabledMode = [];

    // Viewer rotation, spell patterns and riding
    public static Vector3 RTTInitRotation;
    public static float SpellPatternFXGap;
    public static int SpellPatternCautionGrade = 7;
    public static float RideSlopeSpeed = 10;

    // Chat
    public static int EnableWebSocketChatSever;
    public static int ChatHistoryCount = 100;
    public static int ChatDisplayCount = 100;
    public static string WebSocketChatAuthToken = "";

    /// <summary>Where sent lines are reported; nowhere when empty.</summary>
    public static string ChatLogServerUrl = "";
    /// <summary>
    /// Needed in the document even when ChatLogServerUrl is empty: the reader knows no link between
    /// the two, and a missing key ends the reading. An empty text or null will do.
    /// </summary>
    public static string ChatLogAppId = "";
    public static string ChatLogServerKey = "";
    /// <summary>
    /// Not marked AnyScalar, so an ID made of digits has to be quoted in the document. As a bare
    /// number it ends the reading, unlike the test skill IDs above.
    /// </summary>
    public static string MegaphoneShopID = "";
    public static int MegaphoneShopTabIndex;

    // Jewels and second skills
    public static float JewelleryIconChangeTime;
    public static float JewelEnchantIconDisappearTime;
    public static float SecondSkillSlideInTime;
    public static float SecondSkillSlideOutTime;
    public static float SecondSkillFadeInTime;
    public static float SecondSkillFadeOutTime;
    public static float SecondSkillDisappearTerm;

    // Connection queue and refresh
    public static float ConnQueueFirstRefreshDelay;
    public static int TitleReconnectionLimit;
    public static int DelayedRefreshCount;

    // Raids, dungeons and towers
    public static List<int> UnionRaidBossRemainHPBorderList = [];
    public static int DungeonEvaluationValue_Level;
    public static float DungeonEvaluationValue_BattlePower;
    public static float UseEmotionCoolTime;
    public static int InfinityTower_MaxListCount = 40;

    // Contents navigation
    public static float ContentsNaviBlockCompleteIntervalTime;
    public static string ContentsNaviBlockRewardFX_00 = "";
    public static string ContentsNaviBlockRewardFX_01 = "";
    public static string ContentsNaviBlockRewardFX_02 = "";
    public static string ContentsNaviBlockCompleteFX = "";
    /// <summary>
    /// The last key to be read, so a reading that sets it has set the ones before it as well. A new
    /// field does least harm after it: a document that lacks the new key then still fills the
    /// others.
    /// </summary>
    public static float ModeReturnToZonePopupTime;
}

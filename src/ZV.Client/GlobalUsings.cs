global using System.Numerics;
global using ZV.Engine;
global using static ZV.InPlay;
global using ZV.Toolkit;
global using BagTab = ZV.UI.WinBag.eTabCategory;
global using ContentsType = ZV.ContentsVersionController.ContentsType;
global using GearMode = ZV.UI.ItemDetailInfo.DISPLAY_MODE;
global using GoodsMode = ZV.UI.PotionDetailInfo.DISPLAY_MODE;

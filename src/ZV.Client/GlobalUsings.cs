global using System.Numerics;
global using ZV.Engine;
global using static ZV.InPlay;
global using ZV.Toolkit;
global using BagTab = ZV.UI.WinBag.eTabCategory;
global using ContentsType = ZV.ContentsVersionController.ContentsType;

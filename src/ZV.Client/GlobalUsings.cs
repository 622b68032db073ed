global using System.Numerics;
global using ZV.Engine;
global using static ZV.InPlay;
global using ZV.Toolkit;

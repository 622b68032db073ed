global using System.Numerics;
global using ZV.Engine;
global using ZV.Toolkit;

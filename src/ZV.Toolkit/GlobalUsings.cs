global using System.Numerics;
global using ZV.Engine;

/*
 * Lists ground kinds; Soil is 0, so an unset LandType reads as Soil.
 */
namespace ZV;

public enum LandType
{
    Soil,
    Stone,
    Water,
    Wood,
}

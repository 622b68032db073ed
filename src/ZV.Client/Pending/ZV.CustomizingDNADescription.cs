/*
 * Declares a memberless type, distinct from DNADescription, that Hero.ReservedDNADescription
 * accepts.
 */
namespace ZV;

public class CustomizingDNADescription;

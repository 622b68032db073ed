/*
 * Acts as the value type of timeline dictionaries, compared by reference.
 */
namespace ZV.Timeline;

public class Track;

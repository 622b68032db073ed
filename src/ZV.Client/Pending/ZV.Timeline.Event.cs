namespace ZV.Timeline;

public class Event;

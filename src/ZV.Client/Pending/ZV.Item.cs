namespace ZV;

public class Item;

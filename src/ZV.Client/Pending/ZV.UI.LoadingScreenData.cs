/*
 * Acts as the optional argument of LoadingScreenController.Show.
 */
namespace ZV.UI;

public class LoadingScreenData;

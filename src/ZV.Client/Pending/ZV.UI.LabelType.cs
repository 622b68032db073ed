/*
 * Lists label kinds separately from IconType; the enums don't convert implicitly.
 */
namespace ZV.UI;

public enum LabelType
{
    Guild,
    Title,
    Name,
}

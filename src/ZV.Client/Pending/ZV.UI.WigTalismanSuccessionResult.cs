/*
 * Forwards the two outcomes of a talisman succession to NotBuilt: success brings three lists, an
 * error brings no data.
 */
namespace ZV.UI;

public class WigTalismanSuccessionResult : Widget
{
    public void OnReceiveSuccessionResult(
        List<Shared.TalismanData> talismanDatas,
        List<Shared.TalismanSuccessionResult> results,
        List<Shared.TalismanOptionData> talismanOptionDatas
    ) => NotBuilt.Call();

    public void OnReceiveSuccessionError() => NotBuilt.Call();
}

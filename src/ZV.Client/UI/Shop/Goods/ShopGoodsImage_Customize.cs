/*
 * Takes exactly one texture name, the icon, and passes it to Fill; any other count is only logged
 * and leaves the picture as it was.
 */
namespace ZV.UI;

/// <summary>An icon in a setting of the goods' own.</summary>
public sealed class ShopGoodsImage_Customize() : ShopGoodsImage(Type.Customize)
{
    public override void SetTextures(string[] texNameArray)
    {
        if (texNameArray is [var icon])
            Fill(_icon, icon, "상점슬롯(Customize) - 상품 이미지가 설정되지 않았습니다 GoodsImage : {0}");
        else
            Logger.error(
                "상점슬롯(커스터마이즈)의 배경 및 아이콘 셋팅을 하려는데 설정하려는텍스처 개수가 1개가 아니라 {0}개 이다.",
                texNameArray.Length
            );
    }
}

/*
 * Takes exactly two texture names, the icon first and the background second, and fills each
 * picture by itself, so that one missing texture does not switch off the other.
 */
namespace ZV.UI;

/// <summary>An icon on a background.</summary>
public sealed class ShopGoodsImage_Default() : ShopGoodsImage(Type.Default)
{
    private Picture _backGround = null!;

    public override void SetTextures(string[] texNameArray)
    {
        if (texNameArray is not [var icon, var background])
        {
            Logger.error(
                "상점슬롯(디폴트)의 배경 및 아이콘 셋팅을 하려는데 설정하려는텍스처 개수가 2개가 아니라 {0}개 이다.",
                texNameArray.Length
            );
            // Leaves before either picture is touched.
            return;
        }

        Fill(_icon, icon, "상점슬롯(Default) - 상품 이미지가 설정되지 않았습니다 GoodsImage : {0}");
        Fill(
            _backGround,
            background,
            "상점슬롯(Default) - 배경 이미지가 설정되지 않았습니다 GoodsBackgroundImage : {0}"
        );
    }
}

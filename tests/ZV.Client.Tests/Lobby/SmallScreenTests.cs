using ZV.UI;
using Category = ZParam3.ZParamData_Ziv.DropDown_Category;

namespace ZV.Tests;

public sealed class SmallScreenTests : UITest
{
    [Fact]
    public void LoadingTextsAppearAtTheirPercent()
    {
        var screen = Show<NormalLoading>("UIPrefab_NormalLoading");
        screen.Show(null);
        screen.AddProgressText(0, "first");
        screen.AddProgressText(30, "second");

        foreach (
            var (progress, text) in (ValueTuple<float, string>[])[(0.1f, "first"), (0.29f, "first"), (0.35f, "second")]
        )
        {
            screen.Progress(progress);
            Assert.Equal(text, screen.loadingProgressInfo.Text);
        }

        Assert.Equal("35%", screen.progressLabel.Text);
    }

    [Fact]
    public void ADestinationWithoutHintsShowsNone()
    {
        UseDesign("LoadingContentInfo: [{ MapID: 77, Group: 999 }]");
        var screen = Show<NormalLoading>("UIPrefab_NormalLoading");
        screen.Show(new NormalLoadingData { DestinationMapID = 77 });
        Assert.Equal(["1%"], Texts(screen));
    }

    [Fact]
    public void TheSortBoxReportsARowAndCanBeShortened()
    {
        var box = Show<ClassSorting>("Component/ClassSorting");
        Category? chosen = null;
        box.Init(Enum.GetValues<Category>(), Category.RDC_ALL, 1);
        box.SetCallback((category, _) => chosen = category);
        box.ChangeBoxLayOut(3, restore: false);

        Tap("currentSort");
        Assert.Equal(["All Classes", "All Classes", "Verere", "Zivaradi"], Texts(box));
        Tap("sortList2");
        Assert.Equal(Category.RDC_BIDENT, chosen);
        Assert.Equal(["Zivaradi"], Texts(box));
    }

    [Fact]
    public void StatGainsAppearInTurnAndAgainAfterTheyHaveFaded()
    {
        var display = Show<WigChangeStatContainer>(WigChangeStatContainer.PrefabName);
        for (var round = 0; round < 2; round++)
        {
            display.Init();
            display.AddChangedStat("Strength", 2);
            display.AddChangedStat("Vitality", 0);
            display.StartEffect();
            Host.Run(0.3f);
            Assert.Equal(["Strength +2"], Texts(display));
            Host.Run(2);
            Assert.Equal(["Strength +2", "Vitality +0"], Texts(display));
            Assert.Equal(1, display.statLabels[0].Alpha);
            Host.Run(1);
            Assert.False(display.IsShow());
        }
    }

    private T Show<T>(string layout)
        where T : Component
    {
        var piece = ResourceManager.Instance.Load<T>(Manager.UIPrefabPath, layout)!;
        Manager.Instance.AttachToChild(piece.SceneObject, Manager.Layer.TOP, 0);
        Host.Step();
        return piece;
    }
}

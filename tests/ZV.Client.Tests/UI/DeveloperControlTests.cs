/*
 * Tests the widgets of the developer panels: a bounded counter, a cheat list cell, remembered
 * options and the list of cached textures. Load puts a layout into the interface's middle layer
 * and runs some frames, after which a test works the widget by taps or direct calls and compares
 * what it reports or shows.
 */
using ZV.Toolkit;
using ZV.UI;

namespace ZV.Tests;

public sealed class DeveloperControlTests : UITest
{
    [Fact]
    public void TheCounterStaysWithinItsBounds()
    {
        var counter = Load<WigCheatCounter>("UIPrefab_1_TestPanel");
        List<int> counts = [];
        // The bounds are 1 and 5. Plus gives 2, max gives 5, the next plus reports nothing, and
        // minus gives 4. The typed 9 is cut to 5, and the 0 comes last, after UpdateEnable.
        counter.Input_Data(1, 5, counts.Add);
        foreach (var button in (string[])["btnMinus", "btnPlus", "btnMax", "btnPlus", "btnMinus"])
            Tap(button);
        counter.GetComponentInChildren<TextInput>()!.Text = "9";
        counter.UpdateEnable(true);
        Assert.Equal([1, 2, 5, 4, 5, 0], counts);
    }

    [Fact]
    public void ACheatCellKeepsOnlyItsOwnKindOfRecord()
    {
        var cell = Load<CheatCategorySlot>("UIPrefab_1_TestPanel");
        List<IReuseCellData> drawn = [];
        cell.SetCallbackWhenUpdateData((_, record) => drawn.Add(record));
        // A command record is the wrong kind for a category cell, so Data stays null and the cell
        // can't be selected, though the callback still runs once.
        cell.UpdateData(new CheatCommandCellData());
        cell.SetSelected(true);
        Assert.Equal((null, false, 1), (cell.Data, cell.IsSelected(), drawn.Count));
    }

    [Fact]
    public void OptionsAreRememberedUnderTheirTitles()
    {
        var box = Load<MessageBoxDevOption>("Dev/MessageBoxDevOption");
        var choices = box.buttonGroupGO.GetComponent<MessageBoxDevOption_ButtonGroup>()!;
        choices.init("Shadows", 0);
        // The group has three buttons, so the fourth name is dropped.
        foreach (var name in (string[])["Off", "Low", "High", "One too many"])
            choices.addButton(name, null);
        choices.ButtonList[1]._onClick();
        // The new default of 2 loses to the choice of index 1 made under the same title.
        choices.init("Shadows", 2);
        choices.setCurrent();
        Assert.Equal([false, true, false], choices.ButtonList.Select(button => button.CheckGO.ActiveSelf));

        var range = box.sliderGroupGO.GetComponent<MessageBoxDevOption_SliderGroup>()!;
        range.init("Distance", 0);
        range.setInfo(0, 10, _ => { });
        // 0.55 of the range from 0 to 10 is 5.5, which is shown and stored as 5.
        range.Slider.Set(0.55f, notify: true);
        Assert.Equal(("5", 5), (range.Current.Text, MessageBoxDevOption_Data.getValue("Distance")));
    }

    [Fact]
    public void TheTextureListFollowsTheCache()
    {
        var viewer = Load<DEV_TextureRefCountViewer>("UIPrefab_1_TestPanel");
        var resources = ResourceManager.Instance;
        // Asking twice makes the count 2. The first unload leaves 1, and the second takes the icon
        // off the list.
        resources.GetIcon("mail_open");
        var icon = resources.GetIcon("mail_open")!;
        foreach (
            var listed in (int[][])
                [
                    [1],
                    [],
                ]
        )
        {
            resources.unloadTexture(icon);
            // Gives the viewer time to refresh its list before it is read.
            Host.Run(0.1f);
            var lines = viewer
                .GetComponentInChildren<UIReuseGrid>()!
                .GetAllCellData()
                .Cast<DEV_TextureRefCountViewer.TextureRefCountSlotCellData>();
            Assert.Equal(
                listed,
                lines.Where(line => line.textureName.EndsWith("mail_open")).Select(line => line.refCount)
            );
        }
    }

    private T Load<T>(string layout)
        where T : Component
    {
        // The widget may sit anywhere in the layout, even on an inactive node, so the whole layout
        // is loaded and then searched.
        var root = ResourceManager.Instance.Load<SceneObject>(Manager.UIPrefabPath, layout)!;
        root.Transform.SetParent(Manager.Instance.LayerMiddle.Transform, keepWorldPose: false);
        Host.Run(0.1f);
        return root.GetComponentInChildren<T>(includeInactive: true)!;
    }
}

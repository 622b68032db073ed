namespace ZV.Toolkit.Tests;

/// <summary>Notes the pointer events of its object, and calls that a layout binds to it.</summary>
public sealed class Recorder : Component
{
    public List<string> Heard { get; } = [];

    private void OnPress(bool pressed) => Heard.Add(pressed ? "down" : "up");

    private void OnClick() => Heard.Add("click");

    private void OnDragOver(SceneObject dragged) => Heard.Add($"over {dragged.Name}");

    private void OnDrop(SceneObject dragged) => Heard.Add($"drop {dragged.Name}");

    private void Tapped() => Heard.Add("tapped");

    private void Switched(bool on) => Heard.Add(on ? "on" : "off");
}

using Quarn.Framework;
using Quarn.Implementation;

namespace Quarn.Tools;

/// <summary>Moves the selected actor to the front or back.</summary>
public class EditLayerDialog : BasicDialog
{
    [Authored]
    private Dropdown _layerDropdown = null!;

    [Authored]
    private Slider _offsetSlider = null!;

    [Authored]
    private TextBox _offsetInput = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        _layerDropdown.Options = [.. Enum.GetNames<PlotPointLayer>()];
        _offsetSlider.Changed.Add(offset => _offsetInput.Text = $"{offset}");
        _editor.onActorSelected += HandleActorSelected;
    }

    protected override void Toggle(bool active)
    {
        base.Toggle(active);
        if (active && _editor.selectedActor is { } actor) HandleActorSelected(actor);
    }

    protected override void HandleConfirmClick()
    {
        if (_editor.selectedActor?.data is not PlotPointBaseActorData record) return;
        record.SetLayerValues((PlotPointLayer)_layerDropdown.Value, (int)_offsetSlider.Value);
        _editor.ReloadSequence();
        CloseDialog();
    }

    private void HandleActorSelected(PlotPointBaseActor actor)
    {
        var record = (PlotPointBaseActorData)actor.data;
        (_layerDropdown.Value, _offsetSlider.Value, _offsetInput.Text) = ((int)record.layer, record.layerOffset, $"{record.layerOffset}");
    }
}

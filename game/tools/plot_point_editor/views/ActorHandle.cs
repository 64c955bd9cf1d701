/*
 * Lays a handle over the actor given to Set and follows its position, rotation and height.
 * ActorHandleManager fills and reuses the handles whenever a frame is set; their buttons call the
 * editor found among the parents.
 */
using System.Numerics;
using Quarn.Implementation;

namespace Quarn.Tools;

/// <summary>The buttons over one actor.</summary>
public class ActorHandle : Component, IDataView<PlotPointBaseActor>
{
    [Authored]
    private Button _deleteButton = null!, _editButton = null!, _layerButton = null!;

    [Authored]
    private Label _layerText = null!;

    private PlotPointBaseActor? _actor;

    public void Set(PlotPointBaseActor data, int index)
    {
        _actor = data;
        Object.SetActive(true);
        _layerText.Text = data.GetLayerText();
        UpdateHandle();
    }

    public void Clear() => Object.SetActive(false);

    protected override void OnCreated()
    {
        PlotPointEditor editor = GetInParents<PlotPointEditor>()!;
        // The handlers are added once but read _actor when clicked, so a reused handle acts on its
        // latest actor.
        _deleteButton.Clicked.Add(() => editor.DeleteActor(_actor!));
        _editButton.Clicked.Add(() => editor.SelectActor(_actor));
        _layerButton.Clicked.Add(() => editor.SelectActor(_actor));
    }

    // A speech bubble only grows to its size after it was set.
    protected override void OnLateFrame() => UpdateHandle();

    private void UpdateHandle()
    {
        // The actor may be gone, or not set yet, when a late frame comes; the handle then stays
        // where it is.
        if (!_actor.Exists()) return;
        (Node.Position, Node.Rotation) = (new Vector3(_actor.GetPosition(), 0), _actor.Node.Rotation);
        Rect.SizeDelta = new Vector2(0, _actor.GetDimensions().Y);
    }
}

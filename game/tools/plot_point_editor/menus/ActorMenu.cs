/*
 * Wires the menu's buttons to the editor when it is created. The add buttons share the generic
 * AddActor and differ only in the data type given to it, so another kind of actor needs its own
 * data type and button.
 */
using Quarn.Implementation;

namespace Quarn.Tools;

public class ActorMenu : MenuContextReceiver
{
    [Authored]
    private PlotPointEditor _editor = null!;

    [Authored]
    private Button _addImageActorButton = null!, _addTextActorButton = null!, _addSpeechBubbleActorButton = null!, _clearActorsButton = null!;

    protected override void OnCreated()
    {
        _addImageActorButton.Clicked.Add(_editor.AddActor<PlotPointImageActorData>);
        _addTextActorButton.Clicked.Add(_editor.AddActor<PlotPointTextActorData>);
        _addSpeechBubbleActorButton.Clicked.Add(_editor.AddActor<PlotPointSpeechBubbleActorData>);
        _clearActorsButton.Clicked.Add(_editor.ClearActors);
    }
}

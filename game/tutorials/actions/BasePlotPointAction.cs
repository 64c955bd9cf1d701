using System.Collections;
using Core;
using Quarn.Framework;
using UI;
using UI.Screens;

namespace Veltrane;

/// <summary>An action that knows the game, and runs as a routine of the controller. The start of an ascension skips it.</summary>
public abstract class BasePlotPointAction : Quarn.Implementation.BasePlotPointAction, IDisposable
{
    protected ScreenManager _screenManager = null!;
    private readonly Subscriptions _subscriptions = new();

    public virtual bool canSkip => ((BasePlotPointActionData)data).canSkip;

    /// <summary>False when the tutorial editor, which has no game, can perform it too.</summary>
    public virtual bool NeedsGame => true;

    /// <summary>Null while another controller plays it, such as the editor's.</summary>
    protected PlotPointController? GameController => _controller as PlotPointController;

    /// <summary>Null until it is built.</summary>
    protected MainScreen? MainScreen => Ready<MainScreen>(GameScreen.Type.MainScreen);

    /// <summary>Hands it the game's services. It listens until it is disposed.</summary>
    public BasePlotPointAction Connect(ScreenManager screenManager, IActionManager? actionManager)
    {
        _screenManager = screenManager;
        if (actionManager is not null) _subscriptions.Add<AscensionStartedEvent>(actionManager, OnAscension);
        return this;
    }

    /// <summary>Skipping doesn't stop this routine; hiding the controller does.</summary>
    public IEnumerator Perform(Action<IPlotPointAction> onComplete)
    {
        Execute(onComplete);
        yield return Steps();
    }

    public override void Reset()
    {
        Cleanup();
        base.Reset();
    }

    public void Dispose() => _subscriptions.Clear();

    protected abstract IEnumerator Steps();

    /// <summary>Takes back whatever it has attached to the game. Runs at every completion, skip and reset.</summary>
    protected virtual void Cleanup()
    {
    }

    protected override void Complete(bool dispatch)
    {
        Cleanup();
        base.Complete(dispatch);
    }

    protected virtual void OnAscension(AscensionStartedEvent started)
    {
        if (!_controller.isPlaying || !_controller.actions.Any(frame => frame.Contains(this))) return;
        _controller.SkipAllActions();
        Skip();
    }

    /// <summary>Takes no frame when it is so already.</summary>
    protected static IEnumerator Until(Func<bool> isSo)
    {
        while (!isSo()) yield return null;
    }

    /// <summary>Also ends when the action is skipped or reset.</summary>
    protected IEnumerator WhileProcessingUntil(Func<bool> isSo) => Until(() => !IsProcessing || isSo());

    /// <summary>The screen of that type, once it is there and initialized.</summary>
    protected T? Ready<T>(GameScreen.Type type) where T : GameScreen =>
        _screenManager is not null && _screenManager.TryGetScreen(type, out GameScreen? screen) && screen is { Initialized: true } ? (T)screen : null;

    /// <summary>The same, but only while the player is there.</summary>
    protected T? Shown<T>(GameScreen.Type type) where T : GameScreen => Ready<T>(type) is { Object.ActiveInTree: true } screen ? screen : null;

    protected GeneratorRow? FindRow(string generatorId) => MainScreen?.generatorPanels.Find(row => row.GeneratorId == generatorId);

    /// <summary>Gives the sequence up, rather than wait for what can't come.</summary>
    protected void Fail(string message)
    {
        Debug.LogException(new PlotPointActionException(message));
        _controller.SkipAllActionsAndAdvance();
    }
}

/// <summary>An action that reads its record.</summary>
public abstract class GameAction<TData> : BasePlotPointAction where TData : BasePlotPointActionData
{
    public new TData data => (TData)base.data;
}

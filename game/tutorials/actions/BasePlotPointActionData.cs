using System.Text.Json.Serialization;
using Core;
using Quarn.IoC;

namespace Veltrane;

/// <summary>The record of an action that knows the game.</summary>
public abstract class BasePlotPointActionData : Quarn.Implementation.BasePlotPointActionData, IInjectable
{
    [JsonIgnore]
    protected ScreenManager _screenManager = null!;

    [JsonIgnore]
    protected IActionManager _actionManager = null!;

    private bool _canSkip = true;
    private bool _waitForTap = true;

    /// <summary>Whether the player may go on before the action is done.</summary>
    public bool canSkip
    {
        get => _canSkip;
        set => _canSkip = value;
    }

    /// <summary>Playback doesn't read it.</summary>
    public bool waitForTap => _waitForTap;

    public void Inject(IResolver resolver)
    {
        var services = resolver.Resolve<DependencyContainer>();
        (_screenManager, _actionManager) = (services.Resolve<ScreenManager>(), services.Resolve<IActionManager>());
    }
}

/// <summary>The record of one class of action.</summary>
public abstract class GameActionData<TAction> : BasePlotPointActionData where TAction : BasePlotPointAction, new()
{
    protected override Quarn.Framework.IPlotPointAction NewAction() => new TAction().Connect(_screenManager, _actionManager);
}

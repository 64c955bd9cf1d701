using System.Numerics;

namespace Veltrane;

/// <summary>How the pointer sits on its target.</summary>
public abstract class ActionIndicatorActionData : BasePlotPointActionData
{
    private Vector2 _pointerOffset;
    private bool _pointerFlip;
    private bool _hidePointer;

    /// <summary>From the target's pivot.</summary>
    public Vector2 pointerOffset => _pointerOffset;

    public bool pointerFlip => _pointerFlip;

    /// <summary>The target is lit and completes the action all the same.</summary>
    public bool HidePointer => _hidePointer;
}

/// <summary>The record of one class of pointing action.</summary>
public abstract class IndicatorData<TAction> : ActionIndicatorActionData where TAction : BasePlotPointAction, new()
{
    protected override Quarn.Framework.IPlotPointAction NewAction() => new TAction().Connect(_screenManager, _actionManager);
}

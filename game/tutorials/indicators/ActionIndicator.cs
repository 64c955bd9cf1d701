using System.Numerics;
using Core;

namespace Veltrane;

/// <summary>The hand that shows where to tap. It moves from control to control, as a child of each.</summary>
public class ActionIndicator : Component
{
    [Authored]
    private SceneObject _arrowObject = null!;

    private Node? _parentContainer;

    /// <summary>Shows it on a control, so far from the control's pivot. Hidden, it is there without being seen.</summary>
    public void Setup(Node parentContainer, Vector2 localPosition, ActionIndicatorState indicatorState, bool flipped, bool hide)
    {
        SetContainer(parentContainer);
        SetPosition(localPosition);
        SetScale(flipped);
        _arrowObject.SetActive(!hide || PexilRemoteConfig.Instance.ForceShowHiddenFTUEArrows);
        Object.SetActive(true);
    }

    public void SetContainer(Node container)
    {
        _parentContainer = container;
        Node.SetParent(_parentContainer, keepWorldPlace: false);
    }

    public void SetPosition(Vector2 localPosition) => Node.LocalPosition = new Vector3(localPosition, 0);

    /// <summary>Flipped, the hand comes from the left.</summary>
    public void SetScale(bool flipped) => Node.LocalScale = Node.LocalScale with { X = MathF.CopySign(Node.LocalScale.X, flipped ? -1 : 1) };

    public void FadeIn() => Get<Animator>()!.Play(ActionIndicatorAnimations.FadeInTrigger);

    public void FadeOut() => Get<Animator>()!.Play(ActionIndicatorAnimations.FadeOutTrigger);

    public void Hide() => Get<Animator>()!.Play(ActionIndicatorAnimations.HideTrigger);
}

/// <summary>How a pointer is meant to move. There is one movement for all.</summary>
public enum ActionIndicatorState
{
    Stationary = 0,
    NormalTap = 1,
    FastTap = 2,
    Swipe = 3,
}

/// <summary>The states of the pointer's animator.</summary>
public static class ActionIndicatorAnimations
{
    public static readonly int FadeInTrigger = Animator.Id("FadeIn");
    public static readonly int FadeOutTrigger = Animator.Id("FadeOut");
    public static readonly int HideTrigger = Animator.Id("Hidden");
}

using Veltrane;

namespace UI.Screens;

/// <summary>The base of what fills the screen, and of the bars above and below it. The screen manager makes and shows them.</summary>
public abstract class GameScreen : Component
{
    [Authored(Optional = true)]
    protected AnchorHandler? _anchorHandler;

    [Authored(Optional = true)]
    protected Button? _closeButton;

    protected bool _initialized;
    private Canvas? _canvas;

    public enum Type
    {
        MainScreen = 0,
        RenovateScreen = 1,
        CharacterScreen = 2,
        StoreScreen = 3,
        SocialScreen = 4,
        GamePassScreen = 5,
    }

    /// <summary>What jumps to the named places of the screen.</summary>
    public virtual AnchorHandler? AnchorHandler => _anchorHandler;

    /// <summary>Null until the screen has been on for a frame.</summary>
    public Canvas? Canvas => _canvas;

    public Button? CloseButton => _closeButton;

    /// <summary>Whether the screen has done all it needs before it can be used.</summary>
    public bool Initialized => _initialized;

    protected DependencyContainer DependencyContainer { get; private set; } = null!;

    /// <summary>Called once, right after the screen was made.</summary>
    public virtual void Initialize(DependencyContainer container) => DependencyContainer = container;

    /// <summary>Draws the contents anew.</summary>
    public virtual void Refresh()
    {
    }

    /// <summary>Draws anew what depends on offers for hard currency.</summary>
    public virtual void RefreshHC()
    {
    }

    /// <summary>Shows the screen with fresh contents, also when it is already there.</summary>
    public virtual void Show()
    {
        Object.SetActive(true);
        Refresh();
    }

    public virtual void Hide() => Object.SetActive(false);

    protected override void OnStarted()
    {
        _canvas = Get<Canvas>();
        if (_canvas is null) return;
        _canvas.Camera = Camera.Main;
        _canvas.PlaneDistance = 5;
        _canvas.Layer = SortingLayer.Foreground;
    }
}

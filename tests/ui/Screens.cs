using Core;
using Localization;
using UI.Modals;

namespace Tests.Ui;

/// <summary>Screens and dialogs on a phone that can be tapped, over a model with nothing in it, in English.</summary>
internal sealed class Screens : GameModel
{
    private readonly GameHost _host;

    public Screens(GameHost host) : base(save: null)
    {
        _host = host;
        new SceneObject("Camera").Add<Camera>();
        Lantern.Templates.Get("LoadingBackdrop").Create<Canvas>().Layer = SortingLayer.Background;
        new SceneObject("Input").Add<PointerInput>();
        Translator.LoadTranslation(PhraseFiles.Game.Load("text/phrases.csv"), "EN");
    }

    /// <summary>Big enough for pictures to be judged by.</summary>
    public static GameHost NewHost() => new(GameHost.NewOptions() with { Width = 720, Height = 1280 });

    public ScreenManager Manager => Container.Resolve<ScreenManager>();

    /// <summary>Opens a dialog and saves its picture when it has popped in.</summary>
    public T Show<T>(Action<T>? initialize = null) where T : Modal
    {
        T modal = Manager.ShowModal<T>(forceToTopOfQueue: true)!;
        initialize?.Invoke(modal);
        _host.Step(30);
        _host.Picture("dialog_" + typeof(T).Name);
        Fit.Check(modal.Object);
        return modal;
    }
}

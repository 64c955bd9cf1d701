using UI;
using UI.Screens;

namespace Core.Loading.ContentLoading.LoadingStages;

/// <summary>Switches off all that is seen of the main game, and adds the collections' scene, which switches it on again.</summary>
public class StartCollectionsContentLoadingStage(string name) : ContentSwitchStage(name, "Start collections content loading stage failed")
{
    private const int PauseMs = 200;

    protected override async Task Run(CancellationToken cancellationToken)
    {
        SceneObject cover = SceneObject.FindAny<CollectionsLoadingScreen>(inactive: true)!.Object;
        cover.SetActive(true);
        SetProgress(50);

        var screens = PexilLoader.Instance.DependencyContainer!.Resolve<ScreenManager>();
        SceneObject camera = Camera.Main!.Object;
        List<SceneObject> game =
        [
            screens.Object, screens.GetScreen(GameScreen.Type.MainScreen).Object, screens.FooterScreen!.Object, screens.HeaderScreen!.Object,
            SceneObject.Find("EventSystem")!,
        ];
        foreach (SceneObject part in game) part.SetActive(false);

        await Scenes.Load(CollectionsFeatureInitializer.SceneName, additive: true).Task;
        SceneObject.FindAny<CollectionsFeatureInitializer>()!.SetObjectsToReactivateOnExit([.. game, camera]);
        camera.SetActive(false);

        await Clock.Delay(PauseMs, cancellationToken);
        SetProgress(100);
        await Clock.Delay(PauseMs, cancellationToken);
        cover.SetActive(false);
        cover.Destroy();
    }
}

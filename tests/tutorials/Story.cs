using System.Text.Json;
using Core.Json;
using Quarn.Framework;
using Veltrane;
using Vuxo;

namespace Tests.Tutorials;

/// <summary>What tests ask of the tutorials of a running game.</summary>
internal static class Story
{
    extension(WholeGame game)
    {
        public PlotPointController Tutorials => (PlotPointController)game.Get<Veltrane.IPlotPointService>().plotPointController;

        public string? Sequence => game.Tutorials.activeSequence?.id;

        public string? Frame => game.Tutorials.isPlaying ? game.Tutorials.frames[game.Tutorials.currentFrameIndex].id : null;

        /// <summary>Whether the story's hand is there, not the one that always helps beginners.</summary>
        public bool IsPointing => SceneObject.FindAll<ActionIndicator>().Exists(pointer => pointer.Object.Name != "SmartPointer");

        public void SkipTutorials()
        {
            for (int i = 0; i < 20 && game.Tutorials.isPlaying; i++)
            {
                game.Tutorials.Skip();
                game.Host.Step(2);
            }
            Assert.True(game.Tutorials.plotPointsFinished);
        }

        /// <summary>Puts the members of a database, as JSON, in place of the day's tutorials.</summary>
        public void LoadTutorials(string members)
        {
            game.Get<IPlotPointDataResolver>().AddData(JsonSerializer.Deserialize<StaticPlotPointDatabase>($"{{ {members} }}", JsonForms.Authored)!);
            game.Get<Veltrane.IPlotPointService>().PlotPointsLoadFromStage("test", dispatchPlotPointsLoadedAction: true);
        }

        /// <summary>Plays one sequence: a frame with these actions, given as JSON without ids, and an empty one called "after".</summary>
        public void PlayActions(params string[] actions) => game.LoadTutorials($$"""
            "sequenceCollection": { "id": "test", "activators": [{ "plotPointActivationConditionId": "morning", "plotPointSequenceId": "trial" }] },
            "sequences": [{ "id": "trial", "frameIds": ["during", "after"] }],
            "frames": [{ "id": "during", "actionIds": [{{string.Join(',', actions.Select((_, i) => $"\"a{i}\""))}}] }, { "id": "after" }],
            "actions": [{{string.Join(',', actions.Select((action, i) => $"{{ \"id\": \"a{i}\", {action} }}"))}}]
            """);

        /// <summary>Fails when a tutorial that is over still shows or holds anything.</summary>
        public void AssertNothingLeft()
        {
            game.Host.Step(2);
            Assert.False(game.Tutorials.Object.Active, $"Still there: {game.Sequence}, {game.Frame}");
            Assert.Null(SceneObject.FindAny<PlotPointSceneryDimmer>());
            Assert.Empty(SceneObject.FindAll<PlotPointHighlightLayerResolver>(inactive: true));
            Assert.All(SceneObject.FindAll<ActionIndicator>(), pointer => Assert.Equal("SmartPointer", pointer.Object.Name));
            Assert.All(SceneObject.FindAll<PlotPointDimmerScrollRectObserver>(inactive: true), observer => Assert.True(observer.Get<ScrollView>()!.Vertical));
        }
    }

    /// <summary>An action's JSON, from its class's name without "Data".</summary>
    public static string Action(string kind, string members = "") => $"\"kind\": \"{kind}Data\", {members}";

    public static T[] Records<T>(string key) where T : IPlotPointData =>
        [.. AuthoredData.Game.Load<StaticPlotPointDatabase>("PlotPoints/" + key).staticData.OfType<T>()];
}

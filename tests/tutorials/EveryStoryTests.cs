using Features.NudgeFeature;
using Localization;
using Quarn.Framework;
using Quarn.Implementation;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace Tests.Tutorials;

/// <summary>Holds for every file in content/data/PlotPoints, also for those that are added later.</summary>
public class EveryStoryTests
{
    public static TheoryData<int> Days => [.. AuthoredData.Game.ReadDatabase("mg01").Select(record => record.Asset).OfType<StageDataAsset>().Select(day => int.Parse(day.id[^3..]))];

    private static IEnumerable<string> Keys =>
        ContentPack.Default.List("data/PlotPoints/").Where(file => !file.Contains("/nudges/") && !file.Contains("shared")).Select(Path.GetFileNameWithoutExtension)!;

    [Fact]
    public void Every_id_leads_somewhere_every_word_is_translated_and_nothing_traps_the_player()
    {
        using var host = new GameHost();
        var table = new CsvReader(PhraseFiles.Game.Load("text/phrases.csv").Text);
        HashSet<string> translated = [];
        while (table.ReadLine() is [var key, .. var languages])
        {
            if (languages is [not "", not "", ..]) translated.Add(key);
        }
        foreach (string key in Keys)
        {
            var records = Story.Records<IPlotPointData>(key).Concat(Story.Records<IPlotPointData>("shared")).ToDictionary(record => record.id);
            IPlotPointSequenceCollectionData collection = Assert.Single(records.Values.OfType<IPlotPointSequenceCollectionData>());
            Assert.Equal(key, collection.associatedStageId);
            Assert.All(collection.activators, activator => Assert.IsType<IPlotPointActivationConditionData>(records[activator.plotPointActivationConditionId], exactMatch: false));
            Assert.All(Story.Records<IPlotPointSequenceData>(key), sequence => Assert.True(collection.Contains(sequence), $"Nothing starts {sequence.id}"));

            PlotPointFrameData[] frames = [.. collection.activators
                .SelectMany(activator => ((IPlotPointSequenceData)records[activator.plotPointSequenceId]).frameIds).Select(id => (PlotPointFrameData)records[id])];
            Assert.All(frames, frame => Assert.DoesNotContain("ftue", frame.id));
            // These let the player pass all the same when it can't be done, or play on meanwhile.
            Assert.All(frames.SelectMany(frame => frame.actionIds), id => Assert.False(
                records[id] is Veltrane.BasePlotPointActionData { canSkip: false }
                    and not (ActionIndicatorActionData or WaitForTermsActionData or WaitForCanCollectGoalActionData)));
            Assert.All(records.Values.OfType<PlotPointFrameData>().SelectMany(frame => frame.actors).OfType<PlotPointSpeechBubbleActorData>(),
                bubble => Assert.True(translated.Contains(bubble.text), $"{bubble.text} is missing in a language"));
        }
    }

    [Theory]
    [MemberData(nameof(Days))]
    public void The_sequences_of_a_day_are_loaded_and_can_be_left_on_each_frame_read_through_and_obeyed(int day)
    {
        using var game = new WholeGame(day, tutorials: true);
        string stageId = $"mg01_season{day:000}";
        Assert.True(game.Tutorials.isPlaying, $"No morning in PlotPoints/{stageId}.json");
        game.SkipTutorials();
        GameTime.TargetFrameRate = 10;
        foreach (IPlotPointSequenceData sequence in SequencesOf(stageId))
        {
            if (sequence.id == "first_goal") InviteCustomers(game);
            else if (sequence.id is not ("welcome" or "first_prize")) PlayOn(game, hires: sequence.id is not ("hiring" or "nudge_hire"));
            for (int last = 0; last <= sequence.frameIds.Length; last++)
            {
                Begin(game, sequence);
                while (game.Sequence == sequence.id && game.Tutorials.currentFrameIndex < last) GoOn(game);
                if (game.Sees("SkipStory")) game.Tap("SkipStory");
                // Some frames have no such button, and whoever plays on brings about the next story.
                game.SkipTutorials();
                game.AssertNothingLeft();
            }
            Begin(game, sequence);
            var newcomer = new Newcomer(game, pictures: day > 1 ? $"story_day{day}_{sequence.id}" : null);
            // A goal counts once its prize is taken.
            Assert.True(newcomer.PlayUntil(() => game.Sequence != sequence.id && game.Screens.ActiveModal is not GoalCompleteModal, TimeSpan.FromMinutes(3)), $"Stuck on {game.Frame}");
            game.SkipTutorials();
            game.AssertNothingLeft();
        }
    }

    private static IEnumerable<IPlotPointSequenceData> SequencesOf(string stageId) => Story.Records<IPlotPointSequenceData>(stageId).Concat(
        from nudge in SceneObject.FindAny<NudgeManager>()!.NudgeSettings
        where nudge.TargetNudgeableId.StartsWith(stageId)
        select nudge.SequenceData.data);

    /// <summary>Enough for the first goals.</summary>
    private static void InviteCustomers(WholeGame game)
    {
        game.Give("mg01_currency_game", 1e5);
        game.Stats.StageGenerators[0].IncrementGeneratorUnit(25);
    }

    /// <summary>Brings the town to where it is a few goals into the day.</summary>
    private static void PlayOn(WholeGame game, bool hires)
    {
        game.Give("mg01_currency_game", 1e9);
        game.Stats.StageGenerators[0].Buy();
        foreach (UpgradeableCurrencyRequirement helper in game.Stats.StageGenerators[..2].SelectMany(shop => shop.generatorBalanceData.upgradeableCurrencyAutomationRequirements))
            PlayerSaveState.Instance.CurrentSave.UpgradeableCurrencyLookup[helper.upgradeableCurrencyId].upgradeLevel = helper.upgradeableCurrencyLevel;
        IGenerator second = game.Stats.StageGenerators[1];
        game.Give("mg01_currency_game", second.costToBuy + second.costToAutomate);
        second.Buy();
        if (hires && second.CanAutomate()) second.Automate();
    }

    private static void GoOn(WholeGame game)
    {
        string? frame = game.Frame;
        if (game.Sees("NextFrame")) game.Tap("NextFrame");
        else Assert.True(new Newcomer(game).PlayUntil(() => game.Frame != frame, TimeSpan.FromMinutes(1)), $"Stuck on {frame}");
    }

    private static void Begin(WholeGame game, IPlotPointSequenceData sequence)
    {
        game.CloseDialogs();
        game.SkipTutorials();
        game.Screens.CurrentScreen = GameScreen.Type.MainScreen;
        game.Tutorials.Play(sequence, waitForClearMainScreen: false);
        game.Host.Run(1.5);
    }
}

using Core;
using UI.Modals;
using Veltrane;

namespace Tests;

/// <summary>Gets a test through crates and evenings, by taps.</summary>
internal static class WholeGameCrates
{
    private static readonly string[] EveningButtons = ["BattleTip/Background/Button", "ButtonRewards", "ButtonNext"];

    extension(WholeGame game)
    {
        /// <summary>Knocks the crate on the screen open, taps through its cards and collects them.</summary>
        public void OpenCrate()
        {
            game.RevealCrate();
            game.Tap("ButtonComplete");
        }

        /// <summary>The same without collecting: all cards lie side by side.</summary>
        public void RevealCrate()
        {
            Assert.NotNull(SceneObject.FindAny<CoolerModal>());
            for (int taps = 0; !game.Sees("ButtonComplete"); taps++)
            {
                Assert.True(taps < 60, "The crate never offers to collect");
                game.Tap("SkipButton");
            }
            game.Host.Run(1);
        }

        /// <summary>Counts as many of the day's goals as claimed as it asks for.</summary>
        public void FinishGoals()
        {
            IStage stage = game.Stats.CurrentStage!;
            stage.stageSavedData.goalSequenceSavedData[0]!.GoalIndex = stage.stageData.numberOfGoalsRequired;
        }

        /// <summary>Counts the day's goals as claimed and its shops as built, and opens the contest.</summary>
        public void EndTheDay()
        {
            game.FinishGoals();
            foreach (IGenerator shop in game.Stats.StageGenerators)
                game.Stats.GetCurrency(shop.generatorData.associatedUpgradeableCurrencyIds[0])!.currencySavedData.obtained = true;
            PexilLoader.Instance.StartAscend();
        }

        /// <summary>Lets the contest that has begun run out, and goes on until it is so; without a condition, until the next day is there.</summary>
        public void PlayEvening(Func<bool>? until = null)
        {
            for (int turns = 0; SceneObject.FindAny<BossBattleController>() is not null && until?.Invoke() != true; turns++)
            {
                Assert.True(turns < 200, "The evening never ends");
                if (SceneObject.FindAny<NewCharacterModal>() is { } newcomer) game.Tap(newcomer.GetInChildren<Button>()!.Object.Name);
                else if (game.Sees("ButtonComplete")) game.Tap("ButtonComplete");
                else if (game.Sees("SkipButton")) game.Tap("SkipButton");
                else if (!game.Sees("Morning") && Array.Find(EveningButtons, game.Sees) is { } button) game.Tap(button);
                else game.Host.Run(0.5);
            }
        }
    }
}

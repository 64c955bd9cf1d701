using Core;

namespace Tests;

/// <summary>The whole game in a test, from its first scene on.</summary>
public static class GameHostGame
{
    extension(GameHost host)
    {
        /// <summary>Starts the game as the program does, and runs it until it can be played.</summary>
        public void StartGame()
        {
            Start.Game(host, new StartOptions { Tutorials = false });
            host.AgreeToTerms();
            host.AwaitGame();
        }

        /// <summary>As a player who has been here before.</summary>
        public void AgreeToTerms() => Preferences.SetNumber("AgreedTermsVersion", 2);

        /// <summary>Waits for a start that is under way, until the loading screen is gone.</summary>
        public void AwaitGame()
        {
            Assert.True(host.RunUntil(() => PexilLoader.Instance.IsLoaded), "The game did not start");
            host.Run(0.5);
        }
    }
}

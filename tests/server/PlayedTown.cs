using Core;
using Server;
using Tests.Economy;
using Veltrane;

namespace Tests.Server;

/// <summary>A town whose progress the game server keeps: one run of the program, from the sign-in to its end.</summary>
internal sealed class PlayedTown
{
    /// <summary>Seconds between two payments of each automated business, which pays 10 each time.</summary>
    public static readonly double[] Periods = [10, 7, 0.9, 3600];

    private readonly Lifecycle _lifecycle;

    public PlayedTown(Device device)
    {
        Host = device.Start();
        Host.SignIn();
        string? save = UserService.Instance.CurrentSession!.PlayerData.gameState is null ? null : GameModel.WriteSave();
        Town = Host.NewTown(save);
        PlayerSaveState.Instance.Initialized = true;
        UserService.Instance.Initialize(Town.Container);
        foreach (double period in Periods) Town.AddOwnedBusiness("every" + period, new { baseSpeed = period });
        Town.Open();
        PexilLoader.Instance.IsLoaded = true;
        _lifecycle = new SceneObject("Lifecycle").Add<Lifecycle>();
        _lifecycle.Offline = Town.Offline;
    }

    public GameHost Host { get; }

    public Town Town { get; }

    /// <summary>Only what the test asks for is saved from here on.</summary>
    public void StopSaving()
    {
        Host.Run(seconds: 1);
        _lifecycle.Enabled = false;
    }

    public void Close() => Host.Dispose();

    /// <summary>Ends the program without its last save.</summary>
    public void Kill()
    {
        Host.IsOffline = true;
        Host.Dispose();
    }

    /// <summary>Does at the system's notices what the application's root does.</summary>
    private sealed class Lifecycle : Component
    {
        public OfflineActivityTracker Offline { get; set; } = null!;

        protected override void OnFrame() => Save(false, false);

        protected override void OnAppPaused(bool paused)
        {
            Offline.OnApplicationPaused(paused);
            Save(paused, paused);
        }

        protected override void OnAppFocused(bool focused)
        {
            if (!focused) Save(true, false);
        }

        protected override void OnAppQuit() => Save(true, true);

        private void Save(bool immediately, bool critical)
        {
            if (Enabled) UserService.Instance.UserSaver.RequestSave(immediately, critical).DoNotAwait();
        }
    }
}

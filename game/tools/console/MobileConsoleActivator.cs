using Tools;

namespace MobileConsole;

/// <summary>Opens the console at a key or a shake, in a debug build.</summary>
public class MobileConsoleActivator : Component
{
    [Authored]
    public Template MobileConsolePrefab = null!;

    [Authored(Optional = true)]
    private float _accelerometerUpdateInterval = 1 / 60f, _lowPassKernelWidthInSeconds = 1, _shakeDetectionThreshold = 2;

    [Authored(Optional = true)]
    private Key _standaloneKeyCode = Key.F1;

    [Authored(Optional = true)]
    private bool _forceSpawn, _showOnError;

    private ShakeDetector _shake = null!;
    private MobileConsoleHandler? _spawnedMobileConsole;
    private bool _consoleIsShown;

    public void SpawnConsole()
    {
        _consoleIsShown = true;
        if (!_spawnedMobileConsole.Exists())
        {
            _spawnedMobileConsole = MobileConsolePrefab.Create<MobileConsoleHandler>();
            _spawnedMobileConsole.Object.KeepBetweenScenes();
            _spawnedMobileConsole.OnConsoleHidden += OnConsoleHidden;
            _spawnedMobileConsole.OnConsoleShown += OnConsoleShown;
            _spawnedMobileConsole.OnConsoleError += OnConsoleError;
        }
        _spawnedMobileConsole.Show();
    }

    public void HideConsole() => _spawnedMobileConsole?.Hide();

    protected override void OnCreated()
    {
        _shake = new ShakeDetector(_accelerometerUpdateInterval, _lowPassKernelWidthInSeconds, _shakeDetectionThreshold);
        Enabled = Debug.isDebugBuild;
        if (!_forceSpawn) return;
        _forceSpawn = false;
        SpawnConsole();
        HideConsole();
    }

    protected override void OnFrame()
    {
        if (!_consoleIsShown && (InputState.IsPressed(_standaloneKeyCode) || _shake.IsShaken())) SpawnConsole();
    }

    private void OnConsoleShown() => _consoleIsShown = true;

    private void OnConsoleHidden() => (_consoleIsShown, Enabled) = (false, true);

    private void OnConsoleError()
    {
        if (_showOnError) SpawnConsole();
    }
}

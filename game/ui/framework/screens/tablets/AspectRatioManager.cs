using System.Numerics;
using Core.Utils.Constants;
using Vuxo.ManagerHandlerContract;

namespace Features.TabletScreenSupport;

/// <summary>
/// Follows the screen's shape and gives every handler the settings for it. On tablets and unfolded phones the player can choose
/// to keep the phone's layout.
/// </summary>
public class AspectRatioManager : Component, IGenericManager<AspectRatioHandler>
{
    private const float Tolerance = 1e-6f;

    [Authored]
    private AspectRatioSettings DefaultAspectRatioSettings = null!;

    [Authored]
    private List<AspectRatioSettings> AspectRatioSettings = null!;

    private readonly List<AspectRatioHandler> _ratioHandlers = [];
    private float _previousAspectRatio;

    /// <summary>Whether the player keeps the phone's layout on larger screens.</summary>
    public static bool IsClassic
    {
        get => Preferences.GetNumber(PlayerPrefKeyConstants.TABLET_CLASSIC_MODE_IS_ON) != 0;
        set => Preferences.SetNumber(PlayerPrefKeyConstants.TABLET_CLASSIC_MODE_IS_ON, value ? 1 : 0);
    }

    public void RegisterHandler(AspectRatioHandler handler) => _ratioHandlers.Add(handler);

    public void UnregisterHandler(AspectRatioHandler handler) => _ratioHandlers.Remove(handler);

    public void ApplySettingsTo(AspectRatioHandler handler) => handler.ApplySettings(GetSettings(GetAspectRatio()));

    /// <summary>Applies the settings again, after the player has chosen another layout.</summary>
    public void RefreshDisplay()
    {
        foreach (AspectRatioHandler handler in _ratioHandlers.ToArray()) ApplySettingsTo(handler);
    }

    /// <summary>The last that cover the shape, if the screen is a tablet's and the player doesn't want the phone's layout.</summary>
    public AspectRatioSettings GetSettings(float aspectRatio)
    {
        AspectRatioSettings? special = IsOnTabletOrFoldPhones() && !IsClassic
            ? AspectRatioSettings.FindLast(settings => settings.Covers(aspectRatio))
            : null;
        AspectRatioSettings chosen = special ?? DefaultAspectRatioSettings;
        chosen.CurrentAspectRatio = aspectRatio;
        return chosen;
    }

    public bool IsOnTabletOrFoldPhones()
    {
        float aspectRatio = GetAspectRatio();
        return AspectRatioSettings.Exists(settings =>
            settings.SettingsName is TabletScreenSupport.AspectRatioSettings.Tablets or TabletScreenSupport.AspectRatioSettings.FoldPhones
            && settings.Covers(aspectRatio));
    }

    public float GetAspectRatio()
    {
        Vector2 screen = App.ScreenSize;
        return screen.Y / screen.X;
    }

    /// <summary>Applies the settings again if the screen has changed its shape.</summary>
    public void FollowScreen()
    {
        float aspectRatio = GetAspectRatio();
        if (MathF.Abs(aspectRatio - _previousAspectRatio) <= Tolerance * MathF.Max(aspectRatio, _previousAspectRatio)) return;
        _previousAspectRatio = aspectRatio;
        RefreshDisplay();
    }

    protected override void OnCreated()
    {
        ManagerContract<AspectRatioManager, AspectRatioHandler>.RegisterManager(this);
        DefaultAspectRatioSettings.SettingsName = TabletScreenSupport.AspectRatioSettings.Default;
        DefaultAspectRatioSettings.CurrentAspectRatio = GetAspectRatio();
    }

    protected override void OnStarted() => _previousAspectRatio = GetAspectRatio();

    protected override void OnFrame() => FollowScreen();

    protected override void OnDestroyed() => ManagerContract<AspectRatioManager, AspectRatioHandler>.UnregisterManager(this);
}

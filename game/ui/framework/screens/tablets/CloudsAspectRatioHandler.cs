using System.Collections;
using System.Numerics;
using Features.TabletScreenSupport;
using UI;

namespace Features.ParalaxClouds;

/// <summary>A curtain of clouds at one side of the map, on screens that are wider than the map.</summary>
public class CloudsAspectRatioHandler : AspectRatioHandler
{
    /// <summary>The names of the settings with which the clouds are there.</summary>
    [Authored]
    private List<string> ShowOnlyForAspectRatios = null!;

    /// <summary>The left curtain otherwise.</summary>
    [Authored(Optional = true)]
    private bool IsRightCurtain;

    /// <summary>What is moved to the map's edge.</summary>
    [Authored]
    private Node Anchor = null!;

    [Authored(Optional = true)]
    private bool IsOnCollectionsScreen;

    private SceneObject? _map;
    private Routine? _latePlacement;

    public override void ApplySettings(AspectRatioSettings settings)
    {
        Object.SetActive(ShowOnlyForAspectRatios.Contains(settings.SettingsName));
        AnchorSoon();
    }

    // The screen may have changed its shape while the town was hidden.
    protected override void OnEnabled() => AnchorSoon();

    protected override void OnStarted()
    {
        if (IsOnCollectionsScreen) AnchorClouds();
        Listen();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        StopRoutine(_latePlacement);
        StopListening();
    }

    private void AnchorSoon()
    {
        StopRoutine(_latePlacement);
        _latePlacement = ActiveAndEnabled ? StartRoutine(AnchorInNextFrame()) : null;
    }

    private IEnumerator AnchorInNextFrame()
    {
        yield return null;
        AnchorClouds();
    }

    private void Listen()
    {
        StopListening();
        if (IsOnCollectionsScreen) CollectionsMap.OnMapInitialized += AnchorClouds;
        else Map.OnMapInitialized += AnchorClouds;
    }

    private void StopListening()
    {
        CollectionsMap.OnMapInitialized -= AnchorClouds;
        Map.OnMapInitialized -= AnchorClouds;
    }

    private void AnchorClouds()
    {
        Debug.Log("Anchoring clouds...");
        if (!_map.Exists()) _map = IsOnCollectionsScreen ? SceneObject.FindAny<CollectionsMap>()?.Object : SceneObject.FindAny<Map>()?.Object;
        if (_map is null) return;
        if (_map.Node is not LayoutRect map)
        {
            Debug.LogError("The map has no layout rectangle to put clouds beside");
            return;
        }
        Span<Vector3> corners = stackalloc Vector3[4];
        map.WorldCorners(corners);
        Anchor.Position = Anchor.Position with { X = corners[IsRightCurtain ? 2 : 0].X };
    }
}

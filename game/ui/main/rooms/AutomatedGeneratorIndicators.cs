/*
 * Keeps one helper object that is moved between the rooms of automated businesses while the main
 * screen is shown. Refresh shuffles those businesses, works out the interval and starts a routine
 * that waits and then places the helper. The helper's clip reports its end through
 * AutomatedCharacterStateRelay to OnSequenceEnded, which hides it and starts the next wait. A
 * business becoming automated, or a return to the main screen, leads to Refresh again; other
 * screens stop the visits. Initialize must run before any of this.
 */
using System.Collections;
using System.Numerics;
using Core;
using Core.Utils;
using UI.Screens;
using Veltrane;

namespace UI;

/// <summary>
/// Sends a helper from one automated business to the next, in an order drawn by lot, and the more often the more there are.
/// A visit ends when the helper's animation says so.
/// </summary>
public class AutomatedGeneratorIndicators : Component
{
    private readonly List<IGenerator> _automatedGenerators = [];
    private EntityStats _entityStats = null!;
    private ScreenManager _screenManager = null!;
    private ActionLayer _actionLayer = null!;
    private MainScreen _mainScreen = null!;
    /// <summary>
    /// Not reset by Refresh; MoveToNextDisplay brings it back to 0 when it is past the end of the
    /// list.
    /// </summary>
    private int _indicatorIndex;
    private Template _characterPrefab = null!;
    private SceneObject? _spawnedIndicator;
    private Animator? _spawnedCharacterAnimator;
    private float _indicatorBaseRate;
    private float _indicatorRoomRate;
    /// <summary>
    /// In milliseconds, like the timestamps it is compared with.
    /// </summary>
    private float _timeBetweenIndicators = 1;
    private Routine? _showIndicatorRoutine;
    /// <summary>
    /// Epoch milliseconds at the end of the last visit. It starts at 0, so the first visit doesn't
    /// wait.
    /// </summary>
    private long _lastSpawnedTimestamp;

    /// <param name="indicatorRateBase">Visits a second while no business is automated.</param>
    /// <param name="indicatorRatePerRoom">What each automated business adds to that.</param>
    public void Initialize(float indicatorRateBase, float indicatorRatePerRoom, Template characterPrefab, MainScreen mainScreen)
    {
        DependencyContainer container = PexilLoader.Instance.DependencyContainer!;
        _entityStats = container.Resolve<EntityStats>();
        _screenManager = container.Resolve<ScreenManager>();
        _actionLayer = container.Resolve<ActionLayer>();
        _indicatorBaseRate = indicatorRateBase;
        _indicatorRoomRate = indicatorRatePerRoom;
        _characterPrefab = characterPrefab;
        _mainScreen = mainScreen;
        this.Listen<GeneratorStateChangedEvent>(container.Resolve<IActionManager>(), OnGeneratorStateChanged);
        _actionLayer.OnScreenChanged += OnScreenChanged;
        SpawnIndicator();
        Refresh();
    }

    /// <summary>
    /// The relay calls this when a visit begins, and nothing has to be done then.
    /// </summary>
    public void OnSequenceStarted()
    {
    }

    /// <summary>The helper has done what there was to do in the room.</summary>
    public void OnSequenceEnded()
    {
        // Set before StartVisits, because the new routine measures its wait from here. The
        // interval thus runs from the end of one visit, not from its beginning.
        _lastSpawnedTimestamp = Now;
        HideIndicator();
        StartVisits();
    }

    protected override void OnDestroyed()
    {
        StopVisits();
        // Null if Initialize never ran.
        if (_actionLayer is not null) _actionLayer.OnScreenChanged -= OnScreenChanged;
        if (_spawnedIndicator.Exists()) _spawnedIndicator.Destroy();
    }

    private static long Now => (long)TimeConverter.ToEpochMs(Clock.UtcNow);

    private void SpawnIndicator()
    {
        // Created inactive so that it isn't seen before it has a room. The searches below must
        // therefore include inactive objects.
        _spawnedIndicator = _characterPrefab.Create(active: false);
        _spawnedIndicator.GetInChildren<AutomatedCharacterStateRelay>(inactive: true)!.SetAutomatedGeneratorIndicators(this);
        _spawnedCharacterAnimator = _spawnedIndicator.GetInChildren<Animator>(inactive: true);
    }

    private void HideIndicator()
    {
        if (_spawnedIndicator.Exists()) _spawnedIndicator.SetActive(false);
    }

    private void Refresh()
    {
        // A waiting routine reads the list by index after its wait, so it has to stop before the
        // list is cleared and refilled.
        StopVisits();
        _automatedGenerators.Clear();
        List<IGenerator> shuffled = [.. _entityStats.StageGenerators];
        shuffled.Shuffle();
        _automatedGenerators.AddRange(shuffled.Where(generator => generator.IsAutomated()));
        // The rates are visits per second and the result is milliseconds. A base of 0.1 and 0.025
        // per room with 4 automated businesses make 0.2 visits a second, which is 5000.
        _timeBetweenIndicators = 1 / (_indicatorBaseRate + _indicatorRoomRate * _automatedGenerators.Count) * 1000;
        StartVisits();
    }

    private void StartVisits()
    {
        // Away from the main screen no routine starts; OnScreenChanged calls Refresh on the way
        // back.
        if (Object.ActiveInTree && _screenManager.CurrentScreen == GameScreen.Type.MainScreen)
            _showIndicatorRoutine = StartRoutine(MoveToNextDisplay());
    }

    private void StopVisits()
    {
        StopRoutine(_showIndicatorRoutine);
        _showIndicatorRoutine = null;
    }

    private IEnumerator MoveToNextDisplay()
    {
        if (_indicatorIndex >= _automatedGenerators.Count) _indicatorIndex = 0;
        if (_automatedGenerators.Count == 0) yield break;
        long sinceLast = Now - _lastSpawnedTimestamp;
        // Waits just for what is left of the interval: of 5000 with 2000 already gone, 3 seconds.
        if (_timeBetweenIndicators > sinceLast) yield return new WaitSeconds((_timeBetweenIndicators - sinceLast) / 1000);

        string id = _automatedGenerators[_indicatorIndex].generatorData.id;
        GeneratorRow? room = _mainScreen.generatorPanels.Find(row => row.GeneratorId == id);
        // A failure in one room is logged and the index still moves on, so the next visit tries
        // another business where there is one.
        try
        {
            PlaceIndicatorInRoom(room);
        }
        catch (Exception failure)
        {
            Debug.LogException(new Exception($"Error showing AGI for room {room?.GeneratorId}, {failure}", failure));
        }
        // The routine ends after one visit; OnSequenceEnded or Refresh starts the next.
        _showIndicatorRoutine = null;
        _indicatorIndex++;
    }

    private void PlaceIndicatorInRoom(GeneratorRow? room)
    {
        if (!this.Exists()) return;
        if (room is null)
        {
            Debug.LogException(new NullReferenceException("Room was null!"));
            return;
        }
        // The helper is a child of the room it last visited and may have been destroyed with it,
        // in which case a new one is made.
        if (!_spawnedIndicator.Exists()) SpawnIndicator();
        _spawnedIndicator!.SetActive(false);
        Animator animator = _spawnedCharacterAnimator!;
        // The animator stays off while the helper is moved and is turned on again after the Reset
        // trigger is set, so the clip starts over in the new room.
        animator.Enabled = false;
        _spawnedIndicator.Node.SetParent(room.Node);
        // Position and scale are local to the room, so they are set after the parent. A scale of
        // -1 on the first axis mirrors the helper.
        _spawnedIndicator.Node.LocalPosition = room.AutomatedIndicatorPosition;
        _spawnedIndicator.Node.LocalScale = new Vector3(room.AutomatedIndicatorFlip ? -1 : 1, 1, 1);
        _spawnedIndicator.SetActive(true);
        animator.SetTrigger("Reset");
        animator.Enabled = true;
    }

    private void OnGeneratorStateChanged(GeneratorStateChangedEvent changed)
    {
        // Reacts just to the step into AutoCollect. Changes that start from AutoCollect, or don't
        // end in it, leave list and interval alone.
        if (changed is { previousState: not GeneratorStateType.AutoCollect, currentState: GeneratorStateType.AutoCollect }) Refresh();
    }

    private void OnScreenChanged(ScreenChangedEvent changed)
    {
        if (changed.ScreenType == GameScreen.Type.MainScreen)
        {
            Refresh();
            return;
        }
        // Ends a pending wait as well as a visit in progress, whose helper would otherwise remain
        // visible.
        StopVisits();
        HideIndicator();
    }
}

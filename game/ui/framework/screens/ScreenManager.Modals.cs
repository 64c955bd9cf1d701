using UI.Modals;
using Vuxo.Audio;

namespace Core;

// The dialogs: each priority has one that is active and a queue of others. What is on top is the active one of the highest priority.
public partial class ScreenManager
{
    /// <summary>One press often brings up several dialogs, or the same one again. Their sounds on top of each other would only be too loud.</summary>
    private const float OneOpeningSeconds = 0.1f;

    [Authored]
    private Canvas _modalCanvas = null!;

    [Authored]
    private Canvas _highPriorityCanvas = null!;

    /// <summary>Stands among the dialogs.</summary>
    [Authored]
    private Canvas _inputBlocker = null!;

    /// <summary>Templates for dialogs whose own ones are not to be used: the others are found by their names.</summary>
    [Authored(Optional = true)]
    public List<Template?> spawnableModals = [];

    [Authored(Optional = true)]
    public string soundOpenModal = "";

    [Authored(Optional = true)]
    public string soundCloseModal = "";

    private readonly Dictionary<Type, Template> _spawnableModalDictionary = [];
    private readonly ModalQueue[] _modalQueues = [new(Modal.Priority.High), new(Modal.Priority.Medium), new(Modal.Priority.Low)];

    private Action? _afterModals;
    private double _openingHeardAt = double.NegativeInfinity;

    /// <summary>The queues have settled, with at most a dialog of low priority on the screen.</summary>
    public event Action? OnModalChange;

    /// <summary>What every dialog plays when it closes.</summary>
    public static string SoundCloseModal
    {
        get => ProcessState.Of<State>().SoundCloseModal;
        private set => ProcessState.Of<State>().SoundCloseModal = value;
    }

    /// <summary>Holds back the dialogs about new cards while the server pays the player.</summary>
    public bool preventUpgradeableModals { get; set; }

    public Canvas ModalCanvas => _modalCanvas;

    public Canvas HighPriorityCanvas => _highPriorityCanvas;

    /// <summary>The dialog on top, or null.</summary>
    public Modal? ActiveModal => Array.Find(_modalQueues, static queue => queue.Active is not null)?.Active;

    /// <summary>Whether any dialog is shown or waits.</summary>
    public bool AreModalsQueued => _modalQueues.Any(queue => queue.Active is not null || queue.Waiting.Count > 0);

    /// <summary>Whether there is such a dialog to open.</summary>
    public bool ModalReady<T>() where T : Modal => FindTemplate(typeof(T)) is not null;

    /// <summary>
    /// Opens a dialog: in its turn, or at once in place of the one shown, which comes again later. Whoever opens it then tells it
    /// what it is about. Gives the one that is already there when the class allows only one, and null when there is no template.
    /// </summary>
    public T? ShowModal<T>(bool forceToTopOfQueue) where T : Modal
    {
        if (FindTemplate(typeof(T)) is not { } template) return null;
        T settings = template.Peek<T>()!;
        if (!settings.AllowMultipleInstances)
        {
            if (ActiveModal is T active) return active;
            if (ModalIsQueued(settings, out Modal? queued)) return (T)queued!;
        }

        bool isHigh = settings.modalPriority == Modal.Priority.High;
        T modal = template.Create<T>((isHigh ? _highPriorityCanvas : _modalCanvas).Node);
        modal.OnClose += () => RemoveModal(modal);
        bool isFirst = forceToTopOfQueue || (!modal.ComesLast && QueueOf(modal).Active is { ComesLast: true });
        if (isFirst && Object.ActiveInTree) PutOnTop(modal);
        else AddToModalQueue(modal);
        modal.Node.SetAsLastSibling();
        modal.Initialize();
        UpdateModalQueue();
        _dependencyContainer?.TryResolveNullable<ActionLayer>()?.OnModalShown?.Invoke(new ModalShownEvent(modal));
        TellScreenView(modal);
        return modal;
    }

    /// <summary>Does this when the last dialog has closed, before a tutorial can begin. Leaving the stage forgets it.</summary>
    public void AfterModals(Action next) => _afterModals = next;

    /// <summary>Whether a dialog of exactly this class waits among those of its priority.</summary>
    public bool ModalIsQueued(Modal modal, out Modal? instance)
    {
        instance = QueueOf(modal).Waiting.Find(other => other.GetType() == modal.GetType());
        return instance is not null;
    }

    /// <summary>Hides the dialog until its turn comes.</summary>
    public void AddToModalQueue(Modal modal)
    {
        QueueOf(modal).Waiting.Add(modal);
        modal.Object.SetActive(false);
    }

    /// <summary>Brings up what is due, and tells the dialog on top that it is shown. While the manager is switched off, all dialogs wait.</summary>
    public void UpdateModalQueue()
    {
        if (!Object.ActiveInTree) return;
        foreach (ModalQueue queue in _modalQueues) queue.Waiting.RemoveAll(modal => !modal.Exists());
        Debug.SetAttribute("ActiveModals", string.Concat(_modalQueues.SelectMany(queue => queue.All).Select(modal => modal.GetType().Name + ", ")));
        foreach (ModalQueue queue in _modalQueues)
        {
            bool isLow = queue.Priority == Modal.Priority.Low;
            bool isNew = queue.TakeNext();
            if (queue.Active is not { } active) continue;
            if (!isLow && active.HidesGame) HideGameContent();
            active.Object.SetActive(true);
            active.OnShown();
            SoundOpening();
            if (isNew || !isLow) return;
        }
        OnModalChange?.Invoke();
        if (!AreModalsQueued)
        {
            (Action? next, _afterModals) = (_afterModals, null);
            next?.Invoke();
        }
        CheckForClearMainScreen();
    }

    /// <summary>Closes the dialogs, shown or waiting, that would still take pearls and tickets for an event that is over.</summary>
    public void CloseWhatEndsWithEvent()
    {
        foreach (Modal modal in _modalQueues.SelectMany(queue => queue.All).Where(modal => modal.EndsWithEvent).ToArray()) modal.Close();
    }

    /// <summary>Whether taps reach nothing for now.</summary>
    public void SetInputBlocked(bool blocked) => _inputBlocker.Object.SetActive(blocked);

    private void RegisterModals()
    {
        if (_spawnableModalDictionary.Count > 0) return;
        for (int i = 0; i < spawnableModals.Count; i++)
        {
            if (spawnableModals[i] is not { } template)
                Debug.LogError($"Modal at index {i} of count {spawnableModals.Count} was null!");
            else if (template.Peek<Modal>() is { } modal && !_spawnableModalDictionary.TryAdd(modal.GetType(), template))
                Debug.LogWarning($"Duplicate modals detected\nModal Type: {modal.GetType().FullName}");
        }
    }

    private Template? FindTemplate(Type modal)
    {
        if (_dependencyContainer is null) return null;
        if (!_spawnableModalDictionary.TryGetValue(modal, out Template? template) && Templates.Has(modal.Name))
            _spawnableModalDictionary[modal] = template = Templates.Get(modal.Name);
        return template;
    }

    private void SoundOpening()
    {
        double now = GameTime.UnscaledNowPrecise;
        if (now - _openingHeardAt < OneOpeningSeconds) return;
        _openingHeardAt = now;
        Sounds.PlaySound(soundOpenModal);
    }

    private ModalQueue QueueOf(Modal modal) => _modalQueues[(int)modal.modalPriority];

    private void PutOnTop(Modal modal)
    {
        ModalQueue queue = QueueOf(modal);
        if (queue.Active is { } active) AddToModalQueue(active);
        queue.Active = modal;
        modal.Object.SetActive(true);
        if (modal.HidesGame) HideGameContent();
        else ShowGameContent();
    }

    /// <summary>Runs first of all that hear of a dialog's end. One that only waits leaves its queue, and nothing else changes.</summary>
    private void RemoveModal(Modal modal)
    {
        ModalQueue queue = QueueOf(modal);
        queue.Waiting.Remove(modal);
        if (queue.Active != modal) return;
        if (modal.HidesGame) ShowGameContent();
        queue.Active = null;
        UpdateModalQueue();
        // Whoever has clicked through the dialogs doesn't mean the town that lies beneath.
        if (!AreModalsQueued) PointerInput.EndClicks();
    }

    private void ForgetModals()
    {
        _afterModals = null;
        foreach (ModalQueue queue in _modalQueues)
        {
            queue.Active = null;
            queue.Waiting.Clear();
        }
    }

    private void DestroyModals()
    {
        foreach (Node child in _modalCanvas.Node)
        {
            if (child.Object != _inputBlocker.Object) child.Object.Destroy();
        }
        foreach (Node child in _highPriorityCanvas.Node) child.Object.Destroy();
    }

    private sealed class ModalQueue(Modal.Priority priority)
    {
        public Modal.Priority Priority => priority;

        public Modal? Active { get; set; }

        public List<Modal> Waiting { get; } = [];

        public IEnumerable<Modal> All => Active is null ? Waiting : Waiting.Prepend(Active);

        /// <summary>Makes the first that waits the active one, if the place is free.</summary>
        public bool TakeNext()
        {
            if (Active is not null || Waiting.Count == 0) return false;
            Active = Waiting.Find(static modal => modal.ComesFirst) ?? Waiting.Find(static modal => !modal.ComesLast) ?? Waiting[0];
            Waiting.Remove(Active);
            return true;
        }
    }

    private sealed class State
    {
        public string SoundCloseModal = "";
    }
}

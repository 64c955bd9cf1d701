namespace Lantern;

/// <summary>
/// Work of outside services on other threads: requests, files, anything that the game awaits. The headless host lets none of
/// it race a frame, and quitting waits for it, so that a last save can finish.
/// </summary>
public sealed class PlatformWork
{
    private static readonly AsyncLocal<PlatformWork?> Running = new();

    private readonly string _name;
    private int _sleeping;

    private PlatformWork(string name) => _name = name;

    /// <summary>The work that the calling code belongs to, if any.</summary>
    internal static PlatformWork? Current => Running.Value;

    /// <summary>Starts the work away from the main thread's context; the caller's await resumes on the main thread in a later frame.</summary>
    /// <param name="name">Says what is being done, should it never end.</param>
    /// <param name="work">May wait on the clock's time provider; must not touch scene objects.</param>
    public static Task<T> Run<T>(string name, Func<Task<T>> work)
    {
        // A part of other work: that one's result is what comes back to the main thread.
        if (Running.Value != null)
            return work();
        var all = ProcessState.Of<InFlight>();
        var mainThread = ProcessState.Of<MainThreadContext>();
        var item = new PlatformWork(name);
        var result = new TaskCompletionSource<T>();
        all.Add(item);
        SynchronizationContext? context = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(null);
        Running.Value = item;
        try
        {
            Finish(work());
        }
        catch (Exception e)
        {
            Finish(Task.FromException<T>(e));
        }
        finally
        {
            Running.Value = null;
            SynchronizationContext.SetSynchronizationContext(context);
        }
        return result.Task;

        void Finish(Task<T> task) => task.ContinueWith(
            ended =>
            {
                // Posted before the work counts as over, so that the frame that waited for it sees its result.
                mainThread.Post(_ => result.SetFromTask(ended), null);
                all.Remove(item);
            },
            CancellationToken.None,
            TaskContinuationOptions.ExecuteSynchronously,
            TaskScheduler.Default);
    }

    public static Task Run(string name, Func<Task> work) => Run(name, async () =>
    {
        await work().ConfigureAwait(false);
        return true;
    });

    /// <summary>Marks the work as waiting for the clock: a frame need not wait for it.</summary>
    internal void Sleep() => Interlocked.Increment(ref _sleeping);

    internal void Wake() => Interlocked.Decrement(ref _sleeping);

    /// <summary>All the work of this run of the program that hasn't ended.</summary>
    internal sealed class InFlight
    {
        private readonly List<PlatformWork> _items = [];

        public bool IsEmpty
        {
            get
            {
                lock (_items)
                    return _items.Count == 0;
            }
        }

        /// <summary>Whether some of it is running, not waiting for the clock.</summary>
        public bool IsBusy
        {
            get
            {
                lock (_items)
                    return _items.Exists(item => Volatile.Read(ref item._sleeping) == 0);
            }
        }

        public void WaitWhileBusy(TimeSpan patience)
        {
            if (IsBusy && !SpinWait.SpinUntil(() => !IsBusy, patience))
                throw new TimeoutException($"Still at work after {patience.TotalSeconds} s: {this}");
        }

        public void Add(PlatformWork item)
        {
            lock (_items)
                _items.Add(item);
        }

        public void Remove(PlatformWork item)
        {
            lock (_items)
                _items.Remove(item);
        }

        public override string ToString()
        {
            lock (_items)
                return string.Join(", ", _items.Select(item => item._name));
        }
    }
}

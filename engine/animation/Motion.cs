namespace Lantern;

/// <summary>Something that moves by itself for a while.</summary>
internal interface IMoving
{
    /// <summary>Moves on by so many seconds of game time. False once it is at rest: then it is forgotten until it is added again.</summary>
    bool Move(float seconds);

    /// <summary>Kept by <see cref="Motion"/>: whether it is in the list.</summary>
    bool IsMoving { get; set; }
}

/// <summary>All that moves right now. What is at rest isn't in the list and costs nothing.</summary>
internal static class Motion
{
    private static State Now => ProcessState.Of<State>();

    public static bool IsAtRest => Now.Items.Count == 0;

    /// <summary>Lets it move from this frame on, beginning with a step of no time. Does nothing if it moves already.</summary>
    public static void Add(IMoving thing)
    {
        if (thing.IsMoving)
            return;
        thing.IsMoving = true;
        Now.Items.Add(new Entry(thing, IsNew: true));
    }

    public static void Step()
    {
        List<Entry> items = Now.Items;
        float seconds = GameTime.Delta;
        int kept = 0;
        // What is added meanwhile gets its first step in this frame too.
        for (int i = 0; i < items.Count; i++)
        {
            Entry entry = items[i];
            entry.Thing.IsMoving = Move(entry.Thing, entry.IsNew ? 0 : seconds);
            if (entry.Thing.IsMoving)
                items[kept++] = new Entry(entry.Thing, IsNew: false);
        }
        items.RemoveRange(kept, items.Count - kept);
    }

    private static bool Move(IMoving thing, float seconds)
    {
        try
        {
            return thing.Move(seconds);
        }
        catch (Exception e)
        {
            Log.Exception(e, thing.ToString());
            return false;
        }
    }

    private readonly record struct Entry(IMoving Thing, bool IsNew);

    private sealed class State
    {
        public readonly List<Entry> Items = [];
    }
}

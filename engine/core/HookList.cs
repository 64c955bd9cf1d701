namespace Lantern;

/// <summary>
/// The components on which one hook is called, in the order in which they were enabled. Components may come and go while
/// it is being called: who leaves is skipped, who comes has to wait for the next round.
/// </summary>
internal sealed class HookList(Hook hook)
{
    private Component?[] _items = new Component?[16];
    private int _count;
    private bool _hasHoles;

    public void Add(Component component)
    {
        if (_count == _items.Length)
            Array.Resize(ref _items, _count * 2);
        _items[_count++] = component;
    }

    public void Remove(Component component)
    {
        int index = _items.AsSpan(0, _count).LastIndexOf(component);
        if (index < 0)
            return;
        _items[index] = null;
        _hasHoles = true;
    }

    public void Call(bool argument = false)
    {
        int count = _count;
        for (int i = 0; i < count; i++)
            _items[i]?.Call(hook, argument);
        if (_hasHoles)
            CloseHoles();
    }

    private void CloseHoles()
    {
        int kept = 0;
        for (int i = 0; i < _count; i++)
        {
            if (_items[i] is { } component)
                _items[kept++] = component;
        }
        Array.Clear(_items, kept, _count - kept);
        _count = kept;
        _hasHoles = false;
    }
}

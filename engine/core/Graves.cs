namespace Lantern;

/// <summary>What is to be destroyed at the end of this frame or, of objects, of a later one.</summary>
internal sealed class Graves
{
    private readonly List<(double Due, SceneObject Object)> _later = [];
    private List<(SceneObject? Object, Component? Component)> _now = [], _spare = [];

    public void Add(Component component) => _now.Add((null, component));

    public void Add(SceneObject thing, float afterSeconds)
    {
        if (afterSeconds > 0)
            _later.Add((GameTime.NowPrecise + afterSeconds, thing));
        else
            _now.Add((thing, null));
    }

    public void Close()
    {
        if (_later.Count > 0)
            TakeDue(GameTime.NowPrecise);
        // The last hooks may condemn others: they go in the same frame.
        while (_now.Count > 0)
        {
            (_now, _spare) = (_spare, _now);
            foreach ((SceneObject? thing, Component? component) in _spare)
            {
                thing?.End();
                component?.End();
            }
            _spare.Clear();
        }
    }

    private void TakeDue(double now)
    {
        int kept = 0;
        for (int i = 0; i < _later.Count; i++)
        {
            if (_later[i].Due <= now)
                _now.Add((_later[i].Object, null));
            else
                _later[kept++] = _later[i];
        }
        _later.RemoveRange(kept, _later.Count - kept);
    }
}

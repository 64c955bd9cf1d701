namespace ScrollExtension.Core;

/// <summary>Where the rows of a list begin and end, whether they exist or not.</summary>
internal sealed class CellOffsets
{
    // A row's size has its spacing in it, but for the first and the last row.
    private readonly List<float> _sizes = [], _offsets = [];
    private float _frontPadding, _spacing;

    public int Count => _offsets.Count;

    /// <summary>The end of the last row.</summary>
    public float End => _offsets[^1];

    public void Measure(int count, Func<int, float> lengthOf, float spacing, float frontPadding)
    {
        (_spacing, _frontPadding) = (spacing, frontPadding);
        _sizes.Clear();
        _offsets.Clear();
        float end = frontPadding;
        for (int i = 0; i < count; i++)
        {
            float size = lengthOf(i) + (i == 0 || i == count - 1 ? 0 : spacing);
            _sizes.Add(size);
            _offsets.Add(end += size);
        }
    }

    public float SizeOf(int index) => _sizes[index];

    public float EndOf(int index) => _offsets[index];

    /// <summary>The scroll position at which the row begins at the front edge; behind the last row, that one's end.</summary>
    public float StartOf(int index) =>
        Count == 0 ? 0 : index == 0 ? _frontPadding : index < Count ? _offsets[index - 1] + _spacing : End;

    /// <summary>The row at that scroll position; the last one for any that is beyond it.</summary>
    public int IndexAt(float position)
    {
        int index = _offsets.BinarySearch(position);
        return Math.Min(index < 0 ? ~index : index, Count - 1);
    }
}

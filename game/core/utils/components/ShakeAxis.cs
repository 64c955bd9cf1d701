namespace Core.Utils;

/// <summary>Whether, and how far at most, a shake moves along an axis.</summary>
public class ShakeAxis
{
    public bool active;
    public float amount;

    public float Offset(float share) => active ? share * amount : 0;
}

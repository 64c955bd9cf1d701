namespace UI;

/// <summary>The people who stand in a shop: the more customers it has, the more of them are seen.</summary>
public class ShopCrowd : Component
{
    [Authored]
    private Picture[] _figures = [];

    /// <summary>For each figure, the number of customers from which it is there.</summary>
    [Authored]
    private int[] _arriveAt = [];

    [Authored]
    private Sprite[] _looks = [];

    /// <summary>Lets as many figures be seen as stand for this number of customers.</summary>
    public void Show(int customers)
    {
        // By the shop's place on the hill, so that neighbours have different people in them.
        int firstLook = Object.GetInParents<GeneratorPlaceholder>(inactive: true)?.Node.SiblingIndex ?? 0;
        for (int i = 0; i < _figures.Length; i++)
        {
            _figures[i].Sprite = _looks[(firstLook + i) % _looks.Length];
            _figures[i].Object.SetActive(customers >= _arriveAt[i]);
        }
    }
}

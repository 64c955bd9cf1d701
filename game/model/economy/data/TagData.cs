/*
 * A tag that is nothing but an id; a copy keeps that id and so stands for the same tag.
 */
namespace Veltrane;

public class TagData : ITagData
{
    private string _id = Chance.NewId().ToString();

    public TagData()
    {
    }

    public TagData(string id) => _id = id;

    public TagData(TagData other) => _id = other._id;

    public string id => _id;

    public bool isContentSpecific => false;
}

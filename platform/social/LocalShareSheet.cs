using Platform.Sheets;

namespace Platform.Social;

/// <summary>Where a phone offers its messengers, this offers the clipboard.</summary>
public sealed class LocalShareSheet(Surroundings surroundings, Action<string> copy)
{
    public async Task Share(string title, string text)
    {
        var sheet = new Sheet(title, new SheetText("share_sheet_text", text)) { Source = "share_sheet_source", Choices = ["share_sheet_copy"] };
        if ((await surroundings.Sheet.Ask(sheet)).Choice != null) copy(text);
    }
}

using Core.Loading;
using Localization;
using Veltrane;

namespace UI;

/// <summary>What loading screens say: a phrase for each stage, and tips for the time until it is over.</summary>
public class LoadingPhrases : IDataAsset
{
    private string _language = "EN";
    private List<LoadingStepPhrase> _loadingStepPhrases = [];
    private List<string> _loadingTutorialPhrases = [];
    private Dictionary<string, string>? _loadingStepPhraseCache;

    public string Language => _language;

    public List<LoadingStepPhrase> LoadingStepPhrases => _loadingStepPhrases;

    public List<string> LoadingTutorialPhrases => _loadingTutorialPhrases;

    public string GetLoadingStepPhrase(LoadingStage loadingStage)
    {
        _loadingStepPhraseCache ??= _loadingStepPhrases.ToDictionary(step => step.StepName, step => step.StepPhrase);
        return _loadingStepPhraseCache.GetValueOrDefault(loadingStage.Name) ?? Translator.PhraseOr("loading", "Loading");
    }
}

public class LoadingStepPhrase
{
    /// <summary>The loading stage's name.</summary>
    public string StepName = "";

    public string StepPhrase = "";
}

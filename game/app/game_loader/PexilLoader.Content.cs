using Core.Analytics;
using Localization;
using Server;
using Services.Advertising;
using Services.AssetBundles;
using Ombrix;
using Veltrane;

namespace Core;

// Bringing the content in, in the order in which its parts need each other.
public partial class PexilLoader
{
    /// <summary>Chooses what is played from here on, and with it the branch of the save.</summary>
    public void SetContent(ContentInfo contentInfo)
    {
        _currentContentInfo = contentInfo;
        var action = Bus.GetAction<SetContentAction>();
        action.Load(PlayerSaveState.Instance.Root.SharedSave.UserSavedData, contentInfo);
        Bus.QueueAction(action);
    }

    public void LoadSharedContent()
    {
        var action = Bus.GetAction<LoadSharedContentAction>();
        action.Load();
        action.Do();
        Container.Bind(action.sharedContent);
    }

    /// <summary>For translators: the game starts anew, and every text shows its key.</summary>
    public Task RemoveTranslation() =>
        Translator.UnloadTranslation(Container.Resolve<IAssetManager>().GetRemoteAsset<TextAsset>(SharedData.TranslationsDocumentPath));

    public void LoadContent()
    {
        ForceExceptionTool.ThrowOnException(ExceptionEnumItem.PexilLoaderLoadContent, "loading the content");
        var action = Bus.GetAction<LoadContentAction>();
        action.Load(_currentContentInfo);
        action.Do();
        Container.Bind(action.content);
        CurrentContent = action.content;
        Bus.DispatchEventImmediate(action);
    }

    /// <summary>The main game's looks come with the scene; an event's are downloaded.</summary>
    private async Task LoadVisualData(CancellationToken cancellationToken)
    {
        string id = _currentContentInfo.visualDataId!;
        if (_currentContentInfo is EventContentInfo)
        {
            EventVisualDataDatabase visuals = await LoadAsset<EventVisualDataDatabase>(id, cancellationToken);
            VisualDataManager.Instance.SetVisualData(id, visuals);
        }
        else
        {
            BakedData baked = BakedData.Instance ?? throw new InvalidOperationException("The scene has no baked data");
            VisualDataManager.Instance.SetBaseVisualData(id, baked.VisualData);
            VisualDataManager.Instance.AddPreviewData(id, baked.DefaultPreview);
            VisualDataManager.Instance.AddColorTheme(id, baked.DefaultColorTheme);
        }
        LoadingAnalytics.Instance.CompleteStep("load_visual_data");
    }

    private Task LoadSharedContentData(CancellationToken cancellationToken) =>
        LoadStaticData(_currentContentInfo.sharedDataId, "load_shared_content_data", cancellationToken);

    private Task LoadContentData(CancellationToken cancellationToken) =>
        LoadStaticData(_currentContentInfo.staticDataId, "load_content_data", cancellationToken);

    private async Task LoadStaticData(string? key, string step, CancellationToken cancellationToken)
    {
        IStaticDataDatabase database = await LoadAsset<IStaticDataDatabase>(key!, cancellationToken);
        database.Load(Container.Resolve<IStaticDataManager>());
        LoadingAnalytics.Instance.CompleteStep(step);
    }

    private async Task<T> LoadAsset<T>(string key, CancellationToken cancellationToken) where T : class
    {
        T asset = await Container.Resolve<IAssetManager>().GetRemoteAsset<T>(key).LoadAssetAsync();
        cancellationToken.ThrowIfCancellationRequested();
        return asset;
    }

    /// <summary>Ads come as soon as the player has got far enough.</summary>
    private void LoadAdvertising()
    {
        ICondition? condition = Container.Resolve<IConditionManager>().GetCondition(SharedData.AdvertisingUnlockConditionId);
        if (condition is null) return;
        if (condition.ConditionMet) DoLoadAdvertising();
        else Bus.SubscribeEventListener<ConditionMetEvent>(_ => DoLoadAdvertising(), condition);
    }

    private void DoLoadAdvertising()
    {
        if (Container.Resolve<IAdvertisingManager>().IsInitialized) return;
        var action = Bus.GetAction<LoadAdvertisingAction>();
        action.Load(GamePlatformSettings.Instance.AdMediationAppKey, UserService.Instance.GetUserId());
        Bus.QueueAction(action);
    }

    private void LoadFreeOfferData()
    {
        Container.Resolve<IStaticDataManager>().AddData(SharedData.SharedContentExtendedData.FreeOffersData.Data);
        Container.Bind(new FreeOffers(Container));
    }

    private void LoadCharacters()
    {
        var characters = Container.Resolve<ICharacterManager>();
        foreach (IUpgradeableCurrencyData card in Container.Resolve<IStaticDataManager>().GetAllData<IUpgradeableCurrencyData>())
        {
            if (card.CurrencyType == CurrencyType.CardCharacter) characters.RegisterCharacter(card);
        }
    }

    private async Task LoadTranslator()
    {
        string path = SharedData.TranslationsDocumentPath;
        if (string.IsNullOrEmpty(path)) throw new InvalidOperationException("Translations Document Path is null or empty");
        await Translator.LoadTranslation(path);
        Translator.AddNumbers(SharedData.NumberMapping);
    }
}

namespace Veltrane;

/// <summary>A place for what one game adds to its rewards.</summary>
public class RewardExtendedData;

public class CurrencyRewardExtendedData : RewardExtendedData;

public class ExpressionCurrencyRewardExtendedData : RewardExtendedData;

public class RandomObtainedCurrencyRewardExtendedData : RewardExtendedData;

public class RandomRarityCurrencyRewardExtendedData : RewardExtendedData;

public class GachaRewardExtendedData : RewardExtendedData;

/*
 * Loads a small town from JSON text and checks that the entries arrive as typed data. The
 * dictionary stands for the files of a content: AuthoredData reads the folder named "town" through
 * a ContentPack, and the resulting database then loads itself into town.Data, where the assertions
 * look entries up by interface and id.
 */
using Veltrane;

namespace Tests.Model.Economy;

public class EconomyDataTests
{
    [Fact]
    public void A_business_is_written_in_the_files_of_a_content()
    {
        using var host = new GameHost();
        var files = new Dictionary<string, string>
        {
            ["data/town/database.json"] = """{ "kind": "MainEntitiesDatabase" }""",
            ["data/town/bakery.json"] = """
                [
                  { "kind": "GeneratorData", "id": "bakery", "associatedCurrencyIds": [ "recipe" ], "visualDataSlot": 0 },
                  {
                    "kind": "GeneratorBalanceData", "id": "bakery_001", "basePayout": 2.5, "baseSpeed": 3, "payoutCurrencyId": "cash",
                    "modifierDatas": [ { "modifiableId": "bakery", "modifierCategoryId": "payout", "amounts": [ 2, 4 ] } ]
                  },
                  { "kind": "GeneratorUnitTargetData", "id": "ten", "generatorUnitAmount": 10, "rewardId": "purse" },
                  { "kind": "GeneratorUnitTargetSequenceData", "id": "tens", "generatorUnitTargetIds": [ "ten" ] },
                  { "kind": "UpgradeableCurrencyData", "id": "recipe" },
                  { "kind": "TimedBoostData", "id": "festival", "duration": 300, "maxDuration": 900 },
                  { "kind": "BoostData", "id": "sunshine" }
                ]
                """,
            ["data/looks/database.json"] = """{ "kind": "VisualDataDatabase" }""",
        };
        Town town = host.NewTown();
        // The looks database lists no visuals, so slot 0 of the bakery is already outside the
        // array. This is reported, yet the bakery loads.
        host.Expect("Trying to load a generator visual data outside the array size (SlotIndex: 0)");
        new AuthoredData(new ContentPack(files)).Load<MainEntitiesDatabase>("town").Load(town.Data);

        // The file calls this field associatedCurrencyIds, so the differing name has to be mapped
        // on reading.
        Assert.Equal(["recipe"], town.Data.GetData<IGeneratorData>("bakery")!.associatedUpgradeableCurrencyIds);
        IGeneratorBalanceData balance = town.Data.GetData<IGeneratorBalanceData>("bakery_001")!;
        // GetAmount counts from zero: index 1 of [ 2, 4 ] gives 4.
        Assert.Equal((2.5, 3, 4), (balance.basePayout, balance.baseSpeed, balance.modifierDatas[0].GetAmount(1)));
        Assert.Equal("", balance.buyCurrencyId);
        Assert.Equal(["ten"], town.Data.GetData<IGeneratorUnitTargetSequenceData>("tens")!.generatorUnitTargetIds);
        Assert.Equal(10, town.Data.GetData<IGeneratorUnitTargetData>("ten")!.generatorUnitAmount);
        // Single also proves that sunshine, a plain BoostData, is not found as a timed boost.
        Assert.Equal(900, Assert.Single(town.Data.GetAllData<ITimedBoostData>()).maxDuration);
        Assert.NotNull(town.Data.GetData<IUpgradeableCurrencyData>("recipe"));
    }
}

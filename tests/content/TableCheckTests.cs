using System.Text;
using System.Text.Json.Nodes;
using Pip.Content;

namespace Pip.Tests;

public sealed class TableCheckTests
{
    readonly AssetCopy assets = new();

    [Fact]
    public void The_shipped_tables_have_no_fault() => Assert.Empty(Faults());

    [Fact]
    public void A_row_is_called_in_its_table_as_in_the_texts()
    {
        var skills = (SkillConfTable)ConfJson.Read(typeof(SkillConfTable), assets[AssetCopy.PathOf("SkillConf")]);
        var texts = TextMaker.ChineseIn(assets.ToSet());
        Assert.All(skills.List.Where(skill => skill.Code > 20000), skill => Assert.Equal(texts[$"skill_name_{skill.Code}"], skill.Name));
    }

    [Theory]
    [InlineData("BackpackItemConf", "101", "Damge", "12", "no such field")]
    [InlineData("BackpackItemConf", "101", "FlySpeed", "0", "must be above 0")]
    [InlineData("BackpackItemConf", "101", "CoolDownTime", "0.3", "must be at least 0.4")]
    [InlineData("BackpackItemConf", "101", "AffectTarget", "9", "is no BattleAffectTarget")]
    [InlineData("BackpackItemConf", "101", "Quality", "7", "is no BackpackItemQuality")]
    [InlineData("BackpackItemConf", "101", "SpriteWidth", "0", "must be at least 1")]
    [InlineData("BackpackItemConf", "101", "SpriteTakeUpXYs", "'0,0|0'", "is not \"x,y\"")]
    [InlineData("BackpackItemConf", "101", "NextHighLevelItem", "'9999'", "is no row of BackpackItemConfTable")]
    [InlineData("BackpackItemConf", "103", "NextHighLevelItem", "'101'", "the chain loops")]
    [InlineData("BackpackItemConf", "101", "NextHighLevelItem", "''", "must not be empty")]
    [InlineData("BackpackItemConf", "101", "SpriteTakeUpXYs", "'0,0|0,1'", "must be at most 0")]
    [InlineData("BackpackItemConf", "101", "HitTargetEffect", "['5:44:1']", "is no BattleAttr")]
    [InlineData("BackpackItemConf", "101", "EquipedAddAttr", "['10']", "is not \"attribute:value\"")]
    [InlineData("BackpackItemConf", "101", "Template", "'ItemLost'", "there is no asset backpackitems/template/ItemLost")]
    [InlineData("BackpackItemConf", "101", "EquipedAddAttr", "['1:0,5']", "is not \"attribute:value\"")]
    [InlineData("SkillConf", "20002", "Icon", "''", "must not be empty")]
    [InlineData("PayItemConf", "25", "ShowIcon", "''", "must not be empty")]
    [InlineData("HeroConf", "1001", "CardBigImage", "''", "must not be empty")]
    [InlineData("NewFunctionOpenConf", "f_card", "FunctionIcon", "''", "must not be empty")]
    [InlineData("BackpackItemConf", "101", "ExtraDisplayExplainsUI", "['Armour']", "is no explanation")]
    [InlineData("BackpackItemConf", "101", "Type", "[3]", "takes a bag")]
    [InlineData("BackpackItemConf", "102", "Template", "'ItemSword1'", "belongs to an earlier row")]
    [InlineData("BackpackItemConf", "328", "RefreshWeight", "0", "must be at least 1")]
    [InlineData("BackpackItemConf", "110", "SpriteWidth", "3", "is wider than the shape")]
    [InlineData("BackpackItemConf", "101", "SpriteHeight", "7", "must be at most 3")]
    [InlineData("PlayerInitWeaponConf", "137", "BuyPrice", "0", "must be at least 1")]
    [InlineData("PlayerInitWeaponConf", "137", "BuyItemId", "6", "is given by nothing")]
    [InlineData("HeroConf", "1002", "BuyType", "6", "is given by nothing")]
    [InlineData("BackpackShopConf", "(1, 0)", "Rare", "101", "must make 100")]
    [InlineData("BackpackStageConf", "1", "LittleMonsterLevels", "['2001:999']", "has no row in HeroLittleMonsterLevelGrow")]
    [InlineData("BackpackStageConf", "1", "RoundEliteMonsters", "['2:2058:1']", "has no level in LittleMonsterLevels")]
    [InlineData("BackpackStageConf", "4", "BossHp", "1", "the one before only after")]
    [InlineData("BackpackStageConf", "4", "PassRewards", "['101:2:670']", "must begin with 101:1")]
    [InlineData("BackpackStageConf", "1", "Rounds", "0", "must be at least 1")]
    [InlineData("BackpackStageConf", "1", "MainMonsterId", "1001", "is no monster")]
    [InlineData("BackpackStageConf", "1", "RoundEliteMonsters", "['2:9999:1']", "is no row of HeroConfTable")]
    [InlineData("BackpackStageConf", "1", "WaveBatchDefaultRandomMonsterCount", "[1]", "must have 2 entries")]
    [InlineData("BackpackStageConf", "1", "BattleStartEvent", "[1, 13]", "has no panel")]
    [InlineData("BackpackStageConf", "1", "BattleStartEvent", "[]", "needs a supply")]
    [InlineData("BackpackStageConf", "1", "PassRewards", "['101:99:1']", "is no row of ItemConfTable")]
    [InlineData("BackpackStageConf", "1", "PassRewards", "['999:9999:1']", "is no row of DropConfTable")]
    [InlineData("BackpackStageConf", "1", "PassRewards", "['7:1:1']", "is no row of ItemCategoryConfTable")]
    [InlineData("BackpackStageConf", "1", "PassRewards", "['101:1:5-x']", "is no whole number")]
    [InlineData("HeroConf", "1001", "AttackRange", "7", "must be at least 8")]
    [InlineData("HeroConf", "1001", "Appearance", "'tower'", "there is no asset animation/qird/tower_SkeletonData.asset")]
    [InlineData("HeroConf", "1001", "WalkAnimationName", "'run'", "is no animation of pip")]
    [InlineData("HeroConf", "2001", "InitMoveSpeed", "0", "must be above 0")]
    [InlineData("HeroConf", "2003", "InitDodge", "150", "lets nobody hit it")]
    [InlineData("HeroLittleMonsterLevelGrowConf", "(2003, 1)", "Dodge", "150", "lets nobody hit it")]
    [InlineData("HeroConf", "2104", "InitPlayerAttrs", "['57:900']", "lets frost stop a boss")]
    [InlineData("HeroGeneralLevelConf", "1", "AddPlayerAttrs", "['1:5']", "is no PlayerBackpackAttr")]
    [InlineData("SkillEffectConf", "boomerang_1", "TargetSearchCondition", "10", "is no BattleAffectTarget")]
    [InlineData("SkillEffectConf", "boomerang_1", "DeathThenTriggerNextEffect", "'boomerang_2'", "must be empty")]
    [InlineData("PayItemConf", "25", "PayCostType", "3", "only the day's gifts")]
    [InlineData("BackpackStageConf", "2", "PassDropItem", "'107'", "everybody has it by then")]
    [InlineData("BattlePassConf", "2", "BasicToOpenNewFunction", "'f_battle_speedup'", "give nothing")]
    [InlineData("PayItemConf", "41", "PayPrice", "0.99", "is no whole number")]
    [InlineData("PayItemConf", "41", "PayPrice", "0", "must be at least 1")]
    [InlineData("HeroConf", "1002", "BuyPrice", "0", "must be at least 1")]
    [InlineData("SkillConf", "20004", "Price", "0", "must be at least 1")]
    [InlineData("SkillConf", "60007", "CooldownTimeSecond", "16", "spell 60004 is ready as soon")]
    [InlineData("BattleAttrTrainConf", "(1, 1)", "TrainCoinPrice", "0", "must be at least 1")]
    [InlineData("BattleAttrTrainConf", "(1, 9)", "TrainCoinPrice", "90", "must be at most 1.6 times the 55 of the level before")]
    [InlineData("BattleAttrTrainConf", "(13, 2)", "AttrAddDeltaVal", "0.05", "comes to nothing")]
    [InlineData("BattleAttrCardLevelConf", "(11, 1)", "AttrValOfThisLevel", "0.5", "comes to nothing")]
    [InlineData("BackpackItemConf", "128", "ThrowEffect", "['3:0.5']", "AddSelfAtk comes to nothing")]
    [InlineData("BackpackItemConf", "405", "EquipedAddAttr", "['13:0.4']", "BattleAttrLifestealPercentageFactor comes to nothing")]
    [InlineData("BackpackItemConf", "201", "ShieldVal", "3", "all lessons together add nothing")]
    [InlineData("BackpackItemConf", "103", "DamageVal", "16", "16 stands out from 12, 26, 16")]
    [InlineData("CheckInServerOpenConf", "5", "Reward", "['101:2:600']", "101:2:600 stands out from")]
    [InlineData("PayItemConf", "41", "PayPrice", "200", "200 stands out from")]
    [InlineData("HeroStarLevelConf", "(1001, 3)", "CostGold", "45", "45 stands out from")]
    [InlineData("HeroConf", "1004", "BuyPrice", "2500", "2500 stands out from")]
    [InlineData("BattleAttrTrainUnlockConf", "(1, 1)", "UnlockPrice", "800", "800 stands out from")]
    [InlineData("SkillEffectConf", "staff_meteor_2", "EffectVal", "'950'", "950 stands out from")]
    [InlineData("SkillConf", "20001", "Price", "80", "80 stands out from")]
    [InlineData("SkillConf", "20002", "AddPlayerAttrs", "['1:1.2']", "1:1.2 stands out from")]
    [InlineData("CheckInServerOpenConf", "1", "Reward", "['101:1:20']", "101:1:20 stands out from 20, 600")]
    [InlineData("LevelConf", "3", "Exp", "9", "9 stands out from")]
    [InlineData("BackpackItemConf", "102", "FlySpeed", "3", "is 3, but 18 in the rows beside it")]
    [InlineData("BackpackItemConf", "301", "HitTargetEffect", "['5:64:1']", "would hold for good")]
    [InlineData("SkillEffectConf", "frost", "RevokeAttrChangesOnEnd", "0", "hold whom it reaches for good")]
    [InlineData("SkillConf", "60001", "CooldownTimeSecond", "12", "4 of them would hold a boss for 20 s")]
    [InlineData("SkillConf", "20001", "Icon", "'carrot'", "carrot is the picture of 20001 and 20003")]
    [InlineData("SkillEffectConf", "gust", "AoeRadius", "'9'", "is shown by a picture 12.6 metres wide")]
    [InlineData("NewFunctionOpenConf", "f_card", "TriggerNewUserGuideGroup", "'lost'", "is no group of the guide")]
    [InlineData("ConstConf", "BackpackOneDiamondConvertCoinRate", "IntValue", "0", "must be at least 1")]
    [InlineData("ConstConf", "BackpackItemSellPrice", "IntValue", "3", "lets one item pay for the refresh")]
    [InlineData("ConstConf", "BackpackBattleLuckToHitRate", "IntValue", "1", "the game reads FloatValue")]
    [InlineData("ConstConf", "BackpackStageRerollBaseItems", "StringArrayValue", "['101']", "needs two rare items")]
    [InlineData("GameChannelPropertyCenterConf", "ToponSdkKeyProd", "StringValue", "'key'", "must not be shipped")]
    public void A_wrong_value_is_named_by_file_row_and_field(string table, string key, string field, string json, string complaint)
    {
        assets.EditRows(table, rows => rows[IndexOf(table, key)]![field] = JsonNode.Parse(json.Replace('\'', '"')));

        var place = $"tables/{table}Table.json: row {key}, {field}: ";
        Assert.Contains(Faults(), fault => fault.StartsWith(place) && fault.Contains(complaint));
    }

    [Fact]
    public void A_field_that_a_row_gives_twice_is_refused_as_the_later_one_would_win()
    {
        var levels = Encoding.UTF8.GetString(assets[AssetCopy.PathOf("LevelConf")]);
        assets.Write("LevelConf", levels.Replace("\"Level\": 2,", "\"Level\": 1, \"Level\": 2,"));

        Assert.Equal("tables/LevelConfTable.json: row 2, Level: given twice", Assert.Single(Faults()));
    }

    [Theory]
    [InlineData("0,0|1,0|2,0|0,-1|2,-1|0,-2|1,-2|2,-2", "has a hole")]
    [InlineData("0,0|1,-1|2,-2", "falls apart")]
    public void An_item_is_one_piece_without_a_hole(string shape, string complaint)
    {
        assets.EditRows("BackpackItemConf", rows =>
            (rows[0]!["SpriteWidth"], rows[0]!["SpriteHeight"], rows[0]!["SpriteTakeUpXYs"]) = (3, 3, shape));
        Assert.Contains(Faults(), fault => fault.EndsWith($"SpriteTakeUpXYs: {complaint}"));
    }

    [Fact]
    public void A_round_limit_below_a_stages_length_is_refused_as_nobody_could_earn_its_rewards()
    {
        string limit = ConstConf.PVEPerfectPassRewardRoundLimit;
        assets.EditRows("ConstConf", rows => rows[IndexOf("ConstConf", limit)]!["IntValue"] = 1);

        Assert.Contains(Faults(), fault => fault.Contains("row 8, PassPerfectWinRewards: can't be earned"));
    }

    [Fact]
    public void Effects_may_weaken_more_with_each_level_but_none_in_between_may_strengthen()
    {
        void Change(int level, string by) => assets.EditRows("SkillEffectConf", rows =>
            rows[IndexOf("SkillEffectConf", $"staff_meteor_{level}")]!["ChangeAttrs"] = new JsonArray(by));
        for (var level = 1; level <= 3; level++) Change(level, $"2:-0.0{level}");
        Assert.Empty(Faults());
        Change(2, "2:0.02");
        Assert.Contains("0.02 stands out", Assert.Single(Faults()));
    }

    [Fact]
    public void A_star_is_refused_that_would_be_paid_for_and_never_seen()
    {
        assets.EditRows("HeroStarLevelConf", rows => rows.Add(new JsonObject { ["HeroCode"] = 1001, ["StarLevel"] = 6 }));
        Assert.Contains("row (1001, 6), StarLevel: \"6\" has no place", Assert.Single(Faults()));
    }

    [Theory]
    [InlineData("ConstConf", "BackpackAdvRewardBangBangTangRate")]
    [InlineData("BackpackShopConf", "(1, 0)")]
    [InlineData("BackpackShopConf", "(15, 1)")]
    [InlineData("BackpackItemQualityUpgradePriceConf", "(3, 2)")]
    [InlineData("BackpackStageConf", "2")]
    [InlineData("LevelConf", "3")]
    [InlineData("BattleAttrTrainConf", "(1, 2)")]
    [InlineData("HeroStarLevelConf", "(1001, 2)")]
    [InlineData("CheckInServerOpenConf", "7")]
    [InlineData("PayItemConf", "32")]
    [InlineData("GameExceptionCode", "10214")]
    public void A_row_that_the_game_counts_on_is_missed(string table, string key)
    {
        assets.EditRows(table, rows => rows.RemoveAt(IndexOf(table, key)));

        Assert.Contains($"tables/{table}Table.json: row {key} is missing", Faults());
    }

    [Fact]
    public void A_new_row_needs_its_own_key_and_its_texts()
    {
        assets.EditRows("ItemConf", rows => rows.Add(rows[0]!.DeepClone()));
        assets.EditRows("GameExceptionCode", rows => rows.Add(new JsonObject { ["Code"] = 4711 }));
        assets.EditRows("HeroConf", rows =>
        {
            rows.Add(rows[IndexOf("HeroConf", "2001")]!.DeepClone());
            rows[^1]!["Code"] = 4712;
        });

        Assert.Equal(
            [
                "tables/GameExceptionCodeTable.json: row 4711, Code: there is no text error_code_4711",
                "tables/HeroConfTable.json: row 4712, Code: there is no text hero_name_4712",
                "tables/ItemConfTable.json: row 1, key: an earlier row has the same",
            ],
            Faults());
    }

    [Fact]
    public void Missing_broken_and_stray_files_make_one_fault_each()
    {
        assets.Remove(AssetCopy.PathOf("SkillConf"));
        assets.Write("HeroConf", """{"List": [{"Code": 1}, {"Code": 2, "InitHp": "many"}]}""");
        assets.Write("HerosConf", "{}");

        Assert.Collection(
            Faults(),
            fault => Assert.StartsWith("tables/HeroConfTable.json: row number 2, InitHp: ", fault),
            fault => Assert.Equal("tables/HerosConfTable.json: the game has no such table", fault),
            fault => Assert.Equal("tables/SkillConfTable.json: the file is missing", fault));
    }

    int IndexOf(string table, string key)
    {
        var tableType = ConfTableRegistry.LoadList.Single(type => type.Name == $"{table}Table");
        return ConfJson.Read(tableType, assets[ConfTable.AssetPath(tableType)]).Rows.Index().Single(row => row.Item.KeyText == key).Index;
    }

    List<string> Faults()
    {
        var set = assets.ToSet();
        return
        [
            .. Subclasses.Of<TableCheck>().Append<ContentCheck>(new TableFormCheck())
                .SelectMany(check => check.FindFaults(set))
                .Order(StringComparer.Ordinal),
        ];
    }
}

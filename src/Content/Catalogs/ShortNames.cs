// The game's own records, as the catalogs call them for short. Where a catalog must know more of a thing than the game does, it adds to the
// record: see Item, Skill and Mob.
global using City = Records.QelCityDef;
global using TeleportLink = Records.QelTeleportLinkDef;
global using Zone = Records.QelZoneNameEntry;
global using Dock = Records.QelFerryDockDef;
global using FerryLink = Records.QelFerryLinkDef;
global using ReturnPoint = Records.QelReverseReturnPointDef;
global using MapIcon = Records.QelWorldMapIconDef;
global using MapLabel = Records.QelWorldMapLabelDef;
global using GuideMob = Records.QelWorldMapGuideMobDef;

global using Use = Records.UsableKind;
global using Skin = Records.Coat;

global using Npc = Records.QelNpcSpawnDef;
global using JobNpc = Records.QelJobNpcTz4Entry;
global using Spawn = Records.QelMobSpawnDef;
global using Quest = Records.QelQuestDef;
global using Reward = Records.QelQuestRewardItem;

global using ShotStep = Records.QelSkillShotFx;
global using EffectEvent = Records.QelSkillEffectEvent;
global using SkillGroup = Records.QelSkillGroupDef;
global using MasteryRow = Records.QelMasteryDef;

global using Shop = Records.QelShopDef;
global using ShopTab = Records.QelShopTabDef;
global using Offer = Records.QelShopGoodsEntry;
global using MallOffer = Records.QelItemMallEntryDef;
global using Book = Records.QelCollectionBookThemeDef;
global using BookItem = Records.QelCollectionBookItemDef;
global using Fortress = Records.QelFortressDef;
global using CraftRecipe = Records.QelCraftRecipeDef;
global using TabletFormula = Records.QelTabletFormulaDef;
global using ByProduct = Records.QelTz4AlchemyMaterialEntry;
global using MagicOption = Records.QelMagicOptionDef;
global using RareGlow = Records.QelItemRareEfpEntry;
global using EnchantGlow = Records.QelItemEnchantEfpEntry;

global using LevelRow = Records.QelLevelEntry;
global using Daylight = Records.QelEnvProfileDef;
global using Hour = Records.QelEnvTimeSlot;
global using Climate = Records.QelCityClimateDef;
global using Char = Records.QelCharDef;
global using FirstItem = Records.QelItemDef;
global using UiText = Records.QelUiTextEntry;
global using Waterfall = Records.QelDragonWaterfallJson;
global using WaterSheet = Records.QelDragonWaterfallMeshEntry;

// Made by tools/generate.ts from proto/items.proto.
declare module '../pb' {
  namespace pb {
    interface RoleChangeNameReq extends Request<RoleChangeNameAck> {}
    interface RoleChangeNameAck extends Message {}
    interface ReportGsNoReq extends Request<ReportGsNoAck> {}
    interface ReportGsNoAck extends Message {}
    interface GsOnlineReq extends Request<GsOnlineAck> {}
    interface GsOnlineAck extends Message {}
    interface GsOfflineReq extends Request<GsOfflineAck> {}
    interface GsOfflineAck extends Message {}
    interface ChatReq extends Message {}
    interface ChatRsp extends Message {}
    interface OnlineNumReq extends Request<OnlineNumAck> {}
    interface OnlineNumAck extends Message {}
    interface MsgNtf extends Message {}
    interface GsBroadCastNtf extends Message {}
    interface GsMsgNtf extends Message {}
    interface PassInfoNtf extends Message {}
    interface GetGameNoticeReq extends Request<GetGameNoticeAck> {}
    interface GetGameNoticeAck extends Message {}
    interface BagExpandLimitReq extends Request<BagExpandLimitAck> { count: number }
    interface BagExpandLimitAck extends Message { total: number }
    interface LoadEquipCollectionReq extends Request<LoadEquipCollectionAck> {}
    interface LoadEquipCollectionAck extends Message {}
    interface CollectEquipCollectionReq extends Request<CollectEquipCollectionAck> {}
    interface CollectEquipCollectionAck extends Message {}
    interface EquipChangeReq extends Request<EquipChangeAck> { id: number; pos: number; ownerType: number }
    interface EquipChangeAck extends Message { heroes: Hero[]; equips: Equip[] }
    interface EquipUpgradeStarReq extends Request<EquipUpgradeStarAck> {}
    interface EquipUpgradeStarAck extends Message {}
    interface EquipStarBreakReq extends Request<EquipStarBreakAck> {}
    interface EquipStarBreakAck extends Message {}
    interface EquipUpgradeGemReq extends Request<EquipUpgradeGemAck> {}
    interface EquipUpgradeGemAck extends Message {}
    interface EquipStrengthenReq extends Request<EquipStrengthenAck> {}
    interface EquipStrengthenAck extends Message {}
    interface EquipStrengthLoadReq extends Request<EquipStrengthLoadAck> {}
    interface EquipStrengthLoadAck extends Message {}
    interface EquipUpgradeJewelReq extends Request<EquipUpgradeJewelAck> {}
    interface EquipUpgradeJewelAck extends Message {}
    interface EquipJewelMergeReq extends Request<EquipJewelMergeAck> {}
    interface EquipJewelMergeAck extends Message {}
    interface EquipRefineReq extends Request<EquipRefineAck> {}
    interface EquipRefineAck extends Message {}
    interface InheritEquipChangeReq extends Request<InheritEquipChangeAck> {}
    interface InheritEquipChangeAck extends Message {}
    interface InheritEquipUpdateReq extends Request<InheritEquipUpdateAck> {}
    interface InheritEquipUpdateAck extends Message {}
    interface InheritBagNtf extends Message { inheritEquips: InheritEquip[]; setInfo: Map<number, number> }
    interface InheritEquipSmeltReq extends Request<InheritEquipSmeltAck> {}
    interface InheritEquipSmeltAck extends Message {}
    interface InheritEquipBuyReq extends Request<InheritEquipBuyAck> {}
    interface InheritEquipBuyAck extends Message {}
    interface CommonDebugNtf extends Message {}
    interface CommonDebugReq extends Request<CommonDebugAck> {}
    interface CommonDebugAck extends Message {}
    interface SilkbagActivateReq extends Request<SilkbagActivateAck> {}
    interface SilkbagActivateAck extends Message {}
    interface SilkbagReq extends Request<SilkbagAck> {}
    interface SilkbagAck extends Message {}
    interface GoodsSellReq extends Request<GoodsSellAck> { type: number; ids: number[]; count: number }
    interface GoodsSellAck extends Message { goods?: Goods }
    interface EquipLockReq extends Request<EquipLockAck> {}
    interface EquipLockAck extends Message {}
    interface EquipSmeltReq extends Request<EquipSmeltAck> { ids: number[] }
    interface EquipSmeltAck extends Message { goods?: Goods }
    interface BagBreakReq extends Request<BagBreakAck> {}
    interface BagBreakAck extends Message {}
    interface AutoGuildBossReq extends Message {}
    interface GiftUseReq extends Request<GiftUseAck> { itemId: number; count: number; useAuction: number }
    interface GiftUseAck extends Message { goodsChanges?: Goods; lucky: number; sceneId: number }
    interface KingRingApplyReq extends Request<KingRingApplyAck> {}
    interface KingRingApplyAck extends Message {}
    interface KingRingLoadReq extends Request<KingRingLoadAck> {}
    interface KingRingLoadAck extends Message {}
    interface KingRingLightUpReq extends Request<KingRingLightUpAck> {}
    interface KingRingLightUpAck extends Message {}
    interface KingRingDecompositionReq extends Request<KingRingDecompositionAck> {}
    interface KingRingDecompositionAck extends Message {}
    interface KingRingActivityReq extends Request<KingRingActivityAck> {}
    interface KingRingActivityAck extends Message {}
    interface KingRingActivityRewardReq extends Request<KingRingActivityRewardAck> {}
    interface KingRingActivityRewardAck extends Message {}
    interface KingRingActivityStageReq extends Request<KingRingActivityStageAck> {}
    interface KingRingActivityStageAck extends Message {}
    interface KingRingActivityRechargeRewardReq extends Request<KingRingActivityRechargeRewardAck> {}
    interface KingRingActivityRechargeRewardAck extends Message {}
    interface AuctionItemBagNtf extends Message { items: Item[] }
    interface AuctionItemBagReq extends Request<AuctionItemBagAck> {}
    interface AuctionItemBagAck extends Message {}
    interface AuctionInfoReq extends Message {}
    interface AuctionInfoNtf extends Message {}
    interface BidInfoReq extends Message {}
    interface BidInfoNtf extends Message {}
    interface BidReq extends Message {}
    interface BidNtf extends Message {}
    interface MyBidReq extends Message {}
    interface MyBidNft extends Message {}
    interface BidItemUpdateNtf extends Message {}
    interface AuctionItemReq extends Message {}
    interface AuctionItemNtf extends Message {}
    interface AuctionArtifactConfReq extends Request<AuctionArtifactConfAck> {}
    interface AuctionArtifactConfAck extends Message {}
    interface AuctionItemPassInNtf extends Message {}
    interface ZodiacRuneChangeReq extends Request<ZodiacRuneChangeAck> {}
    interface ZodiacRuneChangeAck extends Message {}
    interface ZodiacRuneNtf extends Message { zodiacs: ZodiacRune[]; effectIds: number[] }
    interface ZodiacRuneMergeReq extends Request<ZodiacRuneMergeAck> {}
    interface ZodiacRuneMergeAck extends Message {}
    interface GemMosaicReq extends Request<GemMosaicAck> {}
    interface GemMosaicAck extends Message {}
    interface GemLockReq extends Request<GemLockAck> {}
    interface GemLockAck extends Message {}
    interface GemSmeltReq extends Request<GemSmeltAck> {}
    interface GemSmeltAck extends Message {}
    interface EquipIncLoadReq extends Request<EquipIncLoadAck> {}
    interface EquipIncLoadAck extends Message {}
    interface EquipIncWashReq extends Request<EquipIncWashAck> {}
    interface EquipIncWashAck extends Message {}
    interface EquipIncOnReq extends Request<EquipIncOnAck> {}
    interface EquipIncOnAck extends Message {}
    interface EquipWashInfoReq extends Request<EquipWashInfoAck> {}
    interface EquipWashInfoAck extends Message {}
    interface EquipWashReq extends Request<EquipWashAck> {}
    interface EquipWashAck extends Message {}
    interface EquipWashConfirmReq extends Request<EquipWashConfirmAck> {}
    interface EquipWashConfirmAck extends Message {}
    interface EquipGrowUpNtf extends Message { hero?: Hero; equips: Equip[] }
  }
  interface MessageClasses {
    RoleChangeNameReq: MessageClass<pb.RoleChangeNameReq>;
    RoleChangeNameAck: MessageClass<pb.RoleChangeNameAck>;
    ReportGsNoReq: MessageClass<pb.ReportGsNoReq>;
    ReportGsNoAck: MessageClass<pb.ReportGsNoAck>;
    GsOnlineReq: MessageClass<pb.GsOnlineReq>;
    GsOnlineAck: MessageClass<pb.GsOnlineAck>;
    GsOfflineReq: MessageClass<pb.GsOfflineReq>;
    GsOfflineAck: MessageClass<pb.GsOfflineAck>;
    ChatReq: MessageClass<pb.ChatReq>;
    ChatRsp: MessageClass<pb.ChatRsp>;
    OnlineNumReq: MessageClass<pb.OnlineNumReq>;
    OnlineNumAck: MessageClass<pb.OnlineNumAck>;
    MsgNtf: MessageClass<pb.MsgNtf>;
    GsBroadCastNtf: MessageClass<pb.GsBroadCastNtf>;
    GsMsgNtf: MessageClass<pb.GsMsgNtf>;
    PassInfoNtf: MessageClass<pb.PassInfoNtf>;
    GetGameNoticeReq: MessageClass<pb.GetGameNoticeReq>;
    GetGameNoticeAck: MessageClass<pb.GetGameNoticeAck>;
    BagExpandLimitReq: MessageClass<pb.BagExpandLimitReq>;
    BagExpandLimitAck: MessageClass<pb.BagExpandLimitAck>;
    LoadEquipCollectionReq: MessageClass<pb.LoadEquipCollectionReq>;
    LoadEquipCollectionAck: MessageClass<pb.LoadEquipCollectionAck>;
    CollectEquipCollectionReq: MessageClass<pb.CollectEquipCollectionReq>;
    CollectEquipCollectionAck: MessageClass<pb.CollectEquipCollectionAck>;
    EquipChangeReq: MessageClass<pb.EquipChangeReq>;
    EquipChangeAck: MessageClass<pb.EquipChangeAck>;
    EquipUpgradeStarReq: MessageClass<pb.EquipUpgradeStarReq>;
    EquipUpgradeStarAck: MessageClass<pb.EquipUpgradeStarAck>;
    EquipStarBreakReq: MessageClass<pb.EquipStarBreakReq>;
    EquipStarBreakAck: MessageClass<pb.EquipStarBreakAck>;
    EquipUpgradeGemReq: MessageClass<pb.EquipUpgradeGemReq>;
    EquipUpgradeGemAck: MessageClass<pb.EquipUpgradeGemAck>;
    EquipStrengthenReq: MessageClass<pb.EquipStrengthenReq>;
    EquipStrengthenAck: MessageClass<pb.EquipStrengthenAck>;
    EquipStrengthLoadReq: MessageClass<pb.EquipStrengthLoadReq>;
    EquipStrengthLoadAck: MessageClass<pb.EquipStrengthLoadAck>;
    EquipUpgradeJewelReq: MessageClass<pb.EquipUpgradeJewelReq>;
    EquipUpgradeJewelAck: MessageClass<pb.EquipUpgradeJewelAck>;
    EquipJewelMergeReq: MessageClass<pb.EquipJewelMergeReq>;
    EquipJewelMergeAck: MessageClass<pb.EquipJewelMergeAck>;
    EquipRefineReq: MessageClass<pb.EquipRefineReq>;
    EquipRefineAck: MessageClass<pb.EquipRefineAck>;
    InheritEquipChangeReq: MessageClass<pb.InheritEquipChangeReq>;
    InheritEquipChangeAck: MessageClass<pb.InheritEquipChangeAck>;
    InheritEquipUpdateReq: MessageClass<pb.InheritEquipUpdateReq>;
    InheritEquipUpdateAck: MessageClass<pb.InheritEquipUpdateAck>;
    InheritBagNtf: MessageClass<pb.InheritBagNtf>;
    InheritEquipSmeltReq: MessageClass<pb.InheritEquipSmeltReq>;
    InheritEquipSmeltAck: MessageClass<pb.InheritEquipSmeltAck>;
    InheritEquipBuyReq: MessageClass<pb.InheritEquipBuyReq>;
    InheritEquipBuyAck: MessageClass<pb.InheritEquipBuyAck>;
    CommonDebugNtf: MessageClass<pb.CommonDebugNtf>;
    CommonDebugReq: MessageClass<pb.CommonDebugReq>;
    CommonDebugAck: MessageClass<pb.CommonDebugAck>;
    SilkbagActivateReq: MessageClass<pb.SilkbagActivateReq>;
    SilkbagActivateAck: MessageClass<pb.SilkbagActivateAck>;
    SilkbagReq: MessageClass<pb.SilkbagReq>;
    SilkbagAck: MessageClass<pb.SilkbagAck>;
    GoodsSellReq: MessageClass<pb.GoodsSellReq>;
    GoodsSellAck: MessageClass<pb.GoodsSellAck>;
    EquipLockReq: MessageClass<pb.EquipLockReq>;
    EquipLockAck: MessageClass<pb.EquipLockAck>;
    EquipSmeltReq: MessageClass<pb.EquipSmeltReq>;
    EquipSmeltAck: MessageClass<pb.EquipSmeltAck>;
    BagBreakReq: MessageClass<pb.BagBreakReq>;
    BagBreakAck: MessageClass<pb.BagBreakAck>;
    AutoGuildBossReq: MessageClass<pb.AutoGuildBossReq>;
    GiftUseReq: MessageClass<pb.GiftUseReq>;
    GiftUseAck: MessageClass<pb.GiftUseAck>;
    KingRingApplyReq: MessageClass<pb.KingRingApplyReq>;
    KingRingApplyAck: MessageClass<pb.KingRingApplyAck>;
    KingRingLoadReq: MessageClass<pb.KingRingLoadReq>;
    KingRingLoadAck: MessageClass<pb.KingRingLoadAck>;
    KingRingLightUpReq: MessageClass<pb.KingRingLightUpReq>;
    KingRingLightUpAck: MessageClass<pb.KingRingLightUpAck>;
    KingRingDecompositionReq: MessageClass<pb.KingRingDecompositionReq>;
    KingRingDecompositionAck: MessageClass<pb.KingRingDecompositionAck>;
    KingRingActivityReq: MessageClass<pb.KingRingActivityReq>;
    KingRingActivityAck: MessageClass<pb.KingRingActivityAck>;
    KingRingActivityRewardReq: MessageClass<pb.KingRingActivityRewardReq>;
    KingRingActivityRewardAck: MessageClass<pb.KingRingActivityRewardAck>;
    KingRingActivityStageReq: MessageClass<pb.KingRingActivityStageReq>;
    KingRingActivityStageAck: MessageClass<pb.KingRingActivityStageAck>;
    KingRingActivityRechargeRewardReq: MessageClass<pb.KingRingActivityRechargeRewardReq>;
    KingRingActivityRechargeRewardAck: MessageClass<pb.KingRingActivityRechargeRewardAck>;
    AuctionItemBagNtf: MessageClass<pb.AuctionItemBagNtf>;
    AuctionItemBagReq: MessageClass<pb.AuctionItemBagReq>;
    AuctionItemBagAck: MessageClass<pb.AuctionItemBagAck>;
    AuctionInfoReq: MessageClass<pb.AuctionInfoReq>;
    AuctionInfoNtf: MessageClass<pb.AuctionInfoNtf>;
    BidInfoReq: MessageClass<pb.BidInfoReq>;
    BidInfoNtf: MessageClass<pb.BidInfoNtf>;
    BidReq: MessageClass<pb.BidReq>;
    BidNtf: MessageClass<pb.BidNtf>;
    MyBidReq: MessageClass<pb.MyBidReq>;
    MyBidNft: MessageClass<pb.MyBidNft>;
    BidItemUpdateNtf: MessageClass<pb.BidItemUpdateNtf>;
    AuctionItemReq: MessageClass<pb.AuctionItemReq>;
    AuctionItemNtf: MessageClass<pb.AuctionItemNtf>;
    AuctionArtifactConfReq: MessageClass<pb.AuctionArtifactConfReq>;
    AuctionArtifactConfAck: MessageClass<pb.AuctionArtifactConfAck>;
    AuctionItemPassInNtf: MessageClass<pb.AuctionItemPassInNtf>;
    ZodiacRuneChangeReq: MessageClass<pb.ZodiacRuneChangeReq>;
    ZodiacRuneChangeAck: MessageClass<pb.ZodiacRuneChangeAck>;
    ZodiacRuneNtf: MessageClass<pb.ZodiacRuneNtf>;
    ZodiacRuneMergeReq: MessageClass<pb.ZodiacRuneMergeReq>;
    ZodiacRuneMergeAck: MessageClass<pb.ZodiacRuneMergeAck>;
    GemMosaicReq: MessageClass<pb.GemMosaicReq>;
    GemMosaicAck: MessageClass<pb.GemMosaicAck>;
    GemLockReq: MessageClass<pb.GemLockReq>;
    GemLockAck: MessageClass<pb.GemLockAck>;
    GemSmeltReq: MessageClass<pb.GemSmeltReq>;
    GemSmeltAck: MessageClass<pb.GemSmeltAck>;
    EquipIncLoadReq: MessageClass<pb.EquipIncLoadReq>;
    EquipIncLoadAck: MessageClass<pb.EquipIncLoadAck>;
    EquipIncWashReq: MessageClass<pb.EquipIncWashReq>;
    EquipIncWashAck: MessageClass<pb.EquipIncWashAck>;
    EquipIncOnReq: MessageClass<pb.EquipIncOnReq>;
    EquipIncOnAck: MessageClass<pb.EquipIncOnAck>;
    EquipWashInfoReq: MessageClass<pb.EquipWashInfoReq>;
    EquipWashInfoAck: MessageClass<pb.EquipWashInfoAck>;
    EquipWashReq: MessageClass<pb.EquipWashReq>;
    EquipWashAck: MessageClass<pb.EquipWashAck>;
    EquipWashConfirmReq: MessageClass<pb.EquipWashConfirmReq>;
    EquipWashConfirmAck: MessageClass<pb.EquipWashConfirmAck>;
    EquipGrowUpNtf: MessageClass<pb.EquipGrowUpNtf>;
  }
}

export const items = `RoleChangeNameReq=35
RoleChangeNameAck=36
ReportGsNoReq=40
ReportGsNoAck=41
GsOnlineReq=42
GsOnlineAck=43
GsOfflineReq=44
GsOfflineAck=45
ChatReq=46
ChatRsp=47
OnlineNumReq=48
OnlineNumAck=49
MsgNtf=50
GsBroadCastNtf=51
GsMsgNtf=52
PassInfoNtf=158
GetGameNoticeReq=163
GetGameNoticeAck=164
BagExpandLimitReq=165 count
BagExpandLimitAck=166 total
LoadEquipCollectionReq=190
LoadEquipCollectionAck=191
CollectEquipCollectionReq=192
CollectEquipCollectionAck=193
EquipChangeReq=200 id pos ownerType
EquipChangeAck=201 heroes:*Hero equips:*Equip
EquipUpgradeStarReq=204
EquipUpgradeStarAck=205
EquipStarBreakReq=206
EquipStarBreakAck=207
EquipUpgradeGemReq=208
EquipUpgradeGemAck=209
EquipStrengthenReq=210
EquipStrengthenAck=211
EquipStrengthLoadReq=212
EquipStrengthLoadAck=213
EquipUpgradeJewelReq=214
EquipUpgradeJewelAck=215
EquipJewelMergeReq=216
EquipJewelMergeAck=217
EquipRefineReq=218
EquipRefineAck=219
InheritEquipChangeReq=221
InheritEquipChangeAck=222
InheritEquipUpdateReq=223
InheritEquipUpdateAck=224
InheritBagNtf=225 inheritEquips:*InheritEquip setInfo:%
InheritEquipSmeltReq=226
InheritEquipSmeltAck=227
InheritEquipBuyReq=228
InheritEquipBuyAck=229
CommonDebugNtf=397
CommonDebugReq=398
CommonDebugAck=399
SilkbagActivateReq=400
SilkbagActivateAck=401
SilkbagReq=402
SilkbagAck=403
GoodsSellReq=410 type ids:* count
GoodsSellAck=411 goods:Goods
EquipLockReq=412
EquipLockAck=413
EquipSmeltReq=416 ids:*
EquipSmeltAck=417 goods:Goods
BagBreakReq=419
BagBreakAck=420
AutoGuildBossReq=421
GiftUseReq=1400 itemId count useAuction
GiftUseAck=1401 goodsChanges:Goods lucky sceneId
KingRingApplyReq=2300
KingRingApplyAck=2301
KingRingLoadReq=2302
KingRingLoadAck=2303
KingRingLightUpReq=2304
KingRingLightUpAck=2305
KingRingDecompositionReq=2306
KingRingDecompositionAck=2307
KingRingActivityReq=2350
KingRingActivityAck=2351
KingRingActivityRewardReq=2352
KingRingActivityRewardAck=2353
KingRingActivityStageReq=2354
KingRingActivityStageAck=2355
KingRingActivityRechargeRewardReq=2356
KingRingActivityRechargeRewardAck=2357
AuctionItemBagNtf=5618 items:*Item
AuctionItemBagReq=5619
AuctionItemBagAck=5620
AuctionInfoReq=5621
AuctionInfoNtf=5622
BidInfoReq=5623
BidInfoNtf=5624
BidReq=5625
BidNtf=5626
MyBidReq=5627
MyBidNft=5628
BidItemUpdateNtf=5629
AuctionItemReq=5630
AuctionItemNtf=5631
AuctionArtifactConfReq=5632
AuctionArtifactConfAck=5633
AuctionItemPassInNtf=5634
ZodiacRuneChangeReq=6130
ZodiacRuneChangeAck=6131
ZodiacRuneNtf=6132 zodiacs:*ZodiacRune effectIds:*
ZodiacRuneMergeReq=6133
ZodiacRuneMergeAck=6134
GemMosaicReq=6662
GemMosaicAck=6663
GemLockReq=6664
GemLockAck=6665
GemSmeltReq=6668
GemSmeltAck=6669
EquipIncLoadReq=6670
EquipIncLoadAck=6671
EquipIncWashReq=6672
EquipIncWashAck=6673
EquipIncOnReq=6674
EquipIncOnAck=6675
EquipWashInfoReq=6680
EquipWashInfoAck=6681
EquipWashReq=6682
EquipWashAck=6683
EquipWashConfirmReq=6684
EquipWashConfirmAck=6685
EquipGrowUpNtf=6686 hero:Hero equips:*Equip`;

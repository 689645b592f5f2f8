// Made by tools/generate.ts from proto/items.proto.
declare module '../pb' {
  // Field types follow the schema string at the end of the module. Nested messages such as Goods
  // and Hero are optional and need an undefined check, while numbers, strings, booleans, arrays
  // and maps are declared as present. Goods, Hero, Equip and Item are written without a prefix
  // because they resolve through the merged pb namespace.
  namespace pb {
    // The reply carries just the name, so a caller that needs the chosen sex or avatar afterwards
    // has to keep them from its own request. In the schema sex has no suffix, which makes it a
    // number, while name and avatar are marked :s for string.
    interface RoleChangeNameReq extends Request<RoleChangeNameAck> { name: string; sex: number; avatar: string }
    interface RoleChangeNameAck extends Message { name: string }
    interface ReportGsNoReq extends Request<ReportGsNoAck> {}
    interface ReportGsNoAck extends Message {}
    interface GsOnlineReq extends Request<GsOnlineAck> {}
    interface GsOnlineAck extends Message {}
    interface GsOfflineReq extends Request<GsOfflineAck> {}
    interface GsOfflineAck extends Message {}
    // Extends Message rather than Request, so no reply type can be inferred from it. ChatRsp has
    // the next number, 47 after 46, but nothing in the types joins the two; code that wants
    // ChatRsp must name it itself.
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
    // The request sends count but the reply returns total, a different field. Read total from the
    // reply instead of treating the count that was sent as the new value.
    interface BagExpandLimitReq extends Request<BagExpandLimitAck> { count: number }
    interface BagExpandLimitAck extends Message { total: number }
    // Has no number in the schema, unlike the other messages here, because it is used as an
    // element inside the collections lists of two replies. Despite its singular name, posId is an
    // array of numbers.
    interface EquipCollection extends Message { setId: number; posId: number[] }
    interface LoadEquipCollectionReq extends Request<LoadEquipCollectionAck> {}
    // userProps is a real Map with number keys, so read it with get and not with brackets.
    // JSON.stringify turns a Map into an empty object, which matters when logging or storing this
    // reply. In the schema a bare :% stands for this number-to-number form.
    interface LoadEquipCollectionAck extends Message { collections: EquipCollection[]; userProps: Map<number, number>; collectionCombat: number }
    interface CollectEquipCollectionReq extends Request<CollectEquipCollectionAck> { pos: number; equipBagId: number; setId: number }
    // Has the fields of LoadEquipCollectionAck plus the optional goods, so code that refreshes
    // collections, userProps and collectionCombat can serve both replies. The Goods field goes by
    // several names in this module: goodchanges here, goods in EquipSmeltAck, goodsChange in
    // GemSmeltAck and goodsChanges in GiftUseAck. Shared handling must pick the right one for each
    // message.
    interface CollectEquipCollectionAck extends Message { collections: EquipCollection[]; userProps: Map<number, number>; collectionCombat: number; goodchanges?: Goods }
    interface EquipChangeReq extends Request<EquipChangeAck> { id: number; pos: number; ownerType: number }
    // Although the request names one id and one pos, the reply holds lists of heroes and equips.
    // Loop over both, and do not assume exactly one entry or that either list is filled.
    interface EquipChangeAck extends Message { heroes: Hero[]; equips: Equip[] }
    interface EquipUpgradeStarReq extends Request<EquipUpgradeStarAck> { ownerType: number; pos: number }
    // isFailed makes an unsuccessful upgrade an ordinary reply, so receiving this message is not
    // proof of success; test the flag first. hero and ownerHammer are both optional and no type
    // rule links either to the ownerType that was sent, so check each for presence.
    interface EquipUpgradeStarAck extends Message { isFailed: boolean; hero?: Hero; ownerHammer?: OwnerHammer; goods?: Goods }
    // Shares its three fields with EquipUpgradeGemReq and EquipStrengthenReq. The field list alone
    // therefore cannot tell these requests apart, and the message name decides which operation is
    // meant. EquipUpgradeStarReq differs by having no useDiamond.
    interface EquipStarBreakReq extends Request<EquipStarBreakAck> { ownerType: number; pos: number; useDiamond: boolean }
    interface EquipStarBreakAck extends Message { hero?: Hero; ownerHammer?: OwnerHammer; goods?: Goods }
    interface EquipUpgradeGemReq extends Request<EquipUpgradeGemAck> { ownerType: number; pos: number; useDiamond: boolean }
    interface EquipUpgradeGemAck extends Message { hero?: Hero; ownerHammer?: OwnerHammer; goods?: Goods }
    interface EquipStrengthenReq extends Request<EquipStrengthenAck> { ownerType: number; pos: number; useDiamond: boolean }
    // isCrit is the one field this reply has beyond those of EquipStarBreakAck and
    // EquipUpgradeGemAck. It is a plain boolean, not optional, and comes last in the schema line
    // as well.
    interface EquipStrengthenAck extends Message { hero?: Hero; ownerHammer?: OwnerHammer; goods?: Goods; isCrit: boolean }
    interface EquipStrengthLoadReq extends Request<EquipStrengthLoadAck> {}
    interface EquipStrengthLoadAck extends Message {}
    interface EquipUpgradeJewelReq extends Request<EquipUpgradeJewelAck> {}
    interface EquipUpgradeJewelAck extends Message {}
    interface EquipJewelMergeReq extends Request<EquipJewelMergeAck> {}
    interface EquipJewelMergeAck extends Message {}
    interface EquipRefineReq extends Request<EquipRefineAck> { ownerType: number; pos: number }
    // Unlike the star, gem and strengthen replies, this one has no hero field, so code shared with
    // them cannot count on finding an updated hero here.
    interface EquipRefineAck extends Message { goods?: Goods; ownerHammer?: OwnerHammer }
    interface InheritEquipChangeReq extends Request<InheritEquipChangeAck> { id: number; pos: number }
    interface InheritEquipChangeAck extends Message { inheritEquips: InheritEquip[] }
    // Identifies its target by pos alone, whereas InheritEquipChangeReq sends both id and pos. Its
    // reply returns the inheritEquips list together with an optional goods change.
    interface InheritEquipUpdateReq extends Request<InheritEquipUpdateAck> { pos: number }
    interface InheritEquipUpdateAck extends Message { goodsChange?: Goods; inheritEquips: InheritEquip[] }
    // No request in this module names it as a reply, so it has to be handled as a message in its
    // own right. It is also the one message here that carries setInfo, a number-to-number map; the
    // change and update replies return inheritEquips without it.
    interface InheritBagNtf extends Message { inheritEquips: InheritEquip[]; setInfo: Map<number, number> }
    // The reply holds only goodsChange, with no inheritEquips list. Code that needs to know which
    // pieces were submitted must hold on to ids from the request. An empty array satisfies the
    // type, so any check for it belongs to the caller.
    interface InheritEquipSmeltReq extends Request<InheritEquipSmeltAck> { ids: number[] }
    interface InheritEquipSmeltAck extends Message { goodsChange?: Goods }
    interface InheritEquipBuyReq extends Request<InheritEquipBuyAck> { id: number }
    interface InheritEquipBuyAck extends Message { goodsChange?: Goods }
    interface CommonDebugNtf extends Message {}
    interface CommonDebugReq extends Request<CommonDebugAck> {}
    interface CommonDebugAck extends Message {}
    interface SilkbagActivateReq extends Request<SilkbagActivateAck> {}
    interface SilkbagActivateAck extends Message {}
    interface SilkbagReq extends Request<SilkbagAck> {}
    interface SilkbagAck extends Message {}
    // There is a single count for the whole request, not one per id. With ids [7, 9] and count 3,
    // the message holds two ids and one 3. Selling different amounts of two entries cannot be
    // expressed in one request.
    interface GoodsSellReq extends Request<GoodsSellAck> { type: number; ids: number[]; count: number }
    interface GoodsSellAck extends Message { goods?: Goods }
    // Has no field for the wanted lock state, in contrast to GemLockReq with its isLock. The
    // updated data comes back in the optional goods.
    interface EquipLockReq extends Request<EquipLockAck> { type: number; equipId: number }
    interface EquipLockAck extends Message { goods?: Goods }
    interface EquipSmeltReq extends Request<EquipSmeltAck> { ids: number[] }
    interface EquipSmeltAck extends Message { goods?: Goods }
    interface BagBreakReq extends Request<BagBreakAck> { id: number; count: number }
    interface BagBreakAck extends Message { goods?: Goods }
    // A plain Message with no reply type; number 421 also has no partner next to it in the schema,
    // so there is nothing typed to wait for.
    interface AutoGuildBossReq extends Message {}
    // useAuction is a number here, although useDiamond in the equipment requests is a boolean. Its
    // schema entry has no :b suffix, and passing true is a compile error.
    interface GiftUseReq extends Request<GiftUseAck> { itemId: number; count: number; useAuction: number }
    interface GiftUseAck extends Message { goodsChanges?: Goods; lucky: number; sceneId: number }
    interface KingRingApplyReq extends Request<KingRingApplyAck> { kingRingType: number }
    interface KingRingApplyAck extends Message { goodsChanges?: Goods; hero?: Hero }
    interface KingRingLoadReq extends Request<KingRingLoadAck> {}
    interface KingRingLoadAck extends Message {}
    interface KingRingLightUpReq extends Request<KingRingLightUpAck> { id: number }
    // Returns a list of heroes, while KingRingApplyAck returns at most one hero along with a goods
    // change. The two replies need separate handling.
    interface KingRingLightUpAck extends Message { heroes: Hero[] }
    interface KingRingDecompositionReq extends Request<KingRingDecompositionAck> { itemId: number }
    interface KingRingDecompositionAck extends Message { goodsChanges?: Goods }
    interface KingRingActivityReq extends Request<KingRingActivityAck> {}
    interface KingRingActivityAck extends Message {}
    interface KingRingActivityRewardReq extends Request<KingRingActivityRewardAck> {}
    interface KingRingActivityRewardAck extends Message {}
    interface KingRingActivityStageReq extends Request<KingRingActivityStageAck> {}
    interface KingRingActivityStageAck extends Message {}
    interface KingRingActivityRechargeRewardReq extends Request<KingRingActivityRechargeRewardAck> {}
    interface KingRingActivityRechargeRewardAck extends Message {}
    // This is where the items list travels. AuctionItemBagAck, the typed reply to
    // AuctionItemBagReq, declares no fields, so code that awaits that reply gets no items from it
    // and must handle this message to see them.
    interface AuctionItemBagNtf extends Message { items: Item[] }
    interface AuctionItemBagReq extends Request<AuctionItemBagAck> {}
    interface AuctionItemBagAck extends Message {}
    // Most of the auction and bid requests, this one included, are plain Messages whose
    // neighbouring number is an Ntf: 5621 is followed by AuctionInfoNtf at 5622. Answers have to
    // be picked up by message type. AuctionItemBagReq and AuctionArtifactConfReq are the
    // exceptions, with a typed Ack.
    interface AuctionInfoReq extends Message {}
    interface AuctionInfoNtf extends Message {}
    interface BidInfoReq extends Message {}
    interface BidInfoNtf extends Message {}
    interface BidReq extends Message {}
    interface BidNtf extends Message {}
    interface MyBidReq extends Message {}
    // The ending is Nft, not Ntf. The same spelling appears in MessageClasses and in the schema
    // string, so a lookup by name must use it exactly.
    interface MyBidNft extends Message {}
    interface BidItemUpdateNtf extends Message {}
    interface AuctionItemReq extends Message {}
    interface AuctionItemNtf extends Message {}
    interface AuctionArtifactConfReq extends Request<AuctionArtifactConfAck> {}
    interface AuctionArtifactConfAck extends Message {}
    interface AuctionItemPassInNtf extends Message {}
    interface ZodiacRuneChangeReq extends Request<ZodiacRuneChangeAck> { id: number }
    interface ZodiacRuneChangeAck extends Message { zodiacs: ZodiacRune[]; effectIds: number[] }
    // Has the same two fields as ZodiacRuneChangeAck, so one function can apply either message.
    // Both lists are arrays, and effectIds stands beside zodiacs instead of inside its entries.
    interface ZodiacRuneNtf extends Message { zodiacs: ZodiacRune[]; effectIds: number[] }
    // target is one number while ids is a list, so the wanted result and the inputs are kept
    // apart. The reply brings only an optional goods change and no zodiacs list.
    interface ZodiacRuneMergeReq extends Request<ZodiacRuneMergeAck> { target: number; ids: number[] }
    interface ZodiacRuneMergeAck extends Message { goodsChange?: Goods }
    interface GemMosaicReq extends Request<GemMosaicAck> { id: number; pos: number }
    interface GemMosaicAck extends Message { gemList: Gem[] }
    // isLock states the wanted condition outright, so false is a meaningful value and must not be
    // dropped as if the field were unset. The reply returns the single affected gem, where
    // GemMosaicAck returns a list.
    interface GemLockReq extends Request<GemLockAck> { id: number; isLock: boolean }
    interface GemLockAck extends Message { gem?: Gem }
    // The field is Ids with a capital letter, in the interface and in the schema alike. Property
    // names are case sensitive, so an object built with ids, as for EquipSmeltReq, does not fit
    // this type.
    interface GemSmeltReq extends Request<GemSmeltAck> { Ids: number[] }
    interface GemSmeltAck extends Message { goodsChange?: Goods }
    interface EquipIncLoadReq extends Request<EquipIncLoadAck> {}
    // The map values are EquipInc messages, written :%EquipInc in the schema. A get for an absent
    // key yields undefined, so check the result before reading from it.
    interface EquipIncLoadAck extends Message { equipIncs: Map<number, EquipInc> }
    interface EquipIncWashReq extends Request<EquipIncWashAck> { ids: number[] }
    interface EquipIncWashAck extends Message { equipIncs: Map<number, EquipInc>; goodsChange?: Goods }
    interface EquipIncOnReq extends Request<EquipIncOnAck> { ids: number[] }
    // Empty, unlike the load and wash replies that return equipIncs. After EquipIncOnReq the
    // caller cannot refresh its map from this reply.
    interface EquipIncOnAck extends Message {}
    interface EquipWashInfoReq extends Request<EquipWashInfoAck> { ownerType: number; pos: number }
    // propsMax is delivered here and not in EquipWashAck, so a caller that shows limits after a
    // wash has to keep the map from this reply. Values and colours are in separate maps, and each
    // needs its own lookup.
    interface EquipWashInfoAck extends Message { props: Map<number, number>; propColors: Map<number, number>; propsMax: Map<number, number>; items: Item[] }
    interface EquipWashReq extends Request<EquipWashAck> { ownerType: number; pos: number }
    interface EquipWashAck extends Message { props: Map<number, number>; propColors: Map<number, number>; items: Item[]; goodsChange?: Goods }
    // One message covers both answers: confirm is sent as true or false, and ownerType and pos
    // repeat the target that EquipWashReq named.
    interface EquipWashConfirmReq extends Request<EquipWashConfirmAck> { confirm: boolean; ownerType: number; pos: number }
    // combat is a bigint, marked :l in the schema, whereas collectionCombat is a number. Adding a
    // bigint to a number throws a TypeError, and so does passing it to JSON.stringify, so convert
    // it explicitly first.
    interface EquipWashConfirmAck extends Message { hero?: Hero; combat: bigint }
    interface EquipGrowUpNtf extends Message { hero?: Hero; equips: Equip[] }
  }
  // Each key repeats an interface name from the namespace above and a name in the schema string.
  // EquipCollection is listed too, although it has no number. Indexing this type with a literal
  // name gives the matching class type, so a key paired with the wrong interface would mislead
  // every typed lookup of that name.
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
    EquipCollection: MessageClass<pb.EquipCollection>;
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

/**
 * A line is a name, an optional =number, then fields separated by spaces. Compared with the
 * interfaces, no suffix means number, :s string, :b boolean, :l bigint, :* an array and :% a Map
 * keyed by number; a message name after the mark gives the element type, and a message name alone
 * gives one optional nested message. So GoodsSellReq=410 type ids:* count is message 410 with a
 * number, a number array and a number. Fields carry no numbers of their own, so their order is the
 * only positional information; keep it.
 */
export const items = `RoleChangeNameReq=35 name:s sex avatar:s
RoleChangeNameAck=36 name:s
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
EquipCollection setId posId:*
LoadEquipCollectionReq=190
LoadEquipCollectionAck=191 collections:*EquipCollection userProps:% collectionCombat
CollectEquipCollectionReq=192 pos equipBagId setId
CollectEquipCollectionAck=193 collections:*EquipCollection userProps:% collectionCombat goodchanges:Goods
EquipChangeReq=200 id pos ownerType
EquipChangeAck=201 heroes:*Hero equips:*Equip
EquipUpgradeStarReq=204 ownerType pos
EquipUpgradeStarAck=205 isFailed:b hero:Hero ownerHammer:OwnerHammer goods:Goods
EquipStarBreakReq=206 ownerType pos useDiamond:b
EquipStarBreakAck=207 hero:Hero ownerHammer:OwnerHammer goods:Goods
EquipUpgradeGemReq=208 ownerType pos useDiamond:b
EquipUpgradeGemAck=209 hero:Hero ownerHammer:OwnerHammer goods:Goods
EquipStrengthenReq=210 ownerType pos useDiamond:b
EquipStrengthenAck=211 hero:Hero ownerHammer:OwnerHammer goods:Goods isCrit:b
EquipStrengthLoadReq=212
EquipStrengthLoadAck=213
EquipUpgradeJewelReq=214
EquipUpgradeJewelAck=215
EquipJewelMergeReq=216
EquipJewelMergeAck=217
EquipRefineReq=218 ownerType pos
EquipRefineAck=219 goods:Goods ownerHammer:OwnerHammer
InheritEquipChangeReq=221 id pos
InheritEquipChangeAck=222 inheritEquips:*InheritEquip
InheritEquipUpdateReq=223 pos
InheritEquipUpdateAck=224 goodsChange:Goods inheritEquips:*InheritEquip
InheritBagNtf=225 inheritEquips:*InheritEquip setInfo:%
InheritEquipSmeltReq=226 ids:*
InheritEquipSmeltAck=227 goodsChange:Goods
InheritEquipBuyReq=228 id
InheritEquipBuyAck=229 goodsChange:Goods
CommonDebugNtf=397
CommonDebugReq=398
CommonDebugAck=399
SilkbagActivateReq=400
SilkbagActivateAck=401
SilkbagReq=402
SilkbagAck=403
GoodsSellReq=410 type ids:* count
GoodsSellAck=411 goods:Goods
EquipLockReq=412 type equipId
EquipLockAck=413 goods:Goods
EquipSmeltReq=416 ids:*
EquipSmeltAck=417 goods:Goods
BagBreakReq=419 id count
BagBreakAck=420 goods:Goods
AutoGuildBossReq=421
GiftUseReq=1400 itemId count useAuction
GiftUseAck=1401 goodsChanges:Goods lucky sceneId
KingRingApplyReq=2300 kingRingType
KingRingApplyAck=2301 goodsChanges:Goods hero:Hero
KingRingLoadReq=2302
KingRingLoadAck=2303
KingRingLightUpReq=2304 id
KingRingLightUpAck=2305 heroes:*Hero
KingRingDecompositionReq=2306 itemId
KingRingDecompositionAck=2307 goodsChanges:Goods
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
ZodiacRuneChangeReq=6130 id
ZodiacRuneChangeAck=6131 zodiacs:*ZodiacRune effectIds:*
ZodiacRuneNtf=6132 zodiacs:*ZodiacRune effectIds:*
ZodiacRuneMergeReq=6133 target ids:*
ZodiacRuneMergeAck=6134 goodsChange:Goods
GemMosaicReq=6662 id pos
GemMosaicAck=6663 gemList:*Gem
GemLockReq=6664 id isLock:b
GemLockAck=6665 gem:Gem
GemSmeltReq=6668 Ids:*
GemSmeltAck=6669 goodsChange:Goods
EquipIncLoadReq=6670
EquipIncLoadAck=6671 equipIncs:%EquipInc
EquipIncWashReq=6672 ids:*
EquipIncWashAck=6673 equipIncs:%EquipInc goodsChange:Goods
EquipIncOnReq=6674 ids:*
EquipIncOnAck=6675
EquipWashInfoReq=6680 ownerType pos
EquipWashInfoAck=6681 props:% propColors:% propsMax:% items:*Item
EquipWashReq=6682 ownerType pos
EquipWashAck=6683 props:% propColors:% items:*Item goodsChange:Goods
EquipWashConfirmReq=6684 confirm:b ownerType pos
EquipWashConfirmAck=6685 hero:Hero combat:l
EquipGrowUpNtf=6686 hero:Hero equips:*Equip`;

// Made by tools/generate.ts from proto/shop.proto.
declare module '../pb' {
  // Because the file has a top-level export, the surrounding declare module block augments '../pb'
  // instead of defining a new module. The namespace holds interfaces only, so it disappears when
  // compiled and the schema string is the sole run-time value here. An interface declared twice
  // under one name would be merged, not rejected, unless a property had conflicting types.
  namespace pb {
    // Its schema record has no equals sign and no number, so it is described as a part of another
    // message; FreeShoppingNtf carries it in item. Property names are case-sensitive and are
    // spelled the same in the record, including BuyUnix and ExprieUnix, so a rename has to cover
    // both places. ReturnRewardTime:* becomes number[] and hasSendMail:b becomes boolean.
    interface FreeShoppingInfo extends Message { id: number; BuyUnix: number; ExprieUnix: number; ReturnRewardTime: number[]; hasSendMail: boolean }
    // Three fields are maps with number keys. In the record, awardStatusList:% has nothing after
    // the percent sign and gives Map<number, number>, while stepAwardConfig:%ContinueRechargeStep
    // names a message and gives that as the value type. Look entries up with numeric keys: get(2)
    // and get('2') are different lookups in a Map, and a key that is not present gives undefined.
    interface ContinueRechargeTier extends Message { id: number; finalRewardStatus: number; awardStatusList: Map<number, number>; rechargeList: Map<number, number>; stepAwardConfig: Map<number, ContinueRechargeStep> }
    // Wraps a list so that it can be a map value, since a protobuf map value cannot itself be
    // repeated. To reach the items of one step, go from
    // RechargeContinueDataNtf.userContinueRecharge to a tier, then to stepAwardConfig.get(key),
    // then to awards. Being declared after its first use does no harm, as interface order has no
    // effect on type lookup.
    interface ContinueRechargeStep extends Message { awards: Item[] }
    // Travels in the info field of SpecialRingGiftBuyAck. itemGiftConf is typed as a bare string
    // (:s in the record), so the compiler cannot check any structure inside it; num is an ordinary
    // number.
    interface SpecialRingGiftInfo extends Message { id: number; num: number; itemGiftConf: string }
    // The value type of ActivityMonthCardStateNtf.badgeDataMap. The object does not contain its
    // own map key, so code that passes a state on must pass the key along with it. expiredAt is a
    // plain number and neither the type nor the record states its unit.
    interface MonthCardState extends Message { activated: boolean; expiredAt: number }
    // awards here is one optional Goods message, unlike ContinueRechargeStep.awards, which is an
    // array of Item. Code written for one does not fit the other despite the shared name, and this
    // one needs an undefined check.
    interface KillMonsterNtf extends Message { awards?: Goods; monsterId: number }
    // The empty body adds nothing to Message, so structural typing cannot tell this interface from
    // another empty extension of Message. Telling such messages apart at run time has to rest on
    // something other than their shape, for example the name or the number 422 in the schema.
    interface AutoGuildBossNtf extends Message {}
    // The type argument is what links a request to its reply: code generic over Request can infer
    // StoreSellGoodsAck from it. The numbers do not express that link, even though the pair sits
    // side by side as 423 and 424.
    interface StoreSellGoodsReq extends Request<StoreSellGoodsAck> {}
    interface StoreSellGoodsAck extends Message {}
    // The spelling Restting is part of the identifier. It appears in this interface, in the reply
    // type, in the MessageClasses keys and in the schema records, and these have to change
    // together or the type names and the schema names stop matching.
    interface ShopEquipResttingReq extends Request<ShopEquipResttingAck> {}
    interface ShopEquipResttingAck extends Message {}
    interface EquipShopBuyReq extends Request<EquipShopBuyAck> {}
    interface EquipShopBuyAck extends Message {}
    // Declares no fields, so a handler learns from the type only that the message arrived and
    // finds no shop contents in it. Its number, 630, comes straight after the EquipShopBuy pair at
    // 628 and 629.
    interface UpdateEquipShopNtf extends Message {}
    interface BuyWineReq extends Request<BuyWineAck> {}
    interface BuyWineAck extends Message {}
    // The reply to this request is declared without fields, so its type gives no access to
    // FreeShoppingInfo. In this schema that data is reachable through FreeShoppingNtf.
    interface FreeShoppingLoaderReq extends Request<FreeShoppingLoaderAck> {}
    interface FreeShoppingLoaderAck extends Message {}
    interface FreeShoppingBuyReq extends Request<FreeShoppingBuyAck> {}
    interface FreeShoppingBuyAck extends Message {}
    // goodsChanges and item are independently optional, so the type allows either, both or
    // neither. Check each one by itself; the presence of goodsChanges does not let the compiler
    // assume that item is set.
    interface FreeShoppingNtf extends Message { goodsChanges?: Goods; item?: FreeShoppingInfo }
    // Numbers go from 637 on the previous message to 640 here. They are written out in each record
    // and not counted from the line position, so inserting or moving a record does not renumber
    // its neighbours.
    interface PlotRedeemReq extends Request<PlotRedeemAck> {}
    interface PlotRedeemAck extends Message {}
    // This pair is 645 and 646, and the PartnerGiftLoad pair follows at 647 and 648, so the buying
    // request has the lower number. Do not read the numeric order as the order of calls.
    interface BuyPartnerGiftReq extends Request<BuyPartnerGiftAck> {}
    interface BuyPartnerGiftAck extends Message {}
    interface PartnerGiftLoadReq extends Request<PartnerGiftLoadAck> {}
    interface PartnerGiftLoadAck extends Message {}
    // extends is a reserved word but is legal as a property name, so req.extends works.
    // Destructuring needs a new name, as in { extends: extra }, because a local variable cannot be
    // called extends. The record orders the fields as rechargeId, rechargeType, extends.
    interface PayBalanceReq extends Request<PayBalanceAck> { rechargeId: number; rechargeType: number; extends: string }
    // balance:l in the record corresponds to bigint, which keeps integers beyond 2^53 - 1 exact.
    // Mixing it with a number in arithmetic throws a TypeError: balance + 1 fails and balance + 1n
    // works. JSON.stringify also throws on a bigint, so convert the value before logging or
    // storing it as JSON.
    interface PayBalanceAck extends Message { balance: bigint }
    // Serves as the element type of RechargFulfilledNtf.rechargeOrder and still has a number of
    // its own, 728, unlike the other nested types such as MonthCardState. Its record puts
    // rechargeType before rechargeId, the reverse of PayBalanceReq, so do not copy a positional
    // field list from one to the other.
    interface RechargeOrder extends Message { rechargeType: number; rechargeId: number }
    // Has the same three fields in the same order as PayBalanceReq but extends Message, not
    // Request. No reply type can therefore be inferred from it, and code that requires a
    // Request<...> will not get the pairing from this declaration.
    interface RechargeDebugReq extends Message { rechargeId: number; rechargeType: number; extends: string }
    // An empty message numbered 730, directly after RechargeDebugReq at 729. The numbers are
    // adjacent, but no type argument connects the two, so treat them as separate messages.
    interface RechargeReceivedRpt extends Message {}
    // Starts at 732, two above the preceding 730. With an offset like this, a reply number is
    // better read from the schema than worked out from a position in the list.
    interface RechargeAwardLoadReq extends Request<RechargeAwardLoadAck> {}
    interface RechargeAwardLoadAck extends Message {}
    interface RechargeAwardRedeemReq extends Request<RechargeAwardRedeemAck> {}
    interface RechargeAwardRedeemAck extends Message {}
    // Combines an optional Goods, a plain number and a list. In the record,
    // rechargeOrder:*RechargeOrder has a star followed by a message name and so gives
    // RechargeOrder[], whereas goods:Goods has no star and gives a single optional value. Loop
    // over rechargeOrder to get each rechargeType and rechargeId; one notification can hold
    // several.
    interface RechargFulfilledNtf extends Message { goods?: Goods; rechargedAll: number; rechargeOrder: RechargeOrder[] }
    // The name ends in none of the suffixes Req, Ack, Ntf or Rpt used by the other numbered
    // messages around it, so a filter based on those suffixes would pass over it. It extends
    // Message and has number 737.
    interface GetRechargeMoneySuccess extends Message {}
    // Both fields have no suffix in the record and are plain numbers, ordered rechargeDay then
    // costDay. The type has no rechargedAll; that figure belongs to RechargFulfilledNtf.
    interface RechargDayTotalNtf extends Message { rechargeDay: number; costDay: number }
    interface Recharg39Ntf extends Message {}
    interface FirstRechargeChangeStateNtf extends Message {}
    interface GetFirstRechargeRewardReq extends Request<GetFirstRechargeRewardAck> {}
    interface GetFirstRechargeRewardAck extends Message {}
    // Easily confused with GetRechargeDayAwardReq, which uses the same words in another order.
    // This pair is 743 and 744, the other is 747 and 748. Their bodies are both empty, so the
    // compiler may not notice if one reply type is used in place of the other.
    interface RechargeDayAwardGetReq extends Request<RechargeDayAwardGetAck> {}
    interface RechargeDayAwardGetAck extends Message {}
    // Sits between the two similarly named pairs, at 745 and 746, and has its own reply type. Its
    // empty body means that a caller has no declared field to fill in.
    interface RechargeDayAwardLuckReq extends Request<RechargeDayAwardLuckAck> {}
    interface RechargeDayAwardLuckAck extends Message {}
    // A different message from RechargeDayAwardGetReq, with number 747 and reply 748. When
    // searching or renaming, match the whole identifier, because RechargeDayAward occurs inside
    // all of these names.
    interface GetRechargeDayAwardReq extends Request<GetRechargeDayAwardAck> {}
    interface GetRechargeDayAwardAck extends Message {}
    // payNum:d is the one field in this schema with the d suffix. TypeScript shows it as number,
    // just like rechargeId, so the difference between the two is visible in the record alone and
    // would be lost if someone rebuilt the schema from the interfaces. extends and gameKey are
    // strings.
    interface RechargeApplyPayReq extends Request<RechargeApplyPayAck> { payNum: number; rechargeId: number; rechargeType: number; extends: string; gameKey: string }
    // payData is one string, and its type says nothing about the format inside. A caller has to
    // parse or forward it as a whole, since no separate fields are declared for its contents.
    interface RechargeApplyPayAck extends Message { payData: string }
    interface RechargeBigGiftBuyReq extends Request<RechargeBigGiftBuyAck> {}
    interface RechargeBigGiftBuyAck extends Message {}
    interface RechargeBigGiftNtf extends Message {}
    interface AddictionLoadReq extends Request<AddictionLoadAck> {}
    interface AddictionLoadAck extends Message {}
    // DayRecharge and EverydayRecharge are two separate families. This one covers 910 to 913 and
    // the other 914 to 917, each with two request and reply pairs, so the shared words do not make
    // their types interchangeable.
    interface DayRechargeAwardLoadReq extends Request<DayRechargeAwardLoadAck> {}
    interface DayRechargeAwardLoadAck extends Message {}
    interface DayRechargeAwardGetReq extends Request<DayRechargeAwardGetAck> {}
    interface DayRechargeAwardGetAck extends Message {}
    // The reply is EverydayRechargeLoadAck at 915. The second request of this family is named
    // EverydayRechargeAwardReq, without the Get found in DayRechargeAwardGetReq, so names cannot
    // be carried over by swapping the prefix.
    interface EverydayRechargeLoadReq extends Request<EverydayRechargeLoadAck> {}
    interface EverydayRechargeLoadAck extends Message {}
    interface EverydayRechargeAwardReq extends Request<EverydayRechargeAwardAck> {}
    interface EverydayRechargeAwardAck extends Message {}
    // Numbered 930 and 931, after a jump from 917. The next pair begins at 1407, which shows that
    // the schema rises in uneven blocks and is no dense range suited to indexing an array by
    // number.
    interface SoarUpgradeReq extends Request<SoarUpgradeAck> {}
    interface SoarUpgradeAck extends Message {}
    interface GetCombatGiftShowReq extends Request<GetCombatGiftShowAck> {}
    interface GetCombatGiftShowAck extends Message {}
    // Carries no fields, while the next message, RechargeSignStatNtf, holds the data. Read
    // chargeTmstamp and signStat from 1882, not from this one at 1881.
    interface RechargeSignNtf extends Message {}
    // The two fields are addressed differently: chargeTmstamp:% is a Map looked up by key, and
    // signStat:* is an array looked up by position. An array index is not automatically a valid
    // key of the map. Also, JSON.stringify turns a Map into {}, so convert chargeTmstamp before
    // logging it that way.
    interface RechargeSignStatNtf extends Message { chargeTmstamp: Map<number, number>; signStat: number[] }
    // createTime is a bare number, and neither the interface nor the record gives a unit. A
    // JavaScript Date expects milliseconds, so confirm the unit before building one from this
    // value.
    interface SyncCreateTimeNtf extends Message { createTime: number }
    // The Chase messages form four pairs from 1910 to 1917, in each of which the reply number is
    // the request number plus one: 1910 gives 1911, and 1916 gives 1917.
    interface ChaseLoadReq extends Request<ChaseLoadAck> {}
    interface ChaseLoadAck extends Message {}
    interface ChaseTakeReq extends Request<ChaseTakeAck> {}
    interface ChaseTakeAck extends Message {}
    interface ChaseFinishReq extends Request<ChaseFinishAck> {}
    interface ChaseFinishAck extends Message {}
    interface ChaseLoadDailyInfoReq extends Request<ChaseLoadDailyInfoAck> {}
    interface ChaseLoadDailyInfoAck extends Message {}
    // Here the request number is odd, 1921, and the reply is 1922. In the Chase pairs requests are
    // even, so the parity of a number does not reveal the direction of a message.
    interface OnlineAwardLoadReq extends Request<OnlineAwardLoadAck> {}
    interface OnlineAwardLoadAck extends Message {}
    interface OnlineAwardTakeReq extends Request<OnlineAwardTakeAck> {}
    interface OnlineAwardTakeAck extends Message {}
    interface GuildRefuseJoinNtf extends Message {}
    // Begins a run of seven request and reply pairs that fill 2002 to 2015 without a jump. All
    // fourteen types have empty bodies, so their names and numbers are what separates them.
    interface MartialGetReq extends Request<MartialGetAck> {}
    interface MartialGetAck extends Message {}
    interface MartialTrainReq extends Request<MartialTrainAck> {}
    interface MartialTrainAck extends Message {}
    // A message in its own right, with 2006 and 2007, and not an option on MartialTrainReq.
    // Choosing between the two means building a different request type, because neither declares a
    // field that could select the variant.
    interface MartialTrainOneKeyReq extends Request<MartialTrainOneKeyAck> {}
    interface MartialTrainOneKeyAck extends Message {}
    // UpGrade has a capital G here, while SoarUpgradeReq uses a small one. Lookups by name are
    // case-sensitive, so copy the exact form.
    interface MartialUpGradeReq extends Request<MartialUpGradeAck> {}
    interface MartialUpGradeAck extends Message {}
    interface MartialWearReq extends Request<MartialWearAck> {}
    interface MartialWearAck extends Message {}
    interface MartialEnterReq extends Request<MartialEnterAck> {}
    interface MartialEnterAck extends Message {}
    interface MartialTpDataReq extends Request<MartialTpDataAck> {}
    interface MartialTpDataAck extends Message {}
    // Invstment is the spelling in all five message names of this group, and the schema uses it
    // too. The element type in TurntableInvstmentNtf is spelled TurntableInvestLog, so a search
    // for one form will not find the other.
    interface TurntableInvstmentLoadReq extends Request<TurntableInvstmentLoadAck> {}
    interface TurntableInvstmentLoadAck extends Message {}
    interface TurntableInvstmentPickupReq extends Request<TurntableInvstmentPickupAck> {}
    interface TurntableInvstmentPickupAck extends Message {}
    // rewardLogs:*TurntableInvestLog makes an array, typed as always present, so it can be looped
    // over without a test for undefined. The element type is looked up by its plain name from
    // inside the pb namespace.
    interface TurntableInvstmentNtf extends Message { rewardLogs: TurntableInvestLog[] }
    // Follows 2259 directly at 2260 although it begins a different group. A new group does not
    // have to start after a jump, so numeric ranges alone do not mark where groups end.
    interface MysteryShopLoadReq extends Request<MysteryShopLoadAck> {}
    interface MysteryShopLoadAck extends Message {}
    interface MysteryShopRefreshReq extends Request<MysteryShopRefreshAck> {}
    interface MysteryShopRefreshAck extends Message {}
    interface MysteryShopBuyReq extends Request<MysteryShopBuyAck> {}
    interface MysteryShopBuyAck extends Message {}
    // The four messages from 2400 to 2403 are mirrored by the Super variants from 2410 to 2413.
    // The list request, for example, is 2400 here and 2410 there.
    interface AdventureGoodsListReq extends Request<AdventureGoodsListAck> {}
    interface AdventureGoodsListAck extends Message {}
    interface AdventureBuyGoodsReq extends Request<AdventureBuyGoodsAck> {}
    interface AdventureBuyGoodsAck extends Message {}
    interface AdventureSuperGoodsListReq extends Request<AdventureSuperGoodsListAck> {}
    interface AdventureSuperGoodsListAck extends Message {}
    // In this name Super comes before BuyGoods, giving 2412, where the plain variant
    // AdventureBuyGoodsReq is 2402. The offset of ten holds for this group because the values are
    // written that way; no code derives one from the other.
    interface AdventureSuperBuyGoodsReq extends Request<AdventureSuperBuyGoodsAck> {}
    interface AdventureSuperBuyGoodsAck extends Message {}
    // Named as a request but extends Message, so its type promises no reply. The next number,
    // 2421, belongs to SecretTreasureGetNtf. The declarations do not connect the two, so code
    // interested in that notification has to refer to it by its own name.
    interface SecretTreasureGetReq extends Message {}
    interface SecretTreasureGetNtf extends Message {}
    // Unlike SecretTreasureGetReq in the same group, this one extends Request and so has a typed
    // reply, SecretTreasureBuyAck at 2423. The two therefore cannot be handled by the same code if
    // that code depends on an inferred reply.
    interface SecretTreasureBuyReq extends Request<SecretTreasureBuyAck> {}
    interface SecretTreasureBuyAck extends Message {}
    interface GetQQVipRewardStatusReq extends Request<GetQQVipRewardStatusAck> {}
    interface GetQQVipRewardStatusAck extends Message {}
    interface ReceiveQQVipRewardReq extends Request<ReceiveQQVipRewardAck> {}
    interface ReceiveQQVipRewardAck extends Message {}
    // The reply type is empty, and the tiers are declared on RechargeContinueDataNtf at 2458. A
    // caller cannot read the tiers from the typed reply to this request.
    interface RechargeContinueDataReq extends Request<RechargeContinueDataAck> {}
    interface RechargeContinueDataAck extends Message {}
    interface RechargeContinueGetAwardReq extends Request<RechargeContinueGetAwardAck> {}
    interface RechargeContinueGetAwardAck extends Message {}
    // Separate from RechargeContinueGetAwardReq at 2452; this one is 2454. The distinction
    // reappears in the data, where ContinueRechargeTier keeps finalRewardStatus apart from
    // awardStatusList and stepAwardConfig.
    interface RechargeContinueGetStepAwardReq extends Request<RechargeContinueGetStepAwardAck> {}
    interface RechargeContinueGetStepAwardAck extends Message {}
    interface RechargeContinueReBuyReq extends Request<RechargeContinueReBuyAck> {}
    interface RechargeContinueReBuyAck extends Message {}
    // The root of the deepest nesting in this schema: the list holds tiers, a tier holds a map of
    // steps, and a step holds a list of items. userContinueRecharge is an array, so find a tier by
    // its own fields and not by assuming a position. The type does not say whether dayIndex counts
    // from zero or one.
    interface RechargeContinueDataNtf extends Message { startTime: number; dayIndex: number; userContinueRecharge: ContinueRechargeTier[] }
    interface VipLoadReq extends Request<VipLoadAck> {}
    interface VipLoadAck extends Message {}
    // Two plain numbers in the order vipLevels, vipScores. The names are plural, but neither field
    // has a star in the record, so each is a single value and not a list.
    interface VipScoresNtf extends Message { vipLevels: number; vipScores: number }
    // The Vip group has three separate requests with similar names: this one at 4153, the daily
    // one at 4155 and the discount one at 4157. Each names its own reply type in the argument to
    // Request.
    interface VipGiftRedeemReq extends Request<VipGiftRedeemAck> {}
    interface VipGiftRedeemAck extends Message {}
    interface VipDailyGiftRedeemReq extends Request<VipDailyGiftRedeemAck> {}
    interface VipDailyGiftRedeemAck extends Message {}
    interface VipDiscountGiftBuyReq extends Request<VipDiscountGiftBuyAck> {}
    interface VipDiscountGiftBuyAck extends Message {}
    // The Store, PetStore and PiecesStore messages share one continuous range, 4210 to 4223.
    // StoreSellGoodsReq is not in it; that request is at 423, far from StoreBuyGoodsReq at 4212.
    interface StoreLoadReq extends Request<StoreLoadAck> {}
    interface StoreLoadAck extends Message {}
    interface StoreBuyGoodsReq extends Request<StoreBuyGoodsAck> {}
    interface StoreBuyGoodsAck extends Message {}
    interface PetStoreLoadReq extends Request<PetStoreLoadAck> {}
    interface PetStoreLoadAck extends Message {}
    interface PetStoreBuyGoodsReq extends Request<PetStoreBuyGoodsAck> {}
    interface PetStoreBuyGoodsAck extends Message {}
    interface PetStoreFreshGoodsReq extends Request<PetStoreFreshGoodsAck> {}
    interface PetStoreFreshGoodsAck extends Message {}
    // BuyFreshCount and FreshGoods are distinct requests, at 4220 and 4218. Neither declares a
    // count field, so a caller cannot pass a quantity through these types.
    interface PetStoreBuyFreshCountReq extends Request<PetStoreBuyFreshCountAck> {}
    interface PetStoreBuyFreshCountAck extends Message {}
    interface PiecesStoreLoadReq extends Request<PiecesStoreLoadAck> {}
    interface PiecesStoreLoadAck extends Message {}
    // Extends Message, so no reply type is attached. The state is declared on the next message,
    // ActivityMonthCardStateNtf at 4271, and code has to handle that as a message of its own and
    // not as the result of this request.
    interface ActivityMonthCardReq extends Message {}
    // badgeDataMap:%MonthCardState gives a Map from number to MonthCardState. get returns
    // undefined for an absent key, which is a different case from an entry whose activated is
    // false, so handle both.
    interface ActivityMonthCardStateNtf extends Message { badgeDataMap: Map<number, MonthCardState> }
    // The one message in the ActivityMonthCard group that extends Request; its reply is 4273. The
    // other two requests of the group, at 4270 and 4274, are plain messages.
    interface ActivityMonthCardClaimRewardReq extends Request<ActivityMonthCardClaimRewardAck> {}
    interface ActivityMonthCardClaimRewardAck extends Message {}
    // A plain Message numbered 4274 and followed by BuyMonthCardNtf at 4275. As no type argument
    // links them, adjacency is the only relation visible here and is not enough to treat the
    // second as a reply.
    interface ActivityMonthCardActivateReq extends Message {}
    interface BuyMonthCardNtf extends Message {}
    interface RedEnvelopeOpenActivityUIReq extends Request<RedEnvelopeOpenActivityUIAck> {}
    interface RedEnvelopeOpenActivityUIAck extends Message {}
    interface RedEnvelopeNtf extends Message {}
    // Begins with RedEnvelop, while its reply type begins with RedEnvelope. The pairing comes from
    // the type argument, so it holds in TypeScript. Replacing Req with Ack in this name would give
    // RedEnvelopReceiveAck, which is not declared in this block.
    interface RedEnvelopReceiveReq extends Request<RedEnvelopeReceiveAck> {}
    interface RedEnvelopeReceiveAck extends Message {}
    interface RedEnvelopeRankOpenReq extends Request<RedEnvelopeRankOpenAck> {}
    interface RedEnvelopeRankOpenAck extends Message {}
    // Extends Message and sits next to RedEnvelopeActivityNtf, 4367 and 4368. It differs from
    // RedEnvelopeOpenActivityUIReq at 4360, which does have a typed reply.
    interface RedEnvelopeActivityReq extends Message {}
    interface RedEnvelopeActivityNtf extends Message {}
    interface RedEnvelopeStateNtf extends Message {}
    interface RedEnvelopeClaimStageRewardReq extends Request<RedEnvelopeClaimStageRewardAck> {}
    interface RedEnvelopeClaimStageRewardAck extends Message {}
    interface RedBagNtf extends Message {}
    // All five fields are plain numbers, so the compiler will not notice if two are swapped. Their
    // order in the record is dayPay, dayPayLimit, totalPay, totalPayLimit, totalCost: two values
    // each followed by a limit, then totalCost, which has no limit field beside it.
    interface UserRedEnvelopeInfoNtf extends Message { dayPay: number; dayPayLimit: number; totalPay: number; totalPayLimit: number; totalCost: number }
    interface ExpCopyLoadReq extends Request<ExpCopyLoadAck> {}
    interface ExpCopyLoadAck extends Message {}
    interface ExpCopyBuyCountReq extends Request<ExpCopyBuyCountAck> {}
    interface ExpCopyBuyCountAck extends Message {}
    interface ExpCopyEndNtf extends Message {}
    // The GuildFund group mixes two styles. Requests that extend Request have an Ack type, as here
    // with 5580 and 5581; those that extend Message are followed by an Ntf type. Check the base
    // interface before choosing how to send one.
    interface GuildFundDailyEarnInfoReq extends Request<GuildFundDailyEarnInfoAck> {}
    interface GuildFundDailyEarnInfoAck extends Message {}
    interface GuildFundLvlConfReq extends Request<GuildFundLvlConfAck> {}
    interface GuildFundLvlConfAck extends Message {}
    // InvestReq, InvestDetailReq and InvestInfoReq are three requests with separate replies: 5585,
    // 5587 and 5595. This one declares no amount, so nothing of that kind can be set through the
    // type.
    interface GuildFundInvestReq extends Request<GuildFundInvestAck> {}
    interface GuildFundInvestAck extends Message {}
    interface GuildFundInvestDetailReq extends Request<GuildFundInvestDetailAck> {}
    interface GuildFundInvestDetailAck extends Message {}
    // A plain Message at 5588, with GuildFundInvestRankConfNtf at 5589. Conf is what sets it apart
    // from GuildFundInvestRankReq at 5590, and the empty bodies give the compiler no help if the
    // two are exchanged.
    interface GuildFundInvestRankConfReq extends Message {}
    interface GuildFundInvestRankConfNtf extends Message {}
    interface GuildFundInvestRankReq extends Message {}
    interface GuildFundInvestRankNtf extends Message {}
    // Back to the Request style, at 5594 with reply 5595. The preceding message is 5591, so the
    // step here is three and not one.
    interface GuildFundInvestInfoReq extends Request<GuildFundInvestInfoAck> {}
    interface GuildFundInvestInfoAck extends Message {}
    interface GuildFundOneKeyGetReq extends Request<GuildFundOneKeyGetAck> {}
    interface GuildFundOneKeyGetAck extends Message {}
    // Numbered 5600, after 5597. Its companion GuildFundStageRewardGetStatusReq has the words in a
    // different order and is 5602, so look for both forms when changing stage rewards.
    interface GuildFundGetStageRewardReq extends Request<GuildFundGetStageRewardAck> {}
    interface GuildFundGetStageRewardAck extends Message {}
    interface GuildFundStageRewardGetStatusReq extends Request<GuildFundStageRewardGetStatusAck> {}
    interface GuildFundStageRewardGetStatusAck extends Message {}
    // Uses the message and notification style, 5604 and 5605, although the request just before it
    // has a typed reply. The style is chosen per message and cannot be inferred from the
    // neighbours.
    interface GuildFundInvestRankButtonReq extends Message {}
    interface GuildFundInvestRankButtonNtf extends Message {}
    // Compare GuildFundDailyEarnInfoReq at 5580: that one has a typed reply, while this one is a
    // plain Message followed by GuildFundTomorrowEarnInfoNtf at 5607. Code for the daily request
    // cannot simply be reused.
    interface GuildFundTomorrowEarnInfoReq extends Message {}
    interface GuildFundTomorrowEarnInfoNtf extends Message {}
    interface BaiduFollowGiftStatusReq extends Request<BaiduFollowGiftStatusAck> {}
    interface BaiduFollowGiftStatusAck extends Message {}
    interface BaiduFollowGetGiftReq extends Request<BaiduFollowGetGiftAck> {}
    interface BaiduFollowGetGiftAck extends Message {}
    interface SuperiorRewardLoadReq extends Request<SuperiorRewardLoadAck> {}
    interface SuperiorRewardLoadAck extends Message {}
    // Its number is 5664, three above SuperiorRewardLoadAck at 5661. It declares no fields, so the
    // changed reward cannot be read from its type.
    interface SuperiorRewardChangeNtf extends Message {}
    interface LoadBeastTotemReq extends Request<LoadBeastTotemAck> {}
    interface LoadBeastTotemAck extends Message {}
    interface ChooseBeastTotemReq extends Request<ChooseBeastTotemAck> {}
    interface ChooseBeastTotemAck extends Message {}
    // The first of three consecutive empty notifications, 6154 to 6156. Fight end, chosen and
    // result are told apart by name and number, and none declares which totem is concerned.
    interface BeastTotemFightEndNtf extends Message {}
    interface BeastTotemChosenNtf extends Message {}
    interface BeastTotemResultNtf extends Message {}
    // Mixes three kinds of field: plain numbers, a boolean (isFirst:b) and a list (items:*Item).
    // originRecharge and rechargeId are adjacent numbers, so take care not to swap them. The
    // record gives no unit for endTime.
    interface GiveGiftNtf extends Message { endTime: number; isFirst: boolean; originRecharge: number; rechargeId: number; items: Item[] }
    // rewardGoods is a single optional Goods, whereas GiveGiftNtf at 6160 lists its contents as
    // Item[]. The two messages need different code to read what they carry, and this one needs an
    // undefined check first.
    interface GiveGiftRewardNtf extends Message { rewardGoods?: Goods }
    interface LoadFundReq extends Request<LoadFundAck> {}
    interface LoadFundAck extends Message {}
    interface GetFundAwardsReq extends Request<GetFundAwardsAck> {}
    interface GetFundAwardsAck extends Message {}
    // fundInfo:%IdList maps a number to one IdList message, not to a bare number[]. It is wrapped
    // for the same reason as ContinueRechargeStep: a protobuf map value cannot be a repeated
    // field. A lookup for an absent key gives undefined.
    interface FundInfoNtf extends Message { fundInfo: Map<number, IdList> }
    interface OpportunityGiftListReq extends Request<OpportunityGiftListAck> {}
    interface OpportunityGiftListAck extends Message {}
    interface OpportunityGiftBuyReq extends Request<OpportunityGiftBuyAck> {}
    interface OpportunityGiftBuyAck extends Message {}
    // Carries no gifts in its type, and neither does OpportunityGiftListAck at 6181. Compare
    // StrengthenGiftActiveNtf, which does declare its list.
    interface OpportunityGiftNtf extends Message {}
    interface OpenFireWorkReq extends Request<OpenFireWorkAck> {}
    interface OpenFireWorkAck extends Message {}
    // The notification at 6202 is distinct from the reply at 6201: OpenFireWorkReq names
    // OpenFireWorkAck as its result and says nothing about this message.
    interface OpenFireWorkNtf extends Message {}
    interface NewYearCopyEnterReq extends Request<NewYearCopyEnterAck> {}
    interface NewYearCopyEnterAck extends Message {}
    interface NewYearCopyAwardNtf extends Message {}
    interface LoadStrengthenGiftsReq extends Request<LoadStrengthenGiftsAck> {}
    interface LoadStrengthenGiftsAck extends Message {}
    interface StrengthenGiftBuyReq extends Request<StrengthenGiftBuyAck> {}
    interface StrengthenGiftBuyAck extends Message {}
    // activeGifts is the one declared field among the five messages from 6757 to 6761. The reply
    // to LoadStrengthenGiftsReq is empty, so gift data is typed on this notification alone.
    interface StrengthenGiftActiveNtf extends Message { activeGifts: StrengthenGift[] }
    interface OpenserverTreasureLoadReq extends Request<OpenserverTreasureLoadAck> {}
    interface OpenserverTreasureLoadAck extends Message {}
    interface OpenserverTreasureBuyReq extends Request<OpenserverTreasureBuyAck> {}
    interface OpenserverTreasureBuyAck extends Message {}
    interface SevenDayFirstPayLoadReq extends Request<SevenDayFirstPayLoadAck> {}
    interface SevenDayFirstPayLoadAck extends Message {}
    interface SevenDayFirstPayTakeReq extends Request<SevenDayFirstPayTakeAck> {}
    interface SevenDayFirstPayTakeAck extends Message {}
    // The SpecialRingGift load reply at 6825 is empty, while the buying reply at 6827 carries info
    // and goodsChanges. Code that shows a gift can therefore take its typed data from the second
    // and not from the first.
    interface SpecialRingGiftLoadReq extends Request<SpecialRingGiftLoadAck> {}
    interface SpecialRingGiftLoadAck extends Message {}
    interface SpecialRingGiftBuyReq extends Request<SpecialRingGiftBuyAck> {}
    // info and goodsChanges are both single messages and both optional. A caller that updates a
    // gift from info and an inventory from goodsChanges should test each, since the type permits
    // one without the other.
    interface SpecialRingGiftBuyAck extends Message { info?: SpecialRingGiftInfo; goodsChanges?: Goods }
    // The InfrequentShop messages are not contiguous: loading is 6828 and 6829, the TimeDiscount
    // messages take 6830 to 6835, and buying is 6836 and 6837. A range check from 6828 to 6837
    // would also catch TimeDiscount.
    interface InfrequentShopLoadReq extends Request<InfrequentShopLoadAck> {}
    interface InfrequentShopLoadAck extends Message {}
    interface TimeDiscountLoadReq extends Request<TimeDiscountLoadAck> {}
    interface TimeDiscountLoadAck extends Message {}
    interface TimeDiscountBuyReq extends Request<TimeDiscountBuyAck> {}
    interface TimeDiscountBuyAck extends Message {}
    // A third TimeDiscount pair, 6834 and 6835, besides loading and buying. Its type has no field
    // to say which reward is meant.
    interface TimeDiscountRewardReq extends Request<TimeDiscountRewardAck> {}
    interface TimeDiscountRewardAck extends Message {}
    interface InfrequentShopBuyReq extends Request<InfrequentShopBuyAck> {}
    // remainingTimes:% gives Map<number, number>. An entry may legitimately hold 0, so use
    // has(key) or compare with undefined; a plain truth test would treat 0 as if the key were
    // absent. goodsChanges is optional and needs its own check.
    interface InfrequentShopBuyAck extends Message { goodsChanges?: Goods; remainingTimes: Map<number, number> }
  }
  // Adds entries to the MessageClasses interface of '../pb', next to those added by other
  // augmentations of the same module. Indexing the type by name gives the matching class type:
  // MessageClasses['VipScoresNtf'] is MessageClass<pb.VipScoresNtf>. The keys must equal the
  // record names in the schema for a lookup by name to agree with its type.
  interface MessageClasses {
    /**
     * The first five entries are for types whose records have no number. They are listed all the
     * same, so the presence of a key here does not prove that a message has a number.
     */
    FreeShoppingInfo: MessageClass<pb.FreeShoppingInfo>;
    ContinueRechargeTier: MessageClass<pb.ContinueRechargeTier>;
    ContinueRechargeStep: MessageClass<pb.ContinueRechargeStep>;
    SpecialRingGiftInfo: MessageClass<pb.SpecialRingGiftInfo>;
    MonthCardState: MessageClass<pb.MonthCardState>;
    /**
     * From this entry to the end, each name has a number in the schema, starting with 120. The
     * keys keep the order of the interfaces above and the records below, which makes it easy to
     * compare the three lists.
     */
    KillMonsterNtf: MessageClass<pb.KillMonsterNtf>;
    AutoGuildBossNtf: MessageClass<pb.AutoGuildBossNtf>;
    StoreSellGoodsReq: MessageClass<pb.StoreSellGoodsReq>;
    StoreSellGoodsAck: MessageClass<pb.StoreSellGoodsAck>;
    ShopEquipResttingReq: MessageClass<pb.ShopEquipResttingReq>;
    ShopEquipResttingAck: MessageClass<pb.ShopEquipResttingAck>;
    EquipShopBuyReq: MessageClass<pb.EquipShopBuyReq>;
    EquipShopBuyAck: MessageClass<pb.EquipShopBuyAck>;
    UpdateEquipShopNtf: MessageClass<pb.UpdateEquipShopNtf>;
    BuyWineReq: MessageClass<pb.BuyWineReq>;
    BuyWineAck: MessageClass<pb.BuyWineAck>;
    FreeShoppingLoaderReq: MessageClass<pb.FreeShoppingLoaderReq>;
    FreeShoppingLoaderAck: MessageClass<pb.FreeShoppingLoaderAck>;
    FreeShoppingBuyReq: MessageClass<pb.FreeShoppingBuyReq>;
    FreeShoppingBuyAck: MessageClass<pb.FreeShoppingBuyAck>;
    FreeShoppingNtf: MessageClass<pb.FreeShoppingNtf>;
    PlotRedeemReq: MessageClass<pb.PlotRedeemReq>;
    PlotRedeemAck: MessageClass<pb.PlotRedeemAck>;
    BuyPartnerGiftReq: MessageClass<pb.BuyPartnerGiftReq>;
    BuyPartnerGiftAck: MessageClass<pb.BuyPartnerGiftAck>;
    PartnerGiftLoadReq: MessageClass<pb.PartnerGiftLoadReq>;
    PartnerGiftLoadAck: MessageClass<pb.PartnerGiftLoadAck>;
    PayBalanceReq: MessageClass<pb.PayBalanceReq>;
    PayBalanceAck: MessageClass<pb.PayBalanceAck>;
    /**
     * RechargeOrder is both numbered and nested, so it is found here under its own name as well as
     * through RechargFulfilledNtf.
     */
    RechargeOrder: MessageClass<pb.RechargeOrder>;
    RechargeDebugReq: MessageClass<pb.RechargeDebugReq>;
    RechargeReceivedRpt: MessageClass<pb.RechargeReceivedRpt>;
    RechargeAwardLoadReq: MessageClass<pb.RechargeAwardLoadReq>;
    RechargeAwardLoadAck: MessageClass<pb.RechargeAwardLoadAck>;
    RechargeAwardRedeemReq: MessageClass<pb.RechargeAwardRedeemReq>;
    RechargeAwardRedeemAck: MessageClass<pb.RechargeAwardRedeemAck>;
    RechargFulfilledNtf: MessageClass<pb.RechargFulfilledNtf>;
    GetRechargeMoneySuccess: MessageClass<pb.GetRechargeMoneySuccess>;
    RechargDayTotalNtf: MessageClass<pb.RechargDayTotalNtf>;
    Recharg39Ntf: MessageClass<pb.Recharg39Ntf>;
    FirstRechargeChangeStateNtf: MessageClass<pb.FirstRechargeChangeStateNtf>;
    GetFirstRechargeRewardReq: MessageClass<pb.GetFirstRechargeRewardReq>;
    GetFirstRechargeRewardAck: MessageClass<pb.GetFirstRechargeRewardAck>;
    RechargeDayAwardGetReq: MessageClass<pb.RechargeDayAwardGetReq>;
    RechargeDayAwardGetAck: MessageClass<pb.RechargeDayAwardGetAck>;
    RechargeDayAwardLuckReq: MessageClass<pb.RechargeDayAwardLuckReq>;
    RechargeDayAwardLuckAck: MessageClass<pb.RechargeDayAwardLuckAck>;
    GetRechargeDayAwardReq: MessageClass<pb.GetRechargeDayAwardReq>;
    GetRechargeDayAwardAck: MessageClass<pb.GetRechargeDayAwardAck>;
    RechargeApplyPayReq: MessageClass<pb.RechargeApplyPayReq>;
    RechargeApplyPayAck: MessageClass<pb.RechargeApplyPayAck>;
    RechargeBigGiftBuyReq: MessageClass<pb.RechargeBigGiftBuyReq>;
    RechargeBigGiftBuyAck: MessageClass<pb.RechargeBigGiftBuyAck>;
    RechargeBigGiftNtf: MessageClass<pb.RechargeBigGiftNtf>;
    AddictionLoadReq: MessageClass<pb.AddictionLoadReq>;
    AddictionLoadAck: MessageClass<pb.AddictionLoadAck>;
    DayRechargeAwardLoadReq: MessageClass<pb.DayRechargeAwardLoadReq>;
    DayRechargeAwardLoadAck: MessageClass<pb.DayRechargeAwardLoadAck>;
    DayRechargeAwardGetReq: MessageClass<pb.DayRechargeAwardGetReq>;
    DayRechargeAwardGetAck: MessageClass<pb.DayRechargeAwardGetAck>;
    EverydayRechargeLoadReq: MessageClass<pb.EverydayRechargeLoadReq>;
    EverydayRechargeLoadAck: MessageClass<pb.EverydayRechargeLoadAck>;
    EverydayRechargeAwardReq: MessageClass<pb.EverydayRechargeAwardReq>;
    EverydayRechargeAwardAck: MessageClass<pb.EverydayRechargeAwardAck>;
    SoarUpgradeReq: MessageClass<pb.SoarUpgradeReq>;
    SoarUpgradeAck: MessageClass<pb.SoarUpgradeAck>;
    GetCombatGiftShowReq: MessageClass<pb.GetCombatGiftShowReq>;
    GetCombatGiftShowAck: MessageClass<pb.GetCombatGiftShowAck>;
    RechargeSignNtf: MessageClass<pb.RechargeSignNtf>;
    RechargeSignStatNtf: MessageClass<pb.RechargeSignStatNtf>;
    SyncCreateTimeNtf: MessageClass<pb.SyncCreateTimeNtf>;
    ChaseLoadReq: MessageClass<pb.ChaseLoadReq>;
    ChaseLoadAck: MessageClass<pb.ChaseLoadAck>;
    ChaseTakeReq: MessageClass<pb.ChaseTakeReq>;
    ChaseTakeAck: MessageClass<pb.ChaseTakeAck>;
    ChaseFinishReq: MessageClass<pb.ChaseFinishReq>;
    ChaseFinishAck: MessageClass<pb.ChaseFinishAck>;
    ChaseLoadDailyInfoReq: MessageClass<pb.ChaseLoadDailyInfoReq>;
    ChaseLoadDailyInfoAck: MessageClass<pb.ChaseLoadDailyInfoAck>;
    OnlineAwardLoadReq: MessageClass<pb.OnlineAwardLoadReq>;
    OnlineAwardLoadAck: MessageClass<pb.OnlineAwardLoadAck>;
    OnlineAwardTakeReq: MessageClass<pb.OnlineAwardTakeReq>;
    OnlineAwardTakeAck: MessageClass<pb.OnlineAwardTakeAck>;
    GuildRefuseJoinNtf: MessageClass<pb.GuildRefuseJoinNtf>;
    MartialGetReq: MessageClass<pb.MartialGetReq>;
    MartialGetAck: MessageClass<pb.MartialGetAck>;
    MartialTrainReq: MessageClass<pb.MartialTrainReq>;
    MartialTrainAck: MessageClass<pb.MartialTrainAck>;
    MartialTrainOneKeyReq: MessageClass<pb.MartialTrainOneKeyReq>;
    MartialTrainOneKeyAck: MessageClass<pb.MartialTrainOneKeyAck>;
    MartialUpGradeReq: MessageClass<pb.MartialUpGradeReq>;
    MartialUpGradeAck: MessageClass<pb.MartialUpGradeAck>;
    MartialWearReq: MessageClass<pb.MartialWearReq>;
    MartialWearAck: MessageClass<pb.MartialWearAck>;
    MartialEnterReq: MessageClass<pb.MartialEnterReq>;
    MartialEnterAck: MessageClass<pb.MartialEnterAck>;
    MartialTpDataReq: MessageClass<pb.MartialTpDataReq>;
    MartialTpDataAck: MessageClass<pb.MartialTpDataAck>;
    TurntableInvstmentLoadReq: MessageClass<pb.TurntableInvstmentLoadReq>;
    TurntableInvstmentLoadAck: MessageClass<pb.TurntableInvstmentLoadAck>;
    TurntableInvstmentPickupReq: MessageClass<pb.TurntableInvstmentPickupReq>;
    TurntableInvstmentPickupAck: MessageClass<pb.TurntableInvstmentPickupAck>;
    TurntableInvstmentNtf: MessageClass<pb.TurntableInvstmentNtf>;
    MysteryShopLoadReq: MessageClass<pb.MysteryShopLoadReq>;
    MysteryShopLoadAck: MessageClass<pb.MysteryShopLoadAck>;
    MysteryShopRefreshReq: MessageClass<pb.MysteryShopRefreshReq>;
    MysteryShopRefreshAck: MessageClass<pb.MysteryShopRefreshAck>;
    MysteryShopBuyReq: MessageClass<pb.MysteryShopBuyReq>;
    MysteryShopBuyAck: MessageClass<pb.MysteryShopBuyAck>;
    AdventureGoodsListReq: MessageClass<pb.AdventureGoodsListReq>;
    AdventureGoodsListAck: MessageClass<pb.AdventureGoodsListAck>;
    AdventureBuyGoodsReq: MessageClass<pb.AdventureBuyGoodsReq>;
    AdventureBuyGoodsAck: MessageClass<pb.AdventureBuyGoodsAck>;
    AdventureSuperGoodsListReq: MessageClass<pb.AdventureSuperGoodsListReq>;
    AdventureSuperGoodsListAck: MessageClass<pb.AdventureSuperGoodsListAck>;
    AdventureSuperBuyGoodsReq: MessageClass<pb.AdventureSuperBuyGoodsReq>;
    AdventureSuperBuyGoodsAck: MessageClass<pb.AdventureSuperBuyGoodsAck>;
    SecretTreasureGetReq: MessageClass<pb.SecretTreasureGetReq>;
    SecretTreasureGetNtf: MessageClass<pb.SecretTreasureGetNtf>;
    SecretTreasureBuyReq: MessageClass<pb.SecretTreasureBuyReq>;
    SecretTreasureBuyAck: MessageClass<pb.SecretTreasureBuyAck>;
    GetQQVipRewardStatusReq: MessageClass<pb.GetQQVipRewardStatusReq>;
    GetQQVipRewardStatusAck: MessageClass<pb.GetQQVipRewardStatusAck>;
    ReceiveQQVipRewardReq: MessageClass<pb.ReceiveQQVipRewardReq>;
    ReceiveQQVipRewardAck: MessageClass<pb.ReceiveQQVipRewardAck>;
    RechargeContinueDataReq: MessageClass<pb.RechargeContinueDataReq>;
    RechargeContinueDataAck: MessageClass<pb.RechargeContinueDataAck>;
    RechargeContinueGetAwardReq: MessageClass<pb.RechargeContinueGetAwardReq>;
    RechargeContinueGetAwardAck: MessageClass<pb.RechargeContinueGetAwardAck>;
    RechargeContinueGetStepAwardReq: MessageClass<pb.RechargeContinueGetStepAwardReq>;
    RechargeContinueGetStepAwardAck: MessageClass<pb.RechargeContinueGetStepAwardAck>;
    RechargeContinueReBuyReq: MessageClass<pb.RechargeContinueReBuyReq>;
    RechargeContinueReBuyAck: MessageClass<pb.RechargeContinueReBuyAck>;
    RechargeContinueDataNtf: MessageClass<pb.RechargeContinueDataNtf>;
    VipLoadReq: MessageClass<pb.VipLoadReq>;
    VipLoadAck: MessageClass<pb.VipLoadAck>;
    VipScoresNtf: MessageClass<pb.VipScoresNtf>;
    VipGiftRedeemReq: MessageClass<pb.VipGiftRedeemReq>;
    VipGiftRedeemAck: MessageClass<pb.VipGiftRedeemAck>;
    VipDailyGiftRedeemReq: MessageClass<pb.VipDailyGiftRedeemReq>;
    VipDailyGiftRedeemAck: MessageClass<pb.VipDailyGiftRedeemAck>;
    VipDiscountGiftBuyReq: MessageClass<pb.VipDiscountGiftBuyReq>;
    VipDiscountGiftBuyAck: MessageClass<pb.VipDiscountGiftBuyAck>;
    StoreLoadReq: MessageClass<pb.StoreLoadReq>;
    StoreLoadAck: MessageClass<pb.StoreLoadAck>;
    StoreBuyGoodsReq: MessageClass<pb.StoreBuyGoodsReq>;
    StoreBuyGoodsAck: MessageClass<pb.StoreBuyGoodsAck>;
    PetStoreLoadReq: MessageClass<pb.PetStoreLoadReq>;
    PetStoreLoadAck: MessageClass<pb.PetStoreLoadAck>;
    PetStoreBuyGoodsReq: MessageClass<pb.PetStoreBuyGoodsReq>;
    PetStoreBuyGoodsAck: MessageClass<pb.PetStoreBuyGoodsAck>;
    PetStoreFreshGoodsReq: MessageClass<pb.PetStoreFreshGoodsReq>;
    PetStoreFreshGoodsAck: MessageClass<pb.PetStoreFreshGoodsAck>;
    PetStoreBuyFreshCountReq: MessageClass<pb.PetStoreBuyFreshCountReq>;
    PetStoreBuyFreshCountAck: MessageClass<pb.PetStoreBuyFreshCountAck>;
    PiecesStoreLoadReq: MessageClass<pb.PiecesStoreLoadReq>;
    PiecesStoreLoadAck: MessageClass<pb.PiecesStoreLoadAck>;
    ActivityMonthCardReq: MessageClass<pb.ActivityMonthCardReq>;
    ActivityMonthCardStateNtf: MessageClass<pb.ActivityMonthCardStateNtf>;
    ActivityMonthCardClaimRewardReq: MessageClass<pb.ActivityMonthCardClaimRewardReq>;
    ActivityMonthCardClaimRewardAck: MessageClass<pb.ActivityMonthCardClaimRewardAck>;
    ActivityMonthCardActivateReq: MessageClass<pb.ActivityMonthCardActivateReq>;
    BuyMonthCardNtf: MessageClass<pb.BuyMonthCardNtf>;
    RedEnvelopeOpenActivityUIReq: MessageClass<pb.RedEnvelopeOpenActivityUIReq>;
    RedEnvelopeOpenActivityUIAck: MessageClass<pb.RedEnvelopeOpenActivityUIAck>;
    RedEnvelopeNtf: MessageClass<pb.RedEnvelopeNtf>;
    /**
     * The key keeps the RedEnvelop spelling while the next one has RedEnvelope. Making them look
     * alike in this place alone would separate the key from the interface and from the record.
     */
    RedEnvelopReceiveReq: MessageClass<pb.RedEnvelopReceiveReq>;
    RedEnvelopeReceiveAck: MessageClass<pb.RedEnvelopeReceiveAck>;
    RedEnvelopeRankOpenReq: MessageClass<pb.RedEnvelopeRankOpenReq>;
    RedEnvelopeRankOpenAck: MessageClass<pb.RedEnvelopeRankOpenAck>;
    RedEnvelopeActivityReq: MessageClass<pb.RedEnvelopeActivityReq>;
    RedEnvelopeActivityNtf: MessageClass<pb.RedEnvelopeActivityNtf>;
    RedEnvelopeStateNtf: MessageClass<pb.RedEnvelopeStateNtf>;
    RedEnvelopeClaimStageRewardReq: MessageClass<pb.RedEnvelopeClaimStageRewardReq>;
    RedEnvelopeClaimStageRewardAck: MessageClass<pb.RedEnvelopeClaimStageRewardAck>;
    RedBagNtf: MessageClass<pb.RedBagNtf>;
    UserRedEnvelopeInfoNtf: MessageClass<pb.UserRedEnvelopeInfoNtf>;
    ExpCopyLoadReq: MessageClass<pb.ExpCopyLoadReq>;
    ExpCopyLoadAck: MessageClass<pb.ExpCopyLoadAck>;
    ExpCopyBuyCountReq: MessageClass<pb.ExpCopyBuyCountReq>;
    ExpCopyBuyCountAck: MessageClass<pb.ExpCopyBuyCountAck>;
    ExpCopyEndNtf: MessageClass<pb.ExpCopyEndNtf>;
    GuildFundDailyEarnInfoReq: MessageClass<pb.GuildFundDailyEarnInfoReq>;
    GuildFundDailyEarnInfoAck: MessageClass<pb.GuildFundDailyEarnInfoAck>;
    GuildFundLvlConfReq: MessageClass<pb.GuildFundLvlConfReq>;
    GuildFundLvlConfAck: MessageClass<pb.GuildFundLvlConfAck>;
    GuildFundInvestReq: MessageClass<pb.GuildFundInvestReq>;
    GuildFundInvestAck: MessageClass<pb.GuildFundInvestAck>;
    GuildFundInvestDetailReq: MessageClass<pb.GuildFundInvestDetailReq>;
    GuildFundInvestDetailAck: MessageClass<pb.GuildFundInvestDetailAck>;
    GuildFundInvestRankConfReq: MessageClass<pb.GuildFundInvestRankConfReq>;
    GuildFundInvestRankConfNtf: MessageClass<pb.GuildFundInvestRankConfNtf>;
    GuildFundInvestRankReq: MessageClass<pb.GuildFundInvestRankReq>;
    GuildFundInvestRankNtf: MessageClass<pb.GuildFundInvestRankNtf>;
    GuildFundInvestInfoReq: MessageClass<pb.GuildFundInvestInfoReq>;
    GuildFundInvestInfoAck: MessageClass<pb.GuildFundInvestInfoAck>;
    GuildFundOneKeyGetReq: MessageClass<pb.GuildFundOneKeyGetReq>;
    GuildFundOneKeyGetAck: MessageClass<pb.GuildFundOneKeyGetAck>;
    GuildFundGetStageRewardReq: MessageClass<pb.GuildFundGetStageRewardReq>;
    GuildFundGetStageRewardAck: MessageClass<pb.GuildFundGetStageRewardAck>;
    GuildFundStageRewardGetStatusReq: MessageClass<pb.GuildFundStageRewardGetStatusReq>;
    GuildFundStageRewardGetStatusAck: MessageClass<pb.GuildFundStageRewardGetStatusAck>;
    GuildFundInvestRankButtonReq: MessageClass<pb.GuildFundInvestRankButtonReq>;
    GuildFundInvestRankButtonNtf: MessageClass<pb.GuildFundInvestRankButtonNtf>;
    GuildFundTomorrowEarnInfoReq: MessageClass<pb.GuildFundTomorrowEarnInfoReq>;
    GuildFundTomorrowEarnInfoNtf: MessageClass<pb.GuildFundTomorrowEarnInfoNtf>;
    BaiduFollowGiftStatusReq: MessageClass<pb.BaiduFollowGiftStatusReq>;
    BaiduFollowGiftStatusAck: MessageClass<pb.BaiduFollowGiftStatusAck>;
    BaiduFollowGetGiftReq: MessageClass<pb.BaiduFollowGetGiftReq>;
    BaiduFollowGetGiftAck: MessageClass<pb.BaiduFollowGetGiftAck>;
    SuperiorRewardLoadReq: MessageClass<pb.SuperiorRewardLoadReq>;
    SuperiorRewardLoadAck: MessageClass<pb.SuperiorRewardLoadAck>;
    SuperiorRewardChangeNtf: MessageClass<pb.SuperiorRewardChangeNtf>;
    LoadBeastTotemReq: MessageClass<pb.LoadBeastTotemReq>;
    LoadBeastTotemAck: MessageClass<pb.LoadBeastTotemAck>;
    ChooseBeastTotemReq: MessageClass<pb.ChooseBeastTotemReq>;
    ChooseBeastTotemAck: MessageClass<pb.ChooseBeastTotemAck>;
    BeastTotemFightEndNtf: MessageClass<pb.BeastTotemFightEndNtf>;
    BeastTotemChosenNtf: MessageClass<pb.BeastTotemChosenNtf>;
    BeastTotemResultNtf: MessageClass<pb.BeastTotemResultNtf>;
    GiveGiftNtf: MessageClass<pb.GiveGiftNtf>;
    GiveGiftRewardNtf: MessageClass<pb.GiveGiftRewardNtf>;
    LoadFundReq: MessageClass<pb.LoadFundReq>;
    LoadFundAck: MessageClass<pb.LoadFundAck>;
    GetFundAwardsReq: MessageClass<pb.GetFundAwardsReq>;
    GetFundAwardsAck: MessageClass<pb.GetFundAwardsAck>;
    FundInfoNtf: MessageClass<pb.FundInfoNtf>;
    OpportunityGiftListReq: MessageClass<pb.OpportunityGiftListReq>;
    OpportunityGiftListAck: MessageClass<pb.OpportunityGiftListAck>;
    OpportunityGiftBuyReq: MessageClass<pb.OpportunityGiftBuyReq>;
    OpportunityGiftBuyAck: MessageClass<pb.OpportunityGiftBuyAck>;
    OpportunityGiftNtf: MessageClass<pb.OpportunityGiftNtf>;
    OpenFireWorkReq: MessageClass<pb.OpenFireWorkReq>;
    OpenFireWorkAck: MessageClass<pb.OpenFireWorkAck>;
    OpenFireWorkNtf: MessageClass<pb.OpenFireWorkNtf>;
    NewYearCopyEnterReq: MessageClass<pb.NewYearCopyEnterReq>;
    NewYearCopyEnterAck: MessageClass<pb.NewYearCopyEnterAck>;
    NewYearCopyAwardNtf: MessageClass<pb.NewYearCopyAwardNtf>;
    LoadStrengthenGiftsReq: MessageClass<pb.LoadStrengthenGiftsReq>;
    LoadStrengthenGiftsAck: MessageClass<pb.LoadStrengthenGiftsAck>;
    StrengthenGiftBuyReq: MessageClass<pb.StrengthenGiftBuyReq>;
    StrengthenGiftBuyAck: MessageClass<pb.StrengthenGiftBuyAck>;
    StrengthenGiftActiveNtf: MessageClass<pb.StrengthenGiftActiveNtf>;
    OpenserverTreasureLoadReq: MessageClass<pb.OpenserverTreasureLoadReq>;
    OpenserverTreasureLoadAck: MessageClass<pb.OpenserverTreasureLoadAck>;
    OpenserverTreasureBuyReq: MessageClass<pb.OpenserverTreasureBuyReq>;
    OpenserverTreasureBuyAck: MessageClass<pb.OpenserverTreasureBuyAck>;
    SevenDayFirstPayLoadReq: MessageClass<pb.SevenDayFirstPayLoadReq>;
    SevenDayFirstPayLoadAck: MessageClass<pb.SevenDayFirstPayLoadAck>;
    SevenDayFirstPayTakeReq: MessageClass<pb.SevenDayFirstPayTakeReq>;
    SevenDayFirstPayTakeAck: MessageClass<pb.SevenDayFirstPayTakeAck>;
    SpecialRingGiftLoadReq: MessageClass<pb.SpecialRingGiftLoadReq>;
    SpecialRingGiftLoadAck: MessageClass<pb.SpecialRingGiftLoadAck>;
    SpecialRingGiftBuyReq: MessageClass<pb.SpecialRingGiftBuyReq>;
    SpecialRingGiftBuyAck: MessageClass<pb.SpecialRingGiftBuyAck>;
    InfrequentShopLoadReq: MessageClass<pb.InfrequentShopLoadReq>;
    InfrequentShopLoadAck: MessageClass<pb.InfrequentShopLoadAck>;
    TimeDiscountLoadReq: MessageClass<pb.TimeDiscountLoadReq>;
    TimeDiscountLoadAck: MessageClass<pb.TimeDiscountLoadAck>;
    TimeDiscountBuyReq: MessageClass<pb.TimeDiscountBuyReq>;
    TimeDiscountBuyAck: MessageClass<pb.TimeDiscountBuyAck>;
    TimeDiscountRewardReq: MessageClass<pb.TimeDiscountRewardReq>;
    TimeDiscountRewardAck: MessageClass<pb.TimeDiscountRewardAck>;
    InfrequentShopBuyReq: MessageClass<pb.InfrequentShopBuyReq>;
    InfrequentShopBuyAck: MessageClass<pb.InfrequentShopBuyAck>;
  }
}

/**
 * One record per line: a name, an optional =number, then fields separated by spaces. Compared with
 * the interfaces, no suffix means number, :s string, :b boolean, :l bigint, :* number[], :*Item
 * Item[], :% Map<number, number>, :%IdList Map<number, IdList>, and a bare type name such as
 * :Goods an optional message. Thus GiveGiftNtf=6160 gives three numbers, a boolean and an Item
 * list. The text holds no field numbers, so keep the field order. The compiler does not check this
 * string against the interfaces, and added indentation or blank lines would become part of it.
 */
export const shop = `FreeShoppingInfo id BuyUnix ExprieUnix ReturnRewardTime:* hasSendMail:b
ContinueRechargeTier id finalRewardStatus awardStatusList:% rechargeList:% stepAwardConfig:%ContinueRechargeStep
ContinueRechargeStep awards:*Item
SpecialRingGiftInfo id num itemGiftConf:s
MonthCardState activated:b expiredAt
KillMonsterNtf=120 awards:Goods monsterId
AutoGuildBossNtf=422
StoreSellGoodsReq=423
StoreSellGoodsAck=424
ShopEquipResttingReq=626
ShopEquipResttingAck=627
EquipShopBuyReq=628
EquipShopBuyAck=629
UpdateEquipShopNtf=630
BuyWineReq=631
BuyWineAck=632
FreeShoppingLoaderReq=633
FreeShoppingLoaderAck=634
FreeShoppingBuyReq=635
FreeShoppingBuyAck=636
FreeShoppingNtf=637 goodsChanges:Goods item:FreeShoppingInfo
PlotRedeemReq=640
PlotRedeemAck=641
BuyPartnerGiftReq=645
BuyPartnerGiftAck=646
PartnerGiftLoadReq=647
PartnerGiftLoadAck=648
PayBalanceReq=726 rechargeId rechargeType extends:s
PayBalanceAck=727 balance:l
RechargeOrder=728 rechargeType rechargeId
RechargeDebugReq=729 rechargeId rechargeType extends:s
RechargeReceivedRpt=730
RechargeAwardLoadReq=732
RechargeAwardLoadAck=733
RechargeAwardRedeemReq=734
RechargeAwardRedeemAck=735
RechargFulfilledNtf=736 goods:Goods rechargedAll rechargeOrder:*RechargeOrder
GetRechargeMoneySuccess=737
RechargDayTotalNtf=738 rechargeDay costDay
Recharg39Ntf=739
FirstRechargeChangeStateNtf=740
GetFirstRechargeRewardReq=741
GetFirstRechargeRewardAck=742
RechargeDayAwardGetReq=743
RechargeDayAwardGetAck=744
RechargeDayAwardLuckReq=745
RechargeDayAwardLuckAck=746
GetRechargeDayAwardReq=747
GetRechargeDayAwardAck=748
RechargeApplyPayReq=750 payNum:d rechargeId rechargeType extends:s gameKey:s
RechargeApplyPayAck=751 payData:s
RechargeBigGiftBuyReq=752
RechargeBigGiftBuyAck=753
RechargeBigGiftNtf=754
AddictionLoadReq=755
AddictionLoadAck=756
DayRechargeAwardLoadReq=910
DayRechargeAwardLoadAck=911
DayRechargeAwardGetReq=912
DayRechargeAwardGetAck=913
EverydayRechargeLoadReq=914
EverydayRechargeLoadAck=915
EverydayRechargeAwardReq=916
EverydayRechargeAwardAck=917
SoarUpgradeReq=930
SoarUpgradeAck=931
GetCombatGiftShowReq=1407
GetCombatGiftShowAck=1408
RechargeSignNtf=1881
RechargeSignStatNtf=1882 chargeTmstamp:% signStat:*
SyncCreateTimeNtf=1883 createTime
ChaseLoadReq=1910
ChaseLoadAck=1911
ChaseTakeReq=1912
ChaseTakeAck=1913
ChaseFinishReq=1914
ChaseFinishAck=1915
ChaseLoadDailyInfoReq=1916
ChaseLoadDailyInfoAck=1917
OnlineAwardLoadReq=1921
OnlineAwardLoadAck=1922
OnlineAwardTakeReq=1923
OnlineAwardTakeAck=1924
GuildRefuseJoinNtf=1940
MartialGetReq=2002
MartialGetAck=2003
MartialTrainReq=2004
MartialTrainAck=2005
MartialTrainOneKeyReq=2006
MartialTrainOneKeyAck=2007
MartialUpGradeReq=2008
MartialUpGradeAck=2009
MartialWearReq=2010
MartialWearAck=2011
MartialEnterReq=2012
MartialEnterAck=2013
MartialTpDataReq=2014
MartialTpDataAck=2015
TurntableInvstmentLoadReq=2255
TurntableInvstmentLoadAck=2256
TurntableInvstmentPickupReq=2257
TurntableInvstmentPickupAck=2258
TurntableInvstmentNtf=2259 rewardLogs:*TurntableInvestLog
MysteryShopLoadReq=2260
MysteryShopLoadAck=2261
MysteryShopRefreshReq=2262
MysteryShopRefreshAck=2263
MysteryShopBuyReq=2264
MysteryShopBuyAck=2265
AdventureGoodsListReq=2400
AdventureGoodsListAck=2401
AdventureBuyGoodsReq=2402
AdventureBuyGoodsAck=2403
AdventureSuperGoodsListReq=2410
AdventureSuperGoodsListAck=2411
AdventureSuperBuyGoodsReq=2412
AdventureSuperBuyGoodsAck=2413
SecretTreasureGetReq=2420
SecretTreasureGetNtf=2421
SecretTreasureBuyReq=2422
SecretTreasureBuyAck=2423
GetQQVipRewardStatusReq=2430
GetQQVipRewardStatusAck=2431
ReceiveQQVipRewardReq=2432
ReceiveQQVipRewardAck=2433
RechargeContinueDataReq=2450
RechargeContinueDataAck=2451
RechargeContinueGetAwardReq=2452
RechargeContinueGetAwardAck=2453
RechargeContinueGetStepAwardReq=2454
RechargeContinueGetStepAwardAck=2455
RechargeContinueReBuyReq=2456
RechargeContinueReBuyAck=2457
RechargeContinueDataNtf=2458 startTime dayIndex userContinueRecharge:*ContinueRechargeTier
VipLoadReq=4150
VipLoadAck=4151
VipScoresNtf=4152 vipLevels vipScores
VipGiftRedeemReq=4153
VipGiftRedeemAck=4154
VipDailyGiftRedeemReq=4155
VipDailyGiftRedeemAck=4156
VipDiscountGiftBuyReq=4157
VipDiscountGiftBuyAck=4158
StoreLoadReq=4210
StoreLoadAck=4211
StoreBuyGoodsReq=4212
StoreBuyGoodsAck=4213
PetStoreLoadReq=4214
PetStoreLoadAck=4215
PetStoreBuyGoodsReq=4216
PetStoreBuyGoodsAck=4217
PetStoreFreshGoodsReq=4218
PetStoreFreshGoodsAck=4219
PetStoreBuyFreshCountReq=4220
PetStoreBuyFreshCountAck=4221
PiecesStoreLoadReq=4222
PiecesStoreLoadAck=4223
ActivityMonthCardReq=4270
ActivityMonthCardStateNtf=4271 badgeDataMap:%MonthCardState
ActivityMonthCardClaimRewardReq=4272
ActivityMonthCardClaimRewardAck=4273
ActivityMonthCardActivateReq=4274
BuyMonthCardNtf=4275
RedEnvelopeOpenActivityUIReq=4360
RedEnvelopeOpenActivityUIAck=4361
RedEnvelopeNtf=4362
RedEnvelopReceiveReq=4363
RedEnvelopeReceiveAck=4364
RedEnvelopeRankOpenReq=4365
RedEnvelopeRankOpenAck=4366
RedEnvelopeActivityReq=4367
RedEnvelopeActivityNtf=4368
RedEnvelopeStateNtf=4369
RedEnvelopeClaimStageRewardReq=4370
RedEnvelopeClaimStageRewardAck=4371
RedBagNtf=4372
UserRedEnvelopeInfoNtf=4373 dayPay dayPayLimit totalPay totalPayLimit totalCost
ExpCopyLoadReq=4380
ExpCopyLoadAck=4381
ExpCopyBuyCountReq=4382
ExpCopyBuyCountAck=4383
ExpCopyEndNtf=4384
GuildFundDailyEarnInfoReq=5580
GuildFundDailyEarnInfoAck=5581
GuildFundLvlConfReq=5582
GuildFundLvlConfAck=5583
GuildFundInvestReq=5584
GuildFundInvestAck=5585
GuildFundInvestDetailReq=5586
GuildFundInvestDetailAck=5587
GuildFundInvestRankConfReq=5588
GuildFundInvestRankConfNtf=5589
GuildFundInvestRankReq=5590
GuildFundInvestRankNtf=5591
GuildFundInvestInfoReq=5594
GuildFundInvestInfoAck=5595
GuildFundOneKeyGetReq=5596
GuildFundOneKeyGetAck=5597
GuildFundGetStageRewardReq=5600
GuildFundGetStageRewardAck=5601
GuildFundStageRewardGetStatusReq=5602
GuildFundStageRewardGetStatusAck=5603
GuildFundInvestRankButtonReq=5604
GuildFundInvestRankButtonNtf=5605
GuildFundTomorrowEarnInfoReq=5606
GuildFundTomorrowEarnInfoNtf=5607
BaiduFollowGiftStatusReq=5643
BaiduFollowGiftStatusAck=5644
BaiduFollowGetGiftReq=5645
BaiduFollowGetGiftAck=5646
SuperiorRewardLoadReq=5660
SuperiorRewardLoadAck=5661
SuperiorRewardChangeNtf=5664
LoadBeastTotemReq=6150
LoadBeastTotemAck=6151
ChooseBeastTotemReq=6152
ChooseBeastTotemAck=6153
BeastTotemFightEndNtf=6154
BeastTotemChosenNtf=6155
BeastTotemResultNtf=6156
GiveGiftNtf=6160 endTime isFirst:b originRecharge rechargeId items:*Item
GiveGiftRewardNtf=6161 rewardGoods:Goods
LoadFundReq=6170
LoadFundAck=6171
GetFundAwardsReq=6172
GetFundAwardsAck=6173
FundInfoNtf=6174 fundInfo:%IdList
OpportunityGiftListReq=6180
OpportunityGiftListAck=6181
OpportunityGiftBuyReq=6182
OpportunityGiftBuyAck=6183
OpportunityGiftNtf=6184
OpenFireWorkReq=6200
OpenFireWorkAck=6201
OpenFireWorkNtf=6202
NewYearCopyEnterReq=6203
NewYearCopyEnterAck=6204
NewYearCopyAwardNtf=6205
LoadStrengthenGiftsReq=6757
LoadStrengthenGiftsAck=6758
StrengthenGiftBuyReq=6759
StrengthenGiftBuyAck=6760
StrengthenGiftActiveNtf=6761 activeGifts:*StrengthenGift
OpenserverTreasureLoadReq=6770
OpenserverTreasureLoadAck=6771
OpenserverTreasureBuyReq=6772
OpenserverTreasureBuyAck=6773
SevenDayFirstPayLoadReq=6820
SevenDayFirstPayLoadAck=6821
SevenDayFirstPayTakeReq=6822
SevenDayFirstPayTakeAck=6823
SpecialRingGiftLoadReq=6824
SpecialRingGiftLoadAck=6825
SpecialRingGiftBuyReq=6826
SpecialRingGiftBuyAck=6827 info:SpecialRingGiftInfo goodsChanges:Goods
InfrequentShopLoadReq=6828
InfrequentShopLoadAck=6829
TimeDiscountLoadReq=6830
TimeDiscountLoadAck=6831
TimeDiscountBuyReq=6832
TimeDiscountBuyAck=6833
TimeDiscountRewardReq=6834
TimeDiscountRewardAck=6835
InfrequentShopBuyReq=6836
InfrequentShopBuyAck=6837 goodsChanges:Goods remainingTimes:%`;

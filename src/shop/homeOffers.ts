/*
 * Describes the shop's buttons on the home screen, each as an entry for homeOffer. In an entry,
 * find decides from the managers whether there is something to offer, and what it returns is the
 * row that skin, endsAt and params can use. The events name what may change that answer, so a new
 * condition in find may need its event there as well. The helpers on top hold the checks and
 * limits that are too long to stand in an entry.
 */
import { gameConf, openTypeKey } from '#data';
import { timers } from '#engine';
import { ActivityKind } from '../core/activity/ActivityKind';
import { isMoonlightOver } from '../core/activity/moonlightDay';
import { openScreen } from '../core/link/openScreen';
import { openInTurn, showInTurn } from '../events/firstDays/showInTurn';
import { homeOffer } from '../hud/offers/HomeOffer';
import { AccountStorage } from '../shell/accountStorage';
import { MonthCardType } from '../shell/constants/offers';
import { eventBus, GameEvent } from '../shell/eventBus';
import { gameGlobal } from '../shell/gameGlobal';
import { serverTime } from '../shell/time/serverTime';
import { MS_PER_MINUTE, MS_PER_SECOND } from '../shell/time/units';
import { dayOfGift } from './sevenRecharge/SevenRechargeManager';
import { endOf } from './strengthGift/endOf';
import { WalletAmount } from './WalletAmount';

const usualEffect = 'ani.d/home/tongyong.json';
const firstRechargeLink = 22;
const ringGiftLink = [127, 3];
const moonlightBadges = [201, 202];
/**
 * Looks the manager up at each call, as the managers need not exist yet when this module loads.
 */
const isOpen = (module: number): boolean => gameGlobal.manager.mOpen.checkModuleOpenByID(module);

/**
 * What can change the answer of runningActivity: payment, the loaded activities and the right to
 * join.
 */
const activityEvents = [
  GameEvent.RECHARGE_GIFT_CHECK,
  GameEvent.AI_ACTIVITY_LOADED,
  GameEvent.AI_ACTIVITY_JOIN_ENABLE,
];

/** An activity that runs and that the player may join. */
function runningActivity(type: number) {
  const { aiActivity, condition, recharge } = gameGlobal.manager;
  // Without payment this is false and not an activity; the last line turns that into null.
  const activity = recharge.payEnabled && aiActivity.getActivityByType(type);
  // In seconds, the unit of startTime and endTime.
  const now = serverTime() / MS_PER_SECOND;
  // The start counts, the end doesn't: an activity from 1000 to 2000 runs at 1000 but no longer at
  // 2000.
  const runs = activity && now >= activity.startTime && now < activity.endTime;
  return runs && condition.checkIsEnough(activity.joinConditions) ? activity : null;
}

const hintsKey = 'FirstRechargeTimer';
const hintsEachDay = 3;

/** Half an hour later, but only a few times on one day of the server. */
function nextRechargeHintMs(): number {
  const today = new Date(serverTime()).toLocaleDateString();
  // Stored as day|count. An empty entry, another day or further parts start the count anew.
  const [day, count, ...more] = AccountStorage.getItem(hintsKey).split('|');
  const hints = (day === today && !more.length ? Number(count) || 0 : 0) + 1;
  // A stored 2 makes this the third hint, which is saved; the next call gets 4, returns 0 and
  // leaves the entry as it is.
  if (hints > hintsEachDay) return 0;
  AccountStorage.setItem(hintsKey, `${today}|${hints}`);
  return 30 * MS_PER_MINUTE;
}

async function findGiftPower() {
  const { recharge, monthCard } = gameGlobal.manager;
  const [isFull, isWeak] = [isOpen(openTypeKey.violentPower), isOpen(openTypeKey.violentPowerWeaken)];
  // Settled before the await, so that card data isn't asked for when neither level is open.
  if (!recharge.payEnabled || (!isFull && !isWeak)) return false;
  await monthCard.prepareData();
  const card = isFull ? MonthCardType.GIFT_POWER : MonthCardType.GIFT_POWER_FREE;
  // With the full level open only GIFT_POWER hides the button; below it, either card does.
  return !monthCard.checkMonthCardActive(MonthCardType.GIFT_POWER) && !monthCard.checkMonthCardActive(card);
}

/**
 * Keyed by the button's name. The managers are reached only inside functions, so nothing here
 * touches them while the module loads.
 */
export const homeOffers = {
  FirstRechargeHomeBtn: homeOffer({
    order: 3,
    box: 'boxMenuLeft',
    isFirst: true,
    size: [102, 94],
    skin: 'home/btn_shouchong.png',
    effect: 'ani.d/shouchong/shouchong.json',
    find: () => {
      const { recharge } = gameGlobal.manager;
      return (
        recharge.payEnabled && isOpen(openTypeKey.firstRechargeGift) && !recharge.checkFirstRechargeIsDone()
      );
    },
    events: [GameEvent.RECHARGE_GIFT_CHECK, GameEvent.FIRST_RECHARGE_CHECK],
    hint: {
      view: 'FirstRechargePopView',
      offset: { x: 50, y: -165 },
      nextAfterMs: nextRechargeHintMs,
    },
    screen: 'FirstRechargeDlg',
    // The same link as on unlocking, so both ways lead to one place.
    open: () => gameGlobal.manager.link.doLinkTo([firstRechargeLink]),
    // Ids of other modules are passed over; the link is followed only when its turn comes.
    onUnlock(moduleId) {
      if (moduleId === openTypeKey.firstRechargeGift)
        openInTurn(() => gameGlobal.manager.link.doLinkTo([firstRechargeLink]));
    },
  }),
  StrengthGiftHomeBtn: homeOffer({
    order: 6,
    box: 'boxMenuTop3',
    skin: 'home/btn_tishenglibao.png',
    // Returns the gift itself, from which endOf then takes the end.
    find: () =>
      gameGlobal.manager.strengthGift.isOpen && gameGlobal.manager.strengthGift.getFirstActiveGift(),
    events: [GameEvent.STRENGTH_GIFT_ACTIVE],
    hasCountdown: true,
    endsAt: endOf,
    screen: 'StrengthGiftDlg',
  }),
  OpenTreasureHomeBtn: homeOffer({
    order: 7,
    box: 'boxMenuTop2',
    skin: 'home/btn_kaifubaozang.png',
    find: () => gameGlobal.manager.openTreasure.isOpen,
    events: [GameEvent.CONDITION_CHANGED],
    // Taken from the manager and not from the row, as find yields just isOpen.
    endsAt: () => gameGlobal.manager.openTreasure.endTime(),
    badge: 37,
    screen: 'OpenTreasureDlg',
  }),
  FreeShoppingHomeBtn: homeOffer({
    order: 8,
    box: 'boxMenuTop3',
    skin: 'home/btn_0yuangou.png',
    find: () => {
      const { freeShopping } = gameGlobal.manager;
      return freeShopping.isOpen && !freeShopping.checkIsFinish() && freeShopping.getFirstItem();
    },
    events: [GameEvent.FREESHOPPING_DATA_CHANGE],
    hasCountdown: true,
    // ExprieUnix is in seconds, while the end is wanted in ms.
    endsAt: ({ ExprieUnix }) => ExprieUnix * MS_PER_SECOND,
    isNews: true,
    screen: 'FreeShoppingDlg',
  }),
  WalletHomeBtn: homeOffer({
    order: 12,
    box: 'boxMenuRight',
    skin: 'home/btn_xianjinqianbao.png',
    find: () => isOpen(openTypeKey.qianbao),
    events: [],
    screen: 'WalletDlg',
    // The void drops what addChild returns, so the callback returns nothing.
    decorate: (button) => void button.addChild(new WalletAmount()),
  }),
  ContinuousRechargeHomeBtn: homeOffer({
    order: 13,
    box: 'boxMenuTop2',
    skin: 'home/btn_lianxuchongzhi.png',
    // An index of 0 hides the button, even with the module open.
    find: () => isOpen(openTypeKey.qirilianchong) && gameGlobal.manager.continuousRecharge.dayIdx > 0,
    events: [GameEvent.CONTINUOUS_RECHARGE_LOAD],
    badge: 181,
    screen: 'ContinuousRechargeDlg',
    opener: 'popup',
  }),
  DayRechargeHomeBtn: homeOffer({
    order: 14,
    box: 'boxMenuTop1',
    skin: 'home/btn_czfanli.png',
    // Either of two activities is enough; the second also waits for its data. Each has its load
    // event below.
    find: () => {
      const { cumulative, dayRecharge } = gameGlobal.manager;
      return (
        cumulative.checkActivityOpen() || (isOpen(openTypeKey.successivePay) && dayRecharge.isDataLoaded)
      );
    },
    events: [GameEvent.DAY_RECHARGE_LOAD, GameEvent.CUMULATIVE_LOADED],
    badge: 182,
    screen: 'DayRechargeDlg',
  }),
  PartnerGiftHomeBtn: homeOffer({
    order: 16,
    box: 'boxMenuTop2',
    skin: 'home/img_zhanjdanghli.png',
    // The data is checked first, so isAllBuyOver isn't asked until it has loaded.
    find: () => {
      const { partnerGift } = gameGlobal.manager;
      return isOpen(openTypeKey.partnerGift) && partnerGift.isDataLoaded && !partnerGift.isAllBuyOver();
    },
    events: [GameEvent.PARTNER_GIFT_DATA_LOAD, GameEvent.PARTNER_GIFT_HOME_BTN_REMOVE],
    badgeEvent: GameEvent.PARTNER_GIFT_BADGE,
    hint: {
      view: 'PartnerGiftButtonPopView',
      offset: { x: 0, y: 0 },
      // The limit is included: at 7, day 7 still gets the hint and day 8 doesn't.
      isWanted: () => gameGlobal.manager.player.me.kaifuDay <= Number(gameConf.partnerGiftAlert),
      nextAfterMs: () => 60 * MS_PER_MINUTE,
    },
    screen: 'PartnerGiftDlg',
    // Passes on the second argument and leaves the row out.
    params: (_, packIndex) => [packIndex],
  }),
  FundHomeBtn: homeOffer({
    order: 17,
    box: 'boxMenuTop1',
    skin: 'home/btn_jijin.png',
    find: () => !gameGlobal.manager.fund.checkFundFinish(),
    events: [GameEvent.FUND_LOADED],
    badge: 159,
    screen: 'FundDlg',
  }),
  ServerOpenGiftHomeBtn: homeOffer({
    order: 18,
    box: 'boxMenuTop2',
    isFirst: true,
    skin: 'home/btn_kaifuhd.png',
    find: () => isOpen(openTypeKey.serverOpenActivity),
    events: [GameEvent.MODULE_OPEN],
    badge: 51,
    screen: 'ServerOpenGiftDlg',
  }),
  SevenRechargeHomeBtn: homeOffer({
    order: 19,
    box: 'boxMenuTop3',
    // The picture follows the row: a day of 3 gives home.d/btn_leichong3.png.
    skin: (row) => `home.d/btn_leichong${dayOfGift(row)}.png`,
    find: () => {
      const { sevenRecharge } = gameGlobal.manager;
      // isOpen is renamed here, or it would hide the function of that name above.
      const { isOpen: runs, isDataLoaded, hasGot } = sevenRecharge;
      return runs && isDataLoaded && !hasGot && sevenRecharge.getCurOpenSevenData();
    },
    events: [GameEvent.SEVEN_RECHARGE_DATA_LOADED, GameEvent.SEVEN_RECHARGE_HAS_GOT],
    badge: 184,
    screen: 'SevenRechargeDlg',
    opener: 'popup',
    params: (row) => [row],
  }),
  GodGiftHomeBtn: homeOffer({
    order: 20,
    box: 'boxMenuTop3',
    skin: 'home/img_godGift.png',
    // isTimeLimit is also true when there is no gift, so a paid one takes the button away through
    // GOD_GIFT_NOTIFY.
    find: () => gameGlobal.manager.recharge.payEnabled && !gameGlobal.manager.godGift.isTimeLimit(),
    events: [GameEvent.RECHARGE_GIFT_CHECK, GameEvent.GOD_GIFT_NOTIFY],
    hasCountdown: true,
    // In ms already, so it needs no conversion as in FreeShoppingHomeBtn.
    endsAt: () => gameGlobal.manager.godGift.endTime,
    screen: 'GodGiftDlg',
    opener: 'popup',
  }),
  MoonlightBoxHomeBtn: homeOffer({
    order: 24,
    box: 'boxMenuRight',
    skin: 'home/btn_xiyubaohe.png',
    async find() {
      const activity = runningActivity(ActivityKind.MOONLIGHT_BOX);
      // Without a running activity nothing is requested: record is null and find ends up returning
      // null, too.
      const record = activity && (await gameGlobal.manager.aiActivity.getMyActivity(activity.activityId));
      // Counts the keys of what has been taken: with 7 items the button stays at 6 keys and goes
      // at 7.
      const taken = Object.keys(record?.derivatives ?? {}).length;
      const isOver = record && activity && isMoonlightOver(record, activity);
      return !isOver && activity && taken < activity.getItems<unknown[]>([]).length;
    },
    events: [...activityEvents, GameEvent.AI_ACTIVITY_REDEEM],
    badge: 201,
    screen: 'MoonlightBoxDlg',
    // The boxes know a little later than the button whether one waits.
    decorate: (button) =>
      timers.once(2000, button, () => eventBus.event(GameEvent.BADGE_UPDATE, moonlightBadges)),
  }),
  MysteryTraderHomeBtn: homeOffer({
    order: 25,
    box: 'boxMenuTop1',
    skin: 'home/img_shenishangren.png',
    find: () => runningActivity(ActivityKind.MYSTERY_TRADER),
    events: activityEvents,
    screen: 'MysteryTraderDlg',
  }),
  GiftPowerHomeBtn: homeOffer({
    order: 26,
    box: 'boxMenuTop2',
    skin: 'home/btn_giftpower.png',
    effect: usualEffect,
    find: findGiftPower,
    events: [GameEvent.RECHARGE_GIFT_CHECK, GameEvent.RECHARE_MONTHCARD_NTF],
    screen: 'GiftPowerDlg',
    onUnlock(moduleId) {
      if (moduleId === openTypeKey.violentPower) showInTurn('GiftPowerDlg', 'showMain');
      // Whoever leaps over both levels finds the free one there, too.
      else if (moduleId === openTypeKey.violentPowerWeaken && !isOpen(openTypeKey.violentPower))
        openInTurn(() =>
          openScreen('GiftPowerFreeDlg', 'popup', { closeOnClick: false, popupNoMask: false }),
        );
    },
  }),
  SpecialRingGiftHomeBtn: homeOffer({
    order: 27,
    box: 'boxMenuTop2',
    skin: 'home/btn_tejielibao.png',
    // Covers the span between two modules: specialRingGiftHome is open, specialRingGift not yet,
    // and the offer isn't finished.
    find: () =>
      !isOpen(openTypeKey.specialRingGift) &&
      isOpen(openTypeKey.specialRingGiftHome) &&
      !gameGlobal.manager.specialRingGift.checkIsFinish(),
    events: [GameEvent.MODULE_OPEN, GameEvent.SPECIALRING_GIFT_LOAD, GameEvent.SPECIALRING_GIFT_BUY],
    screen: 'SpecialRingGiftDlg',
    open: () => gameGlobal.manager.link.doLinkTo(ringGiftLink),
  }),
};

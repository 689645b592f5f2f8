/*
 * Collects the named looks of tips and message boxes in one object, next to the animation
 * functions that move the tips. A tip style ties a label's look to an animator and, in many cases,
 * to a queue; styles that name the same queue object share it. The one value filled in later is
 * the skin of the check box question, which initOption must set before that box can use it.
 */
import type { SkinRecord } from '../../base/SkinRecord';
import type { MessageStyle } from '../../base/UIFacade';
import { FRAME_RATE, MS_PER_SECOND } from '../time/units';
import { TimedQueue } from './TimedQueue';
import type { TipStyle } from './TipLabel';
import * as animations from './tipAnimations';

/**
 * The length of ten frames: with 1000 ms to the second and 60 frames in it, this would be about
 * 167.
 */
const tenFramesMs = (10 * MS_PER_SECOND) / FRAME_RATE;

const tipsQueue = new TimedQueue(200);
const slowTipQueue = new TimedQueue(500);
const popUpQueue = new TimedQueue(tenFramesMs);
/**
 * Shared by tipUp and propUp, while tipUp2 has its own queue of the same length.
 */
const propUpQueue = new TimedQueue(tenFramesMs);
const tipUp2Queue = new TimedQueue(tenFramesMs);
const getItemQueue = new TimedQueue(tenFramesMs);
const useSkillQueue = new TimedQueue(1000);

/**
 * tips, errorTips and fightDieTips go through one queue. popUp and getItem share an animation but
 * not a queue, and notice, expUp, getDrop and taskGetItem name none.
 */
const tipStyles = {
  notice: {
    labelStyle: { fontSize: 18 },
    animator: animations.noticeAnimation,
    layout: { verticalLayoutDiff: 0 },
  },
  tips: {
    labelStyle: { fontSize: 30, color: '#00ff00' },
    queue: tipsQueue,
    animator: animations.tipsAnimation,
  },
  errorTips: {
    labelStyle: { fontSize: 30, color: '#ff0000' },
    queue: tipsQueue,
    animator: animations.tipsAnimation,
  },
  fightDieTips: { labelStyle: { fontSize: 34 }, queue: tipsQueue, animator: animations.tipsAnimation },
  slowTip: { labelStyle: { fontSize: 18 }, queue: slowTipQueue, animator: animations.slowTipsAnimation },
  expUp: {
    labelStyle: { fontSize: 30, color: '#00e91b', stroke: 1, strokeColor: '#383838' },
    animator: animations.expUpAnimation,
  },
  popUp: {
    labelStyle: { fontSize: 24, color: '#cc0505' },
    queue: popUpQueue,
    animator: animations.getItemAnimation,
  },
  tipUp: {
    labelStyle: { fontSize: 24, color: '#d1290f' },
    queue: propUpQueue,
    animator: animations.tipPropUpAnimation,
  },
  tipUp2: {
    labelStyle: { fontSize: 24, color: '#d1290f' },
    queue: tipUp2Queue,
    animator: animations.tip2PropUpAnimation,
  },
  propUp: {
    labelStyle: { fontSize: 24, color: '#29fe1f' },
    queue: propUpQueue,
    animator: animations.propUpAnimation,
  },
  getItem: {
    labelStyle: { fontSize: 20, color: '#fefad9' },
    queue: getItemQueue,
    animator: animations.getItemAnimation,
  },
  useSkill: {
    labelStyle: { fontSize: 20, color: '#ddc8ad', stroke: 0 },
    backgroundImageStyle: {
      skin: 'common.old/img_tipsframe2.png',
      sizeGrid: '8,120,8,120',
      width: 676,
      height: 40,
    },
    queue: useSkillQueue,
    animator: animations.useSkillAnimation,
  },
  getDrop: { labelStyle: { fontSize: 18, color: '#f0d197' }, animator: animations.tipFadeAnimation },
  taskGetItem: { labelStyle: { fontSize: 20, color: '#fff7e2' }, animator: animations.tipFadeAnimation },
} satisfies Record<string, TipStyle>;

/**
 * The cast on confirmCheck lets a skin be assigned later; its inferred type would have buttons
 * alone.
 */
const boxStyles = {
  alert: { buttons: 1 },
  confirm: { buttons: 3 },
  confirmRecharge: { buttons: 3 },
  confirmPurchase: { buttons: 3 },
  confirm2: { buttons: 3, autoTimerLabel: '取消' },
  /** Lets the player switch the question off. */
  confirmCheck: { buttons: 3 } as MessageStyle,
} satisfies Record<string, MessageStyle>;

/** The named looks of tips and message boxes, and how tips move. */
export const MsgStyle = {
  ...tipStyles,
  ...boxStyles,
  ...animations,
  /** Once the layouts are there: one box has a layout of its own. */
  initOption(checkBoxSkin: SkinRecord | undefined): void {
    // Changes the style object in place, so code already holding it sees the skin too. A later
    // call replaces the earlier skin, and undefined clears it.
    MsgStyle.confirmCheck.skin = checkBoxSkin;
  },
};

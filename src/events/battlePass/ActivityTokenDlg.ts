/*
 * Frames the pass with banner, avatar, countdown, level and experience, and hosts a tab for the
 * levels and three for the tasks. The token data is requested as a preload, and what is shown is
 * read from the activityToken manager. A fresh load redraws the whole round through showRound,
 * which ends in showLevel; purchases and claimed tasks call showLevel alone, as they leave the
 * round as it is. The two buttons check the limits first and then open the purchase dialogs.
 */
import { gameConf, openTypeKey } from '#data';
import type { Label, ProgressBar } from '#engine';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { CommonBigTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem, TabOpenParam } from '../../base/tabs/TabItem';
import { ownFashionBody } from '../../items/figure/dress';
import type { WgtAvatarView } from '../../items/figure/WgtAvatarView';
import { ActivityTokenPageType } from '../../shell/constants/dialogTabs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { ui } from '../../shell/ui';
import { ActivityBuyHightTokenDlg } from './ActivityBuyHightTokenDlg';
import { ActivityBuyLevelDlg } from './ActivityBuyLevelDlg';
import { ActivityTokenLevelView } from './ActivityTokenLevelView';
import { ActivityTokenTaskView } from './ActivityTokenTaskView';
import { fashionOfRound, titleOfRound } from './roundLooks';

const title = 'common.d/title/img_rongyaozl.png';
const mergedServerHelp = 2;
const { level, taskDaily, taskWeekly, taskLimit } = ActivityTokenPageType;

/**
 * Page types of the task tabs lie one above the task types, because the level tab is a page too.
 * Page type 2 stands for task type 1 and gets badge 39 + 2 = 41, the same id the manager builds as
 * 40 + 1. Both sums must be changed together.
 */
const taskTab = (type: number, image: string): TabItem => ({
  type,
  title,
  image: `tabbar.d/${image}.png`,
  badge: 39 + type,
  view: class extends ActivityTokenTaskView {
    /**
     * A tab names a class, not an instance, so the task type is fixed in a subclass of its own.
     * The field is set after the base constructor has run, so a constructor of the base would not
     * see this number yet.
     */
    protected override readonly taskType = type - 1;
  },
});

/** The battle pass: levels with rewards, and the tasks that lead there. */
export class ActivityTokenDlg extends CommonBigTabbarDlg {
  override _modelEvents = [
    GameEvent.ACTIVITY_TOKEN_BUY_LEVEL,
    GameEvent.ACTIVITY_TOKEN_HIGH_SUCESS,
    GameEvent.ACTIVITY_TOKEN_TASK_RECEIVE,
    GameEvent.ACTIVITY_TOKEN_DATA_LOADED,
    GameEvent.RECHARGE_GIFT_CHECK,
  ];

  declare imgBanner: ImageView;
  declare viewAvatar: WgtAvatarView;
  declare aniTitle: AniView;
  declare lblTime: Label;
  declare lblLevel: Label;
  declare barExp: ProgressBar;
  declare lblExp: Label;
  declare btnBuyLevel: Button;
  declare btnBuyHigh: Button;

  /**
   * The same key that the manager returns from getOpenId.
   */
  override moduleKey = Number(openTypeKey.zhanling);

  constructor(openParm?: TabOpenParam) {
    super(openParm);
    this.addPreLoad(this.manager.prepareData());
  }

  private get manager() {
    return gameGlobal.manager.activityToken;
  }

  protected override getTabData(): TabItem[] {
    return [
      {
        type: level,
        title,
        image: 'tabbar.d/btn_zhanlingdengji.png',
        badge: 40,
        view: ActivityTokenLevelView,
      },
      taskTab(taskDaily, 'btn_zhanlingmeiri'),
      taskTab(taskWeekly, 'btn_zhanlingmeizhou'),
      taskTab(taskLimit, 'btn_zhanlingxianding'),
    ];
  }

  protected override onCreate(): void {
    super.onCreate();
    this.showRound();
    // Called by hand for the first state; later the event calls it when the answer about payment
    // changes.
    this.onRechargeGiftCheck();
    void gameGlobal.manager.show.checkMergeOpenTips(mergedServerHelp);
  }

  /** Nothing is offered for money before the platform takes it. */
  onRechargeGiftCheck(): void {
    // Both buttons share one condition, so they appear and vanish together.
    this.btnBuyLevel.visible = this.btnBuyHigh.visible = gameGlobal.manager.recharge.payEnabled;
  }
  onActivityTokenDataLoaded(): void {
    this.showRound();
  }
  onActivityTokenBuyLevel(): void {
    this.showLevel();
  }
  onActivityTokenHighSucess(): void {
    this.showLevel();
  }
  onActivityTokenTaskReceive(): void {
    this.showLevel();
  }

  private showRound(): void {
    // Round 0 stands for missing data and gives an empty banner skin.
    const round = this.manager.tokenData?.round ?? 0;
    const fashion = fashionOfRound(round);
    // Without a fashion for the round the avatar is left as it was.
    if (fashion) this.viewAvatar.show(ownFashionBody(fashion.id));
    this.imgBanner.skin = round ? `activityToken/img_banner${round}.d.png` : '';
    this.aniTitle.skin = titleOfRound(round);
    // Runs again after every load, because a new round brings a new end. The end is in ms of
    // server time.
    this.startCountdown(this.lblTime, this.manager.endTime(), {
      format: 'D天HH:MM:ss',
      end: () => {
        this.lblTime.text = '';
      },
    });
    this.showLevel();
  }

  private showLevel(): void {
    const { lvl = 0, exp = 0 } = this.manager.tokenData ?? {};
    const needed = Number(gameConf.tokenExp);
    // At the top level the bar is shown full whatever exp says. Below it exp is capped: with 100
    // needed, 130 reads as 100/100 and 40 as 40/100.
    const shown = lvl >= this.manager.getMaxLevel() ? needed : Math.min(exp, needed);
    this.lblLevel.text = `等级 ${lvl}`;
    this.lblExp.text = `${shown}/${needed}`;
    // Shown as a fraction from 0 to 1. If nothing is needed the bar is full, which also avoids
    // dividing by zero.
    this.barExp.value = needed ? shown / needed : 1;
  }

  protected onBtnBuyLevelClick(): void {
    const { manager } = this;
    // Stops at the top level, where even the smallest pack would be refused by the purchase
    // dialog.
    if ((manager.tokenData?.lvl ?? 0) >= manager.getMaxLevel()) queueMessage('战令等级已满');
    else ui.popup(ActivityBuyLevelDlg);
  }
  protected onBtnBuyHighClick(): void {
    // Owners of the base tier still get through, since the dialog has an upgrade for them.
    if (this.manager.hasBestTier) queueMessage('高级战令已购买');
    else ui.popup(ActivityBuyHightTokenDlg);
  }
}

/*
 * Fills the home screen with the player's figures and opens the features behind its buttons.
 * onCreate first builds the helpers for menus, offers, quick items, chat and the two balls, then
 * calls the refreshing methods once, so names, figures and hints stand there without waiting for
 * an event. Later events refresh single parts, with the player's values read afresh from
 * gameGlobal's managers. What a battle permits is settled in applyBattle, which runs at creation,
 * at the start of a battle and on a change of visibility. destroy stops the timer and the helpers
 * before the parts themselves go.
 */
import { Data, openTypeKey } from '#data';
import { type Box, type ImageBase, type Label, NodeEvent, Tween, timers, type UIComponent } from '#engine';
import { BaseDialog } from '../base/BaseDialog';
import type { Button } from '../base/component/Button';
import type { CheckBox } from '../base/component/CheckBox';
import { ImageView } from '../base/component/ImageView';
import type { LineBox } from '../base/component/LineBox';
import type { RichList } from '../base/component/richList/RichList';
import { UILayerManager } from '../base/UILayerManager';
import { acceptClick, type View } from '../base/View';
import type { BattleActor } from '../battle/actor/BattleActor';
import { FightType, SceneFunction } from '../battle/codes';
import { BattleEvent, battleEvents } from '../shell/battleEvents';
import { eventBus, GameEvent } from '../shell/eventBus';
import { findView } from '../shell/findView';
import { gameGlobal } from '../shell/gameGlobal';
import { ObjectPool } from '../shell/ObjectPool';
import { stripServerPrefix } from '../shell/text/names';
import { formatBigNumber } from '../shell/text/numberTexts';
import { ui } from '../shell/ui';
import { fightRuleOf } from './battle/fightRules';
import { ChatStrip } from './ChatStrip';
import { HomeMenuCtrl } from './menu/HomeMenuCtrl';
import { homeButtons } from './menu/homeButtons';
import { HomeActivityBtnCtrl } from './offers/HomeActivityBtnCtrl';
import { LevelUpEffectView } from './partner/LevelUpEffectView';
import type { PartnerHeadCellView } from './partner/PartnerHeadCellView';
import { CloneSkillButton } from './quick/CloneSkillButton';
import { QuickItems } from './quick/QuickItems';
import { hasAutoRevive } from './revive/hasAutoRevive';
import type { HomeHuntView } from './task/HomeHuntView';
import type { TaskNewView } from './task/TaskNewView';
import { VitalBall } from './VitalBall';

const pingMs = 5000;
/** Width of the full experience bar. */
const expBarWidth = 380;
/**
 * Numbers of the two icons that take turns in the third currency's place: showThirdCurrency builds
 * item.d/10002_t.png or item.d/70_t.png from them.
 */
const boundIngots = 10002;
const dragonCoins = 70;
const vipBadge = 114;
const partnerModule = 'petEnter';
/** Places of the partner's head. */
const [belowFigures, inCorner] = [88, 8];

/** What flies to a button, and where it starts on the stage. */
type Picture = [skin: string, width: number, height: number, x: number, y: number];

/** The player's figures and the ways into all features, over the battle. */
export class HomeDlg extends BaseDialog {
  declare boxTop: Box;
  declare imgIcon: ImageBase;
  declare lblNickname: Label;
  declare lblLevel: Label;
  declare lblCombat: Label;
  declare lblGold: Label;
  declare lblYuanbao: Label;
  declare lblDiamond: Label;
  declare imgTopIcon3: ImageBase;
  declare pbrExp: ImageBase;
  /** Marks the end of the bar. */
  declare spExp: ImageBase;
  declare lblExp: Label;
  declare aniHp: Box;
  declare lblHp: Label;
  declare aniMp: Box;
  declare lblMp: Label;
  declare btnVip: Button;
  declare btnAchieve: Button;
  declare btnMilitary: Button;
  declare cbx_autoRevive: CheckBox;

  declare boxGoalButton: Box;
  declare boxMenuLeft: LineBox;
  declare boxMenuRight: LineBox;
  declare boxMenuTop1: LineBox;
  declare boxMenuTop2: LineBox;
  declare boxMenuTop3: LineBox;
  /** Buttons apart from the menus. */
  declare boxBatchHomeSheets: Box;
  declare btnLeftArrow: Box;
  declare btnTopArrow: Box;
  declare imgLeftArrow: ImageBase;
  declare imgTopArrow: ImageBase;
  declare btnEquip: Button;
  declare btnBag: Button;
  declare btnRing: Button;
  declare btnMail: Button;
  declare btnFuncPre: Button;
  declare btnRechargeGift: Button;

  declare viewPartner: PartnerHeadCellView;
  declare viewTask: TaskNewView;
  declare viewHunt: HomeHuntView;
  declare lstChat: RichList;
  declare btnAddHp: Button;
  declare imgAddHp: ImageBase;
  declare lblAddHp: Label;
  declare btnRandom: Button;
  declare btnReturn: Button;
  declare btnDividedSkill: Button;
  declare imgSkillProgress: ImageBase;
  declare imgSkillLock: Box;
  /** Tips of gains and changes rise here, below other screens. */
  declare pickUpContainer: Box;

  /**
   * Null before onCreate and again after destroy, and the methods that use it do nothing then;
   * addMenuBoxButton reports this by returning false.
   */
  _menuCtrl: HomeMenuCtrl | null = null;
  bagIsFull = false;
  /**
   * Kept as a field because each onUserPropChanged redraws the third currency and would otherwise
   * lose the choice made by onHomeTopShowDragonCoin.
   */
  private isShowDragonCoin = false;
  private offers: HomeActivityBtnCtrl | null = null;
  private quickItems: QuickItems | null = null;
  private cloneSkill: CloneSkillButton | null = null;
  private chat: ChatStrip | null = null;
  private hpBall: VitalBall | null = null;
  private mpBall: VitalBall | null = null;

  constructor() {
    super();
    this.autoHideBackground = false;
    this.isShowLoading = false;
    this.soundOpenOn = false;
    this._modelEvents = [
      {
        dispatcher: eventBus,
        events: [
          GameEvent.COMBAT_CHANGED,
          GameEvent.HERO_PROP_CHANGED,
          GameEvent.USER_PROP_CHANGED,
          GameEvent.USER_LEVEL_UP,
          GameEvent.USER_VIP_LEVEL_UP,
          GameEvent.LOGIN_INFO_CHANGED,
          GameEvent.CHANGE_PLAYER_INFO,
          GameEvent.EXP_DROP_COMPLETED,
          GameEvent.HOME_TOP_SHOW_DRAGON_COIN,
          GameEvent.MAIL_CHANGED,
          GameEvent.MAIL_ADD,
          GameEvent.BAG_ITEMCOUNT_CHANGE,
          GameEvent.FUNCTION_FORCASET_CHANGED,
          GameEvent.RECHARE_MONTHCARD_NTF,
          GameEvent.MODULE_OPEN,
          GameEvent.OPEN_VIEW,
          GameEvent.ON_RECHARGE_SUCCESS,
          GameEvent.RECHARGE_GIFT_CHECK,
          GameEvent.MAIN_SET_TASKVIEW_VISIBLE,
          GameEvent.IMAGE_FLYTO_BAG,
          GameEvent.IMAGE_FLYTO_ROLE,
        ],
      },
      {
        dispatcher: battleEvents,
        events: [
          BattleEvent.BATTLE_BEGIN,
          BattleEvent.MAIN_ROLE_ADD,
          BattleEvent.UPDATE_MAIN_ACTOR_HP,
          BattleEvent.UPDATE_MAIN_ACTOR_MP,
        ],
      },
    ];
  }

  /**
   * The helpers come before the refreshing calls because those rely on them: applyBattle returns
   * at once without _menuCtrl, and onRechargeGiftCheck could not put its button into a menu.
   */
  protected override onCreate(): void {
    gameGlobal.homeInstance = this;
    UILayerManager.until = this;
    this.mouseThrough = true;
    const { viewTask, viewHunt, boxMenuLeft, boxMenuRight, btnMail } = this;
    for (const part of [viewTask, viewHunt, boxMenuLeft, boxMenuRight, btnMail]) ui.room.reserve(part);
    this._menuCtrl = new HomeMenuCtrl(this);
    this.offers = new HomeActivityBtnCtrl(this);
    this.offers.init();
    this.quickItems = new QuickItems(this);
    this.cloneSkill = new CloneSkillButton(this);
    this.chat = new ChatStrip(this.lstChat);
    // VitalBall lays its liquid directly beneath the label, looking up the label's place among the
    // ball's children, so lblHp has to be a child of aniHp, and lblMp of aniMp.
    this.hpBall = new VitalBall(this.aniHp, 'home/img_xueqiu.png', this.lblHp);
    this.mpBall = new VitalBall(this.aniMp, 'home/img_lanqiu.png', this.lblMp);
    this.bindButtons();
    this.showPlayer();
    this.onUserPropChanged();
    this.onUserVipLevelUp();
    this.onMailChanged();
    this.onFunctionForcastChanged();
    this.onModuleOpen();
    this.onRechargeGiftCheck();
    this.applyBattle();
    this.addMarquee();
    // Registered with this dialog as the owner, which is what lets timers.clearAll(this) in
    // destroy end the loop.
    timers.loop(pingMs, this, this.ping);
  }

  /** From the first talisman on, the rings' button leads to both. */
  onModuleOpen(): void {
    const { fabaoHuang } = openTypeKey;
    if (fabaoHuang && gameGlobal.manager.mOpen.checkModuleOpenByID(fabaoHuang))
      this.btnRing.skin = 'home/btn_sjemqi.png';
  }

  /**
   * Ends the hint on each button whose table entry lists the opened screen, even if the screen was
   * reached by another way. One screen may stand under several buttons, so the loop doesn't stop
   * at the first match.
   */
  onOpenView(_moduleKey: number, name: string): void {
    for (const [button, { screens }] of Object.entries(homeButtons)) {
      const component = (this as unknown as Record<string, UIComponent | undefined>)[button];
      if (component && screens?.some((screen) => screen === name))
        gameGlobal.manager.guide.endHint(component);
    }
  }

  onRechargeSuccess(): void {
    this.onRechargeGiftCheck();
  }
  /** The gift is sold once, and only where money is taken. */
  onRechargeGiftCheck(): void {
    // Runs at creation, after a payment and on its own event, so it must bear repetition: the
    // button is added only while it has no parent, and a second run with the gift still on sale
    // adds nothing twice.
    const { recharge } = gameGlobal.manager;
    const isSold = recharge.payEnabled && !recharge.checkRechargeGiftCheapIsDone();
    if (!isSold) this.btnRechargeGift.removeSelf();
    else if (!this.btnRechargeGift.parent) this.addMenuBoxButton(this.boxMenuTop2, this.btnRechargeGift);
  }

  private bindButtons(): void {
    for (const [name, { badge, open }] of Object.entries(homeButtons)) {
      const button = (this as unknown as Record<string, UIComponent | undefined>)[name];
      if (!button) continue;
      const openKey = this.getSkin()?.uiOpen?.[name] ?? '';
      button.on(NodeEvent.CLICK, this, () => {
        const { mOpen } = gameGlobal.manager;
        // The module is checked at each click, not at binding, so a feature that opens later needs
        // no new listener. acceptClick comes first, so a refused click doesn't reach the module
        // check.
        if (acceptClick(button) && mOpen._checkModuleOpenByTargetKey(openKey, true)) open();
      });
      // Compared with undefined so that a badge numbered 0 is registered too.
      if (badge !== undefined) gameGlobal.manager.badge.on(button, badge);
    }
  }

  // ---------------------------------------------------------------- for other features

  setMenuButton(button: UIComponent, visible: boolean): void {
    this._menuCtrl?.setMenuButtonVisible(button, visible);
  }

  /** False for a box that is not the home screen's own. */
  addMenuBoxButton(box: Box, button: UIComponent, index?: number): boolean {
    // The box must be a direct child of this dialog. The button is handed to the menu controller
    // only after both checks, so false means that nothing was moved.
    if (box.parent !== this || !this._menuCtrl) return false;
    this._menuCtrl.addMenuBoxButton(box, button, index);
    return true;
  }

  enableQuickButton(enable: boolean): void {
    this.quickItems?.enable(enable);
  }

  // ---------------------------------------------------------------- what the battle leaves room for

  onBattleBegin(): void {
    this.applyBattle();
  }

  /**
   * Derives the visibility of menus, figures, tasks and the partner's head from the current battle
   * and the open modules. Without a battle or before the menus exist it leaves the screen as it
   * is, so visibleChanged may call it early.
   */
  private applyBattle(): void {
    const battle = gameGlobal.curBattle;
    const menus = this._menuCtrl;
    if (!battle || !menus) return;
    const { mOpen, task } = gameGlobal.manager;
    const { fightType } = battle;
    for (const button of this.boxGoalButton.children) button.visible = fightType !== FightType.TORTOISE_RACE;
    menus.update(battle.sceneCfg?.type);
    this.boxTop.visible = !fightRuleOf(battle).hidesFigures;
    this.btnVip.visible = mOpen.checkModuleOpenByID(openTypeKey.vip);
    this.btnAchieve.visible = mOpen.checkModuleOpenByID(openTypeKey.achieve);
    this.btnMilitary.visible = mOpen.checkModuleOpenByID(openTypeKey.military);
    this.viewTask.visible = !task.checkTaskClosed() && battle.isFuncOpen(SceneFunction.TASKS);
    // Takes over the result of the line above, so the hunt view follows the same two conditions:
    // tasks not closed and the scene allowing them.
    this.viewHunt.sceneFlag = this.viewTask.visible;
    this.viewPartner.visible = mOpen._checkModuleOpenByTargetKey(partnerModule);
    // Reads the visibility set above and so must come after it: with the figures shown the head
    // sits at y 88 beneath them, with the figures hidden it moves up to y 8.
    this.viewPartner.y = this.boxTop.visible ? belowFigures : inCorner;
    menus.updateArrows();
    // Its buttons come and go by themselves: the seven-day target outlasts the evening's race.
    menus.setMenuBoxVisible(this.boxGoalButton, battle.isFuncOpen(SceneFunction.GOALS));
  }

  /**
   * A passing override: the next applyBattle computes the visibility anew and replaces the value
   * given here.
   */
  onMainSetTaskviewVisible(visible: boolean): void {
    this.viewTask.visible = visible;
  }

  // ---------------------------------------------------------------- the role

  onMainRoleAdd(): void {
    const role = gameGlobal.curBattle?.actorTeam.mainActor;
    if (!role) return;
    this.onUpdateMainActorHp(role);
    this.onUpdateMainActorMp(role);
  }
  /**
   * The ball turns the pair into a share: 30 of 120 gives 0.25, the label reads 25% and the
   * liquid's clip starts at 0.75. A maximum of 0 counts as empty.
   */
  onUpdateMainActorHp({ hp, maxHp }: BattleActor): void {
    this.hpBall?.show(hp, maxHp);
  }
  onUpdateMainActorMp({ mp, maxMp }: BattleActor): void {
    this.mpBall?.show(mp, maxMp);
  }

  private showPlayer(): void {
    const { me } = gameGlobal.manager.player;
    this.lblNickname.text = stripServerPrefix(me.nickName);
    if (me.avatarUrl) this.imgIcon.skin = me.avatarUrl;
  }
  onLoginInfoChanged(): void {
    this.showPlayer();
  }
  change_player_info(): void {
    this.showPlayer();
  }

  onUserPropChanged(): void {
    const { me } = gameGlobal.manager.player;
    this.lblLevel.text = `${me.level}级`;
    this.onCombatChanged();
    this.lblGold.text = formatBigNumber(me.gold);
    this.lblYuanbao.text = formatBigNumber(me.mi);
    this.showThirdCurrency();
    // Not awaited: the other figures change at once, and the bar follows when the level table has
    // arrived.
    void this.updateExp();
  }

  onHomeTopShowDragonCoin(on: boolean): void {
    this.isShowDragonCoin = on;
    this.showThirdCurrency();
  }
  private showThirdCurrency(): void {
    const { me } = gameGlobal.manager.player;
    this.lblDiamond.text = formatBigNumber(this.isShowDragonCoin ? me.dragonCoin : me.diamond);
    this.imgTopIcon3.skin = `item.d/${this.isShowDragonCoin ? dragonCoins : boundIngots}_t.png`;
  }

  onCombatChanged(): void {
    this.lblCombat.text = formatBigNumber(gameGlobal.manager.player.me.major.combat);
  }
  onHeroPropChanged(): void {
    this.onCombatChanged();
  }

  onUserLevelUp(before: number, level: number): void {
    LevelUpEffectView.getInstance().addLevelUp(before, level);
    this.onUserPropChanged();
  }

  onExpDropCompleted(): void {
    void this.updateExp();
  }
  private async updateExp(): Promise<void> {
    const { player } = gameGlobal.manager;
    await player.reqTableByLevelUp().catch(() => {}); // the next change asks again
    // The dialog may have been destroyed during the wait, and its bar and labels must not be
    // touched then.
    if (this.destroyed) return;
    // Read after the wait, so the bar shows the newest experience and level rather than those at
    // the call. A level with no requirement in the table leaves the bar as it was.
    const { exp, level } = player.me;
    const needed = Data.getLvl(level)?.reqExp;
    if (!needed) return;
    // The cap keeps the bar within its full width, and rounding down keeps 100% for a truly full
    // bar: 500 of 2000 gives a width of 95 and 25%, 1999 of 2000 gives 99%, and 2500 of 2000 gives
    // 380 and 100%.
    const ratio = Math.min(exp / needed, 1);
    this.pbrExp.width = this.spExp.x = expBarWidth * ratio;
    this.lblExp.text = `${exp}/${needed} (${Math.floor(ratio * 100)}%)`;
  }

  onUserVipLevelUp(): void {
    this.btnVip.image = `home/img_vip_${gameGlobal.manager.player.me.vipLevel}.png`;
    eventBus.event(GameEvent.BADGE_UPDATE, vipBadge);
    this.onMonthCardNtf();
  }

  /** Reviving by itself costs the player something, so he finds the switch as soon as he has the right. */
  onMonthCardNtf(): void {
    const hasRight = hasAutoRevive();
    this.cbx_autoRevive.visible = hasRight;
    // Without the right the switch is only hidden, and the stored choice stays untouched.
    if (hasRight) this.cbx_autoRevive.selected = gameGlobal.manager.system.autoRevive;
  }

  protected onCbx_autoReviveChange(): void {
    gameGlobal.manager.system.autoRevive = this.cbx_autoRevive.selected;
  }

  // ---------------------------------------------------------------- hints

  onMailChanged(): void {
    const { mail } = gameGlobal.manager;
    this.btnMail.visible = mail.isMailShow() === true;
    this.btnMail.badge = mail.checkMailRedBadge() === true;
  }
  onMailAdd(): void {
    this.onMailChanged();
  }

  onBagItemCountChange(freeCells: number): void {
    this.bagIsFull = freeCells <= 0;
    this.btnBag.effect = 'ani.d/home/tongyong.json';
    this.btnBag.effectOn = this.bagIsFull;
  }

  onFunctionForcastChanged(): void {
    const { mOpen, funcNotice } = gameGlobal.manager;
    if (!mOpen.checkModuleOpenByID(openTypeKey.gongnengyugao)) return;
    const next: string = funcNotice.getNextOpenFunctionSkin() ?? '';
    this.btnFuncPre.skin = next ? 'home/img_gongnengkaiqibg.png' : 'home/btn_gongnengyugao.png';
    this.btnFuncPre.image = next;
  }

  // ---------------------------------------------------------------- pictures that fly here

  onImageFlyToBag(...picture: Picture): void {
    this.flyTo(this.btnBag, 500, picture);
  }
  onImageFlyToRole(...picture: Picture): void {
    this.flyTo(this.btnEquip, 700, picture);
  }
  private flyTo(target: UIComponent, durationMs: number, [skin, width, height, x, y]: Picture): void {
    const image = ObjectPool.get(ImageView);
    // The image becomes a child of this dialog, so both ends are converted to its coordinates. The
    // button's centre goes through the stage first, since the button may sit inside a menu or
    // another box.
    const end = this.globalToLocal(target.localToGlobal({ x: target.width / 2, y: target.height / 2 }));
    const start = this.globalToLocal({ x, y });
    // A reused image comes back from its last flight at scale 0.1, so the scale must be set again;
    // the anchors of 0.5 make x and y the centre.
    Object.assign(image, { skin, width, height, scaleX: 1, scaleY: 1, anchorX: 0.5, anchorY: 0.5, ...start });
    this.addChild(image);
    Tween.to(image, { ...end, scaleX: 0.1, scaleY: 0.1 }, durationMs, {
      complete: () => {
        // Cleared and detached before it goes back to the pool, so that the next user doesn't get
        // an image still on the screen.
        image.skin = '';
        image.removeSelf();
        ObjectPool.put(image);
      },
    });
  }

  // ---------------------------------------------------------------- life

  protected override onFocusIn(): void {
    gameGlobal.manager.fight.checkAndRecoverMainRoleAI();
    this.addMarquee();
    eventBus.event(GameEvent.NEW_HOMEDLG_VISIBLE_CHANGED, true);
  }
  protected override onFocusOut(): void {
    eventBus.event(GameEvent.NEW_HOMEDLG_VISIBLE_CHANGED, false);
  }

  /** The server's messages run over the home screen as long as no other one is open. */
  private addMarquee(): void {
    const Marquee = findView<{ instance?: View; new (): View }>('ChatView');
    if (Marquee) this.addChild(Marquee.instance ?? new Marquee());
  }

  /** Others wait until the player sees the home screen again. */
  protected override visibleChanged(): void {
    super.visibleChanged();
    this.event(GameEvent.VISIBLE_CHANGED);
    this.applyBattle();
  }

  override destroy(destroyChildren = true): void {
    // A second call ends here. The helpers go before super.destroy, while the parts they were
    // built on still exist, and _menuCtrl is set to null so that a late applyBattle does nothing.
    if (this.destroyed) return;
    timers.clearAll(this);
    for (const part of [this.quickItems, this.cloneSkill, this.chat]) part?.destroy();
    this.offers?.destroy();
    this._menuCtrl?.clear();
    this._menuCtrl = null;
    // Compared first, so that destroying an old dialog doesn't wipe out the reference to a newer
    // one.
    if (gameGlobal.homeInstance === this) gameGlobal.homeInstance = null;
    super.destroy(destroyChildren);
  }

  /** Keeps the connection alive and the server clock true. */
  private ping(): void {
    gameGlobal.manager.player.reqPintServerTime().catch(() => {});
    this.chat?.expire();
  }
}

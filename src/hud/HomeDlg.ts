import { Data } from '#data';
import { type Box, type ImageBase, type Label, NodeEvent, timers, type UIComponent } from '#engine';
import { BaseDialog } from '../base/BaseDialog';
import { UILayerManager } from '../base/UILayerManager';
import { acceptClick } from '../base/View';
import { openScreen } from '../core/link/openScreen';
import { GameEvent } from '../shell/eventBus';
import { gameGlobal } from '../shell/gameGlobal';
import { formatBigNumber } from '../shell/text/numberTexts';

const pingMs = 5000;
/** Width of the full experience bar. */
const expBarWidth = 380;

/** The screen behind each button of the menus, and the button's red point. */
const screens: Record<string, [screen: string, badge?: number]> = {
  btnEquip: ['MainRoleTwoDlg', 0],
  btnBag: ['BagDlg', 59],
  btnJingLian: ['EquipDlg', 6],
  btnPartner: ['PartnerDetailsDlg', 93],
  btnRing: ['RingDlg', 121],
  btnHierarchy: ['HierarchyDlg', 66],
  btnGuild: ['GuildListDlg', 77],
  btnWelfare: ['WelfareDlg', 91],
  btnStore: ['StoreDlg'],
  btnRank: ['RankDlg'],
  btnMail: ['MailDlg'],
  btnDailyTask: ['DailyTaskDlg', 75],
  btnBossList: ['PersonalBossDlg', 70],
  btnArena: ['ArenaDlg', 138],
};

/** The player's figures and the ways into all features, over the battle. */
export class HomeDlg extends BaseDialog {
  declare imgIcon: ImageBase;
  declare lblNickname: Label;
  declare lblLevel: Label;
  declare lblCombat: Label;
  declare lblGold: Label;
  declare lblYuanbao: Label;
  declare lblDiamond: Label;
  declare pbrExp: ImageBase;
  declare lblExp: Label;
  /** Tips of gains and changes rise here, below other screens. */
  declare pickUpContainer: Box;

  constructor() {
    super();
    this.autoHideBackground = false;
    this.isShowLoading = false;
    this.soundOpenOn = false;
    this._modelEvents = [
      GameEvent.COMBAT_CHANGED,
      GameEvent.HERO_PROP_CHANGED,
      GameEvent.USER_PROP_CHANGED,
      GameEvent.USER_LEVEL_UP,
      GameEvent.LOGIN_INFO_CHANGED,
    ];
  }

  protected override onCreate(): void {
    gameGlobal.homeInstance = this;
    UILayerManager.until = this;
    this.mouseThrough = true;
    for (const [name, [screen, badge]] of Object.entries(screens)) {
      const button = (this as unknown as Record<string, UIComponent | undefined>)[name];
      const openKey = this.getSkin()?.uiOpen?.[name] ?? '';
      button?.on(NodeEvent.CLICK, this, () => {
        const { mOpen } = gameGlobal.manager;
        if (acceptClick(button) && mOpen._checkModuleOpenByTargetKey(openKey, true)) openScreen(screen);
      });
      if (button && badge !== undefined) gameGlobal.manager.badge.on(button, badge);
    }
    this.onLoginInfoChanged();
    this.onUserPropChanged();
    timers.loop(pingMs, this, this.ping);
  }

  onLoginInfoChanged(): void {
    const { me } = gameGlobal.manager.player;
    this.lblNickname.text = me.nickName.replace(/[a-z]\d+./, ''); // without the mark of the server
    if (me.avatarUrl) this.imgIcon.skin = me.avatarUrl;
  }

  onUserPropChanged(): void {
    const { me } = gameGlobal.manager.player;
    this.lblLevel.text = `${me.level}级`;
    this.onCombatChanged();
    this.lblGold.text = formatBigNumber(me.gold);
    this.lblYuanbao.text = formatBigNumber(me.mi);
    this.lblDiamond.text = formatBigNumber(me.diamond);
    this.updateExp();
  }

  onCombatChanged(): void {
    this.lblCombat.text = formatBigNumber(gameGlobal.manager.player.me.major.combat);
  }

  onHeroPropChanged(): void {
    this.onCombatChanged();
  }

  onUserLevelUp(): void {
    this.onUserPropChanged();
  }

  /** Others wait until the player sees the home screen again. */
  protected override visibleChanged(): void {
    super.visibleChanged();
    this.event(GameEvent.VISIBLE_CHANGED);
  }

  override destroy(destroyChildren = true): void {
    timers.clearAll(this);
    if (gameGlobal.homeInstance === this) gameGlobal.homeInstance = null;
    super.destroy(destroyChildren);
  }

  /** Keeps the connection alive and the server clock true. */
  private ping(): void {
    gameGlobal.manager.player.reqPintServerTime().catch(() => {});
  }

  private async updateExp(): Promise<void> {
    const { player } = gameGlobal.manager;
    const { exp, level } = player.me;
    const [row] = await Data.getLvlAsync([level]).catch(() => []);
    if (this.destroyed || !row?.reqExp) return;
    const ratio = Math.min(exp / row.reqExp, 1);
    this.pbrExp.width = expBarWidth * ratio;
    this.lblExp.text = `${exp}/${row.reqExp} (${Math.floor(ratio * 100)}%)`;
  }
}

/*
 * Lets the player choose sex, head and name, and asks the server for the role. `sex` decides which
 * figure, skeleton and buttons are drawn, and goes into the requests for a random name and for the
 * role. Answers may come after the dialog has gone, so the methods look at `destroyed` after
 * waiting and before they touch the view.
 */
import {
  BlurFilter,
  type Box,
  Ease,
  type ImageBase,
  NodeEvent,
  SkeletonTemplate,
  type TextInput,
  Tween,
  timers,
} from '#engine';
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { SpineView } from '../../base/component/SpineView';
import { confirmed } from '../../base/DialogResult';
import { netService } from '../../net/netService';
import { GameEvent } from '../../shell/eventBus';
import { platformConfig } from '../../shell/platform/platformConfig';
import { platformSdk } from '../../shell/platform/platformSdk';
import { ui } from '../../shell/ui';
import { LoginAgreement } from './LoginAgreement';
import { loginContext } from './LoginContext';
import { LoginRoleFigureDlg } from './LoginRoleFigureDlg';
import {
  createRole,
  figureCount,
  figureUrl,
  randomFigure,
  refusalTexts,
  requestRandomName,
  Sex,
  skeletonUrls,
} from './roleCreation';

const keepAliveMs = 5000;
const slideMs = 80;
const reviewServerId = 9999;
const nameCharacters = '一-龥_a-zA-Z0-9';

/** Sex, head figure and name of a new role. It closes with result 2 once the role exists, and in no other way. */
export class CreateRoleDlg extends BaseDialog {
  override _modelEvents = [GameEvent.NET_RECONNECTED];

  /**
   * These names are the `var` names of the layout. `declare` creates no field at run time; an
   * ordinary field could reset to undefined what the base constructor has set.
   */
  declare spAvatar: SpineView;
  declare imgMale: ImageBase;
  declare imgFemale: ImageBase;
  declare btnMale: Button;
  declare btnFemale: Button;
  declare imgHead: ImageBase;
  declare btnDice: Button;
  declare btnChangeHead: Button;
  declare txtInputName: TextInput;
  declare boxTimer: Box;
  declare btnCreate: Button;
  declare imgAge: ImageBase;
  declare btnAgreement: Button;

  private sex: Sex = Sex.MALE;
  /**
   * One figure for each sex, so that changing the sex and back keeps what was chosen.
   */
  private readonly figures = { [Sex.MALE]: randomFigure(), [Sex.FEMALE]: randomFigure() };

  constructor() {
    // The field initialisers run right after this call, so `sex` is already MALE when the preload
    // below reads it.
    super();
    // The figure is what the screen is about: it comes with it, not after it.
    this.addPreLoad(SkeletonTemplate.load(skeletonUrls[this.sex]).catch(() => {}));
  }

  protected override onCreate(): void {
    const { player, servers } = loginContext;
    const serverId = servers.selectedServer?.serverId ?? 0;
    // Limits typing to Chinese characters, letters, digits and the underscore; cn_t gets no such
    // limit here.
    if (platformConfig.lang !== 'cn_t') this.txtInputName.restrict = nameCharacters;
    this.imgMale.visible = this.imgFemale.visible = serverId !== reviewServerId;
    this.boxTimer.visible = false;
    this.drawSex();
    this.onBtnDiceClick();
    platformSdk.onLogin({ openId: player.openId, srvId: serverId }).catch(() => {}); // only a report
    timers.loop(keepAliveMs, this, this.keepAlive);
    SkeletonTemplate.load(skeletonUrls[Sex.FEMALE]).catch(() => {}); // shown with the first change of sex
  }

  /** The role may be there by now: the answer was lost, or another device has made it. */
  onNetReconnected(_lastScene: unknown, user: pb.EnterGameAck['user']): void {
    // Without a nickname there is no role yet, and the dialog stays open.
    if (user?.nickName) this.close(confirmed);
  }

  onBtnMaleClick(): void {
    this.changeSex(Sex.MALE);
  }

  onBtnFemaleClick(): void {
    this.changeSex(Sex.FEMALE);
  }

  async onBtnChangeHeadClick(): Promise<void> {
    const dialog = await ui.show(LoginRoleFigureDlg, {
      closeOnClick: true,
      params: [this.sex === Sex.MALE, figureCount, this.figures[this.sex]],
    });
    const { result, data } = await dialog.wait();
    // Only a confirmed choice carries a figure; after any other result the old one stays.
    if (result !== confirmed || this.destroyed) return;
    this.figures[this.sex] = data as number;
    this.drawFigure();
  }

  async onBtnDiceClick(): Promise<void> {
    // Kept for comparison after the wait: if the field held "A" at the click and holds "AB" when
    // the answer comes, "AB" stays.
    const typed = this.txtInputName.text;
    // A failed request becomes null and ends quietly, whereas an empty name gets as far as the
    // message.
    const name = await requestRandomName(this.sex).catch(() => null);
    // What the player has typed meanwhile is dearer than a name from the server.
    if (name === null || this.destroyed || this.txtInputName.text !== typed) return;
    if (name) this.txtInputName.text = name;
    else ui.toast('无效昵称');
  }

  async onBtnCreateClick(): Promise<void> {
    // Keeps a second click from asking for the role again while the first request is under way.
    this.btnCreate.disabled = true;
    const refusal = await createRole({
      name: this.txtInputName.text,
      sex: this.sex,
      figure: this.figures[this.sex],
    });
    if (this.destroyed) return;
    this.btnCreate.disabled = false;
    // null means success. A refusal without a text leaves the dialog open and says nothing.
    if (refusal === null) this.close(confirmed);
    else if (refusalTexts[refusal]) ui.toast(refusalTexts[refusal]);
  }

  onBtnAgreementClick(): void {
    ui.show(LoginAgreement, { closeOnClick: true, popupNoMask: false });
  }

  onImgAgeClick(): void {
    ui.show(LoginAgreement, { closeOnClick: true, popupNoMask: false, params: [true] });
  }

  override destroy(destroyChildren = true): void {
    // The loop from onCreate would otherwise go on pinging for a dialog that is gone.
    timers.clearAll(this);
    super.destroy(destroyChildren);
    // Both skeletons were requested, one in the constructor and one in onCreate, so both are
    // released, after the view that shows them.
    for (const path of Object.values(skeletonUrls)) SkeletonTemplate.release(path);
  }

  /** The old figure leaves to one side, the new one comes from the other. */
  private async changeSex(sex: Sex): Promise<void> {
    if (sex === this.sex) return;
    // With a width of 640, a change to MALE gives 640: the old figure goes to 320, the new one
    // starts at -320 and ends at 0. For FEMALE the signs are reversed.
    const away = (sex === Sex.MALE ? 1 : -1) * this.width;
    this.sex = sex;
    // No further change can be clicked during the slide; the finally block gives input back even
    // if a step fails.
    this.mouseEnabled = false;
    const blur = new BlurFilter({ strength: 5 });
    this.spAvatar.filters = [blur];
    try {
      await this.slideAvatar(away / 2, 0);
      // The figure has faded to alpha 0 by now, so the jump to the other side is not seen.
      this.spAvatar.centerX = -away / 2;
      await this.drawSex();
      await this.slideAvatar(0, 1);
    } finally {
      if (!this.destroyed) {
        this.spAvatar.filters = null;
        this.mouseEnabled = true;
      }
      // Outside the check, because the filter was made here and has to go even when the dialog is
      // already destroyed.
      blur.destroy();
    }
  }

  private slideAvatar(centerX: number, alpha: number): Promise<void> {
    // Resolving at once lets changeSex run on to its finally block.
    if (this.destroyed) return Promise.resolve();
    return new Promise((complete) => {
      Tween.to(this.spAvatar, { centerX, alpha }, slideMs, { ease: Ease.linear, complete });
    });
  }

  /**
   * Buttons and head change immediately; only the avatar is waited for.
   */
  private async drawSex(): Promise<void> {
    if (this.destroyed) return;
    this.btnMale.selected = this.sex === Sex.MALE;
    this.btnFemale.selected = this.sex === Sex.FEMALE;
    this.drawFigure();
    await this.showAvatar(skeletonUrls[this.sex]);
  }

  /** Ends when the figure stands; a role can be made without its picture, too. */
  private showAvatar(path: string): Promise<void> {
    // The listeners come before the source, in case loading ends at once. Whichever event is first
    // settles the promise, and a later one changes nothing.
    return new Promise((resolve) => {
      this.spAvatar.once(NodeEvent.LOADED, this, () => resolve());
      this.spAvatar.once(NodeEvent.ERROR, this, () => resolve());
      this.spAvatar.source = path;
    });
  }

  private drawFigure(): void {
    this.imgHead.skin = figureUrl(this.sex, this.figures[this.sex]);
  }

  /** The game server closes connections on which nothing comes. */
  private keepAlive(): void {
    // A ping that is skipped or fails needs no retry, as the next is due five seconds later.
    if (!netService.ws.isConnected) return;
    netService.sendAndWait(new pb.PingReq()).catch(() => {});
  }
}

/*
 * Shows the partner's head inside a ring that empties with his health, and a lock while there is
 * no partner to be had. Events from the two dispatchers listed in the constructor lead here:
 * draw() starts afresh from the player's data, drawHp() changes the ring alone, and
 * onMyPartnerDead() darkens the head or counts down. showAlive() ends both looks of death, and
 * draw() and countDown() call it first, so an old sweep is gone before a new one is made.
 */
import { gameConf, openTypeKey } from '#data';
import { type Box, DisplayNode, type ImageBase, type Label } from '#engine';
import { pb } from '#pb';
import { CellView } from '../../base/component/CellView';
import { SweepMaskLayer } from '../../base/component/SweepMaskLayer';
import { SkinPath } from '../../base/SkinPath';
import type { BattleActor } from '../../battle/actor/BattleActor';
import { netService } from '../../net/netService';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';

/** The arc around the head runs from 0 to this many degrees. */
const fullArc = 150;
const partnerBadge = 94;

/** The player's partner: its health, and when it comes back. */
export class PartnerHeadCellView extends CellView {
  declare boxHead: Box;
  declare imgHead: ImageBase;
  declare imgHp: ImageBase;
  declare imgLock: ImageBase;
  declare boxMask: Box;
  declare lblTick: Label;

  private readonly arc = new DisplayNode();
  private sweep: SweepMaskLayer | null = null;

  constructor() {
    super();
    this._modelEvents = [
      { dispatcher: eventBus, events: [GameEvent.MODULE_OPEN_ANI_PLAYOVER, GameEvent.NET_RECONNECTED] },
      {
        dispatcher: battleEvents,
        events: [
          BattleEvent.ON_MYPARTNER_DEAD,
          BattleEvent.ADD_SCENE_MY_PARTNER,
          BattleEvent.BATTLE_BEGIN,
          BattleEvent.UPDATE_PARTNER_HP,
        ],
      },
    ];
  }

  protected override onCreate(): void {
    // The ring picture is seen only where the arc covers it, so drawHp() redraws the mask and
    // leaves the picture alone.
    this.imgHp.mask = this.arc;
    const disc = new DisplayNode();
    const radius = this.boxHead.width / 2;
    disc.graphics.circle(radius, radius, radius, '#ffffff');
    this.boxHead.mask = disc;
    this.draw();
  }

  onAddSceneMyPartner(): void {
    this.draw();
  }
  onBattleBegin(): void {
    this.draw();
  }

  /** The partner comes with its module. */
  async onModuleOpenAniPlayOver(moduleId: number): Promise<void> {
    if (moduleId !== openTypeKey.petEnter) return;
    this.visible = true;
    await this.load();
  }

  /** An answer that had raised him may have gone with the connection. */
  onNetReconnected(): void {
    this.draw();
  }

  private async load(): Promise<void> {
    // A failed request becomes null and leaves the known partner and the drawing as they are.
    const answer = await netService.sendAndWait(new pb.PartnerLoadReq()).catch(() => null); // it comes with the next entry
    if (!answer) return;
    gameGlobal.manager.player.me.partner.updateData(answer.partner);
    eventBus.event(GameEvent.BADGE_UPDATE, partnerBadge);
    // The view may have gone while the answer was on its way; the data and the badge are brought
    // up to date even so.
    if (!this.destroyed) this.draw();
  }

  private draw(): void {
    const { mOpen, player } = gameGlobal.manager;
    const { isActive, config } = player.me.partner;
    const hasPartner = isActive && mOpen._checkModuleOpenByTargetKey('petEnter');
    this.showAlive();
    this.imgLock.visible = !hasPartner;
    // Only full or empty is known here; the true share follows with onUpdatePartnerHp().
    this.drawHp(hasPartner ? 1 : 0);
    if (hasPartner && config) this.imgHead.skin = SkinPath.getPartnerIconSmallSkin(config.displayId);
  }

  onUpdatePartnerHp({ hp, maxHp }: BattleActor): void {
    this.drawHp(maxHp > 0 ? hp / maxHp : 0);
  }

  private drawHp(share: number): void {
    // The arc loses its beginning: a share of 0.4 gives 150 * 0.6 = 90, so the pie runs from 90 to
    // 150. Shares outside 0 to 1 are clamped, and at 0 nothing is drawn after the clearing.
    const start = fullArc * (1 - Math.max(0, Math.min(share, 1)));
    this.arc.graphics.clear();
    if (start < fullArc) this.arc.graphics.pie(36, 37, 43, start, fullArc, '#ff0000');
  }

  // ---------------------------------------------------------------- death

  onMyPartnerDead(): void {
    if (gameGlobal.curBattle?.sceneCfg?.partnerIsRevive === 1)
      this.countDown(Number(gameConf.partnerAutoReliveCD));
    else this.boxMask.visible = true;
  }

  /**
   * The percent falls from 1 to 0 over the given time and the label follows it, rounded up: of 10
   * seconds, 0.35 reads 4s.
   */
  private countDown(seconds: number): void {
    const { imgHead, lblTick } = this;
    this.showAlive();
    this.sweep = new SweepMaskLayer(true);
    const { sweep } = this;
    sweep.update = () => {
      lblTick.text = `${Math.ceil(seconds * sweep.percent)}s`;
    };
    sweep.bindTarget(
      imgHead,
      imgHead.width / 2,
      imgHead.height / 2,
      Math.min(imgHead.width, imgHead.height) / 2,
    );
    sweep.percent = 1;
    lblTick.visible = true;
    sweep.tweenValue(0, 1000 * seconds, () => this.showAlive());
  }

  private showAlive(): void {
    this.boxMask.visible = this.lblTick.visible = false;
    this.sweep?.dispose();
    this.sweep = null;
  }

  override destroy(destroyChildren = true): void {
    this.sweep?.dispose();
    super.destroy(destroyChildren);
  }
}

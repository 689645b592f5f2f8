/*
 * Shows a stone with the boss's name and a countdown, the picture among the actors and both labels
 * in the layer of names. The constructor puts the pieces on the map, `updateData` fills in name
 * and time, and `updatePos` places them. The stone removes itself when the countdown ends.
 */
import { Label } from '#engine';
import type { pb } from '#pb';
import { ImageView } from '../../base/component/ImageView';
import { SecondTicker } from '../../base/component/SecondTicker';
import { SceneMap } from '../../scene/map/SceneMap';
import { SceneLayer } from '../../scene/types';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';

const look = { color: '#FF0000', stroke: 2, strokeColor: '#000000' };

/** Marks where a boss has died, and tells when it comes back. */
export class BossTombstone {
  private readonly img = Object.assign(new ImageView('fight.d/battle/hp_mubei.png'), {
    pivotX: 74,
    pivotY: 140,
  });
  private readonly lblName = Object.assign(new Label(), look, { pivotX: 30 });
  private readonly lblCountDown = Object.assign(new Label(), look, { pivotX: 80 });
  private countdown: SecondTicker | null = null;

  constructor() {
    const map = SceneMap.shared;
    map?.getLayer(SceneLayer.ACTORS)?.addChild(this.img);
    for (const label of [this.lblName, this.lblCountDown]) map?.getLayer(SceneLayer.NAMES)?.addChild(label);
  }

  updateData({ monsterName, recoverAt }: pb.FSBossInfo): void {
    this.lblName.text = `<${monsterName}>`;
    // The old ticker goes first, or its end would remove the stone although a new time has been
    // set.
    this.countdown?.dispose();
    this.countdown = null;
    // `recoverAt` is in seconds and the server's time in milliseconds. A boss that is already due
    // gets no countdown.
    if (recoverAt * MS_PER_SECOND < serverTime()) {
      this.dispose();
      return;
    }
    this.countdown = SecondTicker.get(recoverAt)
      .bind(this.lblCountDown, '复活时间 HH:MM:ss')
      .onEnd(() => this.dispose())
      .start();
  }

  updatePos(x: number, y: number): void {
    this.img.x = x;
    this.img.y = y;
    this.lblName.x = x - 25;
    this.lblName.y = y + 60;
    this.lblCountDown.x = x - 17;
    this.lblCountDown.y = this.lblName.y + 24;
  }

  dispose(): void {
    this.countdown?.dispose();
    this.countdown = null;
    for (const piece of [this.img, this.lblName, this.lblCountDown]) piece.destroy();
  }
}

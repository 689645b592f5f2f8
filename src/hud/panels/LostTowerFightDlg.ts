/*
 * Shows the floor, the time left and a banner that slides in when the fight begins. The base class
 * reports the boss through onFightHpTarget, which here also brings up the boss tips; his death or
 * the end of the time hides them again.
 */
import { gameConf } from '#data';
import { type Box, type ImageBase, type Label, stage, Tween } from '#engine';
import type { BattleActor } from '../../battle/actor/BattleActor';
import type { LostTowerProgressView } from '../../modes/lostTower/LostTowerProgressView';
import { BattleEvent } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatTick } from '../../shell/time/formatTick';
import { BossFightDlg } from './BossFightDlg';

/** Room for the number of the floor. */
const floorWidth = 50;
const halfBanner = 230;

/** The floor of the lost tower, the time that is left, and a banner before the boss. */
export class LostTowerFightDlg extends BossFightDlg {
  declare lblFloor: Label;
  declare lblTicker: Label;
  declare boxBossTips: Box;
  declare imgBoss: ImageBase;
  declare viewProgress: LostTowerProgressView;

  constructor() {
    super(BattleEvent.BATTLE_STARTAI, BattleEvent.BOSS_DEAD, BattleEvent.UPDATE_WAR_TIME);
  }

  protected override onCreate(): void {
    // Has to come before super.onCreate, which may already report a boss and so show the tips.
    this.boxBossTips.visible = false;
    super.onCreate();
    const { lblFloor, imgBoss, viewProgress } = this;
    viewProgress.boxTips.visible = false;
    lblFloor.text = String(gameGlobal.manager.lostTower.curFloor);
    // Shrinks a wide number evenly: a text 80 wide gets a scale of 50 / 80 = 0.625.
    if (lblFloor.textWidth > floorWidth) lblFloor.scaleX = lblFloor.scaleY = floorWidth / lblFloor.textWidth;
    imgBoss.x = stage.width;
    imgBoss.visible = false;
    this.onUpdateWarTime(Number(gameConf.fightSeconds));
    // The AI may already run when the panel opens, so the banner is then started from here.
    if (gameGlobal.curBattle?.isStartAi) this.onStartAi();
  }

  onStartAi(): void {
    const { imgBoss } = this;
    // Undoes what an earlier run left behind: a transparent, hidden banner in the middle of the
    // stage.
    Object.assign(imgBoss, { alpha: 1, visible: true, x: stage.width });
    const leave = (): void => {
      Tween.to(imgBoss, { alpha: 0 }, 200, {
        delayMs: 1700,
        complete: () => {
          imgBoss.visible = false;
        },
      });
    };
    // Slides in from the right edge; on a stage 640 wide it stops at x = 90. Only then does leave
    // begin its wait and fade.
    Tween.to(imgBoss, { x: stage.width / 2 - halfBanner }, 500, { replace: true, complete: leave });
  }

  override onFightHpTarget(boss: BattleActor): void {
    super.onFightHpTarget(boss);
    this.boxBossTips.visible = true;
  }
  onBossDead(): void {
    this.boxBossTips.visible = false;
  }

  onUpdateWarTime(seconds: number): void {
    this.lblTicker.text = formatTick(Math.max(0, seconds), 'MM:ss');
    if (seconds <= 0) this.boxBossTips.visible = false;
  }
}

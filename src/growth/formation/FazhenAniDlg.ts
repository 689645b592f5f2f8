import { Data } from '#data';
import { type Box, Ease, type Label, reportError, Tween, timers } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import { gameGlobal } from '../../shell/gameGlobal';
import { effectColor, formationClip } from './formationLook';

const appearAfterMs = 180;
const fadeMs = 200;
const moveMs = 400;
const settleMs = 100;
/** Frame on which the burst rests. */
const lastBurstFrame = 2;

/** A formation has been activated. */
export class FazhenAniDlg extends BaseDialog {
  declare aniBurst: AniView;
  declare boxFormation: Box;
  declare aniFormation: AniView;
  declare boxText: Box;
  declare lblDesc: Label;

  constructor(private readonly type: number) {
    super();
  }

  protected override onCreate(): void {
    const resource = gameGlobal.manager.fazhen.getFazhenResourceId(this.type);
    this.aniFormation.skin = formationClip(resource);
    this.boxFormation.alpha = this.boxText.alpha = 0;
    this.burst().catch(reportError);
    this.describe().catch(reportError);
    timers.once(appearAfterMs, this, this.appear);
  }

  protected onBoxTapClick(): void {
    this.close();
  }

  private async burst(): Promise<void> {
    await playOnce(this.aniBurst);
    if (!this.destroyed) this.aniBurst.gotoAndStop(lastBurstFrame);
  }

  private async describe(): Promise<void> {
    const id = gameGlobal.manager.fazhen.getFazhenStrenTableId(this.type, 1);
    const row = await Data.getPartnerMatrixLvlAsync(id);
    if (this.destroyed || !row?.des) return;
    this.lblDesc.text = row.des;
    this.lblDesc.color = effectColor;
  }

  private appear(): void {
    const { boxFormation, boxText } = this;
    for (const part of [boxFormation, boxText]) Tween.to(part, { alpha: 1 }, fadeMs);
    Tween.to(boxFormation, { y: boxFormation.y + 60 }, moveMs);
    const { y } = boxText;
    Tween.to(boxText, { y: y - 70 }, moveMs, {
      ease: Ease.cubicInOut,
      complete: () => Tween.to(boxText, { y: y - 60 }, settleMs),
    });
  }
}

/*
 * Shows one medal as a row that unfolds to the souls it takes. A row can be given another medal,
 * so setData folds it before drawing the new state. The manager holds which souls are awake and
 * which medals are collected; the row reads both afresh whenever it draws. After a successful
 * collection it redraws its state and details.
 */
import type { Data } from '#data';
import type { Label, UIComponent } from '#engine';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { List } from '../../base/component/List';
import { gameGlobal } from '../../shell/gameGlobal';
import { FoldingRow } from '../shared/FoldingRow';
import type { DemonSoulView } from './DemonSoulView';

/**
 * One line of souls: an icon of 96 and the gap of 8 that the layout sets between lines.
 */
const rowHeight = 104;
const margin = 16;
const buttonRow = 96;

/** A medal; at a tap it shows the souls that it takes. */
export class DemonCollectCellView extends FoldingRow {
  declare boxFold: UIComponent;
  declare aniTitle: AniView;
  declare lblState: Label;
  declare lstSouls: List;
  declare btnCollect: Button;

  private medal!: Data.DemonMedal;

  setData(medal: Data.DemonMedal): void {
    this.medal = medal;
    this.fold();
    this.aniTitle.skin = gameGlobal.manager.medal.getMedalSkin(medal.medalId, 0);
    this.showState();
  }

  protected showDetails(): number {
    const { lstSouls, medal } = this;
    const isCollected = gameGlobal.manager.demonLock.checkCollectIsActive(medal.id);
    lstSouls.data = [...medal.demonIds];
    lstSouls.height = Math.ceil(medal.demonIds.length / lstSouls.repeatX) * rowHeight;
    this.btnCollect.visible = !isCollected;
    this.btnCollect.y = lstSouls.y + lstSouls.height;
    // The base needs the unfolded height. Seven souls at five a line fill two lines, 208 high;
    // from y 8 the button lands at 216, giving 312 with the button or 232 once collected.
    return this.btnCollect.y + (isCollected ? margin : buttonRow);
  }

  protected onLstSoulsRender(cell: DemonSoulView, index: number): void {
    const id = this.lstSouls.getItem(index) as number;
    cell.setData(id, gameGlobal.manager.demonLock.getDemonStarData(id) !== null);
  }

  protected async onBtnCollectClick(): Promise<void> {
    const { medal } = this;
    if (!(await gameGlobal.manager.demonLock.reqDemonCollect(medal)) || this.destroyed) return;
    // The row may show another medal by the time the answer comes; that one was drawn by its own
    // setData.
    if (this.medal !== medal) return;
    this.showState();
    this.updateDetails();
  }

  private showState(): void {
    const { demonLock } = gameGlobal.manager;
    const { demonIds, id } = this.medal;
    const active = demonIds.filter((soul) => demonLock.getDemonStarData(soul)).length;
    const isCollected = demonLock.checkCollectIsActive(id);
    this.lblState.text = isCollected ? '已收集' : `${active}/${demonIds.length}`;
    this.boxFold.badge = demonLock.checkCollectIsBadge(id);
  }
}

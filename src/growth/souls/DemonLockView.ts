/*
 * Shows the current NPC's souls with the details of the chosen one, and activates it or raises its
 * star. Opening the tab loads souls and star rows, sorts the list and selects a soul. A tap on a
 * cell comes back as an event and runs the same select. A successful star-up is announced by the
 * manager, which starts the load again, so order, properties and cost are redrawn from new data.
 */
import { Data } from '#data';
import { type HtmlText, type Label, reportError } from '#engine';
import type { Button } from '../../base/component/Button';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import type { CommonCombatView } from '../../items/widgets/CommonCombatView';
import type { PropLines } from '../../items/widgets/PropLines';
import { qualityTextColors, TEXT_COLOR_WHITE } from '../../shell/constants/colors';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { colorSpan, escapeHtml } from '../../shell/text/html';
import { ui } from '../../shell/ui';
import type { GrowPanel } from '../shared/GrowPanel';
import { DemonCollectDlg } from './DemonCollectDlg';

/** Under which the power of the souls is counted. */
const powerKey = 1049;
/**
 * Equal to the medal badge in DemonLockManager, which sends its updates.
 */
const medalBadge = 179;
const colors = { scene: '#FF8d00', monster: '#EA0c0c' } as const;

/** Activates souls and raises their stars. */
export class DemonLockView extends View {
  override _modelEvents = [GameEvent.DEMON_SELECT_CHANGED, GameEvent.DEMON_STAR_UP];

  declare viewCombat: CommonCombatView;
  declare btnCollect: Button;
  declare lstSouls: List;
  declare lblName: Label;
  declare viewProps: PropLines;
  declare htmlSource: HtmlText;
  declare lblCostName: Label;
  declare viewGrow: GrowPanel;

  /**
   * The choice is kept by id, as a soul's place changes with each sort; 0 means none yet.
   */
  private selectedId = 0;
  private readonly latestLoad = new LatestOnly(this);
  /**
   * Separate from latestLoad, so that choosing a soul does not overtake a load that is under way.
   */
  private readonly latestSource = new LatestOnly(this);

  awaken(): void {
    this.load().catch(ui.reportFailure);
  }

  /** The other tabs choose souls as well. */
  onDemonSelectChanged(itemId: number): void {
    if (this.displayed && this.visible) this.select(itemId);
  }
  onDemonStarUp(): void {
    this.load().catch(ui.reportFailure);
  }

  protected override onCreate(): void {
    this.viewCombat.followModule(powerKey);
    this.btnCollect.badgeStyle = { diffX: 10, diffY: -8 };
    gameGlobal.manager.badge.on(this.btnCollect, medalBadge);
    // The badge of a cell depends on what the player owns, so a changed bag redraws the cells.
    // Their order waits for the next load.
    keepFresh(this, () => this.lstSouls.refresh(), GameEvent.ITEM_CHANGED);
  }

  protected onBtnCollectClick(): void {
    void ui.popup(DemonCollectDlg);
  }

  private async load(): Promise<void> {
    const { demonLock } = gameGlobal.manager;
    await this.latestLoad.of(demonLock.reqDemonLoad());
    // The screen may have been closed while the load ran.
    if (this.destroyed) return;
    // Payable and active gives 0, payable but asleep 1, active but not payable 2, neither 3. Being
    // payable weighs more, so whatever can be done now stands on top.
    const rank = (soul: Data.DemonAtlas): number =>
      2 * Number(!demonLock.isStarCostFull(soul)) + Number(!demonLock.getDemonStarData(soul.itemId));
    const souls = demonLock
      .getDemonLockListByNpcId()
      .sort((one, other) => rank(one) - rank(other) || one.itemId - other.itemId);
    const placeBefore = this.lstSouls.selectedIndex;
    this.lstSouls.data = souls;
    // Without an earlier choice the first soul is taken. An empty list gives 0, which matches no
    // soul and leaves the details alone.
    this.select(this.selectedId || (souls[0]?.itemId ?? 0));
    const place = this.lstSouls.selectedIndex;
    if (place !== placeBefore) this.lstSouls.scrollTo(Math.max(0, place)); // it may have gone out of sight
  }

  private select(itemId: number): void {
    const souls = this.lstSouls.data as Data.DemonAtlas[];
    const index = souls.findIndex((soul) => soul.itemId === itemId);
    this.selectedId = itemId;
    // Set before the refresh, as the cells draw their mark from it while they are refreshed.
    this.lstSouls.selectedIndex = index;
    this.lstSouls.refresh();
    if (souls[index]) this.showDetails(souls[index]);
  }

  private showDetails(soul: Data.DemonAtlas): void {
    const { demonLock } = gameGlobal.manager;
    const star = demonLock.getDemonStar(soul.itemId);
    const isActive = demonLock.getDemonStarData(soul.itemId) !== null;
    // Undefined at the top star or without star rows; the panel then gets null and offers nothing
    // to pay.
    const cost = demonLock.getNextCost(soul);
    showName(this.lblName, soul.itemId);
    this.viewProps.show(
      demonLock.getStarConfig(soul.itemId, star)?.property,
      demonLock.getStarConfig(soul.itemId, star + 1)?.property,
    );
    showName(this.lblCostName, cost?.key ?? 0);
    if (cost) {
      this.viewGrow.show({
        label: isActive ? '升星' : '激活',
        costs: [cost],
        take: () => demonLock.reqDemonStarUp(soul),
        lack: () => queueMessage('物品不足'),
      });
    } else this.viewGrow.show(null);
    // Not awaited: the rest of the details need not wait for the monster's row, and a failure is
    // only reported.
    this.showSource(soul).catch(reportError);
  }

  private async showSource({ mapDrop, monsterDrop }: Data.DemonAtlas): Promise<void> {
    // Emptied first, so the last soul's source does not stand beside the new one while the row is
    // fetched.
    this.htmlSource.innerHTML = '';
    const monster = await this.latestSource.of(Data.getMonsterAsync(monsterDrop));
    // Undefined means that a later choice has overtaken this one; a monster without a row is null
    // and goes on with a blank name.
    if (monster === undefined) return;
    const scene = colorSpan(escapeHtml(Data.getScene(mapDrop)?.mapName ?? ''), colors.scene);
    const name = colorSpan(escapeHtml(monster?.name ?? ''), colors.monster);
    this.htmlSource.innerHTML = `来源地图:${scene}&nbsp;&nbsp;怪物:${name}`;
  }
}

function showName(label: Label, itemId: number): void {
  const item = Data.getItem(itemId);
  label.text = item?.name ?? '';
  // An unknown item is drawn with color 1, and a color outside the table falls back to white.
  label.color = qualityTextColors[item?.color ?? 1] ?? TEXT_COLOR_WHITE;
}

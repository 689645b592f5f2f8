import { Data } from '#data';
import type { Label } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { CheckBox } from '../../base/component/CheckBox';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import type { WgtAvatarView } from '../../items/figure/WgtAvatarView';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import type { CostRow } from '../shared/CostRow';
import { checkOneEnough } from './FashionManager';
import type { FashionType } from './FashionType';

const cellWidth = 124;
const mostWidth = 652;

type Costs = readonly Data.ItemInfo[];

/** What the pages of both kinds share: a row of fashions, the figure in the chosen one, and its next step. */
export abstract class FashionPage extends View {
  override _modelEvents = [GameEvent.ITEM_CHANGED];

  declare lstFashions: List;
  declare viewAvatar: WgtAvatarView;
  declare viewCosts: CostRow;
  declare lblOr: Label;
  declare btnWear: Button;
  declare btnGrow: Button;
  declare checkHeadBar: CheckBox;
  declare aniGrown: AniView;

  protected abstract readonly type: FashionType;
  protected abstract readonly wearTexts: { wear: string; worn: string };
  /** Of the chosen fashion, the one that the button raises. */
  protected abstract get part(): number;
  protected abstract showFashion(row: Data.Fashion): void;
  protected abstract listFashions(): Promise<Data.Fashion[]>;

  private readonly latestCosts = new LatestOnly(this);
  private costs: [Costs, Costs] = [[], []];

  protected get selected(): Data.Fashion | undefined {
    return this.lstFashions.getItem(this.lstFashions.selectedIndex) as Data.Fashion | undefined;
  }

  /** What was short may have been bought meanwhile. */
  onItemChanged(): void {
    const [first, second] = this.costs;
    this.btnGrow.badge = first.length + second.length > 0 && checkOneEnough(first, second);
  }

  protected override onCreate(): void {
    this.lblOr.visible = false;
    keepFresh(this, () => this.load());
  }

  protected onLstFashionsSelect(): void {
    const { selected } = this;
    this.lstFashions.refresh();
    if (!selected) return;
    this.drawWearButton();
    this.showFashion(selected);
  }

  protected async onBtnWearClick(): Promise<void> {
    const { selected } = this;
    if (selected) await this.wear(selected);
  }

  protected async onBtnGrowClick(): Promise<void> {
    const { selected, part } = this;
    const { fashion } = gameGlobal.manager;
    if (!selected) return;
    if (!this.btnGrow.badge) {
      queueMessage('强化材料不足');
      return;
    }
    if (!(await fashion.reqFashionLvlUp(selected.id, part)) || this.destroyed) return;
    const isNew = fashion.getLevel(selected.id, part) === 1;
    void playOnce(this.aniGrown, `ani.d/effect/${isNew ? 'jhcg' : 'qhcg'}.json`);
    this.lstFashions.refresh();
    if (this.selected === selected) this.showGrowth(selected);
    await this.afterGrowth(selected);
  }

  protected async onCheckHeadBarChange(): Promise<void> {
    const { fashion } = gameGlobal.manager;
    const { checkHeadBar, type } = this;
    if (checkHeadBar.selected === fashion.getDetail(type).isShow) return;
    await fashion.reqFashionSetShow(type, checkHeadBar.selected);
    // The server may have refused.
    if (!this.destroyed) checkHeadBar.selected = fashion.getDetail(type).isShow;
  }

  protected showGrowth(row: Data.Fashion): void {
    this.showFashion(row);
  }

  protected async afterGrowth(_row: Data.Fashion): Promise<void> {}

  protected async wear({ id, type }: Data.Fashion): Promise<void> {
    const { fashion } = gameGlobal.manager;
    if (fashion.getFashionLevel(id, type) === 0) {
      queueMessage('请先激活该时装');
      return;
    }
    if (!(await fashion.reqFashionChange(id)) || this.destroyed) return;
    this.lstFashions.refresh();
    this.drawWearButton();
  }

  /** What the next level of the chosen part costs; nothing at the top. */
  protected async showStep(): Promise<void> {
    const { selected, part, btnGrow } = this;
    if (!selected) return;
    const { fashion } = gameGlobal.manager;
    const level = fashion.getLevel(selected.id, part);
    btnGrow.label = level > 0 ? '强化' : '激活';
    btnGrow.disabled = true;
    this.showCosts([], []);
    if (level >= fashion.getMaxLevel(selected.id, part)) {
      // A price that is still on its way belongs to another choice.
      this.latestCosts.cancel();
      return;
    }
    const costs = await this.latestCosts.of(findCosts(selected.id, part, level));
    if (!costs) return;
    this.showCosts(...costs);
    btnGrow.disabled = false;
  }

  private showCosts(first: Costs, second: Costs): void {
    this.costs = [first, second];
    this.viewCosts.pitch = 120;
    this.viewCosts.show([...first.slice(0, 1), ...second.slice(0, 1)]);
    this.lblOr.visible = second.length > 0;
    this.onItemChanged();
  }

  private drawWearButton(): void {
    const { wear, worn } = this.wearTexts;
    const isWorn = gameGlobal.manager.fashion.getDetail(this.type).wearId === this.selected?.id;
    this.btnWear.label = isWorn ? worn : wear;
    this.btnWear.disabled = isWorn;
  }

  private async load(): Promise<void> {
    const { fashion } = gameGlobal.manager;
    await fashion.prepareData();
    const rows = await this.listFashions();
    if (this.destroyed) return;
    const { lstFashions, selected } = this;
    const count = rows.length;
    lstFashions.width = Math.min(mostWidth, cellWidth * count + lstFashions.spaceX * (count - 1));
    lstFashions.selectedIndex = -1; // the chosen one is drawn anew, too
    lstFashions.data = rows;
    this.checkHeadBar.selected = fashion.getDetail(this.type).isShow;
    lstFashions.selectedIndex = Math.max(
      0,
      rows.findIndex(({ id }) => id === selected?.id),
    );
  }
}

/** Two lists, of which one has to be paid; undefined where nothing is for sale. */
async function findCosts(id: number, part: number, level: number): Promise<[Costs, Costs] | undefined> {
  const { fashion } = gameGlobal.manager;
  if (level === 0) {
    const row = Data.getFashionPart(fashion.getActiveTableId(id, part));
    return row ? [row.activationItemId1, row.activationItemId2] : undefined;
  }
  const row = await Data.getFashionStrengthenAsync(fashion.getStrenthTableId(id, part, level));
  return row ? [row.strengthenItemId1, row.strengthenItemId2] : undefined;
}

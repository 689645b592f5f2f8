import { Data } from '#data';
import { CostTipItem, GainTipItem } from '../../base/tips/TipItem';
import { qualityColors } from '../../shell/constants/colors';
import type { LabelStyle, TipStyle } from '../../shell/messages';
import { colorSpan } from '../../shell/text/html';
import { LayerId } from '../../shell/UILayer';
import { ui } from '../../shell/ui';
import { type TipMotion, type TipPlace, TipStack } from './TipStack';

/** The same looks as other messages have; tips lie in a place of their own. */
export type DropTipOptions = Pick<TipStyle, 'labelStyle' | 'backgroundImageStyle'> & TipPlace;

/** Records of goods name the item in either way. */
export type ItemAmount = { count: number | bigint } & ({ idx: number } | { index: number });

const plainLabel: LabelStyle = { fontSize: 20, color: '#f0d197', stroke: 2, strokeColor: '#000000' };
const costLabel: LabelStyle = { fontSize: 18, color: '#ffffff', stroke: 3, strokeColor: '#000000' };

/** Over the free map: beside the left menu, above the skills and the task. */
const gainMotion: TipMotion = {
  x: () => 80,
  left: () => 80,
  width: 320,
  bottom: 500,
  step: 30,
  alpha: 0.6,
  appearMs: 70,
  rise: 40,
  riseMs: 500,
  holdMs: 1500,
};
const costMotion: TipMotion = { ...gainMotion, bottom: 530, riseMs: 100 };

/** Says for a moment what the player gains and pays. */
export class DropTipManager {
  private readonly stack = new TipStack();

  showItemTips(item: ItemAmount, options: DropTipOptions = {}, color = ''): void {
    const name = coloredName(item, color);
    if (name) this.showTips(`获得：${name}x${item.count}`, { container: toastLayer(), ...options });
  }

  showTips(html: string, { labelStyle, backgroundImageStyle, ...place }: DropTipOptions = {}): void {
    const line = GainTipItem.create({ ...plainLabel, ...labelStyle }, backgroundImageStyle, html);
    this.stack.show(line, place, gainMotion);
  }

  /** Battles that cost by the minute tell it this way. */
  showSceneCostTips(item: ItemAmount, _kind?: number, options: DropTipOptions = {}, color = ''): void {
    const name = coloredName(item, color);
    if (name) this.showCostTips(`消耗${name}${item.count}`, _kind, { container: toastLayer(), ...options });
  }

  showCostTips(html: string, _kind?: number, options: DropTipOptions = {}): void {
    const { labelStyle, backgroundImageStyle = {}, ...place } = options;
    const line = CostTipItem.create({ ...costLabel, ...labelStyle }, backgroundImageStyle, html);
    this.stack.show(line, place, costMotion);
  }
}

function toastLayer() {
  return ui.manager.getLayer(LayerId.toast);
}

/** Empty for an unknown item. */
function coloredName(item: ItemAmount, color: string): string {
  const row = Data.getItem('idx' in item ? item.idx : item.index);
  return row ? colorSpan(row.name, color || qualityColors[row.color]?.color) : '';
}

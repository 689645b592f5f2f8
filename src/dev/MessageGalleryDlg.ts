/*
 * Shows toasts, message boxes and region messages as rows of one list and plays the real message
 * when a row is tapped. Three builders turn the style and message tables into samples while the
 * dialog is constructed, and `onCreate` hands that array to the list. Rendering and tapping then
 * find their sample by the same index, so the array must keep its order while the dialog lives.
 */
import type { ListCell } from '#engine';
import { BaseDialog } from '../base/BaseDialog';
import type { List } from '../base/component/List';
import { itemRewardHtml } from '../base/itemRewardHtml';
import type { MessageStyle } from '../base/UIFacade';
import { displayMessage, getMessageText, MsgStyle, TipLabel, type TipStyle } from '../shell/messages';
import { colorSpan, escapeHtml } from '../shell/text/html';
import { ui } from '../shell/ui';

interface Sample {
  text: string;
  /** How the row looks; the message itself may come in another way. */
  style: TipStyle;
  show(): void;
}

/** A message of the table for each region that shows in its own way. */
const regionMessages = { 10: 3, 11: 5, 12: 9, 13: 4, 14: 11, 15: 12, 16: 6, 17: 10 };
/**
 * Escaped, so that the tags in the name show as text and do not act as markup.
 */
const player = escapeHtml('<b>霜刃</b>');
const longText =
  '您的背包空间不足，无法领取本次活动的全部奖励，请先前往熔炼界面清理多余的装备与材料，再回到活动界面重新领取。';

/** All looks of toasts and message boxes; a tap on a row shows the message itself. */
export class MessageGalleryDlg extends BaseDialog {
  declare lstSamples: List;
  private readonly samples: Sample[] = [...tips(), ...boxes(), ...regions()];

  protected override onCreate(): void {
    this.lstSamples.array = this.samples;
  }

  onLstSamplesRender(cell: ListCell, index: number): void {
    const { text, style } = this.samples[index]!;
    // A cell can be rendered again for another row, so its old label goes first. The loop runs
    // over a copy because destroying a child may change `children`.
    for (const before of [...cell.children]) before.destroy();
    const tip = TipLabel.create(style.labelStyle ?? {}, style.backgroundImageStyle, text);
    cell.addChild(Object.assign(tip, { pivotX: 0, pivotY: 0, x: -10, y: 8 }));
  }

  onLstSamplesCellClick(_event: unknown, index: number): void {
    this.samples[index]!.show();
  }
}

/** The tables are there when the dialog opens. */
function reward(): string {
  return `${colorSpan(player, '#ffb900')}获得${itemRewardHtml({ idx: 16, count: 500 })}`;
}

function tips(): Sample[] {
  // Having `labelStyle` makes an entry a toast style; `boxes` looks for `buttons` in the same way.
  // An entry with neither gets no row.
  const named = Object.entries(MsgStyle).filter(([, style]) => 'labelStyle' in style) as [string, TipStyle][];
  const short = named.map(([name, style]) => {
    const text = `${name} ${reward()}`;
    return { text, style, show: () => ui.toast(text, style) };
  });
  const style = MsgStyle.errorTips;
  // The row carries a short word, while the tap shows the long text.
  return [...short, { text: '长文', style, show: () => ui.toast(longText, style) }];
}

function boxes(): Sample[] {
  const named = Object.entries(MsgStyle).filter(([, style]) => 'buttons' in style) as [
    string,
    MessageStyle,
  ][];
  return named.map(([name, style]) => ({
    text: `${name} 提示框`,
    style: {},
    show: () => void ui.msgBox(`${reward()}<br/>${longText}`, style, name),
  }));
}

function regions(): Sample[] {
  // The key is the region and the value the message id: `10: 3` gives a row for region 10 with the
  // text of message 3.
  return Object.entries(regionMessages).map(([region, id]) => ({
    text: `区域 ${region} ${getMessageText(id, [player])}`,
    style: {},
    show: () => displayMessage(id, [player]),
  }));
}

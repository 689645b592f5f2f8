/*
 * Lays out tips as a head, a stack of sections, a description and up to two buttons, and derives
 * its own height from them. Sections are kept in the order they were added, both in an array and
 * as children of the content panel. Changes to the content end in arrange: at once for the head
 * and the function button, deferred for sections and the description.
 */
import { Data } from '#data';
import { type HtmlText, type Label, NodeEvent, type Panel, runtimeClasses } from '#engine';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import { qualityTextColors, TEXT_COLOR_WHITE } from '../../shell/constants/colors';
import { escapeHtml } from '../../shell/text/html';
import { formatBigNumber } from '../../shell/text/numberTexts';
import type { EquipItemView } from '../slots/EquipItemView';
import type { EquipPropsView } from './EquipPropsView';

export interface TipsHead {
  itemId: number;
  name: string;
  quality: number;
  /** What kind of thing it is: "头盔", "完美". */
  kind: string;
  /** Words in place of a score that nobody knows. */
  score: number | string;
  level?: string;
  levelColor?: string;
}

const sectionGap = 16;
const bottomGap = 24;
const buttonRow = 88;
/** What is longer scrolls. */
const maxHeight = 1000;
const buttonWidth = { alone: 208, beside: 152 } as const;

/** Tips of a piece that has properties: its head, a section for each kind of them, a description and buttons. */
export class TipsBlock extends View {
  declare viewItem: EquipItemView;
  declare imgQuality: ImageView;
  declare lblName: Label;
  declare lblKind: Label;
  declare lblLevel: Label;
  declare lblScore: Label;
  declare boxWorn: View;
  declare panContent: Panel;
  declare hlblDesc: HtmlText;
  declare btnSource: Button;
  declare btnFunc: Button;

  private readonly sections: View[] = [];
  private itemId = 0;
  private action: (() => unknown) | null = null;

  showHead({
    itemId,
    name,
    quality,
    kind,
    score,
    level = '',
    levelColor = TEXT_COLOR_WHITE,
  }: TipsHead): void {
    const color = qualityTextColors[quality] ?? TEXT_COLOR_WHITE;
    this.itemId = itemId;
    this.imgQuality.skin = SkinPath.getEquipQualitySkin(quality);
    Object.assign(this.lblName, { text: name, color });
    Object.assign(this.lblKind, { text: kind, color });
    Object.assign(this.lblLevel, { text: level, color: levelColor });
    this.lblScore.text = `评分 ${typeof score === 'number' ? formatBigNumber(score) : score}`;
    // An id without an item counts as having no sources, which hides the button.
    this.btnSource.visible = (Data.getItem(itemId)?.getSource.length ?? 0) > 0;
    this.arrange();
  }

  /** Below those that are there. */
  addSection(): EquipPropsView {
    // The class is taken from the runtime registry, since the import above is of the type only. It
    // has to be registered before the first section is added.
    return this.add(new (runtimeClasses.get('EquipPropsView')!)() as EquipPropsView);
  }

  add<Section extends View>(section: Section): Section {
    // Sections often change height after they were added, for instance when loaded values are
    // filled in, and those below must then move.
    section.on(NodeEvent.RESIZE, this, () => this.callLater(this.arrange));
    this.sections.push(section);
    this.callLater(this.arrange);
    return this.panContent.addChild(section);
  }

  clearSections(): void {
    // splice empties the array before the first section is destroyed, so arrange can't come upon a
    // destroyed one.
    for (const section of this.sections.splice(0)) section.destroy();
  }

  set desc(text: string) {
    // Escaping comes first; the other way round the inserted break tags would be escaped too and
    // show as text.
    this.hlblDesc.innerHTML = escapeHtml(text).replaceAll('\n', '<br>');
    this.callLater(this.arrange);
  }

  /** Without a caption there is no button. */
  setButton(caption: string, action: (() => unknown) | null): void {
    this.action = action;
    this.btnFunc.label = caption;
    this.btnFunc.visible = caption !== '';
    this.arrange();
  }

  override destroy(destroyChildren?: boolean): void {
    // Lets go of the callback and what it holds; a click that still arrives does nothing.
    this.action = null;
    super.destroy(destroyChildren);
  }

  protected override createChildren(): void {
    super.createChildren();
    this.viewItem.isView = true;
    this.viewItem.viewIcon.showItemInfo = false;
  }

  protected onBtnFuncClick(): void {
    this.action?.();
  }

  protected onBtnSourceClick(): void {
    void openScreen('GetResourceDlg', 'popup', { params: [this.itemId] });
  }

  private arrange(): void {
    // Deferred calls can come due after the block was destroyed.
    if (this.destroyed) return;
    const { panContent, hlblDesc, btnSource, btnFunc } = this;
    let bottom = 0;
    for (const section of this.sections) {
      section.y = bottom;
      // Sections of 100 and 50 stand at 0 and 116 and leave bottom at 182. The gap after the last
      // one sets off the description.
      bottom += section.height + sectionGap;
    }
    hlblDesc.y = bottom;
    if (hlblDesc.innerHTML) bottom += hlblDesc.contentHeight;
    const buttons = [btnSource, btnFunc].filter(({ visible }) => visible);
    const foot = buttons.length ? buttonRow + bottomGap : bottomGap;
    // The panel gets what the head and foot leave of the greatest height. If it starts at 150 and
    // there are buttons, the foot is 112 and the panel ends at 738 at most, so the whole block
    // stays within 1000.
    panContent.height = Math.min(bottom, maxHeight - panContent.y - foot);
    const width = buttons.length > 1 ? buttonWidth.beside : buttonWidth.alone;
    buttons.forEach((button, index) => {
      // Centres the row. In a block 400 wide, two buttons of 152 start at 44 and 204, and a single
      // one of 208 at 96.
      const left = (this.width - buttons.length * width - (buttons.length - 1) * 8) / 2;
      Object.assign(button, {
        width,
        x: left + index * (width + 8),
        y: panContent.y + panContent.height + 12,
      });
    });
    this.height = panContent.y + panContent.height + foot;
  }
}

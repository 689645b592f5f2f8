import type { Data } from '#data';
import { type Callback, type Label, NodeEvent, reportError, runCallback } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import type { BaseIcon } from '../../items/icons/BaseIcon';
import { gameGlobal } from '../../shell/gameGlobal';

const parts = [1, 2, 3, 4, 5, 6, 7, 8] as const;
/** Of the frame around the chosen part. */
const frameMargin = 11;

/** The parts of a fashion, of which one is chosen. */
export class FashionPartsView extends View {
  declare imgSelect: ImageView;

  /** Hears of every choice, also when it stays the same. */
  selectHandler: Callback | null = null;

  private selectedPart = 1;
  private readonly latest = new LatestOnly(this);

  get selectedIndex(): number {
    return this.selectedPart;
  }
  set selectedIndex(part: number) {
    if (!parts.includes(part as 1)) return;
    this.selectedPart = part;
    const { x, y } = this.iconOf(part);
    this.imgSelect.x = x - frameMargin;
    this.imgSelect.y = y - frameMargin;
    runCallback(this.selectHandler, part);
  }

  updateData({ id, partIcon }: Data.Fashion): void {
    for (const part of parts) {
      const icon = this.iconOf(part);
      const itemId = partIcon[part - 1] ?? 0;
      icon.showItem(itemId);
      icon.visible = this.labelOf(part).visible = itemId > 0;
    }
    this.selectedIndex = 1;
    this.updateLevel(id).catch(reportError);
  }

  async updateLevel(fashionId: number): Promise<void> {
    const { fashion } = gameGlobal.manager;
    const canStrengthen = await this.latest.of(fashion.checkCanStrengthById(fashionId));
    if (!canStrengthen) return;
    for (const part of parts) {
      const level = fashion.getLevel(fashionId, part);
      const icon = this.iconOf(part);
      // Not the icon itself: its red point is seen.
      for (const picture of [icon.imgQulity, icon.imgIcon, icon.aniIcon, icon.aniEffect])
        picture.gray = level <= 0;
      icon.isShowQualityEffect = level > 0;
      icon.badge = fashion.checkCanActive(fashionId, part, level) || canStrengthen[part]!;
      this.labelOf(part).text = `+${level}`;
    }
    const next = parts.find((part) => this.iconOf(part).visible && this.iconOf(part).badge);
    this.selectedIndex = next ?? this.selectedPart;
  }

  protected override onCreate(): void {
    for (const part of parts) {
      const icon = this.iconOf(part);
      icon.showItemInfo = false;
      icon.on(NodeEvent.CLICK, this, () => {
        this.selectedIndex = part;
      });
    }
  }

  override destroy(destroyChildren?: boolean): void {
    this.selectHandler = null;
    super.destroy(destroyChildren);
  }

  private iconOf(part: number): BaseIcon {
    return this.getPart(`icon${part}`);
  }
  private labelOf(part: number): Label {
    return this.getPart(`lbl${part}`);
  }
}

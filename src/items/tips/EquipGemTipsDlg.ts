/*
 * Fills a tips block for one gem: the head, its base properties and, for a GemItem, the power its
 * slot adds and a button chosen by the mode. onCreate lays out the known parts at once, while the
 * slot's row is loaded aside and appended as a further section when it arrives. Both buttons hand
 * their request to closeAfter, which decides whether the dialog goes away.
 */
import { Data } from '#data';
import { BaseDialog } from '../../base/BaseDialog';
import { View } from '../../base/View';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { GemItem } from '../../core/player/collections/GemItem';
import { equipGradeNames } from '../../shell/constants/equipment';
import { EquipPropsSection, GemTipsMode } from '../../shell/constants/itemKinds';
import { gameGlobal } from '../../shell/gameGlobal';
import { inlayGem, lockGem } from './gemRequests';
import type { TipsBlock } from './TipsBlock';

/** A gem that the player owns, or one as such, with what can be done with it. */
export class EquipGemTipsDlg extends BaseDialog {
  declare viewTips: TipsBlock;

  constructor(
    private readonly mode: number = GemTipsMode.ITEM,
    private readonly gem: GemItem | Data.Item | null = null,
    /** Where it would be inlaid. */
    private readonly slotId = 0,
  ) {
    super();
  }

  protected override onCreate(): void {
    const { gem, viewTips: tips } = this;
    if (!gem) return;
    const isOwned = gem instanceof GemItem;
    const item = isOwned ? gem.itemConfig : gem;
    tips.showHead({
      itemId: item.idx,
      name: item.name,
      quality: item.color,
      kind: equipGradeNames[item.color] ?? '',
      score: isOwned ? gem.combat : '???',
    });
    tips.viewItem.viewIcon.data = gem;
    const properties = Data.getGemStone(item.idx)?.property ?? {};
    tips.addSection().setData(properties, EquipPropsSection.BASE, true);
    // What follows reads pos, lock and id, which are taken from a GemItem only, so a plain
    // Data.Item stops here without a button.
    if (!isOwned) return;
    if (gem.pos > 0) void this.showSlotPower(item.idx, gem.pos);
    if (this.mode === GemTipsMode.INLAY) {
      tips.setButton('镶嵌', () => this.closeAfter(inlayGem(gem.id, this.slotId)));
      View.registerGuideImpl?.(GuideTargetId.EQUIP_GEM_INLAY, tips.btnFunc);
    } else if (this.mode === GemTipsMode.NORMAL && gem.pos === 0) {
      tips.setButton(gem.lock ? '解锁' : '锁定', () => this.closeAfter(lockGem(gem.id, !gem.lock)));
    }
  }

  /** What the level of its slot adds. */
  private async showSlotPower(itemId: number, slotId: number): Promise<void> {
    // A slot level of 0 counts as 1. Item 5 at slot level 3 asks for row 10,000 * 5 + 3 = 50003; a
    // failed load turns into null and adds no section.
    const level = gameGlobal.manager.gem.getSlotLv(slotId) || 1;
    const row = await Data.getGemStoneLvAsync(10_000 * itemId + level).catch(() => null);
    if (row && !this.destroyed)
      this.viewTips.addSection().setData(row.property, EquipPropsSection.POWER, true);
  }

  private async closeAfter(request: Promise<boolean>): Promise<void> {
    // A false answer leaves the dialog open. It may also have been destroyed while the request was
    // pending, hence the second check after the await.
    if ((await request) && !this.destroyed) this.close();
  }
}

/*
 * Shows one piece with its own properties, those of its set, and a button to replace it. The
 * `isWorn` flag decides what that button does and which test lights its badge. From a worn place
 * it leads to the bag; otherwise it asks the manager to wear this very piece.
 */
import { openTypeKey } from '#data';
import { BaseDialog } from '../../base/BaseDialog';
import { View } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import type { DiagramItem } from '../../core/player/collections/DiagramItem';
import type { TipsBlock } from '../../items/tips/TipsBlock';
import { TEXT_COLOR_WHITE } from '../../shell/constants/colors';
import { EquipPropsSection } from '../../shell/constants/itemKinds';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';

const buttonGuide = 180004;
const tooLow = '#eb2200';

/** A piece with what it gives alone and with its set. */
export class DiagramTipsDlg extends BaseDialog {
  declare viewTips: TipsBlock;

  constructor(
    private readonly piece: DiagramItem | null = null,
    /** Opened from the place where it is worn. */
    private readonly isWorn = false,
  ) {
    super();
  }

  protected override onCreate(): void {
    const { piece, viewTips: tips } = this;
    // Created without a piece, the dialog stays unfilled and its button gets no handler.
    if (!piece) return;
    const { diagram, player } = gameGlobal.manager;
    const { grade, itemConfig, owner, quality, type } = piece;
    tips.showHead({
      itemId: itemConfig.idx,
      name: itemConfig.name,
      quality,
      kind: '',
      score: grade,
      level: `等级: ${itemConfig.level}`,
      levelColor: player.me.level >= itemConfig.level ? TEXT_COLOR_WHITE : tooLow,
    });
    tips.imgQuality.skin = quality > 1 ? `animal/img_grade${quality}.d.png` : '';
    tips.viewItem.viewIcon.data = piece;
    tips.boxWorn.visible = owner > 0;
    tips.addSection().setData(piece.config.properties, EquipPropsSection.BASE);
    const set = diagram.getSuitDataByGrade(quality);
    if (set) tips.addSection().setData(set.properties, EquipPropsSection.SUITACTIVE);
    tips.desc = itemConfig.note;
    tips.setButton('替换', () => this.replace(piece.id));
    // For a worn place: a piece of the wearable grade is owned for this part and not yet worn.
    // Otherwise: this piece itself has that grade and its part wears another or none.
    tips.btnFunc.badge = this.isWorn ? diagram.checkPartHaveNew(type) : diagram.checkItemIsNew(quality, type);
    View.registerGuideImpl?.(buttonGuide, tips.btnFunc);
  }

  /**
   * The feature must be open before either path is taken. When no answer comes back the dialog
   * stays, so that the player can try again.
   */
  private async replace(id: number): Promise<void> {
    const { diagram, mOpen } = gameGlobal.manager;
    if (!mOpen.checkModuleOpenByID(openTypeKey.bagua)) queueMessage('功能尚未开放');
    else if (this.isWorn) {
      this.close();
      void openScreen('DiagramBagDlg', 'popup');
    } else if ((await diagram.reqGossipChange(id)) && !this.destroyed) this.close();
  }
}

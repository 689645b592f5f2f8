/*
 * Lists the unworn runes of one type and opens the tips of the one that is clicked. It does not
 * wear anything itself: the tips dialog sends the request and then ZODIACS_SWITCH_CLOSE, which
 * closes this list. Until then a change of the runes rebuilds it.
 */
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { openScreen } from '../../core/link/openScreen';
import type { ZodiacItem } from '../../core/player/collections/ZodiacItem';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { ZodiacItmeView } from './ZodiacItmeView';

/** The runes of the bag for one animal, the best first. */
export class ZodiacsSwitchDlg extends BaseDialog {
  override _modelEvents = [GameEvent.ZODIACS_CHANGED, GameEvent.ZODIACS_SWITCH_CLOSE];

  declare lstZodiacs: List;

  constructor(private readonly type = 1) {
    super();
  }

  onZodiacsChanged(): void {
    this.refresh();
  }
  onZodiacsSwitchClose(): void {
    this.close();
  }

  protected override onCreate(): void {
    // Hands the guide a function rather than a cell, so the cell is looked up when the guide asks
    // for it.
    gameGlobal.manager.guide.registCompFun(GuideTargetId.ZODIACS_SWTICH_LIST, this, (index) =>
      this.lstZodiacs.getCell(index),
    );
    this.refresh();
  }

  protected onLstZodiacsRender(cell: { viewRune: ZodiacItmeView }, index: number): void {
    const { itemId, isPromotion } = this.lstZodiacs.getItem(index) as ZodiacItem;
    cell.viewRune.setData(itemId);
    cell.viewRune.badge = isPromotion;
  }

  protected onLstZodiacsCellClick(_event: unknown, index: number): void {
    const rune = this.lstZodiacs.getItem(index) as ZodiacItem | undefined;
    if (rune) void openScreen('ZodiacsEquipTipsDlg', 'popup', { params: [rune] });
  }

  private refresh(): void {
    // An owner of 0 means the bag, so worn runes drop out. The sort works on the new array from
    // filter and leaves the player's own order alone: grades 3, 7, 5 are listed as 7, 5, 3.
    this.lstZodiacs.data = gameGlobal.manager.player.me.zodiacs
      .filter(({ owner, zodiacType }) => !owner && zodiacType === this.type)
      .sort((one, other) => other.grade - one.grade);
  }
}

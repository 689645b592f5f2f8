import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import { keepFresh } from '../../base/keepFresh';
import { eventBus, GameEvent } from '../../shell/eventBus';
import type { CostRow } from '../shared/CostRow';

/** Raises a skill of the partner or the slot that holds it, by one step or as far as the costs reach. */
export abstract class PartnerSkillStepDlg extends BaseDialog {
  declare viewCosts: CostRow;
  declare btnOneKey: Button;
  declare lblTop: Label;

  protected abstract draw(): void;
  protected abstract levelUp(oneKey: boolean): Promise<void>;

  protected override onCreate(): void {
    keepFresh(this, () => this.draw(), GameEvent.ITEM_CHANGED);
  }

  protected onBtnOneKeyClick(): Promise<void> {
    return this.levelUp(true);
  }

  override destroy(destroyChildren?: boolean): void {
    if (!this.destroyed) eventBus.event(GameEvent.PARTNER_SKILL_CHANGE);
    super.destroy(destroyChildren);
  }
}

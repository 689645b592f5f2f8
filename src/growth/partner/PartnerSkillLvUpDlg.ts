/*
 * Shows a skill at its present and its next level and raises it, one level at a time or with
 * `oneKey`. `draw` takes the skill id from the slot in the player's data and derives everything
 * else from it. `levelUp` tests the costs, waits for the request and draws again; the base class
 * calls `draw` when items change and `levelUp(true)` for the one-key button.
 */
import { Data } from '#data';
import type { Box, HtmlText, Label } from '#engine';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { checkCostsEnough } from '../../shell/costs';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { skillText } from '../shared/skillText';
import { PartnerSkillStepDlg } from './PartnerSkillStepDlg';
import { raisePartnerSkill } from './partnerSteps';

/**
 * At most this many costs of the next level are drawn; `levelUp` still tests the whole list.
 */
const shownCosts = 2;

/** A skill of the partner before and after its next level. */
export class PartnerSkillLvUpDlg extends PartnerSkillStepDlg {
  declare imgIcon: ImageView;
  declare lblName: Label;
  declare lblLevel: Label;
  declare htmlNow: HtmlText;
  declare boxNext: Box;
  declare lblNextLevel: Label;
  declare htmlNext: HtmlText;
  declare btnLvUp: Button;

  constructor(
    private skillLevelId: number,
    private readonly slot: number,
  ) {
    super();
  }

  protected override onCreate(): void {
    // Set before the base class registers the drawing that fills this row.
    this.viewCosts.pitch = 159;
    super.onCreate();
  }

  protected onBtnLvUpClick(): Promise<void> {
    return this.levelUp(false);
  }

  private get next(): Data.SkillLv | null {
    return Data.getSkillLv(this.skillLevelId + 1);
  }

  protected draw(): void {
    // A raise gives the slot another skill id, so it is read again on each draw. An empty or zero
    // entry keeps the id known so far.
    this.skillLevelId = gameGlobal.manager.player.me.partner.skillSlot[this.slot] || this.skillLevelId;
    const { next } = this;
    const row = Data.getSkillLv(this.skillLevelId);
    if (!row) return;
    this.imgIcon.skin = SkinPath.getSkillSkin(Math.abs(row.displayID));
    this.lblName.text = row.name;
    this.lblLevel.text = `${row.skillLv}级`;
    this.htmlNow.innerHTML = skillText(row);
    this.lblTop.visible = !next;
    this.boxNext.visible = this.btnLvUp.visible = this.btnOneKey.visible = next !== null;
    const costs = next?.item.slice(0, shownCosts) ?? [];
    this.viewCosts.show(costs);
    if (!next) return;
    this.lblNextLevel.text = `${next.skillLv}级`;
    this.htmlNext.innerHTML = skillText(next);
    this.btnLvUp.badge = this.btnOneKey.badge = checkCostsEnough(costs);
    this.btnLvUp.gray = !checkCostsEnough(next.item);
  }

  protected async levelUp(oneKey: boolean): Promise<void> {
    const { next, slot } = this;
    if (!next || !checkCostsEnough(next.item, { tip: true, openStore: true })) return;
    if (!(await raisePartnerSkill({ slot, oneKey, isUpSlot: false }))) return;
    ui.toast(oneKey ? '一键升级成功' : '升级成功');
    // The dialog may have been closed while the request was running.
    if (!this.destroyed) this.draw();
  }
}

/*
 * Draws one skill of the list in `RoleSkillView` and opens its details on a tap. `updateData`
 * keeps the record it was given, because the tap handler needs it later.
 */
import { Data } from '#data';
import type { Label, UIComponent } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { RoleSkillDataDlg } from './RoleSkillDataDlg';
import { ringBonus, type SkillRecord, SkillState } from './skillStates';

const colors = { open: '#00ff00', closed: '#ff0000', learnt: '#ffffff' } as const;

export class SkillCellView extends CellView {
  declare imgIcon: ImageView;
  declare imgName: ImageView;
  declare lblText: Label;
  declare lblLevel: Label;
  declare lblRing: Label;
  declare imgMask: ImageView;
  declare imgLock: UIComponent;

  private record: SkillRecord | null = null;

  override updateData(record: SkillRecord): void {
    this.record = record;
    const { id, skillID, lv, needLv, state, badge } = record;
    const config = Data.getSkill(skillID);
    this.imgName.skin = SkinPath.getSkillName(config?.artWord ?? '');
    // The sign of `displayID` plays no part in the path; a missing row counts as 0.
    this.imgIcon.skin = SkinPath.getSkillSkin(Math.abs(Data.getSkillLv(id)?.displayID ?? 0));
    this.lblText.text = config?.skillText ?? '';
    const isLearnt = lv > 0;
    // Only the level counts for the colour: a skill that is still LOCKED for lack of materials is
    // green too. With a `needLv` of 20, a role at 19 sees red and one at 20 green.
    const hasLevel = state === SkillState.LEARNABLE || gameGlobal.manager.player.me.level >= needLv;
    this.lblLevel.text = isLearnt ? `等级:${lv}` : `${needLv}级解锁`;
    this.lblLevel.color = isLearnt ? colors.learnt : hasLevel ? colors.open : colors.closed;
    const bonus = isLearnt ? ringBonus() : 0;
    this.lblRing.text = bonus ? `+${bonus}` : '';
    // Has to follow the level's text, whose width it uses: at x 116 and 60 wide, the bonus stands
    // at 184.
    this.lblRing.x = this.lblLevel.x + this.lblLevel.textWidth + 8;
    this.imgMask.visible = this.imgLock.visible = !isLearnt;
    this.badge = badge;
  }

  protected onBtnOpenClick(): void {
    // The dialog gets a copy, so it shares no record with the list.
    if (this.record) void ui.popup(RoleSkillDataDlg, { params: [{ ...this.record }] });
  }
}

/*
 * Shows one skill in detail and lets the player learn it or raise its level. `draw` looks up the
 * player's present level, shows it with the ring's levels on top, and hands the level without them
 * to `showStep`, which offers the next step or tells what is missing. `learn` and `levelUp` send
 * the request and draw again after a successful answer. Closing the dialog makes the skill list
 * refresh.
 */
import { Data } from '#data';
import type { Box, HtmlText, Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { keepFresh } from '../../base/keepFresh';
import { wholeOrPercent } from '../../items/props/propFormats';
import { propName } from '../../items/props/propTexts';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage } from '../../shell/messages';
import { colorSpan, escapeHtml } from '../../shell/text/html';
import { MS_PER_SECOND } from '../../shell/time/units';
import { ui } from '../../shell/ui';
import type { GrowPanel } from '../shared/GrowPanel';
import type { SkillRow } from '../shared/SkillRow';
import { nextRowOf, ringBonus, rowWithRing, type SkillRecord } from './skillStates';

/** Of the skill-learning prompt among the quick uses. */
const quickUseOfSkills = 1;

/** What a skill does; here it is learnt and raised. */
export class RoleSkillDataDlg extends BaseDialog {
  override closeGuide = 4311;
  override _modelEvents = [GameEvent.ROLE_SKILL_UNLOCK];

  declare viewSkill: SkillRow;
  declare lblLevel: Label;
  declare lblCooldown: Label;
  declare lblProps: Label;
  declare boxTerms: Box;
  declare lblTerms: Label;
  declare viewGrow: GrowPanel;
  declare htmlUnmet: HtmlText;

  /**
   * Read once when the dialog is made; each draw uses this number.
   */
  private readonly bonus = ringBonus();

  constructor(private readonly record: SkillRecord) {
    super();
  }

  protected override onCreate(): void {
    keepFresh(this, () => this.draw());
  }

  onRoleSkillUnlock(skillId: number): void {
    if (skillId === this.record.skillID) this.draw();
  }

  override destroy(destroyChildren?: boolean): void {
    const { skill } = gameGlobal.manager;
    super.destroy(destroyChildren);
    // `RoleSkillView` listens for this and reads its skills anew, whether or not anything was
    // changed here.
    skill.event(skill.eventName.UPDATESKILLVIEW);
  }

  /** From what the player has now: an answer may have changed it by two ways at once. */
  private draw(): void {
    const { id, skillID } = this.record;
    const { player } = gameGlobal.manager;
    // The record may be older than the last step, so the player's own row goes first; the record's
    // `id` serves a skill that the player lacks.
    const row = Data.getSkillLv(player.me.skills.get(skillID)?.skillIndex || id);
    if (!row) return;
    const isLearnt = row.skillLv > 0;
    // With a bonus of 2, row 105 becomes 107, or 106 if 107 belongs to another skill. Only what is
    // shown changes, not the next step.
    const shown = isLearnt ? rowWithRing(row, this.bonus) : row;
    this.viewSkill.show(shown.idx);
    const ring = isLearnt && this.bonus ? `+${this.bonus}` : '';
    this.lblLevel.text = `等级:${row.skillLv}${ring}`;
    this.lblCooldown.visible = shown.cd > 0; // what works all the time has none
    this.lblCooldown.text = `冷却:${shown.cd / MS_PER_SECOND}秒`;
    this.lblProps.text = shown.property
      .map(({ key, value, type }) => `${propName(key)}:${wholeOrPercent(type, value)}`)
      .join('    ');
    this.showStep(row, isLearnt);
  }

  private showStep(row: Data.SkillLv, isLearnt: boolean): void {
    const next = nextRowOf(row);
    this.boxTerms.visible = next !== null;
    this.lblTerms.text = isLearnt ? '升级条件' : '学习条件';
    // The row of the present level holds the conditions for leaving it, while the costs come from
    // the next row.
    const unmet = next ? unmetBy(row) : '';
    // Lies over the place of the costs, which are not passed on while a condition is unmet; an
    // empty text clears it.
    this.htmlUnmet.innerHTML = unmet;
    if (!next) {
      this.viewGrow.show(null);
      return;
    }
    // The ring counts here: at level 1 without it the sum is 1 and the button reads 升级, with one
    // ring level it is 2 and reads 进阶, provided the next row has a `lvl` above 0.
    const isAdvance = next.lvl > 0 && row.skillLv + this.bonus > 1;
    const label = isLearnt ? (isAdvance ? '进阶' : '升级') : '学习';
    if (unmet) this.viewGrow.show({ label, badge: false, take: () => queueErrorMessage('条件不足') });
    else
      this.viewGrow.show({
        label,
        costs: next.item,
        take: () => (isLearnt ? this.levelUp(label) : this.learn()),
      });
  }

  private async learn(): Promise<void> {
    const { quickUse, skill } = gameGlobal.manager;
    // Without success the prompt stays open and nothing is redrawn.
    if (!(await skill.reqSkillUnLock(this.record.skillID))) return;
    quickUse.closeQuickView(quickUseOfSkills);
    ui.toast(`${this.record.name}成功学习`);
    // The player may have closed the dialog while the answer was on its way; the toast appears all
    // the same.
    if (!this.destroyed) this.draw();
  }

  private async levelUp(label: string): Promise<void> {
    const answer = await gameGlobal.manager.skill.reqSkillLvUp(this.record.skillID);
    if (!answer) return;
    ui.toast(`${this.record.name}${label}至${answer.skill?.lv}`);
    if (!this.destroyed) this.draw();
  }
}

/** What has to come before the next level, if it is missing; the number that is wanted stands out. */
function unmetBy({ lvl, skillLvNeed }: Data.SkillLv): string {
  const { player, skill } = gameGlobal.manager;
  const tell = (who: string, level: number): string =>
    `${escapeHtml(who)}等级达到${colorSpan(level, '#ff0000')}`;
  // Another skill's level is told before the role's, one condition at a time. The `!` relies on
  // rows without such a need passing this check.
  if (!skill.getSkillLevNeedOk(skillLvNeed))
    return tell(Data.getSkill(skillLvNeed!.key)?.name ?? '', skillLvNeed!.value);
  // With a `lvl` of 30, a role at 29 gets the text and one at 30 an empty string, which counts as
  // met.
  return player.me.level < lvl ? tell('主角', lvl) : '';
}

/*
 * Lists the role's skills with their combat power above. An unlocked skill, changed items and the
 * event that `RoleSkillDataDlg` raises on closing each lead to `showSkills`, which builds the
 * records anew from the player's present state.
 */
import { openTypeKey } from '#data';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { View } from '../../base/View';
import type { CommonCombatView } from '../../items/widgets/CommonCombatView';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { readSkill } from './skillStates';

const listGuide = 4301;

/** All skills of the role, those to be learnt too. */
export class RoleSkillView extends View {
  override _modelEvents = [GameEvent.ROLE_SKILL_UNLOCK];

  declare viewCombat: CommonCombatView;
  declare lstSkills: List;

  protected override onCreate(): void {
    const { guide, skill } = gameGlobal.manager;
    this.viewCombat.followModule(openTypeKey.skillEnter);
    skill.on(skill.eventName.UPDATESKILLVIEW, this, this.showSkills);
    guide.registCompFun(listGuide, this, (index) => this.lstSkills.getCell(index));
    keepFresh(this, () => this.showSkills(), GameEvent.ITEM_CHANGED);
  }

  onRoleSkillUnlock(): void {
    this.showSkills();
  }

  override destroy(destroyChildren?: boolean): void {
    const { skill } = gameGlobal.manager;
    // The skill manager outlives this view, so the listener added in `onCreate` has to go, or a
    // later event would redraw a destroyed list.
    skill.offOwner(this);
    super.destroy(destroyChildren);
  }

  private showSkills(): void {
    // An id without a row or skill gives null, which becomes an empty array, so `flatMap` leaves
    // no blank cell.
    this.lstSkills.data = gameGlobal.manager.skill.getSkillData().flatMap((id) => readSkill(id) ?? []);
  }
}

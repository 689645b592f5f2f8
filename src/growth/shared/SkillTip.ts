import { BaseDialog } from '../../base/BaseDialog';
import type { SkillRow } from './SkillRow';

const margin = 40;

/** What a skill does at its level. Features derive theirs and need no layout. */
export class SkillTip extends BaseDialog {
  declare viewSkill: SkillRow;

  constructor(
    private readonly skillLevelId: number,
    private readonly words: { name?: string; text?: string } = {},
  ) {
    super();
  }

  protected override onCreate(): void {
    this.viewSkill.show(this.skillLevelId, this.words);
    this.height = this.viewSkill.height + 2 * margin;
  }
}

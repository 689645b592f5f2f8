/*
 * Turns a partner's stored data into the values its actor fights with: distances, attributes,
 * energy and a sorted list of active skills.
 */
import { gameConf } from '#data';
import { FighterData } from '../../../core/player/FighterData';
import type { PartnerData } from '../../../core/player/PartnerData';
import type { SceneUser } from '../../../core/player/SceneUser';
import { SkillData } from '../../../core/player/SkillData';
import { propId } from '../../../shell/constants/propId';
import { followRange } from './followRange';

/** The numbers of a partner who fights beside a role. */
export class FollowerData extends FighterData {
  /** So far behind, in cells, he comes back with a jump. */
  readonly limitDistance: number;

  constructor(
    readonly owner: SceneUser,
    readonly partner: PartnerData,
  ) {
    super();
    const { limit, follow } = followRange();
    // Sight equals the limit, so a partner does not seek enemies beyond the range in which it may
    // act.
    this.limitDistance = this.seeDistance = limit;
    this.followDistance = follow;
    this.name = partner.name;
    this.attackSpeedBase = gameConf.partnerInitAttack;
    // Has to come before energy, which is read from the resulting props.
    this.updateProps(partner.prop);
    this.combat = partner.combat;
    this.energy = this.props[propId.energy] ?? 0;
    // Ids of 0 or less and passive skills are left out; the rest is sorted by falling priority, 5
    // before 0.
    this.skills.push(
      ...Object.entries(partner.skills)
        .filter(([id]) => Number(id) > 0)
        .map(([id, level]) => SkillData.create(Number(id), level))
        .filter((skill) => !skill.isPassive)
        .sort((a, b) => b.priority - a.priority),
    );
  }

  get bodyId(): number {
    return this.partner.config?.displayId ?? 0;
  }
}

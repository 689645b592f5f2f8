import { Data } from '#data';
import { Box, type Callback, runCallback } from '#engine';
import { ObjectPool } from '../../shell/ObjectPool';
import { BattleClock } from '../BattleClock';
import { EffectFactory } from '../effect/EffectFactory';
import { EffectParams } from '../effect/EffectParams';
import { flightTimeOf } from '../effect/flightTime';
import { CELL_HEIGHT, CELL_WIDTH } from '../map/cells';
import { MotionIds, motionIdOf } from './motions';
import { RoleView } from './RoleView';

interface CasterEffect {
  effect: Data.SkillEffect;
  /** Ms of the battle's clock. */
  execTime: number;
  effectIndex: number;
}

const toTheRight = 2;

/** Shows a skill in a screen: a figure that performs it, with its effects around. */
export class ActorSkillView extends Box {
  private readonly boxAvatar = RoleView.create();
  private effectTimes: CasterEffect[] = [];
  private _curSkillModel: Data.Skill | null = null;

  constructor() {
    super();
    // Its foot point lies on the origin of the box.
    this.boxAvatar.x = -CELL_WIDTH / 2;
    this.boxAvatar.y = -CELL_HEIGHT / 2;
    this.boxAvatar.dir = toTheRight;
    this.addChild(this.boxAvatar);
    BattleClock.driver?.addItem(this);
  }

  set dir(dir: number) {
    this.boxAvatar.dir = dir;
  }

  /** A role of the battle has no shield. */
  show(body: number, weapon = 0, wings = 0, _shield = 0, job = 1, _showType = 0, motion = 0): void {
    this.boxAvatar.job = job;
    this.boxAvatar.bodyId = body;
    this.boxAvatar.weaponId = weapon;
    this.boxAvatar.wingId = wings;
    this.boxAvatar.motion = motion;
  }

  /** `done` runs after the first pass of the motion, or when another skill begins before. */
  playSkill(id: number, done?: Callback): void {
    const skill = Data.getSkill(id);
    if (!skill) return;
    // First: it may end another skill, whose `done` may begin a third.
    this.boxAvatar.motionEndHandler = () => {
      this.boxAvatar.motion = MotionIds.stand;
      runCallback(done);
    };
    this.addEffect(skill);
    this.boxAvatar.motion = motionIdOf(skill.motion) || MotionIds.attack;
  }

  addEffect(skill: Data.Skill): void {
    this._curSkillModel = skill;
    this.effectTimes = (skill.casterEffect ?? []).flatMap(({ key, value }, effectIndex) => {
      const effect = Data.getSkillEffect(key);
      return effect ? [{ effect, execTime: BattleClock.tickTime + value, effectIndex }] : [];
    });
  }

  update(): void {
    this.boxAvatar.update();
    if (!this.effectTimes.length) return;
    const due = this.effectTimes.filter(({ execTime }) => execTime <= BattleClock.tickTime);
    if (!due.length) return;
    this.effectTimes = this.effectTimes.filter((each) => !due.includes(each));
    // Effects around a figure that is not there yet would only confuse.
    if (this.boxAvatar.bodyPart!.isReady) for (const each of due) this.playEffect(each);
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    BattleClock.driver?.removeItem(this);
    this.boxAvatar.onRemoveFromScene();
    this.boxAvatar.removeSelf();
    super.destroy(destroyChildren);
  }

  private playEffect({ effect, effectIndex }: CasterEffect): void {
    const { boxAvatar, _curSkillModel } = this;
    const { idx, attackDistance } = _curSkillModel!;
    const params = EffectParams.create();
    params.setData(boxAvatar, boxAvatar, attackDistance * CELL_WIDTH, effectIndex, boxAvatar.dir);
    EffectFactory.playEffect(effect, params, 1, flightTimeOf(effect, attackDistance), idx, false, this);
    ObjectPool.put(params);
  }
}

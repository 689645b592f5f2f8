import { timers } from '#engine';
import { deviceStorage } from '../../shell/deviceStorage';
import { eventBus, GameEvent } from '../../shell/eventBus';

const autoSkillPauseMs = 5000;

/** How the player fights; it lasts as long as the page. */
export class PrefManager {
  static readonly KEY_TASK_STORY_STAGE = 'storyStage';

  /** Share of its HP below which the main role heals itself. */
  readonly recoverHp = 0.75;

  private fightsAlone = true;
  private usesSkills = true;
  private targetPriority = 0;

  get autoFight(): boolean {
    return this.fightsAlone;
  }

  set autoFight(on: boolean) {
    if (this.fightsAlone === on) return;
    this.fightsAlone = on;
    eventBus.event(GameEvent.CHANGE_AUTO_FIGHT);
  }

  get autoSkill(): boolean {
    return this.usesSkills;
  }

  /** Switched off by the player's own skill use, it comes back by itself. */
  set autoSkill(on: boolean) {
    this.usesSkills = on;
    timers.clear(this, this.resumeAutoSkill);
    if (!on) timers.once(autoSkillPauseMs, this, this.resumeAutoSkill);
  }

  get attackTypePriority(): number {
    return this.targetPriority;
  }

  set attackTypePriority(priority: number) {
    if (this.targetPriority === priority) return;
    this.targetPriority = priority;
    eventBus.event(GameEvent.CHANGE_ATTACKTYPERIORITY);
  }

  get taskStoryStage(): string {
    return deviceStorage.get(PrefManager.KEY_TASK_STORY_STAGE);
  }

  set taskStoryStage(stage: string) {
    deviceStorage.set(PrefManager.KEY_TASK_STORY_STAGE, stage);
  }

  private resumeAutoSkill(): void {
    this.usesSkills = true;
  }
}

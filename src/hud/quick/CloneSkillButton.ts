/*
 * Runs the clone skill's button: locked until the module opens, then tapped to ask the battle for
 * a clone, then out of use while the clone lives and the skill rests. A tap only sends the
 * request; the rest is started by battle events, whose handlers work out a delay, a duration and a
 * starting share and hand them to show(). The next moment of use is kept with the main role, from
 * which onMainRoleAdd() takes up a rest that is still running.
 */
import { openTypeKey } from '#data';
import { type ImageBase, NodeEvent, type UIComponent } from '#engine';
import type { Button } from '../../base/component/Button';
import { SweepMask } from '../../base/component/SweepMask';
import { acceptClick } from '../../base/View';
import { SceneFunction } from '../../battle/codes';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { serverTime } from '../../shell/time/serverTime';

export interface CloneSkillParts {
  btnDividedSkill: Button;
  /** The ring that fills while the skill rests. */
  imgSkillProgress: ImageBase;
  /** Keeps the button's place until the player has learnt the skill. */
  imgSkillLock: UIComponent;
}

const effects = { ready: 'ani.d/zhujiemian/dazhao.json', resting: 'ani.d/zhujiemian/qiu.json' } as const;
/**
 * Length of a whole fill when the rest itself lasts no time; show() takes the part still to be
 * filled.
 */
const shortestFillMs = 1000;

/** Calls the role's clone, and shows how long its skill rests afterwards. */
export class CloneSkillButton {
  private readonly sweep = new SweepMask();

  constructor(private readonly parts: CloneSkillParts) {
    const { btnDividedSkill, imgSkillProgress, imgSkillLock } = parts;
    // With the module open already the lock goes at once, but the button itself stays hidden until
    // appear() is called.
    if (this.isOpen) imgSkillLock.destroy();
    else imgSkillLock.on(NodeEvent.CLICK, this, this.tellWhatIsMissing);
    btnDividedSkill.visible = imgSkillProgress.visible = false;
    btnDividedSkill.effect = effects.ready;
    btnDividedSkill.on(NodeEvent.CLICK, this, this.onTap);
    const { sweep } = this;
    // The ring is open at the bottom.
    sweep.startAngle = 145;
    // 395 is 35 past a full turn: the ring covers 250 degrees and leaves 35 to 145 free.
    sweep.endAngle = 395;
    const { width, height } = imgSkillProgress;
    sweep.bindTarget(imgSkillProgress, width / 2, height / 2, Math.min(width, height) / 2);
    eventBus.on(GameEvent.MODULE_OPEN, this, this.onModuleOpen);
    battleEvents.on(BattleEvent.MAIN_ROLE_ADD, this, this.onMainRoleAdd);
    battleEvents.on(BattleEvent.MY_DIVIDED_REMOVED, this, this.onCloneGone);
    battleEvents.on(BattleEvent.DIVIDED_SKILL_UPDATE_CD, this, this.onCast);
  }

  destroy(): void {
    eventBus.offOwner(this);
    battleEvents.offOwner(this);
    this.sweep.dispose();
  }

  private get isOpen(): boolean {
    return gameGlobal.manager.mOpen.checkModuleOpenByID(openTypeKey.chengzhangzhilujntb);
  }

  private tellWhatIsMissing(): void {
    gameGlobal.manager.mOpen.checkModuleOpenByID(openTypeKey.chengzhangzhilujntb, true);
  }

  private onModuleOpen(moduleId: number): void {
    if (moduleId === openTypeKey.chengzhangzhilujntb) this.appear();
  }

  private appear(): void {
    const { btnDividedSkill, imgSkillLock } = this.parts;
    if (!imgSkillLock.destroyed) imgSkillLock.destroy();
    btnDividedSkill.visible = true;
    btnDividedSkill.effectOn = true;
  }

  private onTap(): void {
    const battle = gameGlobal.curBattle;
    if (!battle || !acceptClick(this.parts.btnDividedSkill)) return;
    if (battle.isFuncOpen(SceneFunction.CLONE_SKILL)) battle.reqUseDividedSkill();
    else queueMessage('该地图无法使用分身术');
  }

  // ---------------------------------------------------------------- resting

  private onMainRoleAdd(): void {
    // With a cooldown of 20,000 ms: 25,000 left means 5,000 of waiting and then a full fill, 5,000
    // left means a fill from 0.75, and nothing left frees the button at once.
    if (!this.isOpen) return;
    if (!this.parts.btnDividedSkill.visible) this.appear();
    const rest = this.restMs();
    if (rest === null) return;
    const { cooldownMs, ms } = rest;
    if (ms <= 0) this.show(0, 0, 1);
    // Before the skill rests, the clone lives.
    else if (ms > cooldownMs) this.show(ms - cooldownMs, cooldownMs, 0);
    else this.show(0, ms, 1 - ms / cooldownMs);
  }

  /** The skill rests from the moment at which the clone has gone. */
  private onCloneGone(): void {
    const { skill } = gameGlobal.manager;
    if (!this.isOpen || !skill.dividedSkillLvlCfg) return;
    const { cd: cooldownMs, skillID } = skill.dividedSkillLvlCfg;
    const rest = this.restMs();
    // The row is known here, so null means that the main role or its times are missing; the rest
    // is shown in full but not stored.
    if (rest === null) {
      this.show(0, cooldownMs, 0);
      return;
    }
    // A clone gone early shortens the wait: 26,000 ms left with a cooldown of 20,000 becomes
    // 20,000, and the role is told. A time already within the cooldown stays.
    const ms = Math.min(rest.ms, cooldownMs);
    if (ms < rest.ms) this.setNextUse(skillID, serverTime() + ms);
    if (ms > 0) this.show(0, ms, 1 - ms / cooldownMs);
    else this.show(0, 0, 1);
  }

  private async onCast(): Promise<void> {
    const { skill } = gameGlobal.manager;
    const [keepsMs, cooldownMs] = await skill.getDividedCd();
    // The battle may have ended, or the button gone, while the times were fetched.
    if (!gameGlobal.curBattle || this.parts.btnDividedSkill.destroyed) return;
    if (skill.dividedSkillLvlCfg)
      this.setNextUse(skill.dividedSkillLvlCfg.skillID, serverTime() + keepsMs + cooldownMs);
    this.show(keepsMs, cooldownMs, 0);
  }

  private restMs(): { ms: number; cooldownMs: number } | null {
    const row = gameGlobal.manager.skill.dividedSkillLvlCfg;
    const times = gameGlobal.curBattle?.actorTeam.mainActor?.dicSkillNextUseTimes;
    if (!row || !times) return null;
    // Stored times are in seconds, the result is in milliseconds. A skill without an entry counts
    // as 0, which is long past, hence ready.
    return { cooldownMs: row.cd, ms: 1000 * (times.get(row.skillID) ?? 0) - serverTime() };
  }

  /** The role keeps these times in seconds. */
  private setNextUse(skillId: number, atMs: number): void {
    const role = gameGlobal.curBattle?.actorTeam.mainActor;
    // The role is handed a new map; the one it holds is not changed in place.
    role?.updateSkillTimeData(new Map(role.dicSkillNextUseTimes).set(skillId, atMs / 1000));
  }

  private show(delayMs: number, durationMs: number, from: number): void {
    const { btnDividedSkill, imgSkillProgress } = this.parts;
    btnDividedSkill.mouseEnabled = false;
    btnDividedSkill.effect = effects.resting;
    imgSkillProgress.visible = true;
    // A former tween would go on moving the percent and could free the button too early.
    this.sweep.clearTween();
    this.sweep.percent = from;
    const fillMs = durationMs || (1 - from) * shortestFillMs;
    const finish = (): void => {
      btnDividedSkill.mouseEnabled = true;
      btnDividedSkill.effect = effects.ready;
      imgSkillProgress.visible = false;
    };
    if (fillMs > 0) this.sweep.tweenValue(1, fillMs, finish, delayMs);
    else finish();
  }
}

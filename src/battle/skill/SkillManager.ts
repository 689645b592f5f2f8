import { Data, openTypeKey, soundCommonKey } from '#data';
import { EventDispatcher } from '#engine';
import { pb } from '#pb';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { BattleClock } from '../../scene/BattleClock';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { getOwnedCount } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { MS_PER_SECOND } from '../../shell/time/units';

const snowLotusBadge = 25;
/** The button that heals, among the quick items. */
const healingSlot = 0;
/** Whatever the tables say: the role asks for it in every frame. */
const leastHealingPauseMs = 500;
const surpriseAfterLevelUp = 15;

/** Why a skill cannot be raised with what is in the bag. */
const Reason = { MATERIAL: 0, NO_NEXT_LEVEL: 2 } as const;

type Need = Pick<Data.ItemInfo, 'key' | 'value'>;

/** The skills that the player's role learns, and those by which it heals itself or calls its clone. */
export class SkillManager extends EventDispatcher {
  /** Raised here when a skill's details have been closed. */
  readonly eventName = { UPDATESKILLVIEW: 'UPDATESKILLVIEW' } as const;

  snowLotusData = { id: 1, exp: 0, level: 1, combat: 0 };
  /** Level row of the role's clone skill. */
  dividedSkillLvlCfg: Data.SkillLv | null = null;
  dividedAttackTime = 0;

  /** Battle time before which the role does not heal itself again. */
  private healsAt = 0;
  /** By chapter of the road on which the role grows. */
  private readonly godSkills = new Map<number, Data.GodSkill>();

  // ---------------------------------------------------------------- learning

  async reqSkillUnLock(skillId: number): Promise<pb.SkillUnLockAck | null> {
    const answer = await claim(new pb.SkillUnLockReq({ skillId }));
    if (!answer) return null;
    takeOver(answer.skill);
    eventBus.event(GameEvent.ROLE_SKILL_UNLOCK, answer.skill?.skillId);
    return answer;
  }

  async reqSkillLvUp(skillId: number): Promise<pb.SkillLvUpAck | null> {
    const answer = await claim(new pb.SkillLvUpReq({ skillId }), { repeats: true });
    if (!answer) return null;
    takeOver(answer.skill);
    gameGlobal.manager.surpriseGift.tryStartSurpriseAiActivity(surpriseAfterLevelUp);
    return answer;
  }

  /** Level of the role. */
  getNeedLevel(row: Data.SkillLv | null): number {
    return row?.lvl ?? 0;
  }
  /** Another skill and its level. */
  getSkillLvNeed(row: Data.SkillLv | null): Need | undefined {
    return row?.skillLvNeed;
  }
  getSkillLevNeedOk(need: Need | undefined): boolean {
    if (!need?.key) return true;
    const held = gameGlobal.manager.player.me.skills.get(need.key);
    return !!held && held.level >= need.value;
  }

  MaterialOk(row: Data.SkillLv | null, next: Data.SkillLv | null): [isOk: boolean, reason: number] {
    if (!row || next?.skillID !== row.skillID || next.ringLevel === 1) return [false, Reason.NO_NEXT_LEVEL];
    return [
      next.item.every(({ key, value }) => Data.getItem(key) && getOwnedCount(key) >= value),
      Reason.MATERIAL,
    ];
  }

  /** Level rows of all skills that the player has, in the order of the screens. */
  getSkillData(): number[] {
    const { skills } = gameGlobal.manager.player.me;
    return skills.sortBy(({ id }) => Data.getSkill(id)?.sort ?? 0).map(({ skillIndex }) => skillIndex);
  }

  getUnlock() {
    return gameGlobal.manager.player.me.skills.filter(({ level }) => level > 0);
  }

  // ---------------------------------------------------------------- snow lotus

  /** The lotus takes the place of potions. */
  checkCanUseSnowLotus(): boolean {
    return gameGlobal.manager.mOpen.checkModuleOpenByID(openTypeKey.moxueshi);
  }

  setSnowLotusInfo(id: number, level: number, exp: number, combat = this.snowLotusData.combat): void {
    this.snowLotusData = { id, level, exp, combat };
    eventBus.event(GameEvent.SNOW_LOTUS_INFO_CHANGED);
    eventBus.event(GameEvent.BADGE_UPDATE, snowLotusBadge);
  }

  async getCurSnowLotusSkill(): Promise<Data.SkillLv | null> {
    const row = await Data.getSnowLotusLevelAsync(this.snowLotusData.id);
    return row && Data.getSkillLv(row.skillLevel);
  }

  /** Whether the player has what the next level needs. */
  async checkSnowLotusBadge(): Promise<boolean> {
    const { id, exp } = this.snowLotusData;
    const row = id < Data.maxSnowLotusLevels ? await Data.getSnowLotusLevelAsync(id) : null;
    if (!row) return false;
    if (exp >= row.reqExp) return row.needItems.every(({ key, value }) => getOwnedCount(key) >= value);
    let missing = row.reqExp - exp;
    for (const key of Object.keys(Data.SnowLotusItems)) {
      const food = Data.getSnowLotusItem(key);
      if (food) missing -= getOwnedCount(food.itemId) * food.addExp;
      if (missing <= 0) return true;
    }
    return false;
  }

  // ---------------------------------------------------------------- healing

  /** False while the last one works. */
  reqUseMedicine(itemId: number): boolean {
    if (BattleClock.tickTime < this.healsAt) return false;
    const cooldownMs = Number(Data.getItem(itemId)?.useTypePrams?.[2] ?? 0);
    this.healsAt = BattleClock.tickTime + Math.max(leastHealingPauseMs, cooldownMs);
    void gameGlobal.manager.bag.reqUseItem(itemId).then((answer) => {
      if (!answer) return; // the player has been told why
      gameGlobal.sound?.playCommonSound(soundCommonKey.ui_drugs);
      eventBus.event(GameEvent.MAIN_SET_QUICK_ITEM_CD, [healingSlot, cooldownMs]);
    });
    return true;
  }

  reqUseSnowLotusSkill(): boolean {
    if (BattleClock.tickTime < this.healsAt) return false;
    if (!gameGlobal.curBattle?.actorTeam.mainActor) return true;
    // Nothing else until the row is here.
    this.healsAt = Number.POSITIVE_INFINITY;
    this.getCurSnowLotusSkill()
      .catch(() => null)
      .then((row) => {
        const cooldownMs = row?.cd ?? 0;
        this.healsAt = BattleClock.tickTime + Math.max(leastHealingPauseMs, cooldownMs);
        if (!row) return;
        netService.send(new pb.SnowLotusUseRpt());
        eventBus.event(GameEvent.MAIN_SET_QUICK_ITEM_CD, [healingSlot, cooldownMs]);
      });
    return true;
  }

  // ---------------------------------------------------------------- the clone

  async reqUseDividedSkill(): Promise<void> {
    const skill = await this.getGodSkill();
    const row = skill && Data.getSkillLv(skill.skillLvlId);
    if (row) gameGlobal.curBattle?.actorTeam.mainActor?.useSkillByHandler(row.skillID);
  }

  /** How long the clone stays and how long its skill rests, in ms. */
  async getDividedCd(): Promise<[keepsMs: number, cooldownMs: number]> {
    const skill = await this.getGodSkill();
    if (!skill) return [0, 0];
    return [skill.keepSeconds * MS_PER_SECOND, Data.getSkillLv(skill.skillLvlId)?.cd ?? 0];
  }

  setDividAttackTime(time: number): void {
    this.dividedAttackTime = time;
    battleEvents.event(BattleEvent.DIVIDED_SKILL_UPDATE_CD);
  }

  private async getGodSkill(): Promise<Data.GodSkill | null> {
    // A road of growth that isn't there yet answers with no number.
    const chapter = Number(gameGlobal.manager.growRoad.curChapter) || 1;
    const known = this.godSkills.get(chapter);
    if (known) return known;
    const row = await Data.getGrowingRoadChapterAsync(chapter);
    const skill = row && Data.getGodSkill(row.godSkillId);
    if (skill) this.godSkills.set(chapter, skill);
    return skill;
  }
}

function takeOver(skill: pb.SkillItem | undefined): void {
  if (skill) gameGlobal.manager.player.me.skills.updateData(skill);
}

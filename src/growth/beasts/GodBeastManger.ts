import { Data, openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager } from '../../core/BaseManager';
import { netService } from '../../net/netService';
import { checkCostsEnough } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { grow } from '../shared/grow';

export const beastIds = [1, 2, 3, 4] as const;
/** Points at the beasts' buttons: 146 to 149. */
const badges = beastIds.map((id) => 145 + id);
const surprise = 14;

/** The beasts of the four quarters of the sky. A beast without an entry is locked. */
export class GodBeastManger extends BaseManager {
  /** Last lit node of each beast, 0 before the first. */
  activeDict: Record<number, number> = {};
  /** Stage of each beast. */
  rankDict: Record<number, number> = {};

  getOpenId = (): number => openTypeKey.godBeast;
  reqData = (): Promise<void> => this.reqGodBeast();

  async reqGodBeast(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.GodBeastReq());
    this.activeDict = Object.fromEntries(answer.godBeastMap);
    this.rankDict = Object.fromEntries(answer.godBeastStageMap);
    this.grantSkills();
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }

  reqGodBeastUnlock(beastId: number): Promise<pb.GodBeastUnlockAck | null> {
    return grow(new pb.GodBeastUnlockReq({ beastId }), {
      badges,
      take: (answer) => this.setBeast(answer.beastId, 0, 0),
    });
  }

  reqGodBeastActive(beastId: number): Promise<pb.GodBeastActiveAck | null> {
    return grow(new pb.GodBeastActiveReq({ beastId }), {
      badges,
      surprise,
      take: ({ nodeId, beastStage }) => this.setBeast(beastId, nodeId, beastStage),
    });
  }

  /** Null for a locked beast, and after the last one. */
  nextNodeOf(beastId: number): Data.GodBeastNode | null {
    const nodes = Data.getGodBeast(beastId)?.nodeList ?? [];
    const last = this.activeDict[beastId];
    if (last === undefined || last === nodes.at(-1)) return null;
    return Data.getGodBeastNode(last ? last + 1 : nodes[0]!);
  }

  /** A node has one cost, whatever else its row lists. */
  canPay({ activeCost }: Data.GodBeastNode): boolean {
    return checkCostsEnough(activeCost.slice(0, 1));
  }

  /** Whether it can be unlocked, or its next node lit. */
  canRaise(beastId: number): boolean {
    const beast = Data.getGodBeast(beastId);
    if (!beast || gameGlobal.manager.player.me.level < beast.unlockLevel) return false;
    if (this.activeDict[beastId] === undefined) return checkCostsEnough(beast.unlockCost);
    const next = this.nextNodeOf(beastId);
    return next !== null && this.canPay(next);
  }

  /** One a beast, once all of them have reached their first stage. */
  getGodBeastSkills(): number[] {
    if (this.getGodBeastSkillRank() < 1) return [];
    return beastIds.flatMap((id) => Data.getGodBeast(id)?.skill ?? []);
  }

  getGodBeastSkillRank(): number {
    return Math.min(...beastIds.map((id) => this.rankDict[id] ?? 0));
  }

  private setBeast(beastId: number, nodeId: number, stage: number): void {
    this.activeDict[beastId] = nodeId;
    this.rankDict[beastId] = stage;
    this.grantSkills();
  }

  private grantSkills(): void {
    for (const skill of this.getGodBeastSkills()) gameGlobal.manager.fight.onMainRoleAddSkill(skill, 1);
  }
}

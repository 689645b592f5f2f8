import type { pb } from '#pb';
import { gameGlobal } from '../../shell/gameGlobal';
import type { BattleActor } from '../actor/BattleActor';

const AIR_BLADE = 1002;
const PLAIN_BLADE = 1001;

/** Health and shield as the server has them. */
export function setVitals(actor: BattleActor, { hp, hpMax, shieldHp }: pb.SceneObjInfo): void {
  actor.maxHp = hpMax;
  actor.resetHp(hp);
  actor.resetShield(shieldHp);
}

/** The rest of what every fighter has. */
export function setPowers(actor: BattleActor, { mp, mpMax, speed, attackSpeed, dir }: pb.SceneObjInfo): void {
  actor.maxMp = mpMax;
  actor.mp = mp;
  actor.speed = speed;
  actor.attackSpeed = attackSpeed;
  actor.dir = dir;
}

export function bladeOf({ swordSpiritStage }: pb.SceneUserInfo): number {
  return swordSpiritStage > 0 ? AIR_BLADE : PLAIN_BLADE;
}

/** The circle of a formation; none leaves it as it is. */
export function showHalo(actor: BattleActor, display: pb.DisplayNtf | undefined): void {
  const formation = display?.partnerMatrixId;
  if (formation) actor.haloId = gameGlobal.manager.fazhen.getFazhenResourceId(formation) ?? 0;
}

/** A fashion hides the partner's own body. */
export function showPartnerLook(
  partner: BattleActor,
  fashionId: number,
  sex: number,
  display: pb.DisplayNtf | undefined,
): void {
  const bodyId = gameGlobal.manager.fashion.getDisplayIdByFashionId(fashionId, sex) ?? 0;
  if (bodyId > 0) partner.bodyId = bodyId;
  showHalo(partner, display);
}

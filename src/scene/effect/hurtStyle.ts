import { ActorType } from '../actor/ActorType';
import { DamageType } from './effectCodes';

/** How a damage number looks. */
export interface HurtData {
  /** Registered bitmap font, or strip of a clip font. */
  fontRes: string;
  scaleNum: number;
  /** Picture before the number; "" for none. */
  imageRes: string;
  imageScale: number;
  fontOffsetX: number;
}

/** Skills of the player whose name flies up with the number, and how far the number moves into the picture. */
export const dicOffsetX: Readonly<Record<number, number | undefined>> = {
  1005: -87,
  1006: -126,
  1007: -115,
  1008: -82,
  1009: -121,
};

export function createHurtData(fontRes: string, scaleNum = 1, imageRes = '', imageScale = 1): HurtData {
  return { fontRes, scaleNum, imageRes, imageScale, fontOffsetX: 0 };
}

const styles = {
  heal: createHurtData('img_add_d'),
  suffered: createHurtData('red'),
  block: createHurtData('block', 1, 'tips/img_block.png'),
  cut: createHurtData('cut', 1, 'tips/img_cut.png'),
  critical: createHurtData('crit', 1, 'tips/img_crit.png'),
  normal: createHurtData('yellow'),
  partnerCritical: createHurtData('critPartner', 1, 'tips/img_critPartner.png'),
  partner: createHurtData('normal_partner', 1, 'tips/img_partner.png'),
};

export function hurtStyle(
  value: number,
  damageType: number,
  targetType: number | undefined,
  attackerType?: number,
  skillId = 0,
): HurtData {
  if (value > 0) return styles.heal;
  const fontOffsetX = attackerType === ActorType.MAIN_ROLE ? dicOffsetX[skillId] : undefined;
  if (fontOffsetX) return { ...createHurtData('red', 1, `tips/img_skill${skillId}.png`), fontOffsetX };
  const isCritical = damageType === DamageType.CRITICAL;
  if (damageType === DamageType.BLOCK) return styles.block;
  if (damageType === DamageType.CUT) return styles.cut;
  if (targetType === ActorType.MAIN_ROLE) return styles.suffered;
  if (attackerType === ActorType.PARTNER) return isCritical ? styles.partnerCritical : styles.partner;
  return isCritical ? styles.critical : styles.normal;
}

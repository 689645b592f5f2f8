import { pb } from '#pb';
import { gameConf } from '../../tables/content/settings/gameConf';
import { combatOf } from '../../tables/curves';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import type { Player } from '../player';

export const mainRole = 1;
const combatProp = 1000;

const weaponPart = 1;
const clothesPart = 3;
const firstFemaleOutlook = 1000;

export const wornBy = (player: Player): pb.Equip[] =>
  [...player.equips.values()].filter((equip) => equip.owner === mainRole);

/** All fighting properties of the role: its own by level and those of what it wears. */
export function rolePropertiesOf(player: Player): Map<number, number> {
  const totals = new Map<number, number>();
  const own = findRow('lvls', player.level)!.properties as Record<number, number>;
  for (const source of [own, ...wornBy(player).map((equip) => propertiesOf(equip, player.level))]) {
    for (const [id, amount] of Object.entries(source)) {
      totals.set(Number(id), (totals.get(Number(id)) ?? 0) + amount);
    }
  }
  return totals;
}

/** Pieces of one kind grow with whoever wears them. */
function propertiesOf({ index }: pb.Equip, level: number): Record<number, number> {
  const row = findRow('equipments', index)!;
  if (!row.specialType) return row.properties ?? {};
  return findRow('EquipGrowUps', Number(`${index}${String(level).padStart(4, '0')}`))!.properties!;
}

/** What others see of the role. */
export function displayOf(player: Player) {
  const outlook = (part: number): number =>
    wornBy(player)
      .map(({ index }) => findRow('equipments', index)!)
      .find(({ type }) => type === part)?.outlook ?? 0;
  const woman = player.sex !== 0;
  const clothes = outlook(clothesPart) + (woman ? firstFemaleOutlook : 0);
  return {
    nickName: player.nickName,
    clothDisplayId: outlook(clothesPart)
      ? clothes
      : woman
        ? gameConf.DefaultClothDisplayIdFemale
        : gameConf.DefaultClothDisplayIdMale,
    weaponDisplayId: outlook(weaponPart) || gameConf.DefaultWeaponDisplayIdMale,
  };
}

export function heroChange(player: Player): pb.HeroChangeNtf {
  const props = rolePropertiesOf(player);
  const combat = combatOf(Object.fromEntries(props));
  return new pb.HeroChangeNtf({
    heroes: [
      {
        ownerType: mainRole,
        name: player.nickName,
        props: new Map([...props, [combatProp, combat]]),
        modulesCombat: { [moduleId.equipEnter]: combat },
      },
    ],
  });
}

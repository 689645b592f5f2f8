import { pb } from '#pb';
import { combatOf } from '../../tables/curves';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import type { Player } from '../player';

const mainRole = 1;
const combatProp = 1000;

/** All fighting properties of the role: its own by level and those of what it wears. */
export function rolePropertiesOf(player: Player): Map<number, number> {
  const totals = new Map<number, number>();
  const worn = [...player.equips.values()].filter((equip) => equip.owner === mainRole);
  const sources = [
    findRow('lvls', player.level)!.properties as Record<number, number>,
    ...worn.map((equip) => findRow('equipments', equip.index)?.properties ?? {}),
  ];
  for (const source of sources) {
    for (const [id, amount] of Object.entries(source)) {
      totals.set(Number(id), (totals.get(Number(id)) ?? 0) + amount);
    }
  }
  return totals;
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

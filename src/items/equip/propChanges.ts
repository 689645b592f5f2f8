import type { pb } from '#pb';
import { propDefs, propGroupDefs } from '../../shell/constants/propDefs';
import { gameGlobal } from '../../shell/gameGlobal';
import { LayerId } from '../../shell/UILayer';
import { ui } from '../../shell/ui';
import { formatProp } from '../props/propTexts';

const combat = 1000;
const ids = Object.keys(propDefs).map(Number);

/** Says what an answer will change of the role, so it comes before the answer is applied. */
export function showPropChanges(hero: pb.Hero | undefined): void {
  if (!hero) return;
  const { props } = gameGlobal.manager.player.me.major;
  const changes = new Map<number, number>();
  for (const id of ids) {
    const next = hero.props.get(id);
    const difference = next === undefined ? 0 : Number(next) - (props[id] ?? 0);
    if (difference && id !== combat) changes.set(id, difference);
  }
  const describe = (id: number) => ({
    key: id,
    displayName: propDefs[id]!.displayName,
    prop: formatProp(id, changes.get(id)!),
  });
  const container = ui.manager.getLayer(LayerId.toast);
  for (const id of changes.keys()) {
    const [low, high] = propGroupDefs[propDefs[id]!.group ?? 0]?.props ?? [id, id];
    const joined = low !== high && changes.has(low) && changes.has(high);
    // Both ends of a range share a line, that of the lower one.
    if (joined && id === high) continue;
    gameGlobal.manager.propTip.showPropTips(joined ? [describe(low), describe(high)] : [describe(id)], {
      container,
    });
  }
}

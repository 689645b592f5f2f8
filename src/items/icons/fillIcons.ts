import type { KeyValue } from '../../shell/records';
import type { ItemIconView } from './ItemIconView';

/** Puts a reward into each icon, and hides those that are left over. */
export function fillIcons(icons: readonly ItemIconView[], rewards: readonly KeyValue[]): void {
  for (const [index, icon] of icons.entries()) {
    const reward = rewards[index];
    icon.visible = reward !== undefined;
    if (reward) icon.setData(reward.key, reward.value);
  }
}

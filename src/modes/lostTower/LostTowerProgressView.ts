import { type Box, type ImageBase, type Label, NodeEvent, stage, type UIComponent } from '#engine';
import type { AniView } from '../../base/component/AniView';
import { acceptClick, View } from '../../base/View';
import type { MissionProgressBar } from '../../hud/panels/MonsterProgressView';
import type { NewItemIcon } from '../../items/icons/NewItemIcon';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { LostTowerManager, LostTowerRewardSlot } from './LostTowerManager';

/** The last reward, at the end of the row, has a light of its own. */
const lastSlot = 4;

/** How much of the way from one floor to another lies behind the player. */
export function shareOfWay(floor: number, from: number, to: number): number {
  return Math.max(0, Math.min((floor - from) / (to - from), 1));
}

/** The rewards on the way up the lost tower. Those that are earned can be tapped. */
export class LostTowerProgressView extends View {
  override _modelEvents = [GameEvent.UPDATE_LOSTTOWER_REWARD];
  declare boxItems: Box;
  declare boxProgessBar: Box;
  declare boxNodes: Box;
  declare boxNext: Box;
  declare aniNext: AniView;
  declare boxTips: Box;

  protected override onCreate(): void {
    (this.boxItems.children as readonly UIComponent[]).forEach((item, slot) => {
      item.on(NodeEvent.CLICK, this, () => {
        if (item.badge && acceptClick(item)) void this.manager.pickReward(slot);
      });
    });
    this.onUpdateLostTowerReward();
    // Whoever opens it first brings the data.
    if (this.manager.isOpen) this.manager.prepareData().catch(() => {}); // the request has told the player
  }

  private get manager(): LostTowerManager {
    return gameGlobal.manager.lostTower;
  }

  onUpdateLostTowerReward(): void {
    const { curFloor, rewards } = this.manager;
    this.visible = rewards.length > 0;
    for (const [slot, reward] of rewards.entries()) this.showSlot(reward, slot);
    (this.boxProgessBar.children as readonly MissionProgressBar[]).forEach((bar, index) => {
      const [from, to] = [rewards[index], rewards[index + 1]];
      bar.value = from && to ? shareOfWay(curFloor, from.floor, to.floor) : 0;
    });
    this.pointTo(rewards.findIndex((reward) => !this.manager.isReached(reward)));
  }

  private showSlot(reward: LostTowerRewardSlot, slot: number): void {
    const item = this.boxItems.getChildAt(slot) as Box | null;
    if (!item) return;
    const icon = item.getChildByName('viewItem') as NewItemIcon;
    const isWaiting = this.manager.isReached(reward) && !reward.geted;
    icon.setData(reward.reward.idx, reward.reward.count);
    icon.viewIcon.showItemInfo = !isWaiting;
    const ground = item.getChildByName('imgBg') as ImageBase;
    ground.skin = `losttower/img_ditu0${this.manager.isReached(reward) ? 2 : 1}.png`;
    (item.getChildByName('imgGeted') as ImageBase).visible = reward.geted;
    // The second tap of two is not for what the item is good for.
    if (item.badge && !isWaiting) stage.noteUnseen(item);
    item.badge = isWaiting;
    (this.boxNodes.getChildAt(slot) as Label).text = `${reward.floor}关`;
  }

  /** A light goes round what comes next; -1 when all is reached. */
  private pointTo(slot: number): void {
    const { boxNext, aniNext } = this;
    const item = slot < 0 ? null : this.boxItems.getChildAt(slot);
    boxNext.visible = item !== null;
    if (!item) return;
    boxNext.x = item.x + item.width / 2;
    boxNext.y = item.y + item.height / 2;
    aniNext.skin = `ani.d/miwangta/${slot === lastSlot ? 'kuang' : 'xiao'}.json`;
    aniNext.play();
  }
}

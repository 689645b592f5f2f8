/*
 * Shows the panel for leaving a layer: both layer pictures, the bonus gained and a button whose
 * behaviour depends on the demand. updateLvUpView fills it from a place, and describeDemand
 * supplies the part of the button step that differs between an item price, a condition and no
 * demand. The request itself comes from outside, through the advance field.
 */
import { Data } from '#data';
import { reportError } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import type { ConditionProcessView } from '../../core/condition/ConditionProcessView';
import { closeScreen } from '../../core/link/openScreen';
import { gameGlobal } from '../../shell/gameGlobal';
import { playerConfirms, queueMessage } from '../../shell/messages';
import type { GrowPanel, Step } from '../shared/GrowPanel';
import { advanceType } from './advanceType';
import type { RealmPlace } from './place';

/** Where the monsters live that leave what a breakthrough needs. */
const hermit = 800016;
/** There the player fights by hand. */
const storyFight = 14;

/** The way from one layer to the next. */
export class HierarchyLvlUpView extends View {
  declare lstAtts: List;
  declare imgPreState: ImageView;
  declare imgState: ImageView;
  declare viewDemand: ConditionProcessView;
  declare viewGrow: GrowPanel;

  /** Takes the player to the next layer. */
  advance: () => unknown = () => {};

  updateLvUpView({ curLayer }: RealmPlace): void {
    const { hierarchy } = gameGlobal.manager;
    this.lstAtts.data = hierarchy.getAdvanceUpAttr(curLayer);
    this.imgPreState.skin = `hierarchy.d/img_pojin_${curLayer}.png`;
    this.imgState.skin = `hierarchy.d/img_pojin_${curLayer + 1}.png`;
    this.viewGrow.show({
      label: '破 境',
      isGrayWhenShort: true,
      // Looks the field up at the tap, so a function assigned later still counts.
      take: () => this.advance(),
      ...this.describeDemand(),
    });
  }

  /**
   * Spread last into the step, so a take given here replaces the advance. An item demand becomes a
   * cost, a met condition only sets the badge, and an unmet one turns the tap into a message
   * naming what is asked.
   */
  private describeDemand(): Partial<Step> {
    const { condition, hierarchy } = gameGlobal.manager;
    const [first] = hierarchy.getAdvanceCondition();
    const isDeed = hierarchy.getAdvanceType() === advanceType.condition;
    this.viewDemand.visible = isDeed && Boolean(first);
    // Without a demand the advance stays as updateLvUpView set it.
    if (!first) return {};
    if (!isDeed)
      return { costs: [new Data.ItemInfo([first.key, first.value])], lack: () => this.offerHunt() };
    this.viewDemand.setCondition(first);
    if (condition.checkIsEnough(first)) return { badge: true };
    return { badge: false, take: () => this.tellDemand(first).catch(reportError) };
  }

  private async tellDemand(demand: Data.Condition): Promise<void> {
    queueMessage(`${await gameGlobal.manager.condition.getDesc(demand, false)}可破境`);
  }

  private async offerHunt(): Promise<void> {
    if (!(await playerConfirms('消耗的材料不足，是否前往野外地图打怪获取？'))) return;
    const { fight, pref } = gameGlobal.manager;
    fight.moveToNpc(hermit);
    if (gameGlobal.curBattle?.fightType !== storyFight) pref.autoFight = true;
    closeScreen('HierarchyDlg');
  }
}

import { Data } from '#data';
import { reportError } from '#engine';
import { pb } from '#pb';
import { FunctionAlertView } from '../../base/alerts/FunctionAlertView';
import { confirmed } from '../../base/DialogResult';
import { ReceiveRewardsDlg, type RewardsStyle } from '../../base/results/ReceiveRewardsDlg';
import { netService } from '../../net/netService';
import { AsyncQueue } from '../../shell/AsyncQueue';
import { qualityColors } from '../../shell/constants/colors';
import { ItemType } from '../../shell/constants/itemKinds';
import { getDropRewards, type Reward } from '../../shell/dropRewards';
import { findView } from '../../shell/findView';
import { gameGlobal } from '../../shell/gameGlobal';
import { MsgStyle } from '../../shell/messages';
import { colorSpan } from '../../shell/text/html';
import { LayerId } from '../../shell/UILayer';
import { ui } from '../../shell/ui';
import { openScreen } from '../link/openScreen';
import { CommonRewardDlg } from './CommonRewardDlg';
import { canShowAlert, listDueAlerts } from './functionAlerts';

/** What an answer brings, or a list made from it. */
export type Rewards = pb.Goods | readonly Reward[] | null | undefined;

const rewardsAtOnce = 10;
/** Pages of the help on merged servers, by what the player opens: arena, city war, battle pass. */
const mergeHelpIds = [107, 108, 109];

/** Puts gains, shortages and alerts in front of the player, the same way for every feature. */
export class ShowManager {
  /** Alerts on the screen; each removes itself. */
  readonly aryFunctionAlertViews: FunctionAlertView[] = [];
  /** The player has been told that the bag is full, and deals with it. */
  isShowBagFull = false;

  private readonly rewardQueue = new AsyncQueue();

  // ---------------------------------------------------------------- rewards

  /** The dialog that reveals them one by one; null when there are none. */
  async popReceiveRewardsDlg(
    goods: Rewards,
    style?: RewardsStyle,
    closeOnClick = true,
    desc = '',
    titleSkin = '',
  ): Promise<ReceiveRewardsDlg | null> {
    const rewards = listRewards(goods);
    return rewards.length
      ? ui.popup(ReceiveRewardsDlg, { params: [rewards, style, desc, titleSkin], closeOnClick })
      : null;
  }

  /** Mode 0 lets them rise over the screen, any other shows the dialog. */
  popUpCommonRewardDlg(
    goods: Rewards,
    mode = 0,
    style?: RewardsStyle,
    titleSkin = '',
    closeOnClick = true,
  ): void {
    const rewards = listRewards(goods);
    if (!rewards.length) return;
    if (mode !== 0) {
      ui.popup(ReceiveRewardsDlg, { params: [rewards, style, '', titleSkin], closeOnClick });
      return;
    }
    for (let start = 0; start < rewards.length; start += rewardsAtOnce)
      this.rewardQueue.addItem(rewards.slice(start, start + rewardsAtOnce), (part) => this.showRewards(part));
  }

  private async showRewards(rewards: readonly Reward[]): Promise<void> {
    const accelerate = this.rewardQueue.queueLength > 0;
    const dialog = await ui.popup(CommonRewardDlg, {
      params: [rewards, accelerate],
      closeOnClick: false,
      popupNoMask: true,
      showLoad: false,
    });
    await dialog.wait();
  }

  // ---------------------------------------------------------------- tips

  showGetItemTips(rewards: readonly Pick<Reward, 'idx' | 'count'>[]): void {
    for (const { idx, count } of rewards) {
      const item = Data.getItem(idx);
      if (!item) continue;
      const amount = item.type === ItemType.equipment ? '' : colorSpan(`x${count}`);
      const name = colorSpan(item.name, qualityColors[item.color]?.color);
      ui.toast(colorSpan('获得') + name + amount, MsgStyle.getItem);
    }
  }

  showDropMessage(text: string): void {
    const container = ui.manager.getLayer(LayerId.toast);
    gameGlobal.manager.dropTip.showTips(text, { ...MsgStyle.getDrop, container });
  }

  showTipDrop(goods: Rewards): void {
    for (const reward of listRewards(goods))
      gameGlobal.manager.dropTip.showItemTips(reward, MsgStyle.getDrop);
  }

  showTaskDropTip(goods: Rewards): void {
    const { taskGetItem } = MsgStyle;
    for (const reward of listRewards(goods))
      gameGlobal.manager.dropTip.showItemTips(reward, taskGetItem, taskGetItem.labelStyle.color);
  }

  // ---------------------------------------------------------------- shortages

  /** Once until the player has answered, and as long as he tidies up his bag. */
  async showBagFull(): Promise<void> {
    if (this.isShowBagFull) return;
    this.isShowBagFull = true;
    try {
      const { result } = await ask('当前背包格不足，清理背包后会自动拾取', '前往背包');
      if (result !== confirmed) return;
      const bag = await openScreen('BagDlg');
      await bag?.wait();
    } catch (error) {
      reportError(error);
    } finally {
      this.isShowBagFull = false;
    }
  }

  /** Resolves with the player's answer. */
  async showGoldLack(): Promise<number> {
    const { recharge, link } = gameGlobal.manager;
    if (!recharge.payEnabled) return (await ui.msgBox('元宝不足')).result;
    const { result } = await ask('元宝不足，是否前往充值?', '充值');
    if (result === confirmed) link.goToRecharge();
    return result;
  }

  // ---------------------------------------------------------------- alerts

  /** Looks for bosses that have come back, when the player enters a scene. */
  async checkFunctionAlert(): Promise<void> {
    const due = listDueAlerts();
    if (gameGlobal.curBattle) gameGlobal.manager.tortoiseRace.popupReviveView();
    for (const id of await due.catch(() => [])) this.showFunctionAlertView(id);
  }

  isCanPopFunctionAlert(id: number): boolean {
    return canShowAlert(id);
  }

  showFunctionAlertView(id: number): void {
    if (!canShowAlert(id)) return;
    const view = new FunctionAlertView();
    this.aryFunctionAlertViews.push(view);
    view.setData(id, ui.manager.popupLayer);
  }

  /** Another guild fights for the right to take this one in. */
  showGuildAbsorbNoticeView(): void {
    const Notice = findView<AbsorbNotice>('GuildAbsorbNoticeView');
    const isMember = gameGlobal.manager.player.me.guildId > 0;
    if (!Notice || Notice.isNoPop() || !isMember) return;
    if (gameGlobal.manager.guild.checkGuildAbsorbFightOpen()) new Notice().setData(ui.manager.popupLayer);
  }

  /** Explains once what a merged server changes: 0 in the arena, 1 in the city war, 2 in the battle pass. */
  async checkMergeOpenTips(type: number): Promise<void> {
    const { mergeOpenFlag } = gameGlobal.manager.player.me;
    if (mergeOpenFlag[type] !== false) return;
    const help = await ui.showHelp(mergeHelpIds[type]!);
    await help?.wait();
    netService.send(new pb.MergeOpenReq({ type }));
    mergeOpenFlag[type] = true;
  }
}

interface AbsorbNotice {
  isNoPop(): boolean;
  new (): { setData(container: unknown): void };
}

function listRewards(goods: Rewards): readonly Reward[] {
  return isList(goods) ? goods : getDropRewards(goods);
}

function isList(goods: Rewards): goods is readonly Reward[] {
  return Array.isArray(goods);
}

function ask(text: string, yes: string) {
  return ui.msgBox(text, { buttons: 3, buttonSkins: [{ label: yes }, { label: '取消' }] });
}

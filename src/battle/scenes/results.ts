import { gameConf } from '#data';
import type { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import { CommonFightFailDlg, type FightFailParam } from '../../base/results/CommonFightFailDlg';
import type { DialogButton } from '../../base/results/dialogButton';
import type { RewardsStyle } from '../../base/results/ReceiveRewardsDlg';
import type { ShowOptions } from '../../base/ShowOptions';
import { type Opener, openScreen } from '../../core/link/openScreen';
import type { Rewards } from '../../core/show/ShowManager';
import type { Reward } from '../../shell/dropRewards';
import { findView } from '../../shell/findView';
import { gameGlobal } from '../../shell/gameGlobal';
import { toItemList } from '../../shell/records';
import { ui } from '../../shell/ui';
import type { ViewName } from '../../shell/ViewName';
import type { BattleScene } from '../scene/BattleScene';

/** Result of a dialog one of whose buttons has acted. */
const ledOn = 2;
const leaving = new WeakSet<BattleScene>();

/** Back to where the player came from, once, and there to the screen of the mode. */
export function leaveTo(battle: BattleScene, open?: () => void): void {
  if (!battle.isRunning || leaving.has(battle)) return;
  leaving.add(battle);
  gameGlobal.manager.fight.exitCurrentBattle((next) => {
    leaving.delete(battle);
    if (next) open?.();
  });
}

/** Opens a screen that the game may not have yet; the player asked for nothing, so he hears nothing. */
export function openIfBuilt(
  name: ViewName,
  opener: Opener = 'showMain',
  options: ShowOptions = {},
): Promise<BaseDialog | undefined> {
  return findView(name) ? openScreen(name, opener, options) : Promise.resolve(undefined);
}

/** Goes on when the dialog has closed, or at once when there is none. */
export async function whenClosed(
  battle: BattleScene,
  opening: Promise<BaseDialog | null | undefined>,
  next: (result: number) => void,
): Promise<void> {
  const goOn = (result: number): void => {
    if (battle.isRunning) next(result);
  };
  const dialog = await opening.catch(() => null);
  if (dialog && !dialog.destroyed) dialog.once(BaseDialog.CLOSE, battle, goOn);
  else goOn(1);
}

interface RewardOptions extends RewardsStyle {
  closeOnClick?: boolean;
  desc?: string;
  titleSkin?: string;
}

export function showRewardThen(
  battle: BattleScene,
  rewards: Rewards,
  next: () => void,
  {
    closeOnClick = true,
    desc = '',
    titleSkin = '',
    btns = [{ label: '确定' }],
    ...style
  }: RewardOptions = {},
): void {
  const { show } = gameGlobal.manager;
  const opening = show.popReceiveRewardsDlg(rewards, { ...style, btns }, closeOnClick, desc, titleSkin);
  void whenClosed(battle, opening, next);
}

/** Leads out however it closes, but for the ways to grow stronger, which leave the battle by themselves. */
export function showFailure(
  battle: BattleScene,
  { btns = [], clickClose = false }: FightFailParam,
  leave: () => void = () => leaveTo(battle),
): void {
  const param = { btns: btns.map((button) => ({ click: leave, ...button })), clickClose };
  const opening = ui.popup(CommonFightFailDlg, { closeOnClick: clickClose, params: [param] });
  void whenClosed(battle, opening, (result) => result !== ledOn && leave());
}

/** Acts by itself after some seconds. */
export const homeButton = (label = '回城复活', timer = 10, desc = '秒后回城复活'): DialogButton => ({
  label,
  timer,
  desc,
});

/** The usual way out after a defeat. */
export const homeAfterDefeat = (): DialogButton =>
  homeButton('回城', gameConf.personalBossAgainTime, '秒后自动回城复活');

export function rewardsOf(items: readonly pb.Item[]): Reward[] {
  return toItemList(items).map((item) => ({ ...item, index: 0 }));
}

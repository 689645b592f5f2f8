/*
 * Shows the outcome of a fight: a list of the fighters by rank, and the player's own row apart
 * from it. Both use the same cell view, which takes a reward record and the total score and works
 * out the medal, the share and the item icons. The dialog closes itself after 30 seconds, or
 * earlier by its button.
 */
import { Data } from '#data';
import type { Box, ImageBase, Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { CellView } from '../../base/component/CellView';
import type { List } from '../../base/component/List';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import { gameGlobal } from '../../shell/gameGlobal';
import { truncateByWidth } from '../../shell/text/names';
import { medals } from './rankRows';

export interface RankReward {
  userInfo: {
    id: number;
    name: string;
    avatar: string;
    vipLevel: number;
    rank: number;
    score: number | bigint;
  };
  /** Item ids and counts. */
  items: readonly { key: number; value: number }[];
}

const openMs = 30_000;
const nameWidth = 16;

/** The share in percent; more than two decimals are cut off. */
export function shareText(score: number, total: number): string {
  // Multiplying by 10,000 before the floor keeps two decimals: 1 of 3 gives 3333.33, then 3333,
  // then 33.33%. A total of 0 or less gives an empty text, so the dialog's default total of -1
  // leaves the share out.
  return total > 0 ? `${Math.floor((score / total) * 10_000) / 100}%` : '';
}

/** What each fighter has done and got. */
export class FightRankRewardDlg extends BaseDialog {
  declare lstRank: List;
  declare viewMyrank: FightRankRewardCellView;

  constructor(
    private readonly own: RankReward | null,
    private readonly entries: readonly RankReward[],
    private readonly totalScore = -1,
  ) {
    super();
  }

  protected override onCreate(): void {
    const { userId } = gameGlobal.manager.player.me;
    // The player's entry in the list goes before the one handed in; with neither, the own row is
    // hidden.
    const own = this.entries.find(({ userInfo }) => userInfo.id === userId) ?? this.own;
    this.viewMyrank.visible = Boolean(own);
    if (own) this.viewMyrank.setData(own, this.totalScore);
    // Sorts a copy, because sort works in place and the array belongs to the caller.
    this.lstRank.data = [...this.entries].sort((one, other) => one.userInfo.rank - other.userInfo.rank);
    this.timerOnce(openMs, this.close);
  }

  protected onLstRankRender(cell: FightRankRewardCellView, index: number): void {
    cell.setData(this.lstRank.getItem(index) as RankReward, this.totalScore);
  }
  protected onBtnFuncClick(): void {
    this.close();
  }
}

export class FightRankRewardCellView extends CellView {
  declare imgIcon: ImageBase;
  declare lblVip: Label;
  declare lblName: Label;
  declare imgRank: ImageBase;
  declare imgRankBg: ImageBase;
  declare lblRank: Label;
  declare lblHurt: Label;
  declare boxItems: Box;

  setData({ userInfo, items }: RankReward, totalScore: number): void {
    const { name, avatar, vipLevel, rank, score } = userInfo;
    const hasMedal = rank <= medals;
    this.lblName.text = truncateByWidth(name, nameWidth);
    this.imgIcon.skin = avatar;
    this.lblVip.text = vipLevel > 0 ? `V${vipLevel}` : '';
    this.imgRank.visible = hasMedal;
    this.lblRank.visible = this.imgRankBg.visible = !hasMedal;
    // The path is built from the rank, so it is set only for ranks that get a medal.
    if (hasMedal) this.imgRank.skin = `fightDlg/img_${rank}.png`;
    this.lblRank.text = String(rank);
    this.lblHurt.text = shareText(Number(score), totalScore);
    // Goes by the icons, not by the items: with four icons and two items the last two icons are
    // hidden and emptied, while items beyond the last icon are not shown.
    for (const [index, icon] of (this.boxItems.children as readonly ItemIcon[]).entries()) {
      const item = items[index];
      icon.visible = item !== undefined;
      icon.data = item ? Data.getItem(item.key) : null;
      if (item) icon.count = item.value;
    }
  }
}

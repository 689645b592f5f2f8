/*
 * Shows the ranking of the chosen tab. A change of tab sets the type, clears the podium and the
 * own row, and starts the loader, which is given the list and calls back for the rest. The list
 * then renders its rows through this view, and clicks on rows or podium buttons lead to the
 * details of that player. The current type decides icons and scores throughout, so it has to be
 * set first.
 */
import type { Label, PointerInput } from '#engine';
import type { pb } from '#pb';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import { RankingLoader } from '../../core/RankingLoader';
import type { WgtAvatarView } from '../../items/figure/WgtAvatarView';
import { gameGlobal } from '../../shell/gameGlobal';
import { truncateByWidth } from '../../shell/text/names';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { type RankCellView, typeIcons } from './RankCellView';
import { RankListType } from './RankListType';

const widths = { name: 16, guild: 14 } as const;
/**
 * A literal tuple, from which the field names of the podium are typed.
 */
const places = [1, 2, 3] as const;

/**
 * Twelve fields, four for each place, such as `viewTop1` and `btnWatch1`.
 */
type Podium = Record<`viewTop${(typeof places)[number]}`, WgtAvatarView> &
  Record<`lblTop${(typeof places)[number]}`, Label> &
  Record<`imgTop${(typeof places)[number]}` | `btnWatch${(typeof places)[number]}`, ImageView>;

/** Both rankings: the first three in person, everybody in a list, and the player's own place. */
export class RankView extends View {
  declare lstRank: List;
  declare viewMine: RankCellView;

  private curRankType: number = RankListType.COMBAT;
  private readonly loader = new RankingLoader();

  onTabIndexChanged(index: number): void {
    // Tab 0 is type 1, power, and tab 1 is type 2, level.
    this.curRankType = index + 1;
    // Hidden first, because an answer without an own rank would otherwise leave the row of the
    // other tab standing.
    this.viewMine.visible = false;
    this.showPodium([]);
    this.loader.show(this.lstRank, { type: this.curRankType }, (answer) => this.showTop(answer));
  }

  private showTop({ data, myRank, topThree }: pb.RankLoadByUserOffsetAck): void {
    // An empty ranking keeps the cleared podium and the hidden own row.
    if (!data.length) return;
    if (myRank) {
      const {
        userId: id,
        avatarUrl,
        nickName,
        guildName,
        vipLevel,
        major,
        level,
      } = gameGlobal.manager.player.me;
      const isCombat = this.curRankType === RankListType.COMBAT;
      // `myRank` supplies the place; name, portrait and the like come after it in the spread and
      // so are the player's own current ones.
      const own = { ...myRank, id, avatar: avatarUrl, name: nickName, guildName, vipLevel };
      // The own score is also taken from the player's data, not from the answer.
      this.viewMine.showRow(own, this.curRankType, isCombat ? formatBigNumber(major.combat) : String(level));
      this.viewMine.visible = true;
    }
    if (topThree.length) this.showPodium(topThree);
  }

  private showPodium(rows: readonly pb.RankUser[]): void {
    // The fields are reached by computed names, which the class itself does not declare.
    const podium = this as unknown as Podium;
    for (const place of places) {
      // Place 1 is row 0. With fewer than three rows the rest are undefined, and those places are
      // hidden and emptied.
      const row = rows[place - 1];
      const figure = podium[`viewTop${place}`];
      figure.visible = podium[`imgTop${place}`].visible = Boolean(row);
      // The player's own figure gets no button for details.
      podium[`btnWatch${place}`].visible = Boolean(row) && !isOwn(row);
      figure.lblGuildName.visible = true;
      figure.lblName.text = truncateByWidth(row?.name ?? '', widths.name);
      figure.lblGuildName.text = truncateByWidth(row?.guildName ?? '', widths.guild);
      // Podium rows are read by `combat` or `lvl`, whereas list rows carry a ready `score`.
      const score = this.curRankType === RankListType.COMBAT ? row?.combat : row?.lvl;
      podium[`lblTop${place}`].text = row ? formatBigNumber(Number(score)) : '';
      podium[`imgTop${place}`].skin = typeIcons[this.curRankType]!;
      figure.showDisplay(row?.display, row?.gender ?? 0, { hasShield: false });
    }
  }

  protected onLstRankRender(cell: RankCellView, index: number): void {
    const row = this.lstRank.getItem(index) as pb.RankUser;
    cell.showRow(row, this.curRankType, formatBigNumber(Number(row.score)));
  }
  protected onLstRankCellClick(_event: unknown, index: number): void {
    this.showDetails(this.lstRank.getItem(index) as pb.RankUser | undefined);
  }
  /** Each is named after its place. */
  protected onBtnWatchClick({ currentTarget }: PointerInput): void {
    // A button named "2" opens row 1 of the list, so the podium relies on the list beginning with
    // the same players.
    this.showDetails(this.lstRank.getItem(Number(currentTarget.name) - 1) as pb.RankUser | undefined);
  }

  private showDetails(row: pb.RankUser | undefined): void {
    // A row may be missing, and a click on oneself opens nothing.
    if (!row || isOwn(row)) return;
    // Server first, then player, as the constructor of `ShowPlayerDetailsDlg` takes them.
    openScreen('ShowPlayerDetailsDlg', 'popup', { params: [row.serverId, row.id] });
  }
}

/**
 * Standing below the class is fine, as it is called only from methods, after the module has been
 * evaluated.
 */
const isOwn = (row?: pb.RankUser): boolean => row?.id === gameGlobal.manager.player.me.userId;

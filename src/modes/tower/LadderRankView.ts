/*
 * Shows the tower's ranking and, beside it, one phase of the server-wide goals with its reward.
 * The ranking comes through `RankingLoader`, while the phases are drawn from what `LadderManager`
 * has loaded; the two arrive independently. `index` is the phase on display: it is set once the
 * manager's data is there, moved by the arrows, and read by `showPhase` and the claim. Manager
 * events redraw the same phase without moving it.
 */
import { Data } from '#data';
import type { Box, Label, PointerInput } from '#engine';
import type { pb } from '#pb';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import { loadLoot } from '../../core/loadLoot';
import { RankingLoader } from '../../core/RankingLoader';
import { screenMotion } from '../../items/figure/dress';
import type { WgtAvatarView } from '../../items/figure/WgtAvatarView';
import { NewItemIcon } from '../../items/icons/NewItemIcon';
import { showClaim } from '../../items/rewards/showClaim';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';
import type { LadderManager } from './LadderManager';

const rankType = 36;

/** Who has climbed how high in the ladder tower, and what the whole server earns by it, phase by phase. */
export class LadderRankView extends View {
  override _modelEvents = [GameEvent.UPDATE_NPC_MARK];
  declare lstRank: List;
  declare viewMine: LadderRankCellView;
  declare boxTop: Box;
  declare btnArrow: Button;
  declare btnArrow1: Button;
  declare lblTarget: Label;
  declare lblFloor: Label;
  declare boxReward: Box;
  declare btnGetCourse: Button;
  declare imgHasGet: ImageView;
  declare boxProgress: Box;
  declare lblProgress: Label;

  /** The shown phase, from 1. */
  private index = 1;
  private readonly loader = new RankingLoader();
  private readonly latestRewards = new LatestOnly(this);

  /**
   * Empty podium places and an empty reward box stand in until the answers arrive. The jump to the
   * first phase with a reward happens here alone, so a later event does not pull the player away
   * from the phase he is looking at.
   */
  protected override onCreate(): void {
    this.showPodium([]);
    this.loader.show(this.lstRank, { type: rankType }, (answer) => this.showRanking(answer));
    NewItemIcon.drawChildsInBox(this.boxReward, []);
    const show = (): void => {
      // The view may have been closed while the request was under way.
      if (this.destroyed) return;
      this.index = this.firstClaimable();
      this.showPhase();
    };
    this.manager.reqLadderTowerLoader().then(show, () => {}); // the request has told the player
  }

  /**
   * The loader is held by this view and has to be disposed of along with it.
   */
  override destroy(destroyChildren?: boolean): void {
    this.loader.dispose();
    super.destroy(destroyChildren);
  }

  private get manager(): LadderManager {
    return gameGlobal.manager.ladder;
  }

  // ---------------------------------------------------------------- ranking

  private showRanking({ myRank, topThree }: pb.RankLoadByUserOffsetAck): void {
    // An answer without a top three leaves the podium as it stands.
    if (topThree.length) this.showPodium(topThree);
    this.viewMine.visible = Boolean(myRank);
    if (myRank) this.viewMine.updateData(myRank);
  }

  /**
   * Pairs the children of `boxTop` with the rows by position, so their order in the layout has to
   * match the ranking. Places beyond the rows lose their figure and score and show the vacant
   * text.
   */
  private showPodium(rows: readonly pb.RankUser[]): void {
    for (let place = 0; place < this.boxTop.numChildren; place++) {
      const box = this.boxTop.getChildAt(place) as Box;
      const row = rows[place];
      const figure = box.getChildByName('viewAvatar') as WgtAvatarView;
      figure.visible = row !== undefined;
      if (row) figure.showDisplay(row.display, row.gender, { motion: screenMotion });
      (box.getChildByName('lblName') as Label).text = row?.name ?? '虚位以待';
      (box.getChildByName('lblScore') as Label).text = row ? `${row.score}层` : '';
    }
  }

  protected onLstRankCellClick(_event: unknown, index: number): void {
    const row = this.lstRank.getItem(index) as pb.RankUser | undefined;
    // The player's own row opens nothing.
    if (!row || row.id === gameGlobal.manager.player.me.userId) return;
    openScreen('ShowPlayerDetailsDlg', 'popup', { params: [row.serverId, row.id] });
  }

  // ---------------------------------------------------------------- phases

  private firstClaimable(): number {
    for (let phase = 1; phase <= Data.maxLadderTowerPhases; phase++)
      if (this.manager.checkCourseRewardCanGotByIndex(phase, phase)) return phase;
    return 1;
  }

  onUpdateNpcMark(): void {
    // `ready` is false before the first load and again after the floor has changed; until the next
    // load the phase is not redrawn by events.
    if (this.manager.ready) this.showPhase();
  }

  /**
   * Draws the phase at `index` from the table row and the manager's maps. Each arrow's badge tells
   * of a reward anywhere on its side. At the ends the range is empty, such as 1 to 0 for phase 1,
   * and gives false.
   */
  private showPhase(): void {
    const { index, manager } = this;
    const row = Data.getLadderTowerPhase(index);
    if (!row) return;
    const last = Data.maxLadderTowerPhases;
    this.btnArrow.visible = index > 1;
    this.btnArrow.badge = manager.checkCourseRewardCanGotByIndex(1, index - 1);
    this.btnArrow1.visible = index < last;
    this.btnArrow1.badge = manager.checkCourseRewardCanGotByIndex(index + 1, last);
    this.lblTarget.text = String(row.target);
    this.lblFloor.text = String(row.progress);
    const state = manager.allRewardStat?.get(index) ?? AwardStatus.none;
    showClaim({ btnGet: this.btnGetCourse, imgTaken: this.imgHasGet }, state);
    // Has to follow `showClaim`, because it reads what that call has made visible: progress
    // appears only when there is neither a claim button nor a taken mark.
    this.boxProgress.visible = !this.btnGetCourse.visible && !this.imgHasGet.visible;
    // A phase missing from the map counts as 0 players.
    this.lblProgress.text = `${manager.allRankNum?.get(index) ?? 0}/${row.target}`;
    void this.showRewards(row.progressReward);
  }

  /**
   * Turning pages quickly starts several loads; `latestRewards` stands between them and the box,
   * and an empty result leaves the box untouched.
   */
  private async showRewards(lootId: number): Promise<void> {
    const rewards = await this.latestRewards.of(loadLoot(lootId));
    if (!rewards) return;
    NewItemIcon.drawChildsInBox(this.boxReward, rewards);
  }

  /**
   * Serves both arrows and tells them apart by the clicked one. It checks no bounds itself:
   * `showPhase` hides the arrow that would lead below 1 or past the last phase.
   */
  protected onBtnArrowClick({ currentTarget }: PointerInput): void {
    this.index += currentTarget === this.btnArrow ? -1 : 1;
    this.showPhase();
  }

  protected async onBtnGetCourseClick(): Promise<void> {
    // On success the manager marks the phase as claimed in its own map, from which `showPhase`
    // then reads the new state.
    await this.manager.reqLadderTowerRankTowerReward(this.index);
    if (!this.destroyed) this.showPhase();
  }
}

export class LadderRankCellView extends CellView {
  declare lblRank: Label;
  declare lblName: Label;
  declare lblScore: Label;
  declare lblCombat: Label;
  declare imgWatch: ImageView;

  /**
   * Also fills the player's own line, `viewMine`. Ranks count from 0, so rank 0 is shown as 1.
   */
  override updateData({ id, rank, name, score, combat }: pb.RankUser): void {
    this.lblRank.text = String(rank + 1);
    this.lblName.text = name;
    this.lblScore.text = `${score}层`;
    this.lblCombat.text = formatBigNumber(Number(combat));
    // Matches `onLstRankCellClick`, which opens no details for the player himself.
    this.imgWatch.visible = id !== gameGlobal.manager.player.me.userId;
  }
}

/*
 * Lists the targets of one type, claimed ones last, and shows the first reward and the description
 * of the chain's final target. Opening, a changed condition, a reconnect and a claim all end in
 * showTargets, which reads the state from the manager anew. The dialog itself keeps nothing but
 * the type.
 */
import { Data } from '#data';
import { type Label, reportError } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { LatestOnly } from '../../base/LatestOnly';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import { AwardStatus, awardStatusOf } from '../../shell/constants/awardStatus';
import { qualityTextColors } from '../../shell/constants/colors';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage } from '../../shell/messages';
import { succeeds } from '../../shell/succeeds';
import { toChineseNumber } from '../../shell/text/chineseNumber';
import { type TargetRow, TargetRowView } from '../targets/TargetRowView';

export class SevenTargetCellView extends TargetRowView {}

/** All targets of one kind. */
export class SevenTargetDetailDlg extends BaseDialog {
  override _modelEvents = [GameEvent.CONDITION_CHANGED, GameEvent.NET_RECONNECTED];

  declare lstTarget: List;
  declare lblLast: Label;
  declare viewLast: ItemIcon;
  declare lblItem: Label;

  private readonly latest = new LatestOnly(this);

  constructor(private readonly type = 1) {
    super();
    // The rows read the manager's state without waiting for it, so it has to be loaded first:
    // isFinish answers false for a type it has no entry for.
    this.addPreLoad(gameGlobal.manager.sevenTarget.prepareData());
  }

  protected override onCreate(): void {
    this.showTargets().catch(reportError);
  }

  async onNetReconnected(): Promise<void> {
    // The state is loaded again before the redraw; if that fails, the old rows stay.
    const isLoaded = await succeeds(gameGlobal.manager.sevenTarget.prepareData());
    if (isLoaded && !this.destroyed) this.onConditionChanged();
  }

  onConditionChanged(): void {
    this.showTargets().catch(reportError);
  }

  private async showTargets(): Promise<void> {
    const { sevenTarget, condition } = gameGlobal.manager;
    const targets = await this.latest.of(sevenTarget.getContentTablesByType(this.type));
    const last = targets?.at(-1);
    // An empty chain, or no result from latest, leaves the screen as it was.
    if (!targets || !last) return;
    const rows = targets.map(toRow);
    const isClaimed = ({ status }: TargetRow): boolean => status === AwardStatus.claimed;
    // Filtering twice keeps the chain's order in both groups: with 1 and 2 of four claimed, the
    // list reads 3, 4, 1, 2.
    this.lstTarget.data = [...rows.filter((row) => !isClaimed(row)), ...rows.filter(isClaimed)];
    const { key = 0, value = 0 } = last.rewards[0] ?? {};
    const item = Data.getItem(key);
    this.viewLast.showItem(key);
    this.viewLast.count = value;
    this.lblItem.text = item?.name ?? '';
    this.lblItem.color = qualityTextColors[item?.color ?? 1] ?? '#ffffff';
    // The text comes last, so the rows and the icon don't wait for it.
    const text = await this.latest.of(condition.getDesc(last.targetContent, false));
    if (text !== undefined) this.lblLast.text = text;
  }

  protected async onLstTargetCellChildClick(_event: unknown, index: number): Promise<void> {
    // Claimed rows have moved, so the index is no place in the chain; the id comes from the row
    // itself.
    const { id, status } = this.lstTarget.getItem(index) as TargetRow;
    if (status !== AwardStatus.claimable) {
      queueErrorMessage('未完成条件，无法领取');
      return;
    }
    const isTaken = await gameGlobal.manager.sevenTarget.reqGetReward(id);
    if (isTaken && !this.destroyed) await this.showTargets();
  }
}

/**
 * Freezes the state at the time of the call, so rows must be built again after a claim. An id of
 * 203 gives stage 3.
 */
function toRow({ id, targetContent, rewards }: Data.SevenTargetContent): TargetRow {
  const { sevenTarget } = gameGlobal.manager;
  return {
    id,
    condition: targetContent[0] ?? null,
    rewards,
    status: awardStatusOf(sevenTarget.isFinish(id), sevenTarget.hasGetedReward(id)),
    stage: toChineseNumber(sevenTarget.parserContentTableId(id).subid),
    todo: '领取',
  };
}

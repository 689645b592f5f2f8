/*
 * Lists the travel copy when its conditions are met. Creating the view just sends the request; the
 * list is filled when the load event arrives, and rebuilt on each later one.
 */
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { TRAVEL_ID } from '../travel/sights';
import type { TemperingCellView } from './TemperingCellView';
import { type TravelChallengeState, travelChallenge } from './TravelChallengeState';

/** The experience copies that the player may enter. */
export class TemperingView extends View {
  override _modelEvents = [GameEvent.COPY_TRAVEL_LOAD_ACK];

  declare lstItem: List;

  protected override onCreate(): void {
    const { copyTravel, guide } = gameGlobal.manager;
    // A failed request leaves the list as it is; the empty handler keeps the rejection from going
    // unhandled.
    copyTravel.reqTravelLoad(TRAVEL_ID).catch(() => {});
    // The guide points at the button inside a row, and gets null while that row has no cell.
    const buttonOf = (index: number) =>
      (this.lstItem.getCell(index) as TemperingCellView | null)?.btnGoIn ?? null;
    guide.registCompFun(GuideTargetId.TEMPERING_LIST, this.lstItem, buttonOf);
  }

  /** Also on a new day, which brings refreshes back. */
  onCopyTravelLoadAck(): void {
    // Built anew each time, because the state holds the remaining count as a copy. Without a
    // travel state the list is empty and shows the layout's text for that.
    const travel = travelChallenge();
    this.lstItem.data = travel ? [travel] : [];
  }

  protected onLstItemRender(cell: TemperingCellView, index: number): void {
    cell.setData(this.lstItem, this.lstItem.getItem(index) as TravelChallengeState);
  }
}

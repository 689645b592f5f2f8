/*
 * Runs a copy made of waves. Once the rows for the waves have loaded, the scene listens for
 * removed actors, starts the fight and sends the main actor to the place of the current wave. A
 * removal that leaves no enemy asks for the next start of the AI, raises the wave index and walks
 * on. The end message stops the fight and opens the rewards, from which the player leaves at once
 * or first pays for a larger share.
 */
import { Data, gameConf } from '#data';
import type { Point } from '#engine';
import { pb } from '#pb';
import type { CostButton } from '../../items/costs/CostButton';
import { netService } from '../../net/netService';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { checkItemEnough } from '../../shell/costs';
import { getDropRewards } from '../../shell/dropRewards';
import { findView } from '../../shell/findView';
import { gameGlobal } from '../../shell/gameGlobal';
import { parseItemPairs, parseKeyValuePairs } from '../../shell/text/parseLists';
import { PathMode } from '../actor/WalkingActor';
import { WHOLE } from '../codes';
import { ResCopyBattle } from './ResCopyBattle';
import { leaveTo, showRewardThen } from './results';

/** Wave after wave; the player walks to meet each. */
export class ResourceCopyBattle extends ResCopyBattle {
  private _missionId = 0;
  private _missionPos: Point[] = [];
  private isClaiming = false;

  get curMissionId(): number {
    return this._missionId;
  }

  override initData(copyInfo: pb.SceneCopyInfo | undefined): void {
    // A resumed copy goes on at its wave: with waves at 3 the first walk leads to _missionPos[3],
    // the fourth place. A fresh entry begins at 0.
    this._missionId = copyInfo?.resourceCopy?.waves ?? 0;
    super.initData(copyInfo);
  }

  /** Where the waves come is good to know, but they come anyway. */
  protected override async startGame(): Promise<void> {
    const ids = Data.getResourceCopy(this.copyId)?.monsterRefreshIds ?? [];
    // A failed load becomes an empty list, so the fight still starts and only the walking falls
    // away.
    const rows = await Data.getMonsterRefreshAsync(ids).catch(() => []);
    // The scene may have ended during the wait; going on would add the listener and start actors
    // in a scene that was left.
    if (!this.isRunning) return;
    this._missionPos = rows.flatMap((row) => (row ? [{ x: row.positionX, y: row.positionY }] : []));
    battleEvents.on(BattleEvent.ACTOR_REMOVE, this, this.onRemoveActor);
    super.startGame();
    this.moveToPos();
  }

  private moveToPos(): void {
    // Beyond the last place there is nothing to walk to, and the actor stays where he is.
    const place = this._missionPos[this._missionId];
    if (place) this.actorTeam.mainActor?.tweenMoveTo(place.x, place.y, null, PathMode.EXACT);
  }

  private onRemoveActor(): void {
    // Many actors may fall in one wave, but only the removal that leaves no enemy moves the index.
    if (!this.isSend || !this.actorTeam.isNoEnemy()) return;
    gameGlobal.manager.fight.reqCopyStartAI();
    this._missionId++;
    this.moveToPos();
    battleEvents.event(BattleEvent.START_NEXT_MISSION);
  }

  /** The copy gives everything at its end. */
  onDrop(_goods: pb.Goods | undefined): void {}

  override clear(): void {
    battleEvents.off(BattleEvent.ACTOR_REMOVE, this, this.onRemoveActor);
    super.clear();
    this._missionPos.length = 0;
  }

  // ---------------------------------------------------------------- result

  showResult({ goodsChanges }: pb.ResourceCopyFightEndNtf): void {
    this.endCopy();
    const more = { view: this.createMoreButton(), notclose: true, click: () => void this.claimMore() };
    showRewardThen(this, goodsChanges, () => leaveTo(this), {
      btns: [{ label: '我知道了' }, more],
      closeOnClick: false,
      titleSkin: 'resfight/img_tiaozhanshibai.png',
    });
  }

  private createMoreButton(): CostButton {
    const button = new (findView<new () => CostButton>('CostButton')!)();
    const [price] = parseItemPairs(gameConf.resourceDoubleRewardCost);
    // The setting counts in parts of WHOLE: an entry of twice WHOLE gives 2 on the label, and a
    // missing entry gives 1.
    const times = Number(parseKeyValuePairs(gameConf.awardTimes)[this.type] ?? WHOLE) / WHOLE;
    button.label = `${times}倍领取`;
    button.setFlagSkin('resfight/img_tuijian.png');
    if (price) button.setCost(price.idx, price.count);
    return button;
  }

  /** Paid once, however often it is tapped. */
  private async claimMore(): Promise<void> {
    const [cost] = parseItemPairs(gameConf.resourceDoubleRewardCost);
    if (this.isClaiming || !cost || !checkItemEnough(cost.idx, cost.count, { tip: true, openStore: true }))
      return;
    this.isClaiming = true;
    const request = new pb.ResourceCopyDoubleRewardReq({ resourceCopyType: this.type });
    const answer = await netService.sendAndWait(request).catch(() => null);
    // Released after a failed request too, so that the next tap can try again; the player leaves
    // only after an answer.
    this.isClaiming = false;
    if (!answer) return;
    const { player, show } = gameGlobal.manager;
    player.me.updateData(answer.goodsChanges);
    leaveTo(this, () => show.popUpCommonRewardDlg(getDropRewards(answer.goodsChanges)));
  }
}

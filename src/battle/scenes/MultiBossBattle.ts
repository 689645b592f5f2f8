/*
 * Runs a shared boss fight, in which pushed goods fall around the boss, lie a while and fly to the
 * bag. The rank rewards are loaded with the rest of the scene's data and are used at the end. The
 * result then passes through a chain: the goods for taking part, those for the last blow, the
 * ranking, and the way out, each step starting when the one before is closed.
 */
import { Data } from '#data';
import type { pb } from '#pb';
import type { ScatteringDropItem } from '../../hud/drops/ScatteringDropItem';
import { CELL_HEIGHT, CELL_WIDTH } from '../../scene/map/cells';
import { getDropRewards } from '../../shell/dropRewards';
import { findView } from '../../shell/findView';
import { gameGlobal } from '../../shell/gameGlobal';
import type { BattleActor } from '../actor/BattleActor';
import { FightType } from '../codes';
import { loadSceneMonsters } from '../loadSceneMonsters';
import { tellBoss } from './CopyScene';
import { leaveTo, openIfBuilt, rewardsOf, showRewardThen, whenClosed } from './results';
import { ServerBattleScene } from './ServerBattleScene';
import { cellsAround, draw, ThrownGoods } from './thrownGoods';

const rankReward = 4;
const lieMs = 2000;
const dropCells = cellsAround(5);

/** Many players against one boss, which throws out goods while the fight lasts. */
export class MultiBossBattle extends ServerBattleScene {
  override fightType = FightType.MULTI_BOSS;
  private _rankRewards: Data.MultiPlayerBossReward[] = [];
  private readonly _drops = new ThrownGoods<ScatteringDropItem>(lieMs);

  get copyId(): number {
    return this.paramId;
  }

  override loadMonstersData(): Promise<unknown> {
    return loadSceneMonsters(this.sceneId);
  }

  override async prepareData(): Promise<void> {
    await Promise.all([super.prepareData(), this.loadRankRewards()]);
  }

  /** Unknown until the list of bosses has been seen; the fight does without. */
  private async loadRankRewards(): Promise<void> {
    const ids: number[] = gameGlobal.manager.multiBoss.getDetail?.(this.copyId)?.rewardConfigIds ?? [];
    if (!ids.length) return;
    // A failed read becomes an empty list, so it cannot make prepareData fail as a whole.
    const rows = await Data.getMultiPlayerBossRewardAsync(ids).catch(() => []);
    // Sorted downwards, so rewardsOfRank finds the nearest start at or below the rank: with starts
    // 1, 2 and 4, rank 3 passes over 4 and takes 2.
    this._rankRewards = rows
      .flatMap((row) => (row?.type === rankReward ? [row] : []))
      .sort((one, other) => other.startRank - one.startRank);
  }

  private rewardsOfRank(rank: number): readonly Data.ItemInfo[] {
    return this._rankRewards.find(({ startRank }) => startRank <= rank)?.Rewards ?? [];
  }

  override onAddActor(actor: BattleActor): void {
    super.onAddActor(actor);
    tellBoss(actor);
  }

  // ---------------------------------------------------------------- goods while it lasts

  onRecvOnlineReward(goods: pb.Goods | undefined): void {
    const boss = this.actorTeam.getBoss();
    const Drop = findView<typeof ScatteringDropItem>('ScatteringDropItem');
    const rewards = getDropRewards(goods);
    if (this.stopped || !boss?.actorView || !Drop) return;
    const from = boss.actorView.getBodyCenter();
    // The count is read before the loop, so the pops do not shorten it; goods are handed out from
    // the end of the list.
    for (const { x, y } of draw(dropCells, rewards.length)) {
      const [left, top] = [(boss.x + x) * CELL_WIDTH, (boss.y + y) * CELL_HEIGHT];
      this._drops.add(Drop.createItem(rewards.pop()!, left, top, from));
    }
  }

  override executeAI(): void {
    super.executeAI();
    for (const view of this._drops.takeDue()) gameGlobal.manager.fight.itemFlyToBag(view);
  }

  override stop(): void {
    super.stop();
    // What still lies there is removed, not flown to the bag.
    for (const view of this._drops.takeAll()) view.remove();
  }

  // ---------------------------------------------------------------- result

  openFightResult(message: pb.MultiplayerBossFightEndNtf): void {
    this.stopAttack();
    const joined = rewardsOf([...message.dropItemsJoin, ...message.dropItemsTime]);
    showRewardThen(this, joined, () => this.showLastBlow(message));
  }

  private showLastBlow(message: pb.MultiplayerBossFightEndNtf): void {
    const { dropItemsKill, lastKill } = message;
    const params = [rewardsOf(dropItemsKill), lastKill];
    // With no goods for the kill an empty promise takes the dialog's place, and the chain goes on
    // through the same whenClosed.
    const opening = dropItemsKill.length
      ? openIfBuilt('LastDamageResultDlg', 'popup', { params })
      : nothing();
    void whenClosed(this, opening, () => this.showRanking(message));
  }

  private showRanking({ dropItemsRank, rank, ranks, totalScore }: pb.MultiplayerBossFightEndNtf): void {
    const entryOf = (info: pb.RankInfo) => ({ userInfo: info, items: this.rewardsOfRank(info.rank) });
    // dropItemsRank only decides whether the dialog opens; the items shown come from the loaded
    // rank rewards. A missing own rank is passed on as it is.
    const params = [rank && entryOf(rank), ranks.map(entryOf), totalScore];
    const opening = dropItemsRank.length ? openIfBuilt('FightRankRewardDlg', 'popup', { params }) : nothing();
    void whenClosed(this, opening, () => leaveTo(this));
  }
}

/**
 * Defined below the class that uses it, which works since it is called after the module has been
 * evaluated.
 */
const nothing = (): Promise<undefined> => Promise.resolve(undefined);

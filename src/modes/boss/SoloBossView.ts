/*
 * Runs the page on which a strip of bosses stands above the chosen one's figure, loot and buttons.
 * Subclasses supply the data through `bosses`, so the page itself knows no manager of these
 * records. A load ends in showBosses, which fills the strip, settles the choice and calls
 * showBoss; a tap on the strip calls showBoss alone. The list's selected item is the single source
 * for who is chosen. Work that waits for an answer checks `destroyed` before it touches the page
 * again.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import type { pb } from '#pb';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import type { WgtAvatarView } from '../../items/figure/WgtAvatarView';
import { ActorType } from '../../scene/actor/ActorType';
import { gameGlobal } from '../../shell/gameGlobal';
import { showInMiddle } from '../../shell/listLayout';
import { queueMessage } from '../../shell/messages';
import { succeeds } from '../../shell/succeeds';
import type { GiftReward } from '../../shop/vip/GiftRewardDlg';
import type { BossItem } from './BossItem';
import { PersonalBossState } from './bossCodes';
import { chooseBoss, levelOf, newsBeside, type SoloBosses, type SoloBossRow } from './soloBosses';

/** Loot that is seen without scrolling. */
const shownLoot = 5;
const stepMs = 250;
const raisedColor = '#00ff5a';

/** Record and row stay together: the strip may load anew while the player looks at it. */
interface SoloBoss {
  record: pb.PersonalBossInfo;
  row: SoloBossRow;
}

/** Bosses that the player meets alone, one after another: their heads, the chosen one's figure, loot and fight. */
export abstract class SoloBossView extends View {
  declare lstBoss: List;
  declare lstAward: List;
  declare viewAvatar: WgtAvatarView;
  declare btnLeft: Button;
  declare btnRight: Button;
  declare btnKillReward: Button;
  declare imgKillTaken: ImageView;
  declare btnChallenge: Button;
  declare lblCount: Label;

  protected abstract readonly bosses: SoloBosses;
  private readonly latestFigure = new LatestOnly(this);
  private plainCountColor = '';

  protected get boss(): SoloBoss | undefined {
    return this.lstBoss.selectedItem as SoloBoss | undefined;
  }

  protected override onCreate(): void {
    this.viewAvatar.type = ActorType.BOSS;
    // Kept before the first showCount can overwrite it; otherwise the plain colour couldn't come
    // back once the privilege has gone.
    this.plainCountColor = this.lblCount.color;
    // Nothing is chosen yet; showBoss decides about both arrows.
    this.btnLeft.visible = this.btnRight.visible = false;
    gameGlobal.manager.guide.registCompFun(
      this.bosses.listGuide,
      this,
      (index) => this.lstBoss.getCell(index) as BossItem | null,
    );
    keepFresh(this, () => this.load());
  }

  /** Shows what the manager knows now, and keeps the chosen boss. */
  protected showBosses(): void {
    // Read before the list gets new data. The id is kept, not the record, since a load may bring
    // new objects for the same bosses.
    const chosen = this.boss?.record.bossId;
    const bosses = this.bosses.records.flatMap((record): SoloBoss[] => {
      // A record whose boss has no row in the tables is dropped, so later code can rely on both
      // halves.
      const row = this.bosses.rowOf(record.bossId);
      return row ? [{ record, row }] : [];
    });
    this.lstBoss.data = bosses;
    if (bosses.length === 0) return;
    // On the first showing `chosen` is undefined and matches nothing, so chooseBoss picks from the
    // states.
    const kept = bosses.findIndex(({ record }) => record.bossId === chosen);
    if (kept >= 0) this.lstBoss.selectedIndex = kept;
    else {
      const { selected, first } = chooseBoss(bosses.map(({ record }) => record.status));
      this.lstBoss.selectedIndex = selected;
      if (selected > 0) this.lstBoss.scrollTo(first);
    }
    // Needed even if the index is the same as before, because the record behind it may have
    // changed.
    this.showBoss();
  }

  protected async load(): Promise<void> {
    if ((await succeeds(this.bosses.load())) && !this.destroyed) this.showBosses();
  }

  // ---------------------------------------------------------------- the strip

  protected onLstBossRender(cell: BossItem, index: number): void {
    const { record, row } = this.lstBoss.getItem(index) as SoloBoss;
    cell.selected = this.lstBoss.selectedIndex === index;
    // Asked without tips: drawing a cell must not bring up messages.
    cell.showLevel(levelOf(row), this.isLocked(index));
    cell.badge = this.hasNews(record);
    void cell.showMonster(row.monster);
  }

  protected onLstBossSelect(): void {
    // Cells learn in their render handler whether they are selected, so the mark moves only when
    // the strip is drawn again.
    this.lstBoss.refresh();
    this.showBoss();
  }

  protected onBtnLeftClick(): void {
    this.step(-1);
  }
  protected onBtnRightClick(): void {
    this.step(1);
  }

  private step(places: number): void {
    const index = this.lstBoss.selectedIndex + places;
    // Stops at both ends; the strip doesn't wrap around.
    if (index < 0 || index >= this.lstBoss.length) return;
    this.lstBoss.selectedIndex = index;
    this.lstBoss.tweenTo(index, stepMs);
  }

  // ---------------------------------------------------------------- the chosen one

  /** Everything about the chosen boss; also when only his record or the chances have changed. */
  protected showBoss(): void {
    const { boss } = this;
    // The chances belong to the player and not to a boss, so they are shown even when none is
    // chosen.
    this.showCount();
    if (!boss) return;
    const { selectedIndex, length } = this.lstBoss;
    this.btnLeft.visible = selectedIndex > 0;
    this.btnRight.visible = selectedIndex < length - 1;
    // One flag for each boss in strip order, so that the arrows can carry a badge for bosses to
    // either side of the chosen one.
    const news = (this.lstBoss.array as SoloBoss[]).map((each) => this.hasNews(each.record));
    const { left, right } = newsBeside(news, selectedIndex);
    this.btnLeft.badge = left;
    this.btnRight.badge = right;
    const { record, row } = boss;
    this.btnKillReward.badge = record.firstKillAward;
    // A reward that still waits gives the button a badge instead; the two marks exclude each
    // other.
    this.imgKillTaken.visible = record.status === PersonalBossState.HAS_KILLED && !record.firstKillAward;
    // Only chances count here. A locked boss can leave the button usable, and the click then tells
    // what stands in the way.
    this.btnChallenge.disabled = !this.mayFight(record);
    this.btnChallenge.badge = isNew(record) && this.mayFight(record);
    this.showLoot(row);
    void this.showFigure(row.monster);
  }

  protected showCount(): void {
    const { chances, chancesOfDay } = this.bosses;
    // The personal manager holds -1 until it has loaded; with 5 a day that reads 0/5.
    this.lblCount.text = `${Math.max(0, chances)}/${chancesOfDay.most}`;
    this.lblCount.color = chancesOfDay.isRaised ? raisedColor : this.plainCountColor;
  }

  private hasNews(record: pb.PersonalBossInfo): boolean {
    return record.firstKillAward || (isNew(record) && this.mayFight(record));
  }

  private mayFight(record: pb.PersonalBossInfo): boolean {
    // With no chances left, a boss never fought can still be met if the first fight is free.
    return this.bosses.chances > 0 || (this.bosses.isFirstFree && isNew(record));
  }

  private async showFigure(monsterId: number): Promise<void> {
    // Quick steps can have several monsters loading at once, so all go through the one
    // latestFigure. An empty result leaves the figure as it is.
    const monster = await this.latestFigure.of(Data.getMonsterAsync(monsterId));
    if (monster) this.viewAvatar.pose(monster.displayID);
  }

  private showLoot({ lootShow }: SoloBossRow): void {
    const { lstAward } = this;
    // Ids without an item in the tables would leave gaps, so they go before the row is measured
    // and centred.
    const loot = lootShow.filter((id) => Data.getItem(id) !== null);
    showInMiddle(lstAward, loot, shownLoot);
    // Five pieces fit and stay still; from the sixth on the row gives when pulled.
    lstAward.enableElastic = loot.length > shownLoot;
    lstAward.scrollTo(0);
  }

  protected onLstAwardRender(
    cell: { setData(itemId: number, count: number, showCount: boolean): void },
    index: number,
  ): void {
    cell.setData(this.lstAward.getItem(index) as number, 1, false);
  }

  // ---------------------------------------------------------------- fight

  protected onBtnChallengeClick(): void {
    const { boss } = this;
    if (!boss || this.isLocked(this.lstBoss.selectedIndex, true)) return;
    gameGlobal.manager.fight.tryEnterPersonalBossBattle(boss.row.id, this.bosses.kind);
  }

  /** With `tips` the player hears what stands in the way. */
  protected isLocked(index: number, tips = false): boolean {
    // The order of the checks matters. A beaten boss is open whatever its conditions say now; then
    // an unmet condition locks; only then does LOCKING mean that an earlier boss still stands. An
    // index without a boss counts as locked.
    const boss = this.lstBoss.getItem(index) as SoloBoss | undefined;
    if (!boss) return true;
    const { record, row } = boss;
    if (record.status === PersonalBossState.HAS_KILLED) return false;
    if (!gameGlobal.manager.condition.checkIsEnough(row.condition, tips)) return true;
    if (record.status !== PersonalBossState.LOCKING) return false;
    if (tips) queueMessage('请先挑战前面的BOSS');
    return true;
  }

  // ---------------------------------------------------------------- first kill

  /** What waits is handed over at once; the dialog then tells that it has been taken. */
  protected async onBtnKillRewardClick(): Promise<void> {
    const { boss } = this;
    if (!boss) return;
    const { record, row } = boss;
    const take = async (): Promise<boolean> => {
      const isTaken = await this.bosses.takeFirstKill(record.bossId);
      // Taking may clear the flag on the record, so strip and badges are drawn again even when the
      // dialog isn't open yet.
      if (!this.destroyed) this.showBosses();
      return isTaken;
    };
    // Read before taking, which may clear it on this same record. After a success the dialog gets
    // canget and hasgot both true; after a failure hasgot is false and getFunc can try again.
    const waits = record.firstKillAward;
    const hasgot = waits ? await take() : record.status === PersonalBossState.HAS_KILLED;
    if (this.destroyed) return;
    const gift: GiftReward = {
      title: 'common.d/title/img_firstkillreward.png',
      reward: row.firstdropitem,
      desc: '首杀奖励',
      canget: waits,
      hasgot,
      getFunc: take,
    };
    void openScreen('GiftRewardDlg', 'popup', { params: [gift] });
  }
}

const isNew = ({ status }: pb.PersonalBossInfo): boolean => status === PersonalBossState.NEVER_FIGHT;

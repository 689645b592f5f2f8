/*
 * Draws the ladder as a scrolling column and starts fights, sweeps and purchases from it.
 * ArenaManager owns the data: requests change its fields, its event leads to onUpdateNpcMark, and
 * that redraws the count each time but the column only for a new ladder. ladderPlaces and
 * actionFor decide where things stand and which button a cell gets; this view turns their answers
 * into nodes.
 */
import { gameConf, openTypeKey } from '#data';
import { type DisplayNode, type Label, NodeEvent, type Panel, reportError } from '#engine';
import { pb } from '#pb';
import { ImageView } from '../../base/component/ImageView';
import { View } from '../../base/View';
import { claim } from '../../core/claim';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { openScreen } from '../../core/link/openScreen';
import { Privilege } from '../../shell/constants/Privilege';
import { CurrencyId, checkItemEnough } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { playerConfirms, queueErrorMessage } from '../../shell/messages';
import { parseItemPairs } from '../../shell/text/parseLists';
import { ui } from '../../shell/ui';
import { ActorCellView } from './ActorCellView';
import { actionFor, type Decoration, type LadderPlace, ladderPlaces } from './ladderPlaces';

/**
 * The privilege is added to this for the total: with 2 extra fights and 3 left the label reads
 * "3/7".
 */
const dailyFights = 5;
const mergedArena = 0;
/**
 * The widths are set by hand because place and the mirroring need them at once to work out x.
 */
const pictures: Record<Decoration['kind'], { skin: string; width: number }> = {
  cloud: { skin: 'arena/img_yunduo.png', width: 480 },
  podium: { skin: 'arena/img_dizuo02.png', width: 204 },
  pedestal: { skin: 'arena/img_xiaodiz.png', width: 160 },
  stairs: { skin: 'arena/img_louti.png', width: 120 },
};

/** The best ten and the player among his neighbours, on a column that is climbed by fights. */
export class ArenaView extends View {
  override _modelEvents = [GameEvent.UPDATE_NPC_MARK];
  declare boxLst: Panel;
  declare labNum: Label;

  /**
   * The cells of the current column, kept apart from the decorations so that scrolling can hide
   * them.
   */
  private cells: ActorCellView[] = [];
  /** The ladder that the column shows. */
  private shownRanks: readonly pb.ChampionUserInfo[] | undefined;
  /**
   * Everything place has put on the column, cells and decorations alike; the next redraw destroys
   * it all.
   */
  private readonly drawn: DisplayNode[] = [];

  protected override onCreate(): void {
    const { show } = gameGlobal.manager;
    this.boxLst.vScrollBar!.elasticDistance = 0;
    this.boxLst.vScrollBar!.on(NodeEvent.CHANGE, this, this.hideFarCells);
    void show.checkMergeOpenTips(mergedArena);
    // Shows the count the manager already holds, before the load below is answered.
    this.showFights();
    this.load(false);
  }

  protected onBtnRefreshClick(): void {
    this.load(true);
  }

  /** Something has been loaded, bought or fought out; perhaps a new day has begun. */
  onUpdateNpcMark(): void {
    this.showFights();
    // A purchase or sweep keeps the same array, so the column and its scroll position stay. After
    // a load the direct call below redraws, and the manager's later event finds nothing new.
    if (this.shownRanks !== gameGlobal.manager.arena.ranks) this.showLadder();
  }

  private load(goesToEnd: boolean): void {
    gameGlobal.manager.arena.reqChampionLoad().then(() => {
      // The answer may arrive after the view was closed, when its nodes can no longer be used.
      if (this.destroyed) return;
      this.onUpdateNpcMark();
      if (goesToEnd) this.boxLst.vScrollBar!.value = this.boxLst.vScrollBar!.max;
    }, reportError);
  }

  private showFights(): void {
    const { arena, vip } = gameGlobal.manager;
    const most = dailyFights + vip.getMyPrivilege(Privilege.arenaFights);
    this.labNum.text = `${Math.max(0, arena.remainTimes)}/${most}`;
  }

  // ---------------------------------------------------------------- the column

  private showLadder(): void {
    const { arena, player } = gameGlobal.manager;
    this.shownRanks = arena.ranks;
    const ranks = arena.ranks ?? [];
    const found = ranks.findIndex(({ id }: pb.ChampionUserInfo) => id === player.me.userId);
    // Who has never fought stands below all others.
    const own = found < 0 ? ranks.length : found;
    // Index and rank differ, as the list holds the best and then the neighbours: at index 11 with
    // myRank 240, own is 11 and ownRank 241. Somebody missing from 10 entries gets own 10 and
    // ownRank 11.
    const ownRank = (ranks[found]?.myRank ?? ranks.length) + 1;
    // Here 0 means no place; ArenaAwardDlg and ArenaWinDlg read it that way, so the assumed rank
    // below the others must not be stored.
    player.me.arenaRank = found < 0 ? 0 : ownRank;
    const { places, decorations, height } = ladderPlaces(ranks.length, own);
    // splice empties the array and hands over its nodes in one step, so drawn is ready for the new
    // column.
    for (const node of this.drawn.splice(0)) node.destroy();
    this.cells = [];
    // Decorations are added before the cells and therefore lie behind them.
    for (const decoration of decorations) this.decorate(decoration);
    for (const [position, entry] of ranks.entries()) {
      const cell = this.place(new ActorCellView(), places[position]!);
      cell.showEntry(entry, position === own);
      // The action is null where no fight is offered, which hides the button; "crush" leads to a
      // sweep, anything else to a real fight.
      const action = actionFor(position, own, ownRank, ranks.length);
      cell.btn.visible = action !== null;
      cell.btn.label = action === 'crush' ? '碾压' : '挑战';
      cell.btn.on(NodeEvent.CLICK, this, () => {
        if (action === 'crush') void arena.reqChampionSweep(entry.myRank, entry.id);
        else void this.challenge(entry);
      });
      // Each position has its own guide target. It is registered again with every redraw because
      // the former button has been destroyed.
      gameGlobal.manager.guide.registerComp(GuideTargetId.ARENA_LIST_BTN + position, cell.btn);
      this.cells.push(cell);
    }
    this.place(new ImageView(), { side: 'center', margin: 0, y: height }); // scrolls this far
    // New cells are visible until told otherwise, and no scroll event need follow a redraw.
    this.hideFarCells();
  }

  private decorate({ kind, isMirrored = false, ...place }: Decoration): void {
    const image = new ImageView();
    const { skin, width } = pictures[kind];
    Object.assign(image, { skin, width, mouseEnabled: false });
    this.place(image, place);
    if (!isMirrored) return;
    // Flipping turns the picture over its own x, so it would end up to the left. Stairs of width
    // 120 at x 300 would cover 180 to 300; moving x to 420 brings them back to 300 to 420.
    image.scaleX = -1;
    image.x += width;
  }

  private place<Node extends DisplayNode>(node: Node, { side, margin, y }: LadderPlace): Node {
    const { width } = this.boxLst;
    // The node must have its width by now. On a column 700 wide, a node of 200 with margin 20 gets
    // x 20 on the left, 480 on the right and 250 in the centre.
    const x = { left: margin, right: width - margin - node.width, center: (width - node.width) / 2 }[side];
    Object.assign(node, { x, y });
    this.drawn.push(node);
    return this.boxLst.addChild(node);
  }

  /** Figures out of sight rest. */
  private hideFarCells(): void {
    const top = this.boxLst.vScrollBar!.value;
    // With top 400 and a height of 900, a cell of height 312 at y 50 ends at 362 and is hidden,
    // while one at y 100 reaches 412 and shows. A cell at y 1300 starts just past the edge and is
    // hidden.
    for (const cell of this.cells)
      cell.visible = cell.y + cell.height > top && cell.y < top + this.boxLst.height;
  }

  // ---------------------------------------------------------------- fights

  private async challenge({ myRank: targetRank, id: userId }: pb.ChampionUserInfo): Promise<void> {
    const { fight } = gameGlobal.manager;
    // Asked before the request, so that no challenge is sent for a battle the player cannot enter
    // now.
    if (!fight.tryEnterSceneCheck(Number(gameConf.jjcBattleMap))) return;
    const answer = await claim(new pb.ChampionChallengeReq({ targetRank, userId }), { kind: 'arena' });
    if (answer?.enemy) fight.tryEnterArenaBattle(answer.enemy);
  }

  /** Asks again after each purchase, at the next price. */
  protected async onBtnAddClick(): Promise<void> {
    const { arena } = gameGlobal.manager;
    const prices = parseItemPairs(String(gameConf.jjcFightCountPrice)).map(({ count }) => count);
    for (;;) {
      // buyTimes is read anew in each round, as the purchase has changed it. With prices 50, 100,
      // 100 and one purchase made, this gives price 100 and 2 of 3 left; past the end both are 0.
      const price = prices[arena.buyTimes] ?? 0;
      const left = Math.max(0, prices.length - arena.buyTimes);
      if (!(await playerConfirms(purchaseText(price, left, prices.length)))) return;
      if (left === 0) return queueErrorMessage('今日购买次数已用完');
      // The ingots are checked first, so too few bring a tip and no request. A purchase that fails
      // ends the loop too.
      if (!checkItemEnough(CurrencyId.INGOT, price, { tip: true }) || !(await arena.reqChampionBuy())) return;
      // Without this the next question would open over a view that was closed meanwhile.
      if (this.destroyed) return;
    }
  }

  protected onBtnAwardClick(): void {
    openScreen('ArenaAwardDlg', 'popup', { params: [gameGlobal.manager.player.me.arenaRank] });
  }
  protected onBtnHelpClick(): void {
    void ui.showHelp(openTypeKey.jjc, true);
  }
}

/**
 * Checks the ingots without a tip, just to colour the price: green when they suffice, red when
 * not.
 */
function purchaseText(price: number, left: number, all: number): string {
  const color = checkItemEnough(CurrencyId.INGOT, price) ? '#00ff00' : '#ff0000';
  return (
    `是否花费<span style='color:${color}'>${price}元宝</span>购买1次挑战次数<br>` +
    `今日剩余<span style='color:#00ff00'>（${left}/${all}）</span><br>挑战次数每日凌晨5点刷新`
  );
}

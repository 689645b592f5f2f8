/*
 * Draws the eight places, the disc and one button that either activates a full set or strengthens
 * the selected place. `draw` repaints from what the manager holds now, while `refresh` also asks
 * which place to raise next and selects it. Both lead to `showPrice`, which sets the label, the
 * state and the costs of the button. Model events lead to `draw` alone, so the player's selection
 * survives them. Answers that take time pass through a `LatestOnly`, and an undefined result is
 * dropped.
 */
import type { Data } from '#data';
import type { Box } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { LatestOnly } from '../../base/LatestOnly';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';
import { showCosts } from '../../items/costs/showCosts';
import type { CommonCombatView } from '../../items/widgets/CommonCombatView';
import { checkCostsEnough } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage } from '../../shell/messages';
import { ui } from '../../shell/ui';
import { DiagramAtlasDlg } from './DiagramAtlasDlg';
import { DiagramBagDlg } from './DiagramBagDlg';
import { diagramParts } from './DiagramManager';
import type { DiagramPartView } from './DiagramPartView';
import { DiagramPropDlg } from './DiagramPropDlg';
import { DiagramTipsDlg } from './DiagramTipsDlg';

/** Under which the power of the trigrams is counted. */
const powerKey = 1050;
const badge = { step: 34, activate: 36 } as const;
const lineIntervalMs = 2300;

/** The eight trigrams that the role wears. */
export class DiagramView extends View {
  override _modelEvents = [GameEvent.DIAGRAM_CHANGED, GameEvent.BADGE_UPDATE];

  declare viewCombat: CommonCombatView;
  /** The disc in the middle, one picture a part. */
  declare boxDiagrams: Box;
  declare aniBo: AniView;
  declare aniXian: AniView;
  declare aniSuccess: AniView;
  declare lstCost: List;
  declare btnFunc: Button;

  /**
   * 0 while no place is chosen; `showPrice` then asks for no price.
   */
  private selectedPart = 0;
  private costs: readonly Data.ItemInfo[] = [];
  /**
   * Kept apart from the guard for prices, since `draw` may ask for a price while a choice is still
   * pending.
   */
  private readonly latestChoice = new LatestOnly(this);
  private readonly latestPrice = new LatestOnly(this);

  /**
   * Brings back the timer that `sleep` has cleared, if a set still waits.
   */
  awaken(): void {
    this.showReadiness();
  }
  sleep(): void {
    this.clearTimer(this.drawLines);
  }

  onDiagramChanged(): void {
    // Wearing a piece raises this event and a badge update, and both ask for the same later
    // `draw`.
    this.callLater(this.draw);
  }
  /** The server may have sent other pieces or sets. */
  onBadgeUpdate(...types: number[]): void {
    // Loading, wearing and activating name this badge and so redraw. Strengthening names another
    // one, which is why `onBtnFuncClick` refreshes after it.
    if (types.includes(badge.activate)) this.callLater(this.draw);
  }
  protected override onCreate(): void {
    const { badge: badges } = gameGlobal.manager;
    this.viewCombat.followModule(powerKey);
    badges.on(this.btnFunc, badge.step);
    this.start().catch(ui.reportFailure);
  }

  /**
   * The first click on a filled place selects it and the next one opens its tips, while an empty
   * place opens the bag at once. The place ends up selected in each case.
   */
  protected onViewDiagramClick(event: { currentTarget: unknown }): void {
    const part = this.places.indexOf(event.currentTarget as DiagramPartView) + 1;
    const { data } = this.places[part - 1]!;
    if (!data) this.onBtnBagClick();
    else if (part === this.selectedPart) void ui.popup(DiagramTipsDlg, { params: [data, true] });
    this.select(part);
  }

  /**
   * Activation is tested first, as in `showPrice`, so the click does what the label says. For
   * strengthening, a place without a piece or a lack of items ends in a message before a request
   * is sent.
   */
  protected async onBtnFuncClick(): Promise<void> {
    const { diagram } = gameGlobal.manager;
    if (diagram.checkCurDiagramCanActive()) {
      if (await diagram.reqGossipSetActive()) await this.refresh();
    } else if (!diagram.getWorn(this.selectedPart)) queueErrorMessage('请先装备八卦');
    else if (!checkCostsEnough(this.costs)) queueErrorMessage('道具不足');
    else if (await diagram.reqGossipStrengthen(this.selectedPart)) {
      // The view may be destroyed while the server answers, and the animation must not start on it
      // then. After activation `refresh` makes the same test.
      if (this.destroyed) return;
      void playOnce(this.aniSuccess);
      await this.refresh();
    }
  }

  protected onBtnPropClick(): void {
    void ui.popup(DiagramPropDlg);
  }
  protected onBtnAtlasClick(): void {
    void ui.popup(DiagramAtlasDlg);
  }
  protected onBtnBagClick(): void {
    void ui.popup(DiagramBagDlg);
  }

  /**
   * In the order of `diagramParts`: index 2 is the place of part 3.
   */
  private get places(): DiagramPartView[] {
    return diagramParts.map((part) => this.getPart(`viewDiagram${part}`));
  }

  private async start(): Promise<void> {
    // Shows what is known already while the data loads; `refresh` draws again afterwards.
    this.draw();
    await gameGlobal.manager.diagram.prepareData();
    await this.refresh();
  }

  /** Also chooses the place to be raised next. */
  private async refresh(): Promise<void> {
    if (this.destroyed) return;
    this.draw();
    // 0 is a real answer, for when there is nothing to raise: `select` then hides the marks of all
    // places and no price is asked.
    const part = await this.latestChoice.of(gameGlobal.manager.diagram.selectMinPartStrength());
    if (part !== undefined) this.select(part);
  }

  private draw(): void {
    const { diagram } = gameGlobal.manager;
    this.places.forEach((place, index) => {
      const part = index + 1;
      const piece = diagram.getWorn(part);
      place.setData(piece, part, diagram.slots[part] ?? 0);
      place.badge = diagram.checkPartHaveNew(part);
      // The layout builds the pictures in part order too, so one index fits both the place and its
      // picture.
      const picture = this.boxDiagrams.getChildAt(index) as ImageView;
      picture.skin = piece ? SkinPath.getDiagramIcon(piece.config.id) : `diagram/${part}.png`;
      picture.alpha = piece ? 1 : 0.3;
    });
    this.showReadiness();
    this.showPrice().catch(ui.reportFailure);
  }

  private select(part: number): void {
    this.selectedPart = part;
    this.places.forEach((place, index) => {
      place.imgSelect.visible = index + 1 === part;
    });
    this.showPrice().catch(ui.reportFailure);
  }

  /**
   * While a price loads the button is disabled and the cost list empty, so a click cannot use the
   * costs of the place chosen before.
   */
  private async showPrice(): Promise<void> {
    const { btnFunc, selectedPart } = this;
    const { diagram } = gameGlobal.manager;
    const canActivate = diagram.checkCurDiagramCanActive();
    const hasPrice = !canActivate && selectedPart > 0;
    btnFunc.label = canActivate ? '激活' : '强化';
    btnFunc.disabled = hasPrice;
    this.setCosts([]);
    const price = hasPrice ? diagram.getCostItemsByPart(selectedPart) : null;
    // Called with null when there is no price, so that this becomes the guard's latest question as
    // well.
    const rows = await this.latestPrice.of(Promise.resolve(price));
    if (!rows) return;
    // Part 2 at level 4 asks for rows 20004 and 20005. Without the second there is no further
    // level, and the button stays disabled.
    const next = rows[1];
    btnFunc.disabled = !next;
    if (next) this.setCosts(next.item);
    else btnFunc.label = '已满级';
  }

  /**
   * The list shown and the costs that a click is checked against change together here.
   */
  private setCosts(costs: readonly Data.ItemInfo[]): void {
    this.costs = costs;
    showCosts(this.lstCost, costs);
  }

  /** The disc is stirred while a set waits to be activated. */
  private showReadiness(): void {
    const isReady = gameGlobal.manager.diagram.checkCurDiagramCanActive();
    this.aniBo.visible = isReady;
    this.aniXian.visible = isReady;
    // Runs on each `draw` too, so a hidden view clears the timer here instead of starting it.
    if (isReady && this.visible) this.timerLoop(lineIntervalMs, this.drawLines);
    else this.clearTimer(this.drawLines);
  }

  private drawLines(): void {
    void playOnce(this.aniXian);
  }
}

/*
 * Shows one selected beast with its circle of six nodes, the buttons of all four beasts and the
 * cost of the next step. The state of the beasts lives in the godBeast manager; the view keeps
 * only the selection and whether an animation is running. A step sends its request through the
 * manager, plays a clip by way of play, and play redraws everything from the manager at its end.
 * Refreshes that arrive meanwhile are skipped, since that closing redraw picks up their data.
 */
import { Data } from '#data';
import { type Box, type Label, Tween } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { keepFresh } from '../../base/keepFresh';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import { describeProps } from '../../items/props/propTexts';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { toChineseNumber } from '../../shell/text/chineseNumber';
import { ui } from '../../shell/ui';
import type { GrowPanel } from '../shared/GrowPanel';
import { sumAmounts } from '../shared/sumAmounts';
import { beastIds } from './GodBeastManger';
import { GodBeastSkillDlg } from './GodBeastSkillDlg';

/**
 * Has to match the number of imgNode images in the layout. Node ids run on from circle to circle,
 * so node 8 is at place ((8 - 1) % 6) + 1 = 2 of the second circle.
 */
const nodesOfStage = 6;
const fadeMs = 200;
const firstBadge = 146;
const unlit = 'god/img_huidian.png';
const beastSkins: Record<number, string> = { 1: 'qinglong', 2: 'bauhu', 3: 'chuque', 4: 'xuanwu' };

/** Of the six places on the circle, from 1. */
const placeOf = (nodeId: number): number => ((nodeId - 1) % nodesOfStage) + 1;

/** The beasts of the four quarters: unlocked once, then lit node by node. */
export class GodBeastHomeView extends View {
  declare aniBeast: AniView;
  declare aniSwitch: AniView;
  declare aniClick: AniView;
  declare aniTips: AniView;
  declare boxNodes: Box;
  declare imgName: ImageView;
  declare imgClose: ImageView;
  declare imgQulity: ImageView;
  declare imgOpen: Label;
  declare lblTip: Label;
  declare viewGrow: GrowPanel;

  /**
   * Id of the beast on display, from 1 to 4; it may be a locked one.
   */
  private selected = 1;
  /** An animation runs that ends with a step. */
  private isBusy = false;

  protected override onCreate(): void {
    const { badge } = gameGlobal.manager;
    // Beast 1 gets badge 146 and beast 4 gets 149, the same numbers the manager reports after a
    // change.
    for (const id of beastIds) badge.on(this.getBeastButton(id), firstBadge + id - 1);
    keepFresh(this, () => this.load());
    // Gaining or spending items can change whether the next node is affordable, and with it the
    // hint; the costs panel is not redrawn here.
    keepFresh(this, () => this.isBusy || this.showNodes(), GameEvent.ITEM_CHANGED);
  }

  private async load(): Promise<void> {
    await gameGlobal.manager.godBeast.prepareData();
    // The view may have been closed, or a step started, while the data was on its way.
    if (!this.destroyed && !this.isBusy) this.updateView();
  }

  protected onBtnBestClick({ currentTarget }: { currentTarget: unknown }): void {
    const id = beastIds.find((beastId) => this.getBeastButton(beastId) === currentTarget);
    const row = id && Data.getGodBeast(id);
    if (!row || this.isBusy) return;
    // A locked beast can still be selected once the level is reached, because its unlock step is
    // offered on its own page. Only a level that is too low refuses the tap.
    if (this.lastNodeOf(id) === undefined && gameGlobal.manager.player.me.level < row.unlockLevel) {
      queueMessage(`达到${row.unlockLevel}级解锁`);
      return;
    }
    this.selected = id;
    this.updateView();
  }

  protected onImgNodeClick({ currentTarget }: { currentTarget: unknown }): void {
    // An unknown target gives -1 + 1 = 0, which the check on place below turns away.
    const place = this.nodes.indexOf(currentTarget as ImageView) + 1;
    const next = this.nextNode;
    if (!next || !place || place < placeOf(next.id)) return;
    // Tapping beyond the next node only brings the reminder if the next one could be paid for.
    // Otherwise the tap goes to light, which names the item that is lacking.
    if (place > placeOf(next.id) && gameGlobal.manager.godBeast.canPay(next)) queueMessage('请激活前置节点');
    else void this.light(next);
  }

  protected onBtnPropsClick(): void {
    // Node ids up to the last lit one count as lit, which relies on ids rising along each
    // nodeList. A locked beast falls back to 0 and adds nothing.
    const lit = beastIds.flatMap((id) => {
      const last = this.lastNodeOf(id) ?? 0;
      return (Data.getGodBeast(id)?.nodeList ?? []).filter((node) => node <= last);
    });
    const total = sumAmounts(lit.map((id) => Data.getGodBeastNode(id)?.property ?? {}));
    openScreen('PropsDlg', 'popup', { params: [total, 'img_sixiangshux'] });
  }

  protected onBtnPreviewClick(): void {
    openScreen('InheritSuitPreViewDlg', 'popup', { params: [1] });
  }

  protected onImgQulityClick(): void {
    void ui.popup(GodBeastSkillDlg);
  }

  override destroy(destroyChildren?: boolean): void {
    // The fade started by changeCircle may still be running on this box.
    Tween.clearAll(this.boxNodes);
    super.destroy(destroyChildren);
  }

  private updateView(): void {
    const { godBeast } = gameGlobal.manager;
    for (const id of beastIds) {
      const button = this.getBeastButton(id);
      // A missing entry means locked, while stage 0 is an unlocked beast before its first stage; a
      // plain truth test would mix the two up.
      const stage = godBeast.rankDict[id];
      button.isLock = stage === undefined;
      button.selected = id === this.selected;
      this.getPart<Label>(`lblStage${id}`).text =
        stage === undefined ? '未解锁' : `${toChineseNumber(stage)}阶`;
    }
    const row = Data.getGodBeast(this.selected);
    if (!row) return;
    const isLocked = this.lastNodeOf(row.id) === undefined;
    // The list stays empty until all beasts have reached stage 1, so the icon and the hint text
    // about opening the skill exclude each other.
    const [skill] = godBeast.getGodBeastSkills();
    this.imgClose.visible = isLocked;
    this.imgQulity.visible = Boolean(skill);
    if (skill) this.imgQulity.skin = SkinPath.getSkillSkin(Data.getSkillLv(1000 * skill + 1)?.displayID ?? 0);
    this.imgOpen.visible = !skill && !isLocked;
    this.aniBeast.skin = `ani.d/sixiang/${row.resource}.json`;
    this.aniBeast.gray = isLocked;
    this.imgName.skin = `god/img_${beastSkins[row.id]}dianz.png`;
    this.boxNodes.visible = !isLocked;
    this.showNodes();
    this.showStep(row, isLocked);
  }

  private showNodes(): void {
    const { nextNode: next, selected } = this;
    const lit = `god/img_${beastSkins[selected]}dian.png`;
    this.nodes.forEach((node, index) => {
      // With the next node at place 3, places 1 and 2 are lit. Without a next node the whole
      // circle is lit; a locked beast has none either, but its box is hidden.
      node.skin = !next || index + 1 < placeOf(next.id) ? lit : unlit;
    });
    const hinted =
      next && gameGlobal.manager.godBeast.canPay(next) ? this.nodes[placeOf(next.id) - 1] : undefined;
    this.aniTips.visible = Boolean(hinted);
    if (hinted) moveTo(this.aniTips, hinted);
  }

  private showStep(row: Data.GodBeast, isLocked: boolean): void {
    const { nextNode: next } = this;
    this.lblTip.text = isLocked ? '激活所需材料:' : next ? '升星所需材料:' : '';
    if (isLocked) {
      const hasLevel = gameGlobal.manager.player.me.level >= row.unlockLevel;
      // Without the level the panel gets a condition text next to the costs; with it, condition
      // stays undefined.
      this.viewGrow.show({
        label: '解锁',
        costs: row.unlockCost,
        condition: hasLevel ? undefined : `达到${row.unlockLevel}级解锁`,
        take: () => this.unlock(),
      });
    } else if (next) {
      this.viewGrow.show({ label: '升星', costs: next.activeCost, take: () => this.light(next) });
    } else this.viewGrow.show(null);
  }

  private async unlock(): Promise<void> {
    if (!(await gameGlobal.manager.godBeast.reqGodBeastUnlock(this.selected)) || this.destroyed) return;
    this.imgClose.visible = false;
    await this.play(this.aniSwitch);
  }

  private async light(next: Data.GodBeastNode): Promise<void> {
    if (this.isBusy) return;
    const [cost] = next.activeCost;
    if (!gameGlobal.manager.godBeast.canPay(next)) {
      queueMessage(`缺少${Data.getItem(cost?.key ?? 0)?.name ?? ''}`);
      return;
    }
    moveTo(this.aniClick, this.nodes[placeOf(next.id) - 1]!);
    // The request goes out before the clip is awaited, so the answer and the animation run side by
    // side.
    const request = gameGlobal.manager.godBeast.reqGodBeastActive(this.selected);
    await this.play(this.aniClick, request);
    if (!(await request) || this.destroyed) return;
    // Only the sixth place completes a circle, and after the beast's very last node there is no
    // further circle to change to.
    if (placeOf(next.id) === nodesOfStage && this.nextNode) await this.changeCircle();
    // Uses the node passed in, because nextNode already points at the one after it.
    const gains = describeProps(next.property, { ranges: false });
    for (const { name, value } of gains)
      gameGlobal.manager.propTip.showPropTips([{ displayName: name, prop: value }]);
  }

  /** The full circle goes into the light that the next one comes out of. */
  private async changeCircle(): Promise<void> {
    const { aniSwitch, boxNodes } = this;
    Tween.to<Box>(boxNodes, { alpha: 0 }, fadeMs, { replace: true });
    // Ends on false, which matters because unlock plays the same clip without setting a direction.
    for (const backwards of [true, false]) {
      aniSwitch.backwards = backwards;
      await this.play(aniSwitch);
      if (this.destroyed) return;
    }
    Tween.to<Box>(boxNodes, { alpha: 1 }, fadeMs, { replace: true });
  }

  /** No other step before the clip has ended and the request is answered; a refusal ends it at once. */
  private async play(clip: AniView, request?: Promise<unknown>): Promise<void> {
    this.isBusy = true;
    try {
      // Started before the request is awaited, so the wait lasts as long as the slower of the two
      // and not their sum. The finally block also runs when the request fails, which keeps the
      // view from staying busy for good.
      const playing = playOnce(clip);
      if (!request || (await request)) await playing;
    } finally {
      this.isBusy = false;
      if (!this.destroyed) {
        clip.visible = false;
        this.updateView();
      }
    }
  }

  /** Undefined for a locked beast, 0 before the first node. */
  private lastNodeOf(beastId: number): number | undefined {
    return gameGlobal.manager.godBeast.activeDict[beastId];
  }

  private get nextNode(): Data.GodBeastNode | null {
    return gameGlobal.manager.godBeast.nextNodeOf(this.selected);
  }

  private getBeastButton(id: number): Button {
    return this.getPart(`btnBest${id}`);
  }
  /**
   * Index 0 holds place 1, so callers subtract 1 from a place to find its image.
   */
  private get nodes(): ImageView[] {
    return Array.from({ length: nodesOfStage }, (_, index) => this.getPart(`imgNode${index + 1}`));
  }
}

/**
 * A node's x and y are its top left corner, while the clips are anchored in their middle: a node
 * 72 wide at x = 174 puts the clip at 174 + 36 = 210. Both must share a parent for this to hold.
 */
function moveTo(clip: AniView, node: ImageView): void {
  clip.x = node.x + node.width / 2;
  clip.y = node.y + node.height / 2;
}

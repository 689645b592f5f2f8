/*
 * Shows one constellation with its lit nodes and lets the player light the next node. The server
 * supplies only the id of the last lit node; the next node, the constellation and the level are
 * derived from it. load and breakThrough go through chooseStar, which rebuilds the picture,
 * whereas light only calls updateView, so a completed constellation stays on display until the
 * player moves on.
 */
import { Data } from '#data';
import type { Box, Label } from '#engine';
import { pb } from '#pb';
import { playOnce } from '../../base/animation/playOnce';
import { AniView } from '../../base/component/AniView';
import { ImageView } from '../../base/component/ImageView';
import { keepFresh } from '../../base/keepFresh';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import { describeProps } from '../../items/props/propTexts';
import { netService } from '../../net/netService';
import { toChineseNumber } from '../../shell/text/chineseNumber';
import type { GrowPanel } from '../shared/GrowPanel';
import { grow } from '../shared/grow';
import { sumAmounts } from '../shared/sumAmounts';
import { nodeAfter } from './nodes';

const badges = [142];
const surprise = 13;
const nodeSize = 28;
const flash = 'ani.d/xuemai/dianliang.json';

/** Stars that are lit one after the other; a constellation is complete when all of its stars are. */
export class BloodLineView extends View {
  declare aniStar: AniView;
  declare aniSky: AniView;
  declare boxNodes: Box;
  declare boxDots: Box;
  declare imgName: ImageView;
  declare lblLvl: Label;
  declare lblCurProp: Label;
  declare viewGrow: GrowPanel;

  /** The node that was lit last. */
  private curActiveId = 0;
  /**
   * Stays on the completed constellation after its last node is lit, though next already belongs
   * to the following one.
   */
  private star: Data.BloodLineageStar | null = null;

  protected override onCreate(): void {
    keepFresh(this, () => this.load());
  }

  protected onBtnPropsClick(): void {
    // Node ids count up from 1 across all constellations, so the last lit id is also the number of
    // lit nodes: 3 stands for rows 1, 2 and 3.
    const lit = Array.from({ length: this.curActiveId }, (_, index) => Data.getBloodLineageNode(index + 1));
    const total = sumAmounts(lit.map((row) => row?.property ?? {}));
    openScreen('PropsDlg', 'popup', { params: [total, 'img_xiemaishux'] });
  }

  private async load(): Promise<void> {
    const { nodeId } = await netService.sendAndWait(new pb.BloodLineageReq());
    if (this.destroyed) return;
    this.curActiveId = nodeId;
    this.chooseStar();
  }

  private get next(): Data.BloodLineageNode | null {
    return nodeAfter(this.curActiveId);
  }

  /** That of the next node; at the end the last one. */
  private chooseStar(): void {
    const row = this.next ?? Data.getBloodLineageNode(this.curActiveId);
    this.star = row && Data.getBloodLineageStar(row.starId);
    if (!this.star) return;
    this.aniStar.skin = SkinPath.getBloodLineStarRes(this.star.resources);
    this.imgName.skin = SkinPath.getBloodLineName(this.star.id);
    // showNodes takes the children of this box as nodes already drawn, so those of the former
    // constellation have to go first.
    this.boxNodes.removeChildren();
    this.showDots(this.star.nodeList);
    this.updateView();
  }

  private updateView(isNew = false): void {
    const { next, curActiveId } = this;
    const nodes = this.star?.nodeList ?? [];
    // If the last lit node belongs to an earlier constellation, or none is lit, indexOf gives -1
    // and the level is 0.
    const level = nodes.indexOf(curActiveId) + 1;
    // Written downwards.
    this.lblLvl.text = [...toChineseNumber(level), '重'].join('\n');
    // Shows what the next node will give, or what the last one gave when none is left; only the
    // first property is used.
    const [property] = describeProps((next ?? Data.getBloodLineageNode(curActiveId))?.property ?? {});
    this.lblCurProp.text = property ? `${property.name}：${property.value}` : '';
    this.showNodes(nodes, isNew);
    const isComplete = nodes.at(-1) === curActiveId;
    if (!next) this.viewGrow.show(null);
    else
      this.viewGrow.show({
        label: isComplete ? '突破' : '激活',
        costs: next.activeCost,
        // Moving on sends no request and pays nothing, although the panel already shows the costs
        // of the next constellation's first node.
        take: () => (isComplete ? this.breakThrough() : this.light()),
      });
  }

  private async light(): Promise<void> {
    const answer = await grow(new pb.BloodLineageActiveReq(), { badges, surprise });
    if (!answer || this.destroyed) return;
    this.curActiveId = answer.nodeId;
    this.updateView(true);
  }

  /** Only the view moves on to the next constellation. */
  private async breakThrough(): Promise<void> {
    this.viewGrow.clear();
    this.boxNodes.visible = this.boxDots.visible = false;
    // Stars and dots stay hidden while the clip runs, and chooseStar fills them anew afterwards.
    await playOnce(this.aniSky);
    if (this.destroyed) return;
    this.aniSky.visible = false;
    this.boxNodes.visible = this.boxDots.visible = true;
    this.chooseStar();
  }

  private showDots(nodes: readonly number[]): void {
    this.boxDots.removeChildren();
    for (const id of nodes) {
      const dot = new ImageView('god/img_huidian.png');
      dot.size(nodeSize, nodeSize);
      // The dot is placed by its corner, so half its size is taken off: a coordinate of 100 gives
      // 86.
      place(this.boxDots.addChild(dot), id, nodeSize / 2);
    }
  }

  /** A node that has just been lit flashes first. */
  private showNodes(nodes: readonly number[], isNew: boolean): void {
    const lit = nodes.filter((id) => id <= this.curActiveId);
    // Skips the nodes that already have a clip: with four lit and three drawn, only the fourth is
    // added. This needs nodeList in rising order, and makes repeated calls harmless.
    for (const id of lit.slice(this.boxNodes.numChildren)) {
      const clip = this.boxNodes.addChild(new AniView());
      clip.anchorX = clip.anchorY = 0.5;
      place(clip, id, 0);
      const skin = SkinPath.getBloodLineNodeRes(Data.getBloodLineageNode(id)!.resources);
      const shine = (): void => {
        // The flash may end after the view was closed or the constellation changed, when the clip
        // is already gone.
        if (!clip.destroyed) Object.assign(clip, { loopCount: 0, skin, visible: true }).play();
      };
      if (isNew) void playOnce(clip, flash).then(shine);
      else shine();
    }
  }
}

/**
 * Shared by the dots and the clips so that both land on the same point; clips are anchored in
 * their middle and pass an offset of 0. A node without coordinates ends up at the origin, less the
 * offset.
 */
function place(part: { x: number; y: number }, nodeId: number, offset: number): void {
  const [x = 0, y = 0] = Data.getBloodLineageNode(nodeId)?.coordinate ?? [];
  part.x = x - offset;
  part.y = y - offset;
}

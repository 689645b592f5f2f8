/*
 * Describes the suit to which a piece belongs in one block for the present stage and one for the
 * next. onCreate works out suit and stage, showStage fills either block, and titleOf colours the
 * heading by comparing the stage with the one the player has reached. The blocks differ just in
 * the children and numbers passed in.
 */
import { Data } from '#data';
import { type Box, formatText, type HtmlText, type Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { InheritItem } from '../../core/player/collections/InheritItem';
import { gameGlobal } from '../../shell/gameGlobal';
import { colorSpan } from '../../shell/text/html';
import type { Amounts } from '../props/propTexts';
import type { PropLines } from '../widgets/PropLines';
import { InheritEquipSlot, inheritSuits, listWornInherit } from './suits';

/**
 * The children of one block, gathered so that showStage needn't know their numbered names.
 */
interface Block {
  hlblTitle: HtmlText;
  viewProps: PropLines;
  lblSkill: Label;
}

const colors = { active: '#06ff00', inactive: '#ff0000' } as const;

/** What the suit of an heirloom gives, and what its next stage will. */
export class InheritSuitPropDlg extends BaseDialog {
  declare hlblTitle1: HtmlText;
  declare viewProps1: PropLines;
  declare lblSkill1: Label;
  declare boxNext: Box;
  declare hlblTitle2: HtmlText;
  declare viewProps2: PropLines;
  declare lblSkill2: Label;

  constructor(private readonly piece: InheritItem | null = null) {
    super();
  }

  protected override onCreate(): void {
    const suitId = this.piece?.config.equipSetId ?? 0;
    // Without a piece the id is 0; an id that inheritSuits doesn't know leaves the blocks
    // unfilled.
    if (!(suitId in inheritSuits)) return;
    const { equip, player } = gameGlobal.manager;
    // A suit with no stage yet shows stage 1 as the present one. titleOf compares with the stored
    // value, so that heading still comes out as inactive.
    const stage = player.me.inheritSuits[suitId] || 1;
    const [now = {}, next] = equip.getInheritSuitProps(suitId);
    const { hlblTitle1, viewProps1, lblSkill1, hlblTitle2, viewProps2, lblSkill2 } = this;
    const current = { hlblTitle: hlblTitle1, viewProps: viewProps1, lblSkill: lblSkill1 };
    showStage(current, suitId, stage, now, equip.getInheritSkillLevel());
    this.boxNext.visible = next !== undefined;
    // At the top stage the dialog gives up the room of the second block: 560 less 208 leaves 352.
    if (!next) this.height -= this.boxNext.height;
    const later = { hlblTitle: hlblTitle2, viewProps: viewProps2, lblSkill: lblSkill2 };
    if (next) showStage(later, suitId, stage + 1, next, equip.getCurInheritSkill(true));
  }
}

function showStage(
  block: Block,
  suitId: number,
  stage: number,
  properties: Amounts,
  skillLevel: number,
): void {
  block.hlblTitle.innerHTML = titleOf(suitId, stage);
  block.viewProps.columns = 2;
  block.viewProps.show(properties);
  // Other suits pass a skill level too, but it goes unused and their skill line stays empty.
  const skill = suitId === InheritEquipSlot.WEAPON ? Data.getSkillLv(skillLevel) : null;
  block.lblSkill.text = skill ? formatText(skill.des, [Math.floor(skill.damageA / 100)]) : '';
}

/** "传世兵甲套 2件套3阶（1/2）未激活": numbers are green once the stage is reached. */
function titleOf(suitId: number, stage: number): string {
  const { name, parts } = inheritSuits[suitId]!;
  const isActive = gameGlobal.manager.player.me.inheritSuits[suitId] === stage;
  const color = isActive ? colors.active : colors.inactive;
  // Pieces of a higher quality count for a lower stage as well: qualities 2 and 3 make two of two
  // at stage 2, but one of two at stage 3.
  const worn = listWornInherit(parts).filter(({ quality }) => quality >= stage).length;
  const [count, mark] = isActive ? [parts.length, ''] : [worn, '未激活'];
  const words = [
    `${name}&nbsp;`,
    colorSpan(`${parts.length}件`, color),
    '套',
    colorSpan(stage, color),
    '阶',
    colorSpan(`（${count}/${parts.length}）${mark}`, color),
  ];
  return `<span style='color:#ffffff;font-size:18px;white-space:nowrap;letter-spacing:2px'>${words.join('')}</span>`;
}

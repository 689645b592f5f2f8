/*
 * Fills the forge page for refining. loadRows fetches the rows of the current and next level and
 * of the breakthroughs on either side, drawRows shows them and returns what the next step needs,
 * and improve sends the request and shows the outcome. The amounts last drawn are kept in
 * baseProps and breakProps, because the breakthrough dialog reuses them.
 */
import { type Data, gameConf } from '#data';
import { type Box, formatText, type Label } from '#engine';
import { pb } from '#pb';
import { playOnce } from '../../base/animation/playOnce';
import type { List } from '../../base/component/List';
import { claim } from '../../core/claim';
import { type EquipItem, mainRoleOwner } from '../../core/player/collections/EquipItem';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { checkEquipCanRefine, getRefineRow } from '../equip/positions';
import { EquipRefineBreakDlg } from './EquipRefineBreakDlg';
import { type EquipRefinePropCellView, levelProps } from './EquipRefinePropCellView';
import { type Craft, ForgePage, type NextStep } from './ForgePage';
import { type LevelAmounts, levelAmounts } from './levelAmounts';

type Row = Data.EquipRefine | null;
/**
 * The order must match the array in loadRows and the destructuring in drawRows.
 */
type Rows = readonly [current: Row, next: Row, breakthrough: Row, nextBreakthrough: Row];

const refining: Craft = {
  startParam: 'refine',
  badge: 15,
  surprise: 2,
  canImprove: checkEquipCanRefine,
  levelAt: ({ refine }) => refine,
};

/** Each level adds properties; every few levels a breakthrough adds a bonus. */
export class EquipRefineView extends ForgePage<Rows> {
  declare lblLevel: Label;
  declare lstProp: List;
  declare boxBreak: Box;
  declare lblBreak: Label;
  declare viewBreak: EquipRefinePropCellView;

  protected readonly craft = refining;
  private baseProps: LevelAmounts = {};
  private breakProps: LevelAmounts = {};

  protected override onCreate(): void {
    super.onCreate();
    this.viewEquipList.refineEnable = true;
    this.boxBreak.visible = false;
  }

  protected drawPiece(piece: EquipItem, level: number): void {
    this.lblName.text = piece.name;
    this.lblLevel.text = `+${level}`;
  }

  /**
   * Breakthroughs lie at multiples of breakLevel. Were that 5, level 7 would give 7 - 2 = 5 and
   * 10, level 10 would give 10 and 15, and level 3 would give 0 and 5.
   */
  protected loadRows(pos: number, level: number): Promise<Rows> {
    const distance = Number(gameConf.breakLevel);
    const lastBreakthrough = level - (level % distance);
    return Promise.all([
      getRefineRow(pos, level),
      getRefineRow(pos, level + 1),
      getRefineRow(pos, lastBreakthrough),
      getRefineRow(pos, lastBreakthrough + distance),
    ]);
  }

  protected drawRows([current, next, last, coming]: Rows, { stage }: EquipItem): NextStep | null {
    this.baseProps = levelAmounts(current?.levelProperty ?? {}, next?.levelProperty);
    this.lstProp.data = levelProps(this.baseProps);

    // Before the first breakthrough there is no earlier bonus, so the step starts from 0. Only the
    // amount is taken from this row; the property id comes from the coming one.
    const [bonus = 0] = Object.values(last?.breakProperty ?? {});
    // The inner default lets an empty record destructure to undefined; breakProps then stays empty
    // and the box is hidden.
    const [[bonusId, nextBonus] = []] = Object.entries(coming?.breakProperty ?? {});
    this.breakProps = bonusId ? { [bonusId]: [bonus, nextBonus!] as const } : {};
    const [breakProp] = levelProps(this.breakProps);
    this.boxBreak.visible = breakProp !== undefined;
    if (breakProp) this.viewBreak.updateData(breakProp);
    this.lblBreak.text = formatText('突破+%s激活', [coming?.refineLevel ?? 0]);

    // Without a next row there is no step to offer.
    if (!next) return null;
    const { needItems, level, stageNeed, breakLevel } = next;
    return {
      costs: needItems,
      roleLevel: level,
      limit: `精炼限制：主角${level}级`,
      lack: stage < stageNeed ? `装备阶数(${stage}/${stageNeed})` : '',
      label: breakLevel === 1 ? '突破' : '精炼',
      repeats: breakLevel !== 1,
    };
  }

  /**
   * Resolves to false only when the request brought no answer. Once answered, the step counts as
   * done even if the view has been closed meanwhile.
   */
  protected async improve(pos: number): Promise<boolean> {
    // The page shows the next step before the breakthrough has been told.
    const { baseProps, breakProps } = this;
    const answer = await claim(new pb.EquipRefineReq({ ownerType: mainRoleOwner, pos }), { repeats: true });
    if (!answer) return false;
    const { ownerHammer } = answer;
    if (ownerHammer) gameGlobal.manager.player.me.updateOwnerHammer(ownerHammer);
    if (this.destroyed) return true;
    void playOnce(this.aniSuccess).then(() => {
      this.aniSuccess.visible = false;
    });
    // The level comes from the answer, not from the page, which may already show the following
    // step. The row reached then decides between the breakthrough dialog and the plain result.
    const reached = await getRefineRow(pos, ownerHammer?.hammers[0]?.refine ?? 0);
    if (reached?.breakLevel === 1) {
      void ui.popup(EquipRefineBreakDlg, { params: [baseProps, breakProps] });
    } else this.showResult('equip/img_jinglianchenggong.png');
    return true;
  }
}

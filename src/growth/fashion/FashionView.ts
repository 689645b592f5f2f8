import { Data } from '#data';
import { type Box, reportError } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { openScreen } from '../../core/link/openScreen';
import { ownFashionBody } from '../../items/figure/dress';
import type { CommonCombatView } from '../../items/widgets/CommonCombatView';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { keyValueListToMap } from '../../shell/records';
import { ui } from '../../shell/ui';
import { sumAmounts } from '../shared/sumAmounts';
import { fashionParts } from './FashionManager';
import { FashionPage } from './FashionPage';
import type { FashionPartsView } from './FashionPartsView';
import { FashionSkillTipDlg } from './FashionSkillTipDlg';
import { FashionType } from './FashionType';

/** Under which the power of the role's fashions is counted. */
const powerKey = 113;

/** What the role can wear over its equipment. */
export class FashionView extends FashionPage {
  override _modelEvents = [GameEvent.ITEM_CHANGED];

  declare viewCombat: CommonCombatView;
  declare imgName: ImageView;
  declare partsView: FashionPartsView;
  declare boxSkill: Box;
  declare imgSkill: ImageView;

  protected readonly type = FashionType.ROLE;
  protected readonly wearTexts = { wear: '穿戴', worn: '穿戴中' };

  protected override onCreate(): void {
    this.viewCombat.followModule(powerKey);
    this.partsView.selectHandler = () => this.showStep().catch(ui.reportFailure);
    super.onCreate();
  }

  protected get part(): number {
    return this.partsView.selectedIndex;
  }

  /** Those that can grow come first, then the more complete ones. */
  protected async listFashions(): Promise<Data.Fashion[]> {
    const { fashion } = gameGlobal.manager;
    const rows = fashion.getFashions(this.type);
    const canGrow = await fashion.checkCanStrengthByIds(rows, this.type);
    const ranks = new Map(
      rows.map((row, index) => [row, (canGrow[index] ? 1e6 : 0) + fashion.getFashionLevel(row.id)]),
    );
    return rows.sort((one, other) => ranks.get(other)! - ranks.get(one)!);
  }

  protected showFashion(row: Data.Fashion): void {
    this.imgName.skin = `fashionName.d/name/${row.name}.png`;
    this.viewAvatar.pose(ownFashionBody(row.id));
    const skill = this.skillOf(row);
    this.boxSkill.visible = Boolean(skill);
    if (skill) this.imgSkill.skin = SkinPath.getSkillSkin(skill.level.displayID);
    this.partsView.updateData(row);
  }

  /** The next part that can grow is chosen; without one the choice stays. */
  protected override showGrowth({ id }: Data.Fashion): void {
    this.partsView.updateLevel(id).catch(reportError);
  }

  protected override async afterGrowth(row: Data.Fashion): Promise<void> {
    const { fashion } = gameGlobal.manager;
    const detail = fashion.getDetail(this.type);
    if (detail.wearId || fashion.getFashionLevel(row.id) === 0) return;
    await this.wear(row);
    if (this.destroyed || !detail.wearId || detail.isShow) return;
    this.checkHeadBar.selected = true;
    await this.onCheckHeadBarChange();
  }

  protected onBoxSkillClick(): void {
    const skill = this.selected && this.skillOf(this.selected);
    if (skill) void ui.popup(FashionSkillTipDlg, { params: [skill.row, 1, skill.level] });
  }

  protected async onBtnDetailsClick(): Promise<void> {
    const { fashion } = gameGlobal.manager;
    const owned = fashion.getFashions(this.type).flatMap((row) =>
      fashionParts(row)
        .map((part) => ({ id: row.id, part, level: fashion.getLevel(row.id, part) }))
        .filter(({ level }) => level > 0),
    );
    const raised = owned.filter(({ level }) => level > 1);
    const rows = raised.length
      ? await Data.getFashionStrengthenAsync(
          raised.map(({ id, part, level }) => fashion.getStrenthTableId(id, part, level)),
        )
      : [];
    const gains = [
      ...owned
        .filter(({ level }) => level === 1)
        .map(({ id, part }) => Data.getFashionPart(fashion.getActiveTableId(id, part))?.activationProperties),
      ...rows.map((row) => row?.strengthenProperties),
    ];
    const total = sumAmounts(gains.map((properties) => keyValueListToMap(properties ?? [])));
    if (!this.destroyed) openScreen('CommonPropDlg', 'popup', { params: [total] });
  }

  private skillOf({ specialEffect }: Data.Fashion) {
    const row = specialEffect ? Data.getSkill(specialEffect) : null;
    const level = row && Data.getSkillLv(1000 * row.idx + 1);
    return level && { row, level };
  }
}

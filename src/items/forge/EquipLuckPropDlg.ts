/*
 * Shows two lists for the player's luck level: the properties it gives and the effects around it.
 * onCreate reads the current row, sizes both lists to their content and then sets their data,
 * which the render handlers read back by index. The effects join those of the current row with
 * those of the next row that differs.
 */
import { Data } from '#data';
import { formatText, type Label, type ListCell } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { gameGlobal } from '../../shell/gameGlobal';
import { fitHeight } from '../props/CommonPropDlg';
import { percentOrWhole } from '../props/propFormats';
import { formatProp, propName } from '../props/propTexts';

const currentColor = '#3aed00';
const comingColor = '#9d9d9d';

interface Effect {
  text: string;
  color: string;
}

/** What the luck of the equipment gives now, and which effects the next lucky level adds. */
export class EquipLuckPropDlg extends BaseDialog {
  declare lstProp: List;
  declare lstEffect: List;

  protected override onCreate(): void {
    const current = Data.getBless(gameGlobal.manager.player.me.equipLucky);
    if (!current) return;
    const { lstProp, lstEffect } = this;
    const properties = Object.entries(current.properties);
    const effects = effectsAround(current);
    fitHeight(this, lstProp, properties.length * lstProp.cellHeight, lstProp.cellHeight);
    fitHeight(this, lstEffect, effects.length * lstEffect.cellHeight, lstEffect.cellHeight);
    lstProp.data = properties;
    lstEffect.data = effects;
  }

  protected onLstPropRender(cell: ListCell & { lblName: Label; lblValue: Label }, index: number): void {
    const [id, value] = this.lstProp.getItem(index) as [string, number];
    cell.lblName.text = `${propName(Number(id))}:`;
    cell.lblValue.text = formatProp(Number(id), value, percentOrWhole);
  }

  protected onLstEffectRender(cell: ListCell & { lblEffect: Label }, index: number): void {
    // The fields of Effect are named after those of the label, so text and color are copied
    // straight onto it; renaming one would cut that link.
    Object.assign(cell.lblEffect, this.lstEffect.getItem(index));
  }
}

function effectsAround(current: Data.Bless): Effect[] {
  const skillsOf = ({ psvId }: Data.Bless): number[] =>
    psvId.flatMap((id) => Data.getPassiveTrigger(id)?.psvSkillLvlId ?? []);
  const next = nextWithOtherEffects(current);
  const own = skillsOf(current);
  // The set keeps an id that both rows share from showing twice, and ids without a skill row drop
  // out through the empty array.
  return [...new Set([...own, ...(next ? skillsOf(next) : [])])]
    .flatMap((id) => Data.getSkillLv(id) ?? [])
    .sort((one, other) => one.skillID - other.skillID)
    .map(({ idx, des, damageA, damageB }) => {
      const isOwn = own.includes(idx);
      // An id outside own can only have come from next, which is why next! holds; this relies on
      // idx being the id the row was fetched by.
      const level = isOwn ? current.id : next!.id;
      return {
        text: `${formatText(des, [damageA, damageB])} （幸运+${level}）`,
        color: isOwn ? currentColor : comingColor,
      };
    });
}

/**
 * Walks up from the current level, whose own row compares equal and is passed over. The lists are
 * compared as text: from id 3 with psvId [7], a level 4 with [7] is skipped and a level 5 with [7,
 * 8] is returned.
 */
function nextWithOtherEffects({ id, psvId }: Data.Bless): Data.Bless | undefined {
  for (let level = id; level < Data.maxBlesses; level++) {
    const row = Data.getBless(level);
    if (row && String(row.psvId) !== String(psvId)) return row;
  }
  return undefined;
}

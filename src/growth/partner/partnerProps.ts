import { Data, gameConf } from '#data';
import type { PartnerData } from '../../core/player/PartnerData';
import { CommonGroupPropDlg } from '../../items/props/CommonGroupPropDlg';
import type { Amounts } from '../../items/props/propTexts';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { sumAmounts } from '../shared/sumAmounts';
import { getGradeRow, listBooks } from './skillSlots';

/** Of a rank; with them the partner is ready for the next one. */
export const MAXSTAR = 10;
const wholeShare = 10_000;

export const starRowId = (rank: number, star: number): number => MAXSTAR * (rank - 1) + star;

/** Null for a partner without stars. */
export function getStarRow({ rank, star }: PartnerData): Promise<Data.PartnerStar | null> {
  return star ? Data.getPartnerStarAsync(starRowId(rank, star)) : Promise.resolve(null);
}

/** What the partner gives his owner: by rank, skills, the grades of their slots, and stars. */
export async function sumPartnerProps(partner: PartnerData): Promise<Record<number, number>> {
  const star = await getStarRow(partner);
  return sumAmounts([
    partner.config?.roleProperties ?? {},
    ...Object.values(partner.skillSlot).map(shareOfSkill),
    ...listBooks().map(
      ({ id }, index) => getGradeRow(id, partner.slotLvl[index + 1] ?? 1)?.roleProperties ?? {},
    ),
    star?.roleProperties ?? {},
  ]);
}

function shareOfSkill(skillLevelId: number): Amounts {
  const share = Number(gameConf.partnerSkillModePropertyAddition) / wholeShare;
  const row = skillLevelId ? Data.getSkillLv(skillLevelId) : null;
  return sumAmounts((row?.property ?? []).map(({ key, value }) => ({ [key]: value * share })));
}

/** Everything that the partner and his formations give the role. */
export async function popPartnerGains(): Promise<void> {
  const { fazhen } = gameGlobal.manager;
  const [partner, formations] = await Promise.all([
    fazhen.getPartnerShowProps(),
    fazhen.getFazhenShowProps(),
  ]);
  void ui.popup(CommonGroupPropDlg, {
    params: [
      ['战将属性', partner],
      ['法阵属性', formations ?? {}],
    ],
  });
}

import { pb } from '#pb';
import { netService } from '../../net/netService';
import { conditionKind } from '../../shell/constants/conditionKind';
import { gameGlobal } from '../../shell/gameGlobal';
import { grow } from '../shared/grow';

/** Of the partner himself and of his skills. */
const badges = { partner: 94, skills: 95 } as const;
const surprise = { partner: 7, skills: 8 } as const;

/** Brings what is known of the partner up to date; the entry into the game has told of him already. */
export async function loadPartner(): Promise<void> {
  const answer = await netService.sendAndWait(new pb.PartnerLoadReq()).catch(() => null);
  if (answer) take(answer);
}

export const activatePartner = (): Promise<pb.PartnerLoadAck | null> =>
  grow(new pb.PartnerLoadReq({ activate: true }), { take, badges: Object.values(badges) });

/** One star more, or from ten stars on the next rank: the server goes by where he stands. */
export const raisePartner = (): Promise<pb.PartnerStarUpAck | null> =>
  grow(new pb.PartnerStarUpReq(), {
    take,
    badges: Object.values(badges),
    surprise: surprise.partner,
  });

export interface SkillStep {
  slot: number;
  /** As far as the costs reach. */
  oneKey: boolean;
  /** The grade of the slot, not the level of the skill in it. */
  isUpSlot: boolean;
}
export const raisePartnerSkill = (step: SkillStep): Promise<pb.PartnerSkillUpAck | null> =>
  grow(new pb.PartnerSkillUpReq(step), { take, badges: [badges.skills], surprise: surprise.skills });

export const learnPartnerSkill = (slot: number, itemId: number): Promise<pb.PartnerSkillLearnAck | null> =>
  grow(new pb.PartnerSkillLearnReq({ slot, itemId }), { take, badges: [badges.skills] });

function take({ partner }: { partner?: pb.Partner }): void {
  const { condition, player } = gameGlobal.manager;
  player.me.partner.updateData(partner);
  condition.updateConditionByClient(conditionKind.partnerRank);
}

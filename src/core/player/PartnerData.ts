import { Data } from '#data';
import type { pb } from '#pb';
import { longToNumber, mapToRecord } from '../../shell/records';

/** The companion who fights beside a player. */
export class PartnerData {
  data: pb.Partner | undefined;
  config: Data.Partner | null = null;
  name = '';
  rank = 0;
  star = 0;
  combat = 0;
  isActive = false;
  /** Levels by skill id. */
  skills: Record<number, number> = {};
  /** Skill level ids by slot; 0 for an empty one. */
  skillSlot: Record<number, number> = {};
  slotLvl: Record<number, number> = {};
  prop: Record<number, number> = {};
  /** Levels of the formations by type; under 0 stands the type in use. */
  matrix: Record<number, number> = {};
  matrixCombat: Record<number, number> = {};

  updateData(partner: pb.Partner | undefined): void {
    if (!partner) return;
    this.data = partner;
    this.config = Data.getPartner(partner.rank);
    this.name = this.config?.name ?? '';
    this.rank = partner.rank;
    this.star = partner.star;
    this.combat = longToNumber(partner.combat);
    this.isActive = partner.isActivate;
    this.skills = mapToRecord(partner.skillLvl);
    this.skillSlot = mapToRecord(partner.skillSlot);
    this.slotLvl = mapToRecord(partner.slotLvl);
    this.prop = mapToRecord(partner.props);
    this.matrix = mapToRecord(partner.matrix);
    this.matrixCombat = mapToRecord(partner.matrixCombat);
  }
}

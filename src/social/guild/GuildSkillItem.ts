import { Data } from '#data';
import type { pb } from '#pb';
import { gameGlobal } from '../../shell/gameGlobal';
import { BuildingType } from './guildCodes';

/** By skill id, from 1. */
export const GuildSkillIcons = [
  'img_shengmingtisheng',
  'img_gongjitisheng',
  'img_fangyutisheng',
  'img_shengmingzengfu',
  'img_gongjizengfu',
  'img_fangyuzengfu',
] as const;
export const guildSkillNames = [
  '生命提升',
  '攻击提升',
  '防御提升',
  '生命增幅',
  '攻击增幅',
  '防御增幅',
] as const;

type SkillRecord = Pick<pb.GuildSkillInfo, 'id' | 'skillId' | 'level' | 'maxLevel'>;

/** A skill that the player learns with his contribution. The row of each level follows that of the one before. */
export class GuildSkillItem {
  icon = '';
  id = 0;
  skillId = 0;
  level = 0;
  readonly maxLevel: number;

  constructor(record: SkillRecord) {
    this.updateItem(record);
    this.maxLevel = record.maxLevel;
  }

  updateItem({ id, skillId, level }: Omit<SkillRecord, 'maxLevel'>): void {
    this.icon = `guild/${GuildSkillIcons[skillId - 1]}.png`;
    this.id = id;
    this.skillId = skillId;
    this.level = level;
  }

  getConfigAsync(): Promise<Data.GuildSkill | null> {
    return Data.getGuildSkillAsync(this.id);
  }

  getNextItem(): GuildSkillItem {
    const { id, skillId, level, maxLevel } = this;
    return new GuildSkillItem({ id: id + 1, skillId, level: level + 1, maxLevel });
  }

  /** The next level waits for the role or for the guild's skill hall. */
  async getLockAsync(): Promise<boolean> {
    const next = await this.getNextItem().getConfigAsync();
    if (next?.skillId !== this.skillId) return false;
    const { guild, player } = gameGlobal.manager;
    return player.me.level < next.lvNeed || guild.getBuildLv(BuildingType.SKILLS) < next.buildNeed;
  }
}

/*
 * Ties a building's type and level to its row in the guild building table. The next level, its
 * cost and the end of upgrading all come from looking up the row for lv + 1.
 */
import { Data } from '#data';

/**
 * Type 2 at level 15 gives 2015; a level of 1000 or more would run into the ids of the next type.
 */
export const getGuildBuildId = (type: number, level: number): number => 1000 * type + level;

/** One of the guild's buildings. */
export class GuildBuildingItem {
  config: Data.GuildBuilding | undefined;

  constructor(
    readonly id: number,
    public lv: number,
  ) {
    this.config = rowOf(id, lv);
  }

  /** What the level brings, line by line. */
  get dsc(): string {
    return this.config?.blvupDescribe ?? '';
  }

  get isMax(): boolean {
    return !this.getNextItem().config;
  }

  getNextItem(): GuildBuildingItem {
    return new GuildBuildingItem(this.id, this.lv + 1);
  }

  /** Guild money that the next level costs. */
  getNeedCoin(): number {
    // Also 0 at the highest level, so isMax has to tell that case from a free upgrade.
    return this.getNextItem().config?.upgradeMoney ?? 0;
  }

  /**
   * The level moves in either case, while config keeps its former row if the table has none for
   * the new one.
   */
  updateItem({ type, level }: { type: number; level: number }): void {
    this.lv = level;
    this.config = rowOf(type, level) ?? this.config;
  }
}

const rowOf = (type: number, level: number): Data.GuildBuilding | undefined =>
  Data.getGuildBuilding(getGuildBuildId(type, level)) ?? undefined;

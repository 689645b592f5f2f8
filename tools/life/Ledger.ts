import type { Player as Role } from '../../world/server/player';
import { itemName } from '../../world/tables/lookup';

const minuteMs = 60_000;
const hourMs = 60 * minuteMs;
const levelsOfRow = 10;

/** Keeps what becomes of a role: when it reached which level, and what it owned after each hour. */
export class Ledger {
  /** Played until each level was reached, by level. */
  private readonly reachedMs = [0, 0];
  private hours = 0;

  constructor(private readonly role: Role) {}

  /** Answers what there is to tell when another hour has passed. */
  note(playedMs: number): string {
    while (this.reachedMs.length <= this.role.level) this.reachedMs.push(playedMs);
    if (playedMs < (this.hours + 1) * hourMs) return '';
    this.hours = Math.floor(playedMs / hourMs);
    return `After ${this.hours} hours: ${this.belongings}`;
  }

  /** Minutes for each level, a row for every ten. */
  get curve(): string {
    const rows: string[] = [];
    for (let first = 1; first < this.reachedMs.length; first += levelsOfRow) {
      const levels = this.reachedMs.slice(first, first + levelsOfRow + 1);
      if (levels.at(-1) === 0) continue; // he began as a grown role
      const minutes = levels.slice(1).map((ms, i) => ((ms - levels[i]!) / minuteMs).toFixed(1).padStart(6));
      rows.push(
        `${String(first).padStart(3)} at ${(levels[0]! / minuteMs).toFixed(0).padStart(4)}:${minutes.join('')}`,
      );
    }
    return rows.join('\n');
  }

  private get belongings(): string {
    return [...this.role.props, ...this.role.items]
      .filter(([id, count]) => count > 0 && itemName(id) !== `物品${id}`)
      .map(([id, count]) => `${itemName(id)} ${count}`)
      .join(', ');
  }
}

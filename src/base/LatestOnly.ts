/**
 * For details that load while the player goes on choosing: only what was chosen last may draw.
 *
 *     const row = await this.latest.of(Data.getPetAsync(petId));
 *     if (!row) return; // another pet has been chosen, or the view has closed
 */
export class LatestOnly {
  private current = 0;

  /** `view`: whose end makes every answer late. */
  constructor(private readonly view: { destroyed: boolean }) {}

  /** What the promise gives, or undefined when `of` has been called again meanwhile. */
  async of<T>(promise: Promise<T>): Promise<T | undefined> {
    const mine = ++this.current;
    try {
      const result = await promise;
      return this.isCurrent(mine) ? result : undefined;
    } catch (error) {
      if (this.isCurrent(mine)) throw error;
      return undefined;
    }
  }

  /** What is still on its way comes too late: nothing is to be loaded for the present choice. */
  cancel(): void {
    this.current++;
  }

  private isCurrent(call: number): boolean {
    return call === this.current && !this.view.destroyed;
  }
}

import { Ease, Tween } from '#engine';

export const fieldCount = 20;
const msPerField = 30;
const rounds = 3;

interface Field {
  setSelect(on: boolean): void;
}

/** The light that runs around the wheel. Prizes light up and stay lit; it stops on the last one. */
export class WheelLight {
  private readonly run = { progress: 0 };

  /** In the order of the ring. */
  constructor(private readonly fields: readonly Field[]) {}

  /** Settles when the light has stopped, and never when it is put out before. */
  start(prizes: readonly number[]): Promise<void> {
    this.putOut();
    const last = prizes.at(-1);
    if (last === undefined) return Promise.resolve();
    const steps = rounds * fieldCount * prizes.length + last;
    return new Promise((resolve) => {
      Tween.to(this.run, { progress: 1 }, runMs(prizes), {
        update: () => {
          const { progress } = this.run;
          const runner = Math.floor(Ease.quadOut(progress) * steps) % fieldCount;
          const shown = Math.floor(progress * prizes.length);
          for (const [index, field] of this.fields.entries()) {
            const place = prizes.indexOf(index);
            field.setSelect(index === runner || (place >= 0 && place < shown));
          }
        },
        complete: () => resolve(),
      });
    });
  }

  putOut(): void {
    Tween.clearAll(this.run);
    this.run.progress = 0;
    for (const field of this.fields) field.setSelect(false);
  }
}

/** As long for ten prizes as for one. */
function runMs(prizes: readonly number[]): number {
  const total = prizes.reduce((sum, prize) => sum + msPerField * (rounds * fieldCount + prize + 1), 0);
  return total / prizes.length;
}

import { Data } from '#data';
import { treasureRowId } from './treasureKinds';

/** An appearance, which lasts until a later stage brings the next one. */
export interface Look {
  show: number;
  artName: string;
  /** From which stage on it is seen. */
  stage: number;
}

const stagesAtOnce = 10;

export async function loadLooks(kind: number): Promise<Look[]> {
  const looks: Look[] = [];
  for (let done = 0; ; done += stagesAtOnce) {
    const stages = Array.from({ length: stagesAtOnce }, (_, index) => done + index + 1);
    const rows = await Data.getTreasureAsync(stages.map((stage) => treasureRowId(kind, 10 * stage - 9)));
    for (const [index, row] of rows.entries()) {
      if (!row) return looks;
      const { show, artName } = row;
      if (show !== looks.at(-1)?.show) looks.push({ show, artName, stage: stages[index]! });
    }
  }
}

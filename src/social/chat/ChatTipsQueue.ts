import type { NoticeData } from './NoticeData';

const rule = { first: 1, every: 2 } as const;

/** Notices that wait for one of three lanes. */
export class ChatTipsQueue {
  private readonly lanes: [NoticeData[], NoticeData[], NoticeData[]] = [[], [], []];

  /** Goes to the lane with the least to do, unless its event says otherwise. */
  addItem(notice: NoticeData, ...busy: boolean[]): void {
    const { lanes } = this;
    if (notice.special === rule.every) {
      for (const lane of lanes) lane.push(notice);
      return;
    }
    const counts = lanes.map(({ length }, lane) => length + Number(busy[lane] ?? false));
    const lane = notice.special === rule.first ? 0 : counts.indexOf(Math.min(...counts));
    lanes[lane]!.push(notice);
  }

  /** The weightiest notice of a lane, 1 to 3. */
  shift(lane: number): NoticeData | undefined {
    return this.lanes[lane - 1]?.sort((one, other) => other.priority - one.priority).shift();
  }

  get length1(): number {
    return this.lanes[0].length;
  }
  get length2(): number {
    return this.lanes[1].length;
  }
  get length3(): number {
    return this.lanes[2].length;
  }
  get allLen(): number {
    return this.length1 + this.length2 + this.length3;
  }

  dispose(): void {
    for (const lane of this.lanes) lane.length = 0;
  }
}

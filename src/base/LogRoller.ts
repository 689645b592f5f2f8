import { type Box, type DisplayNode, Ease, type Easing, Tween } from '#engine';

const lineHeight = 26;
const restMs = 400;
const rollMs = 500;

interface LogLine<Log> {
  /** Hidden without a log. */
  setData(log: Log | null): void;
}

/**
 * What others have got, line by line. As soon as there is more than the lines can hold at rest, they roll on by
 * themselves. `box` holds nothing but the lines; cut it off with a `scrollRect` or a mask around it.
 */
export class LogRoller<Log> {
  private logs: readonly Log[] = [];
  private first = 0;
  private rolling = false;

  constructor(
    private readonly box: Box,
    private readonly ease: Easing = Ease.linear,
  ) {}

  private get lines(): readonly LogLine<Log>[] {
    return this.box.children as readonly (DisplayNode & LogLine<Log>)[];
  }

  /** A list that grows afterwards shows what is new from the next line on. */
  show(logs: readonly Log[]): void {
    this.logs = logs;
    if (this.first >= logs.length) this.first = 0;
    const isFull = logs.length >= this.box.numChildren;
    if (!isFull) this.stop();
    this.fill();
    if (isFull && !this.rolling) this.roll();
  }

  /** The lines stay where they are. */
  stop(): void {
    this.rolling = false;
    Tween.clearAll(this.box);
    this.box.y = 0;
  }

  private fill(): void {
    const { logs, lines, first } = this;
    const wraps = logs.length >= lines.length;
    for (const [index, line] of lines.entries()) {
      const position = first + index;
      line.setData(logs[wraps ? position % logs.length : position] ?? null);
    }
  }

  private roll(): void {
    this.rolling = true;
    Tween.to(this.box, { y: -lineHeight }, rollMs, {
      delayMs: restMs,
      ease: this.ease,
      complete: () => {
        this.first = (this.first + 1) % this.logs.length;
        this.fill();
        this.box.y = 0;
        this.roll();
      },
    });
  }
}

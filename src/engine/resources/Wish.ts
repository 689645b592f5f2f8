import { reportError } from '../errors';
import { timers } from '../time/timers';
import { LoadError, type LoadTicket } from './Loader';

const firstPauseMs = 1000;
const longestPauseMs = 30_000;

type Ask = () => LoadTicket | Promise<unknown>;

/**
 * For whoever goes on wanting what he asked for: a failure is followed by another try, after pauses that grow, until it
 * has come, turns out not to exist, or the wish ends. What stands in its place meanwhile may stay.
 */
export class Wish<Result> {
  private pauseMs = firstPauseMs;
  private isOver = false;
  private giveUp: (() => void) | null = null;

  /** `failed` tells of the first failure, and when there is nothing left to hope for. */
  constructor(
    private readonly ask: Ask,
    private readonly came: (result: Result) => void,
    private readonly failed: (isMissing: boolean) => void = () => {},
  ) {
    this.try();
  }

  /** Nothing is told any more. */
  end(): void {
    this.isOver = true;
    timers.clear(this, this.try);
    this.giveUp?.();
  }

  private try(): void {
    const asked = this.ask();
    const isTicket = 'cancel' in asked;
    this.giveUp = isTicket ? asked.cancel : null;
    (isTicket ? asked.result : asked)
      .then(
        (result) => this.finish(() => this.came(result as Result)),
        (error: unknown) => this.onFailure(error),
      )
      .catch(reportError);
  }

  private finish(tell: () => void): void {
    this.giveUp = null;
    if (this.isOver) return;
    this.isOver = true;
    tell();
  }

  private onFailure(error: unknown): void {
    if (error instanceof LoadError && error.isMissing) {
      this.finish(() => this.failed(true));
      return;
    }
    this.giveUp = null;
    if (this.isOver) return;
    const isFirst = this.pauseMs === firstPauseMs;
    timers.once(this.pauseMs, this, this.try);
    this.pauseMs = Math.min(2 * this.pauseMs, longestPauseMs);
    // Last: it may end the wish.
    if (isFirst) this.failed(false);
  }
}

/*
 * Turns reports into form bodies, keeps them in `reports` and posts them through a single loop.
 * `send` starts `sendWaiting` only when `sending` is false, so two posts never overlap. `deliver`
 * swallows failures, which lets the loop go on to the next report. Without a configured `dot`
 * address nothing is kept.
 */
import { platformConfig } from './platformConfig';

const MAX_WAITING = 100;
const MAX_ATTEMPTS = 4;
/** An endpoint that is silent for so long counts as gone. */
const PATIENCE_MS = 10_000;

export type PostForm = (address: string, body: string) => Promise<number>;

/** Posts short progress reports ("dots"), one at a time and the newest first. */
export class DotSender {
  private readonly reports: string[] = [];
  private sending = false;

  constructor(private readonly postForm: PostForm = postByRequest) {}

  send(
    openId: string | number,
    nickName: string,
    userId: number | bigint,
    serverId: number,
    platformId: number | string | undefined,
    key: number,
    info: string,
    logType: number,
  ): void {
    if (!platformConfig.dot) return;
    const game = 'quilloFenwa';
    const fields = { openId, nickName, userId, serverId, platformId, game, key, info, logType };
    // An absent platform id becomes an empty value instead of the word "undefined", and a bigint
    // its digits.
    const pairs = Object.entries(fields).map(([name, value]) => [name, String(value ?? '')]);
    this.reports.push(new URLSearchParams(pairs).toString());
    // The 101st waiting report pushes out the oldest, at the front; sending takes from the back.
    if (this.reports.length > MAX_WAITING) this.reports.shift();
    if (!this.sending) void this.sendWaiting();
  }

  /** For the time before the player is known. */
  post(key: number, info: string, logType: number): void {
    this.send(1, 'nickName', 1, 1, '1', key, info, logType);
  }

  private async sendWaiting(): Promise<void> {
    this.sending = true;
    // Reports added during a post are picked up by the next `pop`. No `await` lies between the
    // empty `pop` and the reset of the flag, so none is left behind.
    for (let body = this.reports.pop(); body !== undefined; body = this.reports.pop()) {
      await this.deliver(body);
    }
    this.sending = false;
  }

  private async deliver(body: string): Promise<void> {
    // Attempts follow each other without a pause; a silent endpoint can hold up the queue for 4 ×
    // 10 s = 40 s.
    for (let attempt = 1; attempt <= MAX_ATTEMPTS; attempt++) {
      try {
        await this.postForm(platformConfig.dot!, body);
        return;
      } catch {
        if (attempt < MAX_ATTEMPTS)
          console.warn(`resend report ${new URLSearchParams(body).get('key')}, times:${attempt}`);
      }
    }
    console.warn('resend report error');
  }
}

/** Mini-game hosts have this request object, but no `fetch`. */
function postByRequest(address: string, body: string): Promise<number> {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open('POST', address, true);
    request.setRequestHeader('Content-Type', 'application/x-www-form-urlencoded');
    request.onload = () => resolve(request.status);
    request.timeout = PATIENCE_MS;
    request.onerror = request.ontimeout = () => reject(new Error(`No answer from ${address}`));
    request.send(body);
  });
}

import { LoadError } from '#engine';
import { isTimeout } from '../net/PendingRequest';
import { refusalCode } from '../net/SocketConnection';
import { dotReporter } from '../shell/platform/dotReporter';

const maxAlerts = 5;
/** From then on only messages that were not sent before: an error may come with every frame. */
const maxRepeatedDots = 50;
const stackLength = 300;

let reportCount = 0;
let alertCount = 0;
const reported = new Set<string>();

/** The page's hook for errors that nobody caught: each is reported, the first ones also stop the player. */
export function errorAlertFun(
  message: string | Event,
  _source?: string,
  _line?: number,
  _column?: number,
  error?: Error,
): void {
  const text = String(message);
  const origin = error?.cause instanceof Error ? error.cause : error;
  const stack = String(origin?.stack ?? origin ?? '');
  if (reportCount++ < maxRepeatedDots || !reported.has(text)) dotReporter.clientError(text, stack);
  reported.add(text);
  if (isNetworkTrouble(error)) return;
  if (alertCount++ < maxAlerts && error) {
    alert(`出错啦，请把此信息截图给研发商\n${text}\n${stack.slice(0, stackLength)}`);
  }
}

/** A file or an answer that didn't come, or a refusal: nothing is broken, and whoever waits for it has been told. */
function isNetworkTrouble(error: unknown): boolean {
  return error instanceof LoadError || isTimeout(error) || refusalCode(error) !== undefined;
}

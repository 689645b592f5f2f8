import type { Player } from '../player';

/** What tests do for a player without a connection. The player is asked for each time, as each test has its own. */
export function requestsOf(current: () => Player) {
  function ask<Answer>(name: string, request: object = {}): Answer {
    const player = current();
    const handlers = player.server.features.map(
      ({ answers }) => answers as Record<string, unknown> | undefined,
    );
    const handler = handlers.find((it) => it?.[name])![name] as (request: object, player: Player) => Answer;
    return handler(request, player);
  }

  const buy = (rechargeType: number, rechargeId: number, text: string | number = '') =>
    ask('PayBalanceReq', { rechargeId, rechargeType, extends: String(text) });

  /** Over midnight a new day begins. */
  function pass(ms: number): void {
    const player = current();
    const { clock, features } = player.server;
    const before = clock.dayStartSeconds;
    clock.setTime(clock.nowMs + ms);
    if (clock.dayStartSeconds !== before) for (const { newDay } of features) newDay?.(player);
  }

  return { ask, buy, pass };
}

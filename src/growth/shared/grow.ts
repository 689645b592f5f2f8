import type { pb } from '#pb';
import { type ClaimOptions, claim } from '../../core/claim';
import { gameGlobal } from '../../shell/gameGlobal';

export interface GrowOptions<Answer> extends ClaimOptions<Answer> {
  /** Kind of the surprise offer that the step may lead to. */
  surprise?: number;
}

/** A step that makes the player stronger, often one of many: `claim`, and perhaps a surprise offer after it. */
export async function grow<Answer extends pb.Message>(
  request: pb.Request<Answer>,
  { surprise, ...options }: GrowOptions<Answer> = {},
): Promise<Answer | null> {
  const answer = await claim(request, { repeats: true, ...options });
  if (answer && surprise) void gameGlobal.manager.surpriseGift.tryStartSurpriseAiActivity(surprise);
  return answer;
}

/*
 * Fills the places in an NPC's line with values of the player. Each parameter names a kind, the
 * table of fillers turns it into text, and the values found are put into the line in their order.
 */
import type { Data } from '#data';
import { formatText } from '#engine';
import type { MyPlayer } from '../../core/player/MyPlayer';
import { escapeHtml } from '../../shell/text/html';
import { stripServerPrefix } from '../../shell/text/names';

export const NpcChatInfoKind = { ROLE_NAME: 1, ROLE_LEVEL: 2, GOLD: 3, YUANBAO: 4, STONESTAUTS: 5 } as const;

type Speaker = Pick<MyPlayer, 'nickName' | 'level' | 'gold' | 'mi'>;
/**
 * The name is escaped because the finished line is shown as HTML; the other values are turned into
 * text as they are.
 */
const fillers: Readonly<Record<number, (player: Speaker) => string>> = {
  [NpcChatInfoKind.ROLE_NAME]: ({ nickName }) => escapeHtml(stripServerPrefix(nickName)),
  [NpcChatInfoKind.ROLE_LEVEL]: ({ level }) => String(level),
  [NpcChatInfoKind.GOLD]: ({ gold }) => String(gold),
  [NpcChatInfoKind.YUANBAO]: ({ mi }) => String(mi),
};

/** What an NPC says to this player: "{0}" is the first value that somebody knows. */
export function talkText(
  { taskTalk, parameter }: Pick<Data.TaskTalk, 'taskTalk' | 'parameter'>,
  player: Speaker,
): string {
  // An unknown kind yields an empty array, which flatMap drops, so the values after it move up one
  // place.
  const values = parameter.flatMap((kind) => fillers[Number(kind)]?.(player) ?? []);
  return formatText(taskTalk, values);
}

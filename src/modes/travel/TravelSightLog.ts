/*
 * Turns a record of the run into a line of HTML. The sight decides which group of message keys is
 * used, chance picks one of the group, and the reward's items are filled into its text. The result
 * is kept, because choosing again would change the story on every read.
 */
import { Data, msgCodeKey } from '#data';
import type { pb } from '#pb';
import type { MsgCodeKey } from '../../data/settings';
import { qualityColors } from '../../shell/constants/colors';
import { getMessageText } from '../../shell/messages';
import { colorSpan, escapeHtml } from '../../shell/text/html';
import { isEnemySight } from './sights';

/** Stands for no sight: a reward on top. */
export const extraReward = 0;

const rewardStories: readonly MsgCodeKey[] = [
  'TRIGRAMSCOPY1',
  'TRIGRAMSCOPY2',
  'TRIGRAMSCOPY3',
  'TRIGRAMSCOPY4',
  'TRIGRAMSCOPY5',
  'TRIGRAMSCOPY6',
  'TRIGRAMSCOPY7',
  'TRIGRAMSCOPY8',
  'TRIGRAMSCOPY9',
];
/**
 * Used for sights that hold an enemy; the group above serves the other sights.
 */
const enemyStories: readonly MsgCodeKey[] = [
  'TRIGRAMSCOPY10',
  'TRIGRAMSCOPY11',
  'TRIGRAMSCOPY12',
  'TRIGRAMSCOPY13',
  'TRIGRAMSCOPY14',
  'TRIGRAMSCOPY15',
];

/** One event of the run, told as a little story that stays the same for as long as the record lives. */
export class TravelSightLog {
  readonly sightId: number;
  readonly reward: readonly pb.Item[];
  private story: string | null = null;

  constructor({ currentSights, items }: pb.TrigramsSightLog) {
    this.sightId = currentSights;
    this.reward = items;
  }

  /** HTML. */
  get log(): string {
    // Built on the first read, not in the constructor. The key's name is turned into its numeric
    // code for the lookup.
    this.story ??= getMessageText(Number(msgCodeKey[this.chooseStory()]), [this.describeReward()]);
    return this.story;
  }

  private chooseStory(): MsgCodeKey {
    // Comes before the enemy check, as this id stands for no sight on the board.
    if (this.sightId === extraReward) return 'TRIGRAMSCOPY16';
    const stories = isEnemySight(this.sightId) ? enemyStories : rewardStories;
    return stories[Math.floor(Math.random() * stories.length)]!;
  }

  private describeReward(): string {
    // Names are escaped because the text ends up as innerHTML. An item without data gives an empty
    // string, which the filter drops so that no stray separator is left.
    const describe = ({ index, count }: pb.Item): string => {
      const item = Data.getItem(index);
      return item ? `${colorSpan(escapeHtml(item.name), qualityColors[item.color]?.color)}x${count}` : '';
    };
    return this.reward.map(describe).filter(Boolean).join('、');
  }
}

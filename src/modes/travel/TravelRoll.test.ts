/*
 * Drives TravelRoll against a faked manager and a faked stage, with a board of eight sights. The
 * stage writes its calls to one log, and most tests compare that log as a single string, so the
 * order of steps is checked as well as their presence. A test sets the server's answers and the
 * start, lets the roll run and reads the log. Everything shared is rebuilt before each test.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { type RollStage, TravelRoll } from './TravelRoll';

const last = 8;
/**
 * The last sight is an enemy's too, so a walk that wraps round has to pass over one.
 */
const enemies = [3, last];
let log: string[];
/** What the server answers next: the sight, and whether the walk would go on. */
let answers: (number | null)[];
let travels: ConstructorParameters<typeof TravelRoll>[0] & { at: number };
let stage: RollStage & { destroyed: boolean };
let roll: TravelRoll;
let onEnemy: () => void;

beforeEach(() => {
  // Config rows keyed by sight, from 1 to 8; the third value is 1 for the sights in enemies and 0
  // for the others.
  const rows = Array.from({ length: last }, (_, i) => [i + 1, [i + 1, '', enemies.includes(i + 1) ? 1 : 0]]);
  Data.buildData(
    { trigramsConfig: Object.fromEntries(rows) },
    { asyncDataGetter: () => Promise.reject(new Error()) },
  );
  log = [];
  answers = [];
  onEnemy = () => {};
  // Status is known for the enemy on 3 but not for the one on 8, which the case of the unknown
  // enemy relies on.
  travels = {
    at: 1,
    isAutoDice: false,
    dataLoadCopy: new pb.LoadTrigramsCopyAck({
      userStatus: new Map([[3, new pb.TrigramsEnemyInfo({ monsterId: 1 })]]),
    }),
    getCurrentSight: () => travels.at,
    getMinSight: () => 1,
    getMaxSightId: () => last,
    // Moves the traveller's place before it answers, because the roll reads its target from
    // getCurrentSight and not from the answer. A null, or no answer left, is a refusal and moves
    // nothing. The die shows 6 whatever the distance.
    async reqTravelGo() {
      const sight = answers.shift() ?? null;
      if (sight === null) return null;
      travels.at = sight;
      return [sight, [], 6, undefined];
    },
    checkAllRewardPanel: (sight) => void log.push(`summary ${sight}`),
  };
  const note = async (text: string): Promise<void> => void log.push(text);
  stage = {
    destroyed: false,
    throwDie: (steps) => note(`die ${steps}`),
    walkTo: (sight) => note(`walk ${sight}`),
    reach() {},
    halt: () => void log.push('halt'),
    // Calls onEnemy before it settles, so a test can pay the enemy off while the first move is
    // still under way.
    async meet(sight) {
      log.push(`meet ${sight}`);
      onEnemy();
    },
    missEnemy: () => void log.push('enemy unknown'),
    gain: () => void log.push('gain'),
    free: (isFree) => void log.push(isFree ? 'free' : 'busy'),
  };
  roll = new TravelRoll(travels, stage);
});

describe('a roll', () => {
  // Without a start given, a case begins on sight 1. From 7 to 1 the walk passes the enemy on 8
  // without a meeting: what counts is the sight where it ends.
  it.each([
    {
      rule: 'leads over each sight to its reward',
      to: 2,
      steps: 'busy, die 6, walk 2, halt, gain, summary 2, free',
    },
    {
      rule: 'meets the enemy who has stopped it',
      to: 3,
      steps: 'busy, die 6, walk 2, walk 3, halt, meet 3, free',
    },
    { rule: 'that is refused changes nothing', to: null, steps: 'busy, free' },
    {
      rule: 'to a sight that nobody knows ends where it began',
      to: 99,
      steps: 'busy, die 6, halt, gain, summary 1, free',
    },
    {
      rule: 'goes on without a die after a fight',
      isAutoDice: true,
      to: 2,
      steps: 'busy, walk 2, halt, gain, summary 2, free',
    },
    {
      rule: 'begins at the first sight again after the last one',
      from: 7,
      to: 1,
      steps: 'busy, die 6, walk 8, walk 1, halt, gain, summary 1, free',
    },
    { rule: 'is not made in front of an enemy', from: 3, to: 4, steps: 'busy, meet 3, free' },
    { rule: 'does not run into an enemy by itself', from: 3, isAutoDice: true, to: 4, steps: '' },
    { rule: 'needs to know the enemy', from: 8, to: 1, steps: 'enemy unknown' },
  ])('$rule', async ({ from = 1, isAutoDice = false, to, steps }) => {
    // Both places have to agree, or the roll would still see a way to walk.
    roll.sight = travels.at = from;
    travels.isAutoDice = isAutoDice;
    answers = [to];
    await roll.roll();
    expect(log.join(', ')).toBe(steps);
  });

  // The second call finds the roll busy and does nothing, so the log has one die. Paying off the
  // enemy on 3 starts a new move to 5 without a die. The replaced move stays silent at its end,
  // which is why "free" comes once.
  it('is one at a time, and a paid-off enemy lets the walk go on at once', async () => {
    answers = [3, 5];
    onEnemy = () => {
      travels.dataLoadCopy!.userStatus.get(3)!.status = true;
      travels.isAutoDice = true;
      void roll.resume();
    };
    await Promise.all([roll.roll(), roll.roll()]);
    // The resumed walk isn't awaited by the first roll, so its end has to be polled for.
    await expect.poll(() => roll.isBusy).toBe(false);
    expect(log.join(', ')).toBe(
      'busy, die 6, walk 2, walk 3, halt, meet 3, busy, walk 4, walk 5, halt, gain, summary 5, free',
    );
  });

  it('ends quietly with the board', async () => {
    answers = [7];
    stage.walkTo = async (sight) => {
      log.push(`walk ${sight}`);
      // The board goes while the walk stands on 3 of 7: no further step, no halt and no "free" may
      // follow.
      stage.destroyed = sight === 3;
    };
    await roll.roll();
    expect(log.at(-1)).toBe('walk 3');
  });

  it('ends where the run begins anew', async () => {
    answers = [7];
    // The reset itself logs "free". The old move wakes up after the die, finds itself replaced and
    // walks nowhere.
    stage.throwDie = async () => {
      travels.at = 1;
      roll.reset();
    };
    await roll.roll();
    expect([log.join(', '), roll.sight]).toEqual(['busy, free', 1]);
  });
});

/*
 * Runs real head bars on a scene map and checks the health texts, the trail of lost health and the
 * height of the name. Settings and map come first, since the bar's constructor reads the settings
 * and its pieces lie on the map's layers. Layout is deferred, so heights are read only after a
 * wait.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { Data } from '#data';
import { loader, setClock, stage } from '#engine';
import { pass } from '../../base/testing';
import { SceneMap } from '../map/SceneMap';
import { ActorHeadBar } from './ActorHeadBar';
import { formatHealth } from './headBarTexts';

/** The parts of the bar that a player sees. */
interface Pieces {
  lblHp: { displayed: boolean; text: string };
  fillWidth: number;
  lossX: number;
  trail: { displayed: boolean };
}

beforeAll(() => {
  const heights = {
    angerPointPx: 148,
    lifePointPx: 156,
    namePointPx: 202,
    guildPointPx: 229,
    inithpheight: 160,
  };
  Data.buildData({ gameConf: heights }, { asyncDataGetter: () => Promise.resolve([]) });
  loader.formatUrl = () => 'blob:missing';
  stage.addChild(new SceneMap());
});
afterAll(() => {
  SceneMap.shared!.destroy();
  setClock(null);
});

// Digits are cut, not rounded: 99,999,999 gives 9999万, not 10000万.
it.each([
  [99_999, '99999'],
  [100_000, '10万'],
  [99_999_999, '9999万'],
  [123_456_789, '1亿'],
])('writes a health of %d as %s', (health, text) => {
  expect(formatHealth(health)).toBe(text);
});

it('shows numbers only to the hurt and to the player, and what was lost for a moment', async () => {
  const bar = new ActorHeadBar(0);
  const pieces = bar as unknown as Pieces;
  const { lblHp, trail } = pieces;
  bar.init(100);
  bar.addSelf();
  bar.setHp(1000, 1000);
  expect(lblHp.displayed).toBe(false);
  bar.isMain = true;
  expect(lblHp.displayed).toBe(true);
  // Clears the main mark, so that only the wound can bring the numbers back.
  bar.init(100);
  let time = 1e12;
  setClock(() => time);
  bar.setHp(1000, 1000);
  bar.setHp(600, 1000);
  // 600 of 1000 on 68 points is 40.8: the fill is floored to 40, while the loss begins at the
  // exact value.
  expect([lblHp.displayed, lblHp.text, pieces.fillWidth, pieces.lossX, trail.displayed]).toEqual([
    true,
    '600/1000',
    40,
    40.8,
    true,
  ]);
  time += 121;
  await pass();
  expect(trail.displayed).toBe(false);
  bar.visible = false;
  bar.setHp(500, 1000);
  expect(lblHp.displayed).toBe(false);
  bar.visible = true;
  // With a maximum of 0 the widths are 0, not the result of a division by zero.
  bar.setHp(0, 0);
  bar.setEnergy(1, 0);
  expect([pieces.fillWidth, pieces.lossX]).toEqual([0, 0]);
});

it('writes the name right over what the figure bears', async () => {
  const bar = new ActorHeadBar(0);
  const { lblName } = bar as unknown as { lblName: { y: number } };
  const heights: number[] = [];
  const measure = async (): Promise<void> => {
    await pass();
    bar.updatePos(0, 0);
    heights.push(-lblName.y);
  };
  bar.init(100);
  bar.addSelf();
  bar.setName('燕九');
  bar.setHpVisible(false);
  await measure();
  bar.setHpVisible(true);
  await measure();
  bar.setTitle('ani.d/title.json');
  await measure();
  bar.setGuildName('云岚盟');
  await measure();
  // Model 100 plus text 20 plus gap: 6 when bare gives 126, 29 with health 149, 42 + 24 with a
  // title 186; the guild line adds 20 + 2, which makes 208.
  const [bare, withHealth, withTitle, withGuild] = heights;
  expect(bare).toBeLessThan(100 + 30);
  expect([withHealth! > bare!, withTitle! > withHealth!, withGuild! > withTitle!]).toEqual([
    true,
    true,
    true,
  ]);
});

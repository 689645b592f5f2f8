/*
 * Activates souls and adds stars to them, merges and sells them as items, and rewards medals for
 * groups of activated souls. The part keyed by soulsOf holds a step for each soul, from which
 * power and the stars sent to the client are derived, and the medals collected so far. Merging and
 * selling only trade goods and leave the steps alone.
 */
import { pb } from '#pb';
import { medalRewards, soulIds } from '../../tables/content/growth/souls';
import { findRow } from '../../tables/lookup';
import { sum } from '../core/hero';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import { climb } from '../ladder';
import type { Stack } from '../player';

/** Under which the client shows the power of souls. */
const powerKey = 1049;

const soulsOf = () => ({
  /** By soul: 1 when it has been activated, and one more for each star. */
  steps: {} as Record<number, number>,
  medals: [] as number[],
});

/**
 * The id is joined digit by digit, not added up: soul 12 at step 1 reads row 120, and at step 4
 * row 123.
 */
const starRow = (soul: number, step: number) => findRow('DemonStars', Number(`${soul}${step - 1}`));

function atlasRow(id: number) {
  const row = findRow('DemonAtlases', id);
  if (!row) throw new Refusal(1, '元魂不存在');
  return row;
}

export const souls: Feature = {
  answers: {
    DemonAtlasLoadReq(_, player) {
      const { medals, steps } = player.part(soulsOf);
      return new pb.DemonAtlasLoadAck({
        ids: medals,
        demonAtlasList: Object.entries(steps).map(([id, step]) => ({
          atlasId: Number(id),
          atlasStar: step - 1,
        })),
      });
    },

    DemonAtlasStarUpReq({ atlasId }, player) {
      // Called only for its refusal of an unknown soul; the row itself is not needed.
      atlasRow(atlasId);
      const { level, goods } = climb(player, player.part(soulsOf).steps, atlasId, (step) => {
        const row = starRow(atlasId, step);
        // Of the stacks in the row only the first is charged.
        return row && { costs: row.costItems!.slice(0, 1) };
      });
      return new pb.DemonAtlasStarUpAck({ atlasId, atlasStar: level - 1, goodsChange: goods });
    },

    DemonAtlasMergeReq({ targetId }, player) {
      const { mergeItems = [] } = atlasRow(targetId);
      // Without this check a soul that has no recipe would be given for nothing.
      if (!mergeItems.length) throw new Refusal(1, '此元魂无法合成');
      const goodsChange = player.trade({ costs: mergeItems!, gains: [[targetId, 1]] });
      return new pb.DemonAtlasMergeAck({ goodsChange });
    },

    DemonAtlasSellReq({ items }, player) {
      const costs = items.map(({ index, count }): Stack => [index, Number(count)]);
      // A count below 1 would turn into gains of zero or less further down.
      if (costs.length === 0 || costs.some(([, count]) => count < 1)) throw new Refusal(1, '数量有误');
      // What a soul yields is multiplied by the count: 3 souls at 20 each give 60. atlasRow
      // refuses ids that are no souls, so nothing else can be sold here.
      const gains = costs.flatMap(([id, count]) =>
        atlasRow(id).sellItems!.map(([index, amount]): Stack => [index, amount * count]),
      );
      return new pb.DemonAtlasSellAck({ goodsChange: player.trade({ costs, gains }) });
    },

    DemonAtlasCollectComfirmReq({ id }, player) {
      const { medals, steps } = player.part(soulsOf);
      const medal = findRow('DemonMedals', id);
      if (!medal || medals.includes(id)) throw new Refusal(1, '无法收集');
      // Being activated is enough, as step 1 already counts; stars are not asked for.
      if (!medal.demonIds!.every((soul) => steps[soul])) throw new Refusal(1, '还有元魂未激活');
      medals.push(id);
      return new pb.DemonAtlasCollectComfirmAck({ id, goodsChange: player.give(...medalRewards(id)) });
    },
  },

  power(player) {
    const owned = Object.entries(player.part(soulsOf).steps);
    const gains = owned.map(([soul, step]) => starRow(Number(soul), step)!.property!);
    return { [powerKey]: Object.fromEntries(sum(gains)) };
  },

  master(player) {
    const { medals, steps } = player.part(soulsOf);
    soulIds.slice(0, 7).forEach((id, index) => {
      // These are steps, so 6 shows as five stars and 1 as activated without a star.
      steps[id] = [6, 4, 3, 2, 1, 1, 1][index]!;
    });
    medals.push(1);
    player.give(...soulIds.slice(0, 9).map((id, index): Stack => [id, 1 + 2 * index]));
  },
};

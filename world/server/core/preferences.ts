/*
 * Keeps a map of texts for each player, loaded whole and set one key at a time.
 */
import { pb } from '#pb';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';

const most = 500;
const longest = 10_000;
const preferencesOf = () => new Map<number, string>();

/** Settings that follow the player to other devices. */
export const preferences: Feature = {
  answers: {
    PreferenceLoadReq(_, player) {
      const entries = [...player.part(preferencesOf)].map(([key, value]) => ({ key, value }));
      return new pb.PreferenceLoadAck({ entries });
    },

    PreferenceSetReq({ key, value }, player) {
      const entries = player.part(preferencesOf);
      // With 500 entries stored, a key that is already there can still change its value; only a
      // new key is refused.
      if (value.length > longest || (entries.size >= most && !entries.has(key)))
        throw new Refusal(1, '设置过多');
      entries.set(key, value);
      return new pb.PreferenceSetAck({ entry: { key, value } });
    },
  },
};

/*
 * Builds the sound tables: single sounds, the folders they lie in, short keys for the common ones,
 * and which channels give way to which. Sounds are registered one by one while the module loads,
 * and the tables are put together last because the common keys are read from the registered rows.
 * The numbers in `music` are shared with the scenes, which name their background music by them.
 */
import { type Row, rowsFrom, type Tables } from '../rows';

/** Two-digit types: the tens are the channel. The client adds the file's extension. */
const folders: [type: number, path: string, instances: number, priority: number][] = [
  [10, 'music.d/common/', 2, 3],
  [20, 'music.d/ui/', 3, 4],
  [21, 'music.d/ui/npcVoice/', 1, 2],
  [30, 'music.d/bgm/', 1, 1],
  [31, 'music.d/bgm/copy/', 1, 1],
  [32, 'music.d/bgm/ui/', 1, 1],
  [40, 'music.d/stories/', 1, 2],
  [50, 'music.d/battle/', 6, 8],
  [51, 'music.d/battle/nomalattack/', 3, 7],
  [52, 'music.d/battle/skillattack/', 3, 5],
  [53, 'music.d/battle/shout/', 2, 6],
  [54, 'music.d/battle/hit/', 4, 9],
  [60, 'music.d/event/', 2, 2],
  [61, 'music.d/event/effect/', 2, 3],
  [70, 'music.d/environment/', 1, 5],
];

const sounds: Record<number, Row<'sounds'>> = {};
/**
 * The type must be one of `folders`, as it is not checked here. A number used twice silently
 * replaces the earlier sound.
 */
function sound(id: number, soundType: number, soundResource: string, volumeSize = 80, loop = 0): void {
  sounds[id] = { id, soundType, soundResource, volumeSize, loop };
}

// Numbers 1 to 15 must stay without a gap: `soundCommons` reads each of them and would fail on a
// missing one.
sound(1, 10, 'ui_button', 60);
sound(2, 20, 'ui_open', 50);
sound(3, 20, 'ui_close', 50);
sound(4, 20, 'ui_reward');
sound(5, 20, 'ui_drink');
sound(6, 61, 'arrive');
sound(7, 53, 'die_man');
sound(8, 53, 'die_woman');
sound(9, 53, 'hurt_man', 70);
sound(10, 53, 'hurt_woman', 70);
sound(11, 50, 'walk', 30);
sound(12, 50, 'run', 30);
sound(13, 60, 'pickup');
sound(14, 60, 'wear');
sound(15, 61, 'level_up');
// From here on sounds have no common key.
sound(20, 54, 'hit_light', 60);
sound(21, 54, 'hit_heavy', 70);
sound(30, 51, 'sword_1', 60);
sound(31, 51, 'sword_2', 60);
sound(32, 51, 'sword_3', 60);
sound(40, 52, 'fire');
sound(41, 52, 'wind');
sound(42, 52, 'thunder');
sound(43, 52, 'shield');
sound(44, 52, 'swords');

/** Scene music: the city, then one for each region, then copies. */
export const music = {
  city: 1000,
  copy: 1020,
  arena: 1021,
  race: 1022,
  // Region 1 gets 1001 and region 10 gets 1010. From region 20 on the numbers would run into those
  // of the copies.
  region: (id: number): number => 1000 + id,
};
sound(music.city, 30, 'qixia', 60, 1);
// Covers regions 1 to 10. One more region would get a number from `music.region` but no sound
// behind it.
for (let id = 1; id <= 10; id++) sound(music.region(id), 30, `region_${id}`, 55, 1);
sound(music.copy, 31, 'trial', 60, 1);
sound(music.arena, 31, 'arena', 60, 1);
sound(music.race, 31, 'race', 60, 1);

/**
 * The file name doubles as the common key, so renaming the resource of sounds 1 to 15 renames the
 * key too.
 */
export const soundTables: Tables = {
  sounds,
  soundTypes: Object.fromEntries(
    folders.map(([type, path, instance, priority]) => [type, { type, path, instance, priority }]),
  ),
  soundCommons: rowsFrom(1, 15, (id) => ({ id, key: sounds[id]!.soundResource, soundIds: [id] })),
  // Rows 4, 5, 9 and 12 also give the fades of battle music, screen music, surroundings and results.
  soundSuppresses: {
    1: { id: 1, type: 40, suppress: [30, 70], attackTime: 0.3, ratio: 0.3, releaseTime: 1 },
    2: { id: 2, type: 21, suppress: [30, 70], attackTime: 0.3, ratio: 0.4, releaseTime: 0.8 },
    4: { id: 4, type: 30, suppress: [], attackTime: 1, ratio: 1, releaseTime: 1 },
    5: { id: 5, type: 32, suppress: [], attackTime: 0.8, ratio: 1, releaseTime: 0.8 },
    9: { id: 9, type: 70, suppress: [], attackTime: 1.5, ratio: 1, releaseTime: 1.5 },
    12: { id: 12, type: 60, suppress: [30], attackTime: 0.2, ratio: 0.2, releaseTime: 1.2 },
  },
};

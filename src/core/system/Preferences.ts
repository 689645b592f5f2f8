import type { pb } from '#pb';

/** A preference that the server keeps for the role. */
export type PreferenceEntry = Pick<pb.PreferenceEntry, 'key' | 'value'>;

/** Keys of the preferences, as the server and older clients know them. */
export const PreferenceKey = {
  SHOW_MAX: 3,
  IGNORE_ALLY: 4,
  IGNORE_OTHERS: 5,
  IGNORE_HP_BAR: 6,
  IGNORE_MEDAL: 7,
  IGNORE_OTHERS_EFFECT: 8,
  IGNORE_SCENE_EFFECT: 9,
  AUTO_FINISH_TASK: 10,
  COPY_PROGRESS: 11,
  CHAT_CHANNELS: 12,
  AUTO_BOSS_TASK: 13,
  SEEN_MODULES: 16,
  KINGDOM_NOTICE_TIME: 17,
  BEAUTY_SOUNDS: 18,
  COPY_SOUNDS: 19,
  BELLE_CHOICE: 20,
  FORCE_OPENED: 30,
  MEDAL_AUTO_WEAR: 31,
  PET_CONFIG: 32,
  ENTERED_BATTLES: 33,
  PARTNER_ROAD_OPEN: 34,
} as const;

/** Preferences are texts; here they become what they mean. What is missing or damaged reads as the default. */
export class Preferences {
  readonly entries = new Map<number, PreferenceEntry>();

  text(key: number): string {
    return this.entries.get(key)?.value ?? '';
  }

  flag(key: number, otherwise: boolean): boolean {
    const value = Number.parseInt(this.text(key), 10);
    return Number.isNaN(value) ? otherwise : value !== 0;
  }

  number(key: number, otherwise: number): number {
    const value = Number.parseFloat(this.text(key));
    return Number.isNaN(value) ? otherwise : value;
  }

  list(key: number, otherwise: readonly string[] = []): string[] {
    return this.entries.has(key) ? splitList(this.text(key)) : [...otherwise];
  }

  record(key: number): Record<string, unknown> {
    try {
      const value: unknown = JSON.parse(this.text(key) || '{}');
      return typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : {};
    } catch {
      return {};
    }
  }
}

/** Lists of the force-opened modules begin with a comma. */
export function splitList(text: string): string[] {
  return text.split(',').filter((item) => item !== '');
}

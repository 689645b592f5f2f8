import { type Data, gameConf } from '#data';
import { ItemType } from '../../shell/constants/itemKinds';
import { parseKeyValuePairs } from '../../shell/text/parseLists';

const readLights = (setting: unknown): Readonly<Record<string, unknown>> =>
  parseKeyValuePairs(String(setting ?? ''));

/** Which light shines over a drop, by the quality of the item. */
export class DropLightConfig {
  private static instance: DropLightConfig | null = null;

  /** The settings are read with the first drop. */
  static getInstance(): DropLightConfig {
    DropLightConfig.instance ??= new DropLightConfig();
    return DropLightConfig.instance;
  }

  readonly itemLight = readLights(gameConf.itemDropEffect);
  readonly equipLight = readLights(gameConf.equipmentDropEffect);

  /** Number of the light; 0 for none. */
  lightOf({ type, color }: Data.Item): number {
    return Number((type === ItemType.equipment ? this.equipLight : this.itemLight)[color] ?? 0);
  }
}

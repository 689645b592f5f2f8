/*
 * Makes a person's materials on first request and shares them afterwards, with glow and
 * transparency taken from the look.
 */
import type { Material } from '../solid/Solid';
import type { PersonLook } from './person';

const usualTrim = '#e2b04a';

/** The materials of a person, one for each colour. */
export class Paints {
  private readonly materials = new Map<string, Material>();

  constructor(private readonly look: PersonLook) {}

  get trim(): Material {
    return this.of(this.look.trim ?? usualTrim, 0.9);
  }

  of(color: string, shine = 0): Material {
    // Equal colour and shine yield the same object, so callers must copy it before changing
    // anything.
    const key = `${color}${shine}`;
    let material = this.materials.get(key);
    if (!material) {
      const { ghost, glow = 0 } = this.look;
      material = { color, shine, glow, alpha: ghost ? 0.86 : 1 };
      this.materials.set(key, material);
    }
    return material;
  }
}

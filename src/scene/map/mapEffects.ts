const folder = 'fight.d/mapeffect/';

export function mapEffectImagePath(name: string): string {
  return `${folder}${name}.png`;
}

/** Source of a frame clip, which adds the extension itself. */
export function mapEffectClipPath(name: string): string {
  return folder + name;
}

import { type ImageBase, loader, siblingSkin, Texture } from '#engine';

/** The picture of each state lies beside the normal one: "btn_a$down.png". */
const variants = [null, 'down', 'select', 'lock'];

/** Shows the picture of a state, or the normal one where the state has none that is loaded. */
export function showStateSkin(image: ImageBase, state: number): void {
  const variant = variants[state];
  const texture = (variant && loader.get(siblingSkin(image.skin, variant))) || loader.get(image.skin);
  if (texture instanceof Texture) image.setTexture(texture);
}

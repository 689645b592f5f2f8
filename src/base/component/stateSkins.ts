import { type ImageBase, type LoadError, loader, siblingSkin, Texture } from '#engine';

/** The picture of each state lies beside the normal one: "btn_a$down.png". */
const variants = [null, 'down', 'select', 'lock'];
/** State pictures that do not exist; nobody asks for them again. */
const missing = new Set<string>();

/** Shows the picture of a state, or the normal one where the state has none that is loaded. */
export function showStateSkin(image: ImageBase, state: number): void {
  const variant = variants[state];
  const texture = (variant && loader.get(siblingSkin(image.skin, variant))) || loader.get(image.skin);
  if (texture instanceof Texture) image.setTexture(texture);
}

/** A sheet brings the pictures of all states; beside a picture that came alone, they have to be fetched. */
export function loadStateSkin(image: ImageBase, state: number, loaded: () => void): void {
  const variant = variants[state];
  if (!variant || !loader.isSingle(image.skin)) return;
  const path = siblingSkin(image.skin, variant);
  if (loader.get(path) || missing.has(path)) return;
  loader
    .loadP(path, { type: 'image', priority: image.priority })
    .then(loaded, (error: LoadError) => error.isMissing && missing.add(path));
}

/*
 * Rebuilds a list of shown pictures as plain PixiJS sprites, with one image source for each sheet
 * they share. The list is read once, so the number of sprites stays fixed. Each frame shifts the
 * camera, moves every sprite and renders.
 */
import { Container, ImageSource, Rectangle, Sprite, Texture } from 'pixi.js';
import { createBareRenderer } from './bareRenderer';
import type { ShownPicture } from './crowdScene';
import { finish, plan, type Scene } from './scenePlan';

/** As many sprites with pictures from as many sheets, moved by nothing but PixiJS. */
export async function createBareCrowd(
  holder: HTMLElement,
  pictures: readonly ShownPicture[],
): Promise<Scene> {
  const renderer = await createBareRenderer(holder);
  const sheets = new Map<number, ImageSource>();
  const root = new Container({ scale: plan.scale });
  const camera = root.addChild(new Container({ isRenderGroup: true }));
  const sprites = pictures.map(({ source, blendMode, left, top, right, bottom }) => {
    const { uid, width, height, resource } = source;
    let sheet = sheets.get(uid);
    // Texts lie on pages that only the graphics card holds.
    if (!sheet)
      sheets.set(
        uid,
        (sheet = new ImageSource({ resource: resource ?? new OffscreenCanvas(width, height) })),
      );
    // Shares become pixels: 0.25 to 0.5 of a sheet 1024 wide is a frame at 256, 256 wide.
    const frame = new Rectangle(left * width, top * height, (right - left) * width, (bottom - top) * height);
    return camera.addChild(new Sprite({ texture: new Texture({ source: sheet, frame }), blendMode }));
  });
  let frame = 0;
  return {
    frame() {
      frame++;
      camera.x = -(frame % 100);
      for (let index = 0; index < sprites.length; index++) {
        // The small shifts make every sprite move in every frame. In frame 8, sprite 27 lies at 2
        // * 30 + 1 = 61 and 1 * 40 + 3 = 43.
        sprites[index]!.position.set(
          (index % 25) * 30 + (frame % 7),
          Math.floor(index / 25) * 40 + (frame % 5),
        );
      }
      renderer.render(root);
    },
    finish: () => finish(renderer.canvas),
  };
}

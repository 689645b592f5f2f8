import { BitmapFont, Label, loader, Texture } from '#engine';

/** A picture, or null when it cannot be had: a tip appears without it then. */
export async function loadTipImage(path: string): Promise<Texture | null> {
  const picture = path ? (loader.get(path) ?? (await loader.loadP(path).catch(() => null))) : null;
  return picture instanceof Texture ? picture : null;
}

export async function loadTipFont(name: string): Promise<void> {
  const url = Label.getBitmapFont(name) ? null : BitmapFont.fontRes(name);
  if (url) await loader.loadP(url, { type: 'font' }).catch(() => {}); // the next number asks again
}

/** A font whose characters stand side by side in one picture, all equally wide. Bears the name of the picture. */
export async function loadClipFont(strip: string, characters: string): Promise<string> {
  const name = strip.slice(strip.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
  const picture = Label.getBitmapFont(name) ? null : await loadTipImage(strip);
  if (picture) {
    const [w, h] = [picture.width / characters.length, picture.height];
    const frames = [...characters].map((character, index) => [
      character,
      { x: index * w, y: 0, w, h, offX: 0, offY: 0, sourceW: w, sourceH: h },
    ]);
    const font = new BitmapFont();
    font.parseFont({ frames: Object.fromEntries(frames) }, picture);
    BitmapFont.register(strip, font);
  }
  return name;
}

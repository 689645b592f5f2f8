/*
 * Builds images, labels and a clipped list straight from PixiJS objects, with sizes and places
 * from the shared scene plan. Everything is created once; a frame then only moves the images,
 * scrolls the list, hides the cells outside it and renders.
 */
import { Container, Graphics, ImageSource, Rectangle, Sprite, Text, Texture } from 'pixi.js';
import { createBareRenderer } from './bareRenderer';
import { drawSheet, finish, imagePlace, labelPlace, plan, type Scene, scrollPosition } from './scenePlan';

/** The same picture with nothing but PixiJS, as somebody who knows it would build it. */
export async function createBareScene(holder: HTMLElement): Promise<Scene> {
  const renderer = await createBareRenderer(holder);
  const source = new ImageSource({ resource: drawSheet() });
  const size = plan.imageSize;
  // The sheet holds 4 by 4 pictures: index 6 is column 2, row 1. All cuts share one source, so the
  // sprites can be drawn together.
  const textures = Array.from({ length: 16 }, (_, index) => {
    const frame = new Rectangle((index % 4) * size, Math.floor(index / 4) * size, size, size);
    return new Texture({ source, frame });
  });

  const root = new Container({ scale: plan.scale });
  const images = Array.from({ length: plan.images }, (_, index) =>
    root.addChild(new Sprite(textures[index % 16])),
  );
  for (let index = 0; index < plan.labels; index++) {
    root.addChild(createText(`文字 ${index}`)).position.copyFrom(labelPlace(index));
  }

  const list = root.addChild(new Container());
  list.position.copyFrom(plan.list);
  const clip = list.addChild(new Graphics().rect(0, 0, plan.list.width, plan.list.height).fill(0xffffff));
  // As a render group it scrolls by its own transform, without new positions for all the cells in
  // it.
  const content = list.addChild(new Container({ isRenderGroup: true }));
  // The clip is a sibling of the content and not its child, so it stays in place while the content
  // scrolls beneath it.
  content.mask = clip;
  const cells = Array.from({ length: plan.cells }, (_, index) => {
    const cell = content.addChild(new Container());
    cell.y = index * plan.cellHeight;
    cell.addChild(new Sprite(textures[index % 16]));
    cell.addChild(createText(`第 ${index} 行`)).x = plan.cellHeight;
    return cell;
  });

  let frame = 0;
  return {
    frame() {
      frame++;
      for (let index = 0; index < images.length; index++) {
        const { x, y } = imagePlace(index, frame);
        images[index]!.position.set(x, y);
      }
      const top = scrollPosition(frame);
      content.y = -top;
      for (const cell of cells) {
        // A cell shows as soon as any part of it is inside. With cells 40 high, a list 200 high
        // and top at 60, the cell at 0 is hidden, those from 40 to 240 show, and 280 is hidden
        // again.
        cell.visible = cell.y + plan.cellHeight > top && cell.y < top + plan.list.height;
      }
      renderer.render(root);
    },
    finish: () => finish(renderer.canvas),
  };
}

function createText(text: string): Text {
  return new Text({ text, style: { fontFamily: 'sans-serif', fontSize: 22, fill: '#ffffff' } });
}

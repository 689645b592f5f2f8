/*
 * Builds images, labels and a scrolling list from the engine's own components, with the sizes,
 * places and movement of the shared scene plan. After the setup a frame only sets image positions
 * and the scroll value; stepFrame then lets the engine do the rest.
 */
import { Box, ImageBase, Label, ListBase, type ListCell, stage, stepFrame, Texture } from '#engine';
import { drawSheet, finish, imagePlace, labelPlace, plan, type Scene, scrollPosition } from './scenePlan';

/**
 * Each call of frame passes the engine this fixed step, however long the last one really took.
 */
const frameMs = 1000 / 60;

/** The scene as the game would build it. */
export async function createOurScene(container: HTMLElement): Promise<Scene> {
  await stage.init({ designWidth: plan.width, designHeight: plan.height, container });
  const sheet = Texture.fromImage(drawSheet(), 'sheet');
  const size = plan.imageSize;
  const textures = Array.from({ length: 16 }, (_, index) =>
    sheet.cut((index % 4) * size, Math.floor(index / 4) * size, size, size, `picture ${index}`),
  );

  const images = Array.from({ length: plan.images }, (_, index) => {
    const image = stage.addChild(new ImageBase());
    image.setTexture(textures[index % 16]!);
    return image;
  });
  for (let index = 0; index < plan.labels; index++) {
    Object.assign(stage.addChild(createLabel(`文字 ${index}`)), labelPlace(index));
  }

  // Declared in here because the list creates its cells itself from a class. The two fields are
  // filled right after super(), so the constructor may already place the title.
  class Cell extends Box {
    readonly icon = this.addChild(new ImageBase());
    readonly title = this.addChild(createLabel(''));

    constructor() {
      super();
      this.size(plan.list.width, plan.cellHeight);
      this.title.x = plan.cellHeight;
    }
  }
  const list = new ListBase();
  list.itemRender = Cell;
  list.vScrollBarSkin = '';
  // Sets both picture and text from the index, so a cell shows the right row whatever it showed
  // before.
  list.renderHandler = ((cell: ListCell, index: number) => {
    const { icon, title } = cell as Cell;
    icon.setTexture(textures[index % 16]!);
    title.text = `第 ${index} 行`;
  }) as ListBase['renderHandler'];
  list.size(plan.list.width, plan.list.height);
  Object.assign(list, { x: plan.list.x, y: plan.list.y });
  // The entries only give the number of rows; the handler draws from the index alone.
  list.array = Array.from({ length: plan.cells }, (_, index) => index);
  stage.addChild(list);

  let frame = 0;
  return {
    frame() {
      frame++;
      for (let index = 0; index < images.length; index++) {
        const { x, y } = imagePlace(index, frame);
        images[index]!.x = x;
        images[index]!.y = y;
      }
      // Goes through the scroll bar, so the list's own work of moving and filling cells is part of
      // the measured frame.
      list.scrollBar!.value = scrollPosition(frame);
      stepFrame(frameMs);
    },
    finish: () => finish(stage.canvas),
  };
}

function createLabel(text: string): Label {
  return Object.assign(new Label(text), { fontSize: 22, color: '#ffffff' });
}

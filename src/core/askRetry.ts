import { Box, callLater, Label, NodeEvent, stage } from '#engine';
import { removeLaunchCover } from '../shell/platform/pageNotice';

const panel = { width: 560, height: 320 };
const button = { width: 240, height: 80 };

let open: Promise<number> | null = null;

/**
 * Tells the player what failed and waits for the button that he presses; answers its place. Drawn without layouts
 * and pictures, because these may be what is missing. Steps that fail together share one panel, and its answer.
 */
export function askPlayer(message: string, ...labels: string[]): Promise<number> {
  open ??= new Promise<number>((resolve) => {
    removeLaunchCover();
    const cover = createPanel(message, labels, (choice) => {
      open = null;
      cover.destroy();
      resolve(choice);
    });
    stage.addChild(cover);
    stage.noteUnseen(cover);
  });
  return open;
}

/** Waits until the player asks for another try. */
export async function askRetry(message: string): Promise<void> {
  await askPlayer(message, '重试');
}

/** For a session that can't go on: the login begins anew. */
export async function askLoginAgain(message: string): Promise<void> {
  await askPlayer(message, '重新登录');
  page.reload();
}

/** Browsers let nobody replace the reload of a page, which tests must not suffer. */
export const page = { reload: (): void => location.reload() };

/** Repeats a step of the start until it succeeds: once by itself, then on the player's word. */
export async function untilDone<Result>(message: string, step: () => Promise<Result>): Promise<Result> {
  for (;;) {
    try {
      return await step().catch(step);
    } catch (error) {
      console.error(message, error);
      await askRetry(message);
    }
  }
}

function createPanel(message: string, labels: string[], onChoice: (choice: number) => void): Box {
  const cover = new Box();
  Object.assign(cover, { left: 0, right: 0, top: 0, bottom: 0, mouseEnabled: true, zOrder: 1000 });
  const drawShade = () => {
    cover.graphics.clear().rect(0, 0, cover.width, cover.height, '#000000', 0.7);
  };
  cover.on(NodeEvent.RESIZE, cover, drawShade);
  callLater(cover, drawShade);

  const frame = cover.addChild(new Box());
  frame.size(panel.width, panel.height);
  Object.assign(frame, { centerX: 0, centerY: 0 });
  frame.graphics
    .roundRect(0, 0, panel.width, panel.height, 16, '#c99a4b')
    .roundRect(3, 3, panel.width - 6, panel.height - 6, 14, '#241713');
  const text = addText(frame, message, { x: 40, y: 32, width: panel.width - 80, height: 136 });
  text.wordWrap = true;

  const step = panel.width / labels.length;
  for (const [choice, label] of labels.entries()) {
    const box = frame.addChild(new Box());
    box.size(button.width, button.height);
    Object.assign(box, { x: step * (choice + 0.5) - button.width / 2, y: 200, mouseEnabled: true });
    box.graphics
      .roundRect(0, 0, button.width, button.height, 12, '#8fd6b0')
      .roundRect(2, 2, button.width - 4, button.height - 4, 11, '#2f7d62');
    addText(box, label, { x: 0, y: 0, width: button.width, height: button.height }).fontSize = 28;
    box.once(NodeEvent.CLICK, box, () => onChoice(choice));
  }
  return cover;
}

function addText(
  parent: Box,
  text: string,
  area: { x: number; y: number; width: number; height: number },
): Label {
  const label = parent.addChild(new Label(text));
  return Object.assign(label, area, { fontSize: 24, color: '#f3e6c8', align: 'center', valign: 'middle' });
}

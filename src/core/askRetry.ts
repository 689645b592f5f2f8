import { Box, callLater, Label, NodeEvent, stage } from '#engine';

const panel = { width: 560, height: 320 };
const button = { width: 240, height: 80 };

let open: Promise<void> | null = null;

/**
 * Tells the player what failed and waits until he asks for another try. Drawn without layouts and pictures,
 * because these may be what is missing. Steps that fail together share one panel, and its answer.
 */
export function askRetry(message: string): Promise<void> {
  open ??= new Promise<void>((resolve) => {
    removeLaunchCover();
    const cover = createPanel(message, () => {
      open = null;
      cover.destroy();
      resolve();
    });
    stage.addChild(cover);
  });
  return open;
}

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

/** The page's own cover lies over the stage until the login is on it. */
export function removeLaunchCover(): void {
  document.getElementById('launchDiv')?.remove();
}

function createPanel(message: string, retry: () => void): Box {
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

  const again = frame.addChild(new Box());
  again.size(button.width, button.height);
  Object.assign(again, { x: (panel.width - button.width) / 2, y: 200, mouseEnabled: true });
  again.graphics
    .roundRect(0, 0, button.width, button.height, 12, '#8fd6b0')
    .roundRect(2, 2, button.width - 4, button.height - 4, 11, '#2f7d62');
  addText(again, '重试', { x: 0, y: 0, width: button.width, height: button.height }).fontSize = 28;
  again.once(NodeEvent.CLICK, again, retry);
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

/** What both engines draw: pictures that all move, texts, and a list that scrolls. In points. */
export const plan = {
  /** Drawn small: on machines without a graphics card pixels would take longer than all else. */
  scale: 0.2,
  width: 720,
  height: 1280,
  images: 500,
  imageSize: 48,
  labels: 100,
  cells: 200,
  cellHeight: 64,
  list: { x: 40, y: 720, width: 640, height: 480 },
  scrollStep: 7,
};

export interface Scene {
  /** Moves everything by one step and draws it. */
  frame(): void;
  /** Waits until the graphics card has done what it was told, so that no frame pays for an earlier one. */
  finish(): void;
}

export function imagePlace(index: number, frame: number): { x: number; y: number } {
  const angle = frame * 0.03 + index * 0.7;
  return {
    x: (index % 25) * 27 + Math.cos(angle) * 20,
    y: Math.floor(index / 25) * 58 + Math.sin(angle) * 20,
  };
}

export function labelPlace(index: number): { x: number; y: number } {
  return { x: (index % 5) * 140, y: Math.floor(index / 5) * 32 };
}

/** The list goes down and up again. */
export function scrollPosition(frame: number): number {
  const length = plan.cells * plan.cellHeight - plan.list.height;
  const way = (frame * plan.scrollStep) % (2 * length);
  return way < length ? way : 2 * length - way;
}

/** Sixteen pictures on one sheet, as the game has them. */
export function drawSheet(): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  const size = plan.imageSize;
  canvas.width = canvas.height = size * 4;
  const context = canvas.getContext('2d')!;
  for (let index = 0; index < 16; index++) {
    context.fillStyle = `hsl(${index * 22} 70% 50%)`;
    context.fillRect((index % 4) * size + 2, Math.floor(index / 4) * size + 2, size - 4, size - 4);
  }
  return canvas;
}

export function finish(canvas: HTMLCanvasElement): void {
  const gl = canvas.getContext('webgl2')!;
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
}

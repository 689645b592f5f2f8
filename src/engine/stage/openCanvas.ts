/** What the graphics context has to know when it is created. */
export const graphicsOptions = {
  // Where pixels are that small, nobody sees their steps.
  antialias: devicePixelRatio < 2,
  powerPreference: 'high-performance',
} as const;

/** A canvas that can draw at once: phones take a while over the first graphics context of a page. */
export function openCanvas(): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.getContext('webgl2', { ...graphicsOptions, alpha: false, stencil: true });
  return canvas;
}

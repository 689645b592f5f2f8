/*
 * Puts a canvas into the holder and starts a WebGL renderer on it. The canvas is already scaled,
 * so a scene's root must carry plan.scale to draw in design units.
 */
import { WebGLRenderer } from 'pixi.js';
import { plan } from './scenePlan';

/** PixiJS alone, with the settings of the engine. */
export async function createBareRenderer(holder: HTMLElement): Promise<WebGLRenderer<HTMLCanvasElement>> {
  const canvas = document.createElement('canvas');
  holder.append(canvas);
  const renderer = new WebGLRenderer<HTMLCanvasElement>();
  await renderer.init({
    canvas,
    width: plan.width * plan.scale,
    height: plan.height * plan.scale,
    antialias: true,
    backgroundColor: 0x000000,
    powerPreference: 'high-performance',
  });
  return renderer;
}

import { parentPort } from 'node:worker_threads';
import { type Drawing, paint } from './paint/index';
import type { PictureFormat } from './store';

parentPort!.on('message', async ({ drawing, format }: { drawing: Drawing; format: PictureFormat }) => {
  try {
    const canvas = paint(drawing);
    const bytes = await (format === 'jpeg' ? canvas.encode('jpeg', 90) : canvas.encode('png'));
    parentPort!.postMessage({ bytes });
  } catch (error) {
    parentPort!.postMessage({
      error: error instanceof Error ? (error.stack ?? error.message) : String(error),
    });
  }
});

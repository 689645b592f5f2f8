import { parentPort } from 'node:worker_threads';
import { type Drawing, paint } from './paint/index';

/** Higher takes half as much again and shows no difference. */
const quality = 90;

parentPort!.on('message', async (drawing: Drawing) => {
  try {
    parentPort!.postMessage({ bytes: await paint(drawing).encode('webp', quality) });
  } catch (error) {
    parentPort!.postMessage({
      error: error instanceof Error ? (error.stack ?? error.message) : String(error),
    });
  }
});

import { availableParallelism } from 'node:os';
import { Worker } from 'node:worker_threads';
import type { Drawing } from './paint/index';

interface Job {
  drawing: Drawing;
  resolve(bytes: Uint8Array): void;
  reject(error: Error): void;
}

const mostThreads = Math.max(1, Math.min(6, availableParallelism() - 1));
/** A thread that has had nothing to draw for so long gives its memory back. */
const restMs = 20_000;

/** Threads without work, each with the timer that ends it. */
const idle = new Map<Worker, NodeJS.Timeout>();
const busy = new Map<Worker, Job>();
const waiting: Job[] = [];

/** Drawing takes up to a second, for which the game server must not wait. */
export function drawInThread(drawing: Drawing): Promise<Uint8Array> {
  return new Promise((resolve, reject) => {
    waiting.push({ drawing, resolve, reject });
    startNext();
  });
}

function startNext(): void {
  while (waiting.length > 0 && (idle.size > 0 || busy.size < mostThreads)) {
    const thread = wake() ?? startThread();
    const job = waiting.shift()!;
    busy.set(thread, job);
    thread.ref();
    thread.postMessage(job.drawing);
  }
}

function wake(): Worker | undefined {
  const [first] = idle;
  if (!first) return undefined;
  const [thread, timer] = first;
  clearTimeout(timer);
  idle.delete(thread);
  return thread;
}

function rest(thread: Worker): void {
  const end = (): void => {
    idle.delete(thread);
    thread.terminate();
  };
  idle.set(thread, setTimeout(end, restMs).unref());
  // An idle thread must not keep the process alive.
  thread.unref();
}

function startThread(): Worker {
  const thread = new Worker(new URL('worker.mjs', import.meta.url));
  const settle = (answer: (job: Job) => void): void => {
    const job = busy.get(thread);
    busy.delete(thread);
    if (job) answer(job);
    startNext();
  };
  thread.on('message', ({ bytes, error }: { bytes?: Uint8Array; error?: string }) => {
    rest(thread);
    settle((job) => (bytes ? job.resolve(bytes) : job.reject(new Error(error))));
  });
  thread.on('error', (error) => settle((job) => job.reject(error)));
  return thread;
}

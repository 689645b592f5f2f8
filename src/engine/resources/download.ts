/** A server that accepts a connection and then falls silent must not keep a load waiting for ever. */
const silenceTimeoutMs = 30_000;
const attempts = 2;

/** The server answers that there is no such file. */
export class MissingFile extends Error {}

/** Too slow or too many requests: it may answer otherwise soon. */
const passingRefusals = [408, 425, 429];

/** Fetches a whole file; a broken connection or a failing server is tried once more, a missing file is not. */
export async function download(
  address: string,
  signal: AbortSignal,
  priority: RequestPriority = 'auto',
): Promise<ArrayBuffer> {
  let lastError: unknown;
  for (let attempt = 0; attempt < attempts; attempt++) {
    signal.throwIfAborted();
    try {
      return await transfer(address, signal, priority);
    } catch (error) {
      if (error instanceof MissingFile) throw error;
      lastError = error;
    }
  }
  throw lastError;
}

async function transfer(
  address: string,
  signal: AbortSignal,
  priority: RequestPriority,
): Promise<ArrayBuffer> {
  const attempt = new AbortController();
  const giveUp = (): void => attempt.abort(signal.reason);
  signal.addEventListener('abort', giveUp);
  let timer = 0;
  const waitOn = (): void => {
    clearTimeout(timer);
    timer = window.setTimeout(() => attempt.abort(new Error(`${address} fell silent`)), silenceTimeoutMs);
  };
  try {
    waitOn();
    const response = await fetch(address, { signal: attempt.signal, priority });
    // Any 2xx is a success: some caches answer 266 for a file they have.
    if (!response.ok) {
      const message = `${address} answered ${response.status}`;
      const isMissing = response.status < 500 && !passingRefusals.includes(response.status);
      throw isMissing ? new MissingFile(message) : new Error(message);
    }
    return await readBody(response, waitOn);
  } finally {
    clearTimeout(timer);
    signal.removeEventListener('abort', giveUp);
  }
}

/** Connections break in the middle of a file as well. */
async function readBody({ body }: Response, onProgress: () => void): Promise<ArrayBuffer> {
  const parts: Uint8Array[] = [];
  let size = 0;
  const reader = body?.getReader();
  for (let part = await reader?.read(); part?.value; part = await reader?.read()) {
    parts.push(part.value);
    size += part.value.length;
    onProgress();
  }
  const file = new Uint8Array(size);
  let offset = 0;
  for (const part of parts) {
    file.set(part, offset);
    offset += part.length;
  }
  return file.buffer;
}

export async function downloadImage(address: string, signal: AbortSignal): Promise<ImageBitmap> {
  return createImageBitmap(new Blob([await download(address, signal)]));
}

/** A server that accepts a connection and never answers must not keep a load waiting for ever. */
const answerTimeoutMs = 30_000;
const attempts = 2;

class RefusedError extends Error {}

/** Fetches a file; a broken connection or a failing server is tried once more, a missing file is not. */
export async function download(address: string, signal: AbortSignal): Promise<Response> {
  let lastError: unknown;
  for (let attempt = 0; attempt < attempts; attempt++) {
    signal.throwIfAborted();
    try {
      return await ask(address, signal);
    } catch (error) {
      if (error instanceof RefusedError) throw error;
      lastError = error;
    }
  }
  throw lastError;
}

async function ask(address: string, signal: AbortSignal): Promise<Response> {
  const attempt = new AbortController();
  signal.addEventListener('abort', () => attempt.abort(signal.reason), { once: true });
  const timer = setTimeout(() => attempt.abort(new Error(`No answer from ${address}`)), answerTimeoutMs);
  try {
    const response = await fetch(address, { signal: attempt.signal });
    // Any 2xx is a success: some caches answer 266 for a file they have.
    if (response.ok) return response;
    const message = `${address} answered ${response.status}`;
    throw response.status < 500 ? new RefusedError(message) : new Error(message);
  } finally {
    clearTimeout(timer);
  }
}

export async function downloadImage(address: string, signal: AbortSignal): Promise<ImageBitmap> {
  const response = await download(address, signal);
  return createImageBitmap(await response.blob());
}

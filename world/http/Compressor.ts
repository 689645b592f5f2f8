import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

export type Encoding = 'br' | 'gzip';

/** Beyond this the scripts take three times as long and shrink by a twentieth. */
const brotliQuality = 5;
const compress: Record<Encoding, (body: Uint8Array) => Promise<Uint8Array>> = {
  br: (body) =>
    promisify(brotliCompress)(body, { params: { [constants.BROTLI_PARAM_QUALITY]: brotliQuality } }),
  gzip: promisify(gzip),
};

/** Compresses each text once and keeps it until another one lies at its path. */
export class Compressor {
  private readonly kept = new Map<string, { etag: string; body: Promise<Uint8Array> }>();

  compress(path: string, etag: string, body: string | Uint8Array, encoding: Encoding): Promise<Uint8Array> {
    const key = `${encoding} ${path}`;
    const known = this.kept.get(key);
    if (known?.etag === etag) return known.body;
    const compressed = compress[encoding](Buffer.from(body));
    this.kept.set(key, { etag, body: compressed });
    return compressed;
  }
}

/** The better one of those that a browser takes. Without TLS most take no Brotli. */
export function encodingFor(accepted = ''): Encoding | null {
  return (['br', 'gzip'] as const).find((encoding) => new RegExp(`\\b${encoding}\\b`).test(accepted)) ?? null;
}

/**
 * Packs float samples into an uncompressed mono WAV file: a 44-byte header filled field by field,
 * then two little-endian bytes for each sample.
 */
export const sampleRate = 22_050;

/** One channel of 16-bit samples. */
export function writeWav(samples: Float32Array): Uint8Array {
  const headerLength = 44;
  const file = Buffer.alloc(headerLength + samples.length * 2);
  file.write('RIFF', 0);
  file.writeUInt32LE(file.length - 8, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(sampleRate, 24);
  file.writeUInt32LE(sampleRate * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(samples.length * 2, 40);
  samples.forEach((sample, i) => {
    // Clamping comes first because writeInt16LE throws outside its range: a sample of 1.5 would
    // become 49,151, but is written as 32,767.
    file.writeInt16LE(Math.round(Math.max(-1, Math.min(1, sample)) * 32_767), headerLength + i * 2);
  });
  return file;
}

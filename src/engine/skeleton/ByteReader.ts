const decoder = new TextDecoder();

/** Reads numbers one after another, little end first. A read past the end throws. */
export class ByteReader {
  private offset = 0;
  private readonly view: DataView;

  constructor(private readonly buffer: ArrayBuffer) {
    this.view = new DataView(buffer);
  }

  int8(): number {
    return this.view.getInt8(this.skip(1));
  }
  uint8(): number {
    return this.view.getUint8(this.skip(1));
  }
  int16(): number {
    return this.view.getInt16(this.skip(2), true);
  }
  uint16(): number {
    return this.view.getUint16(this.skip(2), true);
  }
  int32(): number {
    return this.view.getInt32(this.skip(4), true);
  }
  float32(): number {
    return this.view.getFloat32(this.skip(4), true);
  }

  text(): string {
    const length = this.uint16();
    return decoder.decode(new Uint8Array(this.buffer, this.skip(length), length));
  }

  /** Each element reads at least a byte, so a wrong count meets the end of the file soon. */
  list<T>(count: number, read: (index: number) => T): T[] {
    const result: T[] = [];
    for (let index = 0; index < count; index++) result.push(read(index));
    return result;
  }

  uint16s(count: number): number[] {
    return this.list(count, () => this.uint16());
  }
  int16s(count: number): number[] {
    return this.list(count, () => this.int16());
  }
  float32s(count: number): Float32Array {
    return Float32Array.from(this.list(count, () => this.float32()));
  }

  /** Answers where the skipped bytes begin. */
  skip(length: number): number {
    const start = this.offset;
    if (length < 0 || start + length > this.buffer.byteLength) throw new RangeError('Unexpected end of file');
    this.offset += length;
    return start;
  }
}

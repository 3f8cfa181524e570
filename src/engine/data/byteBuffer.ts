/** Sequential reader for binary data. */

import { decompressSync } from 'fflate';

export class ByteBuffer {
  /** Offset of the next value. */
  position = 0;

  private readonly data: DataView;

  constructor(
    readonly bytes: Uint8Array,
    readonly order: 'little' | 'big' = 'little',
  ) {
    this.data = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
  }

  // Reading beyond the end throws.

  readUint16(): number {
    return this.data.getUint16(this.take(2), this.order === 'little');
  }

  readInt32(): number {
    return this.data.getInt32(this.take(4), this.order === 'little');
  }

  readBytes(length: number): Uint8Array {
    const start = this.take(length);
    return this.bytes.subarray(start, start + length);
  }

  readText(length: number, encoding: 'utf-8' | 'gbk' = 'utf-8'): string {
    return new TextDecoder(encoding).decode(this.readBytes(length));
  }

  /** Reads a UTF-8 string prefixed with its length in bytes. */
  readString(): string {
    return this.readText(this.readUint16());
  }

  private take(size: number): number {
    const start = this.position;
    if (size < 0 || start + size > this.bytes.length)
      throw new RangeError(`${size} bytes at ${start} of ${this.bytes.length}`);
    this.position += size;
    return start;
  }
}

/** Decompresses zlib data, with or without a header. */
export function inflate(bytes: Uint8Array): Uint8Array {
  return decompressSync(bytes);
}

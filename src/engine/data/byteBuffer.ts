/** Bytes that are read or written one value after the other. */

import { decompressSync } from 'fflate';

export class ByteBuffer {
  /** Where the next value is read or written. */
  position = 0;

  private data: DataView;
  private end: number;

  constructor(
    bytes: Uint8Array = new Uint8Array(),
    readonly order: 'little' | 'big' = 'little',
  ) {
    this.data = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
    this.end = bytes.length;
  }

  /** All bytes, whatever the position. */
  get bytes(): Uint8Array {
    return new Uint8Array(this.data.buffer, this.data.byteOffset, this.end);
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

  /** A text behind its length in bytes, as `writeString` leaves it. */
  readString(): string {
    return this.readText(this.readUint16());
  }

  writeUint16(value: number) {
    const start = this.grow(2);
    this.data.setUint16(start, value, this.order === 'little');
  }

  writeInt32(value: number) {
    const start = this.grow(4);
    this.data.setInt32(start, value, this.order === 'little');
  }

  writeBytes(bytes: Uint8Array) {
    const start = this.grow(bytes.length);
    this.bytes.set(bytes, start);
  }

  /** Up to 65535 bytes of UTF-8 behind their number. */
  writeString(text: string) {
    const bytes = new TextEncoder().encode(text);
    if (bytes.length > 0xffff) throw new RangeError(`a text of ${bytes.length} bytes`);
    this.writeUint16(bytes.length);
    this.writeBytes(bytes);
  }

  private take(size: number): number {
    const start = this.position;
    if (size < 0 || start + size > this.end)
      throw new RangeError(`${size} bytes at ${start} of ${this.end}`);
    this.position += size;
    return start;
  }

  private grow(size: number): number {
    const start = this.position;
    this.position += size;
    this.end = Math.max(this.end, this.position);
    if (this.end > this.data.byteLength) {
      const roomy = new Uint8Array(this.end * 2);
      roomy.set(new Uint8Array(this.data.buffer, this.data.byteOffset, this.data.byteLength));
      this.data = new DataView(roomy.buffer);
    }
    return start;
  }
}

/** Unpacks zlib data, with its header or without. */
export function inflate(bytes: Uint8Array): Uint8Array {
  return decompressSync(bytes);
}

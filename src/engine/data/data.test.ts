/*
 * Checks the binary reader, decompression and the XML tree on small inputs written out in the
 * tests, with Node's own zlib as the counterpart of `inflate`.
 */
import { deflateRawSync, deflateSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { ByteBuffer, inflate } from './byteBuffer';
import { readXml } from './xml';

// Both rows hold a length of 2, the two UTF-8 bytes of "é" and one integer; only the length and
// the integer change with the byte order.
test.each([
  ['little', [2, 0, 0xc3, 0xa9, 4, 3, 2, 1]],
  ['big', [0, 2, 0xc3, 0xa9, 1, 2, 3, 4]],
] as const)('a %s-endian buffer reads strings and numbers', (order, bytes) => {
  const read = new ByteBuffer(new Uint8Array(bytes), order);
  expect([read.readString(), read.readInt32()]).toEqual(['é', 0x01020304]);
});

test('a buffer reads neither beyond its end nor outside its slice', () => {
  const buffer = new ByteBuffer(new Uint8Array([9, 9, 0xc4, 0xe3, 9, 9]).subarray(2, 4));
  // A failed read leaves `position` at 0, so the last read still gets both bytes of the slice.
  expect(() => buffer.readInt32()).toThrow(RangeError);
  expect(() => buffer.readText(3)).toThrow(RangeError);
  expect(buffer.readText(2, 'gbk')).toBe('你');
});

test('zlib data is decompressed with or without a header', () => {
  const text = Buffer.from('abc'.repeat(100));
  expect(Buffer.from(inflate(deflateSync(text)))).toEqual(text);
  expect(Buffer.from(inflate(deflateRawSync(text)))).toEqual(text);
});

test('XML elements are found by name, with entities decoded', () => {
  const root = readXml(`<?xml version="1.0"?><!-- all folders -->
    <list><res id="1"><link>a&amp;b</link><img>x</img></res><res id="2"/></list>`);
  expect(root.children.map((res) => res.attributes.id)).toEqual(['1', '2']);
  expect(root.find('link')?.text).toBe('a&b');
  expect(root.find('img')?.text).toBe('x');
  expect(root.find('none')).toBeUndefined();
  expect(() => readXml('no')).toThrow();
});

/**
 * Reads message bodies as the game wants them: plain objects with every field set. For each type a function is written
 * out and compiled, which is several times as quick as going through its fields with every message.
 */

import { type Field, type Long, Reader, type Type, types } from 'protobufjs';
import { onlyId } from './onlyId';

type Read = (reader: Reader, end: number) => object;

const readers = new WeakMap<Type, Decoder>();

export function decodeBody(type: Type, bytes: Uint8Array): object {
  return decoderOf(type).read(new BodyReader(bytes), bytes.length);
}

function decoderOf(type: Type): Decoder {
  const known = readers.get(type) ?? new Decoder(type);
  readers.set(type, known);
  return known;
}

class Decoder {
  /** Compiles itself when it is first needed, for types may hold each other. */
  read: Read = (reader, end) => {
    this.read = compile(this.type);
    return this.read(reader, end);
  };
  constructor(private readonly type: Type) {}
}

/** `{ name: f1, items: f2 }`, where each f is filled as its tag comes by. */
function compile(type: Type): Read {
  const fields = type.fieldsArray;
  const inner = fields.map((field) => field.resolvedType && decoderOf(field.resolvedType as Type));
  const code = `return (r, end) => {
    let ${fields.map((field) => `f${field.id} = ${emptyOf(field)}`).join() || '_'};
    while (r.pos < end) {
      const tag = r.uint32();
      switch (tag) {
        ${fields.map(casesOf).join('\n')}
        default: r.skipType(tag & 7);
      }
    }
    if (r.pos > end) throw new RangeError('${type.name} is longer than its bytes');
    return { ${fields.map((field) => `${field.name}: f${field.id}`).join()} };
  }`;
  return new Function('inner', code)(inner);
}

function emptyOf(field: Field): string {
  if (field.repeated) return '[]';
  if (field.resolvedType) return 'null';
  if (field.type === 'bytes') return 'new Uint8Array()';
  return JSON.stringify(typeof field.typeDefault === 'object' ? 0 : field.typeDefault);
}

const BYTES = 2;

function casesOf(field: Field, index: number): string {
  const target = `f${field.id}`;
  const tag = (wire: number) => `case ${(field.id << 3) | wire}:`;
  if (field.resolvedType) {
    const value = `inner[${index}].read(r, r.uint32() + r.pos)`;
    return `${tag(BYTES)} ${field.repeated ? `${target}.push(${value})` : `${target} = ${value}`}; break;`;
  }
  const value = `${isAmount(field) ? '+' : ''}r.${field.type}()`;
  const wire = types.basic[field.type as 'int32'];
  if (!field.repeated) return `${tag(wire)} ${target} = ${value}; break;`;
  const single = `${tag(wire)} ${target}.push(${value}); break;`;
  if (wire === BYTES) return single;
  return `${single}
    ${tag(BYTES)} for (const end = r.uint32() + r.pos; r.pos < end; ) ${target}.push(${value}); break;`;
}

/** A number of 64 bits that counts something; all others are ids. */
export function isAmount(field: Field): boolean {
  return field.getOption('jstype') === 'JS_NUMBER';
}

/** Reads 64-bit numbers in the form that the game compares. */
class BodyReader extends Reader {
  override int64() {
    return this.short() ?? long(super.int64(), BigInt.asIntN);
  }
  override uint64() {
    return this.short() ?? long(super.uint64(), BigInt.asUintN);
  }

  /** A copy: the bytes that were received are soon written over. */
  override bytes() {
    return new Uint8Array(super.bytes());
  }

  /** Nearly all are so short that they can be added up as they are read. */
  private short(): never {
    const start = this.pos;
    let value = 0;
    for (let factor = 1; factor < 2 ** 49; factor *= 128) {
      const byte = this.buf[this.pos++]!;
      value += (byte & 127) * factor;
      if (byte < 128) return value as never;
    }
    this.pos = start;
    return undefined as never;
  }
}

function long({ low, high }: Long, limit: typeof BigInt.asIntN): never {
  return onlyId(limit(64, (BigInt(high) << 32n) | BigInt(low >>> 0))) as never;
}

/**
 * Decodes message bodies to plain objects with all fields set. A function is generated and compiled
 * for each type, which is several times faster than interpreting the schema.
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
  /** Compiled lazily, as types may contain each other. */
  read: Read = (reader, end) => {
    this.read = compile(this.type);
    return this.read(reader, end);
  };
  constructor(private readonly type: Type) {}
}

/** Generates `{ name: f1, items: f2 }`, where each variable is set when its tag is read. */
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

/** Whether a 64-bit number is an amount; all others are ids. */
export function isAmount(field: Field): boolean {
  return field.getOption('jstype') === 'JS_NUMBER';
}

/** Converts 64-bit numbers to the form used by the game. */
class BodyReader extends Reader {
  override int64() {
    return this.short() ?? long(super.int64(), BigInt.asIntN);
  }
  override uint64() {
    return this.short() ?? long(super.uint64(), BigInt.asUintN);
  }

  /** Copied, because the receive buffer is reused. */
  override bytes() {
    return new Uint8Array(super.bytes());
  }

  /** Fast path for short numbers, which are the vast majority. */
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

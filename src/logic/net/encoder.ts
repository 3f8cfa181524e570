/** Encodes message bodies. */

import { Type } from 'protobufjs';

/** Throws if a field doesn't match its type. */
export function encodeBody(type: Type, body: object): Uint8Array {
  // Must come before the check, because verify accepts a 64-bit value as an integer or as low and
  // high halves, but not as a decimal string.
  const message = exact(type, body);
  const reason = type.verify(message);
  if (reason) throw new Error(reason);
  return type.encode(message as never).finish();
}

const LONG = /64$/;
/** Unknown fields would be dropped silently, so development builds throw. */
const isPublished = !!import.meta.env?.PROD;

/** Converts 64-bit ids to the library's format. */
function exact(type: Type, body: object): Record<string, unknown> {
  // A shallow copy, so that the caller's body keeps its ids as strings.
  const message: Record<string, unknown> = { ...body };
  if (!isPublished) rejectUnknownFields(type, message);
  for (const field of type.fieldsArray) {
    const value = message[field.name];
    if (value === undefined || value === null) continue;
    if (field.resolvedType instanceof Type) {
      const inner = field.resolvedType;
      // A value that isn't an object passes unchanged, so that verify reports it with its field
      // path.
      message[field.name] = each(value, (one) => (isObject(one) ? exact(inner, one) : one));
    } else if (LONG.test(field.type)) {
      message[field.name] = each(value, (one) => (isId(one) ? halvesOf(one) : one));
    }
  }
  return message;
}

function rejectUnknownFields(type: Type, message: Record<string, unknown>) {
  // Fields set to undefined or null aren't encoded, so they are accepted under any name.
  const stray = Object.keys(message).find((name) => message[name] != null && !type.fields[name]);
  if (stray) throw new Error(`${type.name} has no field "${stray}"`);
}

function each(value: unknown, change: (one: unknown) => unknown): unknown {
  return Array.isArray(value) ? value.map(change) : change(value);
}

function isObject(value: unknown): value is object {
  return typeof value === 'object' && value !== null;
}

function isId(value: unknown): value is string {
  return typeof value === 'string' && /^-?\d+$/.test(value);
}

function halvesOf(text: string) {
  const value = BigInt(text);
  // Both halves are signed, which suits int64 and uint64 alike: "9007199254740993" gives low 1 and
  // high 2097152, "18446744073709551615" gives -1 and -1.
  return { low: Number(BigInt.asIntN(32, value)), high: Number(BigInt.asIntN(32, value >> 32n)) };
}

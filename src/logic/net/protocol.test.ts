/*
 * Checks the message layer against the schemas in `assets/protobuf`. Some tests pass bodies
 * straight through `encodeBody` and `decodeBody`; the others go through the encoder and decoder
 * instances, which work by message code. The schemas are parsed once, when the module loads, and
 * put in `BootStore` before each test. The encoder is shared too, so a code that one test
 * registers can't be registered again in a later one.
 */
import { readFileSync } from 'node:fs';
import { type Field, Type } from 'protobufjs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { bodyNameOf, NONEMSG, pushes, requests } from '#enmu/cmn/messages';
import { Logger } from '#utils/log/Logger';
import { BootStore } from './BootStore';
import { decodeBody, isAmount } from './decoder';
import { encodeBody } from './encoder';
import { MsgDecoder } from './MsgDecoder';
import { MsgEncoder } from './MsgEncoder';
import { onlyId } from './onlyId';
import { readSchemas, schemaFiles, typeOf } from './schemas';

const schemas = readSchemas(
  schemaFiles.map((file) => readFileSync(`assets/protobuf/${file}`, 'utf8')),
);
const encoder = MsgEncoder.getIns();
const decoder = MsgDecoder.getIns();

beforeEach(() => {
  BootStore.pbRoot = schemas;
});
afterEach(() => vi.unstubAllGlobals());

/** The result of encoding a message as one type and decoding it by its code. */
function delivered(code: string, typeName: string, body: object): any {
  return decoder.Decode(code, encodeBody(typeOf(schemas, typeName)!, body));
}

test('every code has a type', () => {
  const names = [
    ...Object.keys(requests).map((code) => bodyNameOf(code)!),
    ...Object.values(pushes),
  ];
  // Comparing the names instead of their count makes a failure show each missing type.
  const missing = names.filter((name) => name !== NONEMSG && !typeOf(schemas, name));
  expect(missing).toEqual([]);
});

/** A non-default value for each field; recursive types end after a few levels. */
function sample(type: Type, depth = 0): object {
  const filled = (field: Field) => {
    // The top level has depth 0, so messages nest at most four levels below it; the null there
    // equals what the decoder returns for an absent message.
    if (field.resolvedType) return depth < 4 ? sample(field.resolvedType as Type, depth + 1) : null;
    if (field.type === 'string') return `${field.name} 名`;
    if (field.type === 'bytes') return new Uint8Array([field.id, 255]);
    if (field.type === 'bool') return true;
    // Above the signed 32-bit range, so reading the field as signed would give a negative number.
    if (/^u/.test(field.type)) return 2 ** 31 + field.id;
    // Beyond the exact range of numbers, so the id must come back as the same string: field 5
    // gives "-90071992547409925". Field numbers of up to three digits stay within int64.
    if (field.type === 'int64' && !isAmount(field)) return `-${2 ** 53}${field.id}`;
    return -field.id;
  };
  return Object.fromEntries(
    type.fieldsArray.map((field) => {
      const value = filled(field);
      if (!field.repeated) return [field.name, value];
      // Two elements show that the decoder appends instead of replacing. A null can't be an
      // element, so the list is empty at the last level.
      return [field.name, value === null ? [] : [value, value]];
    }),
  );
}

test('every body survives encoding and decoding, and empty ones get all their fields', () => {
  const types = (schemas.lookup('netData') as Type).nestedArray.filter(
    (one) => one instanceof Type,
  );
  // Guards against passing without checking anything if the lookup yields few types.
  expect(types.length).toBeGreaterThan(900);
  for (const type of types) {
    const body = sample(type);
    expect(decodeBody(type, encodeBody(type, body)), type.name).toEqual(body);
    const empty = decodeBody(type, new Uint8Array());
    // Both objects follow the order of `fieldsArray`, so the order of the keys is compared too.
    // `toEqual` on the objects would overlook keys that are undefined.
    expect(Object.keys(empty), type.name).toEqual(Object.keys(body));
    expect(Object.values(empty)).not.toContain(undefined);
  }
});

test('an id is a number if that is exact, otherwise a string, whatever its source', () => {
  const cases = [
    [0, 0],
    ['0017', 17],
    [-0, 0],
    ['9007199254740991', 9007199254740991],
    ['9007199254740993', '9007199254740993'],
    [9007199254740993n, '9007199254740993'],
    ['-9007199254740993', '-9007199254740993'],
    ['', 0],
    ['no id', 0],
  ] as const;
  // `toBe` tells -0 from 0, so the third case fails unless the sign is removed.
  for (const [from, id] of cases) expect(onlyId(from)).toBe(id);
  const type = typeOf(schemas, 'stNoticeCode')!;
  // 2 ** 49 is the smallest number that needs eight bytes, one more than the fast path of the
  // decoder reads, yet it must still become a number.
  const ids = [1, '9007199254740993', '18446744073709551615', 2 ** 49];
  const body = decodeBody(type, encodeBody(type, { deleteitems: ids, parm1: '-9007199254740993' }));
  expect(body).toMatchObject({ deleteitems: ids, parm1: '-9007199254740993' });
});

test('truncated bytes are an error', () => {
  const type = typeOf(schemas, 'stCretItems')!;
  const bytes = encodeBody(type, { items: [{ i64ItemID: 5, dwBaseID: 1001 }] });
  // The length in front of the item still counts the two removed bytes, so reading the item runs
  // past the end.
  expect(() => decodeBody(type, bytes.subarray(0, bytes.length - 2))).toThrow(RangeError);
});

test('unknown fields are an error, also in nested lists', () => {
  const type = typeOf(schemas, 'stCretItems')!;
  expect(() => encodeBody(type, { item: [] })).toThrow('stCretItems has no field "item"');
  expect(() => encodeBody(type, { items: [{ dwBaseID: 1, count: 2 }] })).toThrow('"count"');
  // An undefined field is accepted even under an unknown name, and adds no bytes.
  expect(encodeBody(type, { item: undefined })).toHaveLength(0);
});

test('the result of a request has its own field names', () => {
  const items = [{ itemid: 1, itemcount: 2 }];
  // The two command numbers are expected back joined, as "3.56".
  const ended = { maincmd: 3, subcmd: 56, thestr: 'x', parm1: 1, parm2: 2, parm6: 6 };
  const body = delivered('2.6', 'stNoticeCode', { ...ended, deleteitems: [7], items });
  expect(body).toMatchObject({ szCmdID: '3.56', dwRet: 0, szParam4: 'x', nParam1: 1, nParam2: 2 });
  expect(body).toMatchObject({ nParam6: 6, operItems: [7], errItems: [], items });
  expect(body).not.toHaveProperty('parm1');
});

test('items are converted to entities, individually and in bags', () => {
  // As a number this id would be rounded to 9007199254740992, so the string also shows that the
  // conversion keeps it exact.
  const wire = { i64ItemID: '9007199254740993', dwBaseID: 1001, dwCount: 3, btLocation: 3 };
  const item = { i64Id: wire.i64ItemID, dwBaseId: 1001, dwCount: 3 };
  const changed = delivered('3.2', 'stCretUpdateItem', { btPosition: 3, item: wire });
  const bag = delivered('3.3', 'stCretItems', { btPosition: 3, btOpenCount: 40, items: [wire] });
  const worn = delivered('3.25', 'pbEquipBagSaveDB', { cardequips: [{ ...wire, intenlev: 7 }] });
  expect(changed).toMatchObject({ btPosition: 3, item });
  expect(bag).toMatchObject({ btPosition: 3, btOpenCnt: 40, arItems: [item] });
  // The single `intenlev` of the message fills both level fields of the entity.
  expect(worn.cardequips[0]).toMatchObject({ ...item, swlev: 7, swhislev: 7 });
  expect(worn.cardequips[0].Location).toEqual({ btLocation: 3, btIndex: 0 });
});

test('requests have types before their features are loaded, and belong to one feature', () => {
  expect(encoder.GetEncodeData('2.5', { any: 'thing' })).toHaveLength(0);
  expect(encoder.GetEncodeData('2.7')).toHaveLength(0);
  // The first byte is the tag of field 1 with wire type 0, (1 << 3) | 0 = 8; the second is the
  // value.
  expect([...encoder.GetEncodeData('2.7', { thequerytype: 3 })!]).toEqual([8, 3]);
  encoder.RegEncoder('2.7', 'netData.pbPublicQuery');
  expect(() => encoder.RegEncoder('2.7', 'netData.pbPublicQuery')).toThrow(
    'CSMsg goted encoder : 2.7  Name :netData.pbPublicQuery',
  );
  expect([...encoder.GetEncodeData('2.7', { thequerytype: 3 })!]).toEqual([8, 3]);
  // "x" isn't a decimal number, so `exact` leaves it alone and verify names the nested field.
  expect(() => encoder.GetEncodeData('2.7', { items: [{ itemid: 'x' }] })).toThrow(
    'CSMsg verify error, 消息:2.7 Name:netData.pbPublicQuery retmsg:items.itemid: integer expected',
  );
});

test('a request without a type is logged, not sent', () => {
  const error = vi.spyOn(Logger.getMe(), 'error').mockImplementation(() => {});
  // Only the package name is given, so no type is found although the code is registered; 99.2
  // isn't registered at all and gets a different message.
  encoder.RegEncoder('99.1', 'netData.');
  expect(encoder.GetEncodeData('99.1', {})).toBeUndefined();
  expect(encoder.GetEncodeData('99.2', {})).toBeUndefined();
  expect(error.mock.calls.map(([text]) => text)).toEqual([
    "CSMsg hasn't been def msg:99.1 Name:netData.",
    'CSMsg is not reged, msg:99.2',
  ]);
});

test('the request log contains no passwords', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.stubGlobal('gameArgs', { debug: 'true' });
  encoder.GetEncodeData('1.14', { szPassMd5Str: 'secret' });
  encoder.GetEncodeData('2.9', { szChatMsg: 'hello' });
  // Comparing the complete list of calls also rules out a second log entry that shows the
  // password. The ordinary request must stay readable.
  expect(log.mock.calls).toEqual([
    ['1.14:encode  _Body', '***'],
    ['2.9:encode  _Body', { szChatMsg: 'hello' }],
  ]);
});

/** How quickly the heroes of an old player come in, against nothing but the library's reading of their bytes. */

import { readFileSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { BootStore } from '#logic/net/BootStore';
import { encodeBody } from '#logic/net/encoder';
import { FrameReader, makeFrame } from '#logic/net/frames';
import { MsgDecoder } from '#logic/net/MsgDecoder';
import { readSchemas, schemaFiles, typeOf } from '#logic/net/schemas';

const HEROES = 500;
const ALL_HEROES = '3.45';
/** So many bytes come in at a time. */
const PIECE = 16_384;

/**
 * Has the signature of an `Array.from` callback, so the index becomes the id. The ids of the parts
 * are unique across heroes, as hero 7 gets 70 to 73, whereas `cardid` repeats after 90 heroes.
 */
export function makeHero(_: unknown, id: number) {
  const ids = [0, 1, 2, 3].map((index) => id * 10 + index);
  const attribute = { attrtype: 5, attrvalue: 400 };
  const amulet = { attrs: [attribute, attribute], skills: [{ itemid: 7, itemcount: 1 }] };
  return {
    cardid: 1000 + (id % 90),
    cardonlyid: id,
    lev: 240,
    insqua: 12,
    fates: ids.map((onlyId) => ({ onlyId, baseId: 20003, level: 10, expVal: 4000 })),
    amulets: ids.map((onlyid) => ({ onlyid, baseid: 301, lev: 20, dattrs: [amulet] })),
    lsitms: ids.map((onlyid) => ({ onlyid, baseid: 41, attr: { exattrs: [attribute] } })),
    juexue: [{ skillid: 5 }, { skillid: 6, pos: 1 }],
    danyao: [{ itemid: 1, itemcount: 10 }],
    vtalentid: [1, 2, 3],
  };
}

/** Milliseconds that the best of many calls takes. */
export function time(run: () => unknown): number {
  const calls = Array.from({ length: 200 }, () => {
    const start = performance.now();
    run();
    return performance.now() - start;
  });
  // The minimum is taken because interruptions can only make a call longer.
  return Math.min(...calls);
}

export function benchProtocol() {
  const texts = schemaFiles.map((file) => readFileSync(`assets/protobuf/${file}`, 'utf8'));
  BootStore.pbRoot = readSchemas(texts);
  const type = typeOf(BootStore.pbRoot, 'stAllGotCard')!;
  const bytes = encodeBody(type, { cards: Array.from({ length: HEROES }, makeHero) });
  const frame = makeFrame(ALL_HEROES, bytes);
  const reader = new FrameReader();

  // Reads the body alone, without the frame around it, as the base of the ratio.
  const bare = time(() => type.decode(bytes));
  const ours = time(() => {
    // Feeds the frame in pieces, as if it came from a connection: 40,000 bytes would make two full
    // pieces and one of 7232. The reader is shared by all calls, so each call must add one whole
    // frame and take it out again.
    for (let at = 0; at < frame.length; at += PIECE) reader.add(frame.subarray(at, at + PIECE));
    const { code, body } = reader.next()!;
    return MsgDecoder.getIns().Decode(code, body);
  });
  const ratio = (ours / bare).toFixed(2);
  console.log(`${HEROES} heroes from bytes to body: ${ratio} x bare decoding`);
}

// Runs only if this module is the started script, so others can import `makeHero` or `time`
// without starting the benchmark.
if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) benchProtocol();

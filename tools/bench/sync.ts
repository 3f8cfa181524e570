/**
 * Time to receive an advanced player's heroes and items, from bytes to records, compared with
 * decoding alone.
 */

import '../../tests/globals';
import { readFileSync } from 'node:fs';
import type { AnyNotice } from '#frame/Notice';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { LogicMsgHandler } from '#logic/data/LogicMsgHandler';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { BootStore } from '#logic/net/BootStore';
import { encodeBody } from '#logic/net/encoder';
import { FrameReader, makeFrame } from '#logic/net/frames';
import { MsgDecoder } from '#logic/net/MsgDecoder';
import { readSchemas, schemaFiles, typeOf } from '#logic/net/schemas';
import { loadTable } from '../../tests/loadTable';
import { best } from './parts/best';

/**
 * Follows two large syncs the whole way: a framed message arrives in chunks, `FrameReader` puts it
 * together, `MsgDecoder` decodes the body, and `take` hands it to the game's managers. The same
 * bytes decoded by the bare message type are the yardstick. Schemas, tables, the `RenderMgr` stub
 * and the leader are set up at the top level before the loop, which needs them.
 */
const COUNT = 500;
const BAG = 3;
/** Bytes per chunk. */
const PIECE = 16_384;

function makeHero(_: unknown, id: number) {
  // Distinct between heroes, as only four of each ten numbers are used: hero 12 gets 120 to 123.
  // Its fates, amulets and `lsitms` share these numbers.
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

/** A third of the items is equipment with gems. */
function makeItem(_: unknown, id: number) {
  const gems = [{ gemitemid: 301, gemonlyid: id, lev: 3 }];
  // Ids 0, 3, 6 and so on get the additional fields, which makes 167 of 500 items.
  const worn = id % 3 ? {} : { intenlev: 5, skillinfo: 30101, gems };
  return {
    i64ItemID: 2 ** 45 + id,
    dwBaseID: 1000 + (id % 90),
    dwCount: id,
    btLocation: 3,
    ...worn,
  };
}

function loadTables() {
  // Must cover what `1000 + (id % 90)` yields in `makeHero` and `makeItem`. When changing the 90
  // there, change it here too.
  const ids = Array.from({ length: 90 }, (_, id) => 1000 + id);
  const equipment = ids.map((id) => `${id},${id % 3 ? 0 : 1}`);
  loadTable('wuping_cp_utf8', '物品编号,类型', '301,23', ...equipment);
  loadTable('zhuangbei_cp', '物品编号,装备部位', ...ids.map((id) => `${id},1`));
  loadTable('baseinten_cp', '装备部位,强化等级', '1,0', '1,5');
  loadTable('gemattr_cp', '宝石ID', '301');
  loadTable('suipian_cp', '碎片ID', '1');
  loadTable('cards_cp', '英雄ID,英雄标识,星级,阵营', ...ids.map((id) => `${id},1,5,${id % 5}`));
}

const texts = schemaFiles.map((file) => readFileSync(`assets/protobuf/${file}`, 'utf8'));
BootStore.pbRoot = readSchemas(texts);
loadTables();
// An empty `HandlerCmdLogic` keeps rendering work out of the measurement.
RenderMgr._this = { HandlerCmdLogic() {} } as never;
const leader = new LogicMsgHandler({} as never);
leader.Exec({ name: 'Spe_MainLoaded' } as AnyNotice);

const syncs = {
  heroes: {
    code: '3.45',
    type: 'stAllGotCard',
    body: { cards: Array.from({ length: COUNT }, makeHero) },
    take: (body: any) => EntityCardMgr.getMe().Create(body),
  },
  items: {
    code: '3.3',
    type: 'stCretItems',
    body: { btPosition: BAG, items: Array.from({ length: COUNT }, makeItem) },
    take: (body: any) => leader.Exec({ name: '3.3', body } as AnyNotice),
  },
};

for (const [name, { code, type: typeName, body, take }] of Object.entries(syncs)) {
  const type = typeOf(BootStore.pbRoot, typeName)!;
  const bytes = encodeBody(type, body);
  const frame = makeFrame(code, bytes);
  // Shared by all rounds. Each round adds one complete frame and takes one out again, so nothing
  // piles up between them.
  const reader = new FrameReader();
  const bare = best(() => type.decode(bytes));
  const ours = best(() => {
    // `subarray` gives views without copying and stops at the end of the frame: 40,000 bytes would
    // arrive as 16,384, 16,384 and 7,232.
    for (let at = 0; at < frame.length; at += PIECE) reader.add(frame.subarray(at, at + PIECE));
    // The whole frame has been added by now, so `next` has a message to return.
    take(MsgDecoder.getIns().Decode(code, reader.next()!.body));
  });
  // Decoding is part of both times, so 1.50 means that framing and recording add half the time of
  // a bare decoding.
  const ratio = (ours / bare).toFixed(2);
  console.log(`${COUNT} ${name} from the socket into the record: ${ratio} x bare decoding`);
}

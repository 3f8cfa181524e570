/** How long an old player's heroes and items take from their bodies into the record, against reading those bodies. */

import '../../tests/globals';
import { readFileSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import type { AnyNotice } from '#frame/Notice';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { LogicMsgHandler } from '#logic/data/LogicMsgHandler';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { BootStore } from '#logic/net/BootStore';
import { encodeBody } from '#logic/net/encoder';
import { MsgDecoder } from '#logic/net/MsgDecoder';
import { readSchemas, schemaFiles, typeOf } from '#logic/net/schemas';
import { loadTable } from '../../tests/loadTable';
import { makeHero, time } from './protocol';

/**
 * Measures two large syncs, 500 heroes and 500 items, in two separate steps: from bytes to a body,
 * and from that body into the game's managers. `benchRecord` first sets up the schemas, the
 * tables, a `RenderMgr` that does nothing, and a leader that has received `Spe_MainLoaded`. Then
 * it encodes each generated body once, and times `Decode` on the bytes and `take` on the decoded
 * body.
 */
const COUNT = 500;
const BAG = 3;

/** A third of it is equipment, with gems in it. */
function makeItem(_: unknown, id: number) {
  const gems = [{ gemitemid: 301, gemonlyid: id, lev: 3 }];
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
  // 1000 to 1089 is exactly the range of `1000 + (id % 90)`, so each base id in the generated
  // items has a row.
  const ids = Array.from({ length: 90 }, (_, id) => 1000 + id);
  const equipment = ids.map((id) => `${id},${id % 3 ? 0 : 1}`);
  loadTable('wuping_cp_utf8', '物品编号,类型', '301,23', ...equipment);
  loadTable('zhuangbei_cp', '物品编号,装备部位', ...ids.map((id) => `${id},1`));
  loadTable('baseinten_cp', '装备部位,强化等级', '1,0', '1,5');
  loadTable('gemattr_cp', '宝石ID', '301');
  loadTable('suipian_cp', '碎片ID', '1');
  loadTable('cards_cp', '英雄ID,英雄标识,星级,阵营', ...ids.map((id) => `${id},1,5,${id % 5}`));
}

export function benchRecord() {
  const texts = schemaFiles.map((file) => readFileSync(`assets/protobuf/${file}`, 'utf8'));
  // Must come before the loop, where `typeOf` looks up the message types in this root.
  BootStore.pbRoot = readSchemas(texts);
  loadTables();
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
      // Items pass through the leader's dispatch by message name, whereas heroes go straight to
      // their manager.
      take: (body: any) => leader.Exec({ name: '3.3', body } as AnyNotice),
    },
  };
  for (const [name, { code, type, body, take }] of Object.entries(syncs)) {
    const bytes = encodeBody(typeOf(BootStore.pbRoot, type)!, body);
    const decode = () => MsgDecoder.getIns().Decode(code, bytes);
    // Decoded outside the timed call, so that the second figure contains no decoding.
    const decoded = decode();
    const ms = [time(decode), time(() => take(decoded))].map((one) => one.toFixed(3));
    console.log(`${COUNT} ${name}: ${ms[0]} ms to decode, ${ms[1]} ms into the record`);
  }
}

// Importing `benchRecord` from elsewhere does not start it. The script's path is turned into a URL
// because `import.meta.url` is one.
if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) benchRecord();

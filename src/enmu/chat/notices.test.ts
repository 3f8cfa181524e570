/*
 * Checks the rich text made from notices, against small tables of items, heroes and templates. The
 * tables are packed and parsed once, before the first test, and all tests share them. Each test
 * picks a template by its id and supplies the names and numbers for its placeholders.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { keyOf, packBundle } from '#logic/tables/bundle';
import type { TableName } from '#logic/tables/CmnTable';
import { game } from '#logic/tables/game';
import { TableParser } from '#logic/tables/TableParser';
import type { stChatNotice } from '#netData';
import { ChatNoticeDefine } from './ChatNoticeDefine';

/**
 * Cells are split at commas, so none can contain one; the first is the row's key.
 */
function load(name: TableName, titles: string, ...lines: string[]) {
  const rows = new Map(lines.map((line) => [keyOf(line.split(',')[0]!), [line.split(',')]]));
  new TableParser().parse(packBundle([{ name, titles: titles.split(','), rows }]));
}

const { log } = game;
beforeAll(() => {
  game.log = { error: () => {}, fatal: () => {} };
  load(
    'wuping_cp_utf8',
    '物品编号,物品名称_su8,道具品质,卡片id',
    '1001,Sword,1,',
    '7001,Badge,3,12',
  );
  load('cards_cp', '英雄ID,英雄名称,品质', '12,Ann,4');
  load(
    'gonggao_cp',
    '编号,公告文字',
    '0,Cheer VIP[5|0] for [13|0]',
    '1,[13|0] is SVIP[5|0] now',
    '2,[1|0] got [3|4] and [8|1]{Look|73}',
    '3,[4|0][6|0]',
    '4,{[13|0]|1} and {b|2}',
  );
});
afterAll(() => {
  game.log = log;
});

function show(nID: number, given: Partial<stChatNotice> = {}) {
  const notice = { nID, szSrcName: ['Bo'], nParam: [], BoardItems: [], onlyids: [], ...given };
  return { text: ChatNoticeDefine.getShowMsg(notice), notice };
}
const plain = (text: string) => text.replace(/<[^>]*>/g, '');

test('moves the word VIP from the template to the level, but never from a name', () => {
  expect(plain(show(0, { nParam: [12], szSrcName: ['VIP'] }).text)).toBe('Cheer SVIP2 for VIP');
  expect(plain(show(0, { nParam: [7] }).text)).toBe('Cheer VIP7 for Bo');
  // SVIP must be taken out before VIP, which it contains; the inserted name has an odd index and
  // is skipped.
  expect(plain(show(1, { nParam: [3], szSrcName: ['SVIP VIP'] }).text)).toBe(
    'SVIP VIP is SVIP3 now',
  );
});

test('links names of known players, and colours items by quality', () => {
  // The counts are 0, 1 and 2; only the last exceeds 1 and is shown.
  const items = [1001, 1001, 7001].map((itemid, i) => ({ itemid, itemcount: i }));
  // This id is above 2^53, so only a string keeps its last digits.
  const { text } = show(2, { nParam: [1001], onlyids: ['99007199254740993'], BoardItems: items });
  expect(text).toContain(
    "<a href='81?99007199254740993'><span style='color:#fb7923'>Bo</span></a>",
  );
  expect(text).toContain("<span style='color:#376693'>[Sword]</span> and");
  expect(text).toContain("<span style='color:#fb7923'>[Badge]x2</span>&nbsp;");
  expect(show(2, { nParam: [1001], onlyids: [0] }).text).not.toContain('81?');
});

test('links contain the whole notice', () => {
  const { text, notice } = show(2, { nParam: [1001], szSrcName: [`"{a|1}'`] });
  // The pattern stops at the first apostrophe, so the one in the name must be encoded.
  const target = text.match(/<a href='([^']*)'>Look<\/a>/)![1]!;
  const decoded = target.replace(/&#(\d+);/g, (_, code) => String.fromCharCode(code));
  expect(decoded).toBe(`73?${JSON.stringify(notice)}`);
});

test('a name cannot inject a placeholder or link', () => {
  // The template is split before names are inserted, so [18|0] stays text; encoded braces and bars
  // don't match the link pattern.
  const { text } = show(4, { szSrcName: ['{x|144}[18|0]'] });
  expect(text.match(/<a /g)).toHaveLength(2);
  expect(text).toMatch(/<a href='1\?[^']*'><span[^>]*>&#123;x&#124;144&#125;\[18&#124;0\]<\/span>/);
});

test('finds heroes by their items too, and shows nothing if there is none', () => {
  // Item 7001 leads to hero 12 through its last column.
  expect(plain(show(3, { nParam: [7001] }).text)).toBe('[Ann]');
  expect(show(3, { nParam: [5] }).text).toBe('');
  expect(show(99).text).toBe('');
});

/**
 * Validates the sources of items: each item that a table requires or gives must list where players
 * get it, and these places must have it.
 */

import type { Cells, Table } from '#logic/tables/bundle';

const ITEMS = 'wuping_cp_utf8';
const WAYS = 'tujing_cp';
const PIECES = 'suipian_cp';
const RESOURCES = 'ziyuanmeiju_cp';
const SHOPS = 'shangcheng_cp';
const MONEY = '货币类型';
/** Marks items that can't be obtained. */
const NEVER = '0';

/** Items in costs and rewards: "480021_50|1_2000". */
const GOODS = /(?<=^|\|)\d{6}(?=_\d+(?:$|\|))/g;
/** Columns that contain heroes by template id, not items. */
const HEROES = /英雄池|^cardCost|^突破消耗$/;

/**
 * Sources whose items are listed in a table. In the second group, tables are complete only for
 * heroes.
 */
const LISTS: Readonly<Record<number, string>> = {
  8: 'richangins_cp_utf8',
  34: 'endlessfight_cp',
  35: 'shenmishop_cp',
  36: 'waimaiorder_cp',
  67: 'farm_jiangli_cp',
  141: 'itemmerage_cp',
  155: 'adventureevent_cp',
  211: 'shiliantaH_cp',
  217: 'douwu_cp',
  239: 'tongtianprize_cp',
  267: 'shoppack_cp',
};
const LISTS_OF_HEROES: Readonly<Record<number, string>> = {
  4: 'zhjiangliyulan_cp',
  27: 'szjiangliyulan_cp',
  55: 'zhjiangliyulan_cp',
  252: 'xianshigailv_cp',
};

/**
 * Sources that are shops of the mall, by type, and for points shops also by number. They always
 * offer their goods, so items must list them. Other shops sell items once and with conditions.
 */
const WAYS_TO_SHOPS: Readonly<Record<string, number>> = {
  2: 129,
  3: 194,
  5: 118,
  '8.1': 37,
  '8.3': 121,
  '8.4': 238,
  '8.5': 123,
  '8.6': 111,
  '8.7': 124,
  '8.8': 125,
  '8.9': 126,
  '8.11': 127,
  '8.12': 162,
  '8.14': 195,
  '8.24': 269,
  '8.25': 254,
  10: 130,
  11: 224,
};
const SHOPS_FOR_POINTS = '8';

export function checkItemSources(tables: readonly Table[]) {
  const byName = new Map(tables.map((table) => [table.name, table]));
  const ways = byName.get(WAYS)!;
  const usedIn = usesIn(tables);
  const { titles, rows } = byName.get(RESOURCES)!;
  for (const row of recordsOf(byName.get(SHOPS)!)) {
    const money = rows.get(Number(row[MONEY]))?.[0]?.[titles.indexOf('item')];
    if (money) usedIn.set(money, `${SHOPS}, ${MONEY},`);
  }
  const sold = soldOn(byName.get(SHOPS)!);
  const textOf = (way: number | string) =>
    ways.rows.get(Number(way))?.[0]?.[ways.titles.indexOf('获取途径')];
  const pieces = recordsOf(byName.get(PIECES)!);
  const faults = recordsOf(byName.get(ITEMS)!).flatMap((item) => {
    const { 物品编号: id = '', 物品名称_su8: name, 卡片id: hero, 获取途径: named = '' } = item;
    // Heroes can also be obtained as fragments.
    const parts = pieces.filter(({ 获得道具: whole }) => whole === `${hero}_1`);
    const ids = [id, ...parts.map(({ 碎片ID: piece }) => piece!)];
    const used = usedIn.get(id);
    if (!named || named === NEVER) {
      return used ? `${used} has ${id} ${name}, but ${ITEMS} names no way to it` : [];
    }
    const has = named.split('_');
    const untold = [...sold].filter(([way, goods]) => goods.has(id) && !has.includes(`${way}`));
    const wrong = has.flatMap((way) => {
      const text = textOf(way);
      if (!text) return `${id} ${name} names the way ${way}, which ${WAYS} doesn't have`;
      const goods = sold.get(Number(way));
      const list = LISTS[Number(way)] ?? (Number(hero) && LISTS_OF_HEROES[Number(way)]);
      const isThere = goods
        ? ids.some((one) => goods.has(one))
        : !list || ids.some((one) => mentions(byName.get(list)!, one));
      const where = goods ? SHOPS : list;
      return isThere ? [] : `${id} ${name} names the way "${text}", but ${where} doesn't have it`;
    });
    return [
      ...wrong,
      ...untold.map(([way]) => `${id} ${name} leaves out the way ${way}, "${textOf(way)}"`),
    ];
  });
  if (faults.length) throw new Error(`Things that come from nowhere:\n${faults.join('\n')}`);
}

/** Returns for each item a column that requires or gives it. */
function usesIn(tables: readonly Table[]): Map<string, string> {
  const uses = new Map<string, string>();
  for (const { name, titles, rows } of tables) {
    if (name === ITEMS) continue;
    for (const row of [...rows.values()].flat()) {
      for (const [at, cell] of row.entries()) {
        if (HEROES.test(titles[at]!)) continue;
        for (const id of cell.match(GOODS) ?? []) uses.set(id, `${name}, ${titles[at]},`);
      }
    }
  }
  return uses;
}

/** Returns the permanent goods of the mall's shops by source. */
function soldOn(shops: Table): Map<number, Set<string>> {
  const sold = new Map(Object.values(WAYS_TO_SHOPS).map((way) => [way, new Set<string>()]));
  for (const row of recordsOf(shops)) {
    const { 物品: thing = '', '商店类型|btShopType': type = '', 积分子标签: shop = '' } = row;
    const key = type === SHOPS_FOR_POINTS ? `${type}.${shop}` : type;
    sold.get(WAYS_TO_SHOPS[key] ?? 0)?.add(thing);
  }
  return sold;
}

const mentions = ({ rows }: Table, id: string): boolean =>
  [...rows.values()].flat().some((row) => row.some((cell) => cell.split(/[|_]/).includes(id)));

/** Returns the rows of a table as objects with the column titles as keys. */
export function recordsOf({ titles, rows }: Table): Record<string, string>[] {
  const record = (row: Cells) => Object.fromEntries(titles.map((title, at) => [title, row[at]!]));
  return [...rows.values()].flat().map(record);
}

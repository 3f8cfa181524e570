/** Refuses things that come from nowhere: what any table asks for or gives has to name the ways to it, and lie on them. */

import type { Cells, Table } from '#logic/tables/bundle';

const ITEMS = 'wuping_cp_utf8';
const WAYS = 'tujing_cp';
const PIECES = 'suipian_cp';
const RESOURCES = 'ziyuanmeiju_cp';
const SHOPS = 'shangcheng_cp';
const MONEY = '货币类型';
/** Says of a thing that nobody can have it. */
const NEVER = '0';

/** Goods as costs and rewards write them: "480021_50|1_2000". */
const GOODS = /(?<=^|\|)\d{6}(?=_\d+(?:$|\|))/g;
/** Below these stand heroes, by their templates. */
const HEROES = /英雄池|^cardCost|^突破消耗$/;

/** Ways to whatever a table lists; where things come in other ways besides, it tells only of heroes. */
const LISTS: Readonly<Record<number, string>> = {
  8: 'richangins_cp_utf8',
  34: 'endlessfight_cp',
  35: 'shenmishop_cp',
  36: 'waimaiorder_cp',
  67: 'farm_jiangli_cp',
  118: 'shangcheng_cp',
  130: 'shangcheng_cp',
  141: 'itemmerage_cp',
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

export function checkWays(tables: readonly Table[]) {
  const byName = new Map(tables.map((table) => [table.name, table]));
  const ways = byName.get(WAYS)!;
  const usedIn = usesIn(tables);
  const { titles, rows } = byName.get(RESOURCES)!;
  for (const row of recordsOf(byName.get(SHOPS)!)) {
    const money = rows.get(Number(row[MONEY]))?.[0]?.[titles.indexOf('item')];
    if (money) usedIn.set(money, `${SHOPS}, ${MONEY},`);
  }
  const pieces = recordsOf(byName.get(PIECES)!);
  const faults = recordsOf(byName.get(ITEMS)!).flatMap((item) => {
    const { 物品编号: id = '', 物品名称_su8: name, 卡片id: hero, 获取途径: named = '' } = item;
    // Heroes come in pieces, too.
    const parts = pieces.filter(({ 获得道具: whole }) => whole === `${hero}_1`);
    const ids = [id, ...parts.map(({ 碎片ID: piece }) => piece!)];
    const used = usedIn.get(id);
    if (!named || named === NEVER) {
      return used ? `${used} has ${id} ${name}, but ${ITEMS} names no way to it` : [];
    }
    return named.split('_').flatMap((way) => {
      const row = ways.rows.get(Number(way))?.[0];
      if (!row) return `${id} ${name} names the way ${way}, which ${WAYS} doesn't have`;
      const list = LISTS[Number(way)] ?? (Number(hero) && LISTS_OF_HEROES[Number(way)]);
      const isThere = !list || ids.some((one) => mentions(byName.get(list)!, one));
      const text = row[ways.titles.indexOf('获取途径')];
      return isThere ? [] : `${id} ${name} names the way "${text}", but ${list} doesn't have it`;
    });
  });
  if (faults.length) throw new Error(`Things that come from nowhere:\n${faults.join('\n')}`);
}

/** For each thing a column in which it is asked for or given. */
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

const mentions = ({ rows }: Table, id: string): boolean =>
  [...rows.values()].flat().some((row) => row.some((cell) => cell.split(/[|_]/).includes(id)));

function recordsOf({ titles, rows }: Table): Record<string, string>[] {
  const record = (row: Cells) => Object.fromEntries(titles.map((title, at) => [title, row[at]!]));
  return [...rows.values()].flat().map(record);
}

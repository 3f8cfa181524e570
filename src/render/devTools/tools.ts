/** Commands of the debug menu. */

import { classOf } from '#classes';
import { scenes, View } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { managers } from '#logic/cmn/managers';
import { makeItem } from '#logic/entity/ItemTool';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type { MgrCmn } from '../MgrCmn';
import { DebugManager } from './DebugManager';
import { ask, goToNext, nextPhases } from './gifts';
import { ScenePanel } from './ScenePanel';
import { samples } from './samples';

/** A command, or a list of further tools that is evaluated whenever it is shown. */
export interface Tool {
  name: string;
  tools?: () => readonly Tool[];
  run?: () => unknown;
}

export const tools: readonly Tool[] = [
  { name: '功能', tools: features },
  { name: '弹窗', tools: () => Object.entries(samples).map(([name, run]) => ({ name, run })) },
  { name: '物品提示', tools: itemTips },
  { name: '界面', tools: allScenes },
  { name: '物资', tools: gifts },
  {
    name: '下一阶段',
    // The phases are read when the list is shown, and each entry passes its own event to goToNext.
    tools: () =>
      Object.entries(nextPhases).map(([name, event]) => ({ name, run: () => goToNext(event) })),
  },
  { name: '伙伴属性', run: () => DebugManager.getMe().TurnOn() },
];

/** Opens the managers of all features. */
function features(): Tool[] {
  // Returning an empty array makes flatMap drop a manager, here one whose uiClass is the plain
  // View and which therefore has no page to open.
  return Object.entries(managers).flatMap(([field, name]) => {
    const manager = GlobalRef[field as keyof typeof managers] as MgrCmn;
    return manager.uiClass !== View ? { name, run: () => manager.TurnOn() } : [];
  });
}

/** Opens the tip of the first item of each type. */
function itemTips(): Tool[] {
  // A kind is only created together with an item, so the first one always exists.
  return [...itemsByKind()].map(([name, [first]]) => ({
    name,
    run: () => {
      const item = makeItem(first.id, 5);
      classOf('TipsWrapper').getMe().OpenTip(item, true);
    },
  }));
}

/** Opens scenes without the features that fill them. */
function allScenes(): Tool[] {
  // Sorting before the letters are taken also puts the letters in order, because a Set keeps the
  // order of insertion.
  const names = [...scenes.keys()].sort();
  const letters = [...new Set(names.map((name) => name[0]!))];
  return letters.map((letter) => ({
    name: letter,
    tools: () =>
      names
        .filter((name) => name.startsWith(letter))
        .map((name) => ({ name, run: () => ScenePanel.show(name) })),
  }));
}

/**
 * Count given of each item that isn't equipment.
 */
const SOME = 100;
const MUCH = 1_000_000;
const EQUIPMENT = 1;
const LEVELS = [1, 10, 30, 60, 100, 200];

/** Changes the player's possessions, if the server gives gifts for testing. */
function gifts(): Tool[] {
  const resources = CmnTable.GetLBList('ziyuanmeiju_cp');
  const paid = resources.filter(({ wealth }) => wealth);
  // Only the rows with starUp 0 are used; their ids are sent as one list separated by commas.
  const heroes = GetLB('cards_cp').where({ starUp: 0 });
  return [
    ...LEVELS.map((level) => ({ name: `${level}级`, run: () => ask({ level }) })),
    { name: '所有资源', run: () => ask({ goods: goods(paid, () => MUCH) }) },
    { name: '每位伙伴', run: () => ask({ heroes: heroes.map(({ id }) => id).join() }) },
    ...[...itemsByKind()].map(([name, items]) => ({
      name,
      // Equipment can't be stacked.
      run: () => ask({ goods: goods(items, ({ type }) => (type === EQUIPMENT ? 1 : SOME)) }),
    })),
  ];
}

/**
 * Encodes gifts as id and count: ids 7 and 8 with a count of 100 become "7_100|8_100". An empty
 * list gives an empty string.
 */
function goods<One extends { id: number }>(ones: readonly One[], count: (one: One) => number) {
  return ones.map((one) => `${one.id}_${count(one)}`).join('|');
}

/**
 * Groups the item table by type name. Kinds appear in the order of their first item, and items
 * keep their table order, which decides whose tip itemTips opens.
 */
function itemsByKind() {
  const kinds = new Map<string, Row<'wuping_cp_utf8'>[]>();
  for (const item of CmnTable.GetLBList('wuping_cp_utf8')) {
    // Items without a type name share one kind, so none is lost.
    const name = item.typeName || '其他';
    kinds.set(name, [...(kinds.get(name) ?? []), item]);
  }
  return kinds;
}

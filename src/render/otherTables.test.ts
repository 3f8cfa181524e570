/** Pages have one tab for each kind in their table, whichever those are. */

import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { MgrCmn } from '#render/MgrCmn';
import { otherRows } from '../../tests/otherRows';
import { play } from '../../tests/play';
import { find, tap, textsOn, until } from '../../tests/player';

interface Case {
  panel: () => MgrCmn;
  bar: string;
  rows(): void;
  tabs: string[];
}

test.each<Case>([
  {
    panel: () => GlobalRef.s_Video,
    bar: 'tabVideo',
    rows: () =>
      otherRows('hotvideo_cp', ([row]) =>
        [8, 16, -1, 34].map((type, id) => ({ ...row, id, type })),
      ),
    tabs: ['公会战', '天梯', '热门', '其他'],
  },
  {
    panel: () => GlobalRef.s_TitleMgr,
    bar: 'tabKind',
    rows: () =>
      otherRows('title_cp', (rows) =>
        rows.map((row) => ({ ...row, type: Number(row.id) % 2 ? 4 : 2 })),
      ),
    tabs: ['征战', '交游', '收藏', '称号4'],
  },
])('$bar', async ({ panel, bar, rows, tabs }) => {
  await play({ level: 60 });
  rows();
  panel().TurnOn();
  await until(() => find(bar));
  const words = textsOn(find(bar)!);
  expect([...new Set(words)]).toEqual(tabs);
  await tap(`${bar}/${tabs.at(-1)}`);
  panel().TurnOff();
});

/*
 * Guards possessions() and gained() against blind spots. It collects the prizes of four luck
 * tables, gives a player one of each, and waits until the difference between two snapshots names
 * them all.
 */
import { test } from 'vitest';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { CmnTable } from '#logic/tables/CmnTable';
import { pairsOf } from '#utils/pairs';
import { give } from '../../../server/goods';
import { play } from '../../../tests/play';
import { until } from '../../../tests/player';
import { gained, possessions } from './gained';

/** Amounts go by two numbers. */
const itemOf = ([id]: readonly [id: number, ...unknown[]]) => ResTypeEm.GetResItemID(id);

test('whatever a game of luck can bring is found when its answer was lost', async () => {
  const ann = await play({ level: 60 });
  const prizes = [
    ...CmnTable.GetLBList('fatebaozang_cp').map(({ rwd }) => rwd),
    ...CmnTable.GetLBList('yaoyiyao_cp').map(({ rwd }) => rwd),
    ...CmnTable.GetLBList('zhuanpanitems_cp').map(({ items }) => items),
    ...CmnTable.GetLBList('zixuanchoujiang_cp').map(({ rwds }) => rwds),
  ];
  const ids = [...new Set(prizes.flatMap((goods) => pairsOf(goods)).map(([id]) => id))];
  // Taken before the gift. possessions() builds a new map on each call, so goods that arrive later
  // don't change this one.
  const had = possessions();
  ann.world.run(() =>
    give(
      ann,
      ids.map((id) => [id, 1]),
    ),
  );
  // Both sides go through itemOf, since a prize and a possession may name the same amount by
  // different ids.
  const missing = () => {
    const won = new Set(gained(had, possessions()).map(itemOf));
    return ids.filter((id) => !won.has(itemOf([id])));
  };
  await until(() => !missing().length);
});

/**
 * Recent presents: the player's own, mixed with invented ones of other players, so that the page
 * looks lively.
 */

import { RenderMgr } from '#logic/cmn/RenderMgr';
import { GlobalData } from '#logic/data/GlobalData';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import { playerName } from '#utils/playerName';
import { LT } from '#utils/StrUtils';

export type Present = Row<'dashang_cp'>;

/** All presents. The first one is the stamina for tea. */
export const presents = (): Present[] => CmnTable.GetLBList('dashang_cp');

/** A present of the named player, or the player's own if there is no name. */
export interface Given {
  name?: string;
  item: number;
  count: number;
  level?: number;
}

const LINES = 3;
/** Presents that are announced to everybody. */
const PRECIOUS = [206192, 206193];
const WORDS = 201146;

const upTo = (most: number) => Math.floor(Math.random() * most);
const oneOf = <T>(list: readonly T[]): T => list[upTo(list.length)]!;

function randomName(): string {
  const request: { szName?: string } = {};
  RenderMgr.ResGetter.handleLogicCommand('Spe_GenName', request);
  return request.szName ?? '';
}
const gift = (item: number, count: number, level: number): Given => ({
  name: randomName(),
  item,
  count,
  level,
});

export const isSplendid = (item: number) => PRECIOUS.includes(item);

export const someGiven = (): Given[] =>
  Array.from({ length: LINES }, () => gift(oneOf(presents()).itemid, 1 + upTo(10), 1 + upTo(60)));
export const someSplendid = (): Given => gift(oneOf(PRECIOUS), 1 + upTo(9), 20 + upTo(40));

/** The badge for a level of presents. There is one per twenty levels, and none above the last. */
export function badgeOf(level: number): string {
  const band = Math.floor(level / 20);
  return band > 5 ? '' : `${[4, 3, 2, 1, 5, 5][band]}.png`;
}

export const nameOf = (item: number) => CmnTable.GetItemLB(item)?.name ?? '';

/** Data for a row of the list. */
export function lineOf({ name, item, count, level }: Given, ownLevel: number) {
  const shown = level ?? ownLevel;
  const badge = badgeOf(shown);
  return {
    lev: badge && `ui/xiulian/${badge}`,
    level: `${shown}`,
    desc: LT(WORDS, [playerName(name ?? GlobalData.name), `${nameOf(item)}x${count}`]).replace(
      '/n',
      '\n',
    ),
  };
}

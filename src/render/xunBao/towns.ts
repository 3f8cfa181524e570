/** Data of towns for the windows of the fight for towns. */

import { FunctionID } from '#enmu/FunctionID';
import { contestDot } from '#enmu/RedEm';
import { CretKind } from '#enmu/role/CretKind';
import { CardUtils } from '#logic/entity/CardUtils';
import { thingsOf } from '#logic/entity/ItemTool';
import { monstersIn } from '#logic/entity/monsters';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbSFSingleCity, stBaseItemInfo, stDisplayInfo } from '#netData';
import { SECOND } from '#utils/ms';
import { pairsOf } from '#utils/pairs';
import { serverSeconds } from '#utils/player';
import { LT, StrUtils } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import type { PlacedHero } from '../runtime/runtime/RTJJCParItm';

export const ENTRY = contestDot(FunctionID.FID_JieDou);

const DAY = 100327;
const MINUTES_A_DAY = 24 * 60;
const CLOCK = '[hour]:[mm]:[ss]';

/** The town has an owner if `city` has a `playeroid`. */
export interface Town {
  row: Row<'SeizeTerritory_cp'>;
  city: pbSFSingleCity | undefined;
}

export const townWith = (id: number, city?: pbSFSingleCity): Town => ({
  row: GetLB('SeizeTerritory_cp').getDetail(id)!,
  city,
});
export const ownerOf = ({ city }: Town) => city?.playeroid || undefined;
export const isSafe = ({ city }: Town): boolean => (city?.protectedtime ?? 0) > serverSeconds();

/** Whether the town's store is full. */
export function isFull({ row, city }: Town): boolean {
  return serverSeconds() - (city?.occtime || serverSeconds()) >= row.max;
}
export function clockOf(town: Town): string {
  const time = Math.min(serverSeconds() - (town.city?.occtime || serverSeconds()), town.row.max);
  return TimerOfSvr.FmtDateMs(CLOCK, Math.max(0, time) * SECOND, true);
}

/** What a town produces in a day, minute by minute. */
export function productsOf({ src }: Town['row']) {
  const whole = pairsOf(src).map(([id, count]) => [id, Math.floor(count * MINUTES_A_DAY)]);
  return thingsOf(whole.filter(([, count]) => count));
}
/** Daily yields. Rare items come first. */
export const yieldsOf = (row: Town['row']) =>
  [...thingsOf(row.item), ...productsOf(row)].map(({ dwBaseId, dwCount }) => ({
    icon: { itemID: dwBaseId },
    desc: `${StrUtils.ShowCoinStr(dwCount)}/${LT(DAY)}`,
  }));

/** Whole items of these goods, or of a share of them. */
export function heapOf(goods: readonly stBaseItemInfo[] = [], share = 1) {
  const whole = goods.map(({ itemid, itemcount }) => [itemid, Math.floor(itemcount * share)]);
  return thingsOf(whole.filter(([, count]) => count));
}

/** Defenders with their remaining life, or the monsters and heroes of a town without an owner. */
export function guardsOf(town: Town, owner: stDisplayInfo | null | undefined): PlacedHero[] {
  const { city, row } = town;
  if (!ownerOf(town)) {
    return monstersIn(row.insid).map(([id, pos]) => ({
      pos,
      noClick: true,
      tpl: CretKind.GetCardOrMonLoaderBase(id),
    }));
  }
  if (!owner) return [];
  return CardUtils.getCards(owner, city!.defformation).flatMap((display, pos) => {
    const tpl = display.cardid ? GetLB('cards_cp').getDetail(display.cardid) : undefined;
    const whose = { onlyId: city!.playeroid, obsInfo: { displayInfo: owner } };
    return tpl ? [{ pos, tpl, display, ...whose, hp: lifeAt(city!, pos) }] : [];
  });
}

/** The server sends 0 for full life and a negative value for none. */
function lifeAt({ hppercent }: pbSFSingleCity, place: number): number {
  if (!hppercent.length) return 1;
  const left = hppercent[place] ?? -1;
  return left > 0 ? left : left === 0 ? 1 : 0;
}

/** Portraits and bodies of the table "waiguan_cp", and which ones the player has unlocked. */

import { classOf } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';

/**
 * Reads the appearance table for the wardrobe pages. `headRows` and `bodyRows` choose the rows to
 * list, `isUnlocked` checks a row against the player's skins, VIP level and heroes, and `howToGet`
 * words the condition for the player.
 */
export type Feature = Row<'waiguan_cp'>;

/** Type of appearances that come with a skin. */
const OF_SKIN = 3;
const NEEDS_HERO = 100543;

export function isUnlocked(row: Feature): boolean {
  const { type, reqFashion, reqVIP, reqHero, reqStar, id } = row;
  if (type === OF_SKIN && reqFashion.length) {
    // For these rows the skins alone decide: one activated skin is enough, zero entries are
    // skipped, and the checks below are never reached.
    const skins = classOf('TipHeroFashion').getMe();
    return reqFashion.some((skin) => skin && skins.IsActOnce(skin));
  }
  if (row.free) return true;
  if (reqVIP && GlobalData.VipLev >= reqVIP) return true;
  const heroes = EntityCardMgr.getMe().Cards;
  // With `reqHero` 12 and `reqStar` 3, a card with `Sign` 12 and `Star` 4 unlocks the row.
  const hasHero = reqHero && heroes.some(({ Sign, Star }) => Sign === reqHero && Star >= reqStar);
  return !!hasHero || GlobalRef.s_HeadShowMgr.AppArr.includes(id);
}

/** Lists only one portrait for each hero, even if the hero has several rows. */
export function headRows(): Feature[] {
  const seen = new Set<number>();
  return CmnTable.GetLBList('waiguan_cp').filter(({ head, reqVIP, reqHero, IsShow }) => {
    const isHead = !!head && head !== '0' && !!IsShow;
    // Rows with a VIP level or without a hero are never dropped as duplicates. A listed VIP row
    // still marks its hero as seen, so a later plain row of that hero is left out.
    const isNew = !!reqVIP || !reqHero || !seen.has(reqHero);
    if (isHead && reqHero) seen.add(reqHero);
    return isHead && isNew;
  });
}

export const bodyRows = (): Feature[] =>
  CmnTable.GetLBList('waiguan_cp').filter(
    ({ uiModel, sceneModel, IsShow }) => !!uiModel && !!sceneModel && !!IsShow,
  );

export function howToGet(row: Feature): string {
  if (row.LockDesc) return row.LockDesc;
  if (!row.reqHero) return '一开始就有';
  const hero = GetLB('cards_cp').find(Number(row.cardID));
  return `${LT(NEEDS_HERO)}${row.reqStar}星${hero?.name ?? row.ShowName}`;
}

/**
 * Rules of skins, shared by client and server. Each skin strengthens all heroes of its family, worn
 * or not, and the collection strengthens all heroes of the player.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';

export interface OwnedSkin {
  id: number;
  level: number;
  /** Expiry time in seconds since 1970, 0 for never. */
  end: number;
}

export const skinRow = (id: number): Row<'shizhuang_cp'> | undefined =>
  GetLB('shizhuang_cp').find(id);

export function skinLevel(fID: number, lev: number): Row<'fashionshengji_cp'> | undefined {
  return GetLB('fashionshengji_cp').where({ fID, lev })[0];
}

export function isSkinGood({ id, end }: OwnedSkin, now: number): boolean {
  return !skinRow(id)?.time || end > now;
}

/** Bonus of a skin at a level. */
export function attrsOfSkin(id: number, level: number): Attr[] {
  const texts = [skinRow(id)?.attrs, level ? skinLevel(id, level)?.attr : ''];
  return AttrKind.AddAttrsByArray(
    [],
    texts.flatMap((text) => (text ? AttrKind.GetAttrStrToArray(text) : [])),
  );
}

/** The collection's level; each skin and each skin level counts as a point. */
export function collectionOf(owned: readonly OwnedSkin[]): Row<'fashionlev_cp'> | undefined {
  const score = owned.reduce((sum, { level }) => sum + 1 + level, 0);
  return CmnTable.GetLBList('fashionlev_cp').findLast(({ lev }) => lev <= score);
}
export const collectionAttrs = (owned: readonly OwnedSkin[]): Attr[] =>
  AttrKind.GetStrToPair(collectionOf(owned)?.attr ?? '');

/**
 * Total bonus of all skins for heroes of a family. Permanent and temporary versions of the same
 * look count once.
 */
export function skinAttrs(sign: number, owned: readonly OwnedSkin[], now: number): Attr[] {
  const looks = new Map<number, OwnedSkin>();
  for (const skin of owned) {
    const row = skinRow(skin.id);
    if (row?.sign === sign && isSkinGood(skin, now)) looks.set(row.featureSign, skin);
  }
  return [...looks.values()].flatMap(({ id, level }) => attrsOfSkin(id, level));
}

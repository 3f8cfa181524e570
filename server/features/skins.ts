/**
 * Skins for heroes. Items unlock them, all heroes of a family wear the same one, and each can be
 * upgraded.
 */

import { isSkinGood, type OwnedSkin, skinAttrs, skinLevel, skinRow } from '#logic/entity/skins';
import { lastingSkin } from '#logic/entity/wares';
import { GetLB } from '#logic/tables/CmnTable';
import { listed } from '#utils/pairs';
import { answeredBy, type Feature, ofPlayer, type Player, refuse } from '../feature';
import { take } from '../goods';
import { addItems, bag, countItems, removeItems, vault } from '../player/bag';
import { familyOf, type Hero, hasFamily } from '../player/heroes';
import { priceInIngots } from '../player/recharge';

const DONE = 0;
/**
 * The same number means something else in each request: 1 is a missing item when unlocking, but a
 * skin that isn't owned when wearing.
 */
const UnlockCode = { noItem: 1, hasIt: 2, noSkin: 3, noHero: 4 } as const;
const WearCode = { notOwned: 1, noHero: 2, over: 3, noSkin: 4, worn: 5 } as const;
const TakeOffCode = { notWorn: 2 } as const;
const UpgradeCode = { notOwned: 1, atTop: 2, tooFew: 3 } as const;

/**
 * An end of 0 marks a skin that lasts. Expired skins stay in both lists, so readers have to check
 * the time themselves.
 */
const skins = ofPlayer(
  'skins',
  {
    owned: [] as OwnedSkin[],
    /** The worn skin of each family. */
    worn: {} as Record<number, number>,
  },
  (player, { owned, worn }) =>
    player.send('2.62', {
      cardselects: endsOf(owned),
      fashions: listed(worn),
      acedfashions: owned.map(({ id }) => id),
      fashionlev: levelsOf(owned),
    }),
);

const endsOf = (owned: readonly OwnedSkin[]) =>
  owned.map(({ id, end }) => ({ itemid: id, itemcount: end }));
const levelsOf = (owned: readonly OwnedSkin[]) =>
  owned.map(({ id, level }) => ({ itemid: id, itemcount: level }));

/** Skins in the format that other clients need to show heroes. */
export function shownSkins(player: Player) {
  const { owned } = skins(player);
  return { fashions: endsOf(owned), fashionlev: levelsOf(owned) };
}

const seconds = (player: Player) => player.world.now;
const ownedSkin = (player: Player, skin: number) =>
  skins(player).owned.find(({ id }) => id === skin);

/** The skin that a hero wears, unless it has expired. */
export function wornSkin(player: Player, hero: Hero): number | undefined {
  // A family without a worn skin looks up 0 and finds none.
  const skin = ownedSkin(player, skins(player).worn[familyOf(hero)] ?? 0);
  return skin && isSkinGood(skin, seconds(player)) ? skin.id : undefined;
}

/**
 * An item that still lies unused in the bag or the vault counts as well as an unlocked skin. The
 * item must belong to a lasting skin, which the check in includes ensures.
 */
const hasForGood = (player: Player, item: number) =>
  !!ownedSkin(player, lastingSkin(item)!.id) ||
  [...bag(player).items, ...vault(player).items].some(({ dwBaseID }) => dwBaseID === item);

export const feature: Feature = {
  keeps: {
    includes: (item) => !!lastingSkin(item),
    add: addItems,
    count: countItems,
    remove: removeItems,
    // Returns undefined as long as the player lacks the skin, otherwise its full price in ingots,
    // or 0 if the shop doesn't list it.
    worthAgain(player, item) {
      if (!hasForGood(player, item)) return undefined;
      const [robe] = GetLB('fashionshop_cp').where({ fashionID: lastingSkin(item)!.id });
      return robe ? priceInIngots(robe.origGoodsID) : 0;
    },
  },

  requests: {
    /** Uses an item that unlocks a skin. */
    '2.63': answeredBy('2.64', 'thecode', (player, { itemid }) => {
      // Ids are compared as strings, so that a number and a bigint of the same value match.
      const item =
        bag(player).items.find(({ i64ItemID }) => String(i64ItemID) === String(itemid)) ??
        refuse(UnlockCode.noItem);
      const itemID = item.dwBaseID;
      const row = GetLB('shizhuang_cp').where({ itemID })[0] ?? refuse(UnlockCode.noSkin);
      const had = ownedSkin(player, row.id);
      // A lasting skin can't be unlocked twice, but one with a time limit can be extended.
      if (had && !row.time) refuse(UnlockCode.hasIt);
      if (!hasFamily(player, row.sign)) refuse(UnlockCode.noHero);
      // Paid after all the checks, so that a refusal costs nothing.
      take(player, [[itemID, 1]], UnlockCode.noItem);
      const now = seconds(player);
      // Time is added to what is left. At 1000, an item of 600 seconds moves an end of 1500 to
      // 2100, but an end of 700 that has passed to 1600. Without a time limit the end is 0.
      const end = row.time && Math.max(now, had?.end ?? 0) + row.time;
      // An extended skin keeps its level; a new one starts at 0.
      if (had) had.end = end;
      else skins(player).owned.push({ id: row.id, level: 0, end });
      return { thecode: DONE, fashionid: row.id };
    }),
    '2.65': answeredBy('2.66', 'thecode', (player, { fashionindex }) => {
      const row = skinRow(fashionindex) ?? refuse(WearCode.noSkin);
      const skin = ownedSkin(player, row.id) ?? refuse(WearCode.notOwned);
      if (!hasFamily(player, row.sign)) refuse(WearCode.noHero);
      if (!isSkinGood(skin, seconds(player))) refuse(WearCode.over);
      const { worn } = skins(player);
      if (worn[row.sign] === row.id) refuse(WearCode.worn);
      // Stored by family, so this replaces the skin worn before and applies to all its heroes.
      worn[row.sign] = row.id;
      return { thecode: DONE };
    }),
    '2.67': answeredBy('2.68', 'thecode', (player, { heromark, fashionid }) => {
      const { worn } = skins(player);
      // The named skin must be the one that the family wears, or it stays on.
      if (worn[heromark] !== fashionid) refuse(TakeOffCode.notWorn);
      delete worn[heromark];
      return { thecode: DONE };
    }),
    /** Upgrades a skin by a level. */
    '2.122': answeredBy(
      '2.123',
      (thecode, { fashionid }) => ({ thecode, fashionid }),
      (player, { fashionid }) => {
        const skin = ownedSkin(player, fashionid) ?? refuse(UpgradeCode.notOwned);
        // The row of the next level holds its cost. If there is no such row, the skin is at the
        // top.
        const next = skinLevel(fashionid, skin.level + 1) ?? refuse(UpgradeCode.atTop);
        take(player, next.cost, UpgradeCode.tooFew);
        // Raised only after the payment went through, so a player with too few items keeps the old
        // level.
        skin.level++;
        return { thecode: DONE, fashionid, newlev: skin.level };
      },
    ),
  },

  grown(player, hero) {
    // All owned skins of the player are passed on, not just the worn one, along with the time that
    // tells which have expired.
    return { gains: skinAttrs(familyOf(hero), skins(player).owned, seconds(player)) };
  },
};

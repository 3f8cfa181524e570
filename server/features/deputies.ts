/** Deputies: heroes who strengthen another hero. */

import { isWanted, placesOf } from '#logic/entity/deputies';
import { Purpose } from '#logic/entity/duties';
import { answeredBy, type Feature, type Player, refuse } from '../feature';
import { type Codes, mayGo } from '../material';
import { familyOf, type Hero, heroes, heroOf, templateOf } from '../player/heroes';
import { powerOf } from '../player/lineUps';

const DONE = 0;
const ResultCode = {
  noOwner: 1,
  noPlace: 3,
  notWanted: 4,
  tooManyStars: 6,
  ownerServes: 12,
} as const;
/**
 * Refusals for `mayGo`, by the reason why a hero is not free. `serves` and `isServed` are the
 * words that `usesHero` below reports.
 */
const codes: Codes = { missing: 2, serves: 5, fights: 7, locked: 9, isServed: 11, inUse: 15 };
const LeaveCode = { noHero: 1, nobody: 3 } as const;

/**
 * Service is recorded only on the owner: in `siscards`, `itemid` is the deputy and `itemcount` the
 * place. Finding the owner therefore means searching all heroes of the player.
 */
const ownerOf = (player: Player, id: number) =>
  heroes(player).all.find(({ siscards }) => siscards?.some(({ itemid }) => itemid === id));

export const servesAnother = (player: Player, id: number) => !!ownerOf(player, id);

/**
 * Entries whose hero no longer exists are left out. Power is read at each call, so a deputy who
 * grows also gives more.
 */
function deputiesOf(player: Player, { siscards = [] }: Hero) {
  return siscards.flatMap(({ itemid: id = 0, itemcount: place = 0 }) => {
    const hero = heroOf(player, id);
    if (!hero) return [];
    const power = powerOf(player, hero);
    return [{ id, sign: familyOf(hero), star: templateOf(hero).star, power, place }];
  });
}
/** Deputies as shown to players who look at the hero. */
export const shownDeputies = (player: Player, owner: Hero) =>
  deputiesOf(player, owner).map(({ id, sign, star, power, place }) => ({
    siscardonlyid: id,
    cardmark: sign,
    starlev: star,
    fightscore: power,
    gridindex: place,
  }));

/** Sends all deputies with the heroes they serve. */
function tell(player: Player) {
  // Here `itemcount` carries the owner's id, unlike in `siscards`, where it is the place.
  const syscards = heroes(player).all.flatMap(({ cardonlyid, siscards = [] }) =>
    siscards.map(({ itemid }) => ({ itemid, itemcount: cardonlyid })),
  );
  player.send('2.88', { syscards });
}

export const feature: Feature = {
  login: tell,

  requests: {
    '2.89': answeredBy('2.90', 'thecode', (player, { srconlyid, targetonlyid, gridindex }) => {
      const owner = heroOf(player, srconlyid) ?? refuse(ResultCode.noOwner);
      const hero = heroOf(player, targetonlyid) ?? refuse(codes.missing);
      const { star, fakecamp: camp } = templateOf(hero);
      const own = templateOf(owner).star;
      // Places count from 0: an owner with two places accepts 0 and 1.
      if (gridindex < 0 || gridindex >= placesOf(own)) refuse(ResultCode.noPlace);
      // A hero who serves can't have deputies, which prevents chains of service.
      if (servesAnother(player, srconlyid)) refuse(ResultCode.ownerServes);
      mayGo(player, targetonlyid, codes, Purpose.SERVE);
      // Equal stars are refused too, which also keeps a hero from serving itself.
      if (star >= own) refuse(ResultCode.tooManyStars);
      if (!isWanted(familyOf(owner), gridindex, { camp, sign: familyOf(hero) })) {
        refuse(ResultCode.notWanted);
      }
      // Drops whoever held the place before. That hero is free at once, because nothing else
      // records the service.
      const others = (owner.siscards ?? []).filter(({ itemcount }) => itemcount !== gridindex);
      owner.siscards = [...others, { itemid: targetonlyid, itemcount: gridindex }];
      tell(player);
      return { thecode: DONE };
    }),
    '2.91': answeredBy('2.92', 'thecode', (player, { cardonlyid, gridindex }) => {
      const owner = heroOf(player, cardonlyid) ?? refuse(LeaveCode.noHero);
      const staying = (owner.siscards ?? []).filter(({ itemcount }) => itemcount !== gridindex);
      // Equal lengths mean that the filter removed nobody, so the place was empty.
      if (staying.length === (owner.siscards ?? []).length) refuse(LeaveCode.nobody);
      owner.siscards = staying;
      tell(player);
      return { thecode: DONE };
    }),
  },

  // Passes the deputies on as part of what makes a hero grow, for the calculation of strength.
  grown: (player, hero) => ({ deputies: deputiesOf(player, hero) }),
  // Gives 'serves' for a deputy, 'isServed' for an owner with at least one deputy, and false for a
  // hero who is neither.
  usesHero: (player, id) =>
    servesAnother(player, id) ? 'serves' : !!heroOf(player, id)?.siscards?.length && 'isServed',
};

/**
 * A five-star hero becomes another one, as rare and risen as often as he was. The new one waits until the player has
 * decided who of the two stays.
 */

import { FunctionID } from '#enmu/FunctionID';
import { GetLB } from '#logic/tables/CmnTable';
import { answeredBy, type Feature, ofPlayer, type Player, refuse } from '../feature';
import { take } from '../goods';
import { oneOf } from '../luck';
import { mayGo, takeMaterial } from '../material';
import { addHero, familyOf, type Hero, heroOf, starsOf, templateOf } from '../player/heroes';
import { isOpen } from '../player/role';

const NO_SUCH_HERO = 1;
const CANNOT_CHANGE = 2;
const TOO_EXPENSIVE = 3;
const NOBODY_WAITS = 6;
const NOT_OPEN = 12;
const codes = {
  missing: NO_SUCH_HERO,
  leader: CANNOT_CHANGE,
  inLineUp: 5,
  inUse: 10,
  locked: 13,
  isDeputy: 14,
  isEnshrined: 15,
};

/** Who may be exchanged for whom; both 0 as long as nobody waits. */
const waiting = ofPlayer('conversion', { source: 0, template: 0 }, (player, now, before) => {
  if (!before && !now.source) return;
  player.send('3.104', {
    newcard: now.source ? newHero(player, now) : null,
    srccardonlyid: now.source,
    isfromcancel: !now.source && !!heroOf(player, before!.source),
  });
});

/** He has the level of the one for whom he comes. */
function newHero(player: Player, { source, template }: { source: number; template: number }) {
  return { cardonlyid: 0, cardid: template, lev: heroOf(player, source)?.lev ?? 1 };
}

/** Somebody else of the same worth. */
function anotherFor(hero: Hero): number {
  const { star, starUp, rare } = templateOf(hero);
  const others = GetLB('cards_cp')
    .where({ star, starUp, rare, putOut: 1 })
    .filter(({ id, camp }) => camp && familyOf({ ...hero, cardid: id }) !== familyOf(hero));
  return others.length ? oneOf(others).id : refuse(CANNOT_CHANGE);
}

function convert(player: Player, id: number) {
  if (!isOpen(player, FunctionID.FID_Xuyuan)) refuse(NOT_OPEN);
  if (waiting(player).source) refuse(codes.inUse);
  const hero = heroOf(player, id) ?? refuse(NO_SUCH_HERO);
  mayGo(player, id, codes);
  const { camp, star } = templateOf(hero);
  const [price] = GetLB('herozhuanhuan_cp').where({ camp, star });
  take(player, price?.cost ?? refuse(CANNOT_CHANGE), TOO_EXPENSIVE);
  Object.assign(waiting(player), { source: id, template: anotherFor(hero) });
  return { newcard: newHero(player, waiting(player)) };
}

/** The new hero stays, and the old one leaves. */
function keep(player: Player, source: number) {
  const { template, lev } = { ...waiting(player), ...newHero(player, waiting(player)) };
  forget(player);
  const come = Object.assign(addHero(player, template), { lev });
  // The old one may have risen in the meantime, and be worth more.
  if (starsOf(come) < starsOf(heroOf(player, source)!)) refuse(CANNOT_CHANGE);
  takeMaterial(player, [source], codes);
  return { cardonlyiddel: source };
}

const forget = (player: Player) => Object.assign(waiting(player), { source: 0, template: 0 });

export const feature: Feature = {
  usesHero: (player, id) => waiting(player).source === id,

  requests: {
    '3.102': answeredBy('3.103', 'thecode', (player, { cardonlyid: id, issave, iscancel }) => {
      if (!issave && !iscancel) return { thecode: 0, ...convert(player, id) };
      if (!id || waiting(player).source !== id) refuse(NOBODY_WAITS);
      if (issave) return { thecode: 0, ...keep(player, id) };
      forget(player);
      return { thecode: 0 };
    }),
  },
};

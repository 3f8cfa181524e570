/**
 * Exchanges a hero for a random one of the same rarity and stars. The new hero is only an offer
 * until the player keeps him or cancels. Used by the altar (`features/conversion.ts`) and an event
 * (`features/yinyang.ts`).
 */

import { GetLB } from '#logic/tables/CmnTable';
import type { Given, pbExchangeHero, pbExchangeHeroRet } from '#netData';
import { ofPlayer, type Player, refuse } from './feature';
import { take } from './goods';
import { oneOf } from './luck';
import { type Codes, mayGo, takeMaterial } from './material';
import { addHero, familyOf, type Hero, heroOf, starsOf, templateOf } from './player/heroes';
import { sendMail, YEAR } from './player/mail';

const NO_SUCH_HERO = 1;
const CANNOT_CHANGE = 2;
const TOO_EXPENSIVE = 3;
const NOBODY_WAITS = 6;
const IN_USE = 10;
const NOT_OPEN = 12;
const shared: Codes = {
  missing: NO_SUCH_HERO,
  leads: CANNOT_CHANGE,
  fights: 5,
  inUse: IN_USE,
  resonates: 11,
  locked: 13,
  serves: 14,
  isServed: 14,
};

interface Terms {
  /** Name of the record with the open offer, and the message that sends it to the player. */
  name: string;
  told: '3.104' | '28.83';
  /** End of the exchange in seconds since 1970; 0 while it is closed. */
  openUntil(player: Player): number;
  /** The price for a hero of this camp and stars; undefined if he can't be exchanged. */
  priceOf(worth: { camp: number; star: number }): string | undefined;
  /** Whether heroes of this camp can be offered. */
  brings(camp: number): boolean;
  /** Error codes that differ between the two. */
  needed: Pick<Codes, 'enshrined' | 'hasStandIn'>;
}

export function heroExchange({ name, told, openUntil, priceOf, brings, needed }: Terms) {
  const codes = { ...shared, ...needed };
  /** The open offer; both ids are 0 without one. */
  const waiting = ofPlayer(name, { source: 0, template: 0, until: 0 }, (player, now, before) => {
    if (!before && !now.source) return;
    player.send(told, {
      newcard: now.source ? newHero(player, now) : null,
      srccardonlyid: now.source,
      isfromcancel: !now.source && !!heroOf(player, before!.source),
    });
  });
  const forget = (player: Player) =>
    Object.assign(waiting(player), { source: 0, template: 0, until: 0 });

  /** A random other hero of the same value. */
  function anotherFor(hero: Hero): number {
    const { star, starUp, rare } = templateOf(hero);
    const others = GetLB('cards_cp')
      .where({ star, starUp, rare, putOut: 1 })
      .filter(
        ({ id, camp }) => brings(camp) && familyOf({ ...hero, cardid: id }) !== familyOf(hero),
      );
    return others.length ? oneOf(others).id : refuse(CANNOT_CHANGE);
  }

  function convert(player: Player, id: number) {
    if (waiting(player).source) refuse(IN_USE);
    const hero = heroOf(player, id) ?? refuse(NO_SUCH_HERO);
    mayGo(player, id, codes);
    take(player, priceOf(templateOf(hero)) ?? refuse(CANNOT_CHANGE), TOO_EXPENSIVE);
    const until = openUntil(player);
    Object.assign(waiting(player), { source: id, template: anotherFor(hero), until });
    return { newcard: newHero(player, waiting(player)) };
  }

  /** Accepts the offer: the old hero is replaced. */
  function keep(player: Player, source: number) {
    const { template, lev } = { ...waiting(player), ...newHero(player, waiting(player)) };
    forget(player);
    Object.assign(addHero(player, template), { lev });
    takeMaterial(player, [source], codes);
    return { cardonlyiddel: source };
  }

  /**
   * Cancels and refunds an offer when the event has ended. Nothing the player does may lead to
   * this, as the next offer might be a better one.
   */
  function callOff(player: Player) {
    const { source, template, until } = waiting(player);
    const old = source && heroOf(player, source);
    // An offer made while the clock was ahead belongs to no event of now.
    if (!old || (until > player.world.now && until <= openUntil(player))) return;
    const star = starsOf({ ...old, cardid: template });
    forget(player);
    sendMail(player, {
      title: '许愿露退回来了',
      text: `${templateOf(old).name}留在你身边，换人的事就算了。\n付过的许愿露都在信里。`,
      goods: priceOf({ camp: templateOf(old).camp, star }),
      days: YEAR,
    });
  }

  return {
    usesHero: (player: Player, id: number) => waiting(player).source === id && 'exchanged',
    newDay: callOff,

    answer(
      player: Player,
      { cardonlyid: id, issave, iscancel }: pbExchangeHero,
    ): Given<pbExchangeHeroRet> {
      if (!openUntil(player)) refuse(NOT_OPEN);
      if (!issave && !iscancel) return { thecode: 0, ...convert(player, id) };
      if (!id || waiting(player).source !== id) refuse(NOBODY_WAITS);
      if (issave) return { thecode: 0, ...keep(player, id) };
      forget(player);
      return { thecode: 0 };
    },
  };
}

/** The new hero gets the level of the old one. */
function newHero(player: Player, { source, template }: { source: number; template: number }) {
  return { cardonlyid: 0, cardid: template, lev: heroOf(player, source)?.lev ?? 1 };
}

/**
 * All people of this server, players and residents alike, and how others see them. Modes take
 * opponents, friends and rankings from `everybody` and need no special case for residents.
 */

import type { Attr } from '#enmu/AttrKind';
import type { Given, pbDisPlayFormationSingle } from '#netData';
import { fullName, role, roleNamed, rolesIn } from './core/accounts';
import type { Player, World } from './feature';
import { shownDeputies } from './features/deputies';
import { shownSkins } from './features/skins';
import { wornBy } from './player/equipment';
import type { Hero } from './player/heroes';
import { attrsOf, powersOf, shownLineUps } from './player/lineUps';
import { vipLevel } from './player/recharge';
import { isResident, isUp, lastUp, residentsOf } from './residents';

/**
 * Everyone with a role, in all zones. Players come first, so they lead rankings at equal values.
 */
export function everybody(world: World): Player[] {
  const residents = new Set(residentsOf(world));
  return [...rolesIn(world).filter((one) => !residents.has(one)), ...residents];
}

/** Finds someone by full name, "s1.Ann". */
export function personNamed(world: World, name: string): Player | undefined {
  residentsOf(world);
  return roleNamed(world, name);
}

export function isHere(player: Player): boolean {
  return !!player.connection || (isResident(player) && isUp(player));
}

/** When an offline player was last online, in seconds since 1970. */
export const lastHere = (player: Player): number =>
  isResident(player) ? lastUp(player) : role(player).seen;

/** Identity and appearance, as shown in lists, rankings and the chat. */
export function introduced(player: Player) {
  return {
    myname: fullName(player),
    onlyId: player.id,
    lev: role(player).level,
    viplev: vipLevel(player),
    fightscore: powersOf(player),
    ...player.world.features.introduced(player),
  };
}

/** The full profile, with equipment and line-ups. Expensive: lists should use `introduced`. */
export function shown(player: Player) {
  const { inAny, ...lineUps } = shownLineUps(player);
  return {
    simpleinfo: introduced(player),
    formations: inAny.map((hero) => shownHero(player, hero)),
    ...lineUps,
    ...player.world.features.shown(player),
  };
}

export const shownAttrs = (attrs: readonly Attr[]) =>
  attrs.map(({ type, value }) => ({ attrtype: type, attrvalue: Math.round(value) }));

/** A hero as others see him, with equipment and skills. */
export function shownHero(player: Player, hero: Hero): Given<pbDisPlayFormationSingle> {
  const { cardid, cardonlyid, fates, amulets, juexue, xindeinfos, lsitms, cube, selgm } = hero;
  const { immortskillid, immortskilllev, nBreakLimitLv, vtalentid, ntalentunlocklev } = hero;
  return {
    cardid,
    cardonlyid,
    fates,
    amulets,
    juexue,
    xindeinfos,
    lsitms,
    cube,
    selgm,
    immortskillid,
    immortskilllev,
    nBreakLimitLv,
    vtalentid,
    ntalentunlocklev,
    BoundaryScheme: hero.BoundaryScheme,
    siscards: shownDeputies(player, hero),
    mingwenindex: hero.mingwen,
    cardlev: hero.lev,
    cardqualev: hero.insqua,
    startask: hero.task,
    gmgradelv: hero.gmgradelev,
    equips: wornBy(player, hero.cardonlyid),
    attrs: shownAttrs(attrsOf(player, hero)),
    ...shownSkins(player),
  };
}

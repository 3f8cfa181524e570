/**
 * The people of this server, whether somebody plays them or not, and what others see of them. No mode needs to know a
 * second kind: whoever looks for opponents, friends or ranks takes them from `everybody`.
 */

import type { Given, pbDisPlayFormationSingle } from '#netData';
import { fullName, role, roleNamed, rolesIn } from './core/accounts';
import type { Player, World } from './feature';
import { shownDeputies } from './features/deputies';
import { shownSkins } from './features/skins';
import { wornBy } from './player/equipment';
import type { Hero } from './player/heroes';
import { powersOf, shownLineUps } from './player/lineUps';
import { vipLevel } from './player/recharge';
import { isResident, isUp, residentsOf } from './residents';

/** All who have a role, those of other zones too. */
export function everybody(world: World): Player[] {
  residentsOf(world);
  return rolesIn(world);
}

/** By his full name, "s1.Ann". */
export function personNamed(world: World, name: string): Player | undefined {
  residentsOf(world);
  return roleNamed(world, name);
}

export function isHere(player: Player): boolean {
  return !!player.connection || (isResident(player) && isUp(player));
}

/** Who he is and how he looks: all that lists, rankings and lines of the chat show. */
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

/** The same as `simpleinfo`, with all that he has, and who fights for him. It takes long: lists need only the first. */
export function shown(player: Player) {
  const { inAny, ...lineUps } = shownLineUps(player);
  return {
    simpleinfo: introduced(player),
    formations: inAny.map((hero) => shownHero(player, hero)),
    ...lineUps,
    ...player.world.features.shown(player),
  };
}

/** A hero as others see him, with all that he wears and has learned. */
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
    ...shownSkins(player),
  };
}

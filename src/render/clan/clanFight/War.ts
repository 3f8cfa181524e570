/**
 * What the client knows of the guild war: who has signed up, who owns which tile, and who stands, marches and fights
 * there. The manager keeps it up to date; whoever draws the war or sends something asks it.
 */

import { ClanBattleStat as Phase, ClanBattlePlayerStat as State } from '#enmu/clan';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import type {
  pbCLanBattleMainUI,
  pbClanBattleFieldInfo,
  pbClanBattleFightUI,
  pbClanBattlePlayerInfo,
} from '#netData';
import { SECOND } from '#utils/ms';
import { serverSeconds } from '#utils/player';

export type Warrior = pbClanBattlePlayerInfo;
/** Who is there is known as soon as somebody has looked at the tile; until then only the heads of those who fight. */
export interface Tile extends Omit<pbClanBattleFieldInfo, 'players'> {
  players?: Warrior[];
  fightingheads?: number[];
}
export interface Duel {
  fightPlayer: Warrior;
  defense: Warrior;
}
/** Who is at a tile: those who want it, those who hold it, and who of them fights whom. */
export interface Queues {
  attackers: Warrior[];
  defenders: Warrior[];
  duels: Duel[];
}

export const islandName = (id: number): string =>
  GetLB('clan_war_field_cp').find(id)?.fieldName ?? '';

const HARBOUR = 0;

const isIdle = ({ thestat }: Warrior) => thestat === State.Join || thestat === State.Stay;

export class War {
  /** The guild's and the player's part in the war, and its phase. */
  main: pbCLanBattleMainUI | undefined;
  /** The whole battlefield, as it was when the player came. */
  fight: pbClanBattleFightUI | undefined;
  /** By their numbers, as they are now. */
  tiles: Record<number, Tile> = {};
  /** Tiles of the player's guild. */
  own: number[] = [];
  /** Who marches to one of them. */
  readonly enemies = new Map<OnlyId, Warrior>();

  // ---- questions -----------------------------------------------------------------------------------

  /** A value of `ClanBattleStat`. */
  get phase(): number {
    return this.main?.baseinfo?.nowstat ?? Phase.ClanBattleStat_Nothing;
  }
  /** Nothing can be done any more, or not yet. */
  get isOver(): boolean {
    return !this.phase || this.phase >= Phase.ClanBattleStat_RacingEnd;
  }
  /** It is time to fight, or that is just over. */
  get hasBegun(): boolean {
    return this.phase > Phase.ClanBattleStat_Formation;
  }
  /** The player's guild takes part, and he with it. */
  get isEnrolled(): boolean {
    return !!this.main?.claninfo && !!this.main.playerinfo;
  }
  get me(): Warrior | undefined {
    return this.fight?.playerinfo ?? this.main?.playerinfo ?? undefined;
  }
  /** He on the battlefield: without this he can do nothing there. */
  get fighter(): Warrior | undefined {
    return this.fight?.playerinfo ?? undefined;
  }

  /** The tile where the player is. Members without a line-up watch from their guild's harbour. */
  get viewpoint(): number {
    const harbour = () =>
      this.own.find((id) => GetLB('clan_war_field_cp').find(id)?.type === HARBOUR);
    return this.me?.onmapindex || harbour() || 0;
  }

  playersAt(tile: number): Warrior[] {
    return this.tiles[tile]?.players ?? [];
  }

  queuesAt(tile: number): Queues {
    const owner = this.tiles[tile]?.ownerclanid;
    const here = this.playersAt(tile).filter(({ thestat }) => thestat !== State.KnockOut);
    const defenders = here.filter(({ clanid }) => clanid === owner);
    const attackers = here.filter(
      ({ clanid, onmapindex, targetmapindex }) =>
        clanid !== owner && (onmapindex === tile || targetmapindex === tile),
    );
    const duels = here.flatMap((one) => {
      const isAttacking = one.clanid !== owner && one.thestat === State.Fighting;
      const other = here.find(({ onlyid }) => isAttacking && onlyid === one.fight_targetoid);
      return other ? [{ fightPlayer: one, defense: other }] : [];
    });
    return { attackers, defenders, duels };
  }

  /** Somebody who holds the tile could be fought, so its guards can't. */
  isHeld(tile: number): boolean {
    return this.queuesAt(tile).defenders.some(isIdle);
  }

  /** Whether the player may fight somebody now who is at the same tile. */
  canAttack(other: Warrior | undefined, tile: number): boolean {
    const { fighter } = this;
    if (!fighter || !other || !isIdle(fighter) || !isIdle(other)) return false;
    const { attackers, defenders } = this.queuesAt(tile);
    const isIn = (list: Warrior[], { onlyid }: Warrior) =>
      list.some((one) => one.onlyid === onlyid);
    return (
      (isIn(attackers, fighter) && isIn(defenders, other)) ||
      (isIn(defenders, fighter) && isIn(attackers, other))
    );
  }

  canFightGuard(tile: number): boolean {
    const { fighter } = this;
    if (!fighter || !tile || fighter.onmapindex !== tile) return false;
    return this.tiles[tile]?.ownerclanid !== fighter.clanid && isIdle(fighter);
  }

  canMove(tile: number): boolean {
    const { fighter } = this;
    return !!fighter && fighter.onmapindex !== tile && isIdle(fighter);
  }

  /** What one of a line-up has left, between 0 and 1; 0 of somebody who isn't at the tile. */
  lifeAt(tile: number, id: OnlyId | undefined, position: number): number {
    const one = this.playersAt(tile).findLast(({ onlyid }) => onlyid === id);
    if (!one) return 0;
    return Math.max(0, one.hppercent[position] || 1);
  }

  get canRetreat(): boolean {
    const { me } = this;
    return !!me && (isIdle(me) || me.thestat === State.Move);
  }

  /** How long his march, fight or wait goes on: `leftTime` in ms, the others in seconds. */
  timesOf(one: Warrior): { leftTime: number; passTime: number; totalTime: number } {
    const [from, to] = spanOf(one) ?? [];
    if (from === undefined || to === undefined) return { leftTime: 0, passTime: 1, totalTime: 1 };
    const totalTime = to - from;
    // The server's clock may be a moment ahead.
    const passed = Math.max(0, serverSeconds() - from);
    const passTime = Math.min(totalTime, passed);
    return { leftTime: (totalTime - passTime) * SECOND, passTime, totalTime };
  }

  guardsOf(tile: number): { left: number; all: number } {
    const all = GetLB('clan_war_field_cp').find(tile)?.fightTimes ?? 0;
    return { left: all - (this.tiles[tile]?.defeatedgardcnt ?? 0), all };
  }

  // ---- what the server tells -----------------------------------------------------------------------

  takeMain(main: pbCLanBattleMainUI) {
    this.main = main;
    // The last war's battlefield says nothing of the next one.
    if (!this.hasBegun) this.forgetBattlefield();
  }
  private forgetBattlefield() {
    this.fight = undefined;
    this.tiles = {};
    this.own = [];
    this.enemies.clear();
  }

  /** False when it brings no tiles. */
  takeFight(fight: pbClanBattleFightUI): boolean {
    this.fight = fight;
    if (!fight.simplefields.length) return false;
    const before = this.tiles;
    this.tiles = Object.fromEntries(fight.simplefields.map((tile) => [tile.fieldidx, tile]));
    // It doesn't say who is there. Who was is shown until that is told anew.
    for (const [id, { players }] of Object.entries(before)) {
      if (players && this.tiles[+id]) this.tiles[+id]!.players = players;
    }
    this.own = fight.simplefields
      .filter(({ ownerclanid }) => ownerclanid === ClanDataMgr.CalnId)
      .map(({ fieldidx }) => fieldidx);
    this.enemies.clear();
    return true;
  }

  takeTile(tile: pbClanBattleFieldInfo) {
    const { fieldidx: id, ownerclanid } = tile;
    const ownerclanname = tile.ownerclanname || this.tiles[id]?.ownerclanname || '';
    this.tiles[id] = { ...tile, ownerclanname };
    this.own = this.own.filter((one) => one !== id);
    if (ownerclanid === ClanDataMgr.CalnId) this.own.push(id);
  }

  takeGuards(tile: number, beaten: number) {
    const known = this.tiles[tile];
    if (known) known.defeatedgardcnt = beaten;
  }

  /** `open` is the tile at which the player looks: who is at others isn't kept. */
  takePlayer(one: Warrior, open: number) {
    const { onmapindex: at, targetmapindex: to } = one;
    const isThere = at === open || to === open;
    const wasThere = this.playersAt(open).some(({ onlyid }) => onlyid === one.onlyid);
    if (open && (isThere || wasThere)) for (const tile of [at, to || open]) this.place(one, tile);
  }
  private place(one: Warrior, tile: number) {
    const known = this.tiles[tile];
    if (!known) return;
    const players = known.players ?? [];
    const place = players.findLastIndex(({ onlyid }) => onlyid === one.onlyid);
    const isThere = one.onmapindex === tile || one.targetmapindex === tile;
    if (place < 0) players.push(one);
    else players.splice(place, 1, ...(isThere ? [one] : []));
    known.players = players;
  }

  takeMe(me: Warrior) {
    if (this.fight) this.fight.playerinfo = me;
    if (this.main) this.main.playerinfo = me;
  }

  takeEnergy(energy: number) {
    if (this.fighter) this.fighter.spvalue = energy;
  }

  /** By whom the guild was beaten. */
  knockOut(by: string) {
    if (this.main?.claninfo) this.main.claninfo.occupyclanname = by;
    for (const one of [this.fight?.playerinfo, this.main?.playerinfo]) {
      if (one) one.thestat = State.KnockOut;
    }
  }

  /** Keeps those who come to take a tile of the guild; who of them comes last is returned. */
  takeMarching(marching: readonly Warrior[]): Warrior | undefined {
    const coming = marching.filter(
      ({ clanid, targetmapindex }) =>
        clanid !== ClanDataMgr.CalnId && this.own.includes(targetmapindex),
    );
    for (const one of coming) this.enemies.set(one.onlyid, one);
    return coming.sort((a, b) => b.targetmapendmovetime - a.targetmapendmovetime)[0];
  }
}

/** From when to when he does what he does now, in seconds. */
function spanOf(one: Warrior): [from: number, to: number] | undefined {
  const { thestat, targetmapstartmovetime, targetmapendmovetime, beginfighttime, endrelivetime } =
    one;
  if (thestat === State.Move) return [targetmapstartmovetime, targetmapendmovetime];
  if (thestat === State.Fighting) {
    return [beginfighttime, beginfighttime + GlobalID.getVal(GameValue.warFight)];
  }
  if (thestat === State.Relive) {
    return [endrelivetime - GlobalID.getVal(GameValue.warRevival), endrelivetime];
  }
  return undefined;
}

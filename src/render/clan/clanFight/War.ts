/**
 * State of the guild war on the client: enrolment, owners of all tiles, and the players there. The
 * manager keeps it up to date.
 */

import { ClanBattleStat as Phase, ClanBattlePlayerStat as State } from '#enmu/clan';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import type {
  pbCLanBattleMainUI,
  pbClanBattleEndMsg,
  pbClanBattleFieldInfo,
  pbClanBattleFightUI,
  pbClanBattlePlayerInfo,
} from '#netData';
import { SECOND } from '#utils/ms';
import { serverSeconds } from '#utils/player';

export type Warrior = pbClanBattlePlayerInfo;
/**
 * `players` is only loaded for tiles the player has looked at. Others only have the portraits of
 * those who fight.
 */
export interface Tile extends Omit<pbClanBattleFieldInfo, 'players'> {
  players?: Warrior[];
  fightingheads?: number[];
}
export interface Duel {
  fightPlayer: Warrior;
  defense: Warrior;
}
/** Everyone at a tile: attackers, defenders, and current fights. */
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
  /** The phase, and the enrolment of guild and player. */
  main: pbCLanBattleMainUI | undefined;
  /** The battlefield's last full state. */
  fight: pbClanBattleFightUI | undefined;
  /** By id, kept up to date. */
  tiles: Record<number, Tile> = {};
  /** Ids of tiles owned by the player's guild. */
  own: number[] = [];
  /** Enemies on their way to one of them. */
  readonly enemies = new Map<OnlyId, Warrior>();
  /** The result, until the player has seen it. */
  result: pbClanBattleEndMsg | undefined;

  // ---- queries ----------------------------------------------------------------------------------

  /** A value of `ClanBattleStat`. */
  get phase(): number {
    return this.main?.baseinfo?.nowstat ?? Phase.ClanBattleStat_Nothing;
  }
  /** Whether no actions are possible, before or after the war. */
  get isOver(): boolean {
    return !this.phase || this.phase >= Phase.ClanBattleStat_RacingEnd;
  }
  /** Whether the fight has started or has just ended. */
  get hasBegun(): boolean {
    return this.phase > Phase.ClanBattleStat_Formation;
  }
  /** Whether both guild and player take part. */
  get isEnrolled(): boolean {
    return !!this.main?.claninfo && !!this.main.playerinfo;
  }
  get me(): Warrior | undefined {
    return this.fight?.playerinfo ?? this.main?.playerinfo ?? undefined;
  }
  /** The player on the battlefield; without this he can't act. */
  get fighter(): Warrior | undefined {
    return this.fight?.playerinfo ?? undefined;
  }

  /** The player's tile. Members without a line-up watch from their guild's harbour. */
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
    const warriors = this.playersAt(tile).filter(({ thestat }) => thestat !== State.KnockOut);
    const defenders = warriors.filter(({ clanid }) => clanid === owner);
    const attackers = warriors.filter(
      ({ clanid, onmapindex, targetmapindex }) =>
        clanid !== owner && (onmapindex === tile || targetmapindex === tile),
    );
    const duels = warriors.flatMap((attacker) => {
      const isAttacking = attacker.clanid !== owner && attacker.thestat === State.Fighting;
      const defender = warriors.find(
        ({ onlyid }) => isAttacking && onlyid === attacker.fight_targetoid,
      );
      return defender ? [{ fightPlayer: attacker, defense: defender }] : [];
    });
    return { attackers, defenders, duels };
  }

  /** Whether someone still defends the tile, so that its guards can't be attacked. */
  isHeld(tile: number): boolean {
    return this.queuesAt(tile).defenders.some(isIdle);
  }

  /** Whether the player can attack someone at the same tile. */
  canAttack(foe: Warrior | undefined, tile: number): boolean {
    const { fighter } = this;
    if (!fighter || !foe || !isIdle(fighter) || !isIdle(foe)) return false;
    const { attackers, defenders } = this.queuesAt(tile);
    const isIn = (list: Warrior[], { onlyid }: Warrior) =>
      list.some((one) => one.onlyid === onlyid);
    return (
      (isIn(attackers, fighter) && isIn(defenders, foe)) ||
      (isIn(defenders, fighter) && isIn(attackers, foe))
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

  /** Remaining life of a hero by position, from 0 to 1; 0 if the player isn't at the tile. */
  lifeAt(tile: number, id: OnlyId | undefined, position: number): number {
    const warrior = this.playersAt(tile).findLast(({ onlyid }) => onlyid === id);
    if (!warrior) return 0;
    return Math.max(0, warrior.hppercent[position] || 1);
  }

  get canRetreat(): boolean {
    const { me } = this;
    return !!me && (isIdle(me) || me.thestat === State.Move);
  }

  /** Progress of his march, fight or revival: `leftTime` in ms, the others in seconds. */
  timesOf(warrior: Warrior): { leftTime: number; passTime: number; totalTime: number } {
    const [from, to] = spanOf(warrior) ?? [];
    if (from === undefined || to === undefined) return { leftTime: 0, passTime: 1, totalTime: 1 };
    const totalTime = to - from;
    // The server's clock may be slightly ahead.
    const passed = Math.max(0, serverSeconds() - from);
    const passTime = Math.min(totalTime, passed);
    return { leftTime: (totalTime - passTime) * SECOND, passTime, totalTime };
  }

  guardsOf(tile: number): { left: number; all: number } {
    const all = GetLB('clan_war_field_cp').find(tile)?.fightTimes ?? 0;
    return { left: all - (this.tiles[tile]?.defeatedgardcnt ?? 0), all };
  }

  // ---- server messages --------------------------------------------------------------------------

  takeMain(main: pbCLanBattleMainUI) {
    this.main = main;
    // Discard the last war's battlefield.
    if (!this.hasBegun) this.forgetBattlefield();
  }
  forgetBattlefield() {
    this.fight = undefined;
    this.result = undefined;
    this.tiles = {};
    this.own = [];
    this.enemies.clear();
  }

  /** Returns false if the message contains no tiles. */
  takeFight(fight: pbClanBattleFightUI): boolean {
    this.fight = fight;
    if (!fight.simplefields.length) return false;
    const before = this.tiles;
    this.tiles = Object.fromEntries(fight.simplefields.map((tile) => [tile.fieldidx, tile]));
    // The message doesn't include players, so keep the known ones until they are reloaded.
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

  /** `open` is the selected tile. Players are only stored there. */
  takePlayer(warrior: Warrior, open: number) {
    const { onmapindex: from, targetmapindex: to } = warrior;
    const isThere = from === open || to === open;
    const wasThere = this.playersAt(open).some(({ onlyid }) => onlyid === warrior.onlyid);
    if (open && (isThere || wasThere))
      for (const tile of [from, to || open]) this.place(warrior, tile);
  }
  private place(warrior: Warrior, tile: number) {
    const known = this.tiles[tile];
    if (!known) return;
    const players = known.players ?? [];
    const place = players.findLastIndex(({ onlyid }) => onlyid === warrior.onlyid);
    const isThere = warrior.onmapindex === tile || warrior.targetmapindex === tile;
    if (place < 0) players.push(warrior);
    else players.splice(place, 1, ...(isThere ? [warrior] : []));
    known.players = players;
  }

  takeMe(me: Warrior) {
    if (this.fight) this.fight.playerinfo = me;
    if (this.main) this.main.playerinfo = me;
  }

  takeEnergy(energy: number) {
    if (this.fighter) this.fighter.spvalue = energy;
  }

  /** Marks the player's guild as defeated by another. */
  knockOut(by: string) {
    if (this.main?.claninfo) this.main.claninfo.occupyclanname = by;
    for (const one of [this.fight?.playerinfo, this.main?.playerinfo]) {
      if (one) one.thestat = State.KnockOut;
    }
  }

  /** Adds enemies on their way to the guild's tiles, and returns the latest one. */
  takeMarching(marching: readonly Warrior[]): Warrior | undefined {
    const coming = marching.filter(
      ({ clanid, targetmapindex }) =>
        clanid !== ClanDataMgr.CalnId && this.own.includes(targetmapindex),
    );
    for (const one of coming) this.enemies.set(one.onlyid, one);
    return coming.sort((a, b) => b.targetmapendmovetime - a.targetmapendmovetime)[0];
  }
}

/** Start and end of the current activity, in seconds. */
function spanOf(warrior: Warrior): [from: number, to: number] | undefined {
  const { thestat, targetmapstartmovetime, targetmapendmovetime, beginfighttime, endrelivetime } =
    warrior;
  if (thestat === State.Move) return [targetmapstartmovetime, targetmapendmovetime];
  if (thestat === State.Fighting) {
    return [beginfighttime, beginfighttime + GlobalID.getVal(GameValue.warFight)];
  }
  if (thestat === State.Relive) {
    return [endrelivetime - GlobalID.getVal(GameValue.warRevival), endrelivetime];
  }
  return undefined;
}

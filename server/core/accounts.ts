/** Accounts, their roles, and the tokens that admit a login to the game server. */

import { createHash, randomInt } from 'node:crypto';
import { ValueChangeType } from '#logic/data/ValueChangeType';
import type { OnlyId } from '#logic/net/onlyId';
import type { Given, stLoginToken, stUserReLoginGameSvr, stUserUpdateToken } from '#netData';
import { ofPlayer, ofWorld } from '../feature';
import type { Player } from './player';
import type { World } from './world';

/**
 * How many replaced logins per account are remembered, so that their pages learn that they were
 * replaced.
 */
const MAX_REPLACED_LOGINS = 5;

/** Maximum length of the names of new accounts. They are stored permanently, whoever sends them. */
export const MAX_ACCOUNT_NAME = 100;

export interface Account {
  name: string;
  roles: OnlyId[];
  /** Hash of the current login token, and of replaced ones. */
  token: string;
  past?: string[];
  /** The server that it entered last, even without creating a role there. */
  zone?: number;
}

const accounts = ofWorld('accounts', {
  all: [] as Account[],
  /** Role ids by full name, "s1.Ann". */
  names: {} as Record<string, OnlyId>,
  /** The same by names that players have changed. */
  formerNames: {} as Record<string, OnlyId>,
});

/** A player's identity. */
export const role = ofPlayer(
  'role',
  {
    account: '',
    zone: 0,
    /** Without the server prefix. */
    name: '',
    /** 0 female, 1 male. */
    sex: 0,
    level: 1,
    /** Creation and last login or logout, in seconds since 1970. */
    born: 0,
    seen: 0,
    /** The original creation time if the clock was later set back behind it; see `role.ts`. */
    bornBefore: 0,
    /** The last day started for the player. */
    day: 0,
  },
  (player, { level }, before) => {
    if (!before || level === before.level) return;
    player.send('2.2', {
      type: ValueChangeType.VCT_LEVEL,
      changed: level - before.level,
      finalValue: level,
    });
  },
);

/** The name shown to others: "s1.Ann". */
export function fullName(player: Player): string {
  const { zone, name } = role(player);
  return nameIn(zone, name);
}

function nameIn(zone: number, name: string): string {
  return `s${zone}.${name}`;
}

export function isTaken(world: World, zone: number, name: string): boolean {
  const id = accounts(world).names[nameIn(zone, name)];
  return id !== undefined && world.player(id) !== undefined;
}

/** Looks up a role by full name. */
export function roleNamed(world: World, name: string): Player | undefined {
  const { names } = accounts(world);
  return Object.hasOwn(names, name) ? world.player(names[name]!) : undefined;
}

export function rolesIn(world: World): Player[] {
  return Object.values(accounts(world).names).flatMap((id) => world.player(id) ?? []);
}

/** Renames a player. The new name must be free. */
export function rename(player: Player, name: string) {
  const { names, formerNames } = accounts(player.world);
  const before = fullName(player);
  delete names[before];
  if (role(player).name) formerNames[before] = player.id;
  role(player).name = name;
  names[fullName(player)] = player.id;
  delete formerNames[fullName(player)];
}

/** Replaces names in stored lines, such as those of a log, by what their players are called now. */
export const withNamesNow = <Field extends string, Line extends { [Each in Field]?: string }>(
  world: World,
  field: Field,
  lines: readonly Line[],
): Line[] => lines.map((line) => ({ ...line, [field]: nameNow(world, line[field] ?? '') }));

/** What the player is called now who once had this full name. */
export function nameNow(world: World, name: string): string {
  const { formerNames } = accounts(world);
  const player = Object.hasOwn(formerNames, name) && world.player(formerNames[name]!);
  return player ? fullName(player) : name;
}

export function accountOf(world: World, name: string): Account | undefined {
  return accounts(world).all.find((account) => account.name === name);
}

/**
 * Stores an account, together with its first role: anybody can log in under thousands of names that
 * never get one.
 */
export function addAccount(world: World, name: string, token = ''): Account {
  const account = { name, roles: [], token };
  accounts(world).all.push(account);
  return account;
}

/** Creates a role with everything new players get. The name must be free. */
export function addRole(account: Account, world: World, zone: number, name: string, sex = 0) {
  const player = world.addPlayer();
  account.roles.push(player.id);
  const born = world.now;
  Object.assign(role(player), { account: account.name, zone, sex, born, seen: born });
  rename(player, name);
  world.features.newPlayer(player);
  return player;
}

/** The account's roles, last played first. */
export function rolesOf(world: World, account: Account | undefined): Player[] {
  const players = account?.roles.flatMap((id) => world.player(id) ?? []) ?? [];
  return players.sort((one, other) => role(other).seen - role(one).seen);
}

/** The roles played last, one per account. */
export function latestRoles(world: World, count: number): Player[] {
  const latest = accounts(world).all.flatMap((account) => rolesOf(world, account).slice(0, 1));
  return latest.sort((one, other) => role(other).seen - role(one).seen).slice(0, count);
}

/** Issues a new login token, which invalidates the previous one. */
export function giveToken(world: World, account: Account): Given<stUserUpdateToken> {
  const secret = () => randomInt(2 ** 32);
  const token = { createtime: world.now, updatetime: world.now, tokencheck: secret() };
  const update = {
    tokencheck: secret(),
    logintoken: { ...token, loginsvr_id: 1, tmp: secret(), dwtmpid: secret() },
  };
  account.past = [account.token, ...(account.past ?? [])].slice(0, MAX_REPLACED_LOGINS);
  account.token = hashOf(update.tokencheck, update.logintoken);
  return update;
}

export function accountOfToken(world: World, proof: stUserReLoginGameSvr): Account | undefined {
  if (!proof.token) return undefined;
  const hash = hashOf(proof.tokencheck, proof.token);
  return accounts(world).all.find(({ token }) => token === hash);
}

/** Whether this token was valid until a later login replaced it. */
export function isReplaced(world: World, proof: stUserReLoginGameSvr): boolean {
  if (!proof.token) return false;
  const hash = hashOf(proof.tokencheck, proof.token);
  return accounts(world).all.some(({ past }) => past?.includes(hash));
}

function hashOf(check: number, { tokencheck, tmp, dwtmpid }: Given<stLoginToken>): string {
  return createHash('sha256').update([check, tokencheck, tmp, dwtmpid].join()).digest('hex');
}

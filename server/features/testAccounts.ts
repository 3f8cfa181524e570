/** Accounts with passwords, for the editions that developers log in to. */

import { randomBytes, randomInt, scryptSync, timingSafeEqual } from 'node:crypto';
import { MAX_ACCOUNT_NAME } from '../core/accounts';
import { type Feature, ofWorld, type WebRequest, type World } from '../feature';

/**
 * Length in bytes of both hashes and salts. Stored hashes have this length and timingSafeEqual
 * throws if lengths differ, so changing it would break the login of registered users.
 */
const KEY_LENGTH = 32;

interface User {
  /** The account's id in the game. */
  openID: string;
  /** Credentials of registered users. Guests have none. */
  account?: string;
  /**
   * Both are hex strings. The salt goes into scrypt as that text, not as decoded bytes.
   */
  password?: { hash: string; salt: string };
}
const users = ofWorld('users', { all: [] as User[] });

export function openIdOf(world: World, account: string): string {
  // Names that belong to no registered user are taken as the id itself. A guest who has registered
  // has an id that differs from the account's name.
  return userOf(world, account)?.openID ?? account;
}

function userOf(world: World, account: unknown): User | undefined {
  return users(world).all.find((user) => user.account === account);
}

function hashOf(password: unknown, salt: string): Buffer {
  return scryptSync(String(password), salt, KEY_LENGTH);
}

function answer({ openID, account }: User) {
  return { errCode: 0, errMsg: '', userInfo: { openID, guest: !account } };
}

function fail(errMsg: string) {
  return { errCode: 1, errMsg };
}

/**
 * Creates a guest or, with an account and a password, a user. Guests who register keep their roles.
 */
function register({ fields }: WebRequest, world: World) {
  const { all } = users(world);
  const { pwd, openID } = fields;
  const account = fields.account && `${fields.account}`;
  if (account?.length > MAX_ACCOUNT_NAME) return fail('账号过长');
  if (account && userOf(world, account)) return fail('该账号已被注册');
  // Only guests match, so an account that is already registered can't be overwritten through its
  // openID.
  let user = all.find((one) => one.openID === openID && !one.account);
  if (!user) {
    user = { openID: account || `guest${randomInt(1e9)}` };
    all.push(user);
  }
  if (account) {
    const salt = randomBytes(KEY_LENGTH).toString('hex');
    // The openID stays as it is, which is what keeps a former guest's roles.
    user.account = account;
    user.password = { salt, hash: hashOf(pwd, salt).toString('hex') };
  }
  return answer(user);
}

function login({ fields }: WebRequest, world: World) {
  const user = userOf(world, fields.account);
  // Guests have no password. One of them is found if the request has no account field, and is
  // refused here.
  if (!user?.password) return fail('账号或密码不正确');
  const { hash, salt } = user.password;
  const isRight = timingSafeEqual(hashOf(fields.pwd, salt), Buffer.from(hash, 'hex'));
  return isRight ? answer(user) : fail('账号或密码不正确');
}

export const feature: Feature = {
  localWeb: { 'POST /test/register.php': register, 'POST /test/login.php': login },
};

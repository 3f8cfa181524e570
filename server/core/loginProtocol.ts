/**
 * The login server's protocol: lists an account's roles, creates new ones, and issues login tokens
 * for the game server.
 */

import { BootStartorDefine } from '#enmu/startor';
import type { Request } from '#logic/net/ServerLine';
import type { stCreatePlayerCmd, stPhoneLogin, stUserSelPlayer } from '#netData';
import { Refusal, refuse } from '../feature';
import {
  accountOf,
  addAccount,
  addRole,
  fullName,
  giveToken,
  MAX_ACCOUNT_NAME,
  role,
  rolesOf,
} from './accounts';
import type { Connection, ServerProtocol } from './connection';
import { faultOfName, type NameFault } from './names';
import type { Player } from './player';
import type { World } from './world';
import { isClosed } from './zones';

const LOCALHOST = 0x7f000001;

/**
 * How many roles can be created per day from one address where others can play, too: thousands would
 * fill the memory, and one person can create several per second.
 */
const MAX_NEW_ROLES = 50;

/** Error codes of the login. */
const NO_ACCOUNT = 7;
const INVALID_ACCOUNT = 8;
const IN_MAINTENANCE = 55;
const NO_SUCH_ROLE = 100;
const SERVER_FAULT = 2;

/** Error codes of the role creation. */
const NO_LOGIN = 222;
const IS_BUSY = 223;
const NO_FIGURE = 224;
const HAS_ROLE = 225;
const nameFaults: Record<NameFault, number> = {
  'banned word': 240,
  missing: 241,
  taken: 242,
  'too long': 244,
  'wrong letters': 245,
};

export class LoginProtocol implements ServerProtocol {
  /** The account that has logged in, its token, and the chosen server. */
  private account = '';
  private token = '';
  private zone = 0;

  constructor(
    private readonly connection: Connection,
    private readonly world: World,
  ) {}

  take({ code, body }: Request) {
    // Heartbeat while the player thinks of a name.
    if (code === '2.49') return;
    if (code === '1.1') this.line.send('1.2', { fsvrver: BootStartorDefine.s_CVer });
    else if (code === '1.14') this.login(body);
    else if (code === '1.9') this.create(body);
    else if (code === '1.6') this.choose(body);
    else throw new Error(`${code} is nothing for the login server`);
  }

  refuse({ code, body }: Request, { result }: Refusal) {
    if (code === '1.14') this.line.send('1.3', { nErrorCode: result.code });
    if (code === '1.9') {
      this.line.send('1.10', { errorcode: result.code, szPlayerName: body.name });
    }
    if (code === '1.6') this.line.send('1.7', { nErrorCode: result.code });
  }

  fail(request: Request) {
    this.refuse(request, new Refusal({ code: SERVER_FAULT }));
  }

  private login({ szAccount, zoneidphp }: stPhoneLogin) {
    if (!szAccount) refuse(NO_ACCOUNT);
    if (isClosed(zoneidphp)) refuse(IN_MAINTENANCE);
    const known = accountOf(this.world, szAccount);
    if (!known && szAccount.length > MAX_ACCOUNT_NAME) refuse(INVALID_ACCOUNT);
    // New accounts are stored with their first role.
    const account = known ?? { name: szAccount, roles: [], token: '' };
    this.account = szAccount;
    this.zone = zoneidphp;
    this.line.send('1.3', { loginsvr_id_type: 1, Zoneid: zoneidphp, players: this.list() });
    this.line.send('1.8', giveToken(this.world, account));
    this.token = account.token;
  }

  private create({ name, sex }: stCreatePlayerCmd) {
    if (!this.account) refuse(NO_LOGIN);
    if (this.roles.length) refuse(HAS_ROLE);
    if (sex > 1) refuse(NO_FIGURE);
    const { world } = this;
    const { sender } = this.connection;
    const count = (world.newRoles.get(sender) ?? 0) + 1;
    if (world.othersPlay && count > MAX_NEW_ROLES) refuse(IS_BUSY);
    const fault = faultOfName(world, this.zone, name);
    if (fault) refuse(nameFaults[fault]);
    const account = accountOf(world, this.account) ?? addAccount(world, this.account, this.token);
    const player = addRole(account, world, this.zone, name, sex);
    world.newRoles.set(sender, count);
    this.line.send('1.10', {
      szPlayerName: fullName(player),
      dwOnlyId: player.id,
      createtime: role(player).born,
    });
    this.line.send('1.13', { players: this.list() });
  }

  private choose({ onlyId }: stUserSelPlayer) {
    const player = this.roles.find(({ id }) => id === onlyId) ?? refuse(NO_SUCH_ROLE);
    this.line.send('1.7', {
      szName: fullName(player),
      ip: LOCALHOST,
      port: this.connection.port,
      gamesvr_id_type: 1,
      dwUserOnlyId: player.id,
    });
  }

  private get line() {
    return this.connection.line;
  }

  /** The account's roles on the chosen server. */
  private get roles(): Player[] {
    const all = rolesOf(this.world, accountOf(this.world, this.account));
    return all.filter((player) => role(player).zone === this.zone);
  }

  private list() {
    return this.roles.map((player) => ({
      szName: fullName(player),
      nLevel: role(player).level,
      sex: role(player).sex,
      dwUserOnlyId: player.id,
      lastlogintime: role(player).seen,
    }));
  }
}

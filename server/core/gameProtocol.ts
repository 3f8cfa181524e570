/** What the game server says: it lets players in who have logged in, and hands their requests to the features. */

import type { Request } from '#logic/net/ServerLine';
import type { stUserReLoginGameSvr } from '#netData';
import { type Refusal, refuse } from '../feature';
import { accountOfToken, isReplaced, role } from './accounts';
import type { Connection, Talk } from './connection';
import type { Player } from './player';
import { endOfAnswer } from './unackedAnswers';
import type { World } from './world';
import { isClosed } from './zones';

/** Why somebody isn't let in. */
const NOT_LOGGED_IN = -26;
const IN_MAINTENANCE = -55;
const NO_SUCH_ROLE = -100;
const SERVER_FAULT = -2;

/** The client says that it has drawn the game, and that it is still there. */
const signs = new Set(['2.5', '2.49']);

export class GameProtocol implements Talk {
  /** Whom the account has been playing until now, and on which connection. */
  private readonly replaced = new Map<Connection, Player>();
  /** Who is being let in. */
  private coming: Player | undefined;
  /** What a player is told while one of his own requests is answered. */
  private answer: { to: Player; frames: Uint8Array[] } | undefined;

  constructor(
    private readonly connection: Connection,
    private readonly world: World,
  ) {}

  take(request: Request) {
    const { player } = this.connection;
    if (signs.has(request.code)) return;
    if (player) {
      // A request may come between midnight and the clock's next tick.
      player.startDay();
      this.answer = { to: player, frames: [] };
      this.world.features.answer(player, request);
    } else if (request.code === '1.4') this.enter(request.body);
    else throw new Error(`${request.code} comes before the login`);
  }

  says(frames: readonly Uint8Array[]) {
    this.answer?.frames.push(...frames);
  }

  done() {
    this.endAnswer();
    if (!this.coming) return;
    this.coming.unackedAnswers.told(this.connection.deliveryAck);
    this.world.saved.then(
      () => this.takeOver(),
      () => {},
    );
  }
  private takeOver() {
    for (const other of this.replaced.keys()) other.close('1.16');
    this.replaced.clear();
    this.coming = undefined;
  }

  refuse(request: Request, { result }: Refusal) {
    const { line, player } = this.connection;
    if (request.code === '1.4') {
      line.send('1.5', { nErrorCode: result.code });
      this.keepOut();
    } else if (player) this.world.features.refuse(player, request, result);
    this.endAnswer();
  }

  fail(request: Request) {
    const { line, player } = this.connection;
    // Who couldn't be let in may stand here already: it was the last thing that failed.
    if (player && request.code !== '1.4') {
      this.world.features.fail(player, request);
      this.endAnswer();
      return;
    }
    line.send('1.5', { nErrorCode: SERVER_FAULT });
    this.keepOut();
    this.connection.close();
  }

  private endAnswer() {
    if (!this.answer) return;
    const { to, frames } = this.answer;
    const { said } = this.connection;
    if (frames.length || said.length) said.push(endOfAnswer());
    this.connection.flush();
    this.answer = undefined;
    if (!frames.length) return;
    to.unackedAnswers.keep(frames, this.connection.deliveryAck);
    this.world.saved.catch(() => to.unackedAnswers.drop(frames));
  }

  /** He doesn't come in after all, and whoever was here plays on. */
  private keepOut() {
    const { connection, coming } = this;
    if (coming?.connection === connection) coming.connection = connection.player = undefined;
    for (const [other, his] of this.replaced) connect(his, other);
    this.replaced.clear();
  }

  /** A page that comes back after its player has gone on elsewhere hears that, and doesn't take his place there. */
  private turnAway(proof: stUserReLoginGameSvr) {
    if (!isReplaced(this.world, proof)) refuse(NOT_LOGGED_IN);
    this.connection.close('1.16');
  }

  private enter(proof: stUserReLoginGameSvr) {
    const account = accountOfToken(this.world, proof);
    if (!account) return this.turnAway(proof);
    const id = proof.dwUserOnlyId;
    const player = account.roles.includes(id) && this.world.player(id);
    if (!player) refuse(NO_SUCH_ROLE);
    if (isClosed(role(player).zone)) refuse(IN_MAINTENANCE);
    for (const other of this.world.online.filter((one) => account.roles.includes(one.id))) {
      this.replaced.set(other.connection!, other);
      other.connection!.player = undefined;
      other.connection = undefined;
    }
    this.coming = player;
    this.connection.repeat(player.unackedAnswers.of(account.token));
    this.connection.line.send('1.5', { nSvrZoneid: role(player).zone });
    player.enter(this.connection);
    this.connection.player = player;
  }
}

function connect(player: Player, connection: Connection) {
  player.connection = connection;
  connection.player = player;
}

/**
 * The game server's protocol: admits players with a valid login token and passes their requests to
 * the features.
 */

import type { Request } from '#logic/net/ServerLine';
import type { stUserReLoginGameSvr } from '#netData';
import { type Refusal, refuse } from '../feature';
import { accountOfToken, isReplaced, role } from './accounts';
import type { Connection, ServerProtocol } from './connection';
import type { Player } from './player';
import { nextEndOfAnswer } from './unackedAnswers';
import type { World } from './world';
import { isClosed } from './zones';

/** Error codes of a refused login. */
const NOT_LOGGED_IN = -26;
const IN_MAINTENANCE = -55;
const NO_SUCH_ROLE = -100;
const SERVER_FAULT = -2;

/** Requests that need no answer: first frame drawn, heartbeat. */
const ignoredRequests = new Set(['2.5', '2.49']);

export class GameProtocol implements ServerProtocol {
  /** The account's previous player by connection, until the new login is committed. */
  private readonly replaced = new Map<Connection, Player>();
  /** The player whose login isn't committed yet. */
  private loggingIn: Player | undefined;
  /** Frames sent to a player while one of his own requests is answered. */
  private answer: { to: Player; frames: Uint8Array[] } | undefined;

  constructor(
    private readonly connection: Connection,
    private readonly world: World,
  ) {}

  take(request: Request) {
    const { player } = this.connection;
    if (ignoredRequests.has(request.code)) return;
    if (player) {
      // Ends what is over.
      player.startDay();
      this.answer = { to: player, frames: [] };
      this.world.features.answer(player, request);
    } else if (request.code === '1.4') this.enter(request.body);
    else throw new Error(`${request.code} comes before the login`);
  }

  sent(frames: readonly Uint8Array[]) {
    this.answer?.frames.push(...frames);
  }

  committed() {
    this.endAnswer();
    if (!this.loggingIn) return;
    this.loggingIn.unackedAnswers.told(this.connection.deliveryAck);
    this.world.saved.then(
      () => this.takeOver(),
      () => {},
    );
  }
  private takeOver() {
    for (const other of this.replaced.keys()) other.close('1.16');
    this.replaced.clear();
    this.loggingIn = undefined;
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
    // If the login failed last, `player` may already be set.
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
    const { queued } = this.connection;
    if (frames.length || queued.length) queued.push(nextEndOfAnswer());
    this.connection.flush();
    this.answer = undefined;
    if (!frames.length) return;
    to.unackedAnswers.keep(frames, this.connection.deliveryAck);
    this.world.saved.catch(() => to.unackedAnswers.drop(frames));
  }

  /** Rolls a login back: the previous connection keeps its player. */
  private keepOut() {
    const { connection, loggingIn } = this;
    if (loggingIn?.connection === connection) loggingIn.connection = connection.player = undefined;
    for (const [other, his] of this.replaced) connect(his, other);
    this.replaced.clear();
  }

  /** A page whose login was replaced elsewhere is told so, and doesn't take the player back. */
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
    for (const replaced of this.world.online.filter((one) => account.roles.includes(one.id))) {
      this.replaced.set(replaced.connection!, replaced);
      replaced.connection!.player = undefined;
      replaced.connection = undefined;
    }
    this.loggingIn = player;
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

/** When to try to get a lost connection back: not too often, and not for ever. */

import { mainTimer } from '#engine';
import { gameArgs } from '#utils/gameArgs';

/** A moment in which a connection may come back, or the login may say why it doesn't, in ms. */
const PATIENCE = 500;
/** From the start of one try to that of the next, in ms. */
const BETWEEN = 5000;

/** What the prompt and the rest of the game tell and do. */
interface Surroundings {
  readonly isConnected: boolean;
  readonly isLogining: boolean;
  /** The player was told that the game can't go on. */
  readonly isOver: boolean;
  /** Shows the player that the connection is lost. */
  openPrompt(): void;
  /** Connects and logs in again. */
  reconnect(): void;
  reloadGame(): void;
}

export class Reconnect {
  /** Tries since the connection was last good. */
  private m_Cnt = 0;
  private m_lastReconnectT = Number.NEGATIVE_INFINITY;

  constructor(private readonly game: Surroundings) {}

  get reconnectCount() {
    return this.m_Cnt;
  }

  /** The connection was lost, or a try has failed. */
  DoReLink() {
    mainTimer.once(PATIENCE, this, this.laterRelink);
  }

  /** Tries at once, without a prompt. */
  chkRelink() {
    if (!this.game.isConnected) this.sendReconnect();
  }

  /** The server answers again. */
  done() {
    this.m_Cnt = 0;
    mainTimer.clearAll(this);
  }

  private laterRelink() {
    const { game } = this;
    if (game.isConnected || game.isOver || game.isLogining) return;
    game.openPrompt();
    const wait = BETWEEN - (mainTimer.now - this.m_lastReconnectT);
    mainTimer.once(wait < 0 ? 10 : wait, this, this.tryAgain);
  }

  private tryAgain() {
    this.m_lastReconnectT = mainTimer.now;
    this.sendReconnect();
  }

  private sendReconnect() {
    this.m_Cnt++;
    if (this.m_Cnt > (gameArgs.isDebug ? 20 : 3)) {
      this.m_Cnt = 0;
      this.game.reloadGame();
      return;
    }
    if (!this.game.isConnected && !this.game.isOver) this.game.reconnect();
  }
}

/** Decides when to reconnect after a lost connection, with a delay between attempts and a limit. */

import { mainTimer } from '#engine';
import { gameArgs } from '#utils/gameArgs';

/**
 * Delay before reacting, as the connection may recover or the login may report the reason, in ms.
 */
const REACTION_DELAY_MS = 500;
/** Minimum time between the starts of two attempts, in ms. */
const MIN_INTERVAL_MS = 5000;

/** The rest of the game as needed here. */
interface Surroundings {
  readonly isConnected: boolean;
  readonly isLogining: boolean;
  /** A message has told the player that the game can't continue. */
  readonly isOver: boolean;
  /** Tells the player that the connection is lost. */
  openPrompt(): void;
  reconnect(): void;
  reloadGame(): void;
}

export class Reconnect {
  /** Attempts since the last successful connection. */
  private m_Cnt = 0;
  private m_lastReconnectT = Number.NEGATIVE_INFINITY;

  constructor(private readonly game: Surroundings) {}

  get reconnectCount() {
    return this.m_Cnt;
  }

  /** The connection was lost, or an attempt has failed. */
  DoReLink() {
    mainTimer.once(REACTION_DELAY_MS, this, this.laterRelink);
  }

  /** Reconnects immediately, without a prompt. */
  chkRelink() {
    if (!this.game.isConnected) this.sendReconnect();
  }

  /** The connection works again. */
  done() {
    this.m_Cnt = 0;
    mainTimer.clearAll(this);
  }

  private laterRelink() {
    const { game } = this;
    if (game.isConnected || game.isOver || game.isLogining) return;
    game.openPrompt();
    const wait = MIN_INTERVAL_MS - (mainTimer.now - this.m_lastReconnectT);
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

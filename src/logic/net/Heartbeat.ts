/**
 * Heartbeat that detects dead connections. Pings the server every few seconds, and immediately when
 * an answer is overdue, the page becomes visible or the browser goes offline. Closes the connection
 * if nothing arrives in time.
 */

import { hasUnread, mainTimer } from '#engine';

/** Interval between pings, and time after which an answer is overdue, in ms. */
const PING_INTERVAL_MS = 5000;
const OVERDUE_MS = 3000;
/** Timeout of a ping in seconds. */
const PING_TIMEOUT_S = 5;

interface Connection {
  /** Whether a request sent at least `ms` ago is still pending. */
  isLate(ms: number): boolean;
  ping(): void;
  close(): void;
}

export class Heartbeat {
  private askedAt = 0;
  /** Counts the seconds without incoming data while a ping is pending. */
  private watch: ReturnType<typeof setInterval> | undefined;
  private silence = 0;

  constructor(private readonly connection: Connection) {
    globalThis.document?.addEventListener(
      'visibilitychange',
      () => document.hidden || this.verify(),
    );
    globalThis.addEventListener?.('offline', () => this.verify());
  }

  /** Called when the connection is open. */
  start() {
    this.stop();
    this.askedAt = mainTimer.now;
    mainTimer.loop(1000, this, this.check);
  }
  stop() {
    mainTimer.clear(this, this.check);
    this.pongReceived();
  }

  /**
   * Any data proves that the connection works: on slow ones the reply may be queued behind much
   * else.
   */
  dataReceived() {
    this.silence = 0;
  }
  pongReceived() {
    clearInterval(this.watch);
    this.watch = undefined;
  }

  private check() {
    if (mainTimer.now - this.askedAt >= PING_INTERVAL_MS || this.connection.isLate(OVERDUE_MS))
      this.sendPing();
  }

  /**
   * Checks the connection. The past doesn't count, as nothing could arrive while the device was
   * asleep.
   */
  private verify() {
    this.silence = 0;
    if (mainTimer.has(this, this.check)) this.sendPing();
  }

  private sendPing() {
    if (this.watch) return;
    this.silence = 0;
    this.askedAt = mainTimer.now;
    this.connection.ping();
    // Counts seconds one by one, as timers stop while the device is asleep or busy.
    this.watch = setInterval(() => this.wait(), 1000);
  }

  private wait() {
    if (hasUnread()) this.silence = 0;
    else if (++this.silence >= PING_TIMEOUT_S) this.connection.close();
  }
}

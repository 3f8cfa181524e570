/**
 * Heartbeat that detects dead connections. Pings the server after the login, every few seconds, and
 * immediately when an answer is overdue, the page becomes visible or the browser goes offline. Not
 * every server answers pings, but one that has answered must continue to do so.
 */

import { hasUnread, mainTimer } from '#engine';

/** Interval between pings, and time after which an answer is overdue, in ms. */
const PING_INTERVAL_MS = 5000;
const OVERDUE_MS = 1000;
/**
 * Seconds without any data after which the connection is closed, if the server answers pings, and
 * if it doesn't: then silence may only mean that it has nothing to send.
 */
const PING_TIMEOUT_S = 5;
const SILENCE_TIMEOUT_S = 180;
/** Seconds after which a server that sends only other data doesn't seem to answer pings. */
const PING_LOST_S = 10;

interface Connection {
  /** Whether a request sent after `since` has been pending for at least `ms`. */
  isLate(since: number, ms: number): boolean;
  ping(): void;
  close(): void;
}

export class Heartbeat {
  /** Whether the server answers pings, as far as is known. */
  isAnswered = false;
  private askedAt = 0;
  /** Counts the seconds while a ping is pending, and those without incoming data. */
  private watch: ReturnType<typeof setInterval> | undefined;
  private waited = 0;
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
    this.isAnswered = false;
    this.silence = 0;
    this.askedAt = mainTimer.now;
    mainTimer.loop(1000, this, this.check);
  }
  stop() {
    mainTimer.clear(this, this.check);
    this.endPing();
  }

  /**
   * Any data proves that the connection works: on slow ones the reply may be queued behind much
   * else.
   */
  dataReceived() {
    this.silence = 0;
  }
  pongReceived() {
    this.isAnswered = true;
    this.silence = 0;
    this.endPing();
  }

  sendPing() {
    if (this.watch) return;
    this.waited = 0;
    this.askedAt = mainTimer.now;
    this.connection.ping();
    // Counts seconds one by one, as timers stop while the device is asleep or busy.
    this.watch = setInterval(() => this.wait(), 1000);
  }

  private check() {
    const { askedAt, connection } = this;
    const isDue = mainTimer.now - askedAt >= PING_INTERVAL_MS;
    if (isDue || connection.isLate(askedAt, OVERDUE_MS)) this.sendPing();
  }

  /**
   * Checks the connection. The past doesn't count, as nothing could arrive while the device was
   * asleep.
   */
  private verify() {
    this.silence = 0;
    this.waited = 0;
    if (mainTimer.has(this, this.check)) this.sendPing();
  }

  private wait() {
    if (hasUnread()) {
      this.silence = 0;
      return;
    }
    this.waited++;
    if (++this.silence >= (this.isAnswered ? PING_TIMEOUT_S : SILENCE_TIMEOUT_S)) {
      this.connection.close();
      return;
    }
    if (this.waited < PING_LOST_S) return;
    this.isAnswered = false;
    this.endPing();
  }

  private endPing() {
    clearInterval(this.watch);
    this.watch = undefined;
  }
}

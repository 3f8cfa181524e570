/** All players of this server, and the transactions in which everything happens. */

import type { Root } from 'protobufjs';
import { type OnlyId, onlyId } from '#logic/net/onlyId';
import type { Given, Pushes } from '#netData';
import { beginOf, dayOf } from '#utils/calendar';
import { DAY, MINUTE } from '#utils/seconds';
import { ofWorld } from '../feature';
import type { Connection } from './connection';
import type { Features } from './features';
import { Player } from './player';
import { type Draft, Records, Touched } from './records';
import { safely } from './safely';
import type { Store } from './store';
import { normal, type Switches } from './switches';
import { Turns } from './turns';

/**
 * Ids are as large as on real servers, so that code which takes them for plain numbers fails at
 * once.
 */
export const FIRST_ID = 1n << 60n;
const ids = ofWorld('ids', { given: 0 });
/**
 * How many players start their day per second: hundreds at once would block the server. A player's
 * own request starts his day immediately.
 */
const MAX_DAY_STARTS = 20;
const PLAYERS_PER_TICK = 100;
/** How many others are served after a change. The rest follow with their next request. */
const MAX_SERVED = 20;
/** Clocks are rarely corrected by more than this. */
const MAX_CLOCK_CORRECTION = 2 * DAY;
/**
 * State of the clock at the last tick: the `ahead` switch, without which running timers would end
 * in the future, and the day.
 */
const clock = ofWorld('clock', { ahead: 0, day: 0 });

export class World {
  readonly records: Records<World>;
  readonly switches: Switches;
  readonly touched = new Touched();
  readonly connections = new Set<Connection>();
  readonly turns = new Turns();
  /** How many roles each sender has created today. */
  readonly newRoles = new Map<string, number>();
  private readonly players = new Map<OnlyId, Player>();
  /** Players whose progress is up to date in the current transaction. */
  readonly served = new Set<Player>();
  /** The time of the last tick. */
  private ticked = 0;
  /** The last day that has started. */
  private lastDay: number;

  constructor(
    readonly schemas: Root,
    readonly features: Features,
    switches: Partial<Switches>,
    private readonly store: Store,
    /**
     * Whether people elsewhere can play, in the network or at a published address. Then a name must
     * not give anybody more than others. `isForUs` lets in nobody else.
     */
    readonly othersPlay = false,
  ) {
    this.records = new Records<World>(this, store, 'world', this.touched);
    this.switches = { ...normal, ahead: clock(this).ahead, ...switches };
    this.lastDay = clock(this).day;
  }

  /** Resolves when everything done so far is on disk. */
  get saved(): Promise<void> {
    return this.store.saved;
  }

  /** Seconds since 1970, as in all messages. */
  get now(): number {
    return Math.floor(Date.now() / 1000) + this.switches.ahead;
  }
  /**
   * Whether `time` lies within the last `seconds`. Times in the future were stored before the clock
   * was corrected, and must not keep anyone waiting.
   */
  isRecent(time: number, seconds: number): boolean {
    return time <= this.now && time > this.now - seconds;
  }

  /**
   * Whether the time of a past event lies days in the future because the clock was ahead. Nobody
   * must wait for that day. Smaller differences restart nothing, or rewards would be given twice.
   */
  isFarAhead(time: number): boolean {
    return time > this.now + MAX_CLOCK_CORRECTION;
  }

  /**
   * Limits the end of something that takes at most `seconds`. If the clock was ahead at its start,
   * the end is too late, so features correct it in `login`, which also runs after the clock was set
   * back.
   */
  endsWithin(end: number, seconds: number): number {
    return Math.min(end, this.now + seconds);
  }

  /**
   * The day number in China time. If the clock is set back by a day or two, the last day continues,
   * so that nothing daily happens twice.
   */
  get today(): number {
    const day = dayOf(this.now);
    return this.isFarAhead(beginOf(this.lastDay)) ? day : Math.max(day, this.lastDay);
  }

  /** The start of the next day, in seconds since 1970. */
  get tomorrow(): number {
    return beginOf(this.today + 1);
  }

  /** A new id, unique on this server. */
  newId(): OnlyId {
    return onlyId(FIRST_ID + BigInt(++ids(this).given));
  }

  /** The player with this id, online or offline; undefined if there is none. */
  player(id: OnlyId): Player | undefined {
    const player = this.players.get(id) ?? new Player(this, id, this.store);
    if (player.records.isEmpty) return undefined;
    this.players.set(id, player);
    return player;
  }

  /** All players who are online. */
  get online(): Player[] {
    return [...this.connections].flatMap(({ player }) => player ?? []);
  }

  /**
   * The online players whose timers a `tick` checks in this second: all of them up to a hundred,
   * otherwise a share in rotation, so that a tick stays short.
   */
  get inTurn(): Player[] {
    const { online, now } = this;
    const turns = Math.ceil(online.length / PLAYERS_PER_TICK);
    return online.filter((_, at) => at % turns === now % turns);
  }

  /**
   * Broadcasts a message. It is encoded once, which is much faster than sending it to each player.
   */
  sendTo<Code extends keyof Pushes>(
    players: readonly Player[],
    code: Code,
    body: Given<Pushes[Code]>,
  ) {
    let frame: Uint8Array | undefined;
    for (const { connection } of players) {
      if (!connection) continue;
      frame ??= connection.line.frameOf(code, body);
      connection.queued.push(frame);
    }
  }

  addPlayer(): Player {
    const player = new Player(this, this.newId(), this.store);
    this.players.set(player.id, player);
    return player;
  }

  /**
   * Runs an action as a transaction: if it throws, all changes are rolled back and no messages are
   * sent.
   */
  run<Result>(action: () => Result): Result {
    let result: Result;
    let drafts: Draft[];
    try {
      result = action();
      this.settle();
      this.serveOthers();
      drafts = [...this.touched].flatMap((records) => records.drafts());
      this.store.write(drafts);
    } catch (error) {
      for (const records of this.touched) records.rollBack();
      this.touched.clear();
      this.served.clear();
      for (const connection of this.connections) connection.queued = [];
      throw error;
    }
    for (const records of this.touched) records.endTransaction();
    this.touched.clear();
    this.served.clear();
    const changes = drafts.flatMap((draft) => draft.keep());
    // State changes are sent first, then the messages about them. They are committed even if
    // sending fails.
    const withMessages = [...this.connections].filter(({ queued }) => queued.length);
    const held = new Map(withMessages.map((one) => [one, one.queued.splice(0)]));
    for (const tell of changes) safely(tell);
    for (const connection of this.connections) {
      const messages = held.get(connection);
      if (messages) connection.queued.push(...messages);
      connection.flush();
    }
    return result;
  }

  private settle() {
    // Settle all records in each pass: with hundreds of players, restarting after each change would
    // take minutes.
    while ([...this.touched].filter((records) => records.settle()).length);
  }

  /** Updates the progress of players whom a payment or somebody else's request has changed. */
  private serveOthers() {
    const others = this.online.filter((one) => !this.served.has(one) && one.records.isChanged);
    for (const player of others.slice(0, MAX_SERVED))
      if (!player.isBehind) safely(() => this.features.served(player));
    if (others.length) this.settle();
  }

  /**
   * Reads records of many players without tracking them, which skips the comparison for changes at
   * the end. The action must not change anything.
   */
  look<Result>(action: () => Result): Result {
    return this.inMode(true, action);
  }
  /** Allows changes within an action of `look`. */
  change<Result>(action: () => Result): Result {
    return this.inMode(false, action);
  }
  private inMode<Result>(isReadOnly: boolean, action: () => Result): Result {
    const { touched } = this;
    const before = touched.isReadOnly;
    touched.isReadOnly = isReadOnly;
    try {
      return action();
    } finally {
      touched.isReadOnly = before;
    }
  }

  /** Starts a player's day in a transaction of its own, so that no refused request undoes it. */
  startDay(player: Player) {
    safely(() =>
      this.run(() => {
        player.startDay();
        // Otherwise yesterday's goals would appear as reached today until the player's next
        // request.
        this.features.served(player);
      }),
    );
  }

  /** Runs every second: starts days, advances modes, and closes silent connections. */
  tick() {
    const alone = (action: () => void) => safely(() => this.run(action));
    for (const connection of this.connections) connection.check();
    this.turns.tick();
    if (this.today !== this.lastDay) this.newRoles.clear();
    this.lastDay = this.today;
    const behind = this.online.filter((one) => one.isBehind);
    for (const player of behind.slice(0, MAX_DAY_STARTS)) this.startDay(player);
    for (const tick of this.features.ticks) alone(() => tick(this));
    alone(() => {
      const { ahead } = this.switches;
      const wentBack = this.now < this.ticked - MINUTE;
      this.ticked = this.now;
      clock(this).day = this.lastDay;
      if (clock(this).ahead === ahead && !wentBack) return;
      clock(this).ahead = ahead;
      for (const player of this.online) {
        // Let features correct times that now lie in the future, as at login.
        if (wentBack) this.features.eachSafely('login', player);
        player.tellEverything();
      }
    });
  }
}

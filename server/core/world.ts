/** All players of this server, and the rule that whatever is done is done as a whole or not at all. */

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
import type { Switches } from './switches';

/** Ids are as long as those of real servers: whoever takes them for plain numbers mixes them up at once. */
export const FIRST_ID = 1n << 60n;
const ids = ofWorld('ids', { given: 0 });
/**
 * For so many players a day begins in the same second: for hundreds at once the server would stand still. Whoever asks for
 * something begins it at once.
 */
const DAYS_AT_ONCE = 20;
const IN_TURN = 100;
/** By so much clocks aren't set back as a rule. */
const FAR = 2 * DAY;
/** When the clock last ticked: by how many seconds it was ahead, as what has begun must not end in the future, and the day. */
const clock = ofWorld('clock', { ahead: 0, day: 0 });

export class World {
  readonly records: Records<World>;
  readonly touched = new Touched();
  readonly connections = new Set<Connection>();
  private readonly players = new Map<OnlyId, Player>();
  /** The time when the clock last ticked. */
  private ticked = 0;
  /** The last day that has begun here. */
  private lastDay: number;

  constructor(
    readonly schemas: Root,
    readonly features: Features,
    readonly switches: Switches,
    private readonly store: Store,
  ) {
    this.records = new Records<World>(this, store, 'world', this.touched);
    switches.ahead ||= clock(this).ahead;
    this.lastDay = clock(this).day;
  }

  /** When all that was done so far is kept for good. */
  get saved(): Promise<void> {
    return this.store.saved;
  }

  /** The time in seconds since 1970, like in all messages. */
  get now(): number {
    return Math.floor(Date.now() / 1000) + this.switches.ahead;
  }
  /**
   * Whether something was done in the last so many seconds. What seems to come is from before the clock was put right, and
   * must not keep anybody waiting until then.
   */
  isRecent(time: number, seconds: number): boolean {
    return time <= this.now && time > this.now - seconds;
  }

  /**
   * Whether it lies days ahead of now though it has happened: the clock was ahead then, and nobody must wait for that day. For
   * less nothing begins anew, or prizes would come twice.
   */
  isFarAhead(time: number): boolean {
    return time > this.now + FAR;
  }

  /**
   * When something ends that takes so many seconds at most. If the clock was ahead when it began, it ends too late, so
   * features ask for this in `login`, which comes also when the clock is put back.
   */
  endsWithin(end: number, seconds: number): number {
    return Math.min(end, this.now + seconds);
  }

  /**
   * The number of the day in China. While the clock is behind by a day or two the last day goes on: what comes once a day, or
   * ends with one, must not come twice.
   */
  get today(): number {
    const day = dayOf(this.now);
    return this.isFarAhead(beginOf(this.lastDay)) ? day : Math.max(day, this.lastDay);
  }

  /** When the next day begins, in seconds since 1970. */
  get tomorrow(): number {
    return beginOf(this.today + 1);
  }

  /** An id that nothing else on this server has. */
  newId(): OnlyId {
    return onlyId(FIRST_ID + BigInt(++ids(this).given));
  }

  /** A player, whether he is there or not; nothing when there is none of this id. */
  player(id: OnlyId): Player | undefined {
    const player = this.players.get(id) ?? new Player(this, id, this.store);
    if (player.records.isEmpty) return undefined;
    this.players.set(id, player);
    return player;
  }

  /** Those who are there. */
  get online(): Player[] {
    return [...this.connections].flatMap(({ player }) => player ?? []);
  }

  /**
   * Those whose own clocks a `tick` looks after in this second. Up to a hundred are always all; with more each has his turn
   * every few seconds, or everybody would wait for it.
   */
  get inTurn(): Player[] {
    const { online, now } = this;
    const turns = Math.ceil(online.length / IN_TURN);
    return online.filter((_, at) => at % turns === now % turns);
  }

  /** Sends the same to many, which is much faster than to each by himself. */
  sendTo<Code extends keyof Pushes>(
    players: readonly Player[],
    code: Code,
    body: Given<Pushes[Code]>,
  ) {
    let frame: Uint8Array | undefined;
    for (const { connection } of players) {
      if (!connection) continue;
      frame ??= connection.line.frameOf(code, body);
      connection.said.push(frame);
    }
  }

  addPlayer(): Player {
    const player = new Player(this, this.newId(), this.store);
    this.players.set(player.id, player);
    return player;
  }

  /** Does something as a whole: if it fails, nothing has changed and nobody has heard of it. */
  run<Result>(action: () => Result): Result {
    let result: Result;
    let drafts: Draft[];
    try {
      result = action();
      // All of them in each turn: with hundreds of players it would take minutes to begin again after each.
      while ([...this.touched].filter((records) => records.settle()).length);
      drafts = [...this.touched].flatMap((records) => records.drafts());
      this.store.write(drafts);
    } catch (error) {
      for (const records of this.touched) records.undo();
      this.touched.clear();
      for (const connection of this.connections) connection.said = [];
      throw error;
    }
    for (const records of this.touched) records.rest();
    this.touched.clear();
    const changes = drafts.flatMap((draft) => draft.keep());
    // Players hear first what has changed, and then what came of it. It stands even if that can't be told.
    const talking = [...this.connections].filter(({ said }) => said.length);
    const said = new Map(talking.map((one) => [one, one.said.splice(0)]));
    for (const tell of changes) safely(tell);
    for (const connection of this.connections) {
      const messages = said.get(connection);
      if (messages) connection.said.push(...messages);
      connection.flush();
    }
    return result;
  }

  /**
   * Looks at records of many players and changes none of them: what isn't looked at like this is compared afterwards with
   * how it was, and that takes longer than all else.
   */
  look<Result>(action: () => Result): Result {
    return this.seeing(true, action);
  }
  /** Changes something although somebody may be only looking now. */
  change<Result>(action: () => Result): Result {
    return this.seeing(false, action);
  }
  private seeing<Result>(onlyLooks: boolean, action: () => Result): Result {
    const { touched } = this;
    const before = touched.onlyLooks;
    touched.onlyLooks = onlyLooks;
    try {
      return action();
    } finally {
      touched.onlyLooks = before;
    }
  }

  /** To be called every second: days begin, modes go on, and connections without a word from the other end are given up. */
  tick() {
    const alone = (action: () => void) => safely(() => this.run(action));
    for (const connection of this.connections) connection.check();
    this.lastDay = this.today;
    const behind = this.online.filter((one) => one.isBehind);
    for (const player of behind.slice(0, DAYS_AT_ONCE))
      alone(() => {
        player.startDay();
        // Else yesterday's goals seem to be reached today, until he does something.
        this.features.served(player);
      });
    for (const tick of this.features.ticks) alone(() => tick(this));
    alone(() => {
      const { ahead } = this.switches;
      const wentBack = this.now < this.ticked - MINUTE;
      this.ticked = this.now;
      clock(this).day = this.lastDay;
      if (clock(this).ahead === ahead && !wentBack) return;
      clock(this).ahead = ahead;
      for (const player of this.online) {
        // Features put right what lies in the future now as when he comes in.
        if (wentBack) this.features.login(player);
        player.tellEverything();
      }
    });
  }
}

/** A player's role on the server, online or offline. */

import type { OnlyId } from '#logic/net/onlyId';
import type { Given, Pushes } from '#netData';
import { beginOf } from '#utils/calendar';
import { tellAll } from '../feature';
import { role } from './accounts';
import type { Connection } from './connection';
import { Records } from './records';
import { safely } from './safely';
import type { Store } from './store';
import { UnackedAnswers } from './unackedAnswers';
import type { World } from './world';

export class Player {
  readonly records: Records<Player>;
  /** Undefined while the player is offline. */
  connection: Connection | undefined;
  readonly unackedAnswers = new UnackedAnswers();
  private isToldAll = false;
  /** Whether one of the player's own requests is being carried out. */
  isAsking = false;
  /** When an open page was last told of a new day, in seconds since 1970. */
  dayTold = 0;

  constructor(
    readonly world: World,
    readonly id: OnlyId,
    store: Store,
  ) {
    this.records = new Records(this, store, `players/${id}`, world.touched, (names) =>
      world.features.changed(this, names),
    );
  }

  /** Sends a message after the current transaction. Offline players miss it. */
  send<Code extends keyof Pushes>(code: Code, body?: Given<Pushes[Code]>) {
    this.connection?.line.send(code, body);
  }

  /** Sends a login message again, with its current content. */
  resend(code: keyof Pushes) {
    if (this.connection && !this.isToldAll) this.send(code, this.world.features.fill(code, this));
  }

  /** Carries out a request of the player. */
  ask<Result>(act: () => Result): Result {
    this.isAsking = true;
    try {
      return act();
    } finally {
      this.isAsking = false;
    }
  }

  /** Logs the player in and sends his whole state. */
  enter(connection: Connection) {
    const { features } = this.world;
    // Before the connection is set: what a new day sends is part of the whole state below.
    this.startDay();
    this.connection = connection;
    this.noteSeen();
    features.eachSafely('login', this);
    // Changes made by the login are part of the whole state as well.
    this.isToldAll = true;
    this.world.served.add(this);
    while (this.records.settle());
    this.records.skipTelling();
    this.tellEverything();
    this.send('2.47');
  }

  /** Stores the time of a login or logout, which others can see. */
  noteSeen() {
    role(this).seen = this.world.now;
  }

  /** Sends the player's whole state. */
  tellEverything() {
    // Suppress `resend` meanwhile: the login messages follow anyway.
    this.isToldAll = true;
    tellAll(this);
    this.isToldAll = false;
    for (const code of this.world.features.loginCodes) safely(() => this.resend(code));
    this.connection?.sort(firstMessages);
  }

  /**
   * Whether a new day must be started, or the last one lies far ahead because the clock was wrong.
   */
  get isBehind(): boolean {
    const { day } = role(this);
    return day < this.world.today || this.world.isFarAhead(beginOf(day));
  }

  /**
   * Ends what is over and starts the day once, even if the clock was set back, so that nothing
   * daily is given twice.
   */
  startDay() {
    const { features, today } = this.world;
    const isFarAhead = this.world.isFarAhead(beginOf(role(this).day));
    const isNew = !isFarAhead && role(this).day < today;
    // Close yesterday's pages before anything of today is sent, or pages opened since would close
    // with them.
    if (isNew) {
      if (this.connection) this.dayTold = this.world.now;
      // The client's clock may be up to a second late, and would take today for yesterday.
      this.resend('2.13');
      this.send('28.29');
      features.eachSafely('dayEnds', this);
    }
    features.eachSafely('before', this);
    if (isFarAhead) role(this).day = today;
    if (!isNew) return;
    role(this).day = today;
    features.eachSafely('newDay', this);
  }
}

/**
 * The first messages of a login. The client accepts any order, but this one spares it from deciding
 * several times which functions are unlocked.
 */
const firstMessages = [
  '1.5', // login accepted
  '2.13', // server
  '2.15', // appearance
  '3.3', // bag
  '3.25', // equipment
  '3.24', // worn equipment
  '3.45', // heroes
  '7.16', // campaign
  '2.12', // role
  '7.1', // line-ups
  '2.60',
  '2.62', // skins
  '2.27', // settings
  '2.148', // client variables
];

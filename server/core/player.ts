/** A player's role on the server, whether he is there or not. */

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
  /** Nothing while he is away. */
  connection: Connection | undefined;
  readonly unackedAnswers = new UnackedAnswers();
  private isToldAll = false;

  constructor(
    readonly world: World,
    readonly id: OnlyId,
    store: Store,
  ) {
    this.records = new Records(this, store, `players/${id}`, world.touched, (names) =>
      world.features.changed(this, names),
    );
  }

  /** Sends a message when all that is under way has been done; one who is away misses it. */
  send<Code extends keyof Pushes>(code: Code, body?: Given<Pushes[Code]>) {
    this.connection?.line.send(code, body);
  }

  /** Sends one of the messages that players get at login, as it is now. */
  resend(code: keyof Pushes) {
    if (this.connection && !this.isToldAll) this.send(code, this.world.features.fill(code, this));
  }

  /** Lets him in, and tells him all that he has. */
  enter(connection: Connection) {
    const { features } = this.world;
    // What a new day sends to those who are here comes below with all the rest.
    this.startDay();
    this.connection = connection;
    this.noteSeen();
    features.login(this);
    // What this has changed, and what follows from it, is told with all the rest.
    this.isToldAll = true;
    while (this.records.settle());
    this.records.skipTelling();
    this.tellEverything();
    this.send('2.47');
  }

  /** He has come or gone: others are told when he was last here. */
  noteSeen() {
    role(this).seen = this.world.now;
  }

  /** Tells him all that he has and how things stand. */
  tellEverything() {
    // What features resend when they are told comes anyway.
    this.isToldAll = true;
    tellAll(this);
    this.isToldAll = false;
    for (const code of this.world.features.loginCodes) safely(() => this.resend(code));
    this.connection?.sort(firstMessages);
  }

  /** Whether a day begins for him, or the clock was far ahead when his last one did. */
  get isBehind(): boolean {
    const { day } = role(this);
    return day < this.world.today || this.world.isFarAhead(beginOf(day));
  }

  /** Ends what is over, and begins the day unless he has had it: also when the clock was put back, so that nothing daily comes twice. */
  startDay() {
    const { features, today } = this.world;
    const isFarAhead = this.world.isFarAhead(beginOf(role(this).day));
    const isNew = !isFarAhead && role(this).day < today;
    // Yesterday's pages close before anything is told of today, or they would take along one that was opened since.
    if (isNew) {
      this.send('28.29');
      features.dayEnds(this);
    }
    features.before(this);
    if (isFarAhead) role(this).day = today;
    if (!isNew) return;
    role(this).day = today;
    features.newDay(this);
  }
}

/** The client relies on this order; all else follows in any. */
const firstMessages = [
  '1.5', // he is let in
  '2.13', // the server
  '2.15', // looks
  '3.3', // bag
  '3.25', // equipment
  '3.24', // who wears it
  '3.45', // heroes
  '7.16', // campaign
  '2.12', // the role: on this the client decides which functions are open
  '7.1', // line-ups
  '2.60',
  '2.62', // skins
  '2.27', // settings
  '2.148', // the client's own variables
];

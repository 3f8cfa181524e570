/** A simulated player without a user interface, who sends the same requests as a client. */

import { bodyNameOf } from '#enmu/cmn/messages';
import { decodeBody } from '#logic/net/decoder';
import { encodeBody } from '#logic/net/encoder';
import { typeOf } from '#logic/net/schemas';
import type { Given, Pushes, Requests } from '#netData';
import { addAccount, addRole, role, roleNamed } from '../../server/core/accounts';
import { type Player, Refusal, type World } from '../../server/feature';
import { Ledger } from './ledger';

const SELDOM = 20;

export class Regular {
  readonly player: Player;
  /** Purchases so far. */
  readonly bought = new Map<number, number>();
  /** Day of the last purchase. */
  readonly boughtOn = new Map<number, number>();
  readonly ledger: Ledger;
  /** Day of the last full round. */
  lastRound = 0;

  constructor(
    readonly world: World,
    /** A guided player doesn't save up, and only follows red dots and links. */
    readonly isLed = false,
  ) {
    // Recompute the power of line-ups less often, which saves a fifth of the time.
    const { features } = world;
    const changed = features.changed.bind(features);
    const waiting: string[] = [];
    let changes = 0;
    features.changed = (player, names) => {
      waiting.push(...names);
      if (changes++ % SELDOM === 0) changed(player, [...new Set(waiting.splice(0))]);
    };
    this.player = world.run(
      () =>
        roleNamed(world, 's1.regular') ??
        addRole(addAccount(world, 'regular'), world, 1, 'regular', 1),
    );
    world.run(() => this.player.startDay());
    this.ledger = new Ledger(this.player);
  }

  /** Whether this is the first round today, for things that are done once a day. */
  get isFirstRound(): boolean {
    return this.lastRound !== this.world.today;
  }

  /** Sends a request. Returns false if it is refused. */
  ask<Code extends keyof Requests>(code: Code, body: Given<Requests[Code]> = {} as never): boolean {
    const type = typeOf(this.world.schemas, bodyNameOf(code)!);
    const whole = type && decodeBody(type, encodeBody(type, body as object));
    try {
      this.world.run(() => this.world.features.answer(this.player, { code, body: whole } as never));
      this.ledger.keep();
      return true;
    } catch (error) {
      this.ledger.drop();
      if (error instanceof Refusal) return false;
      throw error;
    }
  }
  query(thequerytype: number, parameters: Omit<Given<Requests['2.7']>, 'thequerytype'> = {}) {
    return this.ask('2.7', { thequerytype, ...parameters });
  }

  /** Sends a request and returns the message with its answer. */
  hear<Code extends keyof Requests, Answer extends keyof Pushes>(
    code: Code,
    body: Given<Requests[Code]>,
    answer: Answer,
  ): Given<Pushes[Answer]> | undefined {
    let heard: Given<Pushes[Answer]> | undefined;
    this.player.send = (sent, told) => {
      if ((sent as keyof Pushes) === answer) heard = told as typeof heard;
    };
    this.ask(code, body);
    // Stop receiving messages again.
    delete (this.player as Partial<Player>).send;
    return heard;
  }

  comeIn() {
    this.world.run(() => this.world.features.eachSafely('login', this.player));
  }

  pass(seconds: number) {
    this.world.switches.ahead += Math.round(seconds);
    this.world.tick();
    this.world.run(() => {
      // Some modes ignore players who have been offline for days.
      role(this.player).seen = this.world.now;
      this.player.startDay();
    });
    this.ledger.as('by itself', () => this.ledger.keep());
  }
}

/** Repeats an action until it is refused. */
export function repeat(act: () => boolean, most = 300) {
  for (let times = 0; times < most && act(); times++);
}

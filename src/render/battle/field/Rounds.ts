/**
 * The sequence of a fight: rounds that consist of beats. A beat is an action, or the effects of a
 * fighter's statuses before or after the round.
 */

import type { pbSingleRound, pbStatusEffect } from '#netData';
import type { ActionUtils } from '../action/ActionUtils';
import { makeAction } from '../action/makeAction';
import type { FProcMgr } from '../FProcMgr';
import { actionsOf, type FightAction } from '../fightRecord';

type Beat = () => void;

/** Timeout in ms after which an action ends, so that a broken record can't block the fight. */
const ACTION_TIMEOUT_MS = 20_000;

/** Time to see the last fighter fall. */
const LAST_FALL_MS = 700;

export class Rounds {
  /** Current round, starting at 1; 0 before the first. */
  now = 0;
  record: pbSingleRound | undefined;
  /** Actions of this round, in order. */
  actions: readonly ActionUtils[] = [];

  private beats: Beat[] = [];
  private acting: ActionUtils | undefined;

  constructor(private readonly field: FProcMgr) {}

  get action(): ActionUtils | undefined {
    return this.acting;
  }

  reset() {
    this.now = 0;
    this.record = undefined;
    this.actions = [];
    this.beats = [];
    this.acting = undefined;
  }

  /** Starts a round. Does nothing if it is already running or doesn't exist. */
  start(number: number) {
    const { field } = this;
    const record = field.FInfo?.rounds[number - 1];
    if (number === this.now || !record) return;
    this.now = number;
    this.record = record;
    this.actions = actionsOf(record.allaction).map((action) => makeAction(field, action));
    field.onRoundStart();
    const story = field.storyOf(number).map((tpl) => makeAction(field, { tpl } as FightAction));
    this.beats = [
      ...record.statuseffects.flatMap((effect) => this.effectBeats(effect)),
      () => this.gather(record),
      ...story.map((action) => () => this.act(action)),
      ...this.actions.map((action) => () => this.act(action)),
      () => this.passRound(),
      ...record.endstatuseffects.flatMap((effect) => this.effectBeats(effect)),
    ];
    this.next();
  }

  /** Ends an action. The next beat follows after a pause. */
  actionEnds(action: ActionUtils) {
    if (action !== this.acting) return;
    this.acting = undefined;
    this.field.clearTimer(this, this.actionEnds);
    this.field.EndStep(action);
    this.next();
  }

  private next() {
    const beat = this.beats.shift();
    if (beat) beat();
    else if (this.now < this.field.roundCount) this.start(this.now + 1);
    else this.field.RunTimer(LAST_FALL_MS, this, this.end);
  }

  private end() {
    this.field.EndFightPlay();
  }

  private act(action: ActionUtils) {
    this.acting = action;
    this.field.RunTimer(ACTION_TIMEOUT_MS, this, this.actionEnds, [action]);
    this.field.Step1(action);
    action.Go();
  }

  private effectBeats({ tmpid, selfstatuschange, statusactions }: pbStatusEffect): Beat[] {
    const { field } = this;
    const changes = selfstatuschange?.changeInfo ?? [];
    return [
      () => {
        const place = field.GetStage(tmpid);
        const ms = place ? field.statuses.ProcBuf(place, changes, 0) : 0;
        this.pause(ms);
      },
      ...actionsOf(statusactions)
        .map((one) => makeAction(field, one))
        .map((action) => () => this.act(action)),
    ];
  }

  /** Ascended fighters gain energy after the status effects. */
  private gather({ xsenergychanges }: pbSingleRound) {
    for (const { tmpid, finalval } of xsenergychanges ?? []) {
      this.field.GetStage(tmpid)?.setEnergy(finalval);
    }
    this.next();
  }

  private passRound() {
    for (const place of this.field.getAllLiveStage) place.updateStatesAfterRound();
    this.next();
  }

  private pause(ms: number) {
    if (ms) this.field.RunTimer(ms, this, this.next);
    else this.next();
  }
}

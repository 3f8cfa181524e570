/** Where the player is: at home, or on the map of a fight. Controls and features follow it. */

import type { Node } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB, type Row } from '#logic/tables/CmnTable';

type Instance = Row<'fightfuben_cp'>;

interface Visitor {
  type: number;
  enter: () => void;
  leave: () => void;
}

export class CurrentMap {
  static readonly me = new CurrentMap();

  private instance: Instance | undefined;
  private readonly bound = new Map<Node, number>();
  private readonly visitors: Visitor[] = [];

  /** The kind of the fight's map; 0 at home. */
  get mapActID(): number {
    return this.instance?.mapActType ?? 0;
  }

  /** Enters the map of a fight, or goes home. */
  handleMapChange(instance: Instance | undefined) {
    if (instance === this.instance) return;
    const before = this.mapActID;
    this.instance = instance;
    for (const [control, rule] of this.bound) this.show(control, rule);
    for (const { type, leave } of this.visitors) if (type === before) leave();
    for (const { type, enter } of this.visitors) if (type === this.mapActID) enter();
    GlobalRef.RpcTo('UIE_MapChanged', instance);
  }

  /** Shows a control only on the maps that a row of `jiemiancontrol_cp` names, or only on all others. */
  bindHideInAct(control: Node, rule: number) {
    this.bound.set(control, rule);
    this.show(control, rule);
  }

  /** Tells a feature when the player enters its map, and when he leaves it. */
  addInOutActHandler(type: number, enter: () => void, leave: () => void) {
    this.visitors.push({ type, enter, leave });
  }

  private show(control: Node, rule: number) {
    const row = GetLB('jiemiancontrol_cp').getDetail(rule);
    if (row) control.visible = row.actList.includes(this.mapActID) === !!row.showInAct;
  }
}

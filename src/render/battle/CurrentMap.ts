/** The player's current map: home, or the map of a fight. Controls and features follow it. */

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

  /** Map type of the current fight; 0 at home. */
  get mapActID(): number {
    return this.instance?.mapActType ?? 0;
  }

  /** Enters the map of a fight, or returns home if there is none. */
  handleMapChange(instance: Instance | undefined) {
    if (instance === this.instance) return;
    const before = this.mapActID;
    this.instance = instance;
    for (const [control, rule] of this.bound) this.show(control, rule);
    for (const { type, leave } of this.visitors) if (type === before) leave();
    for (const { type, enter } of this.visitors) if (type === this.mapActID) enter();
    GlobalRef.RpcTo('UIE_MapChanged', instance);
  }

  /**
   * Binds a control's visibility to the map, by a row of `jiemiancontrol_cp`: it shows either only
   * on the maps listed there, or on all others.
   */
  bindHideInAct(control: Node, rule: number) {
    this.bound.set(control, rule);
    this.show(control, rule);
  }

  /** Registers callbacks for entering and leaving maps of a type. */
  addInOutActHandler(type: number, enter: () => void, leave: () => void) {
    this.visitors.push({ type, enter, leave });
  }

  private show(control: Node, rule: number) {
    const row = GetLB('jiemiancontrol_cp').getDetail(rule);
    if (row) control.visible = row.actList.includes(this.mapActID) === !!row.showInAct;
  }
}

/** Where ten rolls have led, and everything found there. */

import { AdventureCell } from '#logic/entity/adventure';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbFAStop, stBaseItemInfo } from '#netData';
import { type Taps, type Views, view } from '#views';
import { showInMiddle } from '../runtime/showInMiddle';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';

/** Size of the goods below the list, and room for them, in px. There are six kinds. */
const THING = 92;
const ROOM = 620;

/**
 * `MgrAdventure` opens the report with both lists from the server's answer, and only if there is
 * at least one stop.
 */
interface Report {
  stops: readonly pbFAStop[];
  items: readonly stBaseItemInfo[];
}

export class AdventureReport extends TipsCmn<Views['adventureReport'], Report> {
  constructor() {
    super(view('adventureReport'));
  }
  override InitLay() {
    BindLSTip(this.uiView!.listStop, this.uiView!.imgArrow);
  }
  override Draw() {
    const { stops, items } = this.m_Data!;
    // A stop whose event has no row is shown as the gate, with the fallback sign, title and words
    // below.
    this.uiView!.listStop.array = stops.map(({ event, outcome }) => {
      const row = GetLB('adventureevent_cp').find(event);
      // `||` also skips empty words of an outcome, so the event's description takes their place.
      const words = GetLB('adventureanswer_cp').find(outcome)?.words || row?.desc;
      return {
        sign: `ui/adventure/cell${row?.kind ?? AdventureCell.gate}.png`,
        title: row?.event ?? '大门',
        words: words ?? '灯童递来一颗蜜桃。',
      };
    });
    // Six kinds of 92 px need 552 px, which fits the room of 620.
    showInMiddle(this.uiView!.listGot, thingsOf(items), THING, ROOM);
  }
  protected override taps(): Taps<'adventureReport'> {
    return { btnDone: this.TurnOff };
  }
}

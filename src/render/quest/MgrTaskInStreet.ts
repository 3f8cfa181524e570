/**
 * The same tracker during the hunt. Tutorials and follow-ups are handled by the one in the city.
 */

import type { Results } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Row } from '#logic/tables/CmnTable';
import type { stTaskSync } from '#netData';
import { GuideFinger } from '../guide/GuideFinger';
import { MgrMainTask } from './MgrMainTask';

/** Action that opens the road. */
const ROAD = 2;

export class MgrTaskInStreet extends MgrMainTask {
  constructor() {
    super(false);
  }

  protected override results(): Results {
    return {};
  }
  protected override OnTaskSync(body: stTaskSync) {
    this.takeFirst(body);
    if (this.TaskDone) this.TurnOff();
    else this.DrawUI();
  }
  override checkAddGuide() {}
  protected override tutorialAtEnd() {}

  /** Tasks on the road are here already, so point at the button for the next fight. */
  protected override lead(task: Row<'renwu_cp'>) {
    if (task.gameactionID === ROAD) GuideFinger.getMe().hint(GlobalRef.s_Combat.view!.btnChlg);
    else super.lead(task);
  }

  protected override get place() {
    return GlobalRef.s_Combat.view?.boxTask;
  }
  override InitLay() {
    super.InitLay();
    this.uiView!.name = 'taskInStreet';
  }
}

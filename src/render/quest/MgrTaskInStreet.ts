/** The same tracker on the hunt. Tutorials, and what follows from a reward, are left to the one in the city. */

import type { Results } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Row } from '#logic/tables/CmnTable';
import type { stTaskSync } from '#netData';
import { GuideFinger } from '../guide/GuideFinger';
import { MgrMainTask } from './MgrMainTask';

/** The action that leads there. */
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

  /** Whoever is sent to the road is there: the hand shows him where the next fight begins. */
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

/** The same tracker on the hunt. Tutorials, and what follows from a reward, are left to the one in the city. */

import type { Results } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { stTaskSync } from '#netData';
import { MgrMainTask } from './MgrMainTask';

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

  protected override get place() {
    return GlobalRef.s_Combat.view?.boxTask;
  }
  override InitLay() {
    super.InitLay();
    this.uiView!.name = 'taskInStreet';
  }
}

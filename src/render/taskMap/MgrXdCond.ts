/** The achievements that unlock an insight, which can be claimed here. */

import type { Box } from '#engine';
import type { Takes } from '#frame/Notice';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { allInsights } from './book';

const CONDITIONS = 200312;

/** Grid spacing; an odd last entry is centred. */
const STEP = { x: 306, y: 194 };
/** Height of the window without the list. */
const AROUND = 122;

export class MgrXdCond extends MgrCmn<Views['shanghe5']> {
  override leavesOthers = true;

  private insight = 0;

  constructor() {
    super(view('shanghe5'));
  }

  protected override takes(): Takes {
    return { UChengJiuInfo: this.draw };
  }

  /** `insight` is a skill id. */
  OpenType(insight: number) {
    this.insight = insight;
    this.TurnOn();
  }

  override BeforeTurnOn() {
    this.draw();
  }

  private draw() {
    const insight = allInsights().find(({ tpl }) => tpl.index === this.insight);
    if (!this.uiView || !insight) return;
    const { labTitle, listSK } = this.uiView;
    labTitle.text = `${insight.skill.baseInfo!.name}·${LT(CONDITIONS)}`;
    const { length } = insight.missions;
    for (const [i, cell] of (listSK.children as Box[]).entries()) {
      const isAlone = i === length - 1 && i % 2 === 0;
      cell.dataSource = insight.missions[i];
      cell.pos((isAlone ? 0.5 : i % 2) * STEP.x, Math.floor(i / 2) * STEP.y);
    }
    this.uiView.height = Math.ceil(length / 2) * STEP.y + AROUND;
  }
}

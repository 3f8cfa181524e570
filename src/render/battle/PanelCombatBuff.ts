/**
 * Lists all fighters with their statuses while the fight continues. Tapping a fighter explains
 * them.
 */

import { combatTimer, type PointerInput } from '#engine';
import { RecordRole } from '#logic/data/RecordRole';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import type { FProcMgr } from './FProcMgr';
import { drawHeads } from './field/names';
import { RTFelowBuf } from './runtime/RTFelowBuf';

/** Update interval in fight time. */
const BEAT_MS = 1000;

export class PanelCombatBuff extends MgrCmn<Views['buff']> {
  override leavesOthers = true;

  private field: FProcMgr | undefined;

  constructor() {
    super(view('buff'));
  }

  openByFight(field: FProcMgr) {
    this.field = field;
    if (field.combating) this.TurnOn();
  }

  /** Closes when the fight ends: the empty panel would cover the result. */
  fightEnds(field: FProcMgr) {
    if (field === this.field) this.TurnOff();
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { noShield: true, noTween: true });
  }

  override Opened() {
    this.uiView!.boxDetail.visible = false;
    this.redraw();
    combatTimer.loop(BEAT_MS, this, this.redraw);
  }
  override Closed() {
    combatTimer.clear(this, this.redraw);
  }
  private redraw() {
    if (this.field) this.refresh(this.field);
  }

  /** Shows the fighters of a field. Ignores fights of another map type than the one shown. */
  refresh(field: FProcMgr) {
    const view = this.uiView;
    const [type, shown] = [field, this.field].map((one) => one?.InsLB?.mapActType);
    if (!view || (type && shown && type !== shown)) return;
    view.labSelfName.text = field.GAttName();
    view.labTargetName.text = field.GTarName();
    if (field.m_LastFight) drawHeads(view, field.m_LastFight);
    const fighters = [...field.Dic.values()].flatMap(({ cret }) => cret ?? []);
    fighters.sort((a, b) => a.index! - b.index!);
    view.listSelf.array = fighters.filter((one) => one instanceof RecordRole);
    view.listFoe.array = fighters.filter((one) => !(one instanceof RecordRole));
  }

  override MClick({ hit }: PointerInput) {
    const { boxDetail, listDetail } = this.uiView!;
    if (boxDetail.contains(hit)) return;
    let row: typeof hit.parent = hit;
    while (row && !(row instanceof RTFelowBuf)) row = row.parent;
    const statuses = row?.fighter?.getSortBuffs().filter(({ templateInfo }) => templateInfo?.show);
    if (statuses?.length) listDetail.array = [...statuses];
    else if (!row && !boxDetail.visible) this.TurnOff();
    boxDetail.visible = !!statuses?.length;
  }
}

/** A cell on a page of inscriptions: the sign that is written there, or what could be. */

import { Box, handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityInscription } from '#logic/entity/EntityInscription';
import { keysForCell, kindOfCell } from '#logic/entity/inscriptions';
import { CmnTable } from '#logic/tables/CmnTable';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { TipBox } from '../msgBox/TipBox';
import { GraphTips } from './GraphTips';

export interface PlateState {
  index: number;
  info: EntityInscription | undefined;
  isLocked: boolean;
  /** The page has too few levels for it. */
  sleeps: boolean;
  /** There is something that would fit. */
  canAdd: boolean;
  /** It is locked, and the keys are there. */
  canUnlock: boolean;
}

const UNLOCK = 230042;
const NAMES = ['', '战纹', '印记', '符印'];

export class GraphOperGrid extends Box {
  created() {
    this.on('click', this, this.tapped);
  }

  protected override showData(state: PlateState | null) {
    if (!state) return;
    const { index, info, isLocked, sleeps, canAdd, canUnlock } = state;
    const isEmpty = !info;
    this.fillChildren({
      plate: {
        skin: `ui/inscriptions/${isEmpty ? 'hollow' : 'plate'}${kindOfCell(index)}.png`,
        gray: !isEmpty && sleeps,
      },
      sign: info?.tpl.icon ?? '',
      lev: info ? `${info.tpl.lev}` : '',
      levBg: { visible: !isEmpty },
      lock: { visible: isEmpty && (isLocked || sleeps) },
      add: { visible: isEmpty && !isLocked && !sleeps && canAdd },
      tip: { visible: canUnlock },
    });
  }

  private tapped() {
    const { index, info, isLocked } = this.dataSource as PlateState;
    if (info) GraphTips.getMe().openIndex(info, index);
    else if (isLocked) this.askToUnlock(index);
    else GlobalRef.graphMan.openOper(undefined, index);
  }

  private askToUnlock(index: number) {
    const [key, count] = keysForCell();
    const text = LT(UNLOCK, [CmnTable.GetItemLB(key)!.name, count, NAMES[kindOfCell(index)]]);
    const { graphMan } = GlobalRef;
    TipBox.STip(cStr(text, '#151515', 26), handler(graphMan, graphMan.reqUnlock, [index]));
  }
}

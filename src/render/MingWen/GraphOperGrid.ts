/** A cell on a page of inscriptions. */

import { Box, handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityInscription } from '#logic/entity/EntityInscription';
import { keysForCell, kindOfCell } from '#logic/entity/inscriptions';
import { CmnTable } from '#logic/tables/CmnTable';
import { cStr } from '#utils/RichTextUtils';
import { TipBox } from '../msgBox/TipBox';
import { GraphTips } from './GraphTips';

/**
 * Built by `GraphManager.draw` for a cell, and read again in `tapped`. `index` is the position on
 * the page, which is also what the requests send.
 */
export interface PlateState {
  index: number;
  info: EntityInscription | undefined;
  isLocked: boolean;
  /** Whether the cell is inactive, because the page has too few levels. */
  sleeps: boolean;
  /** Whether the player has an inscription that fits. */
  canAdd: boolean;
  /** Whether the cell is locked and the player has the keys. */
  canUnlock: boolean;
}

/**
 * Indexed by the result of `kindOfCell`. Kinds start at 1, so the empty entry only fills place 0.
 */
const NAMES = ['', '战纹', '印记', '符印'];

export class GraphOperGrid extends Box {
  created() {
    this.on('click', this, this.tapped);
  }

  protected override showData(state: PlateState | null) {
    // Without a state the children stay as they were.
    if (!state) return;
    const { index, info, isLocked, sleeps, canAdd, canUnlock } = state;
    const isEmpty = !info;
    // A sleeping inscription stays visible but gray. An empty sleeping cell shows the lock
    // although `isLocked` is false, so a tap on it still leads to the choice of an inscription and
    // not to the unlocking.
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

  /**
   * The inscription is checked first, so an occupied cell opens its details whatever its other
   * state. Only an empty cell can lead to unlocking or choosing.
   */
  private tapped() {
    const { index, info, isLocked } = this.dataSource as PlateState;
    if (info) GraphTips.getMe().openIndex(info, index);
    else if (isLocked) this.confirmUnlock(index);
    else GlobalRef.graphMan.openOper(undefined, index);
  }

  /**
   * Names the price in keys and asks first. The request goes out from the handler given to the
   * dialog, with `index` as its position.
   */
  private confirmUnlock(index: number) {
    const [key, count] = keysForCell();
    const { name } = CmnTable.GetItemLB(key)!;
    const text = `是否消耗${name}*${count}开启${NAMES[kindOfCell(index)]}槽位？`;
    const { graphMan } = GlobalRef;
    TipBox.STip(cStr(text, '#151515', 26), handler(graphMan, graphMan.reqUnlock, [index]));
  }
}

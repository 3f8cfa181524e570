/** Before all four pieces of a hero are strengthened in turn: shows them, and which one comes first. */

import type { PointerInput } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';
import { type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';
import type { LayMakeEquip } from './LayMakeEquip';
import { hasNextLevel } from './readiness';

export class LayAutoEquipUp extends TipsCmn<Views['zidongqianghua'], LayMakeEquip> {
  constructor() {
    super(view('zidongqianghua'));
  }

  override Draw() {
    const pieces = this.m_Data!.places.flatMap(({ piece }) => piece ?? []);
    const first = lowest(pieces);
    this.uiView!.listEquip.array = pieces.map((piece) => ({
      item: piece,
      level: `+${piece.swlev}`,
      mark: { visible: piece === first },
    }));
  }

  override MClick({ target }: PointerInput) {
    const { btnSure, btnCancel } = this.uiView!;
    if (target !== btnSure && target !== btnCancel) return;
    this.TurnOff();
    if (target === btnSure) this.m_Data!.quickUp();
  }
}

function lowest(pieces: readonly EntityItem[]): EntityItem | undefined {
  return pieces.filter(hasNextLevel).sort((a, b) => a.swlev - b.swlev)[0];
}

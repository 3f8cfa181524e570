/** Confirmation before strengthening all four pieces of a hero, with the first one highlighted. */

import type { EntityItem } from '#logic/entity/EntityItem';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';
import type { LayMakeEquip } from './LayMakeEquip';
import { hasNextLevel } from './readiness';

/**
 * Lists the pieces of the places found in m_Data with their levels, and marks the one that lowest
 * returns. On confirmation the popup closes first and then hands over to quickUp of the page.
 */
export class LayAutoEquipUp extends TipsCmn<Views['zidongqianghua'], LayMakeEquip> {
  constructor() {
    super(view('zidongqianghua'));
  }

  override Draw() {
    // Empty slots contribute an empty array and so disappear from the list.
    const pieces = this.m_Data!.places.flatMap(({ piece }) => piece ?? []);
    const first = lowest(pieces);
    this.uiView!.listEquip.array = pieces.map((piece) => ({
      item: piece,
      level: `+${piece.swlev}`,
      mark: { visible: piece === first },
    }));
  }

  protected override taps(): Taps<'zidongqianghua'> {
    return {
      btnSure: () => {
        this.TurnOff();
        this.m_Data!.quickUp();
      },
      btnCancel: this.TurnOff,
    };
  }
}

function lowest(pieces: readonly EntityItem[]): EntityItem | undefined {
  // The filter makes a new array, so sorting it leaves the displayed order alone. Equal levels
  // keep their slot order: of +5, +3 and +3, the first +3 is taken. The result is undefined if no
  // piece has a next level.
  return pieces.filter(hasNextLevel).sort((a, b) => a.swlev - b.swlev)[0];
}

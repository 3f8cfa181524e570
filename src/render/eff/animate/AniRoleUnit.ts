/** One part of a figure: the body, the wings or the weapon. */

import { ColorDyeAide } from '#enmu/ColorDyeAide';
import { AniSKBase } from './AniSKBase';

declare module '#engine' {
  interface NodeEvents {
    /** A part of a figure has ended a motion that plays once. */
    MComp: [];
  }
}

export class AniRoleUnit extends AniSKBase {
  protected readonly kind = 'avatar';
  private m_ColType = 0;
  private m_ZIdxs: readonly number[] = [];

  override get resID(): string {
    return super.resID;
  }
  /** The model, and with a dash behind it the dye of its colours: "1001-2". */
  override set resID(value: string | number) {
    const [model = '', dye] = String(value ?? '').split('-');
    if (String(value) === super.resID) return;
    super.resID = model;
    this.RSType = Number(dye ?? 0);
  }

  /** The dye of its colours; 0 for its own ones. */
  get RSType(): number {
    return this.m_ColType;
  }
  set RSType(dye: number) {
    if (dye === this.m_ColType) return;
    this.m_ColType = dye;
    ColorDyeAide.dye(this, dye);
  }

  /** In which order the parts lie, for each direction in which the figure looks. */
  set zIdxArr(order: readonly number[]) {
    this.m_ZIdxs = order;
  }
  GetZIdx(direction: number): number {
    return this.m_ZIdxs[direction] ?? 0;
  }

  protected override ended() {
    super.ended();
    this.emit('MComp');
  }
}

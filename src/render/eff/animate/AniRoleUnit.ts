/** One part of a figure: body, wings or weapon. */

import { ColorDyeAide } from '#enmu/ColorDyeAide';
import { AniSKBase } from './AniSKBase';

declare module '#engine' {
  interface NodeEvents {
    /** A part has finished a motion that plays once. */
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
  /** The model's id, optionally with a dye after a dash: "1001-2". */
  override set resID(value: string | number) {
    const [model = '', dye] = String(value ?? '').split('-');
    if (String(value) === super.resID) return;
    super.resID = model;
    this.RSType = Number(dye ?? 0);
  }

  /** Id of the dye; 0 for the original colours. */
  get RSType(): number {
    return this.m_ColType;
  }
  set RSType(dye: number) {
    if (dye === this.m_ColType) return;
    this.m_ColType = dye;
    ColorDyeAide.dye(this, dye);
  }

  /** Drawing order of the parts for each direction. */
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

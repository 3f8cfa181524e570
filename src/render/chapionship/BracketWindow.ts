/** Base of the windows with the knockout bracket of a championship. */

import { handler } from '#engine';
import type { Views } from '#views';
import { TipsCmn } from '../tips/TipsCmn';
import type { ShownMatch } from './matches';

type BracketView = Views['chapionship3'] | Views['kuafuguanjunsai5'];

const PLACES = [0, 1, 2, 3, 4, 5, 6] as const;
/** Indices of a bracket of eight; a bracket of four uses only those from here on. */
const OF_FOUR = 4;

export interface Group {
  matches: readonly ShownMatch[];
  /** Whether the group has four participants instead of eight. */
  isOfFour?: boolean;
  note?: string;
}

export abstract class BracketWindow<V extends BracketView> extends TipsCmn<V> {
  /** Requests a group from the server. `isFinal` is the second stage, which has only one. */
  protected abstract load(isFinal: boolean, group: number): void;
  /** The group as far as it is loaded. */
  protected abstract shown(isFinal: boolean, group: number): Group;
  protected abstract showMatch(match: ShownMatch): void;

  override InitLay() {
    const { tabTop, tabGroup } = this.uiView!;
    tabTop.selectHandler = handler(this, this.choose);
    tabGroup.selectHandler = handler(this, this.choose);
  }
  override BeforeTurnOn() {
    super.BeforeTurnOn();
    const { tabTop, tabGroup } = this.uiView!;
    tabTop.selectedIndex = 0;
    tabGroup.selectedIndex = Math.max(0, tabGroup.selectedIndex);
  }
  override Opened() {
    this.choose();
  }

  get isTop64(): boolean {
    return this.uiView!.tabTop.selectedIndex === 0;
  }
  private choose() {
    if (!this.isOpen) return;
    this.uiView!.tabGroup.visible = this.isTop64;
    this.load(!this.isTop64, this.uiView!.tabGroup.selectedIndex);
    this.Draw();
  }

  override Draw() {
    if (!this.isOpen) return;
    const lay = this.uiView!;
    const { matches, isOfFour, note = '' } = this.shown(!this.isTop64, lay.tabGroup.selectedIndex);
    lay.boxPairs.visible = matches.length > 0;
    lay.imgNull.visible = !matches.length;
    lay.boxFirst.visible = !isOfFour;
    lay.labTip.text = note;
    for (const place of PLACES) {
      const match = matches.find((one) => one.place + (isOfFour ? OF_FOUR : 0) === place);
      const entry = match ? { ...match, show: () => this.showMatch(match) } : null;
      lay[`box${(place + 1) as 1}`].dataSource = entry;
    }
  }
}

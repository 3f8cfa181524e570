/** The bag of fates. When opened for a hero's slot, it only lists fates that fit. */

import { handler } from '#engine';
import { GlobalID } from '#enmu/GlobalID';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { FATE_ROOM, type FatePlace, fatePlaces } from '#logic/entity/fates';
import { type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';
import { fitRows } from '../windows/fitRows';
import { byWorth, cellOf, entryOf, type FateEntry, FatePos } from './entry';
import { TipMingGe } from './TipMingGe';

/**
 * For a hero's slot both parts are set; without a place the window shows the whole bag.
 */
interface Search {
  hero?: EntityCard;
  place?: FatePlace;
}

export class TipsFateEquip extends TipsCmn<Views['yunshixuanze'], Search> {
  /**
   * In the order of the list's cells, so that tapped can find an entry by its index.
   */
  private entries: FateEntry[] = [];

  constructor() {
    super(view('yunshixuanze'));
  }

  protected override takes(): Takes {
    return { UIEFateChange: () => this.isOpen && this.Draw() };
  }
  /** Closes the window once the hero wears the fate. */
  protected override results(): Results {
    // The whole bag has no place and stays open.
    return { '3.69': ({ dwRet }) => !dwRet && this.m_Data?.place && this.TurnOff() };
  }

  openFor(hero: EntityCard, place: number) {
    // A number that belongs to no place leaves place undefined, and the window then shows the
    // whole bag.
    this.open({ hero, place: fatePlaces().find((one) => one.place === place)! });
  }

  override InitLay() {
    const { listBag, imgArrow } = this.uiView!;
    listBag.selectHandler = handler(this, this.tapped);
    BindLSTip(listBag, imgArrow);
  }

  override Opened() {
    super.Opened();
    // Only now, so that nothing moves when fates come or go.
    fitRows(this.uiView!, this.uiView!.listBag, { minRows: 2 });
  }
  override Draw() {
    const { labTitle, labRoom, listBag } = this.uiView!;
    const { hero, place } = this.m_Data!;
    const { Bag } = GlobalRef.s_MingGe;
    const fates = hero && place ? GlobalRef.s_MingGe.candidates(hero, place) : [...Bag.values()];
    this.entries = fates.map(entryOf).sort(byWorth);
    labTitle.text = place ? '选择命格' : '命格背包';
    labRoom.text = place ? `${hero!.Name}可以佩戴` : `${Bag.size}/${GlobalID.getVal(FATE_ROOM)}`;
    listBag.array = this.entries.map(cellOf);
  }

  private tapped(index: number) {
    // An index of -1 means that nothing is selected. The next line sets it, so that the same fate
    // can be tapped again.
    if (index < 0) return;
    this.uiView!.listBag.selectedIndex = -1;
    const pos = this.m_Data!.place ? FatePos.CHOICE : FatePos.BAG;
    // Hands on hero and place, which the details need to put the fate on. The entry and pos are
    // added after the spread, so they take precedence.
    TipMingGe.getMe().open({ ...this.m_Data, data: this.entries[index]!, pos });
  }
}

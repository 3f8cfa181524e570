/** Base of the two windows in which the player chooses among ten results for an ornament. */

import type { Box, List } from '#engine';
import { makeItem } from '#logic/entity/ItemTool';
import { type OrnamentWork, ornamentRow } from '#logic/entity/ornaments';
import type { pbLSAttr, pbLSEquip, pbLSOp } from '#netData';
import type { Taps, Views } from '#views';
import { refreshIcon } from '../../icon/holders';
import type { IconGrid } from '../../icon/IconGrid';
import { MgrCmn } from '../../MgrCmn';
import { BindLSTip } from '../../scrollHints';
import { nameIn } from '../../tips/itemName';
import { TipMsg } from '../../tips/TipMsg';
import type { ornamentLine } from './ornamentLine';

export interface Ten {
  ornament: pbLSEquip;
  /** Id of the hero that wears the ornament, 0 for none. */
  hero: number;
  results: readonly pbLSAttr[];
}

export interface Result {
  /** Index in the server's list. */
  at: number;
  lines: readonly ReturnType<typeof ornamentLine>[];
}

const NOTHING_CHOSEN = 200929;
/** Height of a line, and of the margins above and below all lines together, in px. */
const LINE_HEIGHT = 34;
const MARGINS = 18;

export abstract class TenChoice<
  Scene extends 'LingshiXL' | 'LingshiJD' = 'LingshiXL' | 'LingshiJD',
> extends MgrCmn<Views[Scene]> {
  override leavesOthers = true;

  protected ten!: Ten;
  /** Indices of the selected results in the server's list. */
  protected chosen: readonly number[] = [];
  private icon: IconGrid | undefined;

  /** Returns the results to show, in display order. */
  protected abstract choices(): readonly Result[];
  /** Draws the ornament's present attributes, or those with the selected results. */
  protected abstract drawSum(): void;
  /** Returns the selection after a tap on a result. */
  protected abstract chosenWith(at: number): readonly number[];
  /** Asks the server to keep the selected results, or to discard all. */
  protected abstract keep(chosen: readonly number[]): void;

  OpenLay(ten: Ten) {
    this.ten = ten;
    this.chosen = [];
    if (this.isOpen) this.BeforeTurnOn();
    else this.TurnOn();
  }

  protected get stars(): number {
    return ornamentRow(this.ten.ornament.baseid)!.star;
  }
  protected get rows(): readonly Box[] {
    return this.uiView!.boxCont.children as readonly Box[];
  }

  override InitLay() {
    const { CPanel, imgArrow, ani1 } = this.uiView!;
    BindLSTip(CPanel, imgArrow);
    ani1.play();
    for (const [row, box] of this.rows.entries()) box.on('click', this, this.choose, [row]);
  }
  protected override taps(): Taps<'LingshiXL' | 'LingshiJD'> {
    return { btnSure: this.keepChosen, btnCancel: () => this.keep([]) };
  }

  override BeforeTurnOn() {
    const { imgctn, equipname, imgSilk, CPanel } = this.uiView!;
    const { baseid, intenlv } = this.ten.ornament;
    const item = makeItem(baseid);
    this.icon = refreshIcon(imgctn, this.icon, item);
    this.icon.canOperate = false;
    imgSilk.skin = `ui/baseImg/img_tipspz${item.baseInfo.quality + 1}.png`;
    nameIn(equipname, item.baseInfo, intenlv);
    this.draw();
    CPanel.scrollTo(0, 0);
  }

  private draw() {
    this.drawSum();
    const results = this.choices();
    for (const [row, box] of this.rows.entries()) {
      const result = results[row];
      box.visible = !!result;
      if (!result) continue;
      const isChosen = this.chosen.includes(result.at);
      const lines = box.getChildByName<List>('lines')!;
      lines.height = result.lines.length * LINE_HEIGHT;
      box.height = lines.height + MARGINS;
      box.dataSource = {
        light: { visible: isChosen },
        state: { selected: isChosen },
        lines: { array: result.lines },
      };
    }
  }

  private choose(row: number) {
    this.chosen = this.chosenWith(this.choices()[row]!.at);
    this.draw();
  }

  private keepChosen() {
    if (this.chosen.length) this.keep(this.chosen);
    else TipMsg.messageLocal(NOTHING_CHOSEN);
  }

  protected ask(optype: OrnamentWork, more: Partial<pbLSOp>) {
    const { ornament, hero: cardoid } = this.ten;
    this.send2svr('3.168', { optype, cardoid, lsoid: ornament.onlyid, ...more });
  }
}

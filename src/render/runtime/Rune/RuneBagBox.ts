/** An amulet in a selection list, with its attributes and the heroes who may wear it. */

import type { Handler, Label, List } from '#engine';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { PLACES } from '#logic/entity/amulets';
import type { SkyBook } from '#logic/entity/SkyBook';
import { LT } from '#utils/StrUtils';
import { attrWords } from '../../item/rune/attrWords';
import { RTIconGridWithName1 } from '../runtime/RTIconGridWithName1';

export interface ShownBook {
  book: SkyBook;
  /** Label and handler of the button. */
  act: string;
  /**
   * Runs on a click on `btnOper`, which is disabled while `isBarred` is set.
   */
  done: Handler;
  /** The hero has too few stars. */
  isBarred?: boolean;
}

const WEAR_LIMIT = 200374;
const GAP = 5;

export class RuneBagBox extends RTIconGridWithName1<ShownBook> {
  protected override showData(shown: ShownBook | null) {
    // Comes before the return, so that an empty row passes null on to the icon as well.
    this.showItem(shown?.book.data ?? null);
    if (!shown) return;
    const { book, act, done, isBarred = false } = shown;
    const { name, limit, quality } = book.tpl!;
    this.icon!.canOperate = false;
    const label = this.part<Label>('baseName')!;
    // Level 0 shows the bare name, level 3 the name followed by "+3". The text has to be set
    // before `fillChildren`, because the limit is placed by its measured width: a label at 80 with
    // 60 px of text puts the limit at 145.
    label.text = book.lev ? `${name}+${book.lev}` : name;
    label.color = QualityDefine.GetColorBigIn(quality);
    // Each skill of the amulet becomes the data of one entry in the list.
    this.part<List>('skill')!.array = book.data.skills;
    this.fillChildren({
      limit: {
        text: `(${LT(WEAR_LIMIT, [limit])})`,
        x: label.x + label.textWidth + GAP,
        color: isBarred ? '#cb192b' : '#7a5140',
      },
      attr: attrWords(book.data.gives.slice(0, PLACES)).join('  '),
      btnOper: { label: act, disabled: isBarred, clickHandler: done },
    });
  }
}

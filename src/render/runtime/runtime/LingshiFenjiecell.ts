/**
 * An ornament that can be selected for dismantling: a tap selects it, a long press opens its
 * details.
 */

import { classOf } from '#classes';
import { Box, create, handler } from '#engine';
import { isPrecious } from '#logic/entity/ornaments';
import { LT } from '#utils/StrUtils';
import { addIcon } from '../../icon/holders';
import { IconGrid } from '../../icon/IconGrid';
import { TipBox } from '../../msgBox/TipBox';
import type { IMeltGridHandler, ResolveEntry } from '../../tips/LayLingshiResolve';

/** Duration of a long press, in ms. */
const HOLD = 600;
const REALLY = 200931;

/**
 * The cell keeps no selection of its own: the entry's `handler` holds it, keyed by `onlyid`, and
 * `showChosen` reads it back after each change. Without a handler the cell only displays the
 * ornament, and taps do nothing here.
 */
export class LingshiFenjiecell extends Box {
  private icon: IconGrid | undefined;
  private entry: ResolveEntry | null = null;

  created() {
    this.holdTime = HOLD;
    this.on('hold', this, this.openTip);
    this.on('click', this, this.tapped);
  }

  protected override showData(entry: ResolveEntry | null) {
    // Stored even when null, because `choose` may run later and checks whether the cell still
    // shows something.
    this.entry = entry;
    if (!entry) return;
    const { info, infos, handler } = entry;
    // The icon is created for the first entry and then reused with new `infos`.
    if (this.icon) this.icon.info = infos;
    else {
      this.icon = create(IconGrid, infos, this.width, this.height);
      addIcon(this.getChildByName('ctn')!, this.icon);
    }
    this.icon.canOperate = !handler;
    // A level of 5 is shown as "+5", and 0 as no text.
    super.showData({ lev: info.MaxIntenLv > 0 ? `+${info.MaxIntenLv}` : '' });
    this.showChosen();
  }

  private showChosen() {
    const { handler, info } = this.entry!;
    this.getChildByName('select')!.visible = !!handler?.isSelected(info.onlyid);
  }

  private openTip() {
    classOf('TipsWrapper').getMe().OpenTip(this.entry);
  }

  private tapped() {
    // Renamed because `handler` is also the imported function that wraps the callback below.
    const { handler: chooser, info } = this.entry!;
    if (!chooser) return;
    if (chooser.isSelected(info.onlyid)) {
      chooser.delSelect(info.onlyid);
      this.showChosen();
    } else if (!chooser.canSelect(info.onlyid)) return;
    else if (!isPrecious(info)) this.choose(chooser, info.onlyid);
    // When the player answers, the cell may show another ornament or none.
    else TipBox.STip(LT(REALLY), handler(this, this.choose, [chooser, info.onlyid]));
  }

  private choose(chooser: IMeltGridHandler, id: number) {
    // Checked again, since the selection may have changed while the question was open.
    if (chooser.isSelected(id) || !chooser.canSelect(id)) return;
    chooser.addSelect(id);
    // Redraws the mark for the entry shown now, which needn't be the one just added.
    if (this.entry) this.showChosen();
  }
}

/** Details of a type of ornament, for rewards and shops. */

import { classOf } from '#classes';
import type { EntityItem } from '#logic/entity/EntityItem';
import { GetLB } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { nameIn } from './itemName';
import { PanelIntro } from './PanelIntro';
import { TipsCmn } from './TipsCmn';

const RULES = 200389;
/** Height with and without the button. */
const HEIGHT = 510;
const HEIGHT_ALONE = 430;

export class Lingshitip extends TipsCmn<Views['lingshitip'], EntityItem> {
  /**
   * The button for forging is hidden unless the caller of openlay asks for it.
   */
  private m_HideBtn = true;

  constructor() {
    super(view('lingshitip'));
  }

  /**
   * The flag must be set before open, since Draw derives the height from it.
   */
  openlay(item: EntityItem, hideButton = true) {
    this.m_HideBtn = hideButton;
    this.open(item);
  }

  override InitLay() {
    this.uiView!.htmlEff.leading = 6;
  }

  override Draw() {
    const lay = this.uiView!;
    const { boxItem, labName, labEff, labCP, htmlEff, boxForge, backGround } = lay;
    // Wrapped because the cell expects the item under infos, as in an entry for a real ornament.
    boxItem.dataSource = { infos: this.m_Data };
    nameIn(labName, this.m_Data!.baseInfo!);
    boxForge.visible = !this.m_HideBtn;
    // View and background get the same height: 430 without the button, 510 with it.
    lay.height = backGround.height = this.m_HideBtn ? HEIGHT_ALONE : HEIGHT;
    const row = GetLB('lingshi_cp').getDetail(this.m_Data!.dwBaseId);
    // Name, button and height are already set at this point, so they are right even for an item
    // without a row in the table.
    if (!row) return;
    labEff.text = `(${row.posname})`;
    labCP.text = `${row.score}`;
    htmlEff.innerHTML = StrUtils.FmtHtm(row.des, undefined, 24);
  }

  protected override taps(): Taps<'lingshitip'> {
    return {
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
      btnforge: () => {
        this.TurnOff();
        // Reads m_Data after TurnOff, so closing the popup has to leave it in place.
        classOf('LayBatchUseItm').getMe().BatchUse(this.m_Data!);
      },
    };
  }
}

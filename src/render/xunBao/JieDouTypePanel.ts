/**
 * The areas with towns. Each requires a level and a power that the player must have reached at some
 * time.
 */

import { cascade, handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { lineUps } from '#logic/entity/LineUps';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { onPick } from '../runtime/onPick';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';

const [LEVEL, POWER, NOT_YET] = [100457, 200801, 200799];
const [ENOUGH, MISSING] = ['#b7f718', '#ff9a7c'];

type Area = Row<'Territory_cp'>;

/**
 * Opening scrolls to the top and fades the rows in. A choice closes the window and hands the
 * area's id to the manager, which requests its towns.
 */
export class JieDouTypePanel extends TipsCmn<Views['xunBao/xunbao2']> {
  constructor() {
    super(view('xunBao/xunbao2'));
  }

  override InitLay() {
    const { listType, imgTipNext } = this.uiView!;
    BindLSTip(listType, imgTipNext);
    onPick(listType, handler(this, this.choose));
  }
  override Opened() {
    super.Opened();
    this.uiView!.listType.scrollTo(0);
    cascade(this.uiView!.listType, { time: 300, gap: 100 });
  }
  /**
   * Called by the manager when the level or the known functions change. A closed window is
   * skipped, as there is nothing to refresh.
   */
  redraw() {
    if (this.isOpen) this.Draw();
  }

  override Draw() {
    // The rows keep the order and number of the table's rows, because choose() turns the tapped
    // index back into an area.
    this.uiView!.listType.array = CmnTable.GetLBList('Territory_cp').map((area) => {
      const { name, desc, res, reqLev, reqCP } = area;
      // Each requirement is coloured on its own, but the area opens only if both are met. With
      // enough level and too little power, the level is green, the power is orange and the row
      // stays grey and locked.
      const isOpen = isOpenFor(area);
      const level = cStr(LT(LEVEL) + reqLev, hasLevel(area) ? ENOUGH : MISSING);
      const power = cStr(LT(POWER) + StrUtils.ToPower(reqCP), hasPower(area) ? ENOUGH : MISSING);
      return {
        bg: { skin: resPath('uiAtlasClip', 'luedixunbao', res), gray: !isOpen },
        name,
        title: desc,
        lev: { innerHTML: `${level}　${power}` },
        choose: { visible: isOpen },
        lock: { visible: !isOpen },
      };
    });
  }

  private choose(index: number) {
    const area = CmnTable.GetLBList('Territory_cp')[index]!;
    // A locked row can still be tapped; it gives a hint and leaves the window open.
    if (!isOpenFor(area)) return TipMsg.messageLocal(NOT_YET);
    this.TurnOff();
    GlobalRef.jieDouManager.showArea(area.id);
  }
}

const hasLevel = ({ reqLev }: Area) => GlobalData.MyLev() >= reqLev;
/**
 * Both limits are inclusive: a power equal to reqCP is enough.
 */
const hasPower = ({ reqCP }: Area) => lineUps.topScore >= reqCP;
const isOpenFor = (area: Area) => hasLevel(area) && hasPower(area);
/** Whether any area is open to the player. */
export const canEnterOne = () => CmnTable.GetLBList('Territory_cp').some(isOpenFor);

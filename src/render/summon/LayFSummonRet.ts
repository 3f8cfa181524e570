/** The ten heroes of a lantern, which the player can take once he meets the requirements. */

import { setButtonCD } from '#customUI/setButtonCD';
import { CretKind } from '#enmu/role/CretKind';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import { isRoundOpen } from '#logic/entity/freeTens';
import { GetLB } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { EffUtils } from '../eff/EffUtils';
import { StageMgr } from '../StageMgr';
import { TipsCmn } from '../tips/TipsCmn';

const CHOOSE = 101676;
const LIGHT = 11008;
const LOCK_MS = 1000;

/**
 * What one opening needs; `Draw` and the button read it back from `m_Data`.
 */
interface Ten {
  heroes: readonly number[];
  /** The lantern's row. */
  index: number;
}

/**
 * Shows the same ten heroes in two states: as a preview titled with the lantern's name, or with
 * the button to take them once the round is open.
 */
export class LayFSummonRet extends TipsCmn<Views['zixuanzhaohuan1'], Ten> {
  constructor() {
    super(view('zixuanzhaohuan1'));
  }

  openTen(heroes: readonly number[], index: number) {
    this.open({ heroes, index });
  }

  /** Whether the requirements of a round are met. */
  result(round: number): boolean {
    // Depends on the player's current stage and level, so the answer is worked out anew at each
    // drawing.
    return isRoundOpen(round, GlobalRef.s_Guaji.stageID, GlobalData.MyLev());
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { strict4Close: true, isMoment: true });
  }

  override Draw() {
    const { listCard, htmlDesc, btnGet, btnClose, boxEff } = this.uiView!;
    const { heroes, index } = this.m_Data!;
    const { showType, name } = GetLB('crazyten_cp').getDetail(index)!;
    const isOpen = this.result(showType);
    // Ids without a row in the hero table yield an empty array and vanish from the list, so fewer
    // than ten may be shown.
    const rows = heroes.flatMap((id) => CretKind.GetCardLoaderBase(id) ?? []);
    const shown = rows.map(({ id }) => CardUtils.getNewCard(id));
    // Highest stars first. Sorting changes `shown`, a new array, and leaves the caller's `heroes`
    // in order.
    listCard.array = shown.sort((one, other) => other.XingLev - one.XingLev);
    htmlDesc.text = isOpen ? LT(CHOOSE) : name;
    btnGet.visible = isOpen;
    // With the take button visible, the close button moves left to 75 to make room; alone it sits
    // at 250.
    btnClose.x = isOpen ? 75 : 250;
    EffUtils.playSkEffect(boxEff, LIGHT, 'loop', true);
  }

  override Closed() {
    this.uiView!.boxEff.destroyChildren();
  }

  protected override taps(): Taps<'zixuanzhaohuan1'> {
    return {
      btnGet: () => {
        // Locks the button for a second, so that a double tap doesn't send the request twice.
        setButtonCD(this.uiView!.btnGet, LOCK_MS);
        // The server is told the lantern's row, not the heroes.
        this.send2svr('3.135', { nindex: this.m_Data!.index });
      },
    };
  }
}

/**
 * Exchanges an event's own currency for goods. Other events use the same page:
 *
 *   export class MgrYuanDanKuaiZhan extends MgrZhenHuoActRwd {
 *     static override readonly page = { group: Group.AD_FEST, kind: Kind.YuanDan_KuanZhan };
 *   }
 */

import { handler } from '#engine';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Takes } from '#frame/Notice';
import { owned } from '#logic/data/owned';
import type { RewardState } from '#logic/entity/activities';
import { GetLB } from '#logic/tables/CmnTable';
import { CommonColor } from '#utils/CommonColor';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { onPick } from '../runtime/onPick';
import { takenLast } from '../runtime/runtime/giftOrder';
import { BindLSTip } from '../scrollHints';
import { PanelIntro } from '../tips/PanelIntro';
import { currencyOf, exchange, wareOf } from './exchange';
import { type ActivityKey, MgrActBase } from './MgrActBase';

/** Minimum amount of the currency that sets the dot. */
const MIN_FOR_DOT = 100;
/** Activity of a new city's exchange, and its rules. */
const NEW_CITY = 622;
const RULES = 200709;

export class MgrZhenHuoActRwd extends MgrActBase<Views['duihuan']> {
  static override readonly page: ActivityKey = { group: Group.AD_KAIFU, kind: Kind.AC_Guajishop };

  /** The page has a dot until the player has looked once. */
  private isNew = true;
  private wares: readonly RewardState[] = [];

  constructor() {
    super(view('duihuan'), false);
  }

  protected override takes(): Takes {
    return { ...super.takes(), UIE_URes: this.refresh, itemCmdUpdateBagItem: this.refresh };
  }

  override InitLay() {
    const { listItem, imgArr } = this.uiView!;
    BindLSTip(listItem, imgArr);
    onPick(listItem, handler(this, this.pick));
  }
  override Opened() {
    this.isNew = false;
    super.Opened();
  }

  override DrawUI() {
    const { listItem, imgIcon, labNum, btnTip } = this.uiView!;
    this.wares = takenLast(listItem, this.rewards);
    listItem.array = this.wares.map(wareOf);
    imgIcon.coinType = this.currency;
    labNum.text = StrUtils.ShowCoinStr(owned(this.currency));
    btnTip.visible = !!this.rules;
  }
  private get currency(): number {
    return currencyOf(this.m_AcSubID);
  }
  private pick(at: number) {
    exchange(this.wares[at]!);
  }

  protected override RedDot() {
    const canExchange =
      this.rewards.some(({ canGet }) => canGet) && owned(this.currency) >= MIN_FOR_DOT;
    this.showDot(this.isNew || canExchange);
  }

  /** The rules are the description of an activity that hooks onto this one. */
  private get rules(): string {
    const [row] = GetLB('hdmain_cp_utf8').where({ hook: this.m_AcSubID });
    return row?.desc ?? (this.m_AcSubID === NEW_CITY ? LT(RULES) : '');
  }
  protected override taps(): Taps<'duihuan'> {
    return {
      btnTip: () =>
        PanelIntro.getMe().showDescStr(StrUtils.FmtHtm(this.rules, CommonColor.CC_Liangbai, 24)),
    };
  }
}

/** Something to buy for money, or what comes free beside it. It shows a `ShownPack` and sells it: a list needs no more. */

import { Box, handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { thingsOf } from '#logic/entity/ItemTool';
import {
  choiceCode,
  chosenGoods,
  isFree,
  type Pack,
  packs,
  poolsOf,
  type ShownPack,
} from '#logic/entity/packs';
import { GetLB } from '#logic/tables/CmnTable';
import { EconomySrv } from '#utils/EconomySrv';
import { pairsOf } from '#utils/pairs';
import { LT } from '#utils/StrUtils';
import { claim, priceOf } from '../../activity/packGifts';
import { TipsOptbox } from '../../activity/TipsOptbox';
import { TipMsg } from '../../tips/TipMsg';

const LIMIT = 100245;
const FREE = 100248;
const VIP_TOO_LOW = 101052;
const CHOOSE = '选择';
/** Where the things begin, from one to the next, and the room of the button. */
const FIRST = 24;
const STEP = 116;
const GAP = 8;
const BUTTON = 200;

export class HolidayGiftCell extends Box {
  created() {
    for (const name of ['btnFree', 'btnCharge']) {
      this.getChildByName(name)?.on('click', this, this.take);
    }
    this.getChildByName('btnChoose')?.on('click', this, this.choose);
  }

  protected override showData(pack: ShownPack | null) {
    if (!pack) return;
    const { data } = pack;
    const isGift = 'free' in pack;
    const limit = isGift ? pack.count : pack.tpl.limitCnt;
    const isLeft = data.time < limit;
    const price = isGift ? priceOf(pack.tpl) : isFree(pack.tpl) ? '' : pack.price;
    const tag = isGift || pack.tpl.tagname === '0' ? '' : pack.tpl.tagname;
    const things = thingsOf(isGift ? pack.rwd : goodsOf(pack.tpl));
    const hasChoice = !isGift && isLeft && poolsOf(pack.tpl).length > 0;
    const isOpen = hasChoice && !isChosen(pack.tpl);
    this.fillChildren({
      light: { visible: isLeft && !price },
      ground: { visible: !isLeft || !!price, skin: `ui/baseImg/row${isLeft ? '' : '_pale'}.png` },
      listItem: {
        array: things,
        alpha: isLeft ? 1 : 0.6,
        // The last place is then the choice's.
        width: this.places * STEP - GAP - (hasChoice ? STEP : 0),
      },
      btnChoose: { visible: hasChoice, x: FIRST + (this.places - 1) * STEP },
      desc: `${LT(LIMIT)} ${data.time}/${limit}`,
      btnFree: { visible: isLeft && !price, label: isOpen ? CHOOSE : LT(FREE) },
      btnCharge: { visible: isLeft && !!price, label: isOpen ? CHOOSE : price },
      seal: { visible: !isLeft },
      imggood: { visible: !!tag },
      tipname: tag,
      dot: { visible: isLeft && !price },
    });
  }

  /** How many things stand in the row. */
  private get places(): number {
    return Math.floor((this.width - BUTTON) / STEP);
  }

  private take() {
    const pack: ShownPack = this.dataSource;
    if ('free' in pack) claim(pack.tpl);
    else if (isChosen(pack.tpl)) buy(pack.tpl);
    else this.choose();
  }

  private choose() {
    const { tpl }: { tpl: Pack } = this.dataSource;
    TipsOptbox.getMe().open({ pack: tpl, done: handler(this, this.redraw) });
  }
  private redraw() {
    this.showData(this.dataSource);
  }
}

const isChosen = (pack: Pack) =>
  packs.choiceOf(pack.id).slice(0, poolsOf(pack).length).every(Boolean);

/** What the player has chosen, and what lies in it for certain. */
function goodsOf(pack: Pack) {
  const sure = pairsOf(pack.rwd);
  return isChosen(pack) ? [...chosenGoods(pack, codeOf(pack)), ...sure] : sure;
}

const codeOf = (pack: Pack) => choiceCode(packs.choiceOf(pack.id));

function buy(pack: Pack) {
  const { id, vip } = pack;
  if (vip > (GlobalData.data.GetVipLB?.level ?? 0)) TipMsg.messageLocal(VIP_TOO_LOW);
  else if (isFree(pack)) {
    GlobalRef.send2svr('28.16', { recharindex: id, chooseval: codeOf(pack) });
  } else EconomySrv.gotoPrepay(GetLB('recharge_cp').getDetail(id)!, String(codeOf(pack) || ''));
}

/**
 * A pack for sale, or a free gift. Shows a `ShownPack` and handles the purchase, so a list needs no
 * further code.
 */

import { Box, handler } from '#engine';
import { thingsOf } from '#logic/entity/ItemTool';
import { isFree, type Pack, poolsOf, type ShownPack } from '#logic/entity/packs';
import { LT } from '#utils/StrUtils';
import { buy, claim, goodsOf, isChosen, priceOf } from '../../activity/packGifts';
import { TipsOptbox } from '../../activity/TipsOptbox';
import { limitText } from '../../windows/limitText';
import { fitting } from '../fitting';

const FREE = 100248;
const THINGS = { size: 108, gap: 8, top: 18 };
/** Position of the first item, distance between items, and width of the button's area, in px. */
const FIRST = 24;
const STEP = THINGS.size + THINGS.gap;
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
    const price = isGift ? priceOf(pack) : isFree(pack.tpl) ? '' : pack.price;
    const tag = isGift || pack.tpl.tagname === '0' ? '' : pack.tpl.tagname;
    const things = thingsOf(isGift ? pack.rwd : goodsOf(pack.tpl));
    const hasChoice = !isGift && isLeft && poolsOf(pack.tpl).length > 0;
    const places = this.places - Number(hasChoice);
    this.fillChildren({
      light: { visible: isLeft && !price },
      ground: { visible: !isLeft || !!price, skin: `ui/baseImg/row${isLeft ? '' : '_pale'}.png` },
      listItem: {
        // The last place may be used by the button for optional items.
        ...fitting(things.length, { ...THINGS, room: places * STEP - THINGS.gap }),
        array: things,
        alpha: isLeft ? 1 : 0.6,
      },
      btnChoose: { visible: hasChoice, x: FIRST + (this.places - 1) * STEP },
      desc: limitText(data.time, limit),
      btnFree: { visible: isLeft && !price, label: LT(FREE) },
      btnCharge: { visible: isLeft && !!price, label: price },
      seal: { visible: !isLeft },
      imggood: { visible: !!tag },
      tipname: tag,
      dot: { visible: isLeft && !price },
    });
  }

  /** Number of items that fit into the row. */
  private get places(): number {
    return Math.floor((this.width - BUTTON) / STEP);
  }

  /** Optional items must be chosen before the purchase. */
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

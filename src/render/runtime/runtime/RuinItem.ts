/** An amulet slot of a hero, with the worn amulet or the requirement to unlock the slot. */

import { classOf } from '#classes';
import { Box, type Node } from '#engine';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { canWear, PLACES, placeRow } from '#logic/entity/amulets';
import type { AmuletItem, SkyBook } from '#logic/entity/SkyBook';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { refreshIcon } from '../../icon/holders';
import type { IconGrid } from '../../icon/IconGrid';
import { heroAtHand } from '../../item/heroAtHand';
import { attrWords } from '../../item/rune/attrWords';
import { LayBookBag } from '../../item/rune/LayBookBag';
import { TipMsg } from '../../tips/TipMsg';

export interface AmuletPlace {
  index: number;
  info?: SkyBook | undefined;
}

const AMULET = 100826;
const LEVEL = 100446;
const STARS = 100761;
const SHUT = 101625;
const WORDS = 23;

export class RuinItem extends Box {
  private icon: IconGrid | undefined;

  created() {
    this.on('click', this, this.tapped);
  }

  protected override showData(place: AmuletPlace | null) {
    const hero = heroAtHand();
    if (!place || !hero) return;
    const { index, info } = place;
    const isShut = !info && !canWear(hero, index);
    if (info) {
      this.icon = refreshIcon(this.getChildByName<Node>('ctn')!, this.icon, info.data);
      this.icon.canOperate = false;
    }
    if (this.icon) this.icon.visible = !!info;
    this.fillChildren({
      name: {
        text: info?.data.baseInfo?.name ?? LT(AMULET),
        color: info ? QualityDefine.GetColorBigIn(info.tpl!.quality) : '#5c3b38',
      },
      imglock: { visible: isShut },
      imgadd: { visible: !info && !isShut },
      desc: info ? wordsOf(info.data) : cStr(isShut ? whyShut(index) : '', '#7a5140', WORDS),
    });
  }

  private tapped() {
    const { index, info } = this.dataSource as AmuletPlace;
    const hero = heroAtHand();
    if (!hero) return;
    const bag = LayBookBag.getMe();
    bag.pos = index;
    if (info) classOf('RuneTips').getMe().open(this.dataSource);
    else if (!canWear(hero, index)) TipMsg.message(whyShut(index));
    else if (hero.OId && !hero.isTryUse) bag.TurnOn();
  }
}

function whyShut(place: number): string {
  const { lev = 0, star = 0 } = placeRow(place) ?? {};
  if (lev) return lev + LT(LEVEL);
  return star ? star + LT(STARS) : LT(SHUT);
}

/** The amulet's basic attributes, without those from refining, and its skills. */
function wordsOf({ gives, skills }: AmuletItem): string {
  const names = skills.flatMap(({ baseInfo }) =>
    baseInfo
      ? cStr(`[${baseInfo.name}]`, QualityDefine.GetColorBigIn(baseInfo.quality), WORDS)
      : [],
  );
  return [
    ...attrWords(gives.slice(0, PLACES)).map((text) => cStr(text, '#5c3b38', WORDS)),
    names.join(' '),
  ].join('<br/>');
}

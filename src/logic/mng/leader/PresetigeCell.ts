/** A prestige level in the list: its rewards, and the progress bar beside it. */

import { classOf } from '#classes';
import { Box } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { LT } from '#utils/StrUtils';
import { GlobalRef } from '../../cmn/GlobalRef';
import { EntityCard } from '../../entity/EntityCard';
import { thingsOf } from '../../entity/ItemTool';
import type { ShownLevel } from './MgrPrestige';

const GOODS = 201104;
const ATTRIBUTES = 201105;
const LOOK = 201106;

/** Colours of the current attributes and of all others. */
const HOLDS = '#d0620b';
const PLAIN = '#494949';

/** Half the height of a cell. */
const TUBE = 64;

export class PresetigeCell extends Box {
  /** The appearance unlocked by this level. */
  private unlocked: EntityCard | null = null;

  created() {
    this.getChildByName('card')!.on('click', this, this.explain);
  }
  private explain() {
    if (this.unlocked) classOf('TipBasicHeroInfo').getMe().open(this.unlocked);
  }

  protected override showData(level: ShownLevel | null) {
    if (!level) return;
    const { tpl } = level;
    const { Lev, GotLev, MaxObj } = GlobalRef.s_shengwang;
    const isReached = tpl.lev <= Lev;
    const isTaken = tpl.lev <= GotLev;
    const hero = tpl.unlockcard ? new EntityCard({ cardid: tpl.unlockcard }) : null;
    this.unlocked = hero;
    const color = tpl === MaxObj ? HOLDS : PLAIN;
    this.fillChildren({
      ground: `ui/baseImg/row${isReached ? '' : '_pale'}.png`,
      light: { visible: isReached && !isTaken },
      lablev: `Lv.${tpl.lev}`,
      labtype: LT(hero ? LOOK : tpl.showattr ? ATTRIBUTES : GOODS),
      card: hero,
      labName: hero?.Name ?? '',
      listAttrs: AttrKind.GetStrToPair(tpl.showattr ? tpl.attr : '').map(({ type, value }) => ({
        text: `${AttrKind.GetAttrName(type)}:${AttrKind.GetAttrShowStr(type, value)}`,
        color,
      })),
      rwd: thingsOf(tpl.rwd),
      imgact: { visible: isTaken },
      imglock: { visible: !isReached },
      wait: { visible: isReached && !isTaken },
      imgAv: { visible: isReached },
    });
    this.getChildByName('card')!.visible = !!hero;
    // Empty lists would cover the hero.
    for (const list of ['listAttrs', 'rwd']) this.getChildByName(list)!.visible = !hero;
    this.fillTube(level);
  }

  /** The bar is filled from level to level; half of each section belongs to each of two cells. */
  private fillTube({ tpl, preTpl, nextTpl }: ShownLevel) {
    const past = GlobalRef.s_shengwang.Val - tpl.cost;
    const before = (tpl.cost - (preTpl?.cost ?? 0)) / 2;
    const after = ((nextTpl?.cost ?? 0) - tpl.cost) / 2;
    this.fillChildren({
      imgUpProg: full(before ? (past + before) / before : 1),
      imgDownProg: full(after > 0 ? past / after : 0),
    });
  }
}

function full(share: number) {
  const height = TUBE * Math.min(1, Math.max(0, share));
  return { height, visible: height > 0 };
}

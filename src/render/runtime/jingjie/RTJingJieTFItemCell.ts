/** A talent of the realm as a lantern: lit if learned, dark until enough points have been spent. */

import { Box } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Talent } from '#logic/entity/realm';
import { MgrJJTfUp } from '../../card/jingjie/MgrJJTfUp';

/** The tip opens above lanterns that are further down in the list than this, in px. */
const LOW = 340;

const lamps = {
  lit: { skin: 'ui/jingjie/lamp_lit.png', tint: '#8a1f2c' },
  ready: { skin: 'ui/jingjie/lamp_ready.png', tint: '#f0e6ff' },
  shut: { skin: 'ui/jingjie/lamp_shut.png', tint: '#8490d0' },
};

export class RTJingJieTFItemCell extends Box {
  private talent: Talent | null = null;

  created() {
    this.on('click', this, this.tapped);
  }

  private get isShut(): boolean {
    const { lvs, level } = this.talent!;
    // Compares the points spent so far with nxh of the current level's entry. Levels 0 and 1 both
    // use the first entry, level 3 uses lvs[2]. With nxh 10 and 8 points spent, the talent is
    // shut.
    return lvs[Math.max(0, level - 1)]!.nxh > GlobalRef.m_jingJie.getCostPoint();
  }

  private get canGrow(): boolean {
    // Levels count from 1 but the array from 0, so lvs[level] is the entry of the next level. At
    // level 5 of 5 it is undefined, and the talent can't grow.
    const next = this.talent!.lvs[this.talent!.level];
    return !!next && !this.isShut && next.xh <= GlobalRef.m_jingJie.getLeftPoint();
  }

  protected override showData(talent: Talent | null) {
    this.talent = talent;
    if (!talent) return;
    const { level, lvs } = talent;
    // A learned talent is lit whatever isShut says. The getters read this.talent, so it has to be
    // set before this line.
    const { skin, tint } = lamps[level ? 'lit' : this.isShut ? 'shut' : 'ready'];
    this.fillChildren({
      lamp: skin,
      icon: { skin: `ui/jingjie/${lvs[0]!.icon}.png`, tint },
      tip: { visible: this.canGrow },
      tianFuText: { text: `${level}/${lvs.length}`, color: level ? '#ffe59e' : '#c5c5c5' },
    });
  }

  private tapped() {
    if (!this.isShut) {
      MgrJJTfUp.getMe().openLay(this.talent!);
      return;
    }
    const realm = GlobalRef.m_jingJie;
    const list = realm.view!.listTianFuAll;
    // The position of the lantern's top left corner within the visible list, whatever the scroll
    // offset is.
    const { y } = list.globalToLocal(this.localToGlobal({ x: 0, y: 0 }));
    // No tip appears for a lantern whose top edge is scrolled out of the list. At y 400 the tip is
    // told to open above, at 340 it isn't.
    if (y >= 0 && y <= list.height) realm.showTfTip(this, y > LOW, this.talent!);
  }
}

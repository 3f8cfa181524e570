/** An insight in the book, with the possible actions. */

import { Box, type HTMLDivElement, mainTimer, type Node, Tween } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { resPath } from '#logic/loader/resTypes';
import { writeBriefly } from '../../runtime/brief';
import { SkillTips } from '../../tips/SkillTips';
import type { Insight } from '../book';

/**
 * Draws one insight and offers the step that fits its state: learn it, see its conditions, or go
 * to a hero. The actions read the insight from the box's data source when tapped, so the handlers
 * are bound once and serve whatever data the box holds later. A gleam runs over learnable insights
 * while the box is displayed, and is stopped and judged anew whenever data or display changes.
 */
const ENOUGH = '#1c6b40';
const TOO_FEW = '#cb192b';
const SIZE = 24;

/** Animated highlight of insights that can be learned, with its interval in ms. */
const GLEAM = { from: -120, to: 720, ms: 1300, every: 3500 };

export class AchSkillBox extends Box {
  created() {
    const tap = (name: string, act: () => void) =>
      this.getChildByName(name)!.on('click', this, act);
    tap('btnIcon', this.tell);
    tap('btnLearn', this.learn);
    tap('btnCond', this.showConditions);
    tap('btnSet', this.toHero);
    // Cuts the gleam off 4 pixels inside each edge, so it stays hidden while it waits outside the
    // box.
    this.getChildByName('gleam')!.clip = {
      x: 4,
      y: 4,
      width: this.width - 8,
      height: this.height - 8,
    };
    // Without this the loop and tween would go on for a box that has left the stage.
    this.on('undisplay', this, this.stop);
    this.on('display', this, this.shineOn);
  }

  protected override showData(insight: Insight | null) {
    if (!insight) return;
    // One of three buttons shows: at 2/3 the conditions, at 3/3 learning, and once learned the way
    // to the hero.
    const { skill, done, missions, isLearned, canLearn, canClaim, holder } = insight;
    const row = skill.baseInfo!;
    this.fillChildren({
      light: { visible: canLearn },
      ground: { visible: !canLearn },
      btnIcon: { gray: !isLearned },
      imgEquip: { visible: !!holder },
      title: row.name,
      count: {
        visible: !isLearned,
        text: `${done}/${missions.length}`,
        color: canLearn ? ENOUGH : TOO_FEW,
      },
      btnLearn: { visible: canLearn },
      btnCond: { visible: !isLearned && !canLearn, dataSource: { dot: { visible: canClaim } } },
      btnSet: { visible: isLearned },
    });
    this.getChildByName<Box>('btnIcon')!.dataSource = { icon: resPath('icon', row.resID) };
    writeBriefly(this.getChildByName<HTMLDivElement>('htmlDesc')!, row.effDesc, '#7a5140', SIZE);
    this.shineOn();
  }

  private get insight(): Insight {
    return this.dataSource;
  }
  private tell() {
    // The skill is copied, so the added act flag does not end up on the insight's own skill.
    SkillTips.getMe().open({ ...this.insight.skill, act: this.insight.isLearned });
  }
  private learn() {
    GlobalRef.send2svr('9.40', { skillid: this.insight.tpl.index });
  }
  private showConditions() {
    GlobalRef.s_xdCD.OpenType(this.insight.tpl.index);
  }
  private toHero() {
    GlobalRef.s_tmXD.place(this.insight);
  }

  // ---- the gleam --------------------------------------------------------------------------------

  private shineOn() {
    // Stopping first means repeated calls cannot leave several sweeps running.
    this.stop();
    // A box filled before it is displayed stops here; its display event calls this again. The box
    // may also have no data yet.
    if (!this.displayed || !this.insight?.canLearn) return;
    mainTimer.loop(GLEAM.every, this, this.sweep);
    // The loop first fires after 3500 ms, so the first sweep is started by hand. Each takes 1300
    // ms, which leaves a pause of 2200 ms.
    this.sweep();
  }
  private stop() {
    mainTimer.clear(this, this.sweep);
    Tween.clearAll(this.shine);
    this.shine.x = GLEAM.from;
  }
  private sweep() {
    this.shine.x = GLEAM.from;
    Tween.to(this.shine, { x: GLEAM.to }, GLEAM.ms);
  }
  private get shine(): Node {
    return this.getChildByName('gleam')!.getChildByName('shine')!;
  }
}

/**
 * Decorative fight on the meadow while the hunt is visible: monsters walk in, the heroes strike
 * them in turn until they fall, and the next ones appear. The server isn't involved.
 */

import { BmpFontLabel, combatTimer, Ease, handler, type Node, Tween } from '#engine';
import { ModelDefine } from '#enmu/role/ModelDefine';
import { monstersIn } from '#logic/entity/monsters';
import type { Row } from '#logic/tables/CmnTable';
import { EffUtils } from '../../eff/EffUtils';
import { MotionConfig } from '../../role/MotionConfig';
import type { RoleBase } from '../../role/RoleBase';

interface Foe {
  /** Index of the monster's place. */
  at: number;
  model: RoleBase;
  /** Number of blows left; 0 while falling. */
  blows: number;
}

const ENTRANCE = { way: 300, ms: 1000 };
const RUN_MS = 300;
const BEAT_MS = 1500;
/** Time from the start of the motion to the contact, and the distance from the monster. */
const HIT_MS = 260;
const REACH = 120;
const BLOWS = 2;
const FALL_MS = 700;
/** Position of a hero in its box. */
const HOME = { x: 55, y: 170 };
const HIT = '11002';
const CHEST = -80;
const NUMBER = { size: 38, y: -190, way: 50, ms: 800 };

/**
 * The figure is the box's last child, above its shadow. A hero removed from the line-up in mid-blow
 * leaves only the shadow.
 */
const figureOf = (hero: Node) =>
  hero.parent!.visible ? (hero.children.at(-1) as RoleBase) : undefined;

export class Skirmish {
  private stage: Row<'maoxian_cp'> | undefined;
  private foes: Foe[] = [];
  private turn = 0;
  private isResting = false;
  private readonly number = new BmpFontLabel();
  private readonly homes: readonly number[];

  constructor(
    /** Boxes of the heroes' figures. */
    private readonly heroes: readonly Node[],
    private readonly places: readonly Node[],
    private readonly layer: Node,
  ) {
    this.homes = places.map(({ x }) => x);
    Object.assign(this.number, { font: 'damage', fontSize: NUMBER.size, anchorX: 0.5, alpha: 0 });
  }

  begin(stage: Row<'maoxian_cp'> | undefined) {
    this.end();
    this.stage = stage;
    this.layer.addChild(this.number);
    if (stage) this.come();
  }

  end() {
    combatTimer.clearAll(this);
    for (const node of [this.number, ...this.places, ...this.heroes]) Tween.clearAll(node);
    for (const hero of this.heroes) hero.pos(HOME.x, HOME.y);
    for (const { model } of this.foes) model.dispose();
    this.foes = [];
    this.number.alpha = 0;
  }

  /** Stops all heroes in their places, so that the tutorial can point at one. */
  rest(isResting: boolean) {
    this.isResting = isResting;
    if (!isResting) return;
    for (const hero of this.fighters) {
      Tween.clearAll(hero);
      hero.pos(HOME.x, HOME.y);
      figureOf(hero)?.toStand();
    }
  }
  private get fighters(): Node[] {
    return this.heroes.filter((hero) => hero.parent!.visible);
  }

  /** Brings in the stage's monsters. */
  private come() {
    const monsters = monstersIn(this.stage!.insID).slice(0, this.places.length);
    for (const place of this.places) place.visible = false;
    this.foes = monsters.flatMap(([monster], i) => {
      const model = ModelDefine.GetUIModel(monster, true) as RoleBase | undefined;
      return model ? [{ at: i, model, blows: BLOWS }] : [];
    });
    for (const { at: spot, model } of this.foes) {
      const place = this.places[spot]!;
      place.alpha = 1;
      place.visible = true;
      place.addChild(model);
      model.MoveAPlay(true, MotionConfig.RUN);
      place.x = this.homes[spot]! + ENTRANCE.way;
      Tween.to(place, { x: this.homes[spot]! }, ENTRANCE.ms, {
        clock: combatTimer,
        ease: Ease.circOut,
        done: handler(model, model.toStand),
      });
    }
    combatTimer.once(2 * ENTRANCE.ms, this, this.strike);
  }

  // ---- attacks ----------------------------------------------------------------------------------

  private strike() {
    const { fighters } = this;
    const standing = this.foes.filter(({ blows }) => blows > 0);
    const foe = standing[this.turn % Math.max(1, standing.length)];
    const hero = fighters[this.turn++ % Math.max(1, fighters.length)];
    if (!foe) return;
    combatTimer.once(BEAT_MS, this, this.strike);
    if (!hero || this.isResting) return;
    const target = hero.parent!.globalToLocal(this.places[foe.at]!.localToGlobal({ x: 0, y: 0 }));
    figureOf(hero)?.MoveAPlay(true, MotionConfig.RUN);
    Tween.to(hero, { x: target.x - REACH, y: target.y }, RUN_MS, {
      clock: combatTimer,
      done: handler(this, this.swing, [hero, foe]),
    });
  }

  private swing(hero: Node, foe: Foe) {
    if (this.isResting) return;
    figureOf(hero)?.MoveAPlay(false, MotionConfig.ATTACK, true);
    combatTimer.once(HIT_MS, this, this.hit, [foe], true);
    combatTimer.once(2 * HIT_MS, this, this.goHome, [hero], true);
  }

  private goHome(hero: Node) {
    if (this.isResting) return;
    figureOf(hero)?.MoveAPlay(true, MotionConfig.RUN, true);
    const done = handler(this, this.stand, [hero]);
    Tween.to(hero, HOME, RUN_MS, { clock: combatTimer, done });
  }

  private stand(hero: Node) {
    figureOf(hero)?.toStand();
  }

  private hit(foe: Foe) {
    const place = this.places[foe.at]!;
    const [min = 1, max = min] = this.stage!.dmgSec;
    EffUtils.playSkRtEff(place, HIT).pos(0, CHEST);
    this.showNumber(place, Math.round(min + Math.random() * (max - min)));
    foe.blows--;
    foe.model.MoveAPlay(false, foe.blows ? MotionConfig.BEATEN : MotionConfig.DIE, true);
    if (foe.blows) return;
    Tween.to(place, { alpha: 0 }, FALL_MS, {
      clock: combatTimer,
      done: handler(this, this.gone, [foe]),
    });
  }

  private showNumber(place: Node, damage: number) {
    const { number } = this;
    Tween.clearAll(number);
    number.text = `-${damage}`;
    number.pos(place.x, place.y + NUMBER.y);
    number.alpha = 1;
    Tween.to(number, { y: number.y - NUMBER.way, alpha: 0 }, NUMBER.ms, { ease: Ease.quadIn });
  }

  private gone(foe: Foe) {
    foe.model.dispose();
    this.foes = this.foes.filter((one) => one !== foe);
    if (this.foes.length) return;
    combatTimer.clear(this, this.strike);
    combatTimer.once(RUN_MS, this, this.come);
  }
}

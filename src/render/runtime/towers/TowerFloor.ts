/**
 * A floor of a tower. The next one to fight is open and shows its monsters; completed floors are
 * below it, locked ones above.
 */

import { Box, Ease, type Handler, type Node, Tween } from '#engine';
import { CardCampType, CardJobDefine } from '#enmu/card';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { monstersIn } from '#logic/entity/monsters';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { LT, StrUtils } from '#utils/StrUtils';

export interface Floor {
  number: number;
  state: 'done' | 'next' | 'locked';
  power: number;
  /** Fight id. */
  insid: number;
  /** Label of the button, which is disabled if there is nothing left to do. */
  label: string;
  isOff?: boolean;
  /** Can be swept for free. */
  isFree?: boolean;
  /** The doors are closed, and about to open. */
  isShut?: boolean;
  act: Handler;
  /** Icons of the floor's modifiers. */
  marks?: readonly string[];
  /** Shows the enemies, or explains the modifiers. */
  inform?: Handler | undefined;
}

const PLACES = 5;
const MIDDLE = 2;
const HEIGHT = 158;
const POWER = 101091;

/** Positions of the closed doors, and how far they slide, in px. */
const DOORS = { left: 34, right: 716, way: 400 };
const OPEN_MS = 500;
const FOG_MS = 600;
const APPEAR_MS = 300;

export class TowerFloor extends Box {
  /**
   * Fight of the monsters shown, 0 for none. Undefined in a new cell, whose scene still has all
   * places visible.
   */
  private shownFight: number | undefined;

  created() {
    for (const name of ['fight', 'sweep', 'off', 'lock'])
      this.part(name).on('click', this, this.act);
    for (const name of ['info', 'marks']) this.getChildByName(name)?.on('click', this, this.inform);
  }
  private part(name: string): Node {
    return this.getChildByName(name)!;
  }

  protected override showData(floor: Floor | null) {
    if (!floor) return;
    const { number, state, power, insid, label, isOff, isFree, isShut, inform, marks = [] } = floor;
    const isLocked = state === 'locked';
    this.fillChildren({
      veil: { visible: state === 'done' },
      lock: { visible: isLocked },
      number: isLocked ? '' : floorName(number),
      power: isLocked ? '' : LT(POWER) + StrUtils.ToPower(power),
      info: { visible: !!inform && !isLocked },
      marks: { visible: marks.length > 0, dataSource: { mark0: marks[0], mark1: marks[1] } },
      fight: { visible: state === 'next', label },
      sweep: { visible: state === 'done' && !isOff, label },
      off: { visible: state === 'done' && !!isOff, label },
      free: { visible: !!isFree },
    });
    this.showFoes(state === 'next' ? insid : 0, !!isShut);
    if (isLocked || isShut) this.shut();
    else if (!Tween.isMoving(this.part('left'))) this.setDoors(false);
  }

  // ---- monsters --------------------------------------------------------------------------------

  private showFoes(insid: number, areHidden: boolean) {
    if (insid === this.shownFight) return;
    this.shownFight = insid;
    const foes = insid ? foesIn(insid) : [];
    for (let i = 0; i < PLACES; i++) {
      const place = this.getChildByName<Box>(`foe${i}`)!;
      const foe = foes[i];
      Tween.clearAll(place);
      place.visible = !!foe;
      place.alpha = areHidden ? 0 : 1;
      const figure = place.getChildByName<Box>('figure')!;
      figure.destroyChildren();
      if (!foe) continue;
      figure.addChild(FeatureUtils.getFigure(Number(foe.sceneModel), HEIGHT));
      place.dataSource = {
        level: StrUtils.ToLev(foe.level),
        camp: CardCampType.pictureOf(foe.camp),
        job: CardJobDefine.pictureOf(foe.job),
      };
    }
  }

  // ---- doors -----------------------------------------------------------------------------------

  private setDoors(visible: boolean) {
    for (const name of ['left', 'right', 'fog']) this.part(name).visible = visible;
  }
  private shut() {
    for (const name of ['left', 'right', 'fog']) Tween.clearAll(this.part(name));
    this.setDoors(true);
    this.part('left').x = DOORS.left;
    this.part('right').x = DOORS.right;
    this.part('fog').visible = false;
  }

  /** Slides the doors apart and fades in the monsters, starting in the middle. */
  open() {
    const fog = this.part('fog');
    fog.visible = true;
    fog.alpha = 1;
    Tween.to(fog, { alpha: 0 }, FOG_MS);
    const ease = Ease.circOut;
    Tween.to(this.part('left'), { x: DOORS.left - DOORS.way }, OPEN_MS, { ease });
    Tween.to(this.part('right'), { x: DOORS.right + DOORS.way }, OPEN_MS, { ease });
    for (let i = 0; i < PLACES; i++) {
      const delay = Math.abs(i - MIDDLE) * APPEAR_MS;
      Tween.to(this.part(`foe${i}`), { alpha: 1 }, APPEAR_MS, { delay });
    }
  }

  private act() {
    (this.dataSource as Floor).act.run();
  }
  private inform() {
    (this.dataSource as Floor).inform?.run();
  }
}

const FLOOR = [100297, 100709] as const;
export const floorName = (number: number) => `${LT(FLOOR[0])}${number}${LT(FLOOR[1])}`;

/**
 * Monsters by slot. If there are fewer than five, the first one is in the middle and the next two
 * beside it.
 */
function foesIn(insid: number): (Row<'guaiwu_cp'> | undefined)[] {
  const foes = monstersIn(insid)
    .sort(([, one], [, other]) => one - other)
    .map(([id]) => GetLB('guaiwu_cp').getDetail(id));
  if (foes.length === PLACES) return foes;
  const [first, second, third] = foes;
  return [undefined, second, first, third, undefined];
}

/**
 * Lords behind the two sides. Each shows the skills he casts in turn, and sends lights to the
 * fighters when he does.
 */

import { type Box, combatTimer, Ease, handler, Image, type List, Tween } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RecordCret } from '#logic/data/RecordCret';
import { figureInFight } from '#logic/entity/lords';
import { resPath } from '#logic/loader/resTypes';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import type { FProcMgr } from '../FProcMgr';
import type { BattleRSBox } from '../runtime/BattleRSBox';
import type { RTFightStage } from '../runtime/RTFightStage';
import type { RTRelicS } from '../runtime/RTRelicS';
import { type Entry, LORD } from './Fighters';

/** Number of skills in a lord's cast order. */
const SKILLS = 4;
/** When the lights leave a casting lord and when they arrive, in ms. */
const LIGHT = { leaves: 300, arrives: 500 };
/** Where a light hits a fighter, above his feet. */
const BREAST = -80;
/** Where the lights start: antlers, fan, fins and paws, from the middle of his lower edge. */
const STARTS: Record<number, { x: number; y: number }> = {
  10001: { x: 67, y: -179 },
  20001: { x: 50, y: -170 },
  30001: { x: 24, y: -205 },
  40001: { x: 67, y: -22 },
};

export class Lords {
  constructor(private readonly field: FProcMgr) {}

  has(tmpid: number): boolean {
    return this.field.GetCard(tmpid)?.cardpos === LORD;
  }
  place(tmpid: number): RTRelicS | undefined {
    const lord = this.field.GetCard(tmpid);
    return lord?.cardpos === LORD ? this.placeOf(lord) : undefined;
  }

  private get all(): Entry[] {
    return this.field.fighters.all.filter(({ cardpos }) => cardpos === LORD);
  }

  /** Pictures of their skills. */
  get pictures(): string[] {
    return this.all.flatMap(skillsOf).map(({ resID }) => resPath('icon', resID));
  }
  /** Heard when they let their lights go. */
  get sounds(): string[] {
    return this.all.map(soundOf);
  }
  /** Effect ids of their figures, or only that of the player's own. */
  figures(isOwn = false): string[] {
    const lords = this.all.filter(({ isplayerteam }) => isplayerteam || !isOwn);
    return lords.map(({ cardid, cardlev }) => `${figureInFight(cardid, cardlev)}`);
  }

  /** Shows the lords. Most sides have none. */
  draw() {
    this.clear();
    for (const lord of this.all) {
      const place = this.placeOf(lord);
      place.attachCret(creatureOf(lord));
      place.enter();
      this.boxOf(lord).visible = place.visible;
      this.write(lord, '');
      this.count(lord, 0);
    }
  }

  clear() {
    this.hideSkills();
    for (const place of this.places) place.removeCret();
  }
  private get places(): RTRelicS[] {
    const { boxRelicStage, boxRelicStageFoe } = this.field.view!;
    return [boxRelicStage, boxRelicStageFoe];
  }
  private hideSkills() {
    const { boxMyRelic, boxFoeRelic } = this.field.view!;
    for (const box of [boxMyRelic, boxFoeRelic]) box.visible = false;
  }

  /** Lets only the victors' lord stay until the result is shown. */
  keepVictor(hasWon: boolean) {
    this.hideSkills();
    for (const place of this.places) {
      if (place.isFoe === hasWon) place.removeCret();
      else if (place.cret) place.MoveBefore(0);
    }
  }

  /** Updates the countdowns for a new round, in which each lord casts his next skill. */
  onRoundStart() {
    const cast = this.field.NowRound - 1;
    for (const lord of this.all) {
      this.count(lord, cast);
      const next = cast % skillsOf(lord).length || 0;
      this.listOf(lord).getCell<BattleRSBox>(next)?.playEff();
    }
  }

  /** Casts a lord's skill. Returns the time in ms until it takes effect. */
  cast(tmpid: number, word: string, targets: readonly RTFightStage[]): number {
    const lord = this.field.GetCard(tmpid)!;
    this.write(lord, word);
    this.placeOf(lord).cast();
    this.field.RunTimer(LIGHT.leaves, this, this.sendLights, [lord, targets]);
    return LIGHT.arrives;
  }

  /** Returns a lord to rest after his skill. */
  rest(tmpid: number) {
    const lord = this.field.GetCard(tmpid)!;
    this.placeOf(lord).MoveBefore(0);
    this.write(lord, '');
    this.count(lord, this.field.NowRound, 1);
  }

  /** One light for each fighter, in turn from both sides of the lord. */
  private sendLights(lord: Entry, targets: readonly RTFightStage[]) {
    const { boxLordLights } = this.field.view!;
    if (this.field.isOpen) GlobalRef.s_Sound.PlayEffVoice(soundOf(lord));
    const { x, y } = STARTS[lord.cardid] ?? { x: 0, y: 0 };
    for (const [at, target] of [...new Set(targets)].entries()) {
      const from = this.placeOf(lord).pointOn(boxLordLights, at % 2 ? -x : x, y);
      const to = target.pointOn(boxLordLights, 0, BREAST);
      const light = boxLordLights.addChild(new Image(`ui/zhandou/light_${lord.cardid}.png`));
      light.anchorX = light.anchorY = 0.5;
      light.pos(from.x, from.y);
      light.rotation = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
      Tween.to(light, { x: to.x, y: to.y }, LIGHT.arrives - LIGHT.leaves, {
        clock: combatTimer,
        ease: Ease.quadIn,
        done: handler(light, light.destroy),
      });
    }
  }

  /** Shows how many rounds are left until each skill's turn, after `cast` skills. */
  private count(lord: Entry, cast: number, more = 0) {
    const list = this.listOf(lord);
    const { isplayerteam } = lord;
    const known = skillsOf(lord);
    const turns = known.length;
    const next = cast % turns;
    const skills = known.map((skill, place) => ({
      skill,
      wait: ((place - next + turns) % turns) + more,
    }));
    list.array = isplayerteam ? [...skills, ...this.locked(turns)] : skills;
    // Those of the other side end beside their lord.
    if (!isplayerteam) list.x = list.width * (1 - turns / SKILLS);
  }
  /** Places that the player's lord can't fill yet. Each further skill that he learns opens one. */
  private locked(known: number) {
    const places = Array.from({ length: SKILLS }, (_, place) => ({ nil: true, lock: place + 1 }));
    return places.slice(known);
  }

  private placeOf({ isplayerteam }: Entry): RTRelicS {
    const { boxRelicStage, boxRelicStageFoe } = this.field.view!;
    return isplayerteam ? boxRelicStage : boxRelicStageFoe;
  }
  private boxOf({ isplayerteam }: Entry): Box {
    const { boxMyRelic, boxFoeRelic } = this.field.view!;
    return isplayerteam ? boxMyRelic : boxFoeRelic;
  }

  private listOf({ isplayerteam }: Entry): List {
    const { boxRs1, boxRs2 } = this.field.view!;
    return isplayerteam ? boxRs1 : boxRs2;
  }

  /** Shows the name of the skill that he casts, in place of the others. */
  private write(lord: Entry, word: string) {
    const isCasting = !StrUtils.isEmpty(word);
    this.listOf(lord).visible = !isCasting;
    this.boxOf(lord).getChildByName<Image>('word')!.skin = isCasting
      ? resPath('icon', `${word}.png`)
      : '';
  }
}

/** Lords have neither life nor statuses. */
function creatureOf({ cardid, cardlev }: Entry): RecordCret {
  const cret = new RecordCret(cardid);
  cret.sv('level', cardlev);
  cret.sv('index', LORD);
  return cret;
}

const soundOf = ({ cardid }: Entry) => `cast${cardid}.mp3`;

/** The skills that a lord casts in turn. Places in his order can be empty. */
const skillsOf = ({ castorder }: Entry): Row<'jineng_cp'>[] =>
  castorder.flatMap(({ itemid, itemcount }) => GetLB('jineng_cp').find(itemid)?.[itemcount] ?? []);

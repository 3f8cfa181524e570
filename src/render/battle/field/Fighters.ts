/** The fighters, their places and the layers around them. */

import type { Node } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RecordCret } from '#logic/data/RecordCret';
import { RecordRole } from '#logic/data/RecordRole';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbAssistReplace, pbCardObjOnMap } from '#netData';
import type { FProcMgr } from '../FProcMgr';
import { endOf, type FightRecord, PLACES, replacementsIn } from '../fightRecord';
import type { RTFightStage } from '../runtime/RTFightStage';
import { Shade } from './Shade';
import { BLOW_SOUNDS } from './Spotlight';
import { Stands } from './Stands';

/** A fighter's entry in the record, with the skin. */
export type Entry = pbCardObjOnMap & { fashionTpl: Row<'shizhuang_cp'> | undefined };

/** `cardpos` of lords, who have no place on the field. */
export const LORD = -1;

/** Layers for skill effects, as numbered in `jinengbiaoxian_cp`. */
export const Layer = {
  Below: 0,
  Above: 1,
  Top: 2,
  Topmost: 3,
} as const;

/** Drawing order of a skill's participants, in front of all others. */
const Depth = { lit: 200, acting: 300 };

/** Ids from here on are monsters. Those with the highest quality are bosses. */
const FIRST_MONSTER = 1_000_000;
const BOSS_QUALITY = 4;
/** The boss enters last and out of the dark, in ms. */
const BOSS = { walks: 350, isHere: 1050 };

export class Fighters {
  /** Occupied places by the fighters' ids in this fight. */
  readonly places = new Map<number, RTFightStage>();
  private entries = new Map<number, Entry>();
  private readonly left: RTFightStage[] = [];
  private readonly right: RTFightStage[] = [];
  /** Shades of the ground, the lords and all places. */
  private shades = new Map<Node, Shade>();

  constructor(private readonly field: FProcMgr) {}

  /** Binds the places of a new view. */
  bind(battlefield: Node) {
    for (let index = 0; index < PLACES; index++) {
      this.left[index] = battlefield.getChildByName<RTFightStage>(`own${index}`)!;
      this.right[index] = battlefield.getChildByName<RTFightStage>(`foe${index}`)!;
      for (const place of [this.left[index]!, this.right[index]!]) {
        Object.assign(place, { index, isFoe: place === this.right[index], depth: place.zOrder });
      }
    }
    const { imgGround, boxRelicStage, boxRelicStageFoe } = this.field.view!;
    const places = [...this.left, ...this.right];
    const lords = [boxRelicStage, boxRelicStageFoe];
    boxRelicStageFoe.isFoe = true;
    new Stands(places, lords, imgGround);
    const parts = [imgGround, ...lords, ...places];
    this.shades = new Map(parts.map((part) => [part, new Shade(part)]));
  }

  enlist(fighters: readonly pbCardObjOnMap[]) {
    this.entries = new Map(fighters.map((one) => [one.tmpid, { ...one, fashionTpl: skinOf(one) }]));
  }

  get all(): Entry[] {
    return [...this.entries.values()];
  }
  entry(tmpid: number): Entry | undefined {
    return this.entries.get(tmpid);
  }

  /** Places of all living fighters, left side first. */
  get living(): RTFightStage[] {
    return [...this.left, ...this.right].filter((place) => place.cret && !place.isDead);
  }

  side(isFoe: boolean): RTFightStage[] {
    return (isFoe ? this.right : this.left).filter(({ cret }) => cret);
  }
  at(isFoe: boolean, index: number): RTFightStage | undefined {
    return (isFoe ? this.right : this.left)[index];
  }

  // ---- adding and removing fighters -------------------------------------------------------------

  /** Puts all fighters in their places. Returns the helpers, who wait for their entrance. */
  draw(): Entry[] {
    const waiting = this.all.filter(({ cardpos }) => !(cardpos in this.left));
    for (const entry of this.all) if (!waiting.includes(entry)) this.put(entry);
    const foes = this.side(true);
    const isAlone = foes.length === 1 && this.side(false).length > 1;
    const bosses = isAlone ? foes : foes.filter(isBoss);
    if (bosses.length === 1) bosses[0]!.becomeBoss(isAlone);
    return waiting.filter(({ cardpos }) => cardpos !== LORD);
  }

  /** Lets everybody walk in. */
  enter() {
    const { living } = this;
    for (const place of living) place.enter(place.isBoss ? BOSS.walks : 0);
    if (!living.some((place) => place.isBoss)) return;
    this.ground.turn(true);
    this.field.RunTimer(BOSS.isHere, this, this.bossIsHere);
  }
  private bossIsHere() {
    this.ground.turn(false);
    if (!this.field.isOpen) return;
    this.field.spotlight.push(true);
    GlobalRef.s_Sound.PlayEffVoice(BLOW_SOUNDS.heavy);
  }
  private get ground(): Shade {
    return this.shades.get(this.field.view!.imgGround)!;
  }

  put(entry: Entry, index = entry.cardpos): RTFightStage | undefined {
    const place = this.at(!entry.isplayerteam, index);
    const creature = creatureOf(entry, index);
    // Skip fighters that this client doesn't know; the fight continues without them.
    if (!place || !creature.GetLBObj) return undefined;
    place.attachCret(creature);
    this.places.set(entry.tmpid, place);
    return place;
  }

  clear() {
    for (const place of [...this.left, ...this.right]) if (place.cret) place.removeCret();
    this.places.clear();
    for (const shade of this.shades.values()) shade.lift();
  }

  /** Puts a helper in the place of a fallen fighter. */
  relieve({ assisttmpid, replacetmpid }: pbAssistReplace): RTFightStage | undefined {
    const place = this.places.get(replacetmpid);
    const helper = this.entry(assisttmpid);
    if (!place || !helper) return undefined;
    this.places.delete(replacetmpid);
    return this.put(helper, place.index);
  }

  /**
   * Keeps only the victors, in the state at the end of the record, because skipped fights weren't
   * played to the end.
   */
  keepVictors(record: FightRecord) {
    for (const change of replacementsIn(record)) this.relieve(change);
    for (const [tmpid, place] of this.places) place.become(endOf(record, tmpid));
    const victors = this.living.filter(({ isFoe }) => isFoe !== record.win);
    for (const place of [...this.left, ...this.right]) {
      if (place.cret && !victors.includes(place)) place.removeCret();
    }
    this.places.clear();
    this.settle(victors);
    for (const place of victors) place.stand();
  }

  // ---- light and drawing order ------------------------------------------------------------------

  /** Brings the participants of an action to the front. Great skills darken everything else. */
  highlight(actor: RTFightStage | undefined, targets: readonly RTFightStage[], isGreat: boolean) {
    if (isGreat) for (const target of targets) target.zOrder = Depth.lit;
    if (actor) actor.zOrder = Depth.acting;
    const lit: readonly Node[] = actor ? [actor, ...targets] : targets;
    for (const [part, shade] of this.shades) shade.turn(isGreat && !lit.includes(part));
  }

  /** Restores positions, drawing order and light. */
  settle(places: readonly RTFightStage[]) {
    for (const shade of this.shades.values()) shade.turn(false);
    for (const place of places) {
      place.recoverStagePos();
      place.zOrder = place.depth;
    }
  }

  /** The node for an effect's layer; undefined for effects on the figure itself. */
  layer(place: RTFightStage | undefined, layer: number): Node | undefined {
    const { boxLowEffLayer, boxHighEffLayer } = this.field.view!;
    if (layer === Layer.Below) return boxLowEffLayer;
    if (layer === Layer.Topmost) return boxHighEffLayer;
    return layer === Layer.Top ? place?.ground : undefined;
  }
}

function isBoss({ cret }: RTFightStage): boolean {
  const row = cret!.GetLBObj as Row<'guaiwu_cp'>;
  return cret!.templateId >= FIRST_MONSTER && row.quality >= BOSS_QUALITY;
}

function creatureOf(entry: Entry, index: number): RecordCret {
  const cret = new (entry.isplayerteam ? RecordRole : RecordCret)(entry.cardid);
  const model = entry.fashionTpl?.modelScene || cret.GetLBObj?.sceneModel || 0;
  cret.sv('tmpId', entry.tmpid);
  cret.sv('index', index);
  cret.sv('level', entry.cardlev);
  cret.sv('curHP', entry.nowhp);
  cret.sv('maxHP', entry.maxhp);
  cret.sv('curRage', entry.xsenergy);
  cret.sv('insData', entry);
  cret.sv('feature', { Feature: { arModels: [model, 0, 0, 0, 0] } } as never);
  return cret;
}

/** The fighter's skin. `feature` contains other looks, too. */
function skinOf({ feature }: pbCardObjOnMap): Row<'shizhuang_cp'> | undefined {
  const skins = GetLB('shizhuang_cp');
  for (const id of feature ?? []) {
    const skin = id ? skins.find(id) : undefined;
    if (skin) return skin;
  }
  return undefined;
}

/** An island of the guild war with all that is drawn over it: whose it is, its guards, who fights there, and light. */

import { type Image, mainTimer, type Node } from '#engine';
import type { Row } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import type { Cell } from '#views';
import { EffUtils } from '../../../eff/EffUtils';

/** Both lie over the picture, the second one above everything else of the sea. */
export type Overlay = Cell<'clanFight/clanFightMain', 'listTopImgTmp'>;
export type Name = Cell<'clanFight/clanFightMain', 'listNameTmp'>;

/** Who holds it, as the sign says. */
export interface Owner {
  name: string;
  isOurs: boolean;
  guardsBeaten: number;
}

const HARBOUR = 0;
/** The largest; its picture is so much larger than those for which the overlays are laid out. */
export const CITY = 50;
const LARGER = { x: 43, y: 105 };
/** Who fights there does so before its towers. */
const TOWERS = 78;

/** The light of each kind, and how high it lies. */
const lights: Record<number, { id: number; motion: string; y: number }> = {
  [HARBOUR]: { id: 11365, motion: 'texiao1', y: 112 },
  2: { id: 11370, motion: 'texiao1', y: 112 },
  4: { id: 11370, motion: 'texiao2', y: 62 },
};
const PROTECTED = 'texiao2';
const LIGHT_X = 87;
const SWORDS = { id: 11369, x: 110, y: 110, size: 0.66 };

const OURS = '#8eee08';
const OTHERS = '#f83839';
const NOBODY = 200978;
/** So many characters of a guild's name fit on the sign. */
const ROOM = 7;
const HEAD = 60;
/** How the name of a guild is written. */
const NEAR = { fontSize: 22, y: 186, stroke: 0 };
const AFAR = { fontSize: 42, y: 146, stroke: 8 };

export class Island {
  constructor(
    readonly row: Row<'clan_war_field_cp'>,
    readonly picture: Image,
    private readonly overlay: Overlay,
    private readonly name: Name,
  ) {
    overlay.pos(picture.x, picture.y);
    name.pos(picture.x, picture.y);
    if (this.isCity) this.makeRoom();
    for (const part of [this.sign.getChildByName('harbour')!, name.getChildByName('labDby')]) {
      part.visible = this.isHarbour;
    }
    name.getChildByName('labField').text = row.fieldName;
    this.protect(false);
  }

  get isCity(): boolean {
    return this.row.id === CITY;
  }
  private get isHarbour(): boolean {
    return this.row.type === HARBOUR;
  }
  private get sign() {
    return this.overlay.getChildByName('sign');
  }

  private makeRoom() {
    const { x, y } = LARGER;
    this.name.pos(this.name.x + x, this.name.y + y);
    this.sign.pos(x, y);
    const fight = this.overlay.getChildByName('fightAni');
    fight.pos(fight.x + x, fight.y + TOWERS);
  }

  draw({ name, isOurs, guardsBeaten }: Owner) {
    const { fightTimes: guards } = this.row;
    const left = guards - guardsBeaten;
    const bar = this.sign.getChildByName('proHP');
    bar.skin = `ui/baseImg/bar_${isOurs ? 'green' : 'red'}.png`;
    bar.value = left / guards;
    const label = this.name.getChildByName('labName');
    label.color = isOurs ? OURS : OTHERS;
    label.text = shortened(name) || LT(NOBODY);
    this.name.getChildByName('labHp').text = `${left}/${guards}`;
  }

  /** With the whole sea in view, only harbours have a name: that of their guild. */
  showFromAfar(isFar: boolean) {
    this.sign.visible = !isFar;
    this.name.visible = !isFar || this.isHarbour;
    for (const part of ['labField', 'labHp'] as const) {
      this.name.getChildByName(part).visible = !isFar;
    }
    this.name.getChildByName('labDby').visible = !isFar && this.isHarbour;
    const label = this.name.getChildByName('labName');
    Object.assign(label, isFar ? AFAR : NEAR);
  }

  /** The player is there, or isn't. */
  markHome(isHere: boolean) {
    const icon = this.sign.getChildByName('harbour').getChildByName('homeImg');
    icon.skin = `ui/clan_war/${isHere ? 'home' : 'enemyHome'}.png`;
  }

  /** Houses and trees have the season of their guild, by its number. */
  dress(season: number) {
    this.picture.skin = `ui/clan_war/land${this.row.type}_${season}.png`;
  }

  /** Light around it in a colour of `ui/clan_war`, or none. */
  light(colour?: string) {
    const light = this.overlay.getChildByName(this.isCity ? 'heightLightBig' : 'heightLight');
    light.visible = !!colour;
    if (colour) light.skin = `ui/clan_war/color${colour}${this.isCity ? 'Big' : ''}.png`;
  }

  /** In the time when nobody may be attacked, harbours lie under a bubble. */
  protect(isProtected: boolean) {
    const light = lights[this.row.type];
    if (!light) return;
    const motion = isProtected && this.isHarbour ? PROTECTED : light.motion;
    const place = { x: LIGHT_X, y: light.y };
    playOn(this.overlay, light.id, motion).pos(place.x, place.y);
  }

  /** Heads of those who fight there, for some time; without any it is quiet. */
  showFight(heads: readonly number[], ms: number) {
    const fight = this.overlay.getChildByName('fightAni');
    mainTimer.clear(fight, hide);
    fight.visible = heads.length > 0;
    if (!heads.length) return;
    playOn(fight, SWORDS.id, 'texiao').pos(SWORDS.x, SWORDS.y).scale(SWORDS.size).zOrder = -1;
    const list = fight.getChildByName('listPlayers');
    list.width = HEAD * heads.length + list.spaceX * (heads.length - 1);
    list.array = heads.map((headId) => ({ headId }));
    mainTimer.once(ms, fight, hide);
  }
}

function hide(this: Node) {
  this.visible = false;
}

/** Each part has one effect, which the next one replaces. */
const playOn = (part: Node, id: number, motion: string) =>
  EffUtils.playSkEffect(part, id, motion, true, 0, false, false, 'fieldAni');

function shortened(name: string): string {
  const signs = [...name];
  return signs.length > ROOM ? `${signs.slice(0, ROOM - 1).join('')}…` : name;
}

/** An island on the map of the guild war with its overlays: owner, guards, fights and effects. */

import { type Image, mainTimer, type Node } from '#engine';
import type { Row } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import type { Cell } from '#views';
import { EffUtils } from '../../../eff/EffUtils';

/** Both are above the picture, the second one above everything else on the map. */
export type Overlay = Cell<'clanFight/clanFightMain', 'listTopImgTmp'>;
export type Name = Cell<'clanFight/clanFightMain', 'listNameTmp'>;

/** Data of the island's sign. */
export interface Owner {
  name: string;
  isOurs: boolean;
  guardsBeaten: number;
}

const HARBOUR = 0;
/**
 * The city's island, whose picture is larger than those the overlays are designed for by this
 * offset.
 */
export const CITY = 50;
const LARGER = { x: 43, y: 105 };
/** Vertical offset of fights, in front of the towers. */
const TOWERS = 78;

/** Effect and its vertical position by type of island. */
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
/** Maximum length of a guild's name on the sign. */
const ROOM = 7;
const HEAD = 60;
/** Style of the guild's name, and when zoomed out. */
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

  /** When zoomed out, only harbours show a name: that of their guild. */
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

  /** Marks whether the player is here. */
  markHome(isHere: boolean) {
    const icon = this.sign.getChildByName('harbour').getChildByName('homeImg');
    icon.skin = `ui/clan_war/${isHere ? 'home' : 'enemyHome'}.png`;
  }

  /** Uses the guild's variant of the picture. */
  dress(season: number) {
    this.picture.skin = `ui/clan_war/land${this.row.type}_${season}.png`;
  }

  /** Highlights the island in a colour of `ui/clan_war`, or removes the highlight. */
  light(colour?: string) {
    const light = this.overlay.getChildByName(this.isCity ? 'heightLightBig' : 'heightLight');
    light.visible = !!colour;
    if (colour) light.skin = `ui/clan_war/color${colour}${this.isCity ? 'Big' : ''}.png`;
  }

  /** Shows harbours under a bubble during the protection phase. */
  protect(isProtected: boolean) {
    const light = lights[this.row.type];
    if (!light) return;
    const motion = isProtected && this.isHarbour ? PROTECTED : light.motion;
    const place = { x: LIGHT_X, y: light.y };
    playOn(this.overlay, light.id, motion).pos(place.x, place.y);
  }

  /** Shows portraits of fighters for some time, or none. */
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

/** Each part plays one effect at a time. */
const playOn = (part: Node, id: number, motion: string) =>
  EffUtils.playSkEffect(part, id, motion, true, 0, false, false, 'fieldAni');

function shortened(name: string): string {
  const signs = [...name];
  return signs.length > ROOM ? `${signs.slice(0, ROOM - 1).join('')}…` : name;
}

/**
 * The houses of the city. Each opens a feature, lights up while pressed, and shows a lock until the
 * feature is unlocked. Tapping a locked one shows when it unlocks.
 */

import { brightness, type Image, type Node, type PointerInput, stage } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { resPath } from '#logic/loader/resTypes';
import type { Views } from '#views';
import { GameAction } from '../../managers/GameAction';

type City = Views['zhujiemian1'];

interface House {
  box: keyof City;
  light?: keyof City;
  /** The required function in `gongneng_cp`. */
  feature: number;
  /** The action of `GameAction` that opens the feature. */
  action: number;
}

const houses: readonly House[] = [
  { box: 'boxSummon', light: 'imgSummon', feature: FunctionID.FID_RKZhaoHuan, action: 4 },
  { box: 'boxArena', light: 'imgArena', feature: FunctionID.FID_JingjiChang, action: 6 },
  { box: 'boxTower', light: 'imgTower', feature: FunctionID.FID_RKShilianta, action: 7 },
  { box: 'boxMelt', light: 'imgMelt', feature: FunctionID.FID_Com, action: 14 },
  { box: 'boxPalace', light: 'imgPalace', feature: FunctionID.FID_RKGongdian, action: 83 },
  { box: 'boxCS', light: 'imgCS', feature: FunctionID.FID_RKCS, action: 84 },
  { box: 'boxShop', light: 'imgShop', feature: FunctionID.FID_RiChangIns, action: 236 },
  { box: 'boxSMTX', light: 'imgSMTX', feature: FunctionID.FID_SMTX, action: 155 },
  { box: 'boxQXZL', feature: FunctionID.FID_QXZL, action: 156 },
  { box: 'boxBelief', light: 'imgBelief', feature: FunctionID.FID_XinYang, action: 243 },
  { box: 'boxDev', light: 'imgDev', feature: FunctionID.FID_Yunshi, action: 143 },
  { box: 'boxIns', light: 'imgBoss', feature: FunctionID.FID_Clan, action: 248 },
  { box: 'boxTuShu', light: 'imgTuShu', feature: FunctionID.FuncID_JJ, action: 104 },
  { box: 'boxExchange', light: 'imgExchange', feature: FunctionID.FID_JiaoYisSuo, action: 237 },
  { box: 'BoxBeauty', light: 'imgBeauty', feature: FunctionID.FID_beast, action: 245 },
];

/** The hero looking out of the house of summons. */
const HERO_OF_SEASON = 252;

const BRIGHT = [brightness(20)];

/** Names fade out over this many pixels at the edge of the buttons. */
const FADE = 30;

export class CityHouses {
  /** Positions of map and buttons when the names were last faded. */
  private clearedAt = '';

  constructor(private readonly view: City) {}

  created() {
    for (const house of houses) {
      const box = this.view[house.box] as Node;
      box.on('press', this, this.shine, [house, true]);
      box.on('release', this, this.shine, [house, false]);
      box.on('out', this, this.shine, [house, false]);
    }
    this.view.on('display', this, this.follow, [true]);
    this.view.on('undisplay', this, this.follow, [false]);
    this.follow(this.view.displayed);
    this.refresh();
  }

  private follow(isShown: boolean) {
    if (isShown) stage.on('frame', this, this.keepClear);
    else stage.off('frame', this, this.keepClear);
  }

  /** Fades out names below the buttons on the right. */
  private keepClear() {
    const { boxRB: buttons, imgSysMap: map } = this.view;
    const edge = buttons.localToGlobal({ x: 0, y: 0 });
    const place = `${map.x} ${edge.x} ${edge.y}`;
    if (place === this.clearedAt) return;
    this.clearedAt = place;
    for (const { box } of houses) {
      const plate = (this.view[box] as Node).getChildByName('plate')!;
      const end = plate.localToGlobal({ x: plate.width, y: plate.height });
      const isBeside = end.y > edge.y && end.y - plate.height < edge.y + buttons.height;
      plate.alpha = isBeside ? Math.min(1, Math.max(0, 1 - (end.x - edge.x) / FADE)) : 1;
    }
  }

  /** Updates the locks. */
  refresh() {
    for (const house of houses) {
      const plate = (this.view[house.box] as Node).getChildByName('plate')!;
      plate.getChildByName('lock')!.visible = !GlobalRef.s_FOpen.FunOK(house.feature);
    }
  }

  /** The lantern at the gate of 神秘探险 is golden once its owner is known. */
  hangLantern(isNamed: boolean) {
    this.view.imgLantern.skin = resPath(
      'uiAtlasClip',
      'zhujieperson',
      `lantern_${isNamed ? 'on' : 'off'}.png`,
    );
  }

  private shine({ box, light }: House, isPressed: boolean) {
    (this.view[box] as Node).filters = isPressed ? BRIGHT : [];
    if (!light) return;
    const picture = this.view[light] as Image;
    // Loaded on first press.
    picture.skin = resPath('uiAtlasClip', 'cityLights', `${picture.name}.png`);
    picture.visible = isPressed;
  }

  /** Opens the tapped house. Returns false if the tap was on none. */
  enter(input: PointerInput): boolean {
    if (input.isOn(this.view.limitBox)) {
      GameAction.doAction(HERO_OF_SEASON);
      return true;
    }
    const house = houses.find((one) => input.isOn(this.view[one.box] as Node));
    if (house && GlobalRef.s_FOpen.LayCanOpen(house.feature)) GameAction.doAction(house.action);
    return !!house;
  }
}

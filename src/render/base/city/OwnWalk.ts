/** The player's own character in the city, who walks to tapped positions and follows the map. */

import { Button, handler, type PointerInput, stage } from '#engine';
import { ModelDefine } from '#enmu/role/ModelDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { Views } from '#views';
import type { RoleBase } from '../../role/RoleBase';
import type { CityChests } from './CityChests';
import type { CityMap } from './CityMap';
import { shownName } from './names';

/** ms per pixel. */
const PACE = 3;
/** Distances below this are ignored. */
const NEAR = 5;
/** Taps above this aren't on the ground. */
const GROUND = 1100;
/** When walking left, chests slightly beyond the goal are collected too. */
const REACH = 40;

export class OwnWalk {
  private isWalking = false;

  constructor(
    private readonly view: Views['zhujiemian1'],
    private readonly map: CityMap,
    private readonly chests: CityChests,
  ) {}

  created() {
    stage.on('release', this, this.released);
  }

  /** Updates his appearance. */
  draw() {
    const { feature } = GlobalData.role;
    if (!feature?.BodyId) return;
    const { selfModel } = this.view;
    const figure = ModelDefine.GetUiModelCanSmallNew(feature.BodyId);
    selfModel.dress(figure as RoleBase, shownName(GlobalData.name));
    this.isWalking = false;
    selfModel.stand();
    selfModel.wear(GlobalRef.s_TitleMgr.TitleUsed);
  }

  /** Called for taps on no house or button. */
  tapped({ stageX, stageY }: PointerInput) {
    const { selfModel, imgSysMap, boxRB } = this.view;
    if (this.isWalking || !selfModel.isHere) return;
    const { x, y } = imgSysMap.globalToLocal({ x: stageX, y: stageY });
    const { y: lowest } = boxRB.localToGlobal({ x: 0, y: boxRB.height });
    if (Math.abs(x - selfModel.x) <= NEAR || y <= GROUND || stageY >= lowest) return;
    this.walk(x, this.chests.between(selfModel.x, x));
  }

  /** Walks to the centre of the screen after the map was dragged. */
  private released(input: PointerInput) {
    const { view, map } = this;
    const { selfModel, imgSysMap } = view;
    if (!selfModel.isHere || !view.displayed) return;
    if (Math.abs(imgSysMap.x - map.pressedX) <= NEAR) return;
    if (input.target instanceof Button) return selfModel.face(map.middle);
    const reach = map.middle < selfModel.x ? REACH : 0;
    this.walk(map.middle, this.chests.between(selfModel.x, map.middle - reach));
  }

  private walk(x: number, chests: readonly number[]) {
    this.isWalking = true;
    this.view.selfModel.walk(x, PACE, handler(this, this.arrived, [chests]));
  }

  private arrived(chests: readonly number[]) {
    this.isWalking = false;
    this.view.selfModel.stand();
    this.chests.take(chests);
  }
}

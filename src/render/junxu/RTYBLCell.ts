/** A cart on the road with its owner. A tap shows the details. */

import { Box, type Node } from '#engine';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import type { pbEscortSimpleInfo } from '#netData';
import { serverSeconds } from '#utils/player';
import { playerName } from '#utils/playerName';

export interface CartOnRoad {
  car: pbEscortSimpleInfo;
  isOwn: boolean;
}

const TALL = 72;
const OWN = '#b7f718';

export class RTYBLCell extends Box {
  /**
   * Look whose figure now stands in the model node. It outlives a change of data, so a cell that
   * gets another cart with the same headid keeps its figure.
   */
  private puller: number | undefined;

  created() {
    this.on('click', this, this.tapped);
  }
  private tapped() {
    // A cell without data may still be tapped; the empty object leaves car undefined and the tap
    // does nothing.
    const { car } = (this.dataSource ?? {}) as Partial<CartOnRoad>;
    if (car) GlobalRef.s_JunXuDetail.ask(car.playeronlyid);
  }

  protected override showData(cart: CartOnRoad | null) {
    this.visible = !!cart;
    // An empty cell is only hidden. Its old figure and puller stay, and remain in step for the
    // next cart.
    if (!cart) return;
    const { car, isOwn } = cart;
    this.fillChildren({
      light: { visible: isOwn },
      dome: { visible: car.protectendtick > serverSeconds() },
      imgPz: GlobalRef.s_JunXu.getQuaSkin(car.quality),
    });
    const info = this.getChildByName('boxInfo')!;
    // Qualities count from 1 but the ink colours from 0, so quality 3 asks for colour 2. The
    // player's own cart takes OWN whatever its quality.
    Object.assign(info.getChildByName('labPlayerName')!, {
      text: playerName(car.playername),
      color: isOwn ? OWN : QualityDefine.onInk(car.quality - 1),
    });
    this.showOwner(car.headid);
  }
  private showOwner(look: number) {
    if (this.puller === look) return;
    this.puller = look;
    const model: Node = this.getChildByName('model')!;
    // The old figure goes first, otherwise the two would stand on top of each other. Returning
    // early above spares this rebuild on a plain refresh.
    model.destroyChildren();
    model.addChild(FeatureUtils.getFigure(FeatureUtils.getCosModelID(look, true), TALL));
  }
}

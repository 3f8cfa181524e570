/** A stall on the expedition's way, or on the road of 神秘探险. */

import { JadeButton, Ware, Window } from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Draws a stall as a grid of wares three to a row, each in a cell tied to its runtime class, with
 * one button below to leave.
 */
const Goods = tagFor('render.runtime.yuanzheng.RTYZGoods', 'box');

/**
 * Three wares fit the width: 3 * 222 + 2 * 8 = 682 of 692. The list ends 138 above the foot, clear
 * of the button's 30 + 76 = 106.
 */
export default (
  <view width={730} height={650} centerX={0} centerY={0}>
    <Window width={730} title="山路货摊" cross>
      <list
        var="listGoods"
        x={19}
        top={82}
        bottom={138}
        width={692}
        repeatX={3}
        spaceX={8}
        spaceY={12}
      >
        <Goods width={222} height={206}>
          <Ware name="ware" />
        </Goods>
      </list>
      <JadeButton var="btnOper" label="离开" x={215} bottom={30} width={300} height={76} />
    </Window>
  </view>
);
